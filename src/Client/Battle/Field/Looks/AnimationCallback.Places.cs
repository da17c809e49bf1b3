/*
 * Places an effect that a clip has called up and lets later clip events adjust it. PlayEffect
 * stores the effect in _currentEffect and then calls Attach, which records how it was attached;
 * the setters go through Move, Turn and Scale, which touch that latest effect only and do nothing
 * once it is gone. Despite their names, the setters add to position and angles and multiply the
 * scale, so repeated events accumulate.
 */
namespace Qel.Client.App;

/// <summary>Where the effects of clips stand, and how clips then move, turn and scale the latest one.</summary>
public sealed partial class AnimationCallback
{
    [CalledByName]
    public void SetPositionX(Call call) => Move(call, Vector3.UnitX);

    [CalledByName]
    public void SetPositionY(Call call) => Move(call, Vector3.UnitY);

    [CalledByName]
    public void SetPositionZ(Call call) => Move(call, Vector3.UnitZ);

    [CalledByName]
    public void SetRotationX(Call call) => Turn(call, Vector3.UnitX);

    [CalledByName]
    public void SetRotationY(Call call) => Turn(call, Vector3.UnitY);

    [CalledByName]
    public void SetRotationZ(Call call) => Turn(call, Vector3.UnitZ);

    [CalledByName]
    public void SetScaleX(float value) => Scale(new(value, 1, 1));

    [CalledByName]
    public void SetScaleY(float value) => Scale(new(1, value, 1));

    [CalledByName]
    public void SetScaleZ(float value) => Scale(new(1, 1, value));

    /// <summary>
    /// A looping clip's time can run past its length; stopping there keeps offsets from growing
    /// with each round. A call without a state is refused.
    /// </summary>
    private static bool IsInFirstPass(Call call) => call.State is { } state && state.Time <= state.Length;

    private void Attach(SceneObject effect, AttachType type, string node)
    {
        _currentAttachType = type;
        switch (type)
        {
            case AttachType.Root:
            case AttachType.Node:
                effect.SetParent(type == AttachType.Root ? SceneObject : SceneObject.FindObjectInChildren(node));
                // An effect that is attached again must not be listed twice, or LetGo would handle
                // it twice.
                if (effect.Get<AnimationCallbackEffect>() is { } child && !_childEffects.Contains(child))
                    _childEffects.Add(child);
                break;
            case AttachType.PositionOnly:
            case AttachType.PositionAndRotation:
                // No parent is set here, so the effect takes the model's place once and does not
                // follow it.
                effect.Transform.LocalPosition = Transform.Position;
                effect.Transform.LocalScale = Transform.LocalScale;
                if (type == AttachType.PositionAndRotation)
                    effect.Transform.LocalRotation = Transform.Rotation;
                break;
        }
    }

    private void Move(Call call, Vector3 axis)
    {
        if (!_currentEffect.IsAlive() || !IsInFirstPass(call))
            return;

        var effect = _currentEffect.Transform;
        // An effect that took the model's rotation moves along its own turned axes, scaled with
        // the model: 2 on X at scale 3 gives 6 units.
        effect.LocalPosition += _currentAttachType == AttachType.PositionAndRotation
            ? Vector3.Transform(axis * call.Float * Transform.LocalScale, effect.LocalRotation)
            : axis * call.Float;
    }

    private void Turn(Call call, Vector3 axis)
    {
        if (_currentEffect.IsAlive() && IsInFirstPass(call))
            _currentEffect.Transform.LocalEulerAngles += axis * call.Float;
    }

    /// <summary>
    /// Gets a bare number without a clip state, so the factor applies on later rounds of a loop
    /// too.
    /// </summary>
    private void Scale(Vector3 by)
    {
        if (_currentEffect.IsAlive())
            _currentEffect.Transform.LocalScale *= by;
    }
}
