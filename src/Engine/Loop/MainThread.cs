using System.Collections.Concurrent;

namespace Qel.Engine;

/// <summary>Runs what other threads hand over, at the start of the next frame and in order.</summary>
public sealed class MainThread : SynchronizationContext
{
    private static readonly ConcurrentQueue<Action> _posted = new();

    public static MainThread Context { get; } = new();

    public static void Post(Action action) => _posted.Enqueue(action);

    public override void Post(SendOrPostCallback d, object? state) => Post(() => d(state));

    internal static void RunPosted()
    {
        // What these post themselves waits for the next frame.
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var action); left--)
        {
            try
            {
                action();
            }
            catch (Exception e)
            {
                Log.Error($"A posted action failed: {e}");
            }
        }
    }
}
