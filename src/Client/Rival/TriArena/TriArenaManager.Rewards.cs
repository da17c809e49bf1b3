/*
 * Plays what a battle has brought, as the last step of the page's coming. CheckAfterBattleCutIn
 * sorts the rewards by their reason and chooses between the full show and a plain one. The full
 * show sets the page back to TriArenaState.LastUserData, noted before the battle, and then leads
 * it step by step to what _state holds now. LastUserData must therefore stay untouched until the
 * show is over, and only then is it saved anew.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// What a battle has brought: the page first stands as it was before, then the pack opens,
/// the win flies to its day, and with the third one everything shines.
/// </summary>
public sealed partial class TriArenaManager
{
    /// <summary>The great moment stays until a tap, or as long as this.</summary>
    private const float SecondsOfTriumph = 3.2f;

    private static DataManager Data => DataManager.Instance;

    /// <summary>
    /// What the last battle has brought for a reason,
    /// with the gold for what the player couldn't keep of it; null before there was one.
    /// </summary>
    public static List<ItemModel>? GetRewardList(EnumAddType addType)
    {
        var isWanted = false;
        // Gold for a sold item goes with the entry before it: isWanted keeps the last answer, and
        // an entry with a sale target repeats it. For a daily item, its gold and a total item, the
        // daily reason gives the first two. The order of the list matters, and gold at its very
        // start is left out.
        return Data.TriArenaRewards?.FindAll(reward => isWanted = reward.AutoSaleTargetItemId() > 0 ? isWanted : reward.Tag == addType);
    }

    private IEnumerator CheckAfterBattleCutIn()
    {
        try
        {
            // After a battle this runs even with an empty list, because the challenge day may have
            // moved on and the page must follow.
            if (Data.TriArenaRewards is { } rewards && (PlayAfterBattleCutIn || rewards.Count > 0))
            {
                SetTouchBlock(true);
                var daily = GetRewardList(EnumAddType.TriDailyWinStreakReward) ?? [];
                var total = GetRewardList(EnumAddType.TriTotalWinReward) ?? [];
                yield return PlayAfterBattleCutIn ? ShowRewards(daily, total) : ShowAfterRestart(daily, total);
            }

            _state.SaveLastUserData();
        }
        finally
        {
            // Stands in finally so that an early end clears up too: while PlayAfterBattleCutIn is
            // set, MayLeave says no and ShowOut keeps waiting. Dropping the rewards keeps them
            // from being shown again at the next coming.
            SetTouchBlock(false);
            PlayAfterBattleCutIn = false;
            if (DataManager.Exists) // the game may be closing
                Data.TriArenaRewards = null;
        }

        yield return null;
    }

    private IEnumerator ShowRewards(List<ItemModel> daily, List<ItemModel> total)
    {
        // Come has already filled the page with the new state. It is set back before the first
        // yield, so that the new win isn't given away before the pack opens.
        if (daily.Count > 0)
            ShowFormerState();
        if (total.Count > 0)
            _totalReward.ResetGetState(_state.TotalWinCnt);
        yield return null;
        if (daily.Count > 0)
        {
            // Undone at the end under the same condition; the two must be changed together.
            HeaderManager.Instance.HideInfo(hideBalloon: false);
            FooterManager.Instance.HideBalloon();
            yield return RivalSlot.ShowReward(daily);
            yield return PlayTotalScoreCountUpEffect();
        }

        if (total.Count > 0)
        {
            yield return _totalReward.IsRewardExist(_state.TotalWinCnt)
                ? _totalReward.ShowItemGetEffect(_state.TotalWinCnt, total)
                : RivalSlot.ShowReward(total);
        }
        // The show above still speaks of the day that was fought. Only now may the page turn to
        // the next one.
        if (TriArenaState.LastUserData.ChallengeDay != _state.ChallengeDay)
            UpdateToCurrent();
        if (daily.Count > 0)
        {
            HeaderManager.Instance.ShowInfo();
            FooterManager.Instance.ShowBalloon();
        }
    }

    /// <summary>Nobody knows any more how things stood before the battle.</summary>
    private static IEnumerator ShowAfterRestart(params List<ItemModel>[] rewards)
    {
        foreach (var reward in rewards.Where(reward => reward.Count > 0))
            yield return RivalSlot.ShowReward(reward);
    }

    private void ShowFormerState()
    {
        var last = TriArenaState.LastUserData;
        // Without a record from before the battle, an empty one for that day stands in.
        var record = last.Record ?? new() { Day = last.ChallengeDay };
        _dailyInfo.SetBattleTargetDay(last.ChallengeDay, last.IsRetry);
        _dailyInfo.ResetScore(record);
        _arenaTop.SetTotalWinCnt(last.TotalWinCnt);
        _curChallenge.SetData(ServerDay, record);
        _btlStartBtn.SetBattleTargetDay(record, last.IsRetry);
    }

    /// <summary>The new win gets its light and flies to its day.</summary>
    private IEnumerator PlayTotalScoreCountUpEffect()
    {
        yield return _curChallenge.PlayScoreGetAnimation();
        // The day comes from LastUserData, since _state may already point to the next one, but its
        // score comes from _state and so counts the new win.
        if (_state.GetDailyRecord(TriArenaState.LastUserData.ChallengeDay).HighScoreWinStreak == DayBattleCount)
            yield return Triumph();
        yield return ShowScoreGetEffect(_curChallenge.GetScoreGetItemTrans());
    }

    /// <summary>Three in a row!</summary>
    private static IEnumerator Triumph()
    {
        var crowns = new Row
        {
            Gap = 8, Align = Align.End,
            Children =
            [
                new Image(Art.IconCrown) { Width = 150, Height = 150 },
                new Image(Art.IconCrown) { Width = 210, Height = 210 },
                new Image(Art.IconCrown) { Width = 150, Height = 150 },
            ],
        };
        var triumph = new Celebration(Inks.Gold, Words.Of("3れんしょう！"), crowns) { Place = new(0, -20) };
        var moment = SpecialPerformanceManager.Instance.Root.Add(triumph);
        Audio.Se.Play(Audio.SeConstants.se_clear_02);
        yield return new SkippableWaitForSeconds(SecondsOfTriumph);
        moment.SceneObject.Destroy();
    }

    private IEnumerator ShowScoreGetEffect(Transform rootPos)
    {
        var record = _state.GetDailyRecord(TriArenaState.LastUserData.ChallengeDay);
        var effect = _nullEffect.Add(new TriArenaScoreEffect(_dailyInfo.PlaceOf(record)));
        effect.Transform.Position = rootPos.Position;
        Audio.Se.Play(Audio.SeConstants.se_reflect_exp);
        // The numbers change just as the star arrives; it then stays half a second longer before
        // it is taken away.
        yield return Wait.Seconds(TriArenaScoreEffect.Seconds);
        UpdateToRewardGetEnd();
        yield return Wait.Seconds(0.5f);
        effect.SceneObject.Destroy();
    }

    /// <summary>
    /// Brings the total, the day and the challenge up to the new win, but still for the day that
    /// was fought; UpdateToCurrent turns to another day later if need be.
    /// </summary>
    private void UpdateToRewardGetEnd()
    {
        var record = _state.GetDailyRecord(TriArenaState.LastUserData.ChallengeDay);
        _arenaTop.SetTotalWinCnt(_state.TotalWinCnt);
        _dailyInfo.ResetScore(record);
        _dailyInfo.ShowGetEffect(record);
        _curChallenge.SetData(ServerDay, record);
    }

    private void UpdateToCurrent()
    {
        _dailyInfo.Init(_state.GetDailyInfoInitParam());
        var record = _state.GetDailyRecord(_state.ChallengeDay);
        _curChallenge.SetData(ServerDay, record);
        _curChallenge.PlayItemInOut(true);
        // With no user data this counts as no retry.
        _btlStartBtn.SetBattleTargetDay(record, _state.User?.IsReChallange == true);
    }
}
