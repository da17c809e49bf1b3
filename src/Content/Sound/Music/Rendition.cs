namespace Qel.Content.Sound;

/// <summary>Turns a song into sound: the intro once, then a loop without a seam.</summary>
public sealed class Rendition
{
    /// <summary>Seconds after which nothing of the intro rings any more: only there can the loop start.</summary>
    private const float Settling = 4;

    /// <summary>Seconds over which the end of the loop becomes what comes before its start.</summary>
    private const float Joint = 0.03f;

    private readonly Song _song;
    private readonly int _intro, _loop, _settling;

    public Rendition(Song song)
    {
        _song = song;
        _intro = SampleAt(song.Intro.Sum(section => section.Length));
        _loop = SampleAt(song.Intro.Concat(song.Loop).Sum(section => section.Length)) - _intro;
        _settling = Tape.Samples(_loop > 0 ? Settling : 3);
    }

    /// <summary>All notes of all seats.</summary>
    public static List<PlayedNote> Notes(Song song) =>
        [.. song.Seats.SelectMany(seat => Notes(song, seat)).Select(played => played.Note)];

    /// <summary>The finished music: first with one layer of seats, then with one more each time. Fewer are a little softer.</summary>
    public IEnumerable<Tape> Render()
    {
        var length = _intro + _loop + _settling;
        var (seats, sent) = (new Tape(length), new Tape(length));
        for (var layer = 1; layer <= _song.Layers; layer++)
        {
            AddLayer(layer, seats, sent);
            // Only further layers need what was played until now; a whole piece is large.
            var keeps = layer < _song.Layers;
            var mix = new Tape(Side(seats.Left), Side(seats.Right)) { LoopStart = _loop > 0 ? _intro + _settling : -1 };
            new Room(1.9f).Answer(new Tape(Side(sent.Left), Side(sent.Right)), mix, 0.018f);
            Mastering.FinishMusic(mix, _song.Loudness - (_song.Layers - layer));
            if (mix.LoopStart >= 0)
                Join(mix);
            yield return mix;

            float[] Side(float[] samples) => keeps ? [.. samples] : samples;
        }
    }

    private static IEnumerable<(PlayedNote Note, bool Loops)> Notes(Song song, Seat seat)
    {
        var musician = new Musician(song, seat);
        var start = 0.0;
        Section[] sections = [.. song.Intro, .. song.Loop];
        for (var i = 0; i < sections.Length; i++)
        {
            foreach (var note in musician.Play(sections[i], start))
                yield return (note, i >= song.Intro.Count);
            start += sections[i].Length;
        }
    }

    /// <summary>Adds a layer's seats to the others, and to what is sent into the room.</summary>
    private void AddLayer(int layer, Tape seats, Tape sent)
    {
        var track = new Tape(seats.Length);
        foreach (var group in _song.Seats.Where(seat => seat.Layer == layer).GroupBy(seat => seat.Room))
        {
            Array.Clear(track.Left);
            Array.Clear(track.Right);
            foreach (var seat in group)
                Play(seat, track);
            seats.Add(track, 0, 1, 1);
            sent.Add(track, 0, group.Key, group.Key);
        }
    }

    /// <summary>Blends the last moment into what led to the loop's start: the last tiny difference.</summary>
    private static void Join(Tape mix)
    {
        var count = Tape.Samples(Joint);
        for (var i = 0; i < count; i++)
        {
            var part = (i + 1f) / count;
            var (to, from) = (mix.Length - count + i, mix.LoopStart - count + i);
            mix.Left[to] += part * (mix.Left[from] - mix.Left[to]);
            mix.Right[to] += part * (mix.Right[from] - mix.Right[to]);
        }
    }

    /// <summary>Large instruments spread over the stage.</summary>
    private static bool IsWide(Seat seat) => seat.Instrument is "harp" or "marimba" or "celesta";

    private int SampleAt(double time) => Tape.Samples(_song.SecondsAt(time));

    private void Play(Seat seat, Tape track)
    {
        var instrument = Orchestra.Get(seat.Instrument);
        var gain = Orchestra.GainOf(seat.Instrument) * Tape.Gain(seat.Decibels);
        var sounds = new Dictionary<Tone, Tape>();
        foreach (var (note, loops) in Notes(_song, seat))
        {
            var tone = ToneOf(note);
            if (!sounds.TryGetValue(tone, out var sound))
                sounds[tone] = sound = instrument.Play(tone);

            var at = Math.Max(0, SampleAt(note.At) + (int)(note.Late * Tape.Rate));
            var side = Math.Clamp(seat.Side + (IsWide(seat) ? (note.Key - 72) * 0.012f : 0), -0.9f, 0.9f);
            var loud = gain * (note.IsMelody ? Tape.Gain(2.5f) : 1);
            var (left, right) = (loud * MathF.Sqrt(1 - side), loud * MathF.Sqrt(1 + side));
            track.Add(sound, at, left, right);

            // The first seconds of the loop sound once more after its end, together with what still rings on there.
            if (loops && at < _intro + _settling)
                track.Add(sound, at + _loop, left, right);
        }
    }

    /// <summary>Rounded a little, so that notes which nobody could tell apart are made once.</summary>
    private Tone ToneOf(PlayedNote note)
    {
        const float steps = 40;
        var seconds = MathF.Round((float)(note.Length * 60 / _song.Tempo) * steps) / steps;
        var force = MathF.Round(Math.Clamp(note.Force, 0.2f, 1) * 24) / 24;
        return new Tone(note.Key, MathF.Max(seconds, 1 / steps), force, note.IsSlurred, note.Seed % 3);
    }
}
