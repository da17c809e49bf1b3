using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Gives players what a league battle brings besides points.</summary>
internal static class BattleRewards
{
    private const int PackSlots = 5;

    /// <summary>Wins pay gold up to the day's limit, and a pack while there is room for one.</summary>
    public static List<ItemModel> OfBattle(Season season, UserData user, PlayerState state)
    {
        var (battle, today, given) = (state.LastBattle!, state.TodayOf(season), new List<ItemModel>()); // the one that is booked
        if (season.BattleReward is not { } reward)
            return given;

        var gold = battle.Result == WinState.Win ? Math.Min(reward.WinGold, reward.WinGoldPerDay - today.Gold) : 0;
        if (gold > 0)
        {
            today.Gold += gold;
            given.Add(Items.Give(user, MstItemEnum.FREEGOLD, gold, EnumAddType.BattleReward));
        }

        var packs = season.PacksFor(battle.Result);
        if (packs.Length > 0 && GivePack(user, packs[(int)(battle.BattleId % packs.Length)]) is { } pack)
            given.Add(pack);
        return given;
    }

    /// <summary>What two leagues and those between them bring when they are reached for the first time.</summary>
    public static ItemModel[] OfLeagues(Season season, UserData user, long first, long last) =>
    [
        .. from reward in season.Rows<MstLeagueReachRewardRecord>()
           where reward.LeagueId >= first && reward.LeagueId <= last && reward.Type == (int)MstItemTypeEnum.ITEM
           select Items.Give(user, (MstItemEnum)reward.ItemId, reward.Val, EnumAddType.LeagueReach),
    ];

    /// <summary>How much gold wins can still bring today.</summary>
    public static MastersRewardGoldInfo? GoldOf(Season season, PlayerState state)
    {
        if (season.BattleReward is not { } reward)
            return null;

        var rest = Math.Max(0, reward.WinGoldPerDay - state.TodayOf(season).Gold);
        return new() { AlreadyLimit = rest == 0, RemainingGold = rest };
    }

    private static ItemModel? GivePack(UserData user, long packId)
    {
        var packs = user.CardPacks ?? [];
        if (packs.Length >= PackSlots)
            return null;

        var slot = Enumerable.Range(0, PackSlots).First(slot => packs.All(pack => pack.SlotId != slot));
        var content = new CardPackMstData { PackId = packId, LeagueId = user.DisplayData!.LeagueId };
        EmptyLists.FillIn(content);
        user.CardPacks = [.. packs, new() { SlotId = slot, OpenMinutes = -1, MstData = content }];
        return new() { ItemType = MstItemTypeEnum.CARDPACK, ItemId = (int)packId, ItemCount = 1, Tag = EnumAddType.BattleReward };
    }
}
