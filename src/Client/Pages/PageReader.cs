/*
 * Walks the tree of an HTML page depth first and turns it into a list of PageBlocks. AddText
 * gathers words in _text and notes in _links which of them belong to a link; Finish makes blocks
 * of both and empties them whenever a block element begins or ends. A header or article gets a
 * reader of its own through Read, so its blocks nest within one Banner or Card instead of mixing
 * with the page's.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;

namespace Qel.Client;

/// <summary>
/// Reads pages in HTML as far as the game shows them: headings, text, lists, links and pictures. Everything else is left
/// out, scripts and looks with their content. A link inside a text stands below it, as large as a finger.
/// </summary>
public sealed partial class PageReader
{
    private const int LinksInRow = 3;

    private readonly List<PageBlock> _blocks = [];
    /// <summary>
    /// The ranges count from the start of _text, so both have to be emptied together.
    /// </summary>
    private readonly List<(Range Text, string Address)> _links = [];
    private readonly StringBuilder _text = new();

    private PageReader()
    {
    }

    /// <summary>
    /// The parser makes a body even when the text has none. A page without content gives an empty
    /// list, which WebViewCustom reports as an error.
    /// </summary>
    public static IReadOnlyList<PageBlock> Read(string html) => Read(new HtmlParser().ParseDocument(html).Body!);

    private static List<PageBlock> Read(INode page)
    {
        var reader = new PageReader();
        reader.Add(page, null);
        // Text after the last inner block is still waiting here and would be lost.
        reader.Finish(page);
        return reader._blocks;
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    /// <summary>A line's end in the file is a space between words, but nothing between Japanese signs.</summary>
    [GeneratedRegex(@"(?<=[\u3000-\u9FFF\uFF00-\uFFEF])\s*\n\s*(?=[\u3000-\u9FFF\uFF00-\uFFEF])")]
    private static partial Regex JapaneseBreaks();

    private void Add(INode parent, string? link)
    {
        foreach (var node in parent.ChildNodes)
        {
            switch (node)
            {
                case IText text:
                    AddText(text.Data, link);
                    break;
                case IHtmlAnchorElement anchor:
                    Add(anchor, anchor.GetAttribute("href"));
                    break;
                case IElement { LocalName: "br" }:
                    // Goes past the joining of spaces in AddText, so this break stays, unlike a
                    // line's end in the file.
                    _text.Append('\n');
                    break;
                case IElement { LocalName: "hr" }:
                    AddBlock(parent, new PageBlock.Rule());
                    break;
                case IElement { LocalName: "img" } picture when picture.GetAttribute("src") is { } source:
                    AddBlock(parent, new PageBlock.Picture(source));
                    break;
                case IElement { LocalName: "header" } banner:
                    // Without a readable number, about becomes 0, and the banner shows its usual
                    // guests.
                    _ = long.TryParse(banner.GetAttribute("data-card"), CultureInfo.InvariantCulture, out var about);
                    AddBlock(parent, new PageBlock.Banner(Read(banner), about));
                    break;
                case IElement { LocalName: "article" } card:
                    AddBlock(parent, new PageBlock.Card(Read(card)));
                    break;
                case IElement { LocalName: "script" or "style" or "title" }:
                    break;
                case IElement { LocalName: "b" or "i" or "em" or "strong" or "span" or "small" } words:
                    Add(words, link);
                    break;
                case IElement block:
                    // Ending the outer text first keeps the order: a div with the text a, a
                    // paragraph b and the text c becomes three paragraphs, a, b and c.
                    Finish(parent);
                    Add(block, link);
                    Finish(block);
                    break;
            }
        }
    }

    private void AddText(string text, string? link)
    {
        var start = _text.Length;
        // Japanese breaks go first, as afterwards no line's end would be left to find: "カード\nゲーム"
        // becomes "カードゲーム", but "Card\ngame" becomes "Card game".
        text = Spaces().Replace(JapaneseBreaks().Replace(text, ""), " ");
        // Keeps two spaces from meeting where pieces join. Asking for the start first also keeps
        // _text[^1] away from an empty builder.
        _text.Append(start == 0 || _text[^1] is ' ' or '\n' ? text.TrimStart() : text);
        if (link is null)
            return;

        // Bold or coloured words within a link must not split it.
        if (_links is [.., var last] && last.Address == link && last.Text.End.Value == start)
            _links[^1] = (last.Text.Start.._text.Length, link);
        else
            _links.Add((start.._text.Length, link));
    }

    private void AddBlock(INode parent, PageBlock block)
    {
        Finish(parent);
        _blocks.Add(block);
    }

    /// <summary>Ends a block. One that is nothing but links doesn't say them twice.</summary>
    private void Finish(INode parent)
    {
        var all = _text.ToString();
        var links = _links.Select(link => (Text: all[link.Text].Trim(), link.Address)).Where(link => link.Text.Length > 0).ToArray();
        // Links "One" and "Two" with a space between them equal the text "One Two", so just the
        // buttons appear; with a comma between them, the paragraph stays too.
        if (all.Trim() is { Length: > 0 } text && text != string.Join(' ', links.Select(link => link.Text)))
            _blocks.Add(BlockOf(parent, text));
        _blocks.AddRange(links.Chunk(LinksInRow).Select(row => new PageBlock.Links(row)));
        _links.Clear();
        _text.Clear();
    }

    /// <summary>
    /// The ordered case has to stand before the plain list item, which would take its points too.
    /// The number is the item's place among the list's elements, so the third gets "3.".
    /// </summary>
    private static PageBlock BlockOf(INode parent, string text) => parent switch
    {
        IHtmlHeadingElement heading => new PageBlock.Heading(text, heading.LocalName == "h1"),
        IHtmlListItemElement { ParentElement: IHtmlOrderedListElement list } point =>
            new PageBlock.Point(
                text,
                string.Create(CultureInfo.InvariantCulture, $"{list.Children.TakeWhile(other => other != point).Count() + 1}.")),
        IHtmlListItemElement => new PageBlock.Point(text, "•"),
        _ => new PageBlock.Paragraph(text),
    };
}
