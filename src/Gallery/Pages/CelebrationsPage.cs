/*
 * Plays the rank-up and season-end shows on top of a stadium page. Each builder yields the whole
 * stadium first, because that makes the user and display data which the shows then change. The
 * input of a show goes into DataManager, which is shared. A rank-up is driven by RankUpShow in an
 * endless loop, while the season's end is left to SeasonResultSequence.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What home plays over its stadium when something great has happened.</summary>
internal static class CelebrationsPage
{
    /// <summary>
    /// Makes a new list at each read. The scenes are built only when a page's function is called
    /// and its result enumerated.
    /// </summary>
    public static IEnumerable<Page> All =>
    [
        new("RankUp", () => BuildRankUp(3, isFirst: false)),
        new("RankUpMushroom", () => BuildRankUp(5, isFirst: true)),
        new("RankUpHoney", () => BuildRankUp(9, isFirst: true)),
        new("RankUpStar", () => BuildRankUp(13, isFirst: true)),
        new("SeasonEnd", () => BuildSeasonEnd(isRanked: true)),
        new("SeasonEndUnranked", () => BuildSeasonEnd(isRanked: false)),
    ];

    /// <summary>
    /// The stadium is that of the league before, from which the player rises: for league 3 it is
    /// built with 2. The league must therefore have one below it.
    /// </summary>
    private static IEnumerable<SceneObject> BuildRankUp(int league, bool isFirst)
    {
        foreach (var part in StadiumPage.Build(league - 1))
            yield return part;
        yield return new SpecialPerformanceManager().SceneObject;
        yield return new RankUpShow(league, isFirst).SceneObject;
    }

    /// <summary>
    /// An unranked season differs in two places, which must agree: there is no ranking data and
    /// there are no ranking rewards.
    /// </summary>
    private static IEnumerable<SceneObject> BuildSeasonEnd(bool isRanked)
    {
        foreach (var part in StadiumPage.Build(7))
            yield return part;
        // Has to stay below the loop, since the user exists only once the stadium has been
        // enumerated.
        DataManager.Instance.User!.DisplayData!.Point = 820; // the page has made both
        // Ranking data of null stands for a player without a rank.
        DataManager.Instance.MastersRewardDisplayDatas = new()
        {
            SeasonId = 1,
            SeasonData = new() { LastLeagueId = 7, LastLeaguePoint = 1285, IsHighScore = true },
            RankingData = isRanked ? new() { LastOrder = 34, IsHighScore = true } : null,
        };
        // The spread adds two more rewards for a ranked player, and nothing otherwise.
        DataManager.Instance.SeasonRewards =
        [
            Reward(MstItemEnum.FREEGOLD, 500, EnumAddType.SeasonReward),
            Reward(MstItemEnum.FREECRYSTAL, 30, EnumAddType.SeasonReward),
            .. isRanked ? RankingRewards() : [],
        ];
        yield return new SeasonResultSequence().SceneObject;
    }

    /// <summary>The title of the first fifty.</summary>
    private const int FirstFifty = 61;

    /// <summary>
    /// The title is given as an item of type ACHIEVE, whose id is that of the title.
    /// </summary>
    private static ItemModel[] RankingRewards() =>
    [
        Reward(MstItemEnum.FREECRYSTAL, 100, EnumAddType.RankingReward),
        new()
        {
            ItemType = MstItemTypeEnum.ACHIEVE, ItemId = FirstFifty, ItemCount = 1, Tag = EnumAddType.RankingReward,
        },
    ];

    private static ItemModel Reward(MstItemEnum item, int count, EnumAddType tag) =>
        new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)item, ItemCount = count, Tag = tag };

    /// <summary>Begins again when it is over.</summary>
    private sealed class RankUpShow(int league, bool isFirst) : Component
    {
        /// <summary>
        /// Made along with the component, but put under its object only in OnCreated, when that
        /// object can be used.
        /// </summary>
        private readonly TimelinePlayer _player = RankUpTimeline.Create();

        protected override void OnCreated()
        {
            _player.SceneObject.SetParent(SceneObject);
            // The rank-up timeline is the fourth entry, at index 3, and the three empty ones
            // before it only keep that position. Removing one would shift it.
            SceneObject.Add(new TimeLineManager { PlayableSequence = [new(), new(), new(), _player] });
        }

        protected override void OnStart() => StartRoutine(Play());

        /// <summary>
        /// Both values are set again in each round, so every repeat starts alike, whatever the show
        /// has done to them.
        /// </summary>
        private System.Collections.IEnumerator Play()
        {
            while (true)
            {
                DataManager.Instance.RankIsFirstReach = isFirst;
                DataManager.Instance.User!.DisplayData!.LeagueId = league; // the page has made both
                // The second argument grows by 200 a league: 400 for league 3, 2400 for league 13.
                // The loop goes on only when the show has ended.
                yield return SceneObject.Get<TimeLineManager>()!.PlaySpecialPerformance(league, (league - 1) * 200);
                yield return Wait.Seconds(1);
            }
        }
    }
}
