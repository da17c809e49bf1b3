/*
 * Builds the list of figures shown for a card that draws. The card's deploy record leads to its
 * units and their draws; a single drawing unit gives its own lines, while several give one named
 * line each with their figures nested in Info. The figures come from the draw's abilities first
 * and then from the table in DrawStatusCollectorLogic. The list is then cleared of contradictions,
 * thinned out and sorted, and ShowAllStatus hands it to UnitStatusCollector to become rows.
 */
namespace Qel.Client.App;

/// <summary>What the unit information says about the move that a player draws.</summary>
public static class DrawStatusCollector
{
    /// <summary>
    /// Effect times that are dropped as soon as the list has an AreaTime line.
    /// </summary>
    private static readonly MstStatusTypeEnum[] _timesInArea =
        [MstStatusTypeEnum.QuickTime, MstStatusTypeEnum.SlowTime, MstStatusTypeEnum.RecoveryTime, MstStatusTypeEnum.CantDrawTime];

    /// <summary>Empty for a card that doesn't draw.</summary>
    public static List<UnitStatusInfo> GetDrawStatusList(long cardId, int level)
    {
        // A missing card is treated like one that doesn't draw.
        if (MasterdataManager.Get<MstCardRecord>(cardId) is not { } card || !card.IsDraw())
            return [];

        // The single unit is shown directly, without a name line to open. Without a drawing unit
        // the second branch yields an empty list.
        var list = DrawingUnitsOf(card) is [var only]
            ? GetDrawStatusList(cardId, only.Unit.Id, only.Draw, level)
            : [.. DrawingUnitsOf(card).Select(drawing => GetOneOfTheCombineUnitStatus(card, drawing.Unit, drawing.Draw, level))];
        RemoveContradictions(list);
        return list.IgnoreSetting().SortByPriority();
    }

    public static List<UnitStatusInfo> GetDrawStatusList(long cardId, long unitId, MstDrawRecord draw, int level)
    {
        var list = AbilityStatusCollector.GetAbilityStatusList(
            cardId, unitId, DrawStatusCollectorLogic.SearchAbilityInfo(draw), level, isDeadEffect: false, isDeployEffect: false);
        foreach (var (type, search) in DrawStatusCollectorLogic.ReferencedByDraw)
        {
            // This draw's area time is written as QuickTime, so it doesn't count as an AreaTime
            // line in RemoveContradictions and isn't removed there.
            var isHaste = type == MstStatusTypeEnum.AreaTime && draw.Id == (long)MstDrawEnum.DRAW_LAKSHMI;
            list.TryAddList(search(draw, level).AddInfomation(isHaste ? MstStatusTypeEnum.QuickTime : type));
        }

        return list;
    }

    /// <summary>Puts the lines on the screen.</summary>
    public static void ShowAllStatus(Element parent, long cardId, int level, bool lvUp = false) =>
        UnitStatusCollector.ShowStatus(parent, GetDrawStatusList(cardId, level), lvUp);

    /// <summary>
    /// Units without a draw, and draws without a record, drop out here, so callers get pairs that
    /// are both present.
    /// </summary>
    private static (MstUnitRecord Unit, MstDrawRecord Draw)[] DrawingUnitsOf(MstCardRecord card) =>
    [
        .. from id in MasterdataManager.Get<MstDeployRecord>(card.DeployId)?.GetUnitIdValues() ?? []
           let unit = MasterdataManager.Get<MstUnitRecord>(id)
           where unit is { DrawId: > 0 }
           let draw = MasterdataManager.Get<MstDrawRecord>(unit.DrawId)
           where draw is not null
           select (unit, draw),
    ];

    private static UnitStatusInfo GetOneOfTheCombineUnitStatus(MstCardRecord card, MstUnitRecord unit, MstDrawRecord draw, int level) =>
        UnitStatusCollector.NameOf(unit, level, MstStatusTypeEnum.DrawDeployName, GetDrawStatusList(card.Id, unit.Id, draw, level));

    /// <summary>An area works as long as it lasts, whatever its abilities say; it is over at once where it only stuns or freezes.</summary>
    private static void RemoveContradictions(List<UnitStatusInfo> list)
    {
        if (list.Exists(line => line.Type == MstStatusTypeEnum.AreaTime))
        {
            // The times go before stun and freeze are looked for. With AreaTime, SlowTime and
            // StunTime, SlowTime goes first, then AreaTime, and StunTime stays.
            list.RemoveAll(line => _timesInArea.Contains(line.Type));
            if (list.Exists(line => line.Type is MstStatusTypeEnum.StunTime or MstStatusTypeEnum.FreezeTime))
                list.RemoveAll(line => line.Type == MstStatusTypeEnum.AreaTime);
        }

        // A beam's damage is told as a range from first to last, so no number of hits stands
        // beside it.
        if (list.Exists(line => line.Type == MstStatusTypeEnum.DrawDamageBind))
            list.RemoveAll(line => line.Type == MstStatusTypeEnum.AttackNum);
    }
}
