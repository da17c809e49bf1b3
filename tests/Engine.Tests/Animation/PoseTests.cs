/*
 * Checks what clips do to whole figures: baked against computed poses, motions added together or
 * put one after another, and how they get along with layouts, late children and memory. Clips are
 * either sampled straight onto a figure at a given time or played by a ClipPlayer over frames. A
 * motion is added to an object's rest, and a position set from outside becomes the new rest, which
 * several of the expected numbers depend on. MakeFigure supplies the same small tree of Figure,
 * Arm and Hand.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class PoseTests : World
{
    [Theory]
    [InlineData(WrapMode.Once)]
    [InlineData(WrapMode.Loop)]
    public void A_baked_clip_shows_the_same_poses_on_any_figure(WrapMode wrap)
    {
        var clip = new Clip(Walk, 0.5f) { Wrap = wrap };
        var baked = clip.Bake();
        var (first, second) = (MakeFigure(), MakeFigure());
        // The step of 0.021 falls between the baked samples too, and going on to 0.9 passes the
        // clip's end at 0.5, where Once and Loop part.
        for (var time = 0f; time < 0.9f; time += 0.021f)
        {
            clip.Sample(first, time);
            baked.Sample(second, time);
            // Both trees are built alike, so Zip pairs the same objects. World positions are
            // compared, so an error in the arm would show in the hand as well.
            foreach (var (expected, actual) in first.Tree().Zip(second.Tree()))
            {
                Assert.True(Vector3.Distance(expected.Transform.Position, actual.Transform.Position) < 0.03f);
                Assert.True(Vector3.Distance(expected.Transform.Up, actual.Transform.Up) < 0.03f);
            }
        }

        static void Walk(Pose pose, float t)
        {
            pose.Move(y: 0.5f * MathF.Sin(t * MathF.Tau));
            pose["Arm"].Turn(x: 40 * MathF.Sin(t * MathF.Tau));
            pose["Arm"]["Hand"].Scale(1 + t);
            // The figure has no Tail; both clips must pass over it.
            pose["Tail"].Turn(y: 10);
        }
    }

    [Fact]
    public void Motions_add_up_and_a_layout_may_move_the_rest()
    {
        var figure = MakeFigure();
        var clip = Motions.Together(Motions.SlideIn(x: 10, seconds: 1), Motions.SlideIn(y: 10, seconds: 1).On("Hand"));
        clip.Sample(figure, 0);
        Assert.Equal(new Vector3(10, 0, 0), figure.Transform.LocalPosition);
        // The clip had put the figure at x = 10. Moving it makes (5, 5, 0) its new rest, to which
        // the half-time offset of 2.5 is added: x = 7.5. The hand rests at 1 and so reaches 3.5.
        figure.Transform.LocalPosition = new(5, 5, 0);
        clip.Sample(figure, 0.5f);
        Assert.Equal(new Vector3(7.5f, 5, 0), figure.Transform.LocalPosition);
        Assert.Equal(3.5f, figure.FindBelow("Hand")!.Transform.LocalPosition.Y);
    }

    [Fact]
    public void A_layout_moves_a_child_that_is_in_motion_and_fading_keeps_the_own_alpha()
    {
        var child = new Image { Width = 50, Height = 20, Alpha = 0.5f };
        var row = new Row { Width = 300, Height = 100, Align = Align.Start, Children = [child] };
        child.SceneObject.Add(new ClipPlayer { Clips = [Motions.Together(Motions.SlideIn(y: 40, seconds: 1), Motions.FadeOut(1))] });
        Place(new Canvas { Children = [row] });
        Step(2);
        var first = child.Rect.AnchoredPosition;
        row.Padding = 10; // arranges anew, after the motion has had its turn
        Step();
        var second = child.Rect.AnchoredPosition;
        Assert.Equal(10, second.X - first.X, 0.01f);
        Assert.InRange(second.Y, first.Y - 13, first.Y - 10); // 10 for the padding, the rest of the motion
        Step(30);
        // The fade works on top of the image's own alpha of 0.5 and ends at 0. With the slide
        // over, what is left is the layout: half the width of 50, or below half the height of 20,
        // plus the padding.
        Assert.Equal((0, 25 + 10), (child.Alpha, child.Rect.AnchoredPosition.X));
        Assert.Equal(-10 - 10, child.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void Things_that_come_later_take_part_from_the_next_play_on()
    {
        var figure = MakeFigure();
        var player = figure.Add(new ClipPlayer { Clips = [new((pose, t) => pose["Hat"].Move(y: 1), 0.1f)] });
        Scenes.Place(figure);
        // The clip runs out here without finding a Hat. Each Play has to look for its objects
        // anew, or it would miss the first hat and later go on with the destroyed one.
        Step(5);
        var hat = new SceneObject("Hat");
        hat.SetParent(figure);
        player.Play();
        Step(5);
        Assert.Equal(1, hat.Transform.LocalPosition.Y);

        hat.DestroyNow();
        hat = new SceneObject("Hat");
        hat.SetParent(figure);
        player.Play();
        Step(5);
        Assert.Equal(1, hat.Transform.LocalPosition.Y);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.9f, 0)]
    [InlineData(1.5f, 0.5f)]
    [InlineData(2, 1)]
    [InlineData(2.5f, 0.5f)]
    [InlineData(3, 0)]
    public void Motions_follow_each_other(float time, float x)
    {
        var figure = MakeFigure();
        var there = new Clip((pose, t) => pose.Move(x: t), 1);
        var back = new Clip((pose, t) => pose.Move(x: 1 - t), 1);
        // The delay fills the first second, the way there the next and the way back the third, so
        // 1.5 and 2.5 are both halfway.
        there.Delay(1).Then(back).Sample(figure, time);
        Assert.Equal(x, figure.Transform.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void Playing_figures_leave_nothing_to_collect()
    {
        Step(3);
        // What the loop itself allocates is measured first and must come out the same with ten
        // figures. The steps before each measurement let one-time costs pass.
        var withoutFigures = BytesOf(() => Step(30));
        for (var i = 0; i < 10; i++)
        {
            var figure = MakeFigure();
            figure.Add(new ClipPlayer { Clips = [Motions.Swing().On("Hand").Bake(), Motions.Float().On("Arm") with { Name = "Float" }] });
            Scenes.Place(figure);
            // Half of the figures blend; a fade of ten seconds is still under way through all the
            // steps measured.
            if (i % 2 == 0)
                figure.Get<ClipPlayer>()!.CrossFade("Float", 10);
        }

        Step(3);
        Assert.Equal(withoutFigures, BytesOf(() => Step(30)));
    }

    private static SceneObject MakeFigure()
    {
        var arm = new SceneObject("Arm") { Children = [new SceneObject("Hand")] };
        var figure = new SceneObject("Figure") { Children = [arm] };
        arm.Transform.LocalPosition = new(0, 1, 0);
        arm.Children[0].Transform.LocalPosition = new(0, 1, 0);
        return figure;
    }
}
