/*
 * Runs a sound through a second-order recursive filter, one sample at a time. The static makers
 * work out six weights from the cosine and width that Angle returns, the constructor normalises
 * them, and Next applies them. The struct carries its own history, so each channel needs its own
 * copy and must pass its samples in order.
 */
namespace Qel.Content.Sound;

/// <summary>Takes away or raises a part of the spectrum (second order).</summary>
public struct Filter
{
    private readonly float _in0, _in1, _in2, _out1, _out2;
    /// <summary>
    /// Zero at first, as if silence came before. Copying the struct copies these too, which is how
    /// Tape and Loudness get separate left and right filters from one.
    /// </summary>
    private float _state1, _state2;

    private Filter(double in0, double in1, double in2, double out0, double out1, double out2)
    {
        // Dividing by out0 gives the newest result a weight of 1, so Next needs no division.
        _in0 = (float)(in0 / out0);
        _in1 = (float)(in1 / out0);
        _in2 = (float)(in2 / out0);
        _out1 = (float)(out1 / out0);
        _out2 = (float)(out2 / out0);
    }

    /// <summary>Keeps what is below a frequency.</summary>
    public static Filter Low(double hertz, double q = 0.707)
    {
        var (cos, width) = Angle(hertz, q);
        return new((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + width, -2 * cos, 1 - width);
    }

    /// <summary>Keeps what is above a frequency.</summary>
    public static Filter High(double hertz, double q = 0.707)
    {
        var (cos, width) = Angle(hertz, q);
        return new((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + width, -2 * cos, 1 - width);
    }

    /// <summary>Keeps what is around a frequency.</summary>
    public static Filter Band(double hertz, double q)
    {
        var (cos, width) = Angle(hertz, q);
        return new(width, 0, -width, 1 + width, -2 * cos, 1 - width);
    }

    /// <summary>Raises or lowers what is around a frequency.</summary>
    public static Filter Peak(double hertz, double q, double decibels)
    {
        var (cos, width) = Angle(hertz, q);
        // Divided by 40, not 20, because the gain counts twice, above and below the line: -2 dB
        // gives 0.891, and 0.891 squared is 0.794, which is -2 dB.
        var gain = Math.Pow(10, decibels / 40);
        return new(1 + width * gain, -2 * cos, 1 - width * gain, 1 + width / gain, -2 * cos, 1 - width / gain);
    }

    /// <summary>Raises or lowers everything above a frequency.</summary>
    public static Filter Shelf(double hertz, double decibels, double q = 0.707)
    {
        var (cos, width) = Angle(hertz, q);
        var gain = Math.Pow(10, decibels / 40);
        var (up, down, root) = (gain + 1, gain - 1, 2 * Math.Sqrt(gain) * width);
        return new(
            gain * (up + down * cos + root), -2 * gain * (down + up * cos), gain * (up + down * cos - root),
            up - down * cos + root, 2 * (down - up * cos), up - down * cos - root);
    }

    public float Next(float sample)
    {
        var result = _in0 * sample + _state1;
        // Has to read _state2 before the next line overwrites it.
        _state1 = _in1 * sample - _out1 * result + _state2;
        _state2 = _in2 * sample - _out2 * result;
        return result;
    }

    private static (double Cos, double Width) Angle(double hertz, double q)
    {
        // The cap keeps the angle below half a turn, where the sine and so the width would drop to
        // zero.
        var angle = Math.Tau * Math.Min(hertz, Tape.Rate * 0.45) / Tape.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }
}
