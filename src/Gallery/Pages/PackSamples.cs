using Qel.Client;
using Qel.Client.App;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>Card packs in every state.</summary>
internal static class PackSamples
{
    /// <summary>One that is ready, one on its way, and others that wait; a place stays free.</summary>
    public static CardPackDataModel[] Slots =>
    [
        Make(0, 3, EnumCardPackState.Opening, 180, 0),
        Make(1, 4, EnumCardPackState.Opening, 480, 102),
        Make(2, 6, EnumCardPackState.Unopened, 15),
        Make(3, 8, EnumCardPackState.Unopened, 1440, boosted: 720),
    ];

    private static ItemDataModel[] Keys =>
    [
        new() { ItemId = (int)MstItemEnum.OPENTICKET, ItemCount = 2 },
        new() { ItemId = (int)MstItemEnum.OPENTICKET_SILVER, ItemCount = 100 },
        new() { ItemId = (int)MstItemEnum.FREECRYSTAL, ItemCount = 30 },
        new() { ItemId = (int)MstItemEnum.BETTICKET, ItemCount = 103 },
    ];

    /// <summary>The player becomes the one who plays, and has packs, keys and two wins.</summary>
    /// <param name="player">Somebody new.</param>
    /// <param name="left">Packs for three wins that he can still get that day.</param>
    public static void Give(UserData player, int left = 2)
    {
        (player.CardPacks, player.Items, player.SavingTime) = (Slots, Keys, new() { Id = 1, Count = 4 });
        DataManager.Instance.User = player;
        DataManager.Instance.MastersThreeBonusData = new() { CardPackId = 1, BattleCount = 2, GettableCount = left };
    }

    /// <summary>What a pack holds.</summary>
    public static CardPackMstData Describe(long pack, long minutes = 0) => new()
    {
        PackId = pack, LeagueId = 5, SettingOpenMinutes = minutes,
        InnerItems =
        [
            new() { ItemId = (long)MstItemEnum.GOLD, MinCount = 120, MaxCount = 180 },
            new() { ItemId = (long)MstItemEnum.TOWERSTONE, MinCount = 2, MaxCount = 2 },
        ],
        LotteryRarityCardCount = [.. Enumerable.Range(1, 4)
            .Select(rarity => new LotteryRarityCardCount { Rarity = rarity, Min = 12 / rarity, Max = 16 / rarity })],
        ChoiceCardCounts = [new() { Rarity = 3, Count = 3 }, new() { Rarity = 4, Count = 1 }],
    };

    private static CardPackDataModel Make(
        int slot, long pack, EnumCardPackState state, long minutes, int left = 0, int boosted = -1) => new()
        {
            SlotId = slot, State = state, OpenMinutes = boosted,
            CanOpenDatetime = TimeUtil.ServerTime.AddMinutes(left),
            MstData = Describe(pack, minutes),
        };
}
