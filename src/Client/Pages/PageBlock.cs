namespace Qel.Client;

/// <summary>A piece of a page: they stand one below the other.</summary>
public abstract record PageBlock
{
    public sealed record Heading(string Text, bool IsLarge) : PageBlock;

    public sealed record Paragraph(string Text) : PageBlock;

    /// <summary>A point of a list; its mark is a dot or a number.</summary>
    public sealed record Point(string Text, string Mark) : PageBlock;

    /// <summary>The links of a text, side by side.</summary>
    public sealed record Links(IReadOnlyList<(string Text, string Address)> All) : PageBlock;

    public sealed record Picture(string Address) : PageBlock;

    public sealed record Rule : PageBlock;

    /// <summary>The page's head, with a picture of the game, or of the card that the page is about.</summary>
    public sealed record Banner(IReadOnlyList<PageBlock> Blocks, long About = 0) : PageBlock;

    /// <summary>What belongs together, such as a piece of news.</summary>
    public sealed record Card(IReadOnlyList<PageBlock> Blocks) : PageBlock;
}
