/*
 * Turns the flat parameter rows of one stage into typed lists. Of fetches the stage's rows once,
 * sorts them by their DataType and copies them out at once, so the result no longer depends on the
 * row list.
 */
namespace Qel.Client.App;

/// <summary>A stage as plain data. Places are cells, counted from a corner.</summary>
public sealed record StageParam(
    long StageId, long MapId, IReadOnlyList<AreaParam> Lanes, IReadOnlyList<TowerParam> Towers, IReadOnlyList<CannonParam> Cannons,
    IReadOnlyList<GimmickParam> Gimmicks, IReadOnlyList<AreaParam> Forbiddens)
{
    /// <summary>Null for an unknown stage.</summary>
    public static StageParam? Of(long stageId)
    {
        var rows = RowsOf(stageId);
        // A stage that has rows but none for the map gets map id 0.
        return rows.Count == 0 ? null : new(
            stageId, Rows(StagePart.Map).FirstOrDefault()?.DataId ?? 0, [.. Rows(StagePart.Lane).Select(ToArea)],
            [.. Rows(StagePart.Tower).Select(row => new TowerParam(row.DataId, row.TeamType, (int)row.X, (int)row.Y))],
            [.. Rows(StagePart.Cannon).Select(row => new CannonParam(row.DataId, row.TeamType, row.X, row.Y))],
            [.. Rows(StagePart.Gimmick).Select(row => new GimmickParam(row.DataId, (int)row.X, (int)row.Y))],
            [.. Rows(StagePart.Forbidden).Select(ToArea)]);

        IEnumerable<MstStageParameterRecord> Rows(StagePart part) => rows.Where(row => row.DataType == (int)part);
        // The casts cut off fractions, so 3.7 becomes cell 3.
        static AreaParam ToArea(MstStageParameterRecord row) => new((int)row.X, (int)row.Y, row.Width, row.Height);
    }

    /// <summary>
    /// Goes through the whole table on each call, so keep the list instead of asking repeatedly.
    /// </summary>
    internal static List<MstStageParameterRecord> RowsOf(long stageId) =>
        [.. MasterdataManager.All<MstStageParameterRecord>().Where(row => row.StageId == stageId)];
}

public readonly record struct AreaParam(int X, int Y, int Width, int Height);

public readonly record struct TowerParam(long TowerId, int TeamType, int X, int Y);

/// <summary>
/// Unlike towers and gimmicks, cannons keep fractions and may stand between cells, as at 3.5.
/// </summary>
public readonly record struct CannonParam(long CannonId, int TeamType, float X, float Y);

public readonly record struct GimmickParam(long GimmickId, int X, int Y);
