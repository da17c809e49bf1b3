/*
 * Checks how a rectangle's place and size follow from its anchors, offsets and parent, and how
 * elements are added to an object that exists already. `Panel` is a bare `Element`, so nothing but
 * the layout rules is at work.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class RectTests : World
{
    /// <summary>
    /// The parent reaches from (-100, -50) to (100, 50). In the last row the anchor is its corner
    /// (100, 50), the middle of the child lies at (80, 30), and half its size of 20 leads to (70,
    /// 20).
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 10, 0, 20, 20, 0, -10, 20)] // tied to the middle
    [InlineData(0, 0, 1, 1, 0, 0, -20, -20, -90, -40, 180)] // stretches with a margin of 10
    [InlineData(1, 1, 1, 1, -20, -20, 20, 20, 70, 20, 20)] // hangs in the upper right corner
    public void Rectangles_follow_their_parent(
        float minX, float minY, float maxX, float maxY, float x, float y, float sizeX, float sizeY,
        float left, float bottom, float width)
    {
        var parent = Place(new Panel { Width = 200, Height = 100 });
        var child = new Panel();
        parent.Add(child);
        child.Rect.AnchorMin = new(minX, minY);
        child.Rect.AnchorMax = new(maxX, maxY);
        child.Rect.AnchoredPosition = new(x, y);
        child.Rect.SizeDelta = new(sizeX, sizeY);

        Span<Vector3> corners = stackalloc Vector3[4];
        child.Rect.GetWorldCorners(corners);
        Assert.Equal(new Vector3(left, bottom, 0), corners[0]);
        Assert.Equal(width, child.Width);

        // The parent's pivot moves its rectangle and the child's with it.
        parent.Rect.Pivot = Vector2.Zero;
        child.Rect.GetWorldCorners(corners);
        Assert.Equal(new Vector3(left + 100, bottom + 50, 0), corners[0]);
    }

    [Fact]
    public void Offsets_stay_when_anchors_change()
    {
        var parent = Place(new Panel { Width = 200, Height = 100 });
        var child = new Panel();
        parent.Add(child);
        child.Rect.OffsetMin = new(5, 6);
        child.Rect.OffsetMax = new(25, 36);
        // The lower left corner is now measured from (-100, -50) and lies at (-95, -44). The upper
        // right one stays at (25, 36), which makes the size 120 by 80.
        child.Rect.AnchorMin = Vector2.Zero;

        Assert.Equal((new Vector2(5, 6), new Vector2(25, 36)), (child.Rect.OffsetMin, child.Rect.OffsetMax));
        Assert.Equal(new Vector2(120, 80), child.Rect.Size);
    }

    [Fact]
    public void A_component_brings_along_what_hangs_on_its_own_object()
    {
        var child = new Panel();
        var place = Place(new Panel()).SceneObject;
        place.Add(new Canvas { With = [new CanvasScaler()], Children = [child] });

        // The canvas makes no object of its own here: its child and its scaler end up directly on
        // `place`.
        Assert.Equal(place, child.SceneObject.Parent);
        Assert.NotNull(place.Get<CanvasScaler>());
    }

    private sealed class Panel : Element;
}
