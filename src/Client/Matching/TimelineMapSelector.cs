namespace Qel.Client.App;

/// <summary>
/// The selector of leagues. One timeline runs over the maps,
/// as fast as suits their number, and another one lifts the chosen map out.
/// </summary>
public sealed class TimelineMapSelector : TimelineMapSelectorBase
{
    private const string SelectTrack = "MapSelectAnim";

    private readonly List<MapIcon> _mapIconList = [];

    /// <summary>The timeline that runs over the maps.</summary>
    public required TimelinePlayer Random { get; init; }

    /// <summary>The timeline that lifts out the chosen one.</summary>
    public required TimelinePlayer Director { get; init; }

    public required Func<MapIcon> MapTemplate { get; init; }

    /// <summary>Makes room for so many maps before they are shown.</summary>
    public Action<int>? MakeRoom { private get; init; }

    /// <summary>Where the icons stand. More may come later.</summary>
    public required IReadOnlyList<Element> MapRootList { get; init; }

    public IReadOnlyList<MapIcon> MapIconList => _mapIconList;

    /// <summary>In the first timeline the track that moves this map; in the second one the track that chooses it.</summary>
    public static string DecideTrack(int map) => $"MapDicisionAnim{map + 1:00}";

    /// <summary>Lets the first map follow on this one.</summary>
    public static string RandomTrack(int map) => $"Loop Track{map + 1:00}";

    public override void InitSelector(IReadOnlyList<long> list)
    {
        MakeRoom?.Invoke(list.Count);
        CreateIcons();
        for (var i = 0; i < _mapIconList.Count; i++)
        {
            _mapIconList[i].IsShown = i < list.Count;
            if (i >= list.Count)
                continue;

            _mapIconList[i].SetIcon(list[i]);
            Random.BindObject(DecideTrack(i), _mapIconList[i].Anim);
        }

        PlayOnly(Random, RandomTrack, list.Count - 1);
    }

    public override void SetMap(int index)
    {
        Director.BindObject(SelectTrack, _mapIconList[index].Anim);
        PlayOnly(Director, DecideTrack, index);
    }

    private void PlayOnly(TimelinePlayer player, Func<int, string> nameTrack, int index)
    {
        for (var i = 0; i < _mapIconList.Count; i++)
            player.SetMute(nameTrack(i), i != index);
    }

    private void CreateIcons()
    {
        foreach (var root in MapRootList.Skip(_mapIconList.Count))
        {
            var icon = MapTemplate();
            root.Add(icon);
            _mapIconList.Add(icon);
        }
    }
}
