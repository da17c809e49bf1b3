/*
 * Keeps the end of each pass in the user data and gives the daily gifts of those that run. Add
 * sets or extends the end, Running compares it with the season's time, and GiveDaily notes in the
 * day's counts which passes have given, so calling it again on the same day brings nothing more.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Passes run for some days and bring something on each of them.</summary>
internal sealed class Passes(Season season, UserData user)
{
    /// <summary>
    /// Passes that aren't listed here give their gifts with the plain VipLoginBonus reason.
    /// </summary>
    private static readonly Dictionary<MstShopVipEnum, EnumAddType> _reasons = new()
    {
        [MstShopVipEnum.TESTVIP7] = EnumAddType.VipLoginBonus7,
        [MstShopVipEnum.TESTVIP30] = EnumAddType.VipLoginBonus30,
        [MstShopVipEnum.GOLDVIP] = EnumAddType.VipLoginBonusGoldPass,
        [MstShopVipEnum.CRAFTVIP] = EnumAddType.VipLoginBonusCraftPass,
    };

    public IEnumerable<MstShopVipRecord> Running =>
        from own in user.Vips ?? []
        where own.LimitDateTime >= season.Time
        join pass in season.Rows<MstShopVipRecord>() on own.VipId equals pass.Id
        select pass;

    /// <summary>The day of the purchase is the first one, whatever the hour. A pass that runs already gets longer.</summary>
    public void Add(long passId)
    {
        var pass = season.Rows<MstShopVipRecord>().First(pass => pass.Id == passId);
        var own = user.Vips?.FirstOrDefault(own => own.VipId == passId);
        if (own is null)
            user.Vips = [.. user.Vips ?? [], own = new() { VipId = passId, LimitDateTime = season.Time }];
        // Counts from today, or from the present end if that is later. With a Period of 7, a pass
        // bought on the 1st ends as the 8th starts; bought again on the 3rd, it ends as the 15th
        // starts.
        var first = Season.DayOf(own.LimitDateTime > season.Time ? own.LimitDateTime : season.Time);
        own.LimitDateTime = Season.StartOf(first.AddDays(pass.Period));
    }

    /// <summary>What running passes bring today, once.</summary>
    public List<ItemModel> GiveDaily(DailyCounts today)
    {
        // The array is needed: a lazy query would run again below, after the passes have been
        // marked, and find none that is due.
        var due = Running.Where(pass => today.Passes?.Contains(pass.Id) != true).ToArray();
        today.Passes = [.. today.Passes ?? [], .. due.Select(pass => pass.Id)];
        var belongings = new Belongings(season, user);
        return
        [
            .. from pass in due
               from gift in GiftsOf(pass)
               from given in belongings.Give(
                   gift.Item, gift.Count,
                   _reasons.GetValueOrDefault((MstShopVipEnum)pass.Id, EnumAddType.VipLoginBonus))
               select given,
        ];
    }

    private IEnumerable<(MstItemEnum Item, int Count)> GiftsOf(MstShopVipRecord pass)
    {
        var gifts = season.Rows<MstShopVipDailyItemRecord>()
            .Where(gift => gift.VipId == pass.Id)
            .Select(gift => ((MstItemEnum)gift.ItemId, gift.ItemCnt));
        // Tickets have a column of their own in the pass row and come on top of the gift rows.
        return pass.DailyOpenTicketCnt > 0 ? gifts.Append((MstItemEnum.OPENTICKET, pass.DailyOpenTicketCnt)) : gifts;
    }
}
