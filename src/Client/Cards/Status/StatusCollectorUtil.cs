using System.Diagnostics.CodeAnalysis;

namespace Qel.Client.App;

/// <summary>Labels, sorts and thins out lists of status lines.</summary>
public static class StatusCollectorUtil
{
    public static void TryAddList(this List<UnitStatusInfo> list, UnitStatusInfo? line)
    {
        if (line is not null)
            list.Add(line);
    }

    /// <summary>Makes it a line of a type, whose name follows what stands there already.</summary>
    [return: NotNullIfNotNull(nameof(line))]
    public static UnitStatusInfo? AddInfomation(this UnitStatusInfo? line, MstStatusTypeEnum type)
    {
        if (line is null)
            return null;

        line.Type = type;
        if (MasterdataManager.Get<MstStatusTypeRecord>((long)type) is not { } record)
            return line;

        // These have filled in their words themselves.
        if (type is not (MstStatusTypeEnum.DrawRect or MstStatusTypeEnum.DrawRectRange or MstStatusTypeEnum.DamageMultiple))
            line.Unit = record.Unit ?? "{0}";
        line.Label += record.DispName;
        return line;
    }

    /// <summary>Names the first friend that is called only once.</summary>
    public static List<UnitStatusInfo> IgnoreSetting(this List<UnitStatusInfo> list)
    {
        var first = list.Find(line => line.Type == MstStatusTypeEnum.SummonUnitName);
        list.RemoveAll(line => line != first && line.Type == MstStatusTypeEnum.SummonUnitName && line.Label == first?.Label);
        return list;
    }

    /// <summary>A tower sends out its minions from several places, which are told once.</summary>
    public static List<UnitStatusInfo> IgnoreSettingTower(this List<UnitStatusInfo> list)
    {
        var first = list.Find(line => line.Type == MstStatusTypeEnum.SummonSpeed);
        list.RemoveAll(line => line.Type == MstStatusTypeEnum.SummonUnitName
            || (line.Type == MstStatusTypeEnum.SummonSpeed && line != first));
        return list;
    }

    public static List<UnitStatusInfo> SortByPriority(this IEnumerable<UnitStatusInfo> list) =>
        [.. list.OrderBy(line => MasterdataManager.Get<MstStatusTypeRecord>((long)line.Type)?.Order ?? -1)];
}
