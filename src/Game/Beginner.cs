using System.Globalization;
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>How somebody gets through the tutorial.</summary>
internal enum Manner
{
    Reads,
    Skips,
}

/// <summary>
/// Goes the way of a new player, from the title to a home where he is free, and tells how long that takes him: he reads as
/// people do, and does what he is shown as soon as he has seen it.
/// </summary>
internal sealed class Beginner : Robot
{
    private const float SecondsToSee = 1.5f;
    private const float SecondsOfPicture = 4;
    private const float SignsPerSecond = 15;

    /// <summary>Who isn't home by then never comes.</summary>
    private const double LongestWay = 3600;

    private readonly Manner _manner;
    private readonly RandomHand _hand;
    private double _longestFrame;

    /// <summary>The title's last notice closed.</summary>
    private double _start;
    private double _next;
    private double _lastAct;
    private double _longestIdleness;
    private double _card;
    private int _cards;
    private bool _scenesChanged;
    private int _scenes;
    private bool _isLed;
    private int _sentence;
    private string _idlePlace = "";
    private string _framePlace = "";

    public Beginner(Manner manner)
    {
        _manner = manner;
        _hand = new(this, new Random(1));
        SceneObject.SurvivesSceneLoads = true;
    }

    public override bool IsOver =>
        Time.Now - _start > LongestWay
        || (TutorialManager.IsFinished() && HomeSequence.IsStateMain() && !IsReading && Components.Find<TutorialHomeSequence>() is null);

    /// <summary>On a first start the content is made at its own pace.</summary>
    public override bool IsAlone =>
        LoadHandler.OwnContent() >= 1 && !NowLoading.IsLoading && !AssetManager.Instance.IsLoading && !Connecting.Instance.DispLoadingIcon;

    private static bool IsReading => DialogManager.IsOpen() || Picture is not null || Components.Find<WebViewWindow>() is not null;

    private static PictureDialogManager? Picture =>
        PictureDialogManager.Exists && PictureDialogManager.Instance.IsOpen ? PictureDialogManager.Instance : null;

    private static bool IsTold => DramaManager.Instance.Controller is { IsPlaying: true, IsPaused: false, View: not null };

    /// <summary>Nothing is shown to him any more: he has to win by himself.</summary>
    private static bool IsOnHisOwn => Components.Find<PlayerDeck>() is { } hand && hand.GetHandCardList().All(card => card.EnableDrag);

    private static string Place => $"{Scenes.Active.Name}, step {(int)TutorialManager.Step}";

    private static bool IsFighting => GameSequence.Exists && GameSequence.Instance.IsDuringaBattle;

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"""
        card {_card:0} s until the first one is placed
        home {Time.Now - _start:0} s until it is free
        idle {_longestIdleness:0} s at most without a task, until {_idlePlace}
        frame {_longestFrame:0} ms at most, in {_framePlace}
        """);

    protected override void OnUpdate()
    {
        Count();
        if (NowLoading.IsLoading || IsOver)
            return;

        NoteSentence();
        if (IsFighting)
            NoteCards();
        if (IsFighting && !DialogManager.IsOpen() && !MaySkip(out _))
            _hand.Play();
        else if (Time.Now > _next)
            _next = Time.Now + GoOn();
    }

    private void Count()
    {
        var took = Runner.LastStep.TotalMilliseconds;
        if (!TutorialManager.IsFinished() && Components.Find<TitleView>() is not null && DialogManager.IsOpen())
            _start = Time.Now;
        if (TutorialManager.Step < TutorialStep.DemoBattleEnd)
            _lastAct = Time.Now;
        else if (!NowLoading.IsLoading && !_scenesChanged && took > _longestFrame)
            (_longestFrame, _framePlace) = (took, Place);
        _scenesChanged = NowLoading.IsLoading || _scenes != Scenes.Loaded.Count;
        _scenes = Scenes.Loaded.Count;
    }

    /// <summary>He reads each one once, from when it comes.</summary>
    private void NoteSentence()
    {
        var signs = IsTold ? DramaManager.Instance.Controller!.View!.TextLength : 0; // there is one
        if (signs != _sentence)
            _next = Time.Now + SecondsToSee + signs / SignsPerSecond;
        _sentence = signs;
    }

    /// <summary>
    /// In a battle only a placed card is an act, or a line to where the hand has shown.
    /// In the end he is left to himself, which is his task.
    /// </summary>
    private void NoteCards()
    {
        var cards = PlayerManager.Instance.GetUseCards(GameManager.Instance.MyPlayerType).Length;
        var isLed = Components.Find<BattleTutorialArrow>() is not null;
        if (cards > _cards || (_isLed && !isLed) || (_card > 0 && IsOnHisOwn))
            Act();
        if (cards > 0 && _card == 0)
            _card = Time.Now - _start;
        (_cards, _isLed) = (cards, isLed);
    }

    private void Act()
    {
        if (Time.Now - _lastAct > _longestIdleness)
            (_longestIdleness, _idlePlace) = (Time.Now - _lastAct, Place);
        _lastAct = Time.Now;
    }

    /// <summary>Does the next thing, and tells how many seconds he waits before another.</summary>
    private double GoOn()
    {
        if (Picture is { } picture)
        {
            picture.ChangePage(1);
            picture.OnPushOk();
            return SecondsOfPicture;
        }

        var window = Components.All<OvDialog>().Cast<OvDialog>().LastOrDefault();
        if (window is not null && DialogManager.Instance.NowOpenSystemDialogNum > 0)
        {
            window.OnClickButton(Dialog.ButtonType.Ok);
        }
        else if (MaySkip(out var skip))
        {
            skip!.Click(); // it was found
        }
        else if (TutorialGuide.Instance.TouchBlock is { IsBlocking: true } opening)
        {
            Act();
            RandomHand.Tap(new Vector2(opening.Rect.Position.X, opening.Rect.Position.Y));
        }
        else if (window is not null && !IsTold && (TutorialManager.IsFinished() || window.Buttons.Count > 0))
        {
            window.OnClickButton(Dialog.ButtonType.Ok);
            // What only tells something.
            if (TutorialManager.IsFinished())
                RandomHand.Press(Key.Escape);
        }
        else if (Result.Exists || Components.Find<WebViewWindow>() is not null)
        {
            RandomHand.Press(Result.Exists ? Key.Enter : Key.Escape);
        }
        else
        {
            RandomHand.Tap(Screen.Size / 2);
        }

        return SecondsToSee;
    }

    /// <summary>Who skips everything still wants to place his first card.</summary>
    private bool MaySkip(out OvButton? button)
    {
        button = _manner == Manner.Skips && (!IsFighting || _card > 0) && TutorialManager.SkipAction is not null
            ? Components.All<OvButton>().Cast<OvButton>()
                .FirstOrDefault(button => button.SceneObject.IsActive && button.Text == Message.Get(MstMessageEnum.TutorialSkipTitle))
            : null;
        return button is not null;
    }
}
