/*
 * Plays short stories above a canvas with one button and checks who gets the touches: the story
 * while it speaks, the button while it holds at a tag. Manager.Play creates the controller that
 * Story reads, so Story and Sentence can be used only after it. Frames pass only through Step,
 * StepUntil and the helpers, so each test decides how far a sentence has come when it is tapped.
 * What reaches the button below is noted in _touched.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;
using static Qel.Client.App.DramaCommand;

namespace Qel.Client.Tests.Tutorial;

/// <summary>Stories over the screen: the player reads, and whoever started them lets them hold.</summary>
public sealed class DramaTests : World
{
    /// <summary>
    /// One entry for each touch that got through to the button; empty means the story took them
    /// all.
    /// </summary>
    private readonly List<string> _touched = [];

    public DramaTests()
    {
        Place(new AssetManager());
        Place(new DramaManager());
        var below = new OvButton("below", ButtonLook.Sky, () => _touched.Add("below"))
        {
            Anchor = Anchor.UpperLeft, Width = 200, Height = 80,
        };
        Place(new Canvas { With = [new OvCanvasScaler()], Children = [below] });
        Below = below;
    }

    private static DramaManager Manager => DramaManager.Instance;

    /// <summary>
    /// Read anew each time, since another Play brings another controller.
    /// </summary>
    private static DramaController Story => Manager.Controller!;

    private OvButton Below { get; }

    [Fact]
    public void A_tap_completes_the_sentence_and_the_next_one_goes_on()
    {
        Manager.Play([Talk("<size=30>A long</size> sentence that takes its time"), Talk("Next")]);
        StepUntil(() => Sentence.VisibleSigns > 3);
        // The upper bound makes sure that the sentence is still incomplete; otherwise the tap
        // would already lead on to the next one.
        Assert.InRange(Sentence.VisibleSigns!.Value, 4, Sentence.SignCount - 1);
        Tap();
        // Only signs that can be seen are counted: the size tags stay in the text but not in the
        // number.
        Assert.Equal("A long sentence that takes its time".Length, Sentence.VisibleSigns);
        Assert.StartsWith("<size=30>A long", Sentence.Text, StringComparison.Ordinal);
        Tap();
        StepUntil(() => Sentence.Text == "Next");
        // The first press completes "Next", the second ends the story, as nothing follows. The
        // frames after each let the view go away.
        for (var taps = 0; taps < 2; taps++, Step(40))
            Hand.Press(Key.Enter);
        Assert.False(Story.IsPlaying);
        Assert.False(Story.View.IsAlive());
        Assert.Empty(_touched);
    }

    [Fact]
    public void The_button_that_shares_the_screen_lies_below_a_story()
    {
        var share = Place(new SnsButtonManager()).SceneObject.GetAllBelow<OvButton>(withInactive: true)[0];
        SnsButtonManager.SetActiveButton(true);
        Manager.Play([Talk("A sentence that takes its time")]);
        StepUntil(() => Sentence.VisibleSigns > 3);
        Hand.Click(share);
        Step(2);
        // The click on the place of the share button has completed the sentence, so the story has
        // received it and not the button.
        Assert.Equal(Sentence.SignCount, Sentence.VisibleSigns);
        Assert.True(share.IsShown, "It goes while it takes a picture.");
    }

    [Fact]
    public void At_a_tag_the_screen_below_is_free_until_the_story_goes_on()
    {
        Manager.Play([
            new() { Command = CommandType.Tag, Message = "first" },
            new() { Command = CommandType.Tag, Message = "second" },
            Talk("End"),
        ]);
        // Waiting for the second tag leads past the first, which nobody waits for.
        Wait(Story.WaitForTag("second"));
        Step(5);
        Hand.Click(Below);
        Assert.Equal(["below"], _touched);

        var end = Story.WaitForFinished();
        // The first step lets the story go on from the tag; the next one, further below, tells
        // whether the wait is over.
        end.MoveNext();
        StepUntil(() => Sentence.Text == "End");
        Hand.Click(Below);
        // Still the one touch from before: the story speaks again and covers the button.
        Assert.Single(_touched);
        // Who waits for a tag that doesn't come waits for the end.
        var never = Story.WaitForTag("never");
        never.MoveNext();
        // A new story ends the old one, and with it both waits, even the one for a tag that never
        // came.
        Manager.Play([Talk("Another one")]);
        Assert.False(end.MoveNext());
        Assert.False(never.MoveNext());
    }

    [Fact]
    public void Between_the_sentences_of_a_held_story_touches_reach_the_field()
    {
        Manager.Play([Talk("Look"), new() { Command = CommandType.Tag, Message = "act" }, Talk("Well done")]);
        StepUntil(() => Sentence.Text == "Look");
        Hand.Click(Below);
        Assert.Empty(_touched);
        // The key reads on while the pause is asked for in each frame, until the story has come to
        // the tag and holds.
        StepUntil(() =>
        {
            Hand.Press(Key.Enter);
            Story.PauseTag("act");
            return Story.IsPaused;
        });
        Step(2);
        Hand.Click(Below);
        Assert.Single(_touched);
    }

    /// <summary>An empty one until a balloon is there.</summary>
    private static Label Sentence =>
        Story.View!.SceneObject.GetAllBelow<Label>().Where(label => label.SceneObject.IsActive).DefaultIfEmpty(new Label()).Single();

    private static DramaCommand Talk(string text) => new() { Message = text };

    /// <summary>
    /// Drives the routine by hand, one frame for each of its steps, and returns when it has ended.
    /// </summary>
    private static void Wait(IEnumerator routine)
    {
        while (routine.MoveNext())
            Step();
    }

    private static void Tap()
    {
        // A click on the view itself, so it works wherever the balloon is.
        Hand.Click(Story.View!);
        Step(2);
    }
}
