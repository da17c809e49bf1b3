using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The places where packs wait until they are opened. One at a time counts down.</summary>
internal sealed class PackSlots
{
    private const int Places = 5;
    private const int UsualTime = -1;

    /// <summary>Clocks of clients may be a moment ahead.</summary>
    private static readonly TimeSpan _tolerance = TimeSpan.FromSeconds(2);

    private readonly Season _season;
    private readonly UserData _user;

    /// <summary>No pack takes longer than its own time from now on, as one that was begun by a wrong clock would.</summary>
    public PackSlots(Season season, UserData user)
    {
        (_season, _user) = (season, user);
        foreach (var pack in user.CardPacks?.Where(pack => pack.State == EnumCardPackState.Opening) ?? [])
        {
            if (season.Time + TimeOf(pack) is var latest && pack.CanOpenDatetime > latest)
                pack.CanOpenDatetime = latest;
        }
    }

    /// <summary>A pack that waits in a place; null if there is none.</summary>
    public CardPackDataModel? Find(int slot) =>
        _user.CardPacks?.FirstOrDefault(pack => pack.SlotId == slot && pack.State != EnumCardPackState.Opened);

    /// <summary>Null, and the pack is lost, if there is no room for it.</summary>
    public ItemModel? Give(long packId, EnumAddType reason)
    {
        var free = Enumerable.Range(0, Places).Where(slot => Find(slot) is null).ToArray();
        if (free.Length == 0 || _season.Rows<MstCardpackRecord>().FirstOrDefault(row => row.Id == packId) is not { } pack)
            return null;

        _user.CardPacks =
        [
            .. _user.CardPacks?.Where(former => former.SlotId != free[0]) ?? [],
            new() { SlotId = free[0], OpenMinutes = Boost(pack), MstData = PackContents.Describe(pack, _user.DisplayData!.LeagueId) },
        ];
        return new() { ItemType = MstItemTypeEnum.CARDPACK, ItemId = (int)packId, ItemCount = 1, Tag = reason };
    }

    /// <summary>Replaces all packs. They take their whole time, and those that come next are a new player's.</summary>
    public void Fill(IReadOnlyList<(long PackId, bool IsReady)> packs)
    {
        (_user.CardPacks, _user.SavingTime) = ([], null);
        foreach (var (packId, isReady) in packs)
        {
            Give(packId, EnumAddType.Init);
            if (isReady)
                (_user.CardPacks[^1].State, _user.CardPacks[^1].CanOpenDatetime) = (EnumCardPackState.Opening, _season.Time);
        }

        WelcomePlayer();
    }

    /// <summary>The first packs of a new player will take less time.</summary>
    public void WelcomePlayer()
    {
        if (_user.SavingTime is null && _season.Rows<MstCardpackSavingTimeRecord>().FirstOrDefault(row => row.DefaultFlag != 0) is { } plan)
            _user.SavingTime = new() { Id = plan.Id, Count = plan.MaxCount };
    }

    /// <summary>Packs always hold what the player's league has to offer.</summary>
    public void FollowLeague()
    {
        foreach (var place in _user.CardPacks?.Where(place => place.MstData?.LeagueId != _user.DisplayData!.LeagueId) ?? [])
        {
            if (_season.Rows<MstCardpackRecord>().FirstOrDefault(row => row.Id == place.MstData?.PackId) is { } pack)
                place.MstData = PackContents.Describe(pack, _user.DisplayData!.LeagueId);
        }
    }

    /// <summary>False while another pack counts down. One that is ready doesn't count.</summary>
    public bool Begin(int slot)
    {
        var isBusy = _user.CardPacks?.Any(pack => pack.State == EnumCardPackState.Opening && pack.CanOpenDatetime > _season.Time) == true;
        if (isBusy || Find(slot) is not { State: EnumCardPackState.Unopened } pack)
            return false;

        (pack.State, pack.CanOpenDatetime) = (EnumCardPackState.Opening, _season.Time + TimeOf(pack));
        return true;
    }

    public bool IsReady(CardPackDataModel pack) =>
        pack.State == EnumCardPackState.Opening && pack.CanOpenDatetime <= _season.Time + _tolerance;

    /// <summary>In crystals, for not waiting any longer.</summary>
    public int PriceOf(CardPackDataModel pack) =>
        CommonItemUtil.CalcNecessaryCrystal(
        _season.Time, pack.State == EnumCardPackState.Opening ? pack.CanOpenDatetime : _season.Time + TimeOf(pack));

    /// <summary>A gold key opens everything, but the pack's own one goes first.</summary>
    public static bool TakeKey(UserData user, MstCardpackRecord pack) =>
        Items.Take(user, (MstItemEnum)pack.OpenticketId, 1) || Items.Take(user, MstItemEnum.OPENTICKET, 1);

    /// <summary>Only for places that are filled: the others have no row.</summary>
    private static TimeSpan TimeOf(CardPackDataModel pack) =>
        TimeSpan.FromMinutes(pack.OpenMinutes == UsualTime ? pack.MstData!.SettingOpenMinutes : pack.OpenMinutes);

    private int Boost(MstCardpackRecord pack)
    {
        if (_user.SavingTime is not { DeleteFlag: not 1, Count: > 0 } saving
            || _season.Rows<MstCardpackSavingTimeRecord>().FirstOrDefault(row => row.Id == saving.Id) is not { } plan)
        {
            return UsualTime;
        }

        saving.Count--;
        saving.DeleteFlag = saving.Count == 0 ? 1 : 0;
        return (int)(pack.OpenMinutes * (100 - plan.SavingRate) / 100);
    }
}
