/*
 * Turns the stage sheets into master records. All walks Stages.Rows and has Of write, for each
 * sheet, a stage row, a map row and then one numbered row for each thing that stands on the
 * ground; the rows of Stages.Features and Stages.Effects follow unchanged. ElementsOf lays out
 * what every stage shares, namely ground, lanes, towers and cannons, and adds the sheet's own
 * features through Mirrored, which looks up their size in Stages.Features. Row ids come from the
 * order in which ElementsOf lists things, so that order is part of the result.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>Rows of the stages and of all that stands on them.</summary>
internal static class StageRows
{
    /// <summary>
    /// The width and height of the ground row and of the lanes, and the basis for mirroring. The
    /// columns, the lane cuts and the rows passed to Buildings are plain numbers that don't follow
    /// a change here.
    /// </summary>
    private const int MapWidth = 25;
    private const int MapHeight = 14;
    /// <summary>
    /// The number under which Cast.Towers lists the plain tower.
    /// </summary>
    private const int StandardTower = 50001;
    /// <summary>
    /// The number of the entry in Cast.Cannons.
    /// </summary>
    private const int StandardCannon = 1;

    /// <summary>
    /// Eight cells apart; each cannon column lies halfway between two of these, as 7.5 between 3.5
    /// and 11.5.
    /// </summary>
    private static readonly float[] _towerColumns = [3.5f, 11.5f, 19.5f];
    private static readonly float[] _cannonColumns = [7.5f, 15.5f];
    /// <summary>
    /// The lanes must cover the map's width without gap or overlap: 0 to 7, 8 to 16 and 17 to 24,
    /// so 8 + 9 + 8 = 25.
    /// </summary>
    private static readonly (int X, int Width)[] _lanes = [(0, 8), (8, 9), (17, 8)];

    /// <summary>
    /// Needs an entry for each StageMap that a sheet uses. The lookup in Of throws
    /// KeyNotFoundException without one, and then All returns no rows.
    /// </summary>
    private static readonly Dictionary<StageMap, (MstStageMapColorEnum Color, string Title)> _colors = new()
    {
        [StageMap.Meadow] = (MstStageMapColorEnum.Green, "#3F7F29"), [StageMap.Forest] = (MstStageMapColorEnum.DarkGreen, "#2F6B3A"),
        [StageMap.Campfire] = (MstStageMapColorEnum.Red, "#C8452B"), [StageMap.Sandpit] = (MstStageMapColorEnum.Yellow, "#9A6412"),
    };

    /// <summary>Every stage has pictures of its own.</summary>
    public static string PictureOf(MstStageEnum stage) => $"Map_{stage}";

    /// <summary>
    /// The collection expression runs the iterators to their end at once, so a missing color or
    /// feature shows up in the call itself and not later while reading.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() => [.. Stages.Rows.SelectMany(Of), .. Stages.Features, .. Stages.Effects];

    private static IEnumerable<IMasterRecord> Of(StageSheet sheet)
    {
        // Value is the name of the enum member, so renaming a member changes the data, and through
        // PictureOf the picture's path too. The rows take only the Japanese texts.
        yield return new MstStageRecord
        {
            Id = (long)sheet.Id, Value = sheet.Id.ToString(),
            _stageName = sheet.Name.Japanese, _description = sheet.Description.Japanese,
        };
        yield return new MstStageMapRecord
        {
            Id = (long)sheet.Id, Value = sheet.Id.ToString(), TemplatePath = PictureOf(sheet.Id), Title = sheet.Name.Japanese,
            Color = _colors[sheet.Map].Color, TitleColor = _colors[sheet.Map].Title,
        };

        // Stage ids are far enough apart for a hundred elements each.
        var id = (long)sheet.Id * 100;
        // The first fourteen offsets are the same for every stage: 0 is the ground, 1 to 3 the
        // lanes, 4 to 9 the towers, 10 to 13 the cannons. Features begin at 14. Something new
        // placed before them would shift the ids of all that follows.
        foreach (var element in ElementsOf(sheet))
        {
            // Writing into the element is possible without side effects because ElementsOf makes
            // new records on each call. A record shared between stages would end up with the id of
            // the last one.
            element.Id = id++;
            element.StageId = (long)sheet.Id;
            yield return element;
        }
    }

    /// <summary>
    /// Leaves Id and StageId open; Of fills them in. DataType tells the kinds apart: 0 ground, 1
    /// lane, 2 tower, 3 cannon, 4 feature.
    /// </summary>
    private static IEnumerable<MstStageParameterRecord> ElementsOf(StageSheet sheet) =>
    [
        new() { DataType = 0, DataId = (long)sheet.Id, Width = MapWidth, Height = MapHeight },
        .. _lanes.Select(lane => new MstStageParameterRecord { DataType = 1, X = lane.X, Width = lane.Width, Height = MapHeight }),
        .. Buildings(2, StandardTower, _towerColumns, 1, 11, width: 3, height: 4),
        .. Buildings(3, StandardCannon, _cannonColumns, 1, 12, width: 2, height: 1),
        .. sheet.Features.SelectMany(feature => Mirrored(feature.Feature, feature.X, feature.Y)),
    ];

    /// <summary>
    /// Goes through all columns of team 0 before those of team 1, so the towers at offsets 4 to 6
    /// belong to team 0 and those at 7 to 9 to team 1. The rows of both sides are given by the
    /// caller and not mirrored.
    /// </summary>
    private static IEnumerable<MstStageParameterRecord> Buildings(
        int dataType, int dataId, float[] columns, float homeRow, float visitorRow, int width, int height) =>
        from side in new[] { (Team: 0, Y: homeRow), (Team: 1, Y: visitorRow) }
        from x in columns
        select new MstStageParameterRecord
        {
            DataType = dataType, DataId = dataId, TeamType = side.Team, X = x, Y = side.Y, Width = width, Height = height,
        };

    /// <summary>
    /// Gives a feature and its twin, turned half around the middle of the map. A pond of 3 by 2 at
    /// (7, 6) gets its twin at 25 - 7 - 3 = 15 and 14 - 6 - 2 = 6. To keep both on the map, x must
    /// lie between 0 and 25 less the width, and y between 0 and 14 less the height.
    /// </summary>
    private static IEnumerable<MstStageParameterRecord> Mirrored(StageFeature feature, int x, int y)
    {
        // First throws if the feature has no row in Stages.Features, so a new StageFeature needs
        // its row there before a sheet may use it.
        var size = Stages.Features.First(row => row.Id == (long)feature);
        // The size is subtracted because X and Y name the corner with the lowest values, and the
        // turn makes the opposite corner the lowest.
        var (otherX, otherY) = (MapWidth - x - size.Width, MapHeight - y - size.Height);
        yield return new MstStageParameterRecord { DataType = 4, DataId = (long)feature, X = x, Y = y };
        // A feature in the exact middle is its own twin, as a bush at (11, 6) is, since 25 - 11 -
        // 3 = 11 and 14 - 6 - 2 = 6. Without this check it would lie there twice.
        if ((otherX, otherY) != (x, y))
            yield return new MstStageParameterRecord { DataType = 4, DataId = (long)feature, X = otherX, Y = otherY };
    }
}
