namespace Qel.Client.App;

/// <summary>The way of what is thrown or leaps: up and down again, and the flatter the shorter it is.</summary>
public static class Bow
{
    /// <summary>The part of its full height that a draw has over the shortest way.</summary>
    private const float FlattestDraw = 0.3f;

    /// <summary>How far it rises on a way of that length. Only the longest way has the full height.</summary>
    public static float RiseOf(float full, float length, float longest, float flattest = FlattestDraw) =>
        full * float.Lerp(flattest, 1, longest > 0 ? MathF.Min(length / longest, 1) : 1);

    /// <summary>The height at a part of the way.</summary>
    public static float HeightAt(float part, float start, float end, float rise) =>
        float.Lerp(start, end, part) + rise * MathF.Sin(part * MathF.PI);
}
