using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>The result screen as each kind of battle ends with it.</summary>
internal static class ResultPages
{
    private static readonly DebugLeagueResultData _league = new()
    {
        BasePoint = 24, FirstTowerBreakPoint = 5, WinSteakPoint = 3, IsGoldBoost = true, RemainingGold = 300, WinGoldPerDay = 500,
        DebugItemModels =
        [
            new() { ItemType = MstItemTypeEnum.CARDPACK, ItemId = 1, ItemCount = 1 },
            new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.GOLD, ItemCount = 50 },
        ],
    };

    public static IReadOnlyList<Page> All { get; } =
    [
        new("ResultWin", () => Build(new() { DebugPlayerData = Hina(2, wins: 3), DebugEnemyData = Bear(1), DebugLeagueResultData = _league, DebugMvpCardId = MstCardEnum.KNIGHTWHITE })),
        new("ResultLose", () => Build(new() { DebugPlayerData = Hina(0), DebugEnemyData = Bear(2), DebugLeagueResultData = new() { BasePoint = -14 }, DebugMvpCardId = MstCardEnum.WOLFPOP })),
        new("ResultDraw", () => Build(new() { DebugPlayerData = Hina(1), DebugEnemyData = Bear(1), DebugMvpCardId = 0 })),
    ];

    /// <summary>By itself each stands for a league battle against a person.</summary>
    private static IEnumerable<SceneObject> Build(ResultDebug settings)
    {
        Toolkit.Start();
        DataManager.Instance.InitSettingId();
        return [.. Field.Build(), .. Field.Towers(), .. ResultScene.Build(settings)];
    }

    private static DebugResultUserData Hina(int towers, int wins = 0) => new()
    {
        UserName = "ヒナ", LeagueId = 3, TeamName = "もりの子", BreakTowerCount = towers, WinCount = wins,
    };

    private static DebugResultUserData Bear(int towers) => new() { UserName = "もりのクマ", LeagueId = 3, TeamName = "", BreakTowerCount = towers };
}
