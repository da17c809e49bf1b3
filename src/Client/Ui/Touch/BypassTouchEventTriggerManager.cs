namespace Qel.Client.App;

/// <summary>Passes touches on its element to a manager elsewhere, so that drags that begin on a row page the list.</summary>
public sealed class BypassTouchEventTriggerManager : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    public TouchEventTriggerManager? TouchEvent { get; set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (TouchEvent.IsAlive())
            TouchEvent.StartTouchMode(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (TouchEvent.IsAlive())
            TouchEvent.UpdateTouchMode(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (TouchEvent.IsAlive())
            TouchEvent.EndTouchMode(pointer);
    }
}
