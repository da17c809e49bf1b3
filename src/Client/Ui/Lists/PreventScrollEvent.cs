namespace Qel.Client.App;

/// <summary>Keeps drags and the wheel from the scroll view around its object.</summary>
public sealed class PreventScrollEvent : Component,
    IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    public void OnPotentialDrag(PointerEvent pointer)
    {
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer)
    {
    }

    public void OnEndDrag(PointerEvent pointer)
    {
    }

    public void OnScroll(PointerEvent pointer)
    {
    }
}
