/*
 * Follows popups, balloons, windows and messages from opening to closing. Each test places the
 * manager in question and runs a Step before using it, then waits for Motion steps where a
 * movement has to end. Closing is triggered by a tap, by the back key, by a call or by time alone.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class PopupTests : World
{
    /// <summary>
    /// Steps that are enough for a popup or balloon to finish opening or closing.
    /// </summary>
    private const int Motion = 15;

    [Fact]
    public void A_popup_stands_where_it_belongs_and_a_tap_closes_it()
    {
        var manager = Place(new CommonPopupWindowManager());
        var place = new Panel { X = 200, Y = 100 };
        Place(new Canvas { Children = [place] });
        Step();
        Panel? popup = null;
        // The manager calls the factory, so popup stays null until then.
        manager.Create(() => popup = new Panel(), place.Rect);
        Step(Motion);
        Assert.Equal(Hand.PlaceOf(place), Hand.PlaceOf(popup!));
        Assert.Equal(1, popup!.Rect.Scale.X, tolerance: 0.01f);

        Hand.Click(place);
        Step(Motion);
        Assert.True(popup.IsDestroyed);
    }

    [Fact]
    public void The_back_key_closes_the_top_balloon()
    {
        Place(new BalloonManager());
        Step();
        var closed = new List<int>();
        for (var i = 0; i < 3; i++)
        {
            // A for loop has one variable for all rounds. Without this copy each callback would
            // report 3.
            var number = i;
            BalloonManager.Open(new Balloon.Element { Size = new Area(-100, 0, 200, 100), Callback = _ => closed.Add(number) });
            Step(Motion);
        }

        Hand.Press(Key.Escape);
        Step(Motion);
        Assert.Equal([2], closed);
        BalloonManager.CloseAll();
        Step(Motion);
        // CloseAll works from the top down, so 1 is reported before 0.
        Assert.Equal([2, 1, 0], closed);
        Assert.True(BalloonManager.IsDoneAll());
        Assert.Null(Components.Find<Balloon>());
    }

    [Fact]
    public void The_back_key_closes_a_window_before_the_screen_hears_it()
    {
        Place(new WindowManager());
        Step();
        Panel? contents = null;
        WindowManager.Open(() => contents = new Panel());
        // Fed as a raw event so that the key stays down while the test looks. The window uses up
        // this press, and BackKey must not report it again.
        Input.Feed(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
        Step();
        Assert.True(contents!.IsDestroyed);
        Assert.False(BackKey.Push());

        Step();
        // The key has to come up before a second press can count. With no window left, that press
        // reaches the screen.
        Input.Feed(new InputEvent(InputKind.KeyUp) { Key = Key.Escape });
        Step();
        Input.Feed(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
        Step();
        Assert.True(BackKey.Push());
    }

    [Fact]
    public void Messages_replace_each_other_and_go_by_themselves()
    {
        Place(new ModelessManager());
        Step();
        ModelessManager.ShowMessage("one");
        ModelessManager.ShowMessage("two");
        // Both messages were sent in the same frame, and the panel on top must carry the second
        // text.
        var panel = ModelessManager.Instance.SystemModelessMessage.Peek();
        Step(Motion);
        Assert.Equal("two", panel.SceneObject.GetBelow<Label>()!.Text);
        Assert.Equal(1, panel.Rect.Scale.X, tolerance: 0.05f);
        Step(90);
        // Nobody closed the message. The panel still exists but has shrunk to nothing.
        Assert.Equal(0, panel.Rect.Scale.X);
    }
}
