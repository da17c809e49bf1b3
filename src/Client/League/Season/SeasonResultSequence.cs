/*
 * Plays the season result as a chain of coroutine states against one timeline. Init mutes the
 * tracks that aren't needed and starts the director; the point states, the ranking states and
 * NextRanking then follow, each moved on by the one before. They compare the director's time with
 * the stretches in _skips, and a tap noted in _skip lets WaitOut jump to the end of the current
 * one. _isRanking, chosen in Init, decides whether the ranking states run at all. A card pack
 * halts the director until its scene is over.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Tells a season in three parts: points and league, the place in the ranking if that was rewarded, and the season that runs
/// now. One timeline leads through all of it; the states wait for its moments and fill in what it shows.
/// </summary>
public sealed partial class SeasonResultSequence : Component, IStateOwner<SeasonResultSequence.State>
{
    /// <summary>Seconds in which numbers run.</summary>
    private const float CountSeconds = 1;

    /// <summary>Marks rewards that are packs.</summary>
    private const int Pack = (int)MstItemTypeEnum.AUTOCARDPACK;

    /// <summary>
    /// Each State has a coroutine of the same name in this class; keep the two in step when one is
    /// renamed or added.
    /// </summary>
    private readonly StateMachine<State> _stateMachine = new(State.Init);
    /// <summary>
    /// Missing data becomes an empty object or list here, so the states run with zeros and without
    /// rewards.
    /// </summary>
    private readonly MastersRewardDisplayData _mastersRewardDisplayDatas = DataManager.Instance.MastersRewardDisplayDatas ?? new();
    private readonly List<ItemModel> _seasonRewards = DataManager.Instance.SeasonRewards ?? [];
    /// <summary>
    /// Set by OnSkip and cleared only in WaitOut, so a tap is kept until a state comes to wait.
    /// </summary>
    private bool _skip;
    private bool _isRanking;

    public enum State
    {
        Init,
        PointResult,
        PointItem,
        PointCardPack,
        RankingResult,
        RankingItem,
        RankingCardPack,
        NextRanking,
    }

    /// <summary>The stretches in which a tap goes on.</summary>
    public enum SkipState
    {
        /// <summary>
        /// The values are indexes into _skips, so their order must be that of its entries.
        /// </summary>
        PointResult,
        PointItem,
        RankingResult,
        RankingItem,
        NextRanking,
    }

    public void Pause() => _mainPlayerDirector.Speed = 0;

    public void Resume() => _mainPlayerDirector.Speed = 1;

    /// <summary>A tap counts only within a stretch.</summary>
    public void OnSkip() =>
        _skip |= Array.Exists(_skips, skip => skip.Start <= _mainPlayerDirector.Time && _mainPlayerDirector.Time <= skip.Finish);

    protected override void OnCreated() => _stateMachine.SearchAndRegisterRoutine(this);

    protected override void OnUpdate()
    {
        _stateMachine.Update();
        // What follows runs only when the hint has just appeared or gone, so the selection isn't
        // forced in every frame.
        if (_skipButton.IsEnable == _tapToNext.SceneObject.IsSelfActive)
            return;

        _skipButton.SetEnable(_tapToNext.SceneObject.IsSelfActive);
        Selection.Select(_skipButton.SceneObject); // Enter goes on like a tap
    }

    /// <summary>Chooses what the timeline shows.</summary>
    private IEnumerator Init()
    {
        // Rewards decide, not the place: a player with a place but no ranking reward goes from the
        // points straight to NextRanking.
        _isRanking = CountOf(EnumAddType.RankingReward) > 0;
        var (season, ranking) = (_mastersRewardDisplayDatas.SeasonData, _mastersRewardDisplayDatas.RankingData);
        // This sweep must come before the calls below. It unmutes the ranking tracks as a group,
        // and ShowHighScore and MuteSounds then mute single ones among them again.
        var ofRanking = _mainPlayerDirector.Timeline!.Outputs // set by the layout
            .Where(track => track.Name.Contains("SeasonEnd_Rank", StringComparison.Ordinal));
        foreach (var track in ofRanking)
            track.IsMuted = !_isRanking;
        // Just one of these two tracks is heard or seen, depending on whether the ranking follows.
        _mainPlayerDirector.SetMute("SeasonEnd_Point04", !_isRanking);
        _mainPlayerDirector.SetMute("SeasonEnd_Point04_NoRank", _isRanking);
        _rankingBase.IsShown = _isRanking;
        ShowHighScore("SeasonEnd_Point_HighScore", _pointHighScore, season?.IsHighScore == true);
        ShowHighScore("SeasonEnd_Rank_HighScore", _rankingHighScore, _isRanking && ranking?.IsHighScore == true);
        SetTitle(_seasonRewards.Find(reward => reward is { Tag: EnumAddType.RankingReward, ItemType: MstItemTypeEnum.ACHIEVE }));
        MuteSounds("SeasonEnd_Point03_Item_Audio_", _pointRewardList.Length, CountOf(EnumAddType.SeasonReward));
        MuteSounds("SeasonEnd_Rank03_Item_Audio_", _rankingRewardList.Length, CountOf(EnumAddType.RankingReward));
        // The timeline starts only after the mutes and the stars' motion are set.
        _mainPlayerDirector.Play();
        _stateMachine.Next(State.PointResult);
        yield break;
    }

    /// <summary>Titles that were won before have stars.</summary>
    private void SetTitle(ItemModel? reward)
    {
        // Without a title among the rewards the lookup uses id 0; if it yields no record, the
        // three tracks are muted and nothing else is prepared.
        var title = MasterdataManager.Get<MstAchieveRecord>(reward?.ItemId ?? 0);
        foreach (var track in new[] { "Home_Achieve", "Home_Achieve_Animator", Stars })
            _mainPlayerDirector.SetMute(track, title is null);
        if (title is null)
            return;

        _achieveGet.Init(title);
        // The count is taken to include this win: 3 gives 2 earlier wins, while 1, or no entry at
        // all, gives 0.
        var again = (DataManager.Instance.User?.Titles?.FirstOrDefault(own => own.TitleId == title.Id)?.Count ?? 1) - 1;
        // set by the layout
        var clip = _mainPlayerDirector.Timeline!.Outputs.First(track => track.Name == Stars).Clips.OfType<AnimationClip>()
            .First(clip => clip.Name == FirstStars);
        // The layout's clip is only a slot whose motion is exchanged for the stars that fit; if
        // there is no motion for that number, it shows nothing.
        clip.Motion = _achieveGet.GetAnimationClip(again) ?? Motions.Hidden;
    }

    private IEnumerator PointResult()
    {
        var season = _mastersRewardDisplayDatas.SeasonData;
        // Stands until Count begins, which first waits for its moment.
        _pointText.Text = "0";
        SetTitle(_mastersRewardDisplayDatas.SeasonId, _pointTitle);
        var league = LeagueDialogRankDown.CalcLeagueParam(season?.LastLeagueId ?? 0);
        LeagueDialogRankDown.SetLeagueEmblem(_pointEmblem, league.MstLeagueIDRecord);
        LeagueDialogRankDown.SetLeagueEmblemBase(_pointEmblemBase, league.MstLeagueRecord);
        SetReward(EnumAddType.SeasonReward, _pointRewardList, _pointItems);
        yield return Count(PointHighScore, 0, (int)(season?.LastLeaguePoint ?? 0), points => _pointText.Text = Write(points));
        // Count doesn't look at _skip, so a tap while the number runs takes effect here, after the
        // final value is shown.
        yield return WaitOut(SkipState.PointResult);
        _stateMachine.Next(State.PointItem);
    }

    private IEnumerator PointItem()
    {
        yield return WaitOut(SkipState.PointItem);
        if (TakePack(EnumAddType.SeasonRewardCardPack, PointPack))
            _stateMachine.Next(State.PointCardPack);
        else
            LeavePoints();
    }

    private IEnumerator PointCardPack()
    {
        yield return OpenPack();
        LeavePoints();
    }

    private IEnumerator RankingResult()
    {
        // Leaves out brackets without a proper beginning or end, as they would spoil the starting
        // number.
        var brackets = MasterdataManager.Get<MstLeagueRankingRecord>().FindBySeasonId(_mastersRewardDisplayDatas.SeasonId)
            .Where(bracket => bracket is { OrderFrom: >= 1, OrderTo: > 0 }).ToArray();
        var last = (int)(_mastersRewardDisplayDatas.RankingData?.LastOrder ?? 0);
        // The number starts at the worst rewarded place: with brackets 1 to 10 and 11 to 100,
        // place 37 is reached from 100 downwards. Without brackets it starts at the player's own
        // place and stands still.
        var first = brackets.Select(bracket => Math.Max(bracket.OrderFrom, bracket.OrderTo)).DefaultIfEmpty(last).Max();
        SetRainkingOrder(first);
        SetTitle(_mastersRewardDisplayDatas.SeasonId, _rankingTitle);
        SetReward(EnumAddType.RankingReward, _rankingRewardList, _rankingItems);
        yield return Count(RankingHighScore, first, last, SetRainkingOrder);
        yield return WaitOut(SkipState.RankingResult);
        _stateMachine.Next(State.RankingItem);
    }

    private IEnumerator RankingItem()
    {
        yield return WaitOut(SkipState.RankingItem);
        _stateMachine.Next(TakePack(EnumAddType.RankingRewardCardPack, RankingPack) ? State.RankingCardPack : State.NextRanking);
    }

    private IEnumerator RankingCardPack()
    {
        yield return OpenPack();
        _stateMachine.Next(State.NextRanking);
    }

    private IEnumerator NextRanking()
    {
        // The points panel has stayed up until now, also through the ranking, and makes way for
        // the season that runs now.
        _pointBase.IsShown = false;
        var player = UserDataSingleton.Instance.userData;
        SetTitle(OptionDialogRanking.GetCurrentSeasonId(), _nextTitle);
        LeagueDialogRankDown.SetLeagueEmblem(_nextEmblem, LeagueDialogRankDown.CalcLeagueParam(player.LeagueId).MstLeagueIDRecord);
        _nextText.Text = Write(player.Point);
        yield return WaitOut(SkipState.NextRanking);
        // A tap ends only the stretch; Finish is still held back until the timeline is through. No
        // state follows this one.
        yield return _mainPlayerDirector.WaitForFinished();
        SeasonResultManager.Instance.Finish = true;
    }

    /// <summary>The pack that the points have brought.</summary>
    private long? PointPack => MasterdataManager.All<MstLeagueSeasonRewardRecord>()
        .FirstOrDefault(reward => reward.Id == _mastersRewardDisplayDatas.SeasonId
            && reward.LeagueId == _mastersRewardDisplayDatas.SeasonData?.LastLeagueId
            && reward.Type == Pack)?.ItemId;

    /// <summary>The pack that the place in the ranking has brought.</summary>
    private long? RankingPack
    {
        get
        {
            var order = _mastersRewardDisplayDatas.RankingData?.LastOrder ?? 0;
            // Both ends belong to a bracket, so place 10 still falls into 1 to 10.
            var bracket = MasterdataManager.Get<MstLeagueRankingRecord>().FindBySeasonId(_mastersRewardDisplayDatas.SeasonId)
                .FirstOrDefault(bracket => bracket.OrderFrom <= order && order <= bracket.OrderTo);
            // Without a bracket the id is compared with null, which no record matches, and the
            // result is null.
            return MasterdataManager.All<MstLeagueRankingRewardRecord>()
                .FirstOrDefault(reward => reward.Id == bracket?.Id && reward.Type == Pack)?.ItemId;
        }
    }

    /// <summary>
    /// Groups thousands the same way in every culture: 12500 gives 12,500. It also writes the
    /// numbers in track names, which are small enough to stay plain digits.
    /// </summary>
    private static string Write(long number) => number.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>Has cards ready to be shown, if there are any.</summary>
    private bool TakePack(EnumAddType addType, long? packId)
    {
        var cards = _seasonRewards.Where(reward => reward.Tag == addType).ToArray();
        // Assigned even when empty, so the cards of the points' pack don't linger when the ranking
        // has none.
        CardPackOpenManager.Instance.Items = cards;
        if (cards.Length > 0 && packId is { } pack)
            CardPackOpenManager.Instance.SetBox(pack);
        // The cards alone decide whether the pack scene is played; a missing pack id only leaves
        // the box unset.
        return cards.Length > 0;
    }

    /// <summary>The season waits, unseen.</summary>
    private IEnumerator OpenPack()
    {
        // The director has to stand still first, or the season would run on behind the pack.
        Pause();
        // Started beside this routine because PlayScene holds it until the pack is done, and the
        // canvas must go in the meantime.
        StartRoutine(MakeRoomForPack());
        yield return CardPackOpenManager.Instance.PlayScene();
        // Visible again before time moves, so nothing of the timeline is lost.
        _canvas.Enabled = true;
        Resume();
    }

    /// <summary>Home must not be seen between the two, and for its first frame the pack's scene is empty.</summary>
    private IEnumerator MakeRoomForPack()
    {
        yield return Wait.Until(() => Scenes.Active.Name == CardPackOpenManager.SceneName);
        _canvas.Enabled = false;
    }

    private void LeavePoints()
    {
        // Jumps over the ranking's stretches. Without this, NextRanking would sit through their
        // time although their tracks are muted. With a ranking the timeline simply runs on.
        if (!_isRanking)
            _mainPlayerDirector.Time = _skips[(int)SkipState.NextRanking].Start;
        _stateMachine.Next(_isRanking ? State.RankingResult : State.NextRanking);
    }

    private int CountOf(EnumAddType tag) => _seasonRewards.Count(reward => reward.Tag == tag);

    private void ShowHighScore(string track, Element mark, bool isShown)
    {
        // Picture, sound and mark are switched together; the sound's track has the same name with
        // _Audio at its end.
        _mainPlayerDirector.SetMute(track, !isShown);
        _mainPlayerDirector.SetMute(track + "_Audio", !isShown);
        mark.IsShown = isShown;
    }

    private void MuteSounds(string tracks, int places, int rewards)
    {
        // Tracks count from 0 here: with 5 places and 2 rewards, 0 and 1 sound while 2, 3 and 4
        // are muted.
        for (var place = 0; place < places; place++)
            _mainPlayerDirector.SetMute(tracks + Write(place), place >= rewards);
    }

    /// <summary>Names of seasons may have marks around a part that gets a size of its own.</summary>
    private static void SetTitle(long seasonID, Label text)
    {
        // A season without a record or name leaves the label as it is. The marks are replaced one
        // by one rather than formatted, so a name without them is fine too.
        if (MasterdataManager.Get<MstLeagueSeasonBaseRecord>(seasonID)?.Name is { } name)
        {
            text.Text = name.Replace("{0}", $"<size={TitleFontSize}>", StringComparison.Ordinal)
                .Replace("{1}", "</size>", StringComparison.Ordinal);
        }
    }

    private void SetReward(EnumAddType addType, LeagueInfoItem[] rewardList, TimelinePlayer timeline)
    {
        var rewards = _seasonRewards.Where(reward => reward.Tag == addType).ToArray();
        // Runs over the places, not the rewards: spare places are hidden, and rewards beyond the
        // last place aren't shown.
        for (var place = 0; place < rewardList.Length; place++)
        {
            var isUsed = place < rewards.Length;
            rewardList[place].IsShown = isUsed;
            // Unlike the sounds, these tracks count from 1, so the first place is Item01.
            timeline.SetMute("Item0" + Write(place + 1), !isUsed);
            if (isUsed)
                rewardList[place].Init(rewards[place].ItemType, rewards[place].ItemId, (int)rewards[place].ItemCount);
        }
    }

    /// <summary>One display for each number of digits.</summary>
    private void SetRainkingOrder(int num)
    {
        for (var digits = 0; digits < _rankingOrderList.Length; digits++)
        {
            foreach (var display in new[] { _rankingOrderList[digits], _rankingOrderEffectList[digits] })
            {
                // 7 uses the first display, 42 the second, and 100 or more the third. A count from
                // 100 to 37 therefore changes displays at 99. The effect list needs at least as
                // many entries as the other.
                display.IsShown = digits == num switch { < 10 => 0, < 100 => 1, _ => 2 };
                display.Show(num);
            }
        }
    }

    /// <summary>Lets a number run so that it arrives at a moment of the timeline.</summary>
    private IEnumerator Count(float moment, int from, int to, Action<int> show)
    {
        // With the moment at 4 and the time at 1.5 it waits 1.5 seconds, runs from 3 to 4 and
        // arrives on time. If the moment is too close or past, the count begins at once.
        yield return Wait.Seconds(Math.Max(0, moment - CountSeconds - (float)_mainPlayerDirector.Time));
        var sound = Audio.Se.Play(Audio.SeConstants.se_count_exp);
        try
        {
            for (var seconds = 0f; seconds < CountSeconds; seconds += Time.Delta)
            {
                // The step is cut towards zero and works in both directions: from 100 to 37, an
                // eased half gives -31 and shows 69.
                show(from + (int)((to - from) * Ease.Out(seconds / CountSeconds)));
                yield return null;
            }
        }
        finally
        {
            sound?.Stop(); // also when the scene ends meanwhile
        }

        // The loop ends before the eased share is sure to be 1, so the exact value is set here.
        show(to);
    }

    /// <summary>Waits for the end of a stretch, or for a tap in it, which jumps there.</summary>
    private IEnumerator WaitOut(SkipState state)
    {
        var finish = _skips[(int)state].Finish;
        // If the time is already past the end, this returns at once and leaves _skip untouched.
        while (_mainPlayerDirector.Time < finish)
        {
            // Jump and reset belong together: one tap ends one stretch and isn't carried into the
            // next.
            if (_skip)
            {
                (_mainPlayerDirector.Time, _skip) = (finish, false);
                yield break;
            }

            yield return null;
        }
    }
}
