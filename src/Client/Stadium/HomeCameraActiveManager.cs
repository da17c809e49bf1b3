namespace Qel.Client.App;

/// <summary>Switches the cameras of the stadium off while nothing of it is seen, and sends them to its monitor.</summary>
public sealed class HomeCameraActiveManager : SingletonBehaviour<HomeCameraActiveManager>
{
    private readonly List<Camera> _cameras = [];
    private Animator? _mainCameraAnimator;

    /// <summary>What is shown by other cameras of home.</summary>
    public IReadOnlyList<SceneObject> CanvasCameraRenderObjects { get; init; } = [];

    public void SetCamera(Camera camera, Animator animator)
    {
        _cameras.RemoveAll(old => !old.IsAlive());
        _cameras.Add(camera);
        _mainCameraAnimator = animator;
    }

    public void SetActive(bool flag)
    {
        foreach (var camera in _cameras.Where(camera => camera.IsAlive()))
            camera.Enabled = flag;
    }

    /// <summary>To the monitor, or back to the deck.</summary>
    public void ChangeCamera(bool flag)
    {
        if (!_mainCameraAnimator.IsAlive() || !_mainCameraAnimator.Enabled)
            return;

        _mainCameraAnimator.SetBool(ArenaModel.ToMonitor, flag);
        _mainCameraAnimator.SetBool(ArenaModel.FromMonitor, !flag);
    }

    public void SetActiveCanvasCameraRenderObject(bool flag)
    {
        foreach (var shown in CanvasCameraRenderObjects)
            shown.SetActive(flag);
    }

    protected override void OnSingletonAwake() => PlayScene.ShowBack = SetActive;

    protected override void OnSingletonDestroy() => PlayScene.ShowBack = null;
}
