/*
 * Feeds pointer, wheel and key input to a running world and checks what handlers, selection,
 * gestures and polling code get from it. Most tests put hit areas under a canvas, step so that
 * they come alive, then act through `Hand` or `Input.Feed`. `Ear` and `Clicker` write each
 * callback to the shared list `_heard` with the name of their object, so the order of lines is the
 * order of events. Other tests listen to the static `Gestures` events, read `Input` once a frame,
 * or ask `Collider.Pick` directly.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class PointerTests : World
{
    private static readonly List<string> _heard = [];

    /// <summary>
    /// The list is static so that the nested components can reach it. xUnit builds a new instance
    /// for each test case, so clearing here keeps lines of an earlier case out of the next.
    /// </summary>
    public PointerTests() => _heard.Clear();

    [Fact]
    public void A_press_goes_to_the_nearest_handler_and_the_click_comes_after_the_release()
    {
        var picture = new HitArea { Width = 50, Height = 50 };
        var ear = new HitArea { Name = "inner", With = [new Ear()], Children = [picture] };
        Place(new Canvas { Children = [new HitArea { Name = "outer", Stretch = 0, With = [new Ear()], Children = [ear] }] });
        Step();
        Hand.MoveTo(Hand.PlaceOf(picture));
        // Entering is told to both handlers on the way up, the inner one first. The press below
        // stops at the first that handles it, so "outer" is silent there.
        Assert.Equal(["inner enter", "outer enter"], _heard);
        _heard.Clear();

        Hand.Press(picture);
        Assert.Equal(["inner select", "inner down", "inner potential"], _heard);
        Hand.Release(Hand.PlaceOf(picture));
        // The press has left three lines in the list, which `Skip(3)` passes over.
        Assert.Equal(["inner up", "inner click"], _heard.Skip(3));

        // Released elsewhere it is no click.
        _heard.Clear();
        Hand.Press(picture);
        Hand.Release(new Vector2(5, 5));
        Assert.DoesNotContain("inner click", _heard);
    }

    /// <summary>
    /// The button has no drag handler, so the drag goes to the list around it while the press stays
    /// with the button. A way of 14 begins nothing and 15 does, so the limit lies between them.
    /// Once the drag begins, the button gets its "up" early and no click, which the exact list
    /// proves since clicks aren't filtered out.
    /// </summary>
    [Fact]
    public void A_drag_begins_after_some_way_and_ends_a_press_on_something_else()
    {
        var button = new HitArea { Name = "button", With = [new Clicker()] };
        Place(new Canvas { Children = [new HitArea { Name = "list", Stretch = 0, With = [new Ear()], Children = [button] }] });
        Step(2);
        _heard.Clear();

        Hand.Press(button);
        Hand.MoveTo(Hand.PlaceOf(button) + new Vector2(14, 0));
        Assert.DoesNotContain("list begin", _heard);
        Hand.MoveTo(Hand.PlaceOf(button) + new Vector2(15, 0));
        Hand.Release(Hand.PlaceOf(button) + new Vector2(15, 0));
        Assert.Equal(
            ["list potential", "list begin", "button up", "list drag", "list end"],
            _heard.Where(line => !line.Contains("enter", StringComparison.Ordinal) && !line.Contains("select", StringComparison.Ordinal)
                && !line.Contains("down", StringComparison.Ordinal)));
    }

    [Fact]
    public void Pressing_something_else_or_nothing_deselects_and_pressing_the_same_does_not()
    {
        var (a, b) = (Cell("a", -200), Cell("b", 200));
        Place(new Canvas { Children = [a, b] });
        Step();

        Hand.Click(a);
        Hand.Click(a);
        Assert.Equal(["a select"], Selections());
        Hand.Click(b);
        // This point lies on neither cell, so the press only takes the selection away.
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = new(640, 700) });
        Step();
        Assert.Equal(["a select", "a deselect", "b select", "b deselect"], Selections());
        Assert.Null(Selection.Current);

        static HitArea Cell(string name, float x) => new() { Name = name, X = x, With = [new Ear()] };
        // "deselect" ends with "select" too, so this one test keeps both kinds of lines.
        static IEnumerable<string> Selections() => _heard.Where(line => line.EndsWith("select", StringComparison.Ordinal));
    }

    [Fact]
    public void Canvases_in_front_and_filters_decide_what_is_hit()
    {
        var (below, above, cut) = (new HitArea { Name = "below" }, new HitArea { Name = "above" }, new HitArea { Name = "cut", X = 80 });
        Place(new Canvas { SortingOrder = 2, Children = [above] });
        // The crop reaches 50 to each side of the middle at 640, so it ends at 690: "cut" can be
        // hit at 689 but not at 710.
        Place(new Canvas { SortingOrder = 1, Children = [below, new Crop { Width = 100, Children = [cut] }] });
        Step();

        Assert.Equal("above", HitAt(640, 360));
        above.IsTarget = false;
        Assert.Equal("below", HitAt(640, 360));
        Assert.Null(HitAt(710, 360)); // outside of the crop
        Assert.Equal("cut", HitAt(689, 360));
        below.Rect.LocalEulerAngles = new(0, 0, 45);
        // This point is 65 from the middle. A square of 100 reaches only 50 upright, but about 71
        // along its diagonal once turned by 45 degrees.
        Assert.Equal("below", HitAt(640, 425));

        // Learns what lies under a point from the gesture that a press there starts. Two steps are
        // taken because a press and a release fed together are shown in separate frames. `Keep` is
        // taken off again, or it would go on listening during later calls.
        static string? HitAt(float x, float y)
        {
            Hand.MoveTo(new Vector2(x, y));
            SceneObject? hit = null;
            void Keep(Gesture gesture) => hit = gesture.Picked;
            Gestures.TouchStarted += Keep;
            Input.Feed(new InputEvent(InputKind.PointerDown) { Position = new(x, y), Button = PointerButton.Right });
            Input.Feed(new InputEvent(InputKind.PointerUp) { Position = new(x, y), Button = PointerButton.Right });
            Step(2);
            Gestures.TouchStarted -= Keep;
            return hit.IsAlive() ? hit.Name : null;
        }
    }

    [Fact]
    public void A_click_that_destroys_its_object_or_fails_harms_nobody()
    {
        var gone = new Button { With = [new HitArea()] };
        gone.Clicked += () => gone.SceneObject.DestroyNow();
        // Runs after the handler that has just destroyed the object. The expected log shows that
        // it is still called and that its exception ends up in the log instead of in `Hand.Click`.
        gone.Clicked += () => throw new InvalidOperationException("oops");
        Place(new Canvas { Children = [gone] });
        Step();

        ExpectLog("oops");
        Hand.Click(gone);
        Assert.False(gone.IsAlive());
    }

    [Fact]
    public void A_quick_tap_can_be_seen_by_those_who_look_once_a_frame()
    {
        // All of this is queued before the first step, so the five frames show how it is spread
        // out: one frame sees the press, a later or earlier one the release, never the same one,
        // and the key is seen once.
        Input.Tap(new Vector2(10, 10));
        Input.Feed(new InputEvent(InputKind.PointerDown));
        Input.Feed(new InputEvent(InputKind.PointerUp));
        Input.Feed(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
        var seen = new List<(bool, bool, bool)>();
        for (var i = 0; i < 5; i++)
        {
            Step();
            seen.Add((Input.WasPressed, Input.WasReleased, Input.WentDown(Key.Escape)));
        }

        Assert.Single(seen, frame => frame.Item1);
        Assert.Single(seen, frame => frame.Item2);
        Assert.Single(seen, frame => frame.Item3);
        Assert.DoesNotContain(seen, frame => frame is { Item1: true, Item2: true });
    }

    /// <summary>
    /// The ray falls straight down, and the capsule whose middle is nearest to it sideways wins. At
    /// x = -0.1 all three are within the radius of 1.2: "left" is 0.4 away, "right" 0.6 and "front"
    /// about 1.0. At x = 3 the nearest is 2.5 away, so only the ground is left.
    /// </summary>
    [Theory]
    [InlineData(-0.9f, 0, "left")]
    [InlineData(-0.1f, 0, "left")]
    [InlineData(0.1f, 0, "right")]
    [InlineData(0, -0.9f, "front")]
    [InlineData(3, 0, "ground")]
    public void A_finger_means_the_nearest_of_several_that_it_touches(float x, float z, string picked)
    {
        Place(new FlatCollider { Name = "ground" });
        foreach (var (name, place) in new[] { ("right", new Vector3(0.5f, 0, 0)), ("left", new(-0.5f, 0, 0)), ("front", new(0, 0.5f, -1)) })
            Place(new CapsuleCollider { Name = name, Radius = 1.2f, Transform = { LocalPosition = place } });
        var ray = new Ray(new(x, 10, z), -Vector3.UnitY);
        Assert.Equal(picked, Collider.Pick(ray, Layers.Mask("Default"), reach: 100)?.Name);
    }

    [Fact]
    public void Fingers_keep_what_they_picked_in_the_world()
    {
        var camera = Place(new Camera { Transform = { LocalPosition = new(0, 10, -10), LocalEulerAngles = new(45, 0, 0) } });
        var ground = Place(new FlatCollider { Name = "ground" });
        var unit = Place(new CapsuleCollider { Name = "unit", Transform = { LocalPosition = new(0, 1, 0) } });
        unit.SceneObject.Layer = Layers.Find("UnitDraw");
        (Gestures.Camera, Gestures.PickableLayers) = (camera, Layers.Mask("Default", "UnitDraw"));
        Gestures.TouchStarted += gesture => _heard.Add($"start {gesture.Finger} {gesture.Picked!.Name}");
        Gestures.Dragged += gesture => _heard.Add($"drag {gesture.Picked!.Name} {gesture.Delta.X}");
        Gestures.TouchEnded += gesture => _heard.Add($"end {gesture.Picked!.Name}");
        Gestures.PinchedOut += gesture => _heard.Add($"out {gesture.Pinch}");
        Gestures.PinchEnded += _ => _heard.Add("pinch end");

        Touch(InputKind.PointerDown, 640);
        // From here on the unit can't be picked any more. The finger that holds it still reports
        // it for the drag and the end, while the next press finds the ground behind it.
        Gestures.PickableLayers = Layers.Mask("Default");
        Touch(InputKind.PointerMove, 700);
        Touch(InputKind.PointerUp, 700);
        Touch(InputKind.PointerDown, 640, PointerButton.Right);
        Assert.Equal(["start 0 unit", "drag unit 60", "end unit", "start 1 ground"], _heard);

        _heard.Clear();
        // One notch of the wheel acts as a pinch of 60. It ends by itself within the eight steps,
        // and only once.
        Input.Feed(new InputEvent(InputKind.Wheel) { Amount = 1 });
        Step(8);
        Assert.Equal(["out 60", "pinch end"], _heard);
        Assert.NotNull(ground);

        static void Touch(InputKind kind, float x, PointerButton button = PointerButton.Left)
        {
            Input.Feed(new InputEvent(kind) { Position = new(x, 360), Button = button });
            Step();
        }
    }

    /// <summary>
    /// Handles presses but neither drags nor selection, so those are left to a parent.
    /// </summary>
    private sealed class Clicker : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
    {
        public void OnPointerDown(PointerEvent pointer) => _heard.Add($"{Name} down");

        public void OnPointerUp(PointerEvent pointer) => _heard.Add($"{Name} up");

        public void OnPointerClick(PointerEvent pointer) => _heard.Add($"{Name} click");
    }

    private sealed class Ear : Component, IPointerEnterHandler, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler,
        IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, ISelectHandler, IDeselectHandler
    {
        public void OnPointerEnter(PointerEvent pointer) => _heard.Add($"{Name} enter");

        public void OnPointerDown(PointerEvent pointer) => _heard.Add($"{Name} down");

        public void OnPointerUp(PointerEvent pointer) => _heard.Add($"{Name} up");

        public void OnPointerClick(PointerEvent pointer) => _heard.Add($"{Name} click");

        public void OnPotentialDrag(PointerEvent pointer) => _heard.Add($"{Name} potential");

        public void OnBeginDrag(PointerEvent pointer) => _heard.Add($"{Name} begin");

        public void OnDrag(PointerEvent pointer) => _heard.Add($"{Name} drag");

        public void OnEndDrag(PointerEvent pointer) => _heard.Add($"{Name} end");

        public void OnSelect() => _heard.Add($"{Name} select");

        public void OnDeselect() => _heard.Add($"{Name} deselect");
    }
}
