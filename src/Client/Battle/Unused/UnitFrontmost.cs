namespace Qel.Client.App;

/// <summary>Marks the frame that stands before all others. Nobody asks for it.</summary>
public sealed class UnitFrontmost(Element unitFrame) : Component
{
    public Element UnitFrame => unitFrame;
}
