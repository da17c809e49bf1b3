using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Sheets on which each day that a player comes gets a stamp, and he its reward.</summary>
internal sealed class LoginSheets(Player player)
{
    private readonly Season _season = player.Season;

    /// <summary>The first time on a day. The usual sheet begins anew after its last place, those of events are full then.</summary>
    /// <returns>The stamps of today, and what they bring.</returns>
    public (List<LoginBonusData> Stamps, List<ItemModel> Rewards) Stamp()
    {
        var (stamps, rewards) = (new List<LoginBonusData>(), new List<ItemModel>());
        if (player.State.Tutorial != TutorialStep.Complete)
            return (stamps, rewards);

        foreach (var row in _season.Rows<MstLoginBonusRecord>().Where(row => _season.IsIn(row.StartTime, row.EndTime)))
        {
            var days = _season.Rows<MstLoginBonusDataRecord>().Where(day => day.LoginBonusId == row.Id).OrderBy(day => day.Idx).ToArray();
            var sheet = SheetOf(row);
            var isEvent = row.LoginBonusType == (long)MstLoginBonusTypeEnum.Event;
            if (sheet.Has(_season.Day) || isEvent && sheet.Stamps == days.Length)
                continue;

            var today = days[sheet.Stamps % days.Length];
            if (today.ItemType == (long)MstItemTypeEnum.AUTOCARDPACK && !new PackOpening(player).CanOpen(today.ItemId))
                continue; // the stamp comes when he has chosen from his former pack

            sheet.Add(_season.Day);
            stamps.Add(new() { Id = row.Id, Idx = today.Idx });
            rewards.AddRange(isEvent ? Mark(Give(today, EnumAddType.EventLoginBonus), row.Id) : Give(today, EnumAddType.LoginBonus));
        }

        return (stamps, rewards);
    }

    /// <summary>An event that comes again brings a new one.</summary>
    private StampSheet SheetOf(MstLoginBonusRecord row)
    {
        var (sheets, begun) = (player.State.Sheets ??= [], row.StartTime.Ticks);
        if (sheets.Find(sheet => sheet.Id == row.Id && sheet.Begun == begun) is not { } own)
            sheets.Add(own = new() { Id = row.Id, Begun = begun });
        own.LastVisit = player.State.Visits;
        sheets.RemoveAll(sheet => player.State.Forgets(sheet.LastVisit));
        return own;
    }

    private List<ItemModel> Give(MstLoginBonusDataRecord day, EnumAddType reason) =>
        new PackOpening(player).Give((MstItemTypeEnum)day.ItemType, day.ItemId, day.ItemCnt, reason);

    /// <summary>Tells from which event they are.</summary>
    private static List<ItemModel> Mark(List<ItemModel> rewards, long sheetId)
    {
        foreach (var reward in rewards)
            (reward.SubParamDic ??= [])[EnumSubParamType.TargetEventLoginBonusId] = sheetId;
        return rewards;
    }
}

/// <summary>How far a player is on a sheet.</summary>
[Record]
internal sealed partial class StampSheet
{
    private const int DaysRemembered = 60;

    public long Id { get; set; }

    /// <summary>Start of the time for which the sheet is.</summary>
    public long Begun { get; set; }

    public int Stamps { get; set; }

    public long LastDay { get; set; }

    /// <summary>Days with a stamp before the last one. The clock may go back to them.</summary>
    public List<long>? EarlierDays { get; set; }

    /// <summary>The player's last visit in the sheet's time.</summary>
    public int LastVisit { get; set; }

    public bool Has(DateTime day) => LastDay == day.Ticks || EarlierDays?.Contains(day.Ticks) == true;

    public void Add(DateTime day)
    {
        EarlierDays = [.. (EarlierDays ?? []).TakeLast(DaysRemembered - 1), LastDay];
        LastDay = day.Ticks;
        Stamps++;
    }
}
