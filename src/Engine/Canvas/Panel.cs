namespace Qel.Engine;

/// <summary>A rectangle that shows nothing and holds other elements.</summary>
public class Panel : Element;
