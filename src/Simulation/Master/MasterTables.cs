/*
 * Turns the packed master rows into linked objects that battles look up by id. The constructor
 * does all the reading, and its order matters: grow rates come before abilities, bullets before
 * attacks and draws, and all of these before units, which deploys and then cards build on. A link
 * is resolved by asking a map that an earlier step filled, and a missing id gives null there, so a
 * step moved too early would lose its links without an error. PreparedTables builds one instance
 * for each distinct block and shares it.
 */
using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>
/// The master data of battles, prepared for their cycles: rows by id, what they refer to already found. They depend on the
/// block of master rows alone and serve every battle that uses it.
/// </summary>
internal sealed class MasterTables
{
    public readonly int Version;
    public readonly Growth UnitGrowth;
    public readonly Growth TowerGrowth;
    public readonly IdMap<Ability> Abilities;
    public readonly IdMap<BulletTraits> Bullets = new();
    public readonly IdMap<DrawTraits> Draws = new();
    public readonly IdMap<UnitTraits> Units = new();
    public readonly IdMap<DeployTraits> Deploys = new();
    public readonly IdMap<CardTraits> Cards = new();
    public readonly IdMap<TowerTraits> Towers = new();
    public readonly IdMap<CannonTraits> Cannons = new();
    public readonly IdMap<StageTraits> Stages = new();

    public readonly IdMap<MasterRow<BridgeMstModeRuleRecord>> ModeRules;
    public readonly IdMap<MasterRow<BridgeMstBattleRuleRecord>> BattleRules;
    public readonly IdMap<MasterRow<BridgeMstDeckRuleRecord>> DeckRules;
    public readonly IdMap<MasterRow<BridgeMstComCardAiRecord>> CardAis;
    public readonly IdMap<MasterRow<BridgeMstComDrawSetRecord>> DrawSets;
    public readonly IdMap<MasterRow<BridgeMstComDeckRecord>> ComDecks;
    public readonly IdMap<MasterRow<BridgeMstTrainingComDeckRecord>> TrainingDecks;
    public readonly IdMap<MasterRow<BridgeMstSubjugationDetailsRecord>> Raids;
    public readonly IdMap<MasterRow<BridgeMstSubjugationComRecord>> RaidOpponents;
    public readonly BridgeMstSubjugationDramaRecord[] RaidDramas;

    /// <summary>Push weights of all units by what they are doing.</summary>
    public readonly BridgeMstUnitWeightRecord PushWeights;

    /// <summary>
    /// Needed only while reading: units, towers and cannons receive their attack from here and hold
    /// it themselves.
    /// </summary>
    private readonly IdMap<AttackTraits> _attacks = new();
    /// <summary>
    /// Kept as a plain list because a nice play is found by card, setting and level together, not
    /// by its id.
    /// </summary>
    private readonly NicePlayTraits[] _nicePlays;

    public MasterTables(LogicMasterBlob blob)
    {
        Version = blob.Version;
        UnitGrowth = new(blob.Rows<BridgeMstUnitGrowRecord>().ToArray().Select(row => (row.id, row.rate)));
        TowerGrowth = new(blob.Rows<BridgeMstTowerGrowRecord>().ToArray().Select(row => (row.id, row.rate)));
        // Only the row with id 1 counts; without it all weights are zero.
        PushWeights = blob.Rows<BridgeMstUnitWeightRecord>().ToArray().FirstOrDefault(row => row.id == 1);

        ModeRules = ById<BridgeMstModeRuleRecord>(blob, row => row.id);
        BattleRules = ById<BridgeMstBattleRuleRecord>(blob, row => row.id);
        DeckRules = ById<BridgeMstDeckRuleRecord>(blob, row => row.id);
        CardAis = ById<BridgeMstComCardAiRecord>(blob, row => row.id);
        DrawSets = ById<BridgeMstComDrawSetRecord>(blob, row => row.id);
        ComDecks = ById<BridgeMstComDeckRecord>(blob, row => row.id);
        TrainingDecks = ById<BridgeMstTrainingComDeckRecord>(blob, row => row.id);
        Raids = ById<BridgeMstSubjugationDetailsRecord>(blob, row => row.id);
        RaidOpponents = ById<BridgeMstSubjugationComRecord>(blob, row => row.id);
        RaidDramas = blob.Rows<BridgeMstSubjugationDramaRecord>().ToArray();

        // These rows are structs, so a nice play whose condition or period is not found gets an
        // all-zero row, not null.
        var conditions = blob.Rows<BridgeMstNiceplayConditionRecord>().ToArray();
        var periods = blob.Rows<BridgeMstNiceplayPeriodRecord>().ToArray();
        _nicePlays =
        [
            .. from row in blob.Rows<BridgeMstNiceplayRecord>().ToArray()
               select new NicePlayTraits(row, Array.Find(conditions, other => other.id == row.conditionId),
                   Array.Find(periods, other => other.id == row.periodConditionId)),
        ];

        // A default row has id 0, which GrowRate.Of takes as a sign to return the value unchanged
        // at every level.
        var noGrowth = new GrowRate(default, UnitGrowth);
        var growRates = new IdMap<GrowRate>();
        // Rates that follow a percentage use the units' growth, also for abilities that towers
        // carry. A rate with an addition ignores it: addition 5 turns 20 into 30 at level 3, as 5
        // * 2 + 20.
        foreach (var row in blob.Rows<BridgeMstAbilityGrowRateRecord>())
            growRates.Add(row.id, new(row, UnitGrowth));
        Abilities = AbilityReader.Read(blob, growRates, noGrowth);

        // Fills Bullets as well as the attacks, so it has to run before the draws below ask for
        // their bullets.
        ReadAttacks(blob);
        foreach (var row in blob.Rows<BridgeMstDrawRecord>())
        {
            Draws.Add(row.id, new(row, Bullets[row.bulletId], Bullets[row.bullet2Id],
                growRates[row.areaTimeGrowRateId] ?? noGrowth, UnitGrowth));
        }
        ReadUnits(blob);
        ReadCards(blob);
        ReadTowers(blob);
        // A stage is spread over several rows; grouping keeps their table order within each stage.
        foreach (var stage in blob.Rows<BridgeMstStageParameterRecord>().ToArray().GroupBy(row => row.stageId))
            Stages.Add(stage.Key, new([.. stage], blob));
    }

    /// <summary>The nice play of a card with a setting number at a level.</summary>
    public NicePlayTraits? NicePlay(int card, int setting, int level) => Array.Find(_nicePlays, play =>
        play.Row.cardId == card && (int)play.Row.settingNum == setting && play.Row.level == level);

    /// <summary>
    /// The caller supplies the id because the record structs share no type that has one. IdMap
    /// drops ids outside 1 to 65535, and a later row replaces an earlier one with the same id.
    /// </summary>
    private static IdMap<MasterRow<TRow>> ById<TRow>(LogicMasterBlob blob, Func<TRow, long> id) where TRow : unmanaged
    {
        var map = new IdMap<MasterRow<TRow>>();
        foreach (var row in blob.Rows<TRow>())
            map.Add(id(row), new(row));
        return map;
    }

    private void ReadAttacks(LogicMasterBlob blob)
    {
        var areas = blob.Rows<BridgeMstAreaCircleTypeRecord>().ToArray();
        foreach (var row in blob.Rows<BridgeMstBulletRecord>())
        {
            var area = row.areaCircleType;
            // A bullet whose circle type has no row gets the timer of a default struct, so its
            // AreaSeconds is 0.
            Bullets.Add(row.id, new(row, areas.FirstOrDefault(circle => circle.id == area).timer));
        }
        foreach (var row in blob.Rows<BridgeMstAttackRecord>())
            _attacks.Add(row.id, new(row, Bullets[row.bulletId]));
    }

    private void ReadUnits(LogicMasterBlob blob)
    {
        // Unlike the id maps, ToDictionary throws on a repeated id, so duplicate speed rows stop
        // the preparation.
        var speeds = blob.Rows<BridgeMstUnitSpdRecord>().ToArray().ToDictionary(row => row.id, row => row.spd);
        foreach (ref readonly var row in blob.Rows<BridgeMstUnitRecord>())
        {
            // Buildings stand still whatever speed id their row names; a unit with an unknown
            // speed id gets 0 too.
            var speed = row.unitType == MstUnitTypeEnum.BUILDING ? 0 : speeds.GetValueOrDefault(row.unitSpdId);
            Units.Add(row.id, new(row, _attacks[row.attackId], Draws[row.drawId], speed, Carried(in row.ability1Id)));
        }
    }

    private void ReadCards(LogicMasterBlob blob)
    {
        // An unknown pattern id gives an all-zero pattern below, which puts all units of the
        // deploy at offset 0, 0 without delay. Units must already be read, as UnitsOf looks them
        // up.
        var patterns = blob.Rows<BridgeMstDeployPatternRecord>().ToArray().ToDictionary(row => row.id);
        foreach (ref readonly var row in blob.Rows<BridgeMstDeployRecord>())
            Deploys.Add(row.id, new(row.activateTime, UnitsOf(row, patterns.GetValueOrDefault(row.deployPatternId))));
        foreach (var row in blob.Rows<BridgeMstCardRecord>())
        {
            // A card without a known deploy is left out, so whoever finds a card can rely on its
            // Deploy.
            if (Deploys[row.deployId] is { } deploy)
                Cards.Add(row.id, new(row, deploy));
        }
    }

    /// <summary>Empty places of a deploy are passed over: its k-th unit stands at the k-th place of the pattern.</summary>
    private DeployedUnit[] UnitsOf(in BridgeMstDeployRecord row, in BridgeMstDeployPatternRecord pattern)
    {
        var units = new List<DeployedUnit>();
        // The numbered fields of a row are read as one array: 30 numbers as x and z in turn for 15
        // places, then 15 times. This holds only while those fields lie next to each other in this
        // order in the record.
        var offsets = MemoryMarshal.CreateReadOnlySpan(in pattern.pos1X, 30);
        var times = MemoryMarshal.CreateReadOnlySpan(in pattern.pos1Time, 15);
        foreach (var id in MemoryMarshal.CreateReadOnlySpan(in row.unit1Id, 15))
        {
            if (id < 1 || Units[id] is not { } unit)
                continue;

            // The number of units found so far is the index of the place, so it must be read
            // before Add. With ids 7, 0, 9, unit 9 is the second found and takes offsets 2 and 3
            // and time 1, not those of the third place.
            var place = new PointData { x = offsets[2 * units.Count], z = offsets[2 * units.Count + 1] };
            units.Add(new(unit, place, Cycles.Of(times[units.Count])));
        }
        return [.. units];
    }

    /// <summary>
    /// Attacks and abilities must be read before. A cannon gets an attack only, while a tower also
    /// carries abilities as units do.
    /// </summary>
    private void ReadTowers(LogicMasterBlob blob)
    {
        foreach (ref readonly var row in blob.Rows<BridgeMstTowerRecord>())
            Towers.Add(row.id, new(row, _attacks[row.attackId], Carried(in row.ability1Id)));
        foreach (var row in blob.Rows<BridgeMstCannonRecord>())
            Cannons.Add(row.id, new(row, _attacks[row.attackId]));
    }

    /// <summary>
    /// Expects a reference to the first of five id fields that follow each other in the row, and
    /// reads the other four from the memory behind it.
    /// </summary>
    private Ability[] Carried(in int firstId)
    {
        var abilities = new List<Ability>();
        foreach (var id in MemoryMarshal.CreateReadOnlySpan(in firstId, 5))
        {
            // Empty and unknown ids are skipped and the rest closes up, so an index in the result
            // is not the number of the field. Without any ability the array is empty, not null.
            if (Abilities[id] is { } ability)
                abilities.Add(ability);
        }
        return [.. abilities];
    }
}
