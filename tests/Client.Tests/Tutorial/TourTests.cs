/*
 * Leads a beginner through the tutorial against the test server until the title scene comes back,
 * with clicks, drags and keys as a player would give them. The tests hand StepUntil a condition
 * that both acts and answers: it makes a move, often through Follow, and then tells whether the
 * goal is reached. Follow chooses its move from what is on the screen, DoAnything throws dice for
 * one. CheckRecord fetches the user anew and compares the server's record with what the tour
 * should leave behind. The guide and the tutorial step are shared static state, so a test that
 * starts elsewhere sends its step before GoHome.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests.Tutorial;

/// <summary>A new player is led through home, with the mouse and against a real server.</summary>
public sealed class TourTests() : HomeWorld(options: static options => options with
{
    NewPlayer = NewPlayer.CreateBeginner,
    StartStep = TutorialStep.BattleEnd,
    StartGifts = _gifts,
})
{
    private const int Gift = 500;

    // Has to be static: the options lambda handed to the base constructor reads it, and instance
    // members can't be used there.
    private static readonly Dictionary<MstItemEnum, int> _gifts = new() { [MstItemEnum.BETCOIN] = Gift };

    // Its rectangle is the free place that may be touched, and the measurements below are taken
    // against it.
    private static TutorialTouchBlock Opening => TutorialGuide.Instance.TouchBlock;

    // Found by its sprite on each call; Single throws unless exactly one image below the guide
    // carries it.
    private static Image Arrow => Opening.SceneObject.GetAllBelow<Image>().Single(image => image.Sprite == Art.GuideArrow);

    // Passes over windows without buttons, so that whoever gets one can press Buttons[0]. Null
    // when there is none.
    private static OvDialog? Window => Components.All<OvDialog>().Cast<OvDialog>().LastOrDefault(window => window.Buttons.Count > 0);

    [Theory]
    [InlineData(TutorialStep.BattleEnd, 0)]
    [InlineData(TutorialStep.BattleEnd, 1000)] // wrong moves at each halt
    [InlineData(TutorialStep.CardPack, 10)]
    [InlineData(TutorialStep.PreName, 10)] // he has closed the game before he had a name
    public void It_ends_whatever_the_player_does(TutorialStep step, int wrongMoves)
    {
        // The step goes to the server before home is entered, so that home takes up the tour from
        // there.
        Run(Data.SendTutorialComplete(step, skip: false));
        GoHome();
        // The fixed seed deals the same wrong moves in each run, so a failure can be repeated.
        var (dice, halts) = (new Random(1), 0);
        var (wasBlocking, moves) = (false, 0);
        StepUntil(() =>
        {
            // A halt is counted in the frame in which blocking begins, not in each frame it lasts,
            // and each halt renews the stock of wrong moves. With 10, the next ten calls throw
            // dice and the eleventh follows the guide; with 0 the guide is followed at once.
            if (Opening.IsBlocking && !wasBlocking)
                (halts, moves) = (halts + 1, wrongMoves);
            wasBlocking = Opening.IsBlocking;
            if (moves-- > 0)
                DoAnything(dice);
            else
                Follow();
            return Scenes.Active.Name == SceneNames.Title;
        });

        // A start before Customize must lead to six halts or more, a later one to at least one;
        // otherwise a tour that guides nobody would pass as well.
        Assert.True(halts >= (step < TutorialStep.Customize ? 6 : 1), $"He was led only {halts} times.");
        Assert.True(TutorialManager.IsFinishedNow);
        CheckRecord();
    }

    [Fact]
    public void What_the_guide_points_at_can_be_read()
    {
        // Findings are gathered over the whole tour and judged at its end, so that a failure names
        // all of them. Sets keep a text that is covered for many frames from being listed many
        // times.
        var (covered, cut) = (new HashSet<string>(), new HashSet<string>());
        var isOverPack = false;
        GoHome();
        StepUntil(() =>
        {
            // One bad frame is enough: |= keeps it until the end, even when the pack has been
            // closed since.
            isOverPack |= Scenes.Find(CardPackOpenManager.SceneName) is { IsLoaded: true } && Opening.SceneObject.IsActive;
            if (Opening.IsBlocking)
                cut.UnionWith(Shown<OwnUnitFrame>().SelectMany(PartsInTheDark));
            if (Opening.IsBlocking && Arrow.SceneObject.IsActive)
            {
                // A label counts when its centre lies in the opening, and it is covered as soon as
                // the arrow's rectangle overlaps its own.
                covered.UnionWith(Shown<Label>().Where(IsPointedAt)
                    .Where(label => Meet(label.Rect.OnScreen(), Arrow.Rect.OnScreen()))
                    .Select(label => label.Text));
            }
            // Moves after measuring, since a click may change what has just been looked at.
            Follow();
            return TutorialManager.Step >= TutorialStep.Customize;
        });

        Assert.Empty(covered);
        Assert.Empty(cut);
        Assert.False(isOverPack, "The guide lies over the open pack.");
    }

    /// <summary>The guide shows once how these came.</summary>
    [Fact]
    public void Who_has_closed_the_game_before_he_had_a_name_finds_his_gold_and_experience()
    {
        Run(Data.SendTutorialComplete(TutorialStep.Customize, skip: false));
        var user = UserDataSingleton.Instance.userData;
        var (gold, experience) = (user.GetGold(), user.Exp);
        // If both were zero, the comparison below would hold even though nothing had been granted.
        Assert.True(gold > 0 && experience > 0);
        GoHome();
        // Taken from the singleton again, so that the values come from what it holds after home
        // was entered.
        user = UserDataSingleton.Instance.userData;
        Assert.Equal((gold, experience), (user.GetGold(), user.Exp));
    }

    [Fact]
    public void Who_skips_it_still_gets_a_name_and_gifts()
    {
        GoHome();
        StepUntil(() => DramaManager.Instance.Controller is { IsPlaying: true, View.TextLength: > 0 });
        // Cancel first: the story has to play on after it, and the same button must then work a
        // second time for Ok.
        Skip(Dialog.ButtonType.Cancel);
        Assert.True(DramaManager.Instance.Controller!.IsPlaying);
        Skip(Dialog.ButtonType.Ok);
        StepUntil(() => Title == Message.Get(MstMessageEnum.SetPlayerNameTitle));

        // The server takes no signs of the game's own, so he is asked again.
        Components.Find<OvInputField>()!.Text = "\uE000";
        // Two dialogs at once mean that the name window is still there and another has joined it,
        // so the name was not accepted.
        StepUntil(() =>
        {
            Hand.Click(Window!.Buttons[0].Button);
            return Components.All<OvDialog>().Count == 2;
        });
        StepUntil(() =>
        {
            Follow();
            return Scenes.Active.Name == SceneNames.Title;
        });
        CheckRecord();
    }

    [Theory]
    [InlineData("late")]
    [InlineData("lost")]
    [InlineData("refused")]
    public void Reports_that_fail_at_first_cost_nothing_and_double_nothing(string trouble)
    {
        var told = new HashSet<TutorialStep>();
        Wire.Answer = request =>
        {
            // Add is false for a step that was told before, so each step meets trouble the first
            // time and its repetition goes through. Null leaves the request to the server.
            if (request is not ProtocolCmdAppTutorialCompleteRequest { Step: var step } || !told.Add(step))
                return null;

            if (trouble == "late")
                Thread.Sleep(500); // the player does what he likes meanwhile
            Wire.Lost += trouble == "lost" ? 1 : 0;
            // For "refused" this response takes the place of the server's own.
            return trouble == "refused" ? new ProtocolCmdAppTutorialCompleteResponse { ResCode = Dispatch.Refused } : null;
        };
        // Trouble may end in the title with the tour unfinished, so the player goes home again
        // until it is finished.
        do
        {
            GoHome();
            StepUntil(() =>
            {
                Follow();
                return Scenes.Active.Name == SceneNames.Title;
            });
        }
        while (!TutorialManager.IsFinishedNow);

        // Exactly these steps were reported; each may have come more than once, which CheckRecord
        // shows to be harmless.
        Assert.Equal(
            [TutorialStep.DramaStart, TutorialStep.CardPack, TutorialStep.Customize, TutorialStep.PreName, TutorialStep.SetName],
            told);
        CheckRecord();
    }

    private static bool IsPointedAt(Label label) => label.Text.Length > 0 && Opening.Rect.OnScreen().Contains(label.Rect.OnScreen().Center);

    /// <summary>Of a card in the middle of the opening.</summary>
    private static IEnumerable<string> PartsInTheDark(OwnUnitFrame card)
    {
        // A card whose centre is more than 16 away from the opening's isn't the one being shown
        // and yields nothing. For a card nearer than that, each visible image that crosses an edge
        // is named: with an opening from 100 to 300, a part from 95 to 200 sticks out on the left.
        var (free, place) = (Opening.Rect.OnScreen(), card.Rect.OnScreen());
        return Vector2.Distance(free.Center, place.Center) > 16
            ? []
            : from part in card.SceneObject.GetAllBelow<Image>()
              where part.SceneObject.IsActive && part.Enabled
              let area = part.Rect.OnScreen()
              where area.Min.X < free.Min.X || area.Min.Y < free.Min.Y || area.Max.X > free.Max.X || area.Max.Y > free.Max.Y
              select part.Sprite!.Name;
    }

    // Rectangles that merely touch don't meet: with one ending at 10 and the other beginning
    // there, 10 < 10 is false.
    private static bool Meet(Area one, Area other) =>
        one.Min.X < other.Max.X && other.Min.X < one.Max.X && one.Min.Y < other.Max.Y && other.Min.Y < one.Max.Y;

    /// <summary>Waits for the question, during which the story stands still, and answers it.</summary>
    private static void Skip(Dialog.ButtonType answer)
    {
        // Button and window share one message, which is why the same text finds both.
        var skip = Shown<OvButton>().First(button => button.Text == Message.Get(MstMessageEnum.TutorialSkipTitle));
        Hand.Click(skip);
        StepUntil(() => Title == Message.Get(MstMessageEnum.TutorialSkipTitle));
        // Thirty frames give a story that didn't stop the time to go on.
        Step(30);
        Assert.True(DramaManager.Instance.Controller!.IsPaused);
        Components.Find<OvDialog>()!.OnClickButton(answer);
        // The window has to be gone, or the next Skip would take it for its own.
        StepUntil(() => Title != Message.Get(MstMessageEnum.TutorialSkipTitle));
    }

    /// <summary>What the player has seen come is what the server has, and the gifts came once.</summary>
    private static void CheckRecord()
    {
        Assert.Equal(TutorialStep.Complete, TutorialManager.Step);
        Run(Data.SendGetUserData());
        var user = Data.User!;
        // Gifts handed out twice would make 1000 here, or a second row, at which Single throws.
        Assert.Equal(Gift, user.Items!.Single(item => item.ItemId == (int)MstItemEnum.BETCOIN).ItemCount);
        // Both cards are looked for, so that a deck holding the two together fails as well.
        Assert.Contains(user.Deckes![0].Cards!, card => card.CardId == (long)MstCardEnum.ALICE);
        Assert.DoesNotContain(user.Deckes[0].Cards!, card => card.CardId == (long)MstCardEnum.MOUSE);
        Assert.Equal(2, user.Cards!.Single(card => card.CardId == (long)MstCardEnum.CENDRILLON).Level);
        Assert.NotEmpty(user.DisplayData!.UserName!);
    }

    /// <summary>Reads on, presses what is pointed at, and agrees to all else.</summary>
    private static void Follow()
    {
        // The order of the cases matters. While the guide blocks, a click outside the opening is
        // kept away, so a window's button gets its turn after that, and the middle of the screen
        // is left for when nothing else asks for a press.
        if (PictureDialogManager.Exists && PictureDialogManager.Instance.IsOpen)
        {
            PictureDialogManager.Instance.ChangePage(1);
            PictureDialogManager.Instance.OnPushOk();
        }
        else if (Opening.IsBlocking)
        {
            Hand.Click(Opening);
        }
        else if (Window.IsAlive())
        {
            Hand.Click(Window.Buttons[0].Button);
        }
        else
        {
            Hand.ClickAt(new Vector2(Screen.Size.X, Screen.Size.Y) / 2);
        }
    }

    private static void DoAnything(Random dice)
    {
        Vector2 from = Anywhere(dice), to = Anywhere(dice);
        Key[] keys = [Key.Escape, Key.Enter, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down];
        switch (dice.Next(4))
        {
            case 0:
                Hand.ClickAt(from);
                break;
            case 1:
                Hand.PressAt(from);
                Hand.MoveTo((from + to) / 2);
                Hand.MoveTo(to);
                Hand.Release(to);
                break;
            case 2:
                Hand.MoveTo(from);
                // The upper bound is exclusive, so the wheel turns by -3 to 3.
                Hand.TurnAt(from, dice.Next(-3, 4));
                break;
            default:
                Hand.Press(keys[dice.Next(keys.Length)]);
                // A key may have led the selection to the button that skips. It is taken away at
                // once, or a later Enter would end the tour.
                if (Selection.Current is var chosen
                    && chosen.IsAlive()
                    && chosen.Get<OvButton>()?.Text == Message.Get(MstMessageEnum.TutorialSkipTitle))
                {
                    Selection.Select(null);
                }
                break;
        }
    }

    /// <summary>But not on the button that skips.</summary>
    private static Vector2 Anywhere(Random dice) => new(dice.Next((int)Screen.Size.X), dice.Next((int)(Screen.Size.Y * 0.85f)));
}
