namespace Qel.Client.App;

/// <summary>The part of the screen that no notch and no round corner covers.</summary>
public static class SafeArea
{
    public static bool IsAdaptSafeArea { get; set; } = true;

    public static Area Get() => Screen.SafeArea;

    /// <summary>Anchors the rectangles to the safe area.</summary>
    public static void Apply(params IEnumerable<Rect> rects)
    {
        if (!IsAdaptSafeArea)
            return;

        var safe = Get();
        foreach (var rect in rects)
            (rect.AnchorMin, rect.AnchorMax) = (safe.Min / Screen.Size, safe.Max / Screen.Size);
    }
}

/// <summary>Keeps rectangles in the safe area, if wanted along one axis only.</summary>
public sealed class SafeAreaObject : QelBehaviour
{
    public required IReadOnlyList<Rect> ParentRects { get; init; }

    public bool IsApplyTopBottom { get; init; } = true;

    public bool IsApplyLeftRight { get; init; } = true;

    public void Apply()
    {
        SafeArea.Apply(ParentRects);
        foreach (var rect in ParentRects)
        {
            rect.AnchorMin = new Vector2(IsApplyLeftRight ? rect.AnchorMin.X : 0, IsApplyTopBottom ? rect.AnchorMin.Y : 0);
            rect.AnchorMax = new Vector2(IsApplyLeftRight ? rect.AnchorMax.X : 1, IsApplyTopBottom ? rect.AnchorMax.Y : 1);
        }
    }

    /// <summary>Covers the whole screen again.</summary>
    public void Cancel()
    {
        foreach (var rect in ParentRects)
            (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
    }

    protected override void OnStart() => Apply();
}
