namespace Qel.Engine;

/// <summary>A component that shows a mesh with a material.</summary>
public abstract class Renderer : Component, IDrawn
{
    private Material? _ownMaterial;

    /// <summary>Others may use the same one: a change shows on all of them.</summary>
    public Material? Material { get; set; }

    /// <summary>A copy for this renderer alone, made when it is first asked for.</summary>
    public Material? OwnMaterial
    {
        get
        {
            if (Material is not null && Material != _ownMaterial)
                Material = _ownMaterial = new Material(Material);
            return Material;
        }
    }

    public int Order { get; set; }

    public bool IsStill { get; set; }

    public virtual int Look => HashCode.Combine(Transform.World, Material, Material?.Version, Material?.TextureVersion);

    public virtual bool IsSeenBy(Camera? camera) =>
        camera is not null && Material.IsAlive() && SceneObject.IsOnAny(camera.LayerMask);

    public abstract void Draw(Phase phase, Camera? camera);
}
