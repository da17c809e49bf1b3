namespace Qel.Engine;

/// <summary>
/// Shows a mesh many times in one draw, with a shader that knows instances. Who derives from it says where they are.
/// </summary>
public abstract class InstancedRenderer : Renderer
{
    private readonly Instances _instances = new();
    private int _picture;

    public Mesh? Mesh { get; set; }

    /// <summary>The part of the mesh that is drawn.</summary>
    public int SubMesh { get; set; }

    /// <summary>The cameras that it is drawn for; null for all that see its layer.</summary>
    public IReadOnlyList<Camera?>? Cameras { get; set; }

    public bool CastsShadows { get; set; } = true;

    public override bool IsSeenBy(Camera? camera) => base.IsSeenBy(camera) && (Cameras is null || Cameras.Contains(camera));

    public override void Draw(Phase phase, Camera? camera)
    {
        if (camera is null || Mesh is null || Material is null || (!CastsShadows && phase is Phase.Shadow or Phase.Silhouette))
            return;

        if (_picture != Drawing.Number)
        {
            _picture = Drawing.Number;
            Fill(_instances, camera);
        }

        if (_instances.Count > 0)
            Device.Draw(Mesh, SubMesh, Material, phase, _instances);
    }

    /// <summary>Once for each picture, after everything has taken its place.</summary>
    /// <param name="instances">Gets them in the order in which they are drawn.</param>
    /// <param name="camera">Whose picture it is.</param>
    protected abstract void Fill(Instances instances, Camera camera);
}
