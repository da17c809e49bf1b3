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

    /// <summary>Puts a component's object into the scene.</summary>
    protected static T Place<T>(T component) where T : Component
    {
        Scenes.Place(component.SceneObject);
        return component;
    }
}
