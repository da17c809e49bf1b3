namespace Qel.Client.App;

/// <summary>A stadium's own parts: its monitor, and what moves its camera.</summary>
public sealed class ArenaModel : Component
{
    /// <summary>The camera stands before the monitor.</summary>
    internal const string AtMonitor = "toTV01";

    /// <summary>Sends the camera to the monitor, and away from it.</summary>
    internal const string ToMonitor = "is_toTV01";

    internal const string FromMonitor = "is_Move";

    private readonly MeshRenderer _monitorMesh;
    private readonly Animator _animator;

    public ArenaModel(MeshRenderer monitorMesh, Animator animator) => (_monitorMesh, _animator) = (monitorMesh, animator);

    public MeshRenderer GetMonitorMesh() => _monitorMesh;

    /// <summary>The camera stands before the monitor at once.</summary>
    public void SetCameraAnimator() => _animator.Play(AtMonitor, normalizedTime: 1);
}
