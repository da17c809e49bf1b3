using System.Collections.Frozen;
using Qel.Content.Figures;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstUnitEffectYposTypeEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>Rows of units and their attacks.</summary>
internal static class UnitRows
{
    /// <summary>Ends the names of what belongs to the tutorial.</summary>
    public const string OfTutorial = "_T";

    private const float FlightHeight = 1.2f;

    /// <summary>So near to a figure its player may press to draw: some forty pixels, as it walks on meanwhile.</summary>
    private const float NearFigure = 0.95f;

    /// <summary>From the middle of its body to its hat, as the field's camera sees it.</summary>
    private const float HalfFigure = 0.65f;

    /// <summary>Of a figure with its hat, without which gauges would hide the face.</summary>
    private const float HeadHeight = 2.1f;
    private const int FirstSpareAttackId = 140;

    /// <summary>With whose sound somebody arrives who has none under the own name.</summary>
    private static readonly Dictionary<MstUnitEnum, string> _arrivals = new()
    {
        [MstUnitEnum.CAMELOT] = "castleivy", [MstUnitEnum.CANON] = "cannon", [MstUnitEnum.CASTLEQUEEN] = "castle",
        [MstUnitEnum.CLOWNBALLOON] = "clown", [MstUnitEnum.CLOWNSTAGE] = "clown",
        [MstUnitEnum.GRYPHON] = "griffon", [MstUnitEnum.GRYPHONMOM] = "griffonmom",
        [MstUnitEnum.KNIGHTTABLE] = "knight", [MstUnitEnum.KNIGHTWHITE] = "knight",
        [MstUnitEnum.MINIONBIRD] = "fairy", [MstUnitEnum.MINIONDOG] = "pig", [MstUnitEnum.MINIONMONKEY] = "trump",
        [MstUnitEnum.PIRATECAP] = "pirate", [MstUnitEnum.RUNNER] = "assassin", [MstUnitEnum.SHIELDGREEK] = "shieldsoldier",
        [MstUnitEnum.SIKIDISDRAW] = "siki", [MstUnitEnum.SIKIFIRE] = "siki", [MstUnitEnum.SIKIICE] = "siki",
        [MstUnitEnum.SOLDIERCAP] = "trump", [MstUnitEnum.SOLDIERTRUMPET] = "trump",
        [MstUnitEnum.TRUMPARC] = "trump", [MstUnitEnum.TRUMPSWORD] = "trump", [MstUnitEnum.YGGARC] = "yggdoll",
    };

    public static IEnumerable<IMasterRecord> All() => Units.Rows.SelectMany(Of);

    /// <summary>Ids under which the tutorial and the raids know the same unit or card.</summary>
    public static IEnumerable<TEnum> VariantsOf<TEnum>(TEnum id) where TEnum : struct, Enum
    {
        foreach (var suffix in new[] { OfTutorial, "_R" })
        {
            if (Enum.TryParse<TEnum>(id + suffix, out var variant))
                yield return variant;
        }
    }

    /// <summary>Each sheet by its id and by those of its variants.</summary>
    public static FrozenDictionary<TEnum, TSheet> ByVariant<TEnum, TSheet>(
        IEnumerable<TSheet> sheets, Func<TSheet, TEnum> idOf) where TEnum : struct, Enum =>
        sheets.SelectMany(sheet => VariantsOf(idOf(sheet)).Prepend(idOf(sheet)), KeyValuePair.Create)
            .ToFrozenDictionary(pair => pair.Value, pair => pair.Key);

    /// <summary>The tutorial's own variant, for those who have one.</summary>
    public static MstUnitEnum InTutorial(MstUnitEnum unit) =>
        Enum.TryParse<MstUnitEnum>(unit + OfTutorial, out var variant) ? variant : unit;

    private static IEnumerable<IMasterRecord> Of(UnitSheet sheet)
    {
        var attackId = 0;
        if (sheet.Attack is { } strike)
        {
            (attackId, var rows) = AttackRows.Of(sheet.Id.ToString(), strike, FirstSpareAttackId + Units.Rows.IndexOf(sheet));
            foreach (var row in rows)
                yield return row;
        }

        foreach (var id in VariantsOf(sheet.Id).Prepend(sheet.Id))
            yield return UnitOf(sheet, id, attackId);
    }

    /// <summary>Stars call out instead, and the smallest come in silence.</summary>
    private static string? ArrivalOf(UnitSheet sheet) =>
        sheet.Draw > 0 || sheet.Id is MstUnitEnum.MINIONS or MstUnitEnum.SOLDIER
            ? null
            : "se_btl_summon_" + _arrivals.GetValueOrDefault(sheet.Id, sheet.Id.ToString().ToLowerInvariant());

    /// <summary>All of a kind are then drawn in one go. Who carries a shield needs his hands for it.</summary>
    private static bool ComesByTheDozen(UnitSheet sheet) =>
        (sheet.Category == MstUnitCategoryEnum.MINIONS
            || sheet.Id == MstUnitEnum.SOLDIER
            || Cards.Rows.Any(card => card.Units.Count(unit => unit == sheet.Id) > 1))
        && !sheet.Abilities.Any(ability => ability.ToString().StartsWith("AB_SHIELD", StringComparison.Ordinal));

    private static MstUnitRecord UnitOf(UnitSheet sheet, MstUnitEnum id, int attackId)
    {
        var body = sheet.Body;
        var role = Cast.Of(sheet.Id);
        var flight = sheet.Moves == MstActiveAreaEnum.GROUND ? 0 : FlightHeight;
        return new MstUnitRecord
        {
            Id = (long)id, Value = id.ToString(), _name = role.Name, ModelName = role.ModelName,
            UnitType = sheet.IsBuilding ? MstUnitTypeEnum.BUILDING : MstUnitTypeEnum.UNIT, UnitCategory = sheet.Category,
            AttackId = attackId, DrawId = (int)sheet.Draw, UnitSpdId = (int)sheet.Pace, ActiveArea = sheet.Moves,
            DrawcoliRadius = sheet.Draw > 0 ? NearFigure + HalfFigure * body.ModelScale : 0,
            UnitRadius = body.Radius, UnitHeight = body.Height, UiHeight = flight + HeadHeight * body.ModelScale + 0.3f,
            FlightHeight = flight, AttackHeight = body.Height / 2,
            UnitWeight = body.Weight, UnitSizeId = (int)body.Size, ModelScale = body.ModelScale, CollisionRange = body.Radius,
            Hp = sheet.Hp, HpUiScale = body.Size == MstUnitSizeEnum.SMALL ? 0.8f : 1, WorkTime = sheet.WorkTime,
            DropWeaponEffect = sheet.Draw > 0 ? DroppedWeapons.NameOf(role.ModelName) : null,
            DestroyEffectYposId = Center, DestroyEffect = sheet.IsBuilding ? "be_cmn_Explosion_House_a" : "be_cmn_Explosion_Unit_a",
            DestroyEffectScale = body.ModelScale,
            SummonEffectYposId = Ground, SummonEffect = sheet.IsBuilding ? "be_cmn_SummonHouse_a" : "be_cmn_SummonUnit_a",
            SummonEffectScale = body.ModelScale, SummonSe = ArrivalOf(sheet),
            InstancingModel = ComesByTheDozen(sheet) ? 1 : 0,
            SummonCameraShake = body.Size == MstUnitSizeEnum.BIG ? (int)MstCameraShakeEnum.SUMMON_M : 0,
        }.Fill("Ability{0}Id", sheet.Abilities.Cast<object>());
    }
}
