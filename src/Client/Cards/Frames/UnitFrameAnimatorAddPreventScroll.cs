/*
 * Adds a PreventScrollEvent to the animated object, or destroys it, when the state that holds this
 * script is entered.
 */
namespace Qel.Client.App;

/// <summary>Lets the list around a lifted card stand still.</summary>
public sealed class UnitFrameAnimatorAddPreventScroll(UnitFrameAnimatorAddPreventScroll.Mode mode) : StateScript
{
    public enum Mode
    {
        Add,
        Remove,
    }

    protected override void OnEnter(Animator animator)
    {
        var present = animator.SceneObject.Get<PreventScrollEvent>();
        // Checked first, so entering the state again doesn't add a second one.
        if (mode == Mode.Add && !present.IsAlive())
            animator.SceneObject.Add(new PreventScrollEvent());
        else if (mode == Mode.Remove && present.IsAlive())
            present.Destroy();
    }
}
