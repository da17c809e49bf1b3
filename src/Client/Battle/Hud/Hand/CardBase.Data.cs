namespace Qel.Client.App;

public sealed partial class CardBase
{
    /// <summary>A card of a hand: its id, 0 for an empty place, and its level.</summary>
    public sealed class Data(MstCardEnum card, int level)
    {
        public MstCardEnum MstCardEnum => card;

        public int Level => level;

        public MstCardRecord? MstCardRecord => BattleMaster.Get<MstCardRecord>((int)card);

        public MstDeployRecord? MstDeployRecord => BattleMaster.Get<MstDeployRecord>(MstCardRecord?.DeployId ?? 0);

        /// <summary>The units that it brings, in order; null for one without a record.</summary>
        public IReadOnlyList<MstUnitRecord?> MstUnitRecords =>
            field ??= [.. (MstDeployRecord?.GetUnitIds() ?? []).Select(unit => BattleMaster.Get<MstUnitRecord>(unit))];

        public bool IsUnitTypeBuilding => MstUnitRecords.Any(unit => unit?.UnitType == MstUnitTypeEnum.BUILDING);

        /// <summary>Some of its units may stand on ponds: those that fly, and two that swim.</summary>
        public bool IsActiveAreaAir => MstUnitRecords.Any(unit => unit is not null && (
            unit.ActiveArea is MstActiveAreaEnum.AIR or MstActiveAreaEnum.FREE
            || (MstUnitEnum)unit.Id is MstUnitEnum.SIREN or MstUnitEnum.PIRATESHIP));
    }
}
