/*
 * Converts the debug settings into the data that the result panels take, mostly by copying fields
 * under other names. A few values are worked out on the way: win streaks from the outcome, team
 * ids from the team's name, and the kind of mastery reward from its count. The methods change no
 * state; the playing half of the class calls them while it puts a result together.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>Turns settings into what a server would have answered.</summary>
public sealed partial class ResultDebug
{
    public static ResultMastery.Data ConvertMasteryData(DebugMasteryResultData value)
    {
        var card = new ResultMastery.Data.Card(
            (long)value.CardId, value.CurrentLevel, value.NextLevel, value.CurrentPoint, value.NextPoint);
        // The settings describe one card, which is repeated to fill eight places, so all eight
        // show the same levels and points.
        return new([.. Enumerable.Repeat(card, 8)], value.RemainingNum, value.IsLimit, value.IsBonus);
    }

    /// <summary>Copies of the card, or an item where there are none.</summary>
    public static ItemModel ConvertMasteryRewardData(DebugMasteryResultData value) => value.Get < 1
        ? new() { Tag = EnumAddType.MasteryBonus, ItemType = value.ItemType, ItemId = (int)value.ItemId, ItemCount = value.ItemCount }
        : new() { Tag = EnumAddType.MasteryBonus, ItemType = MstItemTypeEnum.CARD, ItemId = (int)value.CardId, ItemCount = value.Get };

    public static ResultTriArena.Data ConvertResultTriArenaData(DebugTriArenaResult value, WinState battleResult)
    {
        // A win adds one to both, so 1 and 1 become 2 and 2. A loss brings the streak to 0 and
        // keeps the best, and a draw changes neither.
        var (streak, best) = battleResult switch
        {
            WinState.Win => (value.LastWinStreak + 1, value.LastHighScore + 1),
            WinState.Lose => (0, value.LastHighScore),
            _ => (value.LastWinStreak, value.LastHighScore),
        };
        // Each old value stands before its new one and all go by position, so swapping two of the
        // numbers would still compile. A negative day becomes 0.
        return new(Math.Max(value.Day, 0), value.IsRetry, value.LastWinStreak, streak, value.LastHighScore, best);
    }

    /// <summary>
    /// The record looks up the daily limit in the master data while it is being made, so that data
    /// has to be loaded by then.
    /// </summary>
    public static ResultError.Data ConvertResultErrorData(DebugResultError value) => new(value.IsError, value.Count);

    /// <summary>
    /// The caller gives the colour, because the sides may be turned round. A team counts as there
    /// only if it has a name: team and emblem then get id 1, otherwise 0.
    /// </summary>
    private static ResultUserData ConvertUserData(DebugResultUserData value, ResultUserData.ColorType type) => new()
    {
        Type = type, BreakTowerCount = value.BreakTowerCount, WinCount = value.WinCount,
        UserData = new()
        {
            DisplayData = new()
            {
                Level = 1, LeagueId = value.LeagueId, Point = value.LeaguePoint,
                UserName = value.UserName, IconId = value.IconId, TitleId = value.TitleId,
                TeamName = value.TeamName, TeamId = value.TeamName.IsNullOrEmpty() ? 0 : 1,
                TeamEmblemId = value.TeamName.IsNullOrEmpty() ? 0 : 1,
            },
        },
    };

    /// <summary>
    /// Can't be static, since the new league comes from the player's own settings and not from
    /// value.
    /// </summary>
    private LeagueResultData ConvertLeagueResultData(DebugLeagueResultData value) => new()
    {
        NewLeagueId = (int)DebugPlayerData.LeagueId,
        BasePoint = value.BasePoint, TowerBreakPoint = value.TowerBreakPoint, FirstTowerBreakPoint = value.FirstTowerBreakPoint,
        MinionRushPoint = value.MinionRushPoint, DrawBreakPoint = value.DrawBreakPoint, WinSteakPoint = value.WinSteakPoint,
    };

    private static RivalScoreDetail ConvertRivalScoreDetail(DebugRivalLeagueResultData value) => new()
    {
        BaseScore = value.BasePoint, FirstTowerScore = value.FirstTowerBreakPoint, TimeScore = value.TimePoint,
    };

    /// <summary>
    /// BasePt goes in as WinPt whatever the outcome was.
    /// </summary>
    private static SubjugationResultPointData ConvertRaidResultPointData(DebugRaidPointData value) => new()
    {
        WinPt = value.BasePt, BonusTowerBreakPt = value.BonusTowerBreakPt,
        BonusTowerDefensePt = value.BonusTowerDefensePt, BonusTimePt = value.BonusTimePt,
    };

    /// <summary>
    /// Only the caller knows where the item comes from, so it passes the tag: BattleReward,
    /// SupportReward or BetCoin.
    /// </summary>
    private static ItemModel ConvertItemModel(DebugItemModel value, EnumAddType addType) => new()
    {
        ItemType = value.ItemType, ItemId = value.ItemId, ItemCount = value.ItemCount, Tag = addType,
    };
}
