using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Gives players what a league battle brings besides points.</summary>
internal static class BattleRewards
{
    /// <summary>
    /// Wins pay gold up to the day's limit, and a pack while there is room for one. Some losses bring a pack too.
    /// </summary>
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
        if (packs.Length > 0
            && new PackSlots(season, user).Give(packs[(int)(battle.BattleId % packs.Length)], EnumAddType.BattleReward) is { } pack)
        {
            given.Add(pack);
        }

        if (battle.Result == WinState.Lose && ComfortOf(season, user, state) is { GettableCount: > 0 } comfort
            && new PackSlots(season, user).Give(comfort.CardPackId, EnumAddType.BattleReward) is { } comforting)
        {
            today.LossPacks++;
            given.Add(comforting);
        }

        return given;
    }

    /// <summary>The pack for losses, and how often it can still come today. Only lower leagues have it.</summary>
    public static MastersLoseBonusData? ComfortOf(Season season, UserData user, PlayerState state) =>
        season.LossRewardIn(user.DisplayData!.LeagueId) is not { } reward ? null : new()
        {
            CardPackId = reward.CardpackId, LimitPerDay = reward.LimitPerDay,
            GettableCount = Math.Max(0, reward.LimitPerDay - state.TodayOf(season).LossPacks),
        };

    /// <summary>What two leagues and those between them bring when they are reached for the first time.</summary>
    public static ItemModel[] OfLeagues(Season season, UserData user, long first, long last) =>
    [
        .. from reward in season.Rows<MstLeagueReachRewardRecord>()
           where reward.LeagueId >= first && reward.LeagueId <= last
           from given in new Belongings(season, user).Give((MstItemTypeEnum)reward.Type, reward.ItemId, reward.Val, EnumAddType.LeagueReach)
           select given,
    ];

    /// <summary>How much gold wins can still bring today.</summary>
    public static MastersRewardGoldInfo? GoldOf(Season season, PlayerState state)
    {
        if (season.BattleReward is not { } reward)
            return null;

        var rest = Math.Max(0, reward.WinGoldPerDay - state.TodayOf(season).Gold);
        return new() { AlreadyLimit = rest == 0, RemainingGold = rest };
    }
}
