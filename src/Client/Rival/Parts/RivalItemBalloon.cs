/*
 * Shows a message next to a sign, above or below it. Both layouts are built once in the
 * constructor, and Open shows the fitting one, writes the text and shifts it away from the edge of
 * the screen. The element has no size of its own, so the layouts are placed relative to its
 * position. Close only starts the closing motion.
 */
namespace Qel.Client.App;

/// <summary>A balloon that explains a sign. It opens to the side on which there is room.</summary>
public sealed class RivalItemBalloon : QelElement
{
    private const float Wide = 380;
    private const float Distance = 44;
    private const float Safe = 8;

    /// <summary>
    /// "In" starts by itself; "Out" waits for the trigger that Close sets.
    /// </summary>
    private readonly Animator _anim = new()
    {
        States = new PopupStates
        {
            Start = "In", In = Motions.Pop(), Loop = Motions.Still, Out = Motions.Shrink(),
            Transitions = [Transition.On("Out", null, "Out")],
        },
    };
    private readonly LayoutItem[] _items;

    public RivalItemBalloon()
    {
        (Width, Height) = (0, 0);
        With = [_anim];
        _items = [Make(Layout.Over, 1), Make(Layout.Under, -1)];
        Children = [.. _items.Select(item => item.Root)];
    }

    public new enum Layout
    {
        Over,
        Under,
    }

    /// <summary>In the upper half of the screen it hangs below its sign.</summary>
    public void Open(string message) => Open(message, Transform.Position.Y > 0 ? Layout.Under : Layout.Over);

    public void Close() => _anim.SetTrigger("Out");

    /// <summary>
    /// way is 1 for above and -1 for below. It decides the edge on which the balloon is held, the
    /// side it moves to, and whether the tail is mirrored to point at the sign.
    /// </summary>
    private static LayoutItem Make(Layout layout, int way)
    {
        var text = new Label { Font = Fonts.Body, Width = Wide - 48, Wraps = true, Alignment = Anchor.MiddleCenter };
        var tail = new Image(Art.BalloonTail) { IsOutsideLayout = true };
        tail.SetNativeSize();
        tail.Rect.AnchorMin = tail.Rect.AnchorMax = new Vector2(0.5f, way > 0 ? 0 : 1);
        tail.Rect.Pivot = new Vector2(0.5f, 1);
        tail.Rect.AnchoredPosition = new Vector2(0, way > 0 ? 3 : -3);
        // The tail hangs from its upper edge. A scale of -1 flips it over that edge, so below the
        // sign it points up.
        tail.Transform.LocalScale = new(1, way, 1);
        var root = new Column
        {
            Back = Art.Balloon, Width = Wide, Padding = new Border(24, 18, 24, 22),
            Align = Align.Center, Children = [text, tail],
        };
        root.Rect.Pivot = new Vector2(0.5f, way > 0 ? 0 : 1);
        root.Rect.AnchoredPosition = new Vector2(0, way * Distance);
        return new(layout, root, text, tail);
    }

    private void Open(string message, Layout layout)
    {
        foreach (var item in _items)
        {
            item.Root.IsShown = item.Layout == layout;
            // The hidden layout keeps its old text and place, as it is set anew when shown.
            if (!item.Root.IsShown)
                continue;

            item.Text.Text = message;
            // The balloon moves by this much and its tail by the opposite, so the tail stays at
            // the sign.
            var aside = FindWayOffEdge();
            (item.Root.X, item.Tail.X) = (aside, -aside);
        }
    }

    /// <summary>Near an edge of the screen the balloon gives way, and only its tail stays.</summary>
    private float FindWayOffEdge()
    {
        if (SceneObject.GetAbove<Canvas>() is not { } canvas)
            return 0;

        // On a canvas 1080 wide, room is (1080 - 380) / 2 - 8 = 342. A sign at 400 gives 342 - 400
        // = -58, one at 100 gives 0. Math.Clamp needs room to be at least 0, so the canvas must be
        // 396 wide or more.
        var (place, room) = (canvas.Rect.ToLocal(Transform.Position).X, (canvas.Width - Wide) / 2 - Safe);
        return Math.Clamp(place, -room, room) - place;
    }

    private sealed record LayoutItem(Layout Layout, Element Root, Label Text, Image Tail);
}
