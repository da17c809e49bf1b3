/*
 * Starts the page's cut-ins and answers the calls that come while they run. CheckSeasonStart and
 * CheckSeasonEnd hide parts of the page, block touches and hand over to _cutIn. The clips then
 * stop for the story or for a tap, and OnSkip lets them go on. At the end the ranking slides in,
 * and its callback gives back the header and touches or resumes the cut-in.
 */
namespace Qel.Client.App;

/// <summary>What the page shows once: the season's opening and end, and what a day has brought.</summary>
public sealed partial class RivalManager
{
    private SkipPlayableBehaviour? _skipBehaviour;
    private bool _playingOpeningDrama;

    public bool IsNeedCutInDailyRewards() => _state.HasDailyReward;

    /// <summary>
    /// The header stays hidden until EndDailyRewards is called.
    /// </summary>
    public void StartDailyRewards(RivalBattleResultUtil.DayResult dayResult)
    {
        HeaderManager.Instance.HideInfo();
        _cutIn.StartCutInDailyReward(_state.GetInitCutInDailyReward(dayResult));
    }

    public void EndDailyRewards() => HeaderManager.Instance.ShowInfo();

    /// <summary>The opening's timeline has come to the story.</summary>
    public void ShowSeasonStartDrama(SkipPlayableBehaviour clip)
    {
        // Calls repeated while the story is on, or for a clip already passed, do nothing.
        // CheckSeasonStart resets the flag for the next opening.
        if (_playingOpeningDrama || clip.Skip)
            return;

        _skipBehaviour = clip;
        clip.Skipped = false;
        _playingOpeningDrama = true;
        // CheckSeasonStart has blocked touches, and the story needs them.
        Block(false);
        StartRoutine(_cutIn.CutInSeasonStart(clip));
    }

    /// <summary>A timeline waits for the player.</summary>
    public void ShowTapToNext(SkipPlayableBehaviour clip)
    {
        if (_tapToNext.IsShown || clip.Skip)
            return;

        // Blocks are set in the name of an owner, so the cut-in's and the page's own both have to
        // go before a tap can arrive.
        Connecting.Instance.SetTouchBlock(false, _cutIn);
        Block(false);
        (_skipBehaviour, clip.Skipped) = (clip, false);
        _tapToNext.IsShown = true;
        Selection.Select(_tapArea.SceneObject); // Enter goes on like a tap
    }

    public void OnSkip()
    {
        // A second tap, or one when nothing waits, changes nothing.
        if (!_tapToNext.IsShown)
            return;

        // Touches stay blocked while the timeline goes on. Setting Skip also makes ShowTapToNext
        // ignore this clip from now on.
        Block(true);
        if (_skipBehaviour is { } clip)
            (clip.WaitSkip, clip.Skip) = (false, true);
        _tapToNext.IsShown = false;
    }

    public void EndRivalResultCutIn(SkipPlayableBehaviour clip)
    {
        // Skip is set at the end of this method, so it takes effect once for a clip.
        if (clip.Skip)
            return;

        HeaderManager.Instance.ShowInfo();
        Block(false);
        (clip.WaitSkip, clip.Skip) = (false, true);
    }

    /// <summary>
    /// The callback gives back what CheckSeasonStart took: the header, the battle button and
    /// touches.
    /// </summary>
    public void StartRivalOpenRanking() => _ranking.StartRankingInAnimation(() =>
    {
        HeaderManager.Instance.ShowInfo();
        HideBattleStartButton(false);
        Block(false);
    });

    /// <summary>
    /// The season's end goes on only when the rows have come in.
    /// </summary>
    public void StartRivalResultRanking() => _ranking.StartRankingInAnimation(_cutIn.ResumeSeasonResultCutIn);

    public void PauseRivalOpenCutIn() => _cutIn.PauseSeasonStartCutIn();

    public void PauseRivalResultCutIn() => _cutIn.PauseSeasonResultCutIn();

    /// <summary>What made room for the season's opening or end comes back for it.</summary>
    public void ResetRivalRankingAnimation(RivalRanking.RankingType type)
    {
        // The season's end needs the result panel, the opening the battle panel and the info
        // button; the ranking stands in both.
        var isEnd = _state.Current == RivalState.State.EarlierRanking;
        _ranking.IsShown = true;
        _result.IsShown = isEnd;
        _top.IsShown = !isEnd;
        _info.IsShown = !isEnd;
        _ranking.InitRankingInAnimation(type);
    }

    private void Block(bool isBlocking) => Connecting.Instance.SetTouchBlock(isBlocking, this);

    /// <summary>Counts as seen from its beginning on.</summary>
    private void CheckSeasonStart()
    {
        if (!_state.IsNeedCutInSeasonStart)
            return;

        HeaderManager.Instance.HideInfo();
        HideBattleStartButton(true);
        _ranking.IsShown = false;
        _top.IsShown = false;
        _info.IsShown = false;
        _playingOpeningDrama = false;
        Block(true);
        _activeCheck.SetUp(_state.GetInitParamActiveCheck(forOpenCutIn: true));
        // Reads the ranking's data, so the ranking must have been given its own first, as
        // ShowBattleDays does.
        _cutIn.StartCutInSeasonStart(RivalState.GetInitCutInSeasonStart(_ranking.GetRankingData()));
        _state.WatchedCutInSeasonStart();
    }

    /// <summary>Who has no place has nothing to see.</summary>
    private void CheckSeasonEnd()
    {
        var reward = _state.GetInitCutInSeasonReward();
        // An arena place of 0 shows no cut-in, even if one is due.
        if (_state.IsNeedCutInSeasonEnd && reward.RankOrderArena >= 1)
        {
            HeaderManager.Instance.HideInfo();
            Block(true);
            (_result.IsShown, _ranking.IsShown) = (false, false);
            _cutIn.StartCutInSeasonEnd(reward);
        }

        // Noted even where nothing was shown, so that the end isn't considered again on the next
        // visit.
        _state.WatchedCutInSeasonEnd();
    }
}
