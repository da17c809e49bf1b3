using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Where the camera stands that looks at a card's models: for large pictures, and for the unit information.</summary>
internal static class StudioRows
{
    /// <summary>Of a figure with its hat.</summary>
    private const float Tall = 2.1f;

    /// <summary>A group takes so much of the picture's width.</summary>
    private const float GroupTall = 2.7f;

    private const float TowerTall = 3.2f;

    /// <summary>How far the camera stands for each unit of height.</summary>
    private static readonly float[] _distances = [3.6f, 4.1f];

    public static IEnumerable<IMasterRecord> All() => SizesOf()
        .SelectMany(card => _distances.Select((distance, type) => (card.Id, card.Size, Distance: distance, Type: type)))
        .Select((view, index) => new MstUnitStudioRecord
        {
            Id = index + 1, CardId = view.Id, Type = view.Type,
            PosY = view.Size * 0.95f, PosZ = -view.Size * view.Distance, TargetY = view.Size * 0.46f,
        });

    private static IEnumerable<(long Id, float Size)> SizesOf() =>
    [
        .. from sheet in Cards.Rows
           let scale = sheet.Units.Max(unit => Units.Of(unit).Body.ModelScale)
           let size = sheet.Units.Length > 1 ? GroupTall : Tall * scale
           from id in UnitRows.VariantsOf(sheet.Id).Prepend(sheet.Id)
           select ((long)id, size),
        .. Towers.Rows.Select(tower => ((long)tower.Id, TowerTall)),
    ];
}
