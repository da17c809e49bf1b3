namespace Qel.Client;

/// <summary>
/// Tints everything below its object. Groups inside one another mix, unless the inner one ignores those above it.
/// </summary>
public sealed class VexoUICanvasGroupColor : Component
{
    private Dictionary<SceneObject, MaterialCache> _materialCaches = [];
    private Dictionary<SceneObject, MaterialCache> _lastCaches = [];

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

        // What isn't visited any more is forgotten.
        (_lastCaches, _materialCaches) = (_materialCaches, _lastCaches);
        _materialCaches.Clear();
        Paint(root.SceneObject, root.Color, root.Emission);
    }

    protected override void OnEnabled() => Reset();

    protected override void OnAnimated() => Reset();

    private void Paint(SceneObject place, Color color, Color emission)
    {
        if (!_lastCaches.TryGetValue(place, out var found) || found.Components != place.Components.Count)
            found = new(place.Components.Count, [.. place.Components.OfType<Graphic>()], place.Get<VexoUIDecorator>());
        _materialCaches[place] = found;
        foreach (var graphic in found.Graphics)
        {
            if (found.Decorator.IsAlive())
                (found.Decorator.VertexColor, found.Decorator.AddColor) = (color, emission);
            else
                graphic.Tint = color;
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

    /// <summary>What is painted of an object, for as long as it has as many components.</summary>
    private readonly record struct MaterialCache(int Components, Graphic[] Graphics, VexoUIDecorator? Decorator);
}
