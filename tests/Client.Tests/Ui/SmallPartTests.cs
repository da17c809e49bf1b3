/*
 * Covers small helpers of the user interface one at a time: layout, gauges, screen fitting, text
 * size, objects that follow others, pooled lists, waits and scrolling text. Most tests place a few
 * panels with the helper attached, run one or two steps and compare positions or sizes with
 * numbers worked out by hand. Some helpers are called directly and need no world. Tests that
 * resize the screen set it back to 1280 by 720 themselves.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Vexo;

namespace Qel.Client.Tests.Ui;

public sealed class SmallPartTests : World
{
    /// <summary>
    /// Four children at a distance of 100 span 300, so the centred row begins at -150. The right
    /// one begins at -4 * 100 and its last child stands at -100, not at 0.
    /// </summary>
    [Theory]
    [InlineData(ChildAlignmentExtensions.AlignmentType.left, new float[] { 0, 100, 200, 300 })]
    [InlineData(ChildAlignmentExtensions.AlignmentType.center, new float[] { -150, -50, 50, 150 })]
    [InlineData(ChildAlignmentExtensions.AlignmentType.right, new float[] { -400, -300, -200, -100 })]
    public void Children_stand_in_a_row(ChildAlignmentExtensions.AlignmentType type, float[] places)
    {
        var row = Place(new Panel { Children = [new Panel(), new Panel(), new Panel(), new Panel()] });
        row.SceneObject.Alignment(100, type);
        Assert.Equal(places, row.SceneObject.Children.Select(child => child.Transform.LocalPosition.X));
    }

    /// <summary>
    /// Seven children in three columns need three rows of 100. Six fill exactly two, and an empty
    /// grid brings the height down from 50 to 0.
    /// </summary>
    [Theory]
    [InlineData(7, 300)]
    [InlineData(6, 200)]
    [InlineData(0, 0)]
    public void A_rectangle_is_as_high_as_the_rows_of_its_grid(int children, float height)
    {
        var paper = new Panel { Height = 50 };
        var grid = new Engine.Grid { Columns = 3, Children = [.. Enumerable.Range(0, children).Select(_ => new Panel())] };
        // The part sits on the grid and counts its children, but the height it sets is that of the
        // paper.
        grid.SceneObject.Add(new ContentSizeFitGrid { Rect = paper, FitTarget = grid, RowHeight = 100 });
        Place(new Canvas { Children = [paper, grid] });
        Step();
        Assert.Equal(height, paper.Height);
    }

    [Fact]
    public void The_lines_of_a_diagonal_grid_are_shifted()
    {
        // Each line moves left by the cell height times Tan: 50 * 0.5 = 25.
        var grid = new DiagonalLayout { Columns = 1, CellSize = new(50), Tan = 0.5f, Children = [new Panel(), new Panel(), new Panel()] };
        Place(new Canvas { Children = [grid] });
        Step();
        var places = grid.SceneObject.Children.Select(child => child.Transform.LocalPosition).ToArray();
        // Pairs each line with the one below it, so three lines give two differences.
        Assert.Equal([-25, -25], places.Zip(places.Skip(1), (upper, lower) => lower.X - upper.X));
    }

    /// <summary>
    /// Half of three pieces is 1.5 pieces: the first is full, the second half full, the third
    /// empty.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0.5f, 1, 0.5f, 0)]
    [InlineData(1, 1, 1, 1)]
    public void The_pieces_of_a_gauge_fill_one_after_another(float value, float first, float second, float third)
    {
        var pieces = new Image[] { new(), new(), new() };
        Place(new DivisionCircleController { DivisionCircleImage = pieces }).UpdateFillAmount(value);
        Assert.Equal([first, second, third], pieces.Select(piece => piece.FillAmount));
    }

    [Fact]
    public void Rectangles_keep_to_the_safe_area_on_the_sides_that_they_are_told()
    {
        // As shares of the screen, 64 / 1280 and 30 / 600 are both 0.05, (64 + 1152) / 1280 is
        // 0.95 and (30 + 570) / 600 is 1. The second rectangle ignores the sides and keeps 0 to 1
        // across.
        Screen.Resize(new(1280, 600), new Area(64, 30, 1152, 570));
        var rects = new[] { new Panel(), new Panel() };
        Place(new SafeAreaObject { ParentRects = [rects[0].Rect] });
        Place(new SafeAreaObject { ParentRects = [rects[1].Rect], IsApplyLeftRight = false });
        Step();
        // The usual size returns before the checks, so that a failed one cannot leave the odd size
        // behind. The anchors expected below are still those of the small screen.
        Screen.Resize(new(1280, 720));
        Assert.Equal([new(0.05f, 0.05f), new(0, 0.05f)], rects.Select(rect => rect.Rect.AnchorMin));
        Assert.Equal([new(0.95f, 1), Vector2.One], rects.Select(rect => rect.Rect.AnchorMax));
    }

    /// <summary>
    /// The odd sizes show how halves are treated: 961 / 2 is 480.5 and gives -480, 541 / 2 is 270.5
    /// and gives 270. An axis that is switched off keeps its place of 7 and its size of 50.
    /// </summary>
    [Theory]
    [InlineData(true, true, -480, 270, 961, 541)] // the upper left corner
    [InlineData(true, false, -480, 7, 961, 50)]
    [InlineData(false, true, 7, 270, 50, 541)]
    public void A_sheet_covers_the_screen_along_its_axes(bool isWide, bool isHigh, float x, float y, float width, float height)
    {
        var sheet = new Panel
        {
            Width = 50, Height = 50, X = 7, Y = 7,
            With = [new ContentScreenSizeFilter { EnableHorizontal = isWide, EnableVertical = isHigh }],
        };
        Place(new Canvas { Children = [sheet] });
        Step();
        Screen.Resize(new(961, 541));
        Step();
        Assert.Equal((new(x, y, 0), new(width, height)), (sheet.Rect.LocalPosition, sheet.Rect.Size));
        Screen.Resize(new(1280, 720));
    }

    /// <summary>
    /// The scale is the smaller of width / 1280 and height / 720. At 1280 by 960 the width decides
    /// with 1, at 1280 by 360 the height with 0.5.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1)] // as wide as the layout
    [InlineData(1280, 960, 1)]
    [InlineData(1280, 360, 0.5f)] // as high as it
    public void Layouts_fit_into_any_window_also_when_it_changes(float width, float height, float scale)
    {
        var canvas = Place(new Canvas { With = [new OvCanvasScaler()] });
        Step();
        Screen.Resize(new(width, height));
        // Read without a Step, so the scaler must react to the resize itself.
        Assert.Equal(scale, canvas.ScaleFactor, tolerance: 0.001f);
        Screen.Resize(new(1280, 720));
    }

    [Fact]
    public void A_square_stays_one_whichever_side_an_animation_changes()
    {
        var square = Place(new Panel { Width = 50, Height = 50, With = [new VexoUIIsotropicScaler()] });
        var curve = new Curve(new Keyframe(0, 50), new Keyframe(1, 80));
        var growth = Clip.Of("grow", new CurveOf("", Aspect.Field, curve, "VexoUIIsotropicScaler.localSize_"));
        square.Height = 120;
        // At time 0 the curve writes 50, the size that the square began with. That is no change,
        // so the new height of 120 wins.
        growth.Sample(square.SceneObject, 0);
        Assert.Equal(new Vector2(120), square.Rect.Size);
        square.Width = 10;
        // At time 1 the curve writes 80, which is a change and goes before the width of 10 set by
        // hand.
        growth.Sample(square.SceneObject, 1);
        Assert.Equal(new Vector2(80), square.Rect.Size);
    }

    [Fact]
    public void A_label_is_as_large_as_its_text()
    {
        var label = new Label { Width = 5, Height = 300 };
        Place(new Canvas { Children = [label] });
        var width = label.SetTextAutoLength("a few words");
        // This variant changes the width alone; the height of 300 stays.
        Assert.Equal((width, 300), (label.Width, label.Height));

        // The longest line sets the width, so the shorter second line adds height only.
        Assert.Equal(width, label.SetTextAutoLengthLines("a few words\na few"));
        var lines = label.Height;
        label.SetTextAutoLengthLines("a few words");
        Assert.Equal((width, lines / 2), (label.Width, label.Height));

        // A null text has no width. The call on a null label after it must do nothing instead of
        // throwing.
        Assert.Equal(0, label.SetTextAutoLength(null));
        ((Label?)null).NullCheckAndSetText("nobody");
        label.NullCheckAndSetText("somebody");
        Assert.Equal("somebody", label.Text);
    }

    [Fact]
    public void Objects_follow_each_other()
    {
        var leader = new Panel { X = 30, Y = 40 };
        var follower = new Panel
        {
            Y = 7,
            With = [new SyncPosition { Target = leader.SceneObject, Offset = new(5, 5), EnableVertical = false }],
        };
        var twin = new Panel
        {
            With = [new SyncScale { SyncObject = leader.SceneObject }, new FollowPosition { Trans = leader.Transform }],
        };
        Place(new Canvas { Children = [leader, follower, twin] });
        // Changed after placing, so the twin has to pick up the new scale in a later step.
        leader.Transform.LocalScale = new(2);
        Step(2);
        Assert.Equal(new(35, 7, 0), follower.Transform.LocalPosition);
        Assert.Equal((leader.Transform.Position, leader.Transform.LocalScale), (twin.Transform.Position, twin.Transform.LocalScale));
    }

    [Fact]
    public void Parts_are_switched_moved_and_named_by_others()
    {
        var (first, second) = (new Panel(), new Panel());
        // The second panel is in both lists and must end up active. This has to be done by placing
        // alone, without a Step.
        Place(new Panel
        {
            With = [new InitializeObjectActivation { NonActive = [first.SceneObject, second.SceneObject], Active = [second.SceneObject] }],
        });
        Assert.Equal((false, true), (first.IsShown, second.IsShown));

        var frame = new Panel { Width = 200, Height = 50 };
        // The pivot grows as the frame shrinks against the standard size: 0.8 * 100 / 200 is 0.4
        // and 0.8 * 100 / 50 is 1.6, which is not held to 1.
        var mover = new PivotMover { Source = frame.Rect, Target = [first.Rect], NormalPivot = new(0.8f), StandardSize = new(100) };
        mover.Calculate();
        Assert.Equal(new Vector2(0.4f, 1.6f), first.Rect.Pivot);

        var (original, copy) = (new Label("a"), new Label());
        Place(new Panel { With = [new SyncText { Original = original, Copy = copy }] });
        Step(2);
        Assert.Equal("a", copy.Text);
    }

    [Fact]
    public void Pictures_tell_digits_and_times()
    {
        var texture = new Texture(2, 1, new byte[8]);
        Sprite[] digits = [new(texture, new Area(0, 0, 1, 1)), new(texture, new Area(1, 0, 1, 1))];
        var (image, cost) = (new Image(), new NumImageCounter { Numbers = digits });
        Place(image).SceneObject.Add(cost);
        // With pictures for 0 and 1 alone, 7 falls back to the last one and -1 to the first.
        foreach (var (number, shown) in new[] { (1, 1), (7, 1), (0, 0), (-1, 0) })
        {
            cost.Change(number);
            Assert.Same(digits[shown], image.Sprite);
        }

        var part = 0f;
        var gauge = new AnimatorGauge { Slide = value => part = value };
        // Init sets the value that counts as full: 0.5 of 2 is a quarter, and 9 is held to 1.
        gauge.Init(2);
        gauge.UpdateOutside(0.5f);
        Assert.Equal(0.25f, part);
        gauge.UpdateOutside(9);
        Assert.Equal(1, part);
    }

    [Fact]
    public void Lent_lists_come_back_empty()
    {
        var list = UIListPool<int>.Get();
        list.Add(1);
        // The first list is still lent out, so the pool must hand over another one.
        Assert.NotSame(list, UIListPool<int>.Get());
        UIListPool<int>.Release(list);
        // The list given back is the next to be lent, and its old entry must be gone.
        Assert.Same(list, UIListPool<int>.Get());
        Assert.Empty(list);
    }

    [Fact]
    public void A_wait_ends_in_time_or_when_it_is_skipped()
    {
        var (patient, hasty) = (new WaitForSecondsSkippable(0.2f), new WaitForSecondsSkippable(10));
        var tween = new Tween<float>(0, 1, 10, _ => { });
        var isSkipped = false;
        var skippable = tween.WaitForCompletionQelSkippable(1, () => isSkipped);
        var frames = 0;
        for (; patient.KeepsWaiting; frames++)
            Step();
        // A wait of 0.2 seconds takes about six steps, so a step lasts about a thirtieth of a
        // second.
        Assert.InRange(frames, 5, 7);
        Assert.True(hasty.KeepsWaiting && skippable.KeepsWaiting);
        hasty.Skip();
        isSkipped = true;
        Assert.False(hasty.KeepsWaiting || skippable.KeepsWaiting);
        Step();
        // Skipping the wait must also bring the tween to its end value, long before its ten
        // seconds are over.
        Assert.Equal(1, tween.Value);
    }

    [Fact]
    public void An_animation_is_held_while_its_switch_is_off()
    {
        var control = new TweenController();
        var animation = new TweenAnimation { Clip = Motions.Pop() };
        Place(new Panel { With = [animation, control] });
        control.On = true;
        Step(3);
        control.On = false;
        // Two steps let the switch take effect before the time is noted.
        Step(2);
        var held = animation.Tween.Time;
        // A tween that never ran would also stand still, so it must have moved before it was held.
        Assert.True(held > 0);
        Step(3);
        Assert.Equal(held, animation.Tween.Time);
    }

    [Fact]
    public void A_long_text_runs_by_after_a_second_and_comes_back()
    {
        var text = Place(new CustomTextScroll { Width = 100, ScrollSpeed = 20 });
        Step();
        text.SetData("A text that is much wider than the place that it has");
        var start = At();
        // These 25 steps lie within the first second, when the text must not move yet. The ten
        // after them go beyond it.
        Run(25);
        Assert.Equal(start, At());
        Run(10);
        Assert.True(At() < start);
        // Counts the frames until the text is back at its start.
        var frames = 0;
        for (; At() < start; frames++)
            Run(1);
        Assert.InRange(frames, 20, 60);

        // This text fits into the width of 100, so it must stay still well beyond the first
        // second.
        text.SetData("short");
        text.ResetPosition();
        Run(60);
        Assert.Equal(start, At());

        float At() => text.SceneObject.Children[0].Transform.LocalPosition.X;

        // The scroll moves through ViewUpdate, which has to be called by hand after each Step.
        void Run(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Step();
                text.ViewUpdate();
            }
        }
    }
}
