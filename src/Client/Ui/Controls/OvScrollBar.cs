namespace Qel.Client.App;

/// <summary>Stands at the right edge of a scroll view. Its handle always stays large enough to be caught.</summary>
public sealed class OvScrollBar : ScrollBar
{
    private const float Wide = 14;

    public OvScrollBar()
    {
        SmallestSize = 0.15f;
        SceneObject.Add(new Image(Art.ScrollGroove) { IsTarget = true });
        Handle = new Image(Art.ScrollKnob) { IsTarget = true };
        Rect.AnchorMin = Vector2.UnitX;
        Rect.AnchorMax = Vector2.One;
        Rect.Pivot = new Vector2(0, 0.5f);
        (Rect.SizeDelta, X) = (new Vector2(Wide, 0), 8);
    }
}
