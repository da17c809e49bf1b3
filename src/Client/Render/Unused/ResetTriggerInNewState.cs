namespace Qel.Client;

/// <summary>Forgets triggers that nobody has used when a state is left, so that they don't lead on from a later one.</summary>
public sealed class ResetTriggerInNewState(params string[] triggers) : StateScript
{
    protected override void OnLeave(Animator animator) => Array.ForEach(triggers, animator.ResetTrigger);
}
