namespace Qel.Client.Gfx;

/// <summary>Moves something as far as the pointer is dragged over this object.</summary>
public sealed class UIDragObject : Component, IPotentialDragHandler, IDragHandler
{
    public required SceneObject TargetObject { get; init; }

    public void OnPotentialDrag(PointerEvent pointer) => pointer.UsesThreshold = false;

    public void OnDrag(PointerEvent pointer) => TargetObject.Transform.LocalPosition += new Vector3(pointer.Delta, 0);
}
