namespace Qel.Engine;

/// <summary>Something whose colour motions change. The tint multiplies what is drawn and leaves its own colour alone.</summary>
public interface ITinted
{
    Color Tint { get; set; }
}
