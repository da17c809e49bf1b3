/*
 * Flies an emblem from one world position to another in three clips: it grows at the start, moves
 * to the target and vanishes there. `Play` runs them as one routine and hands the callback to it
 * for its end; `ScoreManager` uses that to update the score. `Each` starts a clip and yields once
 * for every frame in which it plays.
 */
using static Qel.Client.App.Audio;

namespace Qel.Client.App;

/// <summary>The emblem that flies from a broken tower to the score.</summary>
public sealed class TowerDestroy : QelElement
{
    /// <summary>
    /// Measured in the time of the first clip, which lasts 0.85 s, so the sound comes at its first
    /// frame at or after 0.4 s.
    /// </summary>
    private const float SoundTime = 0.4f;

    private readonly ClipPlayer _animation;

    public TowerDestroy()
    {
        (Width, Height) = (84, 84);
        var crown = new Image(Art.IconCrown) { Stretch = 0 };
        var rays = new Image(Art.Rays) { Width = 190, Height = 190, Color = Inks.Gold with { A = 0.6f } };
        Children = [rays, crown];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(
                    Motions.Grow(0.45f).Then(Motions.Hop(18, 0.4f)).On(crown),
                    new Clip((pose, t) => pose.Turn(z: 90 * t), 0.85f).On(rays)) with { Name = "Battle_TowerDestroy_In01" },
                Motions.Together(
                    new Clip((pose, t) => pose.Scale(1 - 0.45f * t), 0.55f).On(crown),
                    Motions.Vanish(0.2f).On(rays)) with { Name = "Battle_TowerDestroy_Move01" },
                Motions.Together(Motions.Vanish(0.15f).On(crown), Motions.Hidden.On(rays)) with { Name = "Battle_TowerDestroy_Out01" },
            ],
        });
    }

    public void Play(Vector3 from, Vector3 to, Action? callback) => GameManager.StartRoutine(this, Run(from, to), callback);

    public void Stop() => StopAllRoutines();

    private IEnumerator Run(Vector3 from, Vector3 to)
    {
        Transform.Position = from;
        var isHeard = false;
        foreach (var state in Each("Battle_TowerDestroy_In01"))
        {
            // The flag is needed because every later frame of the clip passes the time test too.
            if (!isHeard && state.Time >= SoundTime)
            {
                isHeard = true;
                Se.Play(SeConstants.se_btl_emblem);
            }

            yield return null;
        }

        foreach (var state in Each("Battle_TowerDestroy_Move01"))
        {
            Transform.Position = Vector3.Lerp(from, to, Ease.In(state.NormalizedTime));
            yield return null;
        }

        // The last frame of the move may come before the clip's end, so the target is set exactly.
        Transform.Position = to;
        foreach (var _ in Each("Battle_TowerDestroy_Out01"))
            yield return null;
    }

    /// <summary>A clip in each frame in which it plays, at the battle's speed.</summary>
    private IEnumerable<ClipState> Each(string name)
    {
        // Runs only when the caller's loop begins, so each clip starts after the one before has
        // ended.
        _animation.Play(name);
        // The caller has to wait a frame between steps, as the loops in `Run` do; the clip doesn't
        // advance within a frame, so the loop would otherwise not end.
        for (var state = _animation[name]; state is { IsPlaying: true };)
        {
            state.Speed = BattleLogicManager.Instance.TimeScale;
            yield return state;
        }
    }
}
