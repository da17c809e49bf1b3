/*
 * Lists pages that show the result screen for wins, losses, draws, an error and the special battle
 * modes. Each entry holds a lambda, so its ResultDebug is made only when the page is built, out of
 * the player, item and mastery samples in the fields. Build then starts the toolkit, sets the
 * user's card packs and hands the settings to ResultScene, whose objects follow the same field and
 * towers each time.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>The result screen as each kind of battle ends with it.</summary>
internal static class ResultPages
{
    private static readonly DebugResultUserData _hina = new()
    {
        UserName = "ヒナ", LeagueId = 7, TeamName = "もりの子", BreakTowerCount = 2, WinCount = 3,
    };
    /// <summary>
    /// The enemy on every page, so a change here shows on all of them. Its one tower makes the
    /// score 2 to 1 against _hina, and level in ResultDraw and ResultBetTie, where it also stands
    /// in the player's place.
    /// </summary>
    private static readonly DebugResultUserData _bear = new() { UserName = "もりのクマ", LeagueId = 6, TeamName = "", BreakTowerCount = 1 };
    /// <summary>
    /// The same player as _hina, but with BreakTowerCount and WinCount left unset.
    /// </summary>
    private static readonly DebugResultUserData _loser = new() { UserName = "ヒナ", LeagueId = 7, TeamName = "もりの子" };
    /// <summary>
    /// ItemId goes with ItemType: the two ITEM samples below cast theirs from MstItemEnum, which
    /// does not apply to a CARDPACK.
    /// </summary>
    private static readonly DebugItemModel _pack = new() { ItemType = MstItemTypeEnum.CARDPACK, ItemId = 1, ItemCount = 1 };
    private static readonly DebugItemModel _gold = new()
    {
        ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.GOLD, ItemCount = 50,
    };
    private static readonly DebugItemModel _ticket = new()
    {
        ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.BETTICKET, ItemCount = 1,
    };

    private static readonly DebugMasteryResultData _mastery = new()
    {
        CardId = MstCardEnum.KNIGHTWHITE, CurrentLevel = 2, NextLevel = 3, CurrentPoint = 4, NextPoint = 1, Get = 2, IsBonus = true,
    };

    /// <summary>
    /// Differs from leaving DebugMasteryResultData out, as ResultError and ResultRoom do: there
    /// ResultScene gets whatever default ResultDebug has.
    /// </summary>
    private static readonly DebugMasteryResultData _noMastery = new() { IsLimit = true, RemainingNum = 0 };

    /// <summary>
    /// The list is made once, but its lambdas run at each build, so a page gets new settings around
    /// the same samples. An entry without DebugBattleType or DebugGameMode keeps the default of
    /// ResultDebug. A new case needs only a new entry, unless the user's own data must differ, as
    /// with the packs of ResultFull.
    /// </summary>
    public static IReadOnlyList<Page> All { get; } =
    [
        new("ResultWin", () => Build(new()
        {
            DebugPlayerData = _hina, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.KNIGHTWHITE, DebugMasteryResultData = _mastery,
            DebugLeagueResultData = new()
            {
                BasePoint = 24, FirstTowerBreakPoint = 5, WinSteakPoint = 3, IsGoldBoost = true, RemainingGold = 300, WinGoldPerDay = 500,
                DebugItemModels = [_pack, _gold],
            },
        })),
        new("ResultUsual", () => Build(new()
        {
            DebugPlayerData = _hina, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.MOUSE, DebugMasteryResultData = _mastery,
            DebugLeagueResultData = new() { BasePoint = 30, DebugItemModels = [_gold, _pack] },
        })),
        new("ResultFull", () => Build(new()
        {
            DebugPlayerData = _hina, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.ALICE, DebugMasteryResultData = _noMastery,
            DebugLeagueResultData = new() { BasePoint = 30, DebugItemModels = [_gold] },
        }, packs: 5)),
        new("ResultLose", () => Build(new()
        {
            DebugPlayerData = _loser, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.WOLFPOP, DebugMasteryResultData = _noMastery,
            DebugLeagueResultData = new() { BasePoint = -14, IsLoseBonus = true, RemainingPack = 7, DebugItemModels = [_pack] },
        })),
        new("ResultDraw", () => Build(new()
        {
            DebugPlayerData = _bear, DebugEnemyData = _bear, DebugMvpCardId = 0, DebugMasteryResultData = _noMastery,
        })),
        new("ResultError", () => Build(new()
        {
            DebugPlayerData = _loser, DebugEnemyData = _bear,
            DebugResultError = new() { IsError = true }, DebugMvpCardId = MstCardEnum.ALICE,
        })),
        new("ResultRoom", () => Build(new()
        {
            DebugBattleType = BattleType.Room,
            DebugPlayerData = _loser, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.MOUSE,
        })),
        new("ResultRival", () => Build(new()
        {
            DebugBattleType = BattleType.Rival, DebugPlayerData = _hina, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.GRYPHON,
            DebugRivalLeagueResultData = new() { BasePoint = 1200, FirstTowerBreakPoint = 300, TimePoint = 145 },
        })),
        new("ResultRaid", () => Build(new()
        {
            DebugBattleType = BattleType.Toubatsu, DebugPlayerData = _hina, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.TRUMPARC,
            DebugRaidPointData = new() { BasePt = 100, BonusTowerBreakPt = 40, BonusTowerDefensePt = 20, BonusTimePt = 15 },
            DebugLeagueResultData = new() { DebugItemModels = [_gold, _pack] },
        })),
        new("ResultTriArena", () => Build(new()
        {
            DebugBattleType = BattleType.TriArena, DebugPlayerData = _hina, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.TRUMPSWORD,
            DebugTriArenaResult = new() { Day = 2, LastWinStreak = 2, LastHighScore = 2 },
        })),
        new("ResultTriArenaLose", () => Build(new()
        {
            DebugBattleType = BattleType.TriArena, DebugPlayerData = _loser, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.WOLFPOP,
            DebugTriArenaResult = new() { Day = 3, IsRetry = true, LastWinStreak = 2, LastHighScore = 2 },
        })),
        new("ResultBetTie", () => Build(new()
        {
            DebugGameMode = GAME_MODE.Watching, DebugPlayerData = _bear, DebugEnemyData = _bear, DebugMvpCardId = 0,
            DebugBetResult = new() { IsBet = true, DebugItemModels = [_ticket] },
        })),
        new("ResultBet", () => Build(new()
        {
            DebugGameMode = GAME_MODE.Watching, DebugIsSupport = true,
            DebugPlayerData = _hina, DebugEnemyData = _bear, DebugMvpCardId = MstCardEnum.HOUSEMOUSE,
            DebugBetResult = new() { IsBet = true, BetTeamType = TeamType.TType_Visitor, DebugItemModels = [_gold, _gold] },
            DebugLeagueResultData = new() { DebugItemModels = [_gold] },
        })),
    ];

    /// <param name="settings">The battle.</param>
    /// <param name="packs">So many wait to be opened.</param>
    private static IEnumerable<SceneObject> Build(ResultDebug settings, int packs = 0)
    {
        // Must come before the user is touched and the field is built. The ! on the next line
        // checks nothing: if User were still null there, the assignment would throw.
        Toolkit.Start();
        // Replaces the packs and does not add to them, so those of ResultFull are not carried into
        // a page built later. With packs: 5 the slots are 0 to 4; the default of 0 gives an empty
        // collection.
        DataManager.Instance.User!.CardPacks = [.. Enumerable.Range(0, packs).Select(slot => new CardPackDataModel { SlotId = slot })];
        DataManager.Instance.InitSettingId();
        return [.. Field.Build(), .. Field.Towers(), .. ResultScene.Build(settings)];
    }
}
