namespace Qel.Client.App;

/// <summary>Hops at the lower edge of the screen while a tap goes on.</summary>
public sealed class TapSign : Element
{
    public TapSign()
    {
        (Anchor, Y, Width, Height) = (Anchor.LowerCenter, 12, 56, 56);
        var hop = new Animator { States = new() { Start = "Hop", ["Hop"] = Motions.Float(8, 0.9f) } };
        With = [new Image(Art.IconDown), hop];
    }
}
