using System.Globalization;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Qel.Client;

/// <summary>
/// Reads pages in HTML as far as the game shows them: headings, text, lists, links and pictures. Everything else is left
/// out, scripts and looks with their content. A link inside a text stands below it, as large as a finger.
/// </summary>
public sealed partial class PageReader
{
    private const int LinksInRow = 3;

    private readonly List<PageBlock> _blocks = [];
    private readonly List<(string Text, string Address)> _links = [];
    private readonly StringBuilder _text = new();
    private readonly Stack<int> _numbers = [];
    private string _kind = "p";
    private int _linkStart;
    private string? _linkAddress;

    private PageReader()
    {
    }

    public static IReadOnlyList<PageBlock> Read(string html)
    {
        var reader = new PageReader();
        foreach (Match tag in Tags().Matches(Unseen().Replace(html, "")))
        {
            reader.Add(tag.Groups["text"].Value);
            if (tag.Groups["name"] is { Success: true, Value: var name })
                reader.Take(name.ToLowerInvariant(), tag.Groups["attributes"].Value);
        }

        reader.Finish();
        return reader._blocks;
    }

    [GeneratedRegex(@"<!--.*?-->|<(script|style|title|template)\b.*?</\1\s*>|<![^>]*>", RegexOptions.Singleline | RegexOptions.IgnoreCase)]
    private static partial Regex Unseen();

    [GeneratedRegex(@"<(?<name>/?[a-z][a-z0-9]*)(?<attributes>[^>]*)>|(?<text>[^<]+|<)", RegexOptions.IgnoreCase)]
    private static partial Regex Tags();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    /// <summary>A line's end in the file is a space between words, but nothing between Japanese signs.</summary>
    [GeneratedRegex(@"(?<=[\u3000-\u9FFF\uFF00-\uFFEF])\s*\n\s*(?=[\u3000-\u9FFF\uFF00-\uFFEF])")]
    private static partial Regex JapaneseBreaks();

    private static string? Attribute(string attributes, string name) =>
        Regex.Match(attributes, $"""\b{name}\s*=\s*("(?<value>[^"]*)"|'(?<value>[^']*)')""", RegexOptions.IgnoreCase)
            is { Success: true } found ? WebUtility.HtmlDecode(found.Groups["value"].Value) : null;

    private void Add(string text)
    {
        text = Spaces().Replace(WebUtility.HtmlDecode(JapaneseBreaks().Replace(text, "")), " ");
        _text.Append(_text.Length == 0 || _text[^1] is ' ' or '\n' ? text.TrimStart() : text);
    }

    private void Take(string name, string attributes)
    {
        switch (name)
        {
            case "a":
                (_linkAddress, _linkStart) = (Attribute(attributes, "href"), _text.Length);
                break;
            case "/a":
                KeepLink();
                _linkAddress = null;
                break;
            case "br":
                _text.Append('\n');
                break;
            case "img":
                Finish();
                if (Attribute(attributes, "src") is { } source)
                    _blocks.Add(new PageBlock.Picture(source));
                break;
            case "hr":
                Finish();
                _blocks.Add(new PageBlock.Rule());
                break;
            case "ol" or "ul":
                Finish();
                _numbers.Push(name == "ol" ? 1 : 0);
                break;
            case "/ol" or "/ul":
                Finish();
                _numbers.TryPop(out _);
                break;
            case "p" or "div" or "section" or "li" or "td" or "th" or "h1" or "h2" or "h3" or "h4":
                Finish();
                _kind = name;
                break;
            case "/p" or "/div" or "/section" or "/li" or "/tr" or "/td" or "/th" or "/h1" or "/h2" or "/h3" or "/h4":
                Finish();
                break;
        }
    }

    private void KeepLink()
    {
        if (_linkAddress is not null && _text.ToString(_linkStart, _text.Length - _linkStart).Trim() is { Length: > 0 } text)
            _links.Add((text, _linkAddress));
    }

    /// <summary>Ends a block, but not the link around it. One that is nothing but a link doesn't say it twice.</summary>
    private void Finish()
    {
        KeepLink();
        var text = _text.ToString().Trim();
        if (text.Length > 0 && text != string.Join(' ', _links.Select(link => link.Text)))
            _blocks.Add(BlockOf(text));
        _blocks.AddRange(_links.Chunk(LinksInRow).Select(row => new PageBlock.Links(row)));
        _links.Clear();
        _text.Clear();
        _linkStart = 0;
        _kind = "p";
    }

    private PageBlock BlockOf(string text) => _kind switch
    {
        "h1" or "h2" or "h3" or "h4" => new PageBlock.Heading(text, _kind is "h1"),
        "li" => new PageBlock.Point(text, NextMark()),
        _ => new PageBlock.Paragraph(text),
    };

    private string NextMark()
    {
        if (!_numbers.TryPop(out var number))
            return "•";

        _numbers.Push(number == 0 ? 0 : number + 1);
        return number == 0 ? "•" : number.ToString(CultureInfo.InvariantCulture) + ".";
    }
}
