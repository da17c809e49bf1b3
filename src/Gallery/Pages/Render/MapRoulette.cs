/*
 * Shows three maps that hop in turn until one is picked, slides that one to the middle while the
 * others shrink, then puts them back and begins again. Two timelines share the same three root
 * panels: the roulette plays first and is paused before the decision starts. OnStart gives the
 * stages to the selector, and Running then switches between the timelines without end.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Maps take turns until one is chosen, as before a league match.</summary>
internal sealed class MapRoulette : Element
{
    /// <summary>
    /// Seconds that one map hops. The hops start at 0, 0.22 and 0.44, so the third ends at 0.66;
    /// the roulette lasts at least four turns, 0.88, to hold the last loop end, which starts at
    /// 0.66.
    /// </summary>
    private const double Turn = 0.22;
    /// <summary>
    /// From the middle of one map to the next. The maps are 150 wide, so 22 stays free between
    /// them.
    /// </summary>
    private const float Apart = 172;

    private static readonly long[] _stages = [(long)MstStageEnum.normal04, (long)MstStageEnum.Bush14, (long)MstStageEnum.Desert12];

    private readonly TimelineMapSelector _selector;
    /// <summary>
    /// Neither player starts by itself, since Running decides which of the two plays.
    /// </summary>
    private readonly TimelinePlayer _random = new() { PlaysWhenActivated = false, EndMode = EndMode.Hold };
    private readonly TimelinePlayer _director = new() { PlaysWhenActivated = false };
    /// <summary>
    /// Stand at -172, 0 and 172. Choose relies on this spacing and on the middle one being number
    /// 1.
    /// </summary>
    private readonly Panel[] _roots = [.. Enumerable.Range(0, 3).Select(i => new Panel { X = (i - 1) * Apart, Width = 150, Height = 190 })];

    public MapRoulette()
    {
        MasterdataManager.Fill(MasterTables.Load().Get);
        (Width, Height) = (520, 260);
        // Both timelines are set before the selector receives their players.
        _random.Timeline = MakeRoulette();
        _director.Timeline = MakeDecision();
        SceneObject.Add(_random);
        Children =
        [
            .. _roots,
            _selector = new TimelineMapSelector
            {
                Random = _random, Director = _director, MapRootList = _roots, With = [_director],
                MapTemplate = () => new MapIcon(AnimatorStates.None) { Width = 150, Height = 190 },
            },
        ];
    }

    protected override void OnStart()
    {
        _selector.InitSelector(_stages);
        StartRoutine(Running());
    }

    private IEnumerator Running()
    {
        for (var chosen = 0; ; chosen = (chosen + 1) % _stages.Length)
        {
            _random.Restart();
            yield return new SkippableWaitForSeconds(2.5f);
            _random.Pause();
            _selector.SetMap(chosen);
            // Makes the chosen map the last sibling before it moves, as an outer one slides
            // towards the place of the middle one.
            _roots[chosen].SceneObject.SetAsLastSibling();
            _director.Restart();
            yield return _director.WaitForFinished();
        }
    }

    /// <summary>Each map hops in its turn. How soon the first one follows depends on their number.</summary>
    private static Timeline MakeRoulette() => new()
    {
        LeastDuration = Turn * 4,
        Tracks =
        [
            .. Enumerable.Range(1, 3).Select(i => new AnimationTrack
            {
                Name = $"MapDicisionAnim0{i}",
                Clips = [new AnimationClip(0, Motions.Still), new AnimationClip((i - 1) * Turn, Motions.Hop(16, (float)Turn))],
            }),
            .. Enumerable.Range(1, 3).Select(i => new LoopTrack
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
            .. Enumerable.Range(0, 3).Select(chosen => new AnimationTrack
            {
                Name = $"MapDicisionAnim0{chosen + 1}", Target = this,
                Clips = [new AnimationClip(0, Choose(chosen)), new AnimationClip(2.3, GoBack(Choose(chosen)))],
            }),
        ],
    };

    /// <summary>
    /// Plays a clip backwards in the same time. It starts at 2.3 and takes 0.3, so it ends at 2.6,
    /// the least length of the decision.
    /// </summary>
    private static Clip GoBack(Clip way) => way with { Motion = (pose, t) => way.Motion(pose, 1 - t) };

    /// <summary>
    /// Works the pose out from the progress alone and keeps nothing between calls, which is what
    /// lets GoBack run it in reverse.
    /// </summary>
    private Clip Choose(int chosen) => new((pose, t) =>
    {
        var way = Ease.Spring(t);
        for (var i = 0; i < _roots.Length; i++)
        {
            // The way to the middle depends on the place: map 0 goes 172 to the right, map 2 goes
            // 172 to the left and map 1 stays. The other two shrink where they are.
            if (i == chosen)
                pose[_roots[i]].Move((1 - i) * Apart * way);
            else
                pose[_roots[i]].Scale(1 - Ease.In(t));
        }
    }, 0.3f);
}
