namespace Qel.Client.App;

/// <summary>An effect that a clip has called up. When its time is over it lets go of the model and has its own size again.</summary>
public sealed class AnimationCallbackEffect : EffectSpeedCtrl
{
    private Vector3 _startScale = Vector3.One;

    public void BackupLocalScale() => _startScale = Transform.LocalScale;

    public void ResetScale() => Transform.LocalScale = _startScale;

    public void DetachParent() => SceneObject.SetParent(null, keepWorld: true);

    protected override void FinalProcess()
    {
        DetachParent();
        ResetScale();
    }
}
