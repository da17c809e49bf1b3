/*
 * Drives the debug windows and the debug GUI as a user would, on a canvas that the constructor
 * makes once a DebugUIManager is in place. Tests drag, click and type through Hand, or set a
 * control's value directly, and call Step so that layout and logging catch up before they compare.
 * Those about DebugGui describe their controls anew in each DebugGui.Pass on the same GuiNode, so
 * they show what has to survive from one pass to the next.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Debug;

public sealed class DebugWindowTests : World
{
    private readonly Canvas _canvas;

    public DebugWindowTests()
    {
        Place(new DebugUIManager(new SpriteContainer(Assets.Get<SpriteSheet>("2D/Workshop").Sprites)));
        _canvas = DebugUI.CreateDebugCanvas();
        Step();
    }

    [Theory]
    [InlineData(50, -40, 450, 440)]
    [InlineData(-390, 390, 160, 90)] // it never gets too small to be grasped
    public void The_corner_resizes_a_window_and_leaves_the_other_one(float x, float y, float width, float height)
    {
        var window = (Rect)DebugUIWindow.CreateDebugWindow(_canvas, "Test")!.Transform;
        Step();
        var corner = TopLeft();
        Hand.Drag(window.SceneObject.Tree().Last(part => part.Get<UIDragResize>() is not null).Get<Element>()!, new(x, y));
        Step(2);
        Assert.Equal(new Vector2(width, height), window.Size);
        // Skipped for the row that shrinks: there 400 - 390 would leave 10 each way, and the size
        // stops at 160 by 90 instead.
        if (x > 0)
            Assert.Equal(corner, TopLeft());

        // LocalPosition is the centre of the window, so half the size leads to the corner. Growing
        // by 50 must therefore also move the centre by 25.
        Vector2 TopLeft() => new Vector2(window.LocalPosition.X, window.LocalPosition.Y) + window.Size * new Vector2(-0.5f, 0.5f);
    }

    [Fact]
    public void A_window_stays_on_the_screen()
    {
        var window = (Rect)DebugUIWindow.CreateDebugWindow(_canvas, "Test")!.Transform;
        Step();
        // 3000 is meant to reach far past the canvas, so that the right edge of the window ends on
        // that of the canvas, give or take 1.
        Hand.Drag(window.SceneObject.FindBelow("titlebar")!.Get<Element>()!, new(3000, 0));
        Step(2);
        Assert.Equal(_canvas.Rect.Area.Max.X, window.LocalPosition.X + window.Size.X / 2, 1f);
    }

    [Theory]
    [InlineData("150", 100, "100")]
    [InlineData("-", 40, "-")]
    public void A_field_and_its_slider_follow_each_other(string typed, float value, string text)
    {
        var heard = new List<int>();
        var window = DebugUIMenuWindow.CreateDebugWindow(_canvas, "Test")!;
        var slider = window.AddSliderIntAndInputFile(0, 100, 40, heard.Add);
        var field = window.SceneObject.GetBelow<InputField>()!;
        Step(2);
        field.Text = typed;
        // No Step in between: typing acts at once. "150" is cut to the maximum of 100 and written
        // back, while "-" is no number yet and leaves both the slider at 40 and the text alone.
        Assert.Equal((value, text), (slider.Value, field.Text));
        Assert.Equal(value == 40 ? [] : [(int)value], heard);
        slider.Value = 7;
        Assert.Equal(typed == "-" ? "-" : "7", field.Text);
    }

    [Fact]
    public void A_field_keeps_its_caret_while_others_come_and_go()
    {
        var root = new GuiNode(_canvas.Add(new Column { Width = 400, Align = Align.Stretch }));
        var text = "";
        Show(false);
        Step();
        Hand.Click(_canvas.SceneObject.GetBelow<InputField>()!);
        Hand.Type("ab");
        Show(true);
        Hand.Type("c");
        // This last pass is needed to fetch the "c", since text changes only when TextField runs.
        Show(false);
        Assert.Equal("abc", text);

        void Show(bool hasMore) => DebugGui.Pass(root, () =>
        {
            if (hasMore)
                DebugGui.Label("More");
            text = DebugGui.TextField(text);
        });
    }

    [Fact]
    public void Whoever_opens_the_log_sees_its_last_lines()
    {
        Place(new DebugLogConnector());
        // The lines come from several threads in no fixed order, so one more is logged after them
        // to have a known end.
        Parallel.For(0, 1000, line => Log.Info($"Line {line}"));
        Step();
        Log.Info("The last one");
        Step();
        var text = _canvas.Add(new Label { Name = "DebugLog" });
        Step();
        Assert.Equal((500, "The last one"), (text.Text.Split('\n').Length, text.Text.Split('\n')[^1]));

        DebugLogConnector.LogClear();
        Log.Info("A new one");
        Step(2);
        Assert.Equal("DebugLog\nA new one", text.Text);
    }

    [Fact]
    public void The_menu_opens_one_child_at_a_time_and_does_some_things_only_once()
    {
        var (shown, done) = (0, 0);
        var maker = new DebugMenuButtonListTreeMaker();
        var menu = maker.Branch("Menu").List(maker.Execute("Show", () => shown++), maker.ExecuteOnce("Do", () => done++));
        var root = new GuiNode(_canvas.Add(new Row()));
        Pass();
        Press("Show");
        Pass(3);
        Assert.Equal((3, 0), (shown, done));
        Press("Do");
        // "Show" ran once in each of the three passes while it was open. Opening "Do" closes it,
        // so shown stays at 3, and done stops at 1 despite three passes.
        Pass(3);
        Assert.Equal((3, 1), (shown, done));

        void Pass(int times = 1)
        {
            for (var i = 0; i < times; i++)
            {
                DebugGui.Pass(root, () => menu.Update(0));
                Step();
            }
        }

        void Press(string name) =>
            _canvas.SceneObject.GetAllBelow<Button>()
                .First(button => button.SceneObject.GetBelow<Label>() is { } label && label.Text == name).Click();
    }
}
