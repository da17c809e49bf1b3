namespace Qel.Client.App;

/// <summary>
/// Maps hop in turns until one is chosen, as before a league battle. The selector's own timeline then brings that one to the
/// middle.
/// </summary>
public sealed class MapRoulette : QelElement
{
    private const int Maps = 3;
    private const double Turn = 0.22;
    private const float Apart = 172;

    private readonly TimelinePlayer _director = new() { PlaysWhenActivated = false, EndMode = EndMode.Hold };
    private readonly Panel[] _roots = [.. Enumerable.Range(0, Maps).Select(_ => new Panel { Width = 150, Height = 190 })];

    public MapRoulette()
    {
        (Width, Height) = (Apart * Maps, 200);
        Random.Timeline = MakeRoulette();
        _director.Timeline = MakeDecision();
        SceneObject.Add(Random);
        Selector = new TimelineMapSelector
        {
            Random = Random, Director = _director, MapRootList = _roots, With = [_director],
            MapTemplate = () => new MapIcon(AnimatorStates.None) { Width = 150, Height = 190 },
        };
        Children = [.. _roots, Selector];
        Place(Maps);
    }

    /// <summary>Lets the maps hop.</summary>
    public TimelinePlayer Random { get; } = new() { PlaysWhenActivated = false, EndMode = EndMode.Hold };

    public TimelineMapSelector Selector { get; }

    /// <summary>Puts so many maps side by side.</summary>
    public void Place(int count)
    {
        for (var i = 0; i < Maps; i++)
        {
            Motions.Still.Sample(_roots[i].SceneObject, 0);
            _roots[i].X = (i - (Math.Min(count, Maps) - 1) / 2f) * Apart;
        }
    }

    /// <summary>Each map hops in its turn. How soon the first one follows depends on their number.</summary>
    private static Timeline MakeRoulette() => new()
    {
        LeastDuration = Turn * 4,
        Tracks =
        [
            .. Enumerable.Range(1, Maps).Select(i => new AnimationTrack
            {
                Name = $"MapDicisionAnim0{i}",
                Clips = [new AnimationClip(0, Motions.Still), new AnimationClip((i - 1) * Turn, Motions.Hop(16, (float)Turn))],
            }),
            .. Enumerable.Range(1, Maps).Select(i => new LoopTrack
            {
                Name = $"Loop Track0{i}",
                Clips = [new LoopClip { Kind = LoopClip.Type.LoopStart }, new LoopClip { Kind = LoopClip.Type.LoopEnd, Start = Turn * i, Duration = Turn }],
            }),
        ],
    };

    /// <summary>The chosen one comes to the middle and the others make room.</summary>
    private Timeline MakeDecision() => new()
    {
        LeastDuration = 2.6,
        Tracks =
        [
            new AnimationTrack { Name = "MapSelectAnim", Clips = [new AnimationClip(0, Motions.Pulse(0.06f, 0.8f) with { Length = 2.6f })] },
            .. Enumerable.Range(0, Maps).Select(chosen => new AnimationTrack
            {
                Name = $"MapDicisionAnim0{chosen + 1}", Target = this, Clips = [new AnimationClip(0, Choose(chosen))],
            }),
        ],
    };

    private Clip Choose(int chosen) => new((pose, t) =>
    {
        var way = Ease.Spring(t);
        for (var i = 0; i < _roots.Length; i++)
        {
            if (i == chosen)
                pose[_roots[i]].Move(pose[_roots[i]].WayTo(this).X * way);
            else
                pose[_roots[i]].Scale(1 - Ease.In(t));
        }
    }, 0.3f);
}
