namespace Qel.Client.App;

/// <summary>A lifted card of the player's lies over all others, and over what darkens them.</summary>
public sealed class UnitFrameAnimatorAddCanvas(UnitFrameAnimatorAddCanvas.Mode mode) : StateScript
{
    public enum Mode
    {
        Add,
        Remove,
    }

    protected override void OnEnter(Animator animator)
    {
        var place = animator.SceneObject;
        var canvas = place.Get<Canvas>();
        if (mode == Mode.Remove && canvas.IsAlive())
            canvas.Destroy();
        else if (mode == Mode.Add && !canvas.IsAlive() && place.Get<OwnUnitFrame>() is { CanvasEnable: true } frame)
            place.Add(new Canvas { HasOwnOrder = true, SortingOrder = frame.SortingOrder });
    }
}
