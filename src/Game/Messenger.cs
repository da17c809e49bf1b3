/*
 * Sends the player from home into a battle by the chosen Errand, and again after each return.
 * OnUpdate waits for the main state of home and starts Run, with _isOnTheWay keeping it from
 * starting twice. Run goes through one of four routines and then waits until home is no longer the
 * active scene. Fight, Watch and Replay ask the server through ProtocolHome and enter through
 * BattleBridge, while Train first visits pages of home and then starts a training.
 */
using System.Collections;
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Game;

/// <summary>What to do on the server as soon as the player stands at home.</summary>
internal enum Errand
{
    Fight,
    Watch,
    Replay,
    Train,
}

/// <summary>Goes from home into battles over the server, each time that the player comes there.</summary>
internal sealed class Messenger : Component
{
    private const float SecondsToLook = 2;

    private readonly Errand _errand;
    /// <summary>
    /// Set before Run starts and cleared once home has been left. Without it, OnUpdate would start
    /// another routine in every frame at home.
    /// </summary>
    private bool _isOnTheWay;

    /// <summary>
    /// The object has to outlive the change of scene, as Run is still waiting then and the next
    /// return home needs it again.
    /// </summary>
    public Messenger(Errand errand) => (_errand, SceneObject.SurvivesSceneLoads) = (errand, true);

    protected override void OnUpdate()
    {
        if (_isOnTheWay || !HomeSequence.IsStateMain())
            return;

        _isOnTheWay = true;
        StartRoutine(Run());
    }

    private static IEnumerator Fight()
    {
        // Follows the latest reply: the entry is sent until a request succeeds, and sent again if
        // a later one fails.
        var isInQueue = false;
        do
        {
            if (!isInQueue)
                yield return ProtocolHome.Instance.SendBattleEntry(BattleType.Masters);
            yield return ProtocolHome.Instance.MatchingRequest(BattleType.Masters, reply => isInQueue = reply.ResCode == Success);
            yield return Wait.Seconds(1);
        }
        while (ProtocolHome.Instance.MatchingInfo.Key is null);

        yield return BattleBridge.Enter(GAME_MODE.Normal, BattleType.Masters);
    }

    private static IEnumerator Watch()
    {
        ViewBattleInfo[] battles = [];
        yield return ProtocolHome.Instance.SendGetCurrentBattles(found => battles = found);
        // Matches a list with at least one battle and takes the first. With none the routine ends
        // without entering anything.
        if (battles is not [var battle, ..])
            yield break;

        // The battle is set before BattleBridge.Enter, which is not given it as an argument.
        // Replay keeps the same order.
        ProtocolHome.Instance.SetMatchingInfo(battle);
        yield return ProtocolHome.Instance.SendWatchLiveRequest(battle.BattleId, battle.RoomId, BattleType.Masters);
        yield return BattleBridge.Enter(GAME_MODE.Watching, BattleType.Masters);
    }

    private static IEnumerator Replay()
    {
        ReplayInfo[] battles = [];
        yield return ProtocolHome.Instance.SendGetLeagueReplayList(callback: found => battles = found);
        // Takes the replay with the latest end. If there is none, MaxBy gives null and the routine
        // ends.
        if (battles.MaxBy(battle => battle.EndDateTIme) is not { } newest)
            yield break;

        ProtocolHome.Instance.SetReplayInfo(newest);
        yield return BattleBridge.Enter(GAME_MODE.Replay, BattleType.Masters);
    }

    /// <summary>Looks at the decks before, at his team if he has one, and at the battles of others if the league shows them.</summary>
    private static IEnumerator Train()
    {
        if (UserDataSingleton.Instance.userData.IsJoinTeam)
        {
            yield return Visit(
                HomeMultiSceneManager.Scene.Team,
                () => Components.Find<TeamTopManager>() is { Interactable: true, SceneObject.IsActive: true });
            yield return Visit(HomeMultiSceneManager.Scene.TeamChat, () => Components.Find<TeamChatContentBase>() is not null);
        }

        foreach (var page in new[] { HomeMultiSceneManager.Scene.Deck, HomeMultiSceneManager.Scene.League })
        {
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)page);
            yield return Wait.Seconds(SecondsToLook);
        }

        if (LeagueManager.Instance.EnableHBL)
        {
            yield return TapUntil(LeagueManager.Instance.LiveButton, IsLiveOpen);
            yield return Wait.Seconds(SecondsToLook);
            RandomHand.Press(Key.Escape);
            // Waits until the dialog is really gone, so that the training does not begin beneath
            // it.
            yield return Wait.Until(() => !IsLiveOpen());
        }

        HomeMatcihngManager.Instance.StartTraining();
    }

    /// <summary>Tells how long it takes until a page answers. Home may first have to come to rest.</summary>
    private static IEnumerator Visit(HomeMultiSceneManager.Scene page, Func<bool> answers)
    {
        // Stands before the clock is started, so the time that home needs to come to rest is not
        // counted in the printed one.
        yield return Wait.Until(() => HomeMultiSceneManager.Instance.CanTransition && HomeMultiSceneManager.Instance.IsEndFooterAnimation);
        var start = Stopwatch.GetTimestamp();
        HomeMultiSceneManager.Instance.ChangePageImmediate((int)page);
        yield return Wait.Until(answers);
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"{page}-page {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms"));
        yield return Wait.Seconds(SecondsToLook);
    }

    private static bool IsLiveOpen() => Components.Find<LeagueHblDialog>() is not null;

    /// <summary>News can lie over a button.</summary>
    private static IEnumerator TapUntil(Element target, Func<bool> isDone)
    {
        // Taps once a second until the goal is reached, as a single tap can be caught by something
        // above. It also ends when the target is gone, so the caller cannot conclude that isDone
        // holds.
        while (target.IsAlive() && !isDone())
        {
            Tap(target);
            yield return Wait.Seconds(1);
        }
    }

    private static void Tap(Element target)
    {
        // The centre is in the element's own coordinates and must be turned into world ones for
        // the input. Down and up are fed at the same place, in this order, to make one tap.
        var place = target.Rect.ToWorld(new Vector3(target.Rect.Area.Center, 0));
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = new(place.X, place.Y) });
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = new(place.X, place.Y) });
    }

    private IEnumerator Run()
    {
        yield return _errand switch
        {
            Errand.Fight => Fight(),
            Errand.Watch => Watch(),
            Errand.Replay => Replay(),
            _ => Train(),
        };
        // A routine that ended early, such as Watch without battles, also waits here, so its
        // errand is not tried again until home has been left and reached anew.
        yield return Wait.Until(() => Scenes.Active.Name != SceneNames.Home);
        _isOnTheWay = false;
    }
}
