namespace Qel.Client.Gfx;

/// <summary>Lets the lower right corner of something follow the pointer.</summary>
public sealed class UIDragResize : Component, IPotentialDragHandler, IDragHandler
{
    public required Rect TargetRect { get; init; }

    public void OnPotentialDrag(PointerEvent pointer) => pointer.UsesThreshold = false;

    public void OnDrag(PointerEvent pointer)
    {
        TargetRect.SizeDelta += pointer.Delta * new Vector2(1, -1);
        TargetRect.LocalPosition += new Vector3(pointer.Delta / 2, 0);
    }
}
