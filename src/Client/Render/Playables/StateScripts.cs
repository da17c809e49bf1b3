using Qel.Engine;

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

/// <summary>Forgets triggers that nobody has used when a state is left, so that they don't lead on from a later one.</summary>
public sealed class ResetTriggerInNewState(params string[] triggers) : StateScript
{
    protected override void OnLeave(Animator animator) => Array.ForEach(triggers, animator.ResetTrigger);
}
