namespace Qel.Client.App;

/// <summary>
/// The selector of leagues. One timeline runs over the maps, as fast as suits their number, and another one lifts the chosen
/// map out.
/// </summary>
public sealed class TimelineMapSelector : TimelineMapSelectorBase
{
    private const string SelectTrack = "MapSelectAnim";

    private static readonly string[] _decideTrackNames = ["MapDicisionAnim01", "MapDicisionAnim02", "MapDicisionAnim03"];
    private static readonly string[] _randomTrackNames = ["Loop Track01", "Loop Track02", "Loop Track03"];

    private readonly List<MapIcon> _mapIconList = [];

    /// <summary>The timeline that runs over the maps.</summary>
    public required TimelinePlayer Random { get; init; }

    /// <summary>The timeline that lifts out the chosen one.</summary>
    public required TimelinePlayer Director { get; init; }

    public required Func<MapIcon> MapTemplate { get; init; }

    /// <summary>Where the icons stand, three at most.</summary>
    public required IReadOnlyList<Element> MapRootList { get; init; }

    public IReadOnlyList<MapIcon> MapIconList => _mapIconList;

    public override void InitSelector(IReadOnlyList<long> list)
    {
        if (_mapIconList.Count == 0)
            CreateIcons();
        for (var i = 0; i < _mapIconList.Count; i++)
        {
            _mapIconList[i].IsShown = i < list.Count;
            if (i >= list.Count)
                continue;

            _mapIconList[i].SetIcon(list[i]);
            Random.BindObject(_decideTrackNames[i], _mapIconList[i].Anim);
        }

        PlayOnly(Random, _randomTrackNames, list.Count - 1);
    }

    public override void SetMap(int index)
    {
        Director.BindObject(SelectTrack, _mapIconList[index].Anim);
        PlayOnly(Director, _decideTrackNames, index);
    }

    private static void PlayOnly(TimelinePlayer player, string[] tracks, int index)
    {
        for (var i = 0; i < tracks.Length; i++)
            player.SetMute(tracks[i], i != index);
    }

    private void CreateIcons()
    {
        foreach (var root in MapRootList.Take(_decideTrackNames.Length))
        {
            var icon = MapTemplate();
            root.Add(icon);
            _mapIconList.Add(icon);
        }
    }
}
