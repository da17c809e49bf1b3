/*
 * Starts routines and resumes them in two passes: Step leaves out those that wait for the end of
 * the frame, and EndFrame takes only those. Finished handles stay listed until the next pass
 * begins.
 */
using System.Collections;

namespace Qel.Engine;

/// <summary>The routines of all components, in the order in which they were started.</summary>
internal static class Routines
{
    private static readonly List<RoutineHandle> _running = [];

    public static RoutineHandle? Start(Component owner, IEnumerator routine)
    {
        if (!owner.SceneObject.IsActive || owner.IsDestroyed)
        {
            Log.Info($"No routine on the inactive '{owner.SceneObject.Path}'.");
            return null;
        }

        var handle = new RoutineHandle(owner, routine);
        // Listed before the first step, so that a routine ending in it can be removed again.
        owner.RunningRoutines.Add(handle);
        handle.Step();
        if (!handle.IsOver)
            _running.Add(handle);
        return handle;
    }

    public static void StopAll(Component owner)
    {
        // Stop takes the handle off this list, which ends the loop.
        while (owner.RunningRoutines.Count > 0)
            owner.RunningRoutines[^1].Stop();
    }

    public static void Step() => Step(endOfFrame: false);

    public static void EndFrame() => Step(endOfFrame: true);

    private static void Step(bool endOfFrame)
    {
        _running.RemoveAll(handle => handle.IsOver);
        // Those that are started meanwhile have had their first step.
        for (int i = 0, count = _running.Count; i < count; i++)
        {
            // An earlier routine of this pass may have stopped this one.
            if (!_running[i].IsOver && _running[i].WaitsForEndOfFrame == endOfFrame)
                _running[i].Step();
        }
    }
}
