using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// What the unit information says about a card's units or about a tower. Which lines there are never depends on the level,
/// so that the lines of two levels can be laid side by side.
/// </summary>
public static partial class UnitStatusCollector
{
    /// <summary>Minions of a card that come together and are told as one.</summary>
    private static readonly string[] _followers = ["MINIONMONKEY", "MINIONBIRD"];

    public static List<UnitStatusInfo> GetCardStatusList(long cardId, int level) =>
        MasterdataManager.Get<MstCardRecord>(cardId) is { CardType: MstCardTypeEnum.TOWER }
            ? GetTowerStatusList(cardId, level)
            : GetUnitStatusList(cardId, level);

    public static List<UnitStatusInfo> GetTowerStatusList(long cardId, int level)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is not { } card
            || MasterdataManager.Get<MstTowerRecord>(cardId) is not { } tower)
        {
            return [];
        }

        var list = Walk(UnitStatusCollectorLogic.ReferencedByTower, (card, tower), level);
        list.AddRange(AbilityStatusCollector.GetAbilityStatusList(card, tower, level, isDeadEffect: false, isDeployEffect: false));
        return list.IgnoreSetting().IgnoreSettingTower().SortByPriority();
    }

    public static List<UnitStatusInfo> GetUnitStatusList(long cardId, int level)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is not { } card
            || MasterdataManager.Get<MstDeployRecord>(card.DeployId) is not { } deploy)
        {
            return [];
        }

        var units = deploy.GetUnitIdValues().Order()
            .Select(id => MasterdataManager.Get<MstUnitRecord>(id)).OfType<MstUnitRecord>().ToArray();
        var deployLines = Walk(UnitStatusCollectorLogic.ReferencedByDeploy, deploy, level);
        return units is [var only]
            ? deployLines.Concat(GetUnitLines(card.Id, only, level, [])).ToList().IgnoreSetting().SortByPriority()
            : [.. GetCombinedLines(card, deploy, units, level), .. deployLines];
    }

    /// <summary>A tower's minion.</summary>
    public static List<UnitStatusInfo> GetMinionStatusList(long cardId, long unitId, int level) =>
        MasterdataManager.Get<MstUnitRecord>(unitId) is { } unit
            ? GetUnitLines(cardId, unit, level, []).IgnoreSetting().SortByPriority()
            : [];

    /// <summary>A unit that comes with a card or is called by another one.</summary>
    /// <param name="cardId">The card that brings it.</param>
    /// <param name="unitId">The unit.</param>
    /// <param name="level">The card's.</param>
    /// <param name="deployNum">How many come.</param>
    /// <param name="containPlaceNum">Their number is told elsewhere.</param>
    /// <param name="callers">The units whose friends are being told already.</param>
    public static List<UnitStatusInfo> GetCreateUnitStatusList(
        long cardId, long unitId, int level, int deployNum, bool containPlaceNum = false, params long[] callers)
    {
        if (MasterdataManager.Get<MstUnitRecord>(unitId) is not { } unit)
            return [];

        var list = GetUnitLines(cardId, unit, level, callers);
        if (!containPlaceNum)
            list.Add(Count(MstStatusTypeEnum.PlaceNum, deployNum));
        return list.IgnoreSetting().SortByPriority();
    }

    /// <summary>A unit's name, behind which its own lines stand.</summary>
    internal static UnitStatusInfo NameOf(MstUnitRecord unit, int level, MstStatusTypeEnum type, List<UnitStatusInfo>? info)
    {
        var line = new UnitStatusInfo(type) { Label = unit.Name, Info = info };
        line.Grow(level, GrowRates.HasNextLevel(level) ? level + 1 : null);
        return line.AddInfomation(type);
    }

    private static UnitStatusInfo Count(MstStatusTypeEnum type, int number, string? label = null) =>
        new UnitStatusInfo(type) { Label = label, Param = number.ToString(CultureInfo.InvariantCulture) }.AddInfomation(type);

    private static List<UnitStatusInfo> Walk<T>(
        IEnumerable<(MstStatusTypeEnum Type, Func<T, int, UnitStatusInfo?> Search)> table, T subject, int level)
    {
        var list = new List<UnitStatusInfo>();
        foreach (var (type, search) in table)
            list.TryAddList(search(subject, level).AddInfomation(type));
        return list;
    }

    private static List<UnitStatusInfo> GetUnitLines(long cardId, MstUnitRecord unit, int level, long[] callers)
    {
        var list = Walk(UnitStatusCollectorLogic.ReferencedByUnit, unit, level);
        list.AddRange(new AbilityStatusLines(cardId, unit.Id, level) { Callers = [.. callers, unit.Id] }.Collect(unit.GetAbilities()));
        return list;
    }

    /// <summary>Several kinds of units: each has its name and number, the leaders first.</summary>
    private static List<UnitStatusInfo> GetCombinedLines(MstCardRecord card, MstDeployRecord deploy, MstUnitRecord[] units, int level)
    {
        var (leaders, others) = (new List<UnitStatusInfo>(), new List<UnitStatusInfo>());
        foreach (var unit in units.Where(unit => !_followers.Contains(unit.Value)))
        {
            var count = deploy.GetUnitIds().Count(id => id == unit.Id) + (unit.Value == "MINIONDOG" ? _followers.Length : 0);
            var lines = unit.Value is "MINIONDOG" or "SOLDIER" ? others : leaders;
            lines.AddRange(GetOneOfTheCombineUnitStatus(card, unit, level, count));
        }

        if (card.Id == (long)MstCardEnum.SOLDIERTRUMPET)
            others.AddRange(leaders.SelectMany(TakeHaste));
        return [.. leaders, .. others];
    }

    private static List<UnitStatusInfo> GetOneOfTheCombineUnitStatus(MstCardRecord card, MstUnitRecord unit, int level, int idCounts) =>
    [
        NameOf(
            unit, level, MstStatusTypeEnum.SummonUnitName,
            GetCreateUnitStatusList(card.Id, unit.Id, level, idCounts, containPlaceNum: true)),
        Count(MstStatusTypeEnum.DeployNum, idCounts, unit.Name),
    ];

    /// <summary>The trumpeter's signal is for all, so it doesn't stand among his own lines.</summary>
    private static List<UnitStatusInfo> TakeHaste(UnitStatusInfo leader)
    {
        var haste = leader.Info?.FindAll(line => line.Type is MstStatusTypeEnum.QuickTime or MstStatusTypeEnum.Quick) ?? [];
        leader.Info?.RemoveAll(haste.Contains);
        return haste;
    }
}
