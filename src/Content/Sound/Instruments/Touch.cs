namespace Qel.Content.Sound;

/// <summary>What one player does while a note sounds: swelling, vibrato, an unsteady hand.</summary>
internal struct Touch
{
    private readonly Sustained _instrument;
    private readonly Tone _tone;
    private readonly float _attack, _late, _tuning, _vibratoHertz, _turn, _drift, _level;
    private Noise _noise;
    private float _unrest;

    /// <summary>The side is the player's seat in the group, from -1 to 1.</summary>
    public Touch(Sustained instrument, Tone tone, float side, ref Noise noise)
    {
        (_instrument, _tone) = (instrument, tone);
        _attack = (tone.IsSlurred ? MathF.Min(instrument.Attack, 0.03f) : instrument.Attack) * (1.3f - 0.4f * tone.Force);
        _late = instrument.Players == 1 ? 0 : 0.008f * (1 + noise.Next());
        _tuning = instrument.Detune * (side + 0.15f * noise.Next()) + 1.5f * noise.Next();
        _vibratoHertz = instrument.VibratoHertz * (1 + 0.07f * noise.Next());
        _turn = 3 * noise.Next();
        _drift = 0.4f + 0.2f * noise.Next();
        _level = tone.Level / MathF.Sqrt(instrument.Players);
        Start = (uint)((0.5f + 0.499f * noise.Next()) * uint.MaxValue);
        _noise = new Noise(tone.Seed + (int)(side * 50));
    }

    /// <summary>Where in its period the tone begins.</summary>
    public uint Start { get; }

    public float Level { get; private set; }

    /// <summary>Hundredths of a semitone off the note.</summary>
    public float Cents { get; private set; }

    /// <summary>How hard it is played at this moment, from 0 to below 1.</summary>
    public float Hardness { get; private set; }

    public void Move(float time)
    {
        var seconds = time - _late;
        // No breath and no bow is quite steady.
        _unrest += 0.09f * (_noise.Next() - _unrest);
        var swell = Swell(seconds) * (1 + 0.6f * _unrest);
        var grown = Math.Clamp((seconds - 0.18f) * 3, 0, 1);
        var sway = grown * MathF.Sin(MathF.Tau * _vibratoHertz * seconds + _turn);
        if (_instrument.Tremolo > 0)
            swell *= 1 - _instrument.Tremolo * (0.5f + 0.5f * MathF.Sin(MathF.Tau * (12 + _drift * 4) * seconds + _turn));

        var scoop = (_tone.IsSlurred ? 0.4f : 1) * _instrument.Scoop * MathF.Exp(-45 * MathF.Max(0, seconds));
        Level = _level * swell * (1 + 0.05f * sway);
        Cents = _tuning + _instrument.Vibrato * sway + 2 * MathF.Sin(_drift * 6 * seconds + _turn) + 12 * _unrest - scoop;
        Hardness = Math.Clamp((_tone.Force * 1.25f - 0.2f) * MathF.Min(swell, 1.15f) + 0.04f * sway, 0, 0.999f);
    }

    private readonly float Swell(float seconds)
    {
        var risen = Math.Clamp(seconds / _attack, 0, 1);
        var bite = 1 + _instrument.Bite * MathF.Exp(-9 * MathF.Max(0, seconds - _attack));
        var held = _instrument.Fade > 0
            ? MathF.Exp(-0.69f * MathF.Max(0, seconds) / _instrument.Fade)
            : 0.92f + 0.12f * MathF.Sin(MathF.PI * Math.Clamp(seconds / _tone.Seconds, 0, 1));
        var left = Math.Clamp(1 - (seconds - _tone.Seconds) / _instrument.Release, 0, 1);
        return risen * risen * (3 - 2 * risen) * bite * held * left * left;
    }
}
