namespace Qel.Client;

/// <summary>
/// How a button looks: its clay says what it does. A pressed one goes down on its edge, one that can't be used turns
/// to stone.
/// </summary>
public sealed record ButtonLook(Sprite Up, Sprite Down, Sprite Off, Font Font)
{
    /// <summary>Goes on, and pays: the one main thing of a screen.</summary>
    public static ButtonLook Gold => new(Art.ButtonGold, Art.ButtonGoldDown, Art.ButtonStone, Fonts.Label);

    /// <summary>Another way.</summary>
    public static ButtonLook Sky => new(Art.ButtonSky, Art.ButtonSkyDown, Art.ButtonStone, Fonts.Label);

    /// <summary>Back, close, later.</summary>
    public static ButtonLook Milk => new(Art.ButtonMilk, Art.ButtonMilkDown, Art.ButtonStone, Fonts.Strong);

    /// <summary>Something will be lost.</summary>
    public static ButtonLook Berry => new(Art.ButtonBerry, Art.ButtonBerryDown, Art.ButtonStone, Fonts.Label);

    /// <summary>Gets, claims, grows.</summary>
    public static ButtonLook Leaf => new(Art.ButtonLeaf, Art.ButtonLeafDown, Art.ButtonStone, Fonts.Label);

    // Round ones carry an icon and keep their size.
    public static ButtonLook RoundGold => new(Art.RoundGold, Art.RoundGoldDown, Art.RoundStone, Fonts.Label);

    public static ButtonLook RoundSky => new(Art.RoundSky, Art.RoundSkyDown, Art.RoundStone, Fonts.Label);

    public static ButtonLook RoundMilk => new(Art.RoundMilk, Art.RoundMilkDown, Art.RoundStone, Fonts.Strong);

    public static ButtonLook RoundLeaf => new(Art.RoundLeaf, Art.RoundLeafDown, Art.RoundStone, Fonts.Label);

    /// <summary>For what is locked, but says why when it is pressed.</summary>
    public static ButtonLook RoundStone => new(Art.RoundStone, Art.RoundStone, Art.RoundStone, Fonts.Label);

    public bool IsRound => Up.Border == default;

    public Sprite Of(ControlState state) => state switch
    {
        ControlState.Pressed => Down,
        ControlState.Disabled => Off,
        _ => Up,
    };
}
