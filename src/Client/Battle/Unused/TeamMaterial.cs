namespace Qel.Client.App;

/// <summary>The colours of a side on a single renderer.</summary>
public sealed class TeamMaterial(Renderer renderer, params IReadOnlyList<Material> matList) : Component
{
    /// <summary>A missing variant is replaced by the first. It is never seen through.</summary>
    public void ChangeMaterial(int colorid, bool transparent = false) =>
        renderer.Material = new Material(matList[colorid < matList.Count ? colorid : 0]);
}
