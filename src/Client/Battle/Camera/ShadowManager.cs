namespace Qel.Client.App;

/// <summary>
/// Soft shadows of the units on the field, at the highest quality: a camera looks along the light and draws the shapes of
/// everything on this object's layer into a texture, which the ground wears. Otherwise the shadows are hard.
/// </summary>
public sealed class ShadowManager : SingletonBehaviour<ShadowManager>
{
    private const int MapSize = 1024;

    /// <summary>From clip space to the texture.</summary>
    private static readonly Matrix4x4 _mtxScreenToTexcoord =
        Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);

    private readonly List<Material> _receiverMaterials = [];
    private RenderTexture? _shadowMap;
    private bool _dirty = true;

    /// <summary>Distance of the shadow camera from the middle.</summary>
    public float CameraAltitude { get; init; } = 50;

    public float ShadowAlpha { get; init; } = 1;

    public float BlurSize { get; init; } = 3;

    /// <summary>Half the height that the shadow camera sees.</summary>
    public float ProjectionSize { get; init; } = 13.2f;

    public Vector3 ProjectionCenter { get; init; }

    public Camera? ShadowCamera { get; private set; }

    /// <summary>Takes the materials below an object that can wear shadows, in place of the former ones.</summary>
    public void SearchReceiver(SceneObject? obj = null)
    {
        _receiverMaterials.Clear();
        foreach (var renderer in (obj.IsAlive() ? obj : SceneObject).GetAllBelow<Renderer>(withInactive: true))
        {
            if (renderer.OwnMaterial is var material && material.IsAlive() && material.Has("_ShadowMap"))
                _receiverMaterials.Add(material);
        }

        ApplyMaterials();
    }

    protected override void OnSingletonAwake() => Quality.Changed += Refresh;

    protected override void OnSingletonDestroy()
    {
        Quality.Changed -= Refresh;
        InstancingManager.ShowToAll();
    }

    protected override void OnStart()
    {
        _shadowMap = AutoDestroy(new RenderTexture(MapSize, MapSize) { Name = "Shadows" });
        ShadowCamera = new Camera
        {
            Name = "ShadowCamera",
            Order = -10,
            Background = Color.Clear,
            LayerMask = 1 << SceneObject.Layer,
            IsOrthographic = true,
            HalfHeight = ProjectionSize,
            Near = 0,
            Far = CameraAltitude * 2,
            DrawsSilhouettes = true,
            Target = _shadowMap,
        };
        ShadowCamera.SceneObject.Add(new Blur { BlurSize = BlurSize, BlurIterations = 1, Target = _shadowMap });
        ShadowCamera.SceneObject.SetParent(SceneObject);
        if (GameCamera.Exists)
            InstancingManager.Get().Cameras = [GameCamera.Instance.ViewCamera, ShadowCamera];
        Refresh();
    }

    protected override void OnLateUpdate()
    {
        if (!_dirty || !ShadowCamera.IsAlive())
            return;

        _dirty = false;
        PlaceCamera(ShadowCamera);
        ApplyMaterials();
    }

    private void PlaceCamera(Camera camera)
    {
        var way = GameLight.Exists ? GameLight.Instance.Way : -Vector3.UnitY;
        camera.Transform.Position = ProjectionCenter + way * CameraAltitude;
        camera.Transform.Rotation = Angles.Look(-way);
    }

    /// <summary>Either the soft shadows or the hard ones.</summary>
    private void Refresh()
    {
        if (!ShadowCamera.IsAlive())
            return;

        var isSoft = Quality.Level == Quality.Highest;
        ShadowCamera.Enabled = isSoft;
        if (GameCamera.Exists)
            GameCamera.Instance.Camera.FlatShadowMask = isSoft ? ~(1 << SceneObject.Layer) : ~0;
        _dirty = true;
    }

    private void ApplyMaterials()
    {
        if (!ShadowCamera.IsAlive())
            return;

        var matrix = ShadowCamera.WorldToCamera * ShadowCamera.Projection * _mtxScreenToTexcoord;
        foreach (var material in _receiverMaterials)
        {
            material.Set("_ShadowMap", ShadowCamera.Enabled ? _shadowMap : null);
            material.Set("_ShadowAlpha", ShadowAlpha);
            material.Set("_ShadowMatrix", matrix);
        }
    }
}
