using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Constants.TeamDef;

/// <summary>What a list of options stands for.</summary>
public sealed class TeamDropdownAssist
{
    private const string Unknown = "UNKNOWN";

    private readonly List<(long MstId, string Name)> _options = [];

    public void Initialize(PlayStyle[] records) => Take(records.Select(style => ((long)style, style.ToName())));

    public void Initialize(IReadOnlyList<MstRegionRecord> records) =>
        Take(records.Select(region => (region.Id, region.Name ?? "")));

    public void Initialize(IReadOnlyList<MstTeamJoinConditionRecord> records) =>
        Take(records.Select(condition => (condition.Id, condition.Name ?? "")));

    public List<string> GetOptionDataList() => [.. _options.Select(option => option.Name)];

    /// <summary>0 where there is no option.</summary>
    public long GetMasterId(int index) => _options.ElementAtOrDefault(index).MstId;

    /// <summary>The first one for what isn't among them.</summary>
    public int GetIndex(long mstId) => Math.Max(0, _options.FindIndex(option => option.MstId == mstId));

    public static PlayStyle GetPlayStyleId(int style) => (PlayStyle)style;

    /// <summary>0 for a region that this version doesn't know.</summary>
    public static long GetRegionId(string? regionValue) => Find(regionValue)?.Id ?? 0;

    public static string GetRegionName(string? regionValue) => Find(regionValue)?.Name ?? Unknown;

    /// <summary>What is sent for it.</summary>
    public static string GetRegionValue(long mstId) => MasterdataManager.Get<MstRegionRecord>(mstId)?.Value ?? Unknown;

    private static MstRegionRecord? Find(string? value) =>
        MasterdataManager.All<MstRegionRecord>().FirstOrDefault(region => region.Value == value);

    private void Take(IEnumerable<(long MstId, string Name)> options)
    {
        _options.Clear();
        _options.AddRange(options);
    }
}
