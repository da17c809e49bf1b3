using Qel.Engine;

// The client's services are static, as a process holds one client.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Qel.Client.Tests;

/// <summary>A fresh, empty engine for each test.</summary>
public abstract class World : IDisposable
{
    protected World() => GameLoop.Reset();

    public void Dispose()
    {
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
}
