public static class ComponentExtensions
{
    /// <summary>The component's place on a canvas; null for what stands in the world.</summary>
    public static Rect? AsRect(this Component component) => component.Transform as Rect;
}
