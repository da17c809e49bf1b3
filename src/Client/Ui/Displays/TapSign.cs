namespace Qel.Client.App;

/// <summary>Hops at the lower edge of the screen while a tap goes on.</summary>
public sealed class TapSign : Element
{
    public TapSign()
    {
        Anchor = Anchor.LowerCenter;
        Y = 12;
        Width = 56;
        Height = 56;
        var hop = new Animator { States = new() { Start = "Hop", ["Hop"] = Motions.Float(8, 0.9f) } };
        With = [new Image(Art.IconDown), hop];
    }
}
