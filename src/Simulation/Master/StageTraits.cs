namespace Qel.Simulation;

/// <summary>The lie of a stage, with all places measured from the middle of the map.</summary>
internal sealed class StageTraits
{
    /// <summary>The work memory has room for so many.</summary>
    public const int MaxCells = 512;

    // What a row is about.
    private const int Map = 0;
    private const int Tower = 2;
    private const int Cannon = 3;
    private const int Gimmick = 4;
    private const int Forbidden = 5;

    public readonly int Width = 25;
    public readonly int Height = 14;

    /// <summary>By team, then by lane.</summary>
    public readonly StagePiece[][] Towers;

    public readonly StagePiece[][] Cannons;

    /// <summary>Nothing may stand or walk here.</summary>
    public readonly Rectangle[] ForbiddenAreas;

    /// <summary>Closed to all who walk.</summary>
    public readonly Rectangle[] Ponds;

    public readonly StageGimmick[] Gimmicks;

    public StageTraits(BridgeMstStageParameterRecord[] rows, LogicMasterBlob blob)
    {
        foreach (var map in rows.Where(row => row.dataType == Map).Take(1))
            (Width, Height) = (map.width, map.height);

        Towers = ByTeam(rows, Tower, row => Piece(row, 1, 1));
        Cannons = ByTeam(rows, Cannon, row => Piece(row, 1, 0.5f));
        ForbiddenAreas = [.. rows.Where(row => row.dataType == Forbidden).Select(row => Area(row, row.width, row.height))];

        var kinds = blob.Rows<BridgeMstStageGimmickRecord>().ToArray();
        var effects = blob.Rows<BridgeMstStageGimmickEffectRecord>().ToArray();
        Gimmicks =
        [
            .. from row in rows
               where row.dataType == Gimmick
               from kind in kinds
               where kind.id == row.dataId
               select new StageGimmick(kind.gimmickType, Area(row, kind.width, kind.height),
                   effects.FirstOrDefault(effect => effect.id == kind.effect)),
        ];
        Ponds = [.. from gimmick in Gimmicks where gimmick.Type == MstStageGimmickTypeEnum.Pond select gimmick.Area];
    }

    /// <summary>Whether the work memory has room for all cells.</summary>
    public bool FitsMemory =>
        Width is > 0 and <= byte.MaxValue && Height is > 0 and <= byte.MaxValue && Width * Height <= MaxCells;

    private static StagePiece[][] ByTeam(
        BridgeMstStageParameterRecord[] rows, int dataType, Func<BridgeMstStageParameterRecord, StagePiece> piece) =>
    [
        [.. rows.Where(row => row.dataType == dataType && row.teamType == 0).Select(piece)],
        [.. rows.Where(row => row.dataType == dataType && row.teamType != 0).Select(piece)],
    ];

    private StagePiece Piece(BridgeMstStageParameterRecord row, float toCentreX, float toCentreZ) =>
        new((int)row.dataId, FromCorner(row.x + toCentreX, row.y + toCentreZ), row.width, row.height);

    private Rectangle Area(BridgeMstStageParameterRecord row, int width, int height) =>
        new(FromCorner(row.x + width * 0.5f, row.y + height * 0.5f), width * 0.5f, height * 0.5f);

    private PointData FromCorner(float x, float z) => new() { x = x - Width * 0.5f, z = z - Height * 0.5f };
}

/// <summary>A tower or cannon of a stage, with the extents of the deploy area around it.</summary>
internal readonly record struct StagePiece(int Id, PointData Position, int Width, int Height);

internal readonly record struct StageGimmick(
    MstStageGimmickTypeEnum Type, Rectangle Area, BridgeMstStageGimmickEffectRecord Effect);
