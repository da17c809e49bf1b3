/// <summary>Puts the children of an object into a row by hand.</summary>
public static class ChildAlignmentExtensions
{
    public enum AlignmentType
    {
        left,
        center,
        right,
    }

    /// <summary>
    /// The width is that of one child, not of the row. Three children at 100 stand at -100, 0, 100
    /// when centred, at 0, 100, 200 for left and at -300, -200, -100 for right.
    /// </summary>
    public static void Alignment(this SceneObject place, float width, AlignmentType type = AlignmentType.center)
    {
        var count = place.Children.Count;
        var start = type switch
        {
            AlignmentType.center => width / 2 - count * width / 2,
            AlignmentType.right => -count * width,
            _ => 0,
        };
        for (var i = 0; i < count; i++)
        {
            var child = place.Children[i].Transform;
            child.LocalPosition = child.LocalPosition with { X = start + i * width };
        }
    }
}
