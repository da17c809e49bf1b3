namespace Qel.Client;

/// <summary>What a window is made of tells whose matter it is.</summary>
public sealed record WindowLook(Sprite Frame, Sprite Ribbon)
{
    /// <summary>A wooden board with a page of the picture book.</summary>
    public static WindowLook Common => new(Art.Window, Art.Ribbon);

    public static WindowLook Team => new(Art.WindowTeam, Art.RibbonTeam);

    public static WindowLook Rival => new(Art.WindowRival, Art.RibbonRival);

    /// <summary>Stone: the app itself speaks, of networks, updates and errors.</summary>
    public static WindowLook System => new(Art.WindowSystem, Art.RibbonSystem);

    /// <summary>A sheet on the open picture book, for the questions of the first minute.</summary>
    public static WindowLook Book => new(Art.BookSheet, Art.Ribbon);

    /// <summary>Around what stands on a window's page, below the ribbon.</summary>
    public static Border Page => new(36, 34, 36, 56);

    /// <summary>The same above a row of buttons.</summary>
    public static Border PageWithButtons => new(36, 132, 36, 70);
}
