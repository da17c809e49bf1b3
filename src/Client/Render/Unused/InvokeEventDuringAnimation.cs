namespace Qel.Client;

/// <summary>Calls an operation of the animated object by its name when a state begins and in each frame of it.</summary>
public sealed class InvokeEventDuringAnimation(string eventName) : StateScript
{
    protected override void OnEnter(Animator animator) => Invoke(animator);

    protected override void OnUpdate(Animator animator) => Invoke(animator);

    private void Invoke(Animator animator)
    {
        if (!Operations.Call(animator.SceneObject, new Call(eventName)))
            Log.Warn($"Nothing on '{animator.SceneObject.Path}' answers {eventName}.");
    }
}
