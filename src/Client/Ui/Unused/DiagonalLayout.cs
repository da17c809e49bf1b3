/// <summary>A grid whose lines are shifted against each other.</summary>
public sealed class DiagonalLayout : Qel.Engine.Grid
{
    /// <summary>Units to the side for each unit up.</summary>
    public float Tan { get; init; } = 1;

    protected override void Place(IReadOnlyList<Rect> children, int axis)
    {
        base.Place(children, axis);
        if (axis == 0)
            return;

        foreach (var child in children)
            child.LocalPosition = child.LocalPosition with { X = child.LocalPosition.Y * Tan };
    }
}
