namespace Qel.Client.App;

/// <summary>Routines and motions that follow the battle's clock.</summary>
public sealed partial class GameManager
{
    /// <summary>
    /// Runs a routine on a component and then the callback. On an inactive object nothing starts, and the callback runs
    /// at once.
    /// </summary>
    public static RoutineHandle? StartRoutine(Component component, IEnumerator routine, Action? callback = null)
    {
        if (component.SceneObject.IsActive)
            return component.StartRoutine(Run(routine, callback));

        callback?.Invoke();
        return null;
    }

    /// <summary>
    /// Plays a clip, or the default one, to its end at the battle's speed. With <paramref name="internalStop"/> it also
    /// waits while the simulation has stopped the battle.
    /// </summary>
    public static IEnumerator PlayAnimation(ClipPlayer player, string? name = null, bool internalStop = true)
    {
        if (player.States is not [var first, ..])
            yield break;

        var state = string.IsNullOrEmpty(name) ? first : player[name];
        if (state is null || !player.Play(state.Name))
            yield break;

        while (state.IsPlaying)
        {
            state.Speed = SpeedOfMotions(internalStop);
            yield return null;
        }
    }

    /// <summary>Shows the player's object for the length of a clip.</summary>
    public static void ShowWhilePlaying(ClipPlayer player, string? name = null, bool internalStop = true)
    {
        var shown = player.SceneObject;
        shown.SetActive(true);
        StartRoutine(player, PlayAnimation(player, name, internalStop), () => shown.SetActive(false));
    }

    private static IEnumerator Run(IEnumerator routine, Action? callback)
    {
        yield return routine;
        callback?.Invoke();
    }

    private static float SpeedOfMotions(bool internalStop)
    {
        if (!BattleLogicManager.Exists)
            return 1;
        return internalStop ? BattleLogicManager.Instance.TimeScaleInternalStop : BattleLogicManager.Instance.TimeScale;
    }
}
