namespace Qel.Client.App;

/// <summary>Base of the views that fly over the field: shots, and draws under way.</summary>
public abstract class FlyingBase : ObjectBase
{
    /// <summary>The weakest devices see what flies, but not what it does.</summary>
    protected static bool ShowsEffects => GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal);

    protected static Vector3 OnGround(Vector3 place) => place with { Y = 0 };

    protected override void UpdatePlayLocalState()
    {
        if (!IsUpdating)
            return;

        var isComplete = UpdateTime();
        UpdatePosition(NowTimeRate);
        UpdateRotation(NowTimeRate);
        if (isComplete)
            EndUpdate();
    }

    /// <summary>Places the view for a part of its step.</summary>
    protected abstract void UpdatePosition(float t);

    protected abstract void UpdateRotation(float t);
}
