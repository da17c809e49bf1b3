using System.Runtime.InteropServices;
using Qel.Content.Sound;
using Qel.Engine;

namespace Qel.Bench;

/// <summary>A battle's music, effects and voices, and what becomes of them together.</summary>
internal sealed class BattleSound
{
    /// <summary>Seconds of a call in which its words must come through.</summary>
    private const double Call = 0.8;

    /// <summary>Seconds of silence before a new call.</summary>
    private const double Pause = 0.3;

    /// <summary>Less than half a decibel nobody hears.</summary>
    private static readonly float _atWork = Tape.Gain(-0.5f);

    private BattleSound(string folder)
    {
        (Music, Effects, Voices) = (Read(folder, SoundKind.Music), Read(folder, SoundKind.Effect), Read(folder, SoundKind.Voice));
        var mix = Add(Music, Effects, Voices);
        Limited = Limit(mix);
        Loudness = Content.Sound.Loudness.Whole(mix);
        VoicesAbove = MeasureVoices();
    }

    public Tape Music { get; }

    public Tape Effects { get; }

    public Tape Voices { get; }

    /// <summary>Of everything, in LUFS.</summary>
    public double Loudness { get; }

    /// <summary>Part of the time in which the limiter turns down.</summary>
    public double Limited { get; }

    /// <summary>Decibels by which the beginnings of calls stand out of all else, where speech lies.</summary>
    public double VoicesAbove { get; }

    /// <summary>Each seed gives another battle.</summary>
    public static BattleSound Record(int seed)
    {
        var folder = Directory.CreateTempSubdirectory("sound").FullName;
        GameRun.LinesOf(GameRun.Start($"--battles 1 --seed {seed} --record {folder}", noDrawing: true));
        var sound = new BattleSound(folder);
        Directory.Delete(folder, recursive: true);
        return sound;
    }

    private static Tape Read(string folder, SoundKind kind)
    {
        var samples = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(MixRecorder.PathOf(folder, kind)).AsSpan(MixRecorder.HeaderSize));
        var tape = new Tape(samples.Length / 2);
        for (var i = 0; i < tape.Length; i++)
            (tape.Left[i], tape.Right[i]) = (samples[2 * i], samples[2 * i + 1]);
        return tape;
    }

    private static double Limit(Tape mix)
    {
        var (limiter, blocks) = (new Limiter(), 0);
        for (var at = 0; at < mix.Length; at += Mixer.Block)
        {
            limiter.Apply(mix.Left.AsSpan(at, Mixer.Block), mix.Right.AsSpan(at, Mixer.Block));
            blocks += limiter.Gain < _atWork ? 1 : 0;
        }

        return blocks * Mixer.Block / (double)mix.Length;
    }

    private double MeasureVoices()
    {
        var (voices, others) = (PowerOfSpeech(Voices), PowerOfSpeech(Music, Effects));
        var pause = Tape.Samples(Pause);
        var calls = new List<double>();
        for (int at = 0, silence = pause; at + Tape.Samples(Call) < voices.Length; at++)
        {
            if (voices[at] < 1e-7)
            {
                silence++;
                continue;
            }

            if (silence >= pause)
                calls.Add(10 * Math.Log10(Sum(voices, at) / Sum(others, at)));
            silence = 0;
        }

        return calls.Average();
    }

    private static double Sum(double[] power, int at) => power.Skip(at).Take(Tape.Samples(Call)).Sum();

    /// <summary>Of each sample, between 400 and 5,000 Hz.</summary>
    private static double[] PowerOfSpeech(params ReadOnlySpan<Tape> parts)
    {
        var sum = Add(parts);
        sum.Apply(Filter.High(400), Filter.Low(5000));
        return [.. sum.Left.Zip(sum.Right, (left, right) => (double)left * left + (double)right * right)];
    }

    private static Tape Add(params ReadOnlySpan<Tape> parts)
    {
        var sum = new Tape(parts[0].Length);
        foreach (var part in parts)
            sum.Add(part, 0, 1, 1);
        return sum;
    }
}
