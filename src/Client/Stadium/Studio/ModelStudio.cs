namespace Qel.Client.App;

/// <summary>How a studio is made, and where it is used: studios of different kinds never see each other's models.</summary>
public sealed class ModelStudioOption
{
    public ModelStudioOption()
    {
    }

    /// <summary>A picture that fills an element.</summary>
    public ModelStudioOption(Element frame) => (Width, Height) = ((int)frame.Width, (int)frame.Height);

    public enum DispType
    {
        UnitInfo,
        Shop,
        Dialog,
    }

    public DispType Type { get; init; }

    public int Width { get; init; } = 1000;

    public int Height { get; init; } = 1000;

    public Color CameraBgColor { get; init; } = Color.Clear;
}

/// <summary>A small stage off the screen, on which a card's models stand before a camera of their own.</summary>
public sealed class ModelStudio : QelBehaviour
{
    /// <summary>Far above whatever else a scene shows.</summary>
    private const float Altitude = 2000;

    private const float Distance = 1000;
    private const float GlidePart = 0.4f;
    private const float LongestPopIn = 0.2f;

    private static readonly int _layer = Layers.Find("UnitStudio");

    private readonly Random _dice = new();
    private readonly SceneObject _rotRoot = new("Turntable");
    private readonly Camera _camera;
    private readonly RenderTarget _renderTarget;
    private Vector3 _cameraPos;
    private Vector3 _cameraTarget;
    private float _rate = 1;
    private RoutineHandle? _loadingRoutine;

    public ModelStudio(ModelStudioOption option)
    {
        _camera = new Camera { FieldOfView = 20, Background = option.CameraBgColor, LayerMask = 1 << _layer, Near = 0.5f, Far = 100 };
        _renderTarget = new RenderTarget { AutoCreate = false, Samples = Quality.Level > Quality.Lightest ? 4 : 1 };
        SceneObject.Add(_renderTarget);
        _camera.SceneObject.SetParent(SceneObject);
        _rotRoot.SetParent(SceneObject);
        Transform.LocalPosition = new((int)option.Type * Distance, Altitude, 0);
        _renderTarget.ForceCreate([_camera], option.Width, option.Height);
    }

    /// <summary>Every frame, after the camera has moved.</summary>
    public Action? CameraUpdateCallback { get; set; }

    /// <summary>The models stand.</summary>
    public bool IsModelInit { get; private set; }

    public RenderTarget GetRenderTarget() => _renderTarget;

    /// <summary>Shows a card. A studio does so once.</summary>
    /// <param name="id">The card.</param>
    /// <param name="type">The view: 0 is for large pictures, 1 for the unit information.</param>
    /// <param name="cb">The models stand.</param>
    public void LoadAsync(long id, int type, Action? cb = null)
    {
        if (IsModelInit)
        {
            cb?.Invoke();
            return;
        }

        var view = MasterdataManager.Get<MstUnitStudioRecord>().FindByCardId(id).ElementAtOrDefault(type);
        if (view is not null)
            Aim(view);
        _loadingRoutine ??= StartRoutine(LoadModelAsync(id, view, cb));
    }

    /// <summary>The camera glides there.</summary>
    public void SetCameraPosition(Vector3 pos, Vector3 target) => (_cameraPos, _cameraTarget) = (pos, target);

    /// <summary>Turns the models with a finger.</summary>
    public void DragCharacter(Vector2 delta) => _rotRoot.Transform.LocalEulerAngles -= new Vector3(0, delta.X, 0);

    public void ResetDragCharacter() => _rotRoot.Transform.LocalRotation = Quaternion.Identity;

    /// <summary>Brings the camera nearer or takes it away, as far as the finger has gone.</summary>
    public void DragCamera(float z) => _rate = float.Lerp(_rate, 1 + Math.Clamp(z / 20, -0.3f, 1.5f), 0.2f);

    public void EndDragCamera() => _rate = 1;

    protected override void OnUpdate()
    {
        var wanted = _cameraTarget + (_cameraPos - _cameraTarget) * _rate;
        _camera.Transform.LocalPosition = Vector3.Lerp(_camera.Transform.LocalPosition, wanted, GlidePart);
        CameraUpdateCallback?.Invoke();
    }

    private void Aim(MstUnitStudioRecord view)
    {
        SetCameraPosition(new(view.PosX, view.PosY, view.PosZ), new(view.TargetX, view.TargetY, view.TargetZ));
        _camera.Transform.LocalPosition = _cameraPos;
        _camera.Transform.LookAt(Transform.Position + _cameraTarget);
    }

    private IEnumerator LoadModelAsync(long id, MstUnitStudioRecord? view, Action? cb)
    {
        yield return new CardModelLoader().Load(id, _rotRoot, cb);
        foreach (var model in _rotRoot.Children[0].Children)
            StartRoutine(WaitAnimation(model));
        _rotRoot.SetLayerRecursively(_layer);
        CardModelLoader.SetBillboardCamera(_rotRoot, _camera);
        foreach (var player in SceneObject.GetAllBelow<TimelinePlayer>(withInactive: true))
            PlayGroup(player, view?.TrackGroup);
        (_loadingRoutine, IsModelInit) = (null, true);
    }

    /// <summary>Of the timelines' tracks only one group is to be seen and heard.</summary>
    private static void PlayGroup(TimelinePlayer player, string? group)
    {
        player.SetMuteTrackGroupAll(true);
        if (group.IsNullOrEmpty() || !player.SetMuteTrackGroup(group, false))
            player.SetMuteTrackGroup("Default", false);
    }

    /// <summary>They come one after another.</summary>
    private IEnumerator WaitAnimation(SceneObject model)
    {
        model.SetActive(false);
        yield return Wait.Seconds(_dice.NextSingle() * LongestPopIn);
        model.SetActive(true);
    }
}
