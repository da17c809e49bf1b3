namespace Qel.Content.Sound;

/// <summary>How loud a sound is to the ear (ITU-R BS.1770): its weighting of the spectrum, then mean power, in LUFS.</summary>
public static class Loudness
{
    private const int StepsASecond = 100;

    /// <summary>The whole sound; pauses and quiet parts don't count.</summary>
    public static float Whole(Tape tape)
    {
        var power = Power(tape);
        const int window = StepsASecond * 2 / 5;
        var heard = Enumerable.Range(0, Math.Max(1, (power.Length - window) / (window / 4) + 1))
            .Select(i => power.Skip(i * window / 4).Take(window).Average())
            .Where(mean => Of(mean) > -70)
            .ToArray();
        if (heard.Length == 0)
            return -70;

        var gate = heard.Average() * 0.1;
        return Of(heard.Where(mean => mean > gate).Average());
    }

    /// <summary>The loudest moment of a given length; short sounds count as if silence followed.</summary>
    public static float Loudest(Tape tape, float seconds = 0.2f)
    {
        var power = Power(tape);
        var window = (int)(seconds * StepsASecond);
        var (sum, most) = (0.0, 0.0);
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i] - (i >= window ? power[i - window] : 0);
            most = Math.Max(most, sum);
        }

        return Of(most / window);
    }

    private static float Of(double power) => (float)(-0.691 + 10 * Math.Log10(power + 1e-12));

    /// <summary>Weighted mean power of both sides in each hundredth of a second.</summary>
    private static double[] Power(Tape tape)
    {
        const int step = Tape.Rate / StepsASecond;
        var power = new double[Math.Max(1, (tape.Length + step - 1) / step)];
        var (brightLeft, deepLeft) = (Filter.Shelf(1500, 4), Filter.High(38, 0.5));
        var (brightRight, deepRight) = (brightLeft, deepLeft);
        for (var i = 0; i < power.Length; i++)
        {
            var sum = 0f;
            for (int at = i * step, end = Math.Min(tape.Length, at + step); at < end; at++)
            {
                var left = deepLeft.Next(brightLeft.Next(tape.Left[at]));
                var right = deepRight.Next(brightRight.Next(tape.Right[at]));
                sum += left * left + right * right;
            }

            power[i] = sum / step;
        }

        return power;
    }
}
