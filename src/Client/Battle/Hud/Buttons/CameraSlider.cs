namespace Qel.Client.App;

/// <summary>A slider that knows whether it is being dragged.</summary>
public sealed class CameraSlider : Slider
{
    public bool IsDrag { get; set; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        IsDrag = true;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        IsDrag = false;
    }
}
