/*
 * Checks that a frame marks the button that the keyboard has chosen and goes away when the pointer
 * takes over or something covers the button. The constructor places the mark and two buttons on a
 * canvas; the tests then send clicks and keys through Hand, and AssertFramed compares the frame
 * with the expected button on the screen.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class KeyTests : World
{
    private readonly OvButton _left = new("left", ButtonLook.Sky) { X = -200, Width = 150 };
    private readonly OvButton _right = new(Art.IconPlus, ButtonLook.RoundSky) { X = 200 };
    private readonly Image _frame;

    public KeyTests()
    {
        // The search includes inactive objects, as the frame may be hidden before a key is
        // pressed.
        _frame = Place(new SelectionMark()).SceneObject.GetAllBelow<Image>(withInactive: true).Single();
        Place(new Canvas { SortingOrder = 1, Children = [_left, _right] });
        Step();
    }

    [Fact]
    public void A_frame_lies_around_what_the_keys_have_chosen()
    {
        Hand.Click(_left);
        AssertFramed(null); // the pointer shows where it is

        Hand.Press(Key.Right);
        AssertFramed(_right);
        Hand.Press(Key.Tab);
        AssertFramed(_left);

        // The higher sorting order puts this hit area over both buttons. Once it is gone, the
        // frame must return without another key.
        var cover = Place(new Canvas { SortingOrder = 2, Children = [new HitArea { Stretch = 0 }] });
        Step(2);
        AssertFramed(null);
        cover.SceneObject.DestroyNow();
        Step(2);
        AssertFramed(_left);

        Hand.Click(_right);
        AssertFramed(null);
    }

    [Fact]
    public void Keys_find_back_to_where_they_were_before_a_window()
    {
        Hand.Press(Key.Tab);
        Hand.Press(Key.Tab);
        var answer = new OvButton("OK", ButtonLook.Gold) { Width = 150 };
        var window = Place(new Canvas { SortingOrder = 2, Children = [new HitArea { Stretch = 0 }, answer] });
        Step(2);
        Hand.Press(Key.Left);
        AssertFramed(answer);

        window.SceneObject.DestroyNow();
        Step();
        Hand.Press(Key.Tab);
        AssertFramed(_right);
    }

    private void AssertFramed(OvButton? button)
    {
        // Null and a destroyed button both mean that no frame may be shown.
        Assert.Equal(button.IsAlive(), _frame.IsShown);
        if (!button.IsAlive())
            return;

        var (inner, outer) = (button.Rect.OnScreen(), _frame.Rect.OnScreen());
        Assert.InRange((inner.Center - outer.Center).Length(), 0, 1);
        Assert.InRange(outer.Width - inner.Width, 6, 20);
        Assert.InRange(outer.Height - inner.Height, 6, 20);
    }
}
