/*
 * Plays fingers, wheel and keys into a running scene and checks what the touch components make of
 * them. Show puts an element on a canvas and steps one frame, after which Hand can act on it.
 * Callbacks write into _happened, and as xUnit makes a new object for each test, the list starts
 * empty and its order tells the order of events.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class TouchTests : World
{
    private readonly List<string> _happened = [];

    /// <summary>
    /// A way of 20 is still a tap. 20 up on 80 across is about 14 degrees and counts as horizontal,
    /// 46 on 80 is just under 30 and counts as vertical, so the border lies well below 45. A drag
    /// ends with its own event in place of PointerUp.
    /// </summary>
    [Theory]
    [InlineData(20, 0, new[] { "PointerDown", "PointerUp" })]
    [InlineData(80, 20, new[] { "PointerDown", "HorizontalDrag", "EndHorizontalDrag" })]
    [InlineData(80, 46, new[] { "PointerDown", "VerticalDrag", "EndVerticalDrag" })] // 30 degrees are steep
    public void A_touch_is_a_tap_or_a_drag_of_one_direction(float x, float y, string[] modes)
    {
        var manager = new TouchEventTriggerManager();
        // Listens to every mode, so that an event nobody expected also lands in the list and fails
        // the test.
        foreach (var mode in Enum.GetValues<TouchMode>())
            manager.AddButtonCallback(_ => _happened.Add(mode.ToString()), mode);
        var place = Show(new Panel { Width = 400, Height = 400, With = [new HitArea(), manager] });
        Hand.Drag(place, new Vector2(x, y));
        // A drag may report itself many times on its way; only the order of the first reports
        // matters.
        Assert.Equal(modes, _happened.Distinct());
    }

    [Fact]
    public void A_finger_that_has_rested_drags_nothing_until_it_is_lifted()
    {
        Place(new EventSystemTouchManager());
        var list = Show(new ScrollView { Width = 300, Height = 300, Content = new Panel { Height = 1000 }, With = [new HitArea()] });
        Hand.Press(list);
        // These frames of rest are what keeps the following move of 100 from scrolling the list.
        Step(6);
        Hand.MoveTo(Hand.PlaceOf(list) + new Vector2(0, 100));
        Hand.Release(Hand.PlaceOf(list) + new Vector2(0, 100));
        Assert.Equal(0, list.Content.Y);

        // The same way without a rest does scroll, which shows that the list can move and that
        // lifting the finger ended the lock.
        Hand.Drag(list, new Vector2(0, 100));
        Assert.True(list.Content.Y > 50);
    }

    [Fact]
    public void One_button_feels_what_happens_to_another_place()
    {
        var button = new OvButton(() => _happened.Add("click")) { onPointerDown = () => _happened.Add("down") };
        // The click lands here, 300 to the side, and both the press and the click must reach the
        // button in that order.
        var far = new Panel { X = 300, Width = 50, Height = 50, With = [new ButtonCollision(), new BypassButtonEvent { Target = button }] };
        Place(new Canvas { Children = [button, far] });
        Step();
        Hand.Click(far);
        Assert.Equal(["down", "click"], _happened);
    }

    [Fact]
    public void The_first_finger_silences_the_others_for_a_frame()
    {
        Place(new Canvas
        {
            With = [new SingleFingerRaycaster()],
            Children = [new OvButton(() => _happened.Add("click")) { With = [new HitArea()] }],
        });
        Step();
        // No step lies between this press and the tap, so both fall into the same frame. The one
        // click comes from the finger that is released at the end.
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = Screen.Size / 2 });
        Input.Tap(Screen.Size / 2);
        Step(2);
        Hand.Release(Screen.Size / 2);
        Assert.Single(_happened);
    }

    [Fact]
    public void The_wheel_pinches_what_it_is_over()
    {
        var pinch = new PinchInOut();
        pinch.PinchStartEvent += () => _happened.Add("start");
        // Turning by 1 must give a positive way; a wrong sign would show up as "nothing".
        pinch.PinchOutEvent += way => _happened.Add(way > 0 ? "out" : "nothing");
        pinch.PinchEndEvent += () => _happened.Add("end");
        var place = Show(new Panel { Width = 200, Height = 200, With = [new HitArea(), pinch] });
        Hand.Turn(place, 1);
        Assert.True(pinch.IsPinch);
        // A wheel has no finger to lift, so the pinch ends by itself once some frames pass without
        // a turn.
        Step(20);
        Assert.Equal(["start", "out", "end"], _happened);
    }

    /// <summary>
    /// The cut to ten characters comes before the trim: " Bob the big" becomes " Bob the b" and
    /// then "Bob the b". Trimming first would leave "Bob the bi".
    /// </summary>
    [Theory]
    [InlineData("ab👑c", "abc")]
    [InlineData("a\u3164b", "ab")] // a space that passes for a letter
    [InlineData("abcdefghijkl", "abcdefghij")]
    [InlineData(" Bob the big", "Bob the b")] // nor blanks around it
    [InlineData(" \u3000 ", "")]
    public void Names_hold_only_what_every_device_can_show(string typed, string name)
    {
        var field = Show(new OvInputField { Width = 300 });
        UIUtil.InitInputFieldValidate(field, 10);
        Hand.Click(field);
        Hand.Type(typed);
        Hand.Press(Key.Enter);
        Assert.Equal(name, field.Text);
    }

    [Fact]
    public void Only_digits_are_typed_into_a_number()
    {
        var field = Show(new OvInputField { Width = 300, With = [new LabelValidateDigit()] });
        Hand.Click(field);
        // The minus and the letter are dropped, but the full-width ７ counts as a digit and stays
        // as typed, so the text can hold more than 0 to 9.
        Hand.Type("-1a７");
        Assert.Equal("1７", field.Text);
    }

    private static T Show<T>(T element) where T : Element
    {
        Place(new Canvas { Children = [element] });
        Step();
        return element;
    }
}
