/*
 * Plays one result from beginning to end as a coroutine. Init must come first, as it hides the
 * panels that a Play method then shows. Each public Play method lets InitTimeline choose the win,
 * loss or draw timeline, fills the panels for its kind of battle and hands over to PlayTimeline;
 * only support together with a bet runs its own sequence. PlayTimeline passes the error part, runs
 * to a stop, plays points and mastery, and waits for a tap or the button. The steps share
 * _currentPlayableDirector, so nothing that mutes or runs it may come before InitTimeline.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>
/// The screen at the end of a battle. A main timeline brings in who has won and, by the kind of battle, points, rewards and
/// more; a tap hurries it on, and the last one leads home.
/// </summary>
public sealed partial class Result : SingletonBehaviour<Result>
{
    private TimelinePlayer _currentPlayableDirector = null!; // each result begins by choosing it
    /// <summary>
    /// Set by the button and polled by WaitForClose. Nothing sets it back, in keeping with one
    /// result for each scene.
    /// </summary>
    private bool _isClose;

    /// <summary>Makes everything ready for the one result that this scene shows.</summary>
    public void Init()
    {
        foreach (var panel in _panels)
            panel.IsShown = false;
        _screen.IsShown = true;
    }

    /// <summary>A battle of the player's first steps.</summary>
    public IEnumerator PlayTutorial(ResultBattle battle, WinState battleResult, LeagueResultData? leagueInfo, List<ItemModel>? rewardItems)
    {
        InitTimeline(BattleType.Masters, battle);
        ShowUsers(battle);
        _leaguePlayableDirector.SceneObject.SetActive(true);
        _resultScore.Init(_leaguePlayableDirector, battleResult, leagueInfo, rewardItems);
        _resultScore.LeaveOutFirstTower();
        // No error is passed, so the part about battles that don't count is jumped over, and a tap
        // ends the result instead of the button.
        yield return PlayTimeline(isPreStop: false, isScreenShot: false, _resultScore);
    }

    /// <summary>
    /// Not an iterator itself: the timeline is chosen and both sides are filled in at the call,
    /// before the returned routine is stepped. PlayTutorial, PlayRoom and PlayRival do that work
    /// only at their first step. Init therefore has to be done before the call, not just before the
    /// stepping.
    /// </summary>
    public IEnumerator PlayMasters(ResultBattle battle, ResultLeague league, ResultError.Data? error)
    {
        InitTimeline(BattleType.Masters, battle);
        ShowUsers(battle);
        // A bet counts only for someone looking on. With IsBet set in a Normal battle and no
        // support, the last case is taken and the league's points are shown.
        return (league.IsSupport, league.IsBet && battle.GameMode == GAME_MODE.Watching) switch
        {
            (true, true) => PlaySupportAndBet(league),
            (false, true) => PlayBet(league, error),
            (true, false) => PlaySupport(league, error),
            _ => PlayLeague(battle, league, error),
        };
    }

    /// <summary>Battles among friends bring nothing but honour.</summary>
    public IEnumerator PlayRoom(ResultBattle battle, ResultError.Data? error)
    {
        InitTimeline(BattleType.Room, battle);
        ShowUsers(battle);
        // With isPreStop the run halts at 7.42, before a board could come in at 7.5, and the sides
        // and the figure take its room.
        yield return PlayTimeline(isPreStop: true, isScreenShot: true, error: error);
    }

    public IEnumerator PlayRival(ResultBattle battle, RivalScoreDetail? rivalScoreDetail, ResultError.Data? error)
    {
        InitTimeline(BattleType.Rival, battle);
        ShowUsers(battle);
        // The League clip only has an effect on an active player, so without this the board
        // wouldn't come in.
        _leaguePlayableDirector.SceneObject.SetActive(true);
        _resultScoreRival.Init(_leaguePlayableDirector, rivalScoreDetail);
        yield return PlayTimeline(isPreStop: false, isScreenShot: true, _resultScoreRival, error: error);
    }

    public IEnumerator PlayRaid(
        ResultBattle battle, long raidDetailsId, SubjugationResultPointData? points, List<ItemModel>? rewardItems, ResultError.Data? error)
    {
        // Raids have their own panel for the two sides, so ShowUsers isn't called. A Normal battle
        // goes on to points and ends with the button; other modes stop before the board and end
        // with a tap.
        InitTimeline(BattleType.Toubatsu, battle);
        _resultUserInfoRaid.IsShown = true;
        _resultUserInfoRaid.Init(_towerCountPlayableDirector);
        _resultUserInfoRaid.SetPlayerInfo(_towerCountPlayableDirector, battle.PlayerData, battle.ModeRuleId);
        _resultUserInfoRaid.SetRaidInfo(_towerCountPlayableDirector, raidDetailsId, battle.EnemyData, battle.ModeRuleId);
        if (battle.GameMode != GAME_MODE.Normal)
            return PlayTimeline(isPreStop: true, isScreenShot: false, error: error);

        _leaguePlayableDirector.SceneObject.SetActive(true);
        _resultScoreRaid.Init(_leaguePlayableDirector, points, rewardItems);
        return PlayTimeline(isPreStop: false, isScreenShot: true, _resultScoreRaid, error: error);
    }

    public IEnumerator PlayTriArena(ResultBattle battle, WinState battleResult, ResultTriArena.Data? data, ResultError.Data? error)
    {
        InitTimeline(BattleType.TriArena, battle);
        ShowUsers(battle);
        // InitTimeline has left the Tri tracks unmuted for this kind of battle, but stopping at
        // PreStop keeps them from being reached, so the panel needs no data here.
        if (battle.GameMode != GAME_MODE.Normal || data is null)
            return PlayTimeline(isPreStop: true, isScreenShot: true, error: error);

        _triArenaPlayableDirector.SceneObject.SetActive(true);
        _resultTriArena.Init(_triArenaPlayableDirector, data, battleResult);
        // Who has won all three once today has nothing left to lose, and who hasn't won yet has nothing to start again.
        if (battleResult == WinState.Lose && data.OldHighScoreWinStreak <= 2 && (data.IsRetry || data.OldWinStreak > 0)
            && error is { InvalidLoseByLag: false })
        {
            // Reached, for example, with an old best of 2 and an old streak of 1. An old best of
            // 3, or a streak of 0 without a retry, gives no message. Neither does a null error,
            // because the pattern asks for an object whose InvalidLoseByLag is false.
            var message = data.IsRetry ? MstMessageEnum.TriArenaRetryLose : MstMessageEnum.TriArenaLose;
            // Runs beside the returned routine, as the message has to come while that one is still
            // playing or waiting.
            StartRoutine(ShowTriArenaLoseMessage(Message.Get(message)));
        }
        return PlayTimeline(isPreStop: false, isScreenShot: true, error: error);
    }

    protected override void OnSingletonDestroy()
    {
        if (TimelineSwitchStateManager.Exists)
            TimelineSwitchStateManager.Instance.Clear();
    }

    /// <summary>Chooses how the result is told. The towers alone decide that.</summary>
    private void InitTimeline(BattleType battleType, ResultBattle battle)
    {
        // Two towers against one give a Lead of 1 and a win, one against one a draw. The
        // battleResult that some callers receive isn't looked at here, so it has to agree with the
        // towers.
        var chosen = battle.Lead switch { > 0 => _win, < 0 => _lose, _ => _draw };
        foreach (var outcome in Outcomes)
            outcome.IsShown = outcome == chosen;
        _currentPlayableDirector = chosen.Director;

        // Who looks on isn't told that he has lost.
        var isOther = battleType == BattleType.Room || battle.GameMode == GAME_MODE.Watching;
        // Both tracks are muted together, as one shows the rays and the other fades them in. A
        // room battle with a Lead of -1 mutes them, one with 0 or 1 doesn't.
        Mute("PlayerBG_Active", isOther && battle.Lead < 0);
        Mute("PlayerBG_Animator", isOther && battle.Lead < 0);

        // Zero or less means that there is no best card. The two flags below are opposites, so
        // either the figure or the icon comes in, and the figure is filled only when there is a
        // card for it.
        var hasMvp = battle.MvpCardId > 0;
        if (hasMvp)
            _resultMvpBackGround.Init(battle.MvpCardId);
        Mute("Battle_GameResultBG", !hasMvp);
        Mute("Battle_GameResultBG_NotCharacter", hasMvp);
        _towerCountPlayableDirector.SceneObject.SetActive(true);
        // Tri_Active shows the arena panel by itself, so in other battles it would bring up an
        // unfilled panel at 7.5. The league and bet players need no muting, as they stay inactive
        // until a Play method wants them.
        Mute("Tri", battleType != BattleType.TriArena);
        Mute("Tri_Active", battleType != BattleType.TriArena);
    }

    /// <summary>
    /// Finds the track by the name that Make gave it, and only in the timeline of the chosen
    /// outcome.
    /// </summary>
    private void Mute(string track, bool isMuted) => _currentPlayableDirector.SetMute(track, isMuted);

    private void ShowUsers(ResultBattle battle)
    {
        _resultUserInfo.IsShown = true;
        _resultUserInfo.Init(_towerCountPlayableDirector);
        _resultUserInfo.SetPlayerInfo(_towerCountPlayableDirector, battle.PlayerData, battle.ModeRuleId);
        _resultUserInfo.SetEnemyInfo(_towerCountPlayableDirector, battle.EnemyData, battle.ModeRuleId);
    }

    private IEnumerator PlayLeague(ResultBattle battle, ResultLeague league, ResultError.Data? error)
    {
        // Points come only from a Normal battle that isn't Vs_Pvc. Anything else turns into
        // isPreStop below, which also keeps the score and mastery panels passed along from
        // playing.
        var counts = battle is { GameMode: GAME_MODE.Normal, VsState: not VS_STATE.Vs_Pvc };
        if (counts)
        {
            _leaguePlayableDirector.SceneObject.SetActive(true);
            _resultScore.Init(
                _leaguePlayableDirector, league.BattleResult, league.LeagueInfo, league.RewardItems, league.GoldInfo, league.LoseBonus);
        }

        if (league.Mastery is not null)
            _resultMastery.Init(_masteryPlayableDirector, league.Mastery, league.RewardItems);
        // Not the same as counts: looking on brings no points but still ends with the button,
        // while a replay or Vs_Pvc ends with a tap.
        var isScreenShot = battle is { GameMode: not GAME_MODE.Replay, VsState: not VS_STATE.Vs_Pvc };
        return PlayTimeline(!counts, isScreenShot, _resultScore, league.Mastery is null ? null : _resultMastery, error);
    }

    private IEnumerator PlayBet(ResultLeague league, ResultError.Data? error)
    {
        _resultBet.Init(league.BetResult);
        BindBetTimeline(_resultBet);
        return PlayTimeline(isPreStop: false, isScreenShot: true, error: error);
    }

    private IEnumerator PlaySupport(ResultLeague league, ResultError.Data? error)
    {
        ShowSupport(league);
        return PlayTimeline(isPreStop: false, isScreenShot: false, error: error);
    }

    /// <summary>What helping has brought, and after a tap what the bet has.</summary>
    private IEnumerator PlaySupportAndBet(ResultLeague league)
    {
        // Runs the steps itself, because PlayTimeline goes to the end only once and here two
        // panels follow each other.
        ShowSupport(league);
        _currentPlayableDirector.Play();
        yield return PassError(error: null);
        yield return RunTo(_currentPlayableDirector.Duration);
        yield return WaitForTap();

        _resultSupport.IsShown = false;
        // Both panels use the same player, so the second must be filled and bound before the
        // timeline goes back to bring it in.
        _resultBet.Init(league.BetResult);
        BindBetTimeline(_resultBet);
        (_currentPlayableDirector.Time, _currentPlayableDirector.Speed) = (PreStop, 1);
        // With the time back at PreStop the panel's entrance runs a second time. The speed had to
        // be set to 1 again because RunTo leaves it at 0, and the time would then never reach the
        // end without a tap.
        yield return RunTo(_currentPlayableDirector.Duration);
        yield return WaitForTap();
    }

    private void ShowSupport(ResultLeague league)
    {
        _resultSupport.Init(league.SupportRemainingNum, league.SupportUpperLimit, league.RewardItems);
        BindBetTimeline(_resultSupport);
    }

    private void BindBetTimeline(Element panel)
    {
        _betPlayableDirector.SceneObject.SetActive(true);
        // The names come from MakePanelTimeline with Bet as the prefix. Inactive objects are
        // searched too, since a panel may still be hidden until this timeline shows it.
        _betPlayableDirector.BindObject("Bet_Active", panel.SceneObject);
        _betPlayableDirector.BindObject("Bet_Animator", panel.SceneObject.GetBelow<Animator>(withInactive: true)!); // each panel has one
    }

    /// <summary>Runs the main timeline and the panels that follow it, until the player wants to go on.</summary>
    /// <param name="isPreStop">There are no points to tell.</param>
    /// <param name="isScreenShot">The end waits for a button, so that the picture can be kept.</param>
    /// <param name="resultScore">Counts the points after the timeline.</param>
    /// <param name="resultMastery">Follows the points.</param>
    /// <param name="error">Whether the battle counts.</param>
    private IEnumerator PlayTimeline(
        bool isPreStop, bool isScreenShot, ResultScoreBase? resultScore = null,
        ResultMastery? resultMastery = null, ResultError.Data? error = null)
    {
        if (isPreStop)
            LeaveOutBoard();
        _currentPlayableDirector.Play();
        yield return null;
        yield return PassError(error);
        var isSkipped = false;
        // Only a tap on the way sets isSkipped; reaching the end in its own time leaves it false.
        yield return RunTo(isPreStop ? PreStop : _currentPlayableDirector.Duration, () => isSkipped = true);
        if (!isPreStop && resultScore.IsAlive())
        {
            yield return resultScore.Play();
            // Replaces what a tap on the timeline has set: whoever tapped there but let the
            // counting run to its end isn't asked for an extra tap.
            isSkipped = resultScore.IsSkip;
        }

        // Whoever has skipped the counting still gets the time to read.
        if (isSkipped)
            yield return WaitForTap();
        if (!isPreStop && resultMastery.IsAlive())
            yield return resultMastery.Play();
        yield return isScreenShot ? WaitForClose() : WaitForTap();
    }

    /// <summary>A battle that doesn't count says so first; otherwise that part is jumped over.</summary>
    private IEnumerator PassError(ResultError.Data? error)
    {
        var director = _currentPlayableDirector;
        if (error is { InvalidLoseByLag: true })
        {
            // The player has to be active and its track unmuted before the time reaches
            // ErrorStart. A tap doesn't shorten this part, as only the time is watched.
            _errorPlayableDirector.SceneObject.SetActive(true);
            Mute("Error", false);
            _resultError.Init(error);
            yield return Wait.Until(() => director.Time >= ErrorEnd);
        }
        else
        {
            // A null error comes this way too.
            Mute("Error", true);
            yield return Wait.Until(() => director.Time >= ErrorStart);
            // The opening up to 0.42 still plays, then about 4.58 seconds are left out. Evaluate
            // applies the new time at once instead of with the next update.
            director.Time = ErrorEnd;
            director.Evaluate();
        }
    }

    /// <summary>Waits for a time of the main timeline, or jumps there at a tap, and stops it there.</summary>
    private IEnumerator RunTo(double end, Action? skipped = null)
    {
        var director = _currentPlayableDirector;
        while (director.Time < end)
        {
            if (Input.WasReleased)
            {
                skipped?.Invoke();
                break;
            }

            yield return null;
        }

        // Reached both when the time has run out and when a tap has broken the loop, so the
        // timeline stands at the same point either way. Speed 0 holds it there with its parts
        // still in place.
        director.Time = end;
        director.Evaluate();
        director.Speed = 0;
    }

    private IEnumerator WaitForTap()
    {
        // The loop lets a frame pass before it looks, so the tap that ended the step before isn't
        // taken for this one. The frame at the end does the same for the step after.
        _tapHint.IsShown = true;
        do
            yield return null;
        while (!Input.WasReleased && !Input.WentDown(Key.Enter));
        _tapHint.IsShown = false;
        yield return null;
    }

    private IEnumerator WaitForClose()
    {
        SnsButtonManager.StandInCorner();
        SnsButtonManager.SetActiveButton(true);
        _closeButton.IsShown = true;
        // Selected so that it can be pressed without a pointer. Unlike WaitForTap, a tap elsewhere
        // doesn't end this wait.
        Selection.Select(_closeButton.SceneObject);
        yield return Wait.Until(() => _isClose);
    }

    private IEnumerator ShowTriArenaLoseMessage(string message)
    {
        // Ends with the arena panel's own timeline or at a tap, the same tap that hurries the main
        // timeline on, so the message doesn't come late for those who skip.
        while (!Input.WasReleased && _triArenaPlayableDirector.Time < _triArenaPlayableDirector.Duration)
            yield return null;
        ModelessManager.ShowMessage(message, new(ResultBoard.Beside, ResultBoard.Below));
    }

    private void OnClose() => _isClose = true;
}
