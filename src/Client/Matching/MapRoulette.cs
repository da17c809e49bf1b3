namespace Qel.Client.App;

/// <summary>
/// Maps hop in turns until one is chosen, as before a league battle.
/// The selector's own timeline then brings that one to the middle.
/// </summary>
public sealed class MapRoulette : QelElement
{
    private const int UsualMaps = 3;
    private const double Turn = 0.22;
    private const float Apart = 172;

    private readonly TimelinePlayer _director = new() { PlaysWhenActivated = false, EndMode = EndMode.Hold };
    private readonly List<Panel> _roots = [];
    private readonly Panel _row = new() { Stretch = 0 };

    public MapRoulette()
    {
        (Width, Height) = (Apart * UsualMaps, 200);
        SceneObject.Add(Random);
        Selector = new TimelineMapSelector
        {
            Random = Random, Director = _director, MapRootList = _roots, MakeRoom = Place, With = [_director],
            MapTemplate = () => new MapIcon(AnimatorStates.None) { Width = 150, Height = 190 },
        };
        Children = [_row, Selector];
        Place(UsualMaps);
    }

    /// <summary>Lets the maps hop.</summary>
    public TimelinePlayer Random { get; } = new() { PlaysWhenActivated = false, EndMode = EndMode.Hold };

    public TimelineMapSelector Selector { get; }

    /// <summary>Puts so many maps side by side. They get smaller where they would need more room than usual.</summary>
    public void Place(int count)
    {
        AddRoots(Math.Max(count, UsualMaps));
        _row.Transform.LocalScale = new(Math.Min(1, (float)UsualMaps / Math.Max(count, 1)));
        for (var i = 0; i < _roots.Count; i++)
        {
            Motions.Still.Sample(_roots[i].SceneObject, 0);
            _roots[i].X = (i - (count - 1) / 2f) * Apart;
        }
    }

    private void AddRoots(int maps)
    {
        if (_roots.Count >= maps)
            return;

        while (_roots.Count < maps)
            _roots.Add(_row.Add(new Panel { Width = 150, Height = 190 }));
        (Random.Timeline, _director.Timeline) = (MakeRoulette(maps), MakeDecision());
    }

    /// <summary>Each map hops in its turn. How soon the first one follows depends on their number.</summary>
    private static Timeline MakeRoulette(int maps) => new()
    {
        LeastDuration = Turn * (maps + 1),
        Tracks =
        [
            .. Enumerable.Range(0, maps).Select(i => new AnimationTrack
            {
                Name = TimelineMapSelector.DecideTrack(i),
                Clips = [new AnimationClip(0, Motions.Still), new AnimationClip(i * Turn, Motions.Hop(16, (float)Turn))],
            }),
            .. Enumerable.Range(0, maps).Select(i => new LoopTrack
            {
                Name = TimelineMapSelector.RandomTrack(i),
                Clips =
                [
                    new LoopClip { Kind = LoopClip.Type.LoopStart },
                    new LoopClip { Kind = LoopClip.Type.LoopEnd, Start = Turn * (i + 1), Duration = Turn },
                ],
            }),
        ],
    };

    /// <summary>The chosen one comes to the middle and the others make room.</summary>
    private Timeline MakeDecision() => new()
    {
        LeastDuration = 2.6,
        Tracks =
        [
            new AnimationTrack
            {
                Name = "MapSelectAnim",
                Clips = [new AnimationClip(0, Motions.Pulse(0.06f, 0.8f) with { Length = 2.6f })],
            },
            .. Enumerable.Range(0, _roots.Count).Select(chosen => new AnimationTrack
            {
                Name = TimelineMapSelector.DecideTrack(chosen), Target = this, Clips = [new AnimationClip(0, Choose(chosen))],
            }),
        ],
    };

    private Clip Choose(int chosen) => new((pose, t) =>
    {
        var way = Ease.Spring(t);
        for (var i = 0; i < _roots.Count; i++)
        {
            if (i == chosen)
                pose[_roots[i]].Move(pose[_roots[i]].WayTo(this).X * way);
            else
                pose[_roots[i]].Scale(1 - Ease.In(t));
        }
    }, 0.3f);
}
