/*
 * Puts the season's full-page moments on screen: the season start, the season end with the result
 * page after it, and the daily reward. The season start and the result run on timelines: a
 * director's scene object is activated, and its Stopped event, heard while this component is
 * enabled, hides it again. The season end and the daily reward are coroutines that show an
 * element, wait for its own animation and hide it. StartCutInSeasonEnd joins both kinds, for its
 * coroutine ends by opening the result page. IsPlaying is worked out from what is visible, so no
 * separate flag has to be kept in step.
 */
namespace Qel.Client.App;

/// <summary>The great moments of a season, over the whole page: how it opens, how it ends, and what a day has brought.</summary>
public sealed partial class RivalCutIn : QelBehaviour
{
    private const string Opening = "RivalOpening1";

    /// <summary>One of them plays. Until it is over the player stays.</summary>
    public bool IsPlaying =>
        _seasonStart.CutInSeasonStart.IsShown
        || _seasonEnd.IsShown
        || _seasonResult.Director.SceneObject.IsSelfActive
        || _dailyReward.IsShown;

    public void StartCutInSeasonStart(RivalCutInSeasonStart.InitParam param)
    {
        // The timeline must be in place before Init, which walks the director's tracks to give
        // each member a motion. With no timeline it would find no tracks and change nothing.
        _seasonStart.Director.Timeline = MakeSeasonStart();
        _seasonStart.CutInSeasonStart.Init(param, _seasonStart.Director);
        HideSeasonStartCutIn(false);
    }

    /// <summary>Tells the season's story. Then the timeline that held goes on.</summary>
    public IEnumerator CutInSeasonStart(SkipPlayableBehaviour clip)
    {
        yield return DramaManager.Instance.Play(Opening).WaitForFinished();
        yield return null;
        Connecting.Instance.SetTouchBlock(true, this);
        HeaderManager.Instance.HideInfo();
        (clip.WaitSkip, clip.Skip) = (false, true);
        // One more frame passes after the clip's flags have changed, so whoever waits for this
        // routine goes on in a later frame.
        yield return null;
    }

    /// <summary>
    /// Element and director are switched together. IsPlaying looks at the element alone, so a
    /// director activated by itself would run without counting as playing.
    /// </summary>
    public void HideSeasonStartCutIn(bool hide)
    {
        _seasonStart.CutInSeasonStart.IsShown = !hide;
        _seasonStart.Director.SceneObject.SetActive(!hide);
    }

    public void PauseSeasonStartCutIn() => _seasonStart.Director.Pause();

    public void ResumeSeasonStartCutIn() => _seasonStart.Director.Play();

    public void StartCutInSeasonEnd(InitParamSeasonReward param)
    {
        // The result page is filled while still hidden; EndSeason uncovers it later. Rewards are
        // the rows whose id is the arena and whose Order equals the place exactly: place 3 takes
        // the rows with Order 3, sorted by RewardNumber.
        ShowPlace(_seasonResult.ArenaRank, _seasonResult.ArenaRankSuffix, param.RankOrderArena);
        ShowPlace(_seasonResult.SeasonRank, _seasonResult.SeasonRankSuffix, param.RankOrderSeason);
        Fill(_seasonResult.ArenaItems, from row in MasterdataManager.All<MstRivalRankingRewardRecord>()
                                       where row.Id == (long)param.Arena && row.Order == param.RankOrderArena
                                       orderby row.RewardNumber
                                       select (row.ItemType, row.ItemId, row.ItemVal));
        Fill(_seasonResult.SeasonItems, from row in MasterdataManager.All<MstRivalSeasonRewardRecord>()
                                        where row.Id == (long)param.Arena && row.Order == param.RankOrderSeason
                                        orderby row.RewardNumber
                                        select (row.ItemType, row.ItemId, row.ItemVal));
        _seasonResult.Director.Timeline = MakeSeasonResult();
        StartRoutine(EndSeason());
    }

    /// <summary>
    /// Here IsPlaying looks at the director's scene object and not at Root, the other way round
    /// from the season start, so these two must change together as well.
    /// </summary>
    public void HideSeasonResultCutIn(bool hide)
    {
        _seasonResult.Root.IsShown = !hide;
        _seasonResult.Director.SceneObject.SetActive(!hide);
    }

    public void PauseSeasonResultCutIn() => _seasonResult.Director.Pause();

    public void ResumeSeasonResultCutIn() => _seasonResult.Director.Play();

    public void StartCutInDailyReward(RivalCutInDailyReward.InitParam param)
    {
        // A call that comes while a reward is on screen is dropped together with its param; it is
        // not queued.
        if (!_dailyReward.IsShown)
            StartRoutine(GiveDailyReward(param));
    }

    protected override void OnEnabled()
    {
        _seasonStart.Director.Stopped += OnSeasonStartStopped;
        _seasonResult.Director.Stopped += OnSeasonResultStopped;
    }

    protected override void OnDisabled()
    {
        _seasonStart.Director.Stopped -= OnSeasonStartStopped;
        _seasonResult.Director.Stopped -= OnSeasonResultStopped;
    }

    /// <summary>
    /// A place below 1 means none: 0 gives "-" and clears the suffix, so none is left over from an
    /// earlier showing. Place 2 gives "2" and the suffix for 2.
    /// </summary>
    private static void ShowPlace(Label number, Label suffix, int order) =>
        (number.Text, suffix.Text) = order < 1
            ? ("-", "")
            : (order.ToString(System.Globalization.CultureInfo.InvariantCulture), RivalUtil.GetRankOrderSuffix(order));

    /// <summary>What there is no icon for stays out.</summary>
    private static void Fill(ComItemIcon[] icons, IEnumerable<(int Type, int Id, int Count)> rewards)
    {
        // The query is lazy; the array makes it run once instead of again for each count and
        // index.
        var all = rewards.ToArray();
        icons[0].SceneObject.Parent.IfAlive()?.SetActive(all.Length > 0); // no empty box
        // With five icons and three rewards, icons 0 to 2 are filled and 3 and 4 hidden. With
        // seven rewards the last two are left out.
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].IsShown = i < all.Length;
            if (i < all.Length)
                icons[i].Init((MstItemTypeEnum)all[i].Type, all[i].Id, all[i].Count);
        }
    }

    private void OnSeasonStartStopped(TimelinePlayer player) => HideSeasonStartCutIn(true);

    private void OnSeasonResultStopped(TimelinePlayer player) => HideSeasonResultCutIn(true);

    private IEnumerator EndSeason()
    {
        Audio.Se.Play(Audio.SeConstants.se_cutin_02);
        _seasonEnd.IsShown = true;
        yield return _seasonEnd.AnimCorourine();
        _seasonEnd.IsShown = false;
        // No yield lies between hiding the season end and showing the result, so IsPlaying does
        // not turn false for a frame between the two.
        HideSeasonResultCutIn(false);
    }

    private IEnumerator GiveDailyReward(RivalCutInDailyReward.InitParam param)
    {
        // Cleared before the show and not after it, so the pending rewards are gone even if the
        // routine is cut short. What is shown comes from param.
        DataManager.Instance.RivalDailyRewards = null;
        _dailyReward.IsShown = true;
        Audio.Se.Play(Audio.SeConstants.se_cutin_03);
        yield return _dailyReward.Play(param);
        _dailyReward.IsShown = false;
        // Called only once the element is hidden, when IsPlaying no longer counts the daily
        // reward.
        RivalManager.Instance.EndDailyRewards();
    }

    /// <param name="Arena">Where the season was fought.</param>
    /// <param name="RankOrderArena">The player's place in his group; 0 for none.</param>
    /// <param name="RankOrderSeason">That by the league; 0 for none.</param>
    public readonly record struct InitParamSeasonReward(MstRivalGroupEnum Arena, int RankOrderArena, int RankOrderSeason);
}
