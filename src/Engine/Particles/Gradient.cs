namespace Qel.Engine;

/// <summary>A colour along a line or a life; alpha has keys of its own. The colours' own alpha isn't used.</summary>
public sealed class Gradient
{
    public readonly record struct ColorKey(Color Color, float Time);

    public readonly record struct AlphaKey(float Alpha, float Time);

    /// <summary>In the order of their times.</summary>
    public ColorKey[] Colors { get; set; } = [new(Color.White, 0)];

    public AlphaKey[] Alphas { get; set; } = [new(1, 0)];

    /// <summary>Colours at even distances, with their alpha.</summary>
    public static Gradient Of(params ReadOnlySpan<Color> colors)
    {
        var gradient = new Gradient { Colors = new ColorKey[colors.Length], Alphas = new AlphaKey[colors.Length] };
        for (var i = 0; i < colors.Length; i++)
        {
            var time = (float)i / Math.Max(1, colors.Length - 1);
            (gradient.Colors[i], gradient.Alphas[i]) = (new(colors[i], time), new(colors[i].A, time));
        }

        return gradient;
    }

    public Color At(float time)
    {
        var next = 0;
        while (next < Colors.Length - 1 && Colors[next].Time < time)
            next++;
        var last = Colors[Math.Max(0, next - 1)];
        var color = last.Color.Mix(Colors[next].Color, Ease.Within(time, last.Time, Colors[next].Time));
        return color with { A = AlphaAt(time) };
    }

    private float AlphaAt(float time)
    {
        var next = 0;
        while (next < Alphas.Length - 1 && Alphas[next].Time < time)
            next++;
        var last = Alphas[Math.Max(0, next - 1)];
        return last.Alpha + (Alphas[next].Alpha - last.Alpha) * Ease.Within(time, last.Time, Alphas[next].Time);
    }
}
