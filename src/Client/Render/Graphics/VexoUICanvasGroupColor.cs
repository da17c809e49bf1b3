namespace Qel.Client;

/// <summary>
/// Tints everything below its object. Groups inside one another mix, unless the inner one ignores those above it.
/// </summary>
public sealed class VexoUICanvasGroupColor : Component
{
    public Color Color
    {
        get;
        set
        {
            field = value;
            Reset();
        }
    } = Color.White;

    /// <summary>Added to graphics with a decorator.</summary>
    public Color Emission
    {
        get;
        set
        {
            field = value;
            Reset();
        }
    } = Color.Clear;

    public bool IgnoreParentGroups { get; init; }

    /// <summary>Paints from the outermost group that reaches this one.</summary>
    public void Reset()
    {
        var root = this;
        for (var above = SceneObject.Parent; above.IsAlive() && !root.IgnoreParentGroups; above = above.Parent)
            root = above.Get<VexoUICanvasGroupColor>() ?? root;
        Paint(root.SceneObject, root.Color, root.Emission);
    }

    protected override void OnEnabled() => Reset();

    protected override void OnAnimated() => Reset();

    private static void Paint(SceneObject place, Color color, Color emission)
    {
        foreach (var component in place.Components)
        {
            if (component is Graphic graphic)
                Paint(graphic, color, emission);
        }

        foreach (var child in place.Children)
        {
            var group = child.Get<VexoUICanvasGroupColor>();
            if (!group.IsAlive())
                Paint(child, color, emission);
            else if (!group.IgnoreParentGroups)
                Paint(child, color * group.Color, emission + group.Emission);
        }
    }

    private static void Paint(Graphic graphic, Color color, Color emission)
    {
        if (graphic.SceneObject.Get<VexoUIDecorator>() is not { } decorator)
        {
            graphic.Tint = color;
            return;
        }

        (decorator.VertexColor, decorator.AddColor) = (color, emission);
    }
}
