using Qel.Content.Master.Battles;
using Qel.Content.Master.Missions;
using Qel.Content.Master.Pieces;
using Qel.Content.Master.Teams;
using Qel.Content.Tutorial;
using Qel.Shared.Master;
using Qel.Shared.Serialization;

namespace Qel.Content.Master;

/// <summary>
/// The game's master data: tables written in JSON, and those that follow from the sheets of cast, cards and stages.
/// </summary>
public sealed class MasterTables
{
    private readonly Dictionary<Type, IMasterRecord[]> _tables;

    private MasterTables(IEnumerable<IMasterRecord> rows) => _tables = rows.GroupBy(row => row.GetType())
        .ToDictionary(table => table.Key, table => table.OrderBy(row => row.Id).ToArray());

    public IReadOnlyCollection<Type> RecordTypes => _tables.Keys;

    /// <summary>Reads and checks all tables.</summary>
    public static MasterTables Load()
    {
        var tables = new MasterTables(
        [
            .. JsonTables.All(), .. WordRows.All(), .. StoryRows.All(),
            .. UnitRows.All(), .. DrawRows.All(), .. AbilityRows.All(), .. TowerRows.All(),
            .. CardRows.All(), .. RecommendDeckRows.All(), .. StudioRows.All(),
            .. StageRows.All(), .. OpponentRows.All(), .. Manners.All(), .. LeagueRewardRows.All(),
            .. SeasonRows.All(), .. RivalRows.All(), .. TriArenaRows.All(), .. CardTagRows.All(), .. RoomRows.All(),
            .. NicePlayRows.All(), .. MissionRows.All(), .. WebLinkRows.All(), .. TipRows.All(), .. StatusRows.All(),
            .. TrophyRows.All(), .. BondRows.All(), .. TutorialRows.All(), .. LessonRows.All(),
            .. NameRows.All(), .. TitleRows.All(),
        ]);
        var problems = MasterCheck.ProblemsOf(tables).ToArray();
        return problems.Length == 0 ? tables : throw new InvalidDataException(string.Join('\n', problems));
    }

    /// <summary>The rows of a table in the order of their ids; a table without rows is empty.</summary>
    public TRecord[] Get<TRecord>() where TRecord : IMasterRecord => [.. Get(typeof(TRecord)).Cast<TRecord>()];

    public IMasterRecord[] Get(Type recordType) => _tables.GetValueOrDefault(recordType, []);

    /// <summary>A table of texts as a file, for a game that hasn't met a server yet; null for another table.</summary>
    public byte[]? WriteTexts(string name) => name switch
    {
        "mst_word" => Records.ToJson(Get<MstWordRecord>()),
        "mst_client_word" => Records.ToJson(Get<MstClientWordRecord>()),
        "mst_message" => Records.ToJson(Get<MstMessageRecord>()),
        "mst_rescode_message" => Records.ToJson(Get<MstRescodeMessageRecord>()),
        _ => null,
    };

    /// <summary>The tables as the battle simulation reads them, with further rows if wanted.</summary>
    public byte[] CreateLogicMaster(params IEnumerable<IMasterRecord> furtherRows)
    {
        var further = furtherRows.ToLookup(row => row.GetType());
        return MasterPlugin.Create(
            [.. MasterPlugin.RecordTypes.Select(type => Get(type).Concat(further[type]).ToArray())], MasterPlugin.Version);
    }
}
