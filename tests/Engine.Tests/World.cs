// The engine's services are static, as a process holds one game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Qel.Engine.Tests;

/// <summary>A fresh, empty engine for each test, with everything that it logged.</summary>
public abstract class World : IDisposable
{
    protected World()
    {
        GameLoop.Reset();
        Log.Written += Keep;
    }

    protected List<string> Logged { get; } = [];

    public virtual void Dispose()
    {
        Log.Written -= Keep;
        GameLoop.Reset();
        GC.SuppressFinalize(this);
    }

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

    private void Keep(LogLevel level, string line) => Logged.Add($"{level}: {line}");
}
