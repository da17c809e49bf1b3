/*
 * Works controls the way a player does: Hand turns clicks, drags, wheel turns and keys into input
 * for a canvas that has been placed and stepped. The tests then read the controls' values and
 * states or what their listeners heard. Keys go to whatever is selected, so a click or a Tab often
 * comes first to choose the control. Where something opens, glides or springs back, further steps
 * let it happen before the check.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class ControlTests : World
{
    [Fact]
    public void A_button_works_by_mouse_key_and_code_unless_a_group_above_is_switched_off()
    {
        var clicks = 0;
        var button = new Button(() => clicks++) { Width = 90, Height = 40, With = [new HitArea()] };
        var panel = new Column { Children = [button] };
        Place(new Canvas { Children = [panel] });
        button.Clicked += () => clicks += 10;
        Step();

        Hand.Click(button);
        // The click before has selected the button, so Enter reaches it.
        Hand.Press(Key.Enter);
        button.Click();
        // Each of the three ways calls the constructor's action and the listener, 1 + 10, so 3 *
        // 11 = 33.
        Assert.Equal(33, clicks);

        // Drops the added listener but not the action given to the constructor, so the next click
        // counts 1.
        button.ForgetListeners();
        button.Click();
        Assert.Equal(34, clicks);

        panel.Interactable = false;
        Hand.Click(button);
        button.Click();
        Assert.Equal((34, ControlState.Disabled), (clicks, button.State));
    }

    [Fact]
    public void Keys_lead_from_control_to_control_but_not_to_what_is_covered()
    {
        var name = new InputField { Y = 100, With = [new HitArea()] };
        var word = new InputField { Width = 100, Height = 40, With = [new HitArea()] };
        // The right button lies 5 higher and comes first among the children, yet Tab reaches the
        // left one first: controls at nearly the same height go from left to right.
        var (back, go) = (new Button { X = -80, Y = -100, With = [new HitArea()] }, new Button { X = 80, Y = -95, With = [new HitArea()] });
        var covered = new Button { X = 300, Width = 50, Height = 50, With = [new HitArea()] };
        // The last child lies over the button at 300, which is what keeps the keys from going
        // there.
        Place(new Canvas { Children = [go, back, word, name, covered, new HitArea { X = 300, Width = 90, Height = 90 }] });
        Step();
        Hand.Press(Key.Down);
        Assert.True(name.IsSelected); // nothing was before

        Hand.Click(name);
        foreach (var next in new Control[] { word, back, go, name })
        {
            Hand.Press(Key.Tab);
            Assert.True(next.IsSelected);
        }

        Hand.Press(Key.Tab, shift: true);
        Assert.True(go.IsSelected);
        Hand.Press(Key.Right);
        Assert.False(covered.IsSelected);
        // Leads back from the right button, so the selection must have stayed there when Right
        // found nothing to go to.
        Hand.Press(Key.Left);
        Assert.Equal((true, ControlState.Hovered), (back.IsSelected, back.State));
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = new ToggleGroup();
        var toggles = Enumerable.Range(0, 3)
            .Select(i => new Toggle { IsOn = i == 1, Group = group, Width = 50, Height = 50, With = [new HitArea()] }).ToArray();
        Place(new Canvas { Children = [new Row { Children = toggles, With = [group] }] });
        Step();

        Hand.Click(toggles[2]);
        Assert.Same(toggles[2], group.Active);
        Assert.False(toggles[1].IsOn);
        // A second click can't switch off the active toggle while the group needs one. Once
        // NeedsOne is false, the same click leaves none on.
        Hand.Click(toggles[2]);
        Assert.True(toggles[2].IsOn);
        group.NeedsOne = false;
        Hand.Click(toggles[2]);
        Assert.Null(group.Active);
    }

    [Theory]
    [InlineData(Direction.Right, 25, 0, 0.75f)]
    [InlineData(Direction.Left, 25, 0, 0.25f)]
    [InlineData(Direction.Up, 0, -25, 0.25f)]
    public void A_slider_follows_the_pointer(Direction direction, float x, float y, float value)
    {
        var heard = new List<float>();
        var slider = new Slider { Width = 100, Height = 100, Direction = direction, OnChange = heard.Add, With = [new HitArea()] };
        Place(new Canvas { Children = [slider] });
        Step();

        Hand.Drag(slider, new Vector2(x, y), steps: 1);
        // The press in the middle already sets 0.5, and the move sets the second value: 25 to the
        // right is (50 + 25) / 100 = 0.75, and counted from the right it is 0.25.
        Assert.Equal([0.5f, value], heard);
    }

    [Fact]
    public void A_thrown_list_glides_springs_back_and_tells_its_bar()
    {
        var content = new Column { Height = 1000, Children = [new HitArea { Height = 1000 }] };
        var bar = new ScrollBar { With = [new HitArea()], Handle = new HitArea(), Anchor = Anchor.MiddleRight, Width = 10, Height = 200 };
        var view = new ScrollView { Width = 300, Height = 200, Content = content, VerticalBar = bar };
        Place(new Canvas { Children = [view] });
        Assert.Equal(0, bar.Alpha); // there is no content yet that has a size
        Step(2);
        // Position 1 is the top, and the bar shows 200 of 1000, a size of 0.2.
        Assert.Equal((1, 0.2f), (view.VerticalPosition, bar.Size));

        Hand.Drag(view, new Vector2(0, 150), steps: 3);
        var after = content.Y;
        Assert.Equal(150, after, 40f);
        Step(5);
        Assert.True(content.Y > after + 5, "it glides on");

        // Stops the glide, so that only the coming drag moves the list.
        view.Velocity = default;
        Hand.Drag(view, new Vector2(0, -300));
        // Holds the list without letting go, as it springs back only once released.
        Hand.Press(view);
        Hand.MoveTo(Hand.PlaceOf(view) - new Vector2(0, 150));
        Assert.InRange(content.Y, -90, -10); // it can be pulled past its end, but not as far
        Hand.Release(Hand.PlaceOf(view) - new Vector2(0, 150));
        Step(60);
        Assert.Equal(0, content.Y, 0.01f);

        bar.Value = 0;
        // Value 0 is the lower end, 1000 - 200 = 800. One turn of the wheel then takes it 90 back
        // up.
        Assert.Equal(800, content.Y, 0.01f);
        Hand.Turn(view, 1);
        Step(30);
        Assert.Equal(710, content.Y, 1f);
    }

    /// <summary>
    /// A height of 400 in a view of 200 leaves 200 to scroll. Two presses of 100 use that up, and
    /// the third moves the selection to the button. With nothing to scroll the list stays at 0 and
    /// the selection still gets there.
    /// </summary>
    [Theory]
    [InlineData(400, new[] { 100f, 200, 200 })]
    [InlineData(200, new[] { 0f, 0, 0 })] // nothing to scroll
    public void Keys_scroll_by_the_bar_and_then_go_on(float length, float[] places)
    {
        var bar = new ScrollBar { With = [new HitArea()], Handle = new HitArea(), Anchor = Anchor.MiddleRight, Width = 10, Height = 200 };
        var view = new ScrollView { Width = 300, Height = 200, Content = new Panel { Height = length }, VerticalBar = bar };
        var next = new Button { Y = -200, Width = 50, Height = 50, With = [new HitArea()] };
        Place(new Canvas { Children = [view, next] });
        Step(2);
        Hand.Press(Key.Tab);
        foreach (var place in places)
        {
            Hand.Press(Key.Down);
            Step(30);
            Assert.Equal(place, view.Content.Y, 1f);
        }

        Assert.True(next.IsSelected);
    }

    [Fact]
    public void A_dropdown_opens_a_list_and_takes_the_choice()
    {
        var dropdown = new Dropdown
        {
            Width = 200, Height = 50, Options = ["コスト順", "レベル順", "名前順"], With = [new HitArea()], Caption = new Label(),
        };
        Place(new Canvas { Children = [dropdown] });
        Step();

        Hand.Click(dropdown);
        // The list needs a frame after opening before its rows are used.
        Step();
        var rows = dropdown.List!.GetAllBelow<Toggle>();
        Assert.Equal([true, false, false], rows.Select(row => row.IsOn));
        Hand.Click(rows[2]);
        Assert.Equal((2, "名前順", false), (dropdown.Value, dropdown.Caption!.Text, dropdown.IsOpen));

        // A press beside the list closes it.
        Hand.Click(dropdown);
        Step();
        // Fed in directly, because Hand aims at a control and this press must miss the list.
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = new(5, 5) });
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = new(5, 5) });
        Step(2);
        Assert.Equal((2, false), (dropdown.Value, dropdown.IsOpen));
    }
}
