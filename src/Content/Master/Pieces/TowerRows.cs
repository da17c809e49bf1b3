/*
 * Turns the tower sheets into table rows: for each sheet its attack rows, the tower itself and its
 * variants under further ids, and at the end the cannons. The waves by which towers send out units
 * are abilities, so Waves yields them apart from All. Towers refer to them by id only, and both
 * sides take these ids from WavesOf, which must therefore give the same result each time. Ids come
 * from the enums where the code name is known and are otherwise counted up from the spare numbers.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Rows of towers and cannons with their attacks and waves.</summary>
internal static class TowerRows
{
    /// <summary>
    /// The upper model and the attack height are fractions of it: 2.6 gives 1.82 and 2.08.
    /// </summary>
    private const float Height = 2.6f;
    /// <summary>
    /// Start of the spare attack ids; tower 50001 gets 120, 50002 gets 121 and so on.
    /// </summary>
    private const int SpareId = 120;
    /// <summary>
    /// Start of the spare wave ids, of which each tower has a block of four.
    /// </summary>
    private const int SpareWaveId = 200;
    private const float WaveDistance = 1.6f;

    /// <summary>The places of a wave in front of the door; the last letter of a wave's code name tells its place.</summary>
    private static readonly (string Side, float X)[][] _places =
    [
        [],
        [("C", 0)],
        [("R", 0.7f), ("L", -0.7f)],
        [("R", 0.9f), ("C", 0), ("L", -0.9f)],
    ];

    /// <summary>Further ids of the same towers: in the tutorial, in its later battles, in the photo battle and in raids.</summary>
    private static readonly (MstTowerEnum Id, int Original)[] _variants =
    [
        (MstTowerEnum.TOWER_T, 50001), (MstTowerEnum.TOWER_T_HIGH, 50001),
        (MstTowerEnum.SP_TOWER_HPUP_T, 50002), (MstTowerEnum.SP_TOWER_HPUP_T_HIGH, 50002),
        (MstTowerEnum.SP_TOWER_MINIONUP_T, 50004), (MstTowerEnum.SP_TOWER_MINIONUP_T_HIGH, 50004),
        (MstTowerEnum.TOWER_PHOTO, 50001), (MstTowerEnum.SP_TOWER_HPUP_PHOTO, 50002),
        (MstTowerEnum.TOWER_R, 50001), (MstTowerEnum.SP_TOWER_HPUP_R, 50002),
        (MstTowerEnum.SP_TOWER_MPUP_R, 50003), (MstTowerEnum.SP_TOWER_MINIONUP_R, 50004),
    ];

    public static IEnumerable<IMasterRecord> All() => Towers.Rows.SelectMany(Of).Concat(Cannons());

    /// <summary>The abilities by which towers send out their friends.</summary>
    public static IEnumerable<(int Id, string Code, IMasterRecord Row)> Waves() =>
        from sheet in Towers.Rows
        from place in WavesOf(sheet)
        select (place.Id, place.Code, (IMasterRecord)new MstAbilityUnitcreateRecord
        {
            // The first wave comes after half an interval: with Every at 10, after 5 seconds.
            UnitId = (long)sheet.Minion, PosX = place.X, PosY = WaveDistance, FirstTime = sheet.Every / 2, Interval = sheet.Every,
        });

    /// <summary>
    /// Count picks the row of places, so it must lie between 0 and 3, and 0 gives no waves. The
    /// spare id is worked out from left to right: for tower 50003 the remainder is 2, times the 4
    /// rows of places is 8, so its waves get 208, 209 and 210 at most. A tower has no more than
    /// three places, so the blocks don't overlap; a fourth place would need a fifth row in the
    /// table, which widens the blocks and moves the spare ids.
    /// </summary>
    private static IEnumerable<(int Id, string Code, float X)> WavesOf(TowerSheet sheet) =>
        from place in _places[sheet.Count]
        let code = $"AB_UNITCREATE_{sheet.Code}_{place.Side}"
        let spare = SpareWaveId + sheet.Id % 50001 * _places.Length + Array.IndexOf(_places[sheet.Count], place)
        select (RowIds.Of<MstAbilityEnum>(code, spare), code, place.X);

    private static IEnumerable<IMasterRecord> Of(TowerSheet sheet)
    {
        // Made once for the sheet; the tower and all its variants share this attack id.
        var (attackId, rows) = AttackRows.Of(sheet.Code, sheet.Attack, SpareId + sheet.Id % 50001);
        foreach (var row in rows)
            yield return row;
        yield return TowerOf(sheet, sheet.Id, sheet.Code, attackId);
        // A variant has its own id and takes the enum's name as its code, but keeps the values of
        // the sheet. Tower 50001 yields four of them, 50003 only one.
        foreach (var (id, _) in _variants.Where(variant => variant.Original == sheet.Id))
            yield return TowerOf(sheet, (long)id, id.ToString(), attackId);
    }

    private static MstTowerRecord TowerOf(TowerSheet sheet, long id, string code, int attackId)
    {
        // Looked up by the sheet's id and not by the id passed in, because variants have no entry
        // of their own to rely on here; they take the original's name and models. A sheet without
        // a role makes First throw.
        var role = Cast.Towers.First(tower => tower.Id == sheet.Id);
        // Waves fill the ability columns first and the sheet's own abilities follow: with two
        // waves these start at Ability3Id. Fill throws if there are more abilities than columns.
        return new MstTowerRecord
        {
            Id = id, Value = code, Name = role.Name,
            BaseModelName = role.BaseModelName, BaseModelScale = 1,
            UpperModelName = role.UpperModelName, UpperModelScale = 1, UpperModelYpos = Height * 0.7f,
            AttackHeight = Height * 0.8f, AttackId = attackId, UnitHeight = Height, UnitWeightId = 1, CollisionRange = 1,
            Hp = sheet.Hp, MinionNum = sheet.Count, UnitId = (int)sheet.Minion,
        }.Fill("Ability{0}Id", WavesOf(sheet).Select(wave => (object)wave.Id).Concat(sheet.Abilities.Cast<object>()));
    }

    /// <summary>
    /// All cannons share one attack and the look of the first role, and differ only in id and code
    /// name. The enum value 0 gets no row.
    /// </summary>
    private static IEnumerable<IMasterRecord> Cannons()
    {
        var (attackId, rows) = AttackRows.Of("CANNON", Towers.CannonAttack, 0);
        var role = Cast.Cannons[0];
        return rows.Concat(Enum.GetValues<MstCannonEnum>().Where(id => id > 0).Select(id => new MstCannonRecord
        {
            Id = (long)id, Value = id.ToString(), Name = role.Name,
            BaseModelName = role.BaseModelName, BaseModelScale = 1,
            UpperModelName = role.UpperModelName, UpperModelScale = 1, UpperModelYpos = 0.5f,
            AttackHeight = 0.8f, AttackId = attackId,
        }));
    }
}
