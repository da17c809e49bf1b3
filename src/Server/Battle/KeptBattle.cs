/*
 * Turns a BattlePlan into a form that can be stored, and back, so that a battle can go on after a
 * restart. Of copies the plan and both sides, and ToPlan rebuilds them with the help of the master
 * data. Whatever is added to the plan or to Combatant needs a property here and a line in both
 * directions, or it is lost on the way.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>A battle that has begun, as it is stored until its end is booked.</summary>
[Record]
internal sealed partial class KeptBattle
{
    public long Id { get; set; }

    public BattleType Type { get; set; }

    public short MapId { get; set; }

    public long ModeRuleId { get; set; }

    public long ArenaId { get; set; }

    public DateTimeOffset Time { get; set; }

    /// <summary>
    /// The time of saving minus the battle's age then, so that the age can be computed again at any
    /// later time.
    /// </summary>
    public DateTimeOffset Start { get; set; }

    /// <summary>What it was computed by. Under other rules the same orders lead elsewhere.</summary>
    public string? Rules { get; set; }

    public string? AudienceKey { get; set; }

    public KeptSide? Home { get; set; }

    public KeptSide? Visitor { get; set; }

    public static KeptBattle Of(BattlePlan plan, DateTimeOffset start, string rules) => new()
    {
        Id = plan.Id, Type = plan.Type, MapId = plan.MapId, ModeRuleId = plan.ModeRuleId,
        ArenaId = plan.ArenaId, Time = plan.Time, Start = start, Rules = rules,
        AudienceKey = plan.AudienceKey, Home = KeptSide.Of(plan.Home), Visitor = KeptSide.Of(plan.Visitor),
    };

    /// <summary>
    /// The old AudienceKey is taken over, so that addresses given out before the restart still lead
    /// here.
    /// </summary>
    public BattlePlan ToPlan(MasterData master) =>
        new(Id, Type, MapId, ModeRuleId, Time, Home!.ToCombatant(master), Visitor!.ToCombatant(master))
        { ArenaId = ArenaId, AudienceKey = AudienceKey! };
}

/// <summary>One side of it.</summary>
[Record]
internal sealed partial class KeptSide
{
    public DisplayData? Profile { get; set; }

    public DeckData? Deck { get; set; }

    public byte TowerLane { get; set; }

    public string? Key { get; set; }

    public List<long>? Stamps { get; set; }

    public List<NicePlayData>? NicePlays { get; set; }

    /// <summary>0 for a person.</summary>
    public long ComputerId { get; set; }

    public long Place { get; set; }

    public DateTimeOffset Entered { get; set; }

    public DisplayData? Helper { get; set; }

    /// <summary>
    /// Like HelpCall, it counts only if Helper is set; without one, both are 0.
    /// </summary>
    public long HelperCard { get; set; }

    public long HelpCall { get; set; }

    public static KeptSide Of(Combatant side) => new()
    {
        Profile = side.Profile, Deck = side.Deck, TowerLane = side.TowerLane, Key = side.Key, Stamps = [.. side.Stamps],
        NicePlays = [.. side.NicePlays], ComputerId = side.Computer?.Id ?? 0, Place = side.Place, Entered = side.Entered,
        Helper = side.Helper?.Profile, HelperCard = side.Helper?.Card ?? 0, HelpCall = side.Helper?.Call ?? 0,
    };

    /// <summary>
    /// Key has to be set, as a new Combatant otherwise makes up a secret of its own and the
    /// player's old address fails. First throws if the master data no longer has the computer's
    /// row, and Battles.Resume then gives the battle up.
    /// </summary>
    public Combatant ToCombatant(MasterData master) => new(Profile!, Deck!, TowerLane)
    {
        Key = Key!, Stamps = Stamps!.ToHashSet(), NicePlays = NicePlays!, Place = Place, Entered = Entered,
        Helper = Helper is null ? null : new(Helper, HelperCard, HelpCall),
        Computer = ComputerId == 0 ? null : master.Rows<MstTrainingComRecord>().First(row => row.Id == ComputerId),
    };
}
