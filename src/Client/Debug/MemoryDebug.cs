namespace Qel.Client.App;

/// <summary>Marks what developers watch the memory with. No desktop warns when it runs short.</summary>
public sealed class MemoryDebug : Component
{
    public void OnLowMemory()
    {
    }

    protected override void OnCreated() => SceneObject.SurvivesSceneLoads = true;
}
