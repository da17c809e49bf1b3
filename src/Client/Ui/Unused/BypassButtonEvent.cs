/*
 * Hands the pointer, selection, submit and move events of this element on to the button in Target,
 * by calling the handler of the same name there. The handlers all go through Pass, which holds the
 * one check that they share.
 */
namespace Qel.Client.Gfx;

/// <summary>Lets another button feel everything that happens to this element.</summary>
public sealed class BypassButtonEvent : Component,
    IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler,
    ISelectHandler, IDeselectHandler, ISubmitHandler, IMoveHandler
{
    public required Button Target { get; init; }

    public void OnPointerEnter(PointerEvent pointer) => Pass(target => target.OnPointerEnter(pointer));

    public void OnPointerExit(PointerEvent pointer) => Pass(target => target.OnPointerExit(pointer));

    public void OnPointerDown(PointerEvent pointer) => Pass(target => target.OnPointerDown(pointer));

    public void OnPointerUp(PointerEvent pointer) => Pass(target => target.OnPointerUp(pointer));

    public void OnPointerClick(PointerEvent pointer) => Pass(target => target.OnPointerClick(pointer));

    public void OnSelect() => Pass(target => target.OnSelect());

    public void OnDeselect() => Pass(target => target.OnDeselect());

    public void OnSubmit() => Pass(target => target.OnSubmit());

    public void OnMove(Vector2 way) => Pass(target => target.OnMove(way));

    /// <summary>
    /// Looks at the target anew for each event, as the button may be gone while this element still
    /// gets touches. The event is then dropped.
    /// </summary>
    private void Pass(Action<Button> happened)
    {
        if (Target.IsAlive())
            happened(Target);
    }
}
