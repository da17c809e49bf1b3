using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Where the camera stands that looks at a card's models: for large pictures, and for the unit information.</summary>
internal static class StudioRows
{
    /// <summary>Of a figure with its hat.</summary>
    private const float Tall = 2.1f;

    private const float TowerTall = 3.2f;

    /// <summary>A group needs more room to its sides than above.</summary>
    private const float GroupRoom = 2.8f;

    /// <summary>How far the camera stands for each unit of room.</summary>
    private static readonly float[] _distances = [3.6f, 4.1f];

    public static IEnumerable<IMasterRecord> All() => FramesOf()
        .SelectMany(card => _distances.Select((distance, type) => (card, distance, type)))
        .Select((view, index) => new MstUnitStudioRecord
        {
            Id = index + 1, CardId = view.card.Id, Type = view.type,
            PosY = view.card.Room * 0.95f, PosZ = -view.card.Room * view.distance, TargetY = view.card.Room * 0.46f,
        });

    /// <summary>The feet of all stand in the same place of the picture.</summary>
    private static IEnumerable<(long Id, float Room)> FramesOf() =>
    [
        .. from sheet in Cards.Rows
           let height = Tall * sheet.Units.Max(unit => Units.Of(unit).Body.ModelScale)
           from id in UnitRows.VariantsOf(sheet.Id).Prepend(sheet.Id)
           select ((long)id, sheet.Units.Length > 1 ? Math.Max(GroupRoom, height) : height),
        .. Towers.Rows.Select(tower => ((long)tower.Id, TowerTall)),
    ];
}
