namespace Qel.Client.App;

/// <summary>The ground of a stage. It shows what lies on the terrain canvas.</summary>
public sealed class Field : Component
{
    public IReadOnlyList<Renderer> FieldRenderers { get; init; } = [];

    public long StageMapId { get; private set; }

    public void Init(long stageMapId, Texture renderTexture)
    {
        StageMapId = stageMapId;
        foreach (var renderer in FieldRenderers)
        {
            if (renderer.OwnMaterial is var material && material.IsAlive())
                material.Set("_MainTex", renderTexture);
        }
    }
}
