// The engine's services are static, as a process holds one game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Qel.Engine.Tests;

/// <summary>A fresh, empty engine for each test, which fails with what it didn't expect in the log.</summary>
public abstract class World : IDisposable
{
    private readonly Complaints _complaints = new();

    protected World() => GameLoop.Reset();

    public virtual void Dispose()
    {
        GameLoop.Reset();
        GC.SuppressFinalize(this);
        _complaints.Dispose();
    }

    /// <summary>This will be logged as a warning or an error, so often.</summary>
    protected void ExpectLog(string part, int times = 1) => _complaints.Expect(part, times);

    protected static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Step();
    }

    /// <summary>What doing this leaves to the collector. Now and then the runtime itself takes some bytes: then once more tells.</summary>
    protected static long BytesOf(Action action) => Enumerable.Range(0, 3).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });

    /// <summary>Puts a component's object into the scene.</summary>
    protected static T Place<T>(T component) where T : Component
    {
        Scenes.Place(component.SceneObject);
        return component;
    }
}
