/*
 * Opens windows through DialogManager and checks their answers, their order, their size and what
 * they leave behind. The test's own Open notes "closed" when a window ends, and Note writes down
 * which button was pressed, so _happened tells the whole course in order. Step(Motion) has to
 * stand between an action and its check, because opening and closing take frames.
 * AssertNothingLeft closes many of the tests: no window, a count of zero, and nobody who still
 * bans the back key. Small contents at the end of the class refuse, report a touch or have a known
 * size.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Engine.Tests;
using static Qel.Client.App.DialogManager;

namespace Qel.Client.Tests.Ui;

public sealed class DialogTests : World
{
    /// <summary>Frames in which any window has opened or closed.</summary>
    private const int Motion = 15;

    private readonly List<string> _happened = [];

    /// <summary>
    /// A new manager for each test, found again through its Instance.
    /// </summary>
    public DialogTests() => Place(new DialogManager());

    private static DialogManager Manager => DialogManager.Instance;

    [Fact]
    public void Each_button_gives_its_answer_and_the_contents_have_a_say()
    {
        Open(new Dialog.Element("", () => new Refusing()).Cancel("no", _ => Note("no")).Ok("yes", _ => Note("yes")));
        Step(Motion);

        // Buttons stand in the order they were added, so 1 is "yes" and 0 is "no". The callback
        // notes "yes" even though the contents then keep the window open.
        Hand.Click(Window.Buttons[1].Button);
        Step(Motion);
        Assert.True(Window.IsAlive()); // the contents refuse this one
        Hand.Click(Window.Buttons[0].Button);
        // Comes after "no" has already begun to close the window, and must not be noted again.
        Hand.Click(Window.Buttons[1].Button);
        Step(Motion);

        Assert.Equal(["yes", "no", "closed"], _happened);
        AssertNothingLeft();
    }

    [Fact]
    public void Windows_that_are_closed_while_they_open_leave_the_memory()
    {
        // The windows are opened inside Visit, so no local of this method holds one when the
        // collector runs. ToArray makes all the visits happen before that.
        var windows = Enumerable.Range(0, 8).Select(_ => Visit()).ToArray();
        GC.Collect();
        Assert.InRange(windows.Count(window => window.IsAlive), 0, 2); // the last ones may still be on their way out

        WeakReference Visit()
        {
            Open(new Dialog.Element().Ok());
            // Far less than Motion, so the closing falls into the middle of the opening.
            Step(2);
            var window = new WeakReference(Window);
            ForceCloseAll();
            Step(Motion);
            return window;
        }
    }

    [Theory]
    [InlineData(DialogType.App, true, 1)]
    [InlineData(DialogType.App, false, 0)] // the player may not just go away
    [InlineData(DialogType.System, true, 0)]
    public void A_tap_outside_and_the_back_key_close_what_may_be_closed(DialogType type, bool closes, int closed)
    {
        foreach (var isKey in new[] { false, true })
        {
            _happened.Clear();
            Open(new Dialog.Element { EnableCloseCollision = closes }.Ok("OK"), type);
            Step(Motion);
            if (isKey)
                Hand.Press(Key.Escape);
            else
                TapAt(20, 20);
            Step(Motion);
            Assert.Equal(closed, _happened.Count);
            // Clears away a window that stayed open. The "closed" this may note is dropped when
            // the next round begins.
            ForceCloseAll();
            Step(Motion);
        }
    }

    [Fact]
    public void Enter_presses_the_main_button_and_arrows_lead_to_the_others_but_never_below()
    {
        var opener = new OvButton(() => Open(new Dialog.Element().Cancel("no", _ => Note("no")).Ok("yes", _ => Note("yes"))))
        {
            // Puts the opener lower than the window's buttons, where the Down key would lead if
            // keys could leave the window.
            Y = -300, With = [new HitArea()],
        };
        Place(new Canvas { Children = [opener] });
        Step();
        Hand.Click(opener);
        Step(Motion);
        // Must change nothing: Enter still gives "yes".
        Hand.Press(Key.Down);
        Hand.Press(Key.Enter);
        Step(Motion);
        Assert.Equal(["yes", "closed"], _happened);

        Hand.Press(Key.Enter); // the opener has the keys again
        Step(Motion);
        Hand.Press(Key.Left);
        Hand.Press(Key.Enter);
        Step(Motion);
        Assert.Equal(["yes", "closed", "no", "closed"], _happened);
        AssertNothingLeft();
    }

    [Theory]
    [InlineData(640, 390)] // on the page
    [InlineData(40, 40)] // beside the window
    public void Enter_still_presses_the_main_button_after_a_tap_elsewhere(float x, float y)
    {
        Open(new Dialog.Element("", () => new Refusing()).Ok("below", _ => Note("below")));
        // Taps beside it don't close this one, so it is still there to get the Enter. "below"
        // would show that the key had gone to the wrong window.
        Open(new Dialog.Element("?", "!") { EnableCloseCollision = false }.Cancel().Ok("yes", _ => Note("yes")), DialogType.System);
        Step(Motion);
        TapAt(x, y);
        Hand.Press(Key.Enter);
        Step(Motion);
        Assert.Equal(["yes", "closed"], _happened);
    }

    [Fact]
    public void A_screen_that_comes_below_a_window_does_not_get_its_keys()
    {
        Open(new Dialog.Element("?", "!").Ok("yes", _ => Note("yes")));
        Step(Motion);
        var start = new OvButton(() => Note("start")) { With = [new HitArea()] };
        Place(new Canvas { Children = [start] });
        // Takes the selection on purpose while the window is open; the window has to win it back
        // within the frame.
        Selection.Select(start.SceneObject);
        Step();
        Hand.Press(Key.Enter);
        Step(Motion);
        Assert.Equal(["yes", "closed"], _happened);
    }

    [Fact]
    public void A_callbacks_routine_ends_before_its_answer_counts()
    {
        Open(new Dialog.Element().Ok("OK", window =>
        {
            // The callback's true would close the window, but not before this routine has ended.
            // Ask waits until something is noted, so the list is still empty after the click, and
            // "closed" follows "answered".
            window.ExecuteInStateMachine = Ask();
            return true;
        }));
        Step(Motion);
        Hand.Click(Window.Buttons[0].Button);
        Step(Motion);
        Assert.Empty(_happened);

        _happened.Add("answered");
        Step(Motion);
        Assert.Equal(["answered", "closed"], _happened);

        IEnumerator Ask()
        {
            while (_happened.Count == 0)
                yield return null;
        }
    }

    [Fact]
    public void Windows_lie_over_each_other_and_only_the_top_one_answers()
    {
        Open(new Dialog.Element("", () => new Refusing()));
        Step(Motion);
        var below = Window;
        below.SceneObject.GetBelow<Refusing>()!.OpenDialogNestModeless(new Dialog.Element());
        Step(Motion);
        // Orders go up by two, which leaves room for the shade right below each window, at 803
        // under 804.
        Assert.Equal([802, 804], Windows.Select(window => window.SortingOrder));

        // Asks the covered window to close. Nothing may happen, and both are still counted.
        below.OnTapClose();
        Step(Motion);
        Assert.Equal(2, Manager.NowOpenDialogNum);
        TapAt(20, 20);
        Step(Motion);
        TapAt(20, 20);
        Step(Motion);
        AssertNothingLeft();
    }

    [Fact]
    public void The_second_click_of_a_double_one_does_not_reach_the_window_that_just_opens()
    {
        Open(new Dialog.Element("", () => new Touchable(() => Note("touched"))));
        // Five of the frames the opening takes: the window is there but must not listen yet. The
        // same tap counts once the motion is over.
        Step(5);
        TapAt(640, 360);
        Step(Motion);
        Assert.Empty(_happened);

        TapAt(640, 360);
        Assert.Equal(["touched"], _happened);
    }

    [Fact]
    public void The_back_key_closes_one_window_or_popup_at_a_time_from_the_top()
    {
        Place(new CommonPopupWindowManager());
        Place(new BalloonManager());
        var place = Place(new Canvas());
        Step();
        Open(new Dialog.Element());
        // The back key closes this window without its Cancel callback, so "no" appears in none of
        // the lists below.
        Open(new Dialog.Element().Cancel("no", _ => Note("no")));
        Step(Motion);
        BalloonManager.Open(new Balloon.Element { Callback = _ => Note("balloon") });
        CommonPopupWindowManager.Instance.Create(() => new Popup(() => Note("popup")), place.Rect);
        Step(Motion);

        // What has happened after each press. One entry is added at a time, so a key that closed
        // two things at once would fail.
        string[][] after = [["popup"], ["popup", "balloon"], ["popup", "balloon", "closed"], ["popup", "balloon", "closed", "closed"]];
        foreach (var happened in after)
        {
            Hand.Press(Key.Escape);
            Step(Motion);
            Assert.Equal(happened, _happened);
        }

        AssertNothingLeft();
    }

    [Fact]
    public void A_caller_talks_with_the_contents_and_the_window_takes_their_size()
    {
        // The contents set Count to 7 as they awake and the caller adds 1 after that, which makes
        // the 8 below. The other order would leave 7.
        var question = new Dialog.Element<Wide>("How many?", () => new Wide(900)) { ContentsInit = contents => contents.Count++ };
        Open(question.Ok("OK", _ => Note($"{question.Shown.Count}")));
        Step(Motion);
        // With its margins the window measures 900 + 60 by 300 + 60.
        Assert.Equal(new(900 + 2 * Wide.Margin, 300 + 2 * Wide.Margin), ((Rect)question.Shown.Rect.Parent!).Size);

        Hand.Click(Window.Buttons[0].Button);
        Step(Motion);
        Assert.Equal(["8", "closed"], _happened);
        // The contents can be asked for only as long as the window is there.
        Assert.Throws<InvalidOperationException>(() => question.Shown);
    }

    [Fact]
    public void A_plain_window_asks_one_question_after_another()
    {
        var window = Place(new DialogSimple());
        // Both are opened before either is answered, so the second has to wait its turn.
        foreach (var title in new[] { "first", "second" })
            window.Open(new Dialog.Element(title, "?").Ok("", _ => Note(title)));
        Step();
        for (var i = 0; i < 2; i++)
        {
            Hand.Click(window.SceneObject.GetAllBelow<OvButton>()[^1]);
            Step();
        }

        Assert.Equal(["first", "second"], _happened);
        Assert.False(window.IsShown);
        // After the last answer the window is hidden, yet it can be used again at once.
        window.Open(new Dialog.Element("third", "?"));
        Assert.True(window.IsShown);
    }

    [Fact]
    public void Ten_windows_closed_in_the_frame_of_their_opening_leave_nothing_behind()
    {
        var counts = new List<int>();
        Manager.OnUpdateDialogNum.AddListener((_, count) => counts.Add(count));
        for (var i = 0; i < 10; i++)
            Open(new Dialog.Element { Title = "?", Message = "!" }.Ok("OK"));
        // No frame has passed since the opening. Each window must still run its end, which makes
        // ten notes.
        ForceCloseAll();
        Step(Motion);

        Assert.Equal(10, _happened.Count);
        Assert.Equal(0, counts[^1]);
        AssertNothingLeft();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // without any motion, as on the way back to the title
    public void A_window_opened_after_all_were_closed_counts_alone(bool isEmergency)
    {
        Open(new Dialog.Element());
        Step(Motion);
        // One window stands and this one has hardly begun to open when both are closed, so neither
        // state may leak into the count of the third.
        Open(new Dialog.Element());
        if (isEmergency)
            EmergencyDestroyAll();
        else
            ForceCloseAll();
        Open(new Dialog.Element());
        Step(Motion);

        Assert.Equal(1, Manager.NowOpenDialogNum);
        Assert.Equal(1, HomeSequence.ShowBanBackKeyRequester());
        Window.OnTapClose();
        Step(Motion);
        AssertNothingLeft();
    }

    [Fact]
    public void The_button_that_shares_the_screen_hides_behind_windows_also_after_an_emergency()
    {
        var share = Place(new SnsButtonManager()).SceneObject.GetAllBelow<OvButton>(withInactive: true)[0];
        // The second round finds out whether the destroyed window still keeps the button hidden.
        for (var times = 0; times < 2; times++)
        {
            SnsButtonManager.SetActiveButton(true);
            Assert.True(share.IsShown);
            Open(new Dialog.Element { EnableScreenShotButton = false });
            Step(Motion);
            Assert.False(share.IsShown);
            EmergencyDestroyAll();
        }
    }

    [Fact]
    public void The_button_that_shares_the_screen_leaves_its_place_until_the_last_window_and_great_moment_are_gone()
    {
        var share = Place(new SnsButtonManager()).SceneObject.GetAllBelow<OvButton>(withInactive: true)[0];
        SnsButtonManager.StandAt(Anchor.UpperCenter, 10, -20);
        Step(Motion);
        // The button's place is read after it has settled, as the measure for all that follows.
        var own = share.Rect.AnchoredPosition;

        Open(new Dialog.Element());
        Open(new Dialog.Element());
        Step(Motion);
        Assert.NotEqual(own, share.Rect.AnchoredPosition);
        Window.OnTapClose();
        Step(Motion);
        // One window is still open, so the button may not come back yet.
        Assert.NotEqual(own, share.Rect.AnchoredPosition);
        Window.OnTapClose();
        Step(Motion);
        Assert.Equal(own, share.Rect.AnchoredPosition);

        var moment = Place(new Celebration(Inks.Sky, "?", new Panel()));
        Step(Motion);
        Assert.NotEqual(own, share.Rect.AnchoredPosition);
        moment.IsShown = false;
        Step(Motion);
        Assert.Equal(own, share.Rect.AnchoredPosition);
    }

    [Fact]
    public void The_shade_behind_windows_stays_from_one_to_the_next()
    {
        var effect = Manager.SceneObject.GetAllBelow<DialogBackEffect>(withInactive: true)[0];
        var shade = effect.SceneObject.Children[0].Get<Panel>()!;
        // The next window opens only at the end of the first, so there is a moment between them in
        // which the shade could vanish.
        OpenModeless(new Dialog.Element(), onEndProcess: () => Open(new Dialog.Element()));
        Step(Motion);
        Window.OnTapClose();
        // Checked in each frame, since a flicker would be over by the end of the motion.
        for (var frame = 0; frame < Motion; frame++)
        {
            Step();
            Assert.True(effect.IsShown);
            Assert.InRange(shade.Alpha, 0.6f, 1);
        }

        Window.OnTapClose();
        Step(Motion);
        Assert.False(effect.IsShown);
    }

    [Theory]
    [InlineData(DialogType.App, DialogType.System)]
    [InlineData(DialogType.System, DialogType.App)]
    public void The_shade_lies_right_behind_the_top_window_whichever_came_first(DialogType first, DialogType second)
    {
        var effect = Manager.SceneObject.GetAllBelow<DialogBackEffect>(withInactive: true)[0];
        Open(new Dialog.Element(), first);
        Open(new Dialog.Element(), second);
        Step(Motion);
        for (var left = 2; left > 0; left--)
        {
            // Looked up by order and not by age, because the window opened last need not be on
            // top.
            var top = Windows.MaxBy(window => window.SortingOrder)!;
            // Holds with two windows and again with the one that is left, so the shade has to move
            // when the top one goes.
            Assert.Equal(top.SortingOrder - 1, effect.SortingOrder);
            top.RequestForceClose();
            Step(Motion);
        }

        AssertNothingLeft();
    }

    [Theory]
    [InlineData("短い", 640)]
    [InlineData("This message is somewhat longer than the shortest window is wide.", 700)]
    [InlineData("This one is so long that no window can hold it in a single line, so it has to go on in a second one, or a third.", 1180)]
    public void A_window_is_as_large_as_its_message(string message, float leastWidth)
    {
        Open(new Dialog.Element { Message = message });
        Step(Motion);
        var label = Window.SceneObject.GetAllBelow<Label>().Single(label => label.Text == message);
        var body = (Rect)label.Rect.Parent!;
        // A window grows with its text up to 1180. The longest message asks for just that width,
        // so it has to break into lines instead.
        Assert.InRange(body.Size.X, leastWidth, 1180);
        // More than 250 of the height must remain besides the text.
        Assert.True(label.PreferredHeight + 250 < body.Size.Y);
    }

    private static IEnumerable<OvDialog> Windows => Manager.SceneObject.GetAllBelow<OvDialog>();

    /// <summary>
    /// Searched anew on each call; throws when no window is there.
    /// </summary>
    private static OvDialog Window => Windows.Last();

    /// <summary>
    /// Goes by place and not by element, so it can hit what lies beside a window. The frame between
    /// lets the press be seen before the release.
    /// </summary>
    private static void TapAt(float x, float y)
    {
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = new(x, y) });
        Step();
        Hand.Release(new(x, y));
    }

    private static void AssertNothingLeft()
    {
        Assert.Empty(Windows);
        Assert.Equal(0, Manager.NowOpenDialogNum);
        Assert.Equal(0, HomeSequence.ShowBanBackKeyRequester());
    }

    /// <summary>
    /// The note comes however the window ends, by a button, a tap or a forced close.
    /// </summary>
    private void Open(Dialog.Element element, DialogType type = DialogType.App) =>
        OpenModeless(element, type, onEndProcess: () => _happened.Add("closed"));

    /// <summary>
    /// True lets the window close, as far as the contents agree.
    /// </summary>
    private bool Note(string answer)
    {
        _happened.Add(answer);
        return true;
    }

    private sealed class Popup(Action closed) : Panel
    {
        /// <summary>
        /// Reports its end whichever way it goes, so the test needn't know how the back key closes
        /// it.
        /// </summary>
        protected override void OnDestroyed() => closed();
    }

    /// <summary>It begins with 7.</summary>
    private sealed class Wide : DialogContents
    {
        public const int Margin = 30;

        public Wide(float width) =>
            Layout = new Column { Padding = Margin, Children = [new Panel { Width = width, Height = 300 }] };

        public int Count { get; set; }

        /// <summary>Runs before the caller gets it.</summary>
        protected override void OnAwake() => Count = 7;
    }

    private sealed class Touchable : DialogContents
    {
        /// <summary>
        /// Large enough to lie under a tap at the middle of a 1280 by 720 screen.
        /// </summary>
        public Touchable(Action touched) =>
            Layout = new Column { Children = [new OvButton(touched) { Width = 600, Height = 400, With = [new HitArea()] }] };
    }

    private sealed class Refusing : DialogContents
    {
        public Refusing() => (Width, Height) = (600, 400);

        /// <summary>
        /// Refuses Ok alone, so "no" still closes the window.
        /// </summary>
        public override bool OnPushOk() => false;
    }
}
