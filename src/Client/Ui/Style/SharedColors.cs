namespace Qel.Client;

/// <summary>Colours that are asked for by name or number, as they follow from master rows.</summary>
public static class SharedColors
{
    public static ColorContainerManager All { get; } = new(
        // By the rarity's number
        ("Rarity", new(
            ("INVALID", Inks.Stone), ("N", Color.Rgb(0x3CC2AE)), ("R", Inks.Blue),
            ("SR", Color.Rgb(0x9B6BF0)), ("HR", Color.Rgb(0xFF9438)))),
        ("CardLevelGauge", new(("Normal", Inks.Sky), ("ExpMax", Inks.Leaf), ("LevelMax", Inks.Gold), ("LevelMaxTower", Inks.Gold))),
        // Whether a button does what it says
        ("Button", new(("ENABLE", Color.White), ("NO_MEANING", Inks.Stone))),
        // How much the player has of what he can carry or needs
        ("ResourceCount", new(("Normal", Color.White), ("Enough", Color.White), ("Max", Inks.Gold), ("NotEnough", Inks.Berry))));
}
