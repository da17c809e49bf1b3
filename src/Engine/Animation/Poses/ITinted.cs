namespace Qel.Engine;

/// <summary>
/// Something whose colour motions change. The tint multiplies what is drawn, with everything below the object, and
/// leaves the component's own colour alone: its alpha fades a whole panel.
/// </summary>
public interface ITinted
{
    Color Tint { get; set; }
}
