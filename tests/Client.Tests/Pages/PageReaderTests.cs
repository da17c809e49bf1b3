/*
 * Reads small pieces of HTML with PageReader and compares the blocks with a short notation on one
 * line. The two Write methods make that notation: one joins the blocks of a list, the other writes
 * a single block and calls the first again for banners and cards, which hold blocks of their own.
 */
namespace Qel.Client.Tests.Pages;

public sealed class PageReaderTests
{
    /// <summary>
    /// A link stays as text in its sentence and is listed once more in a block after it; if there
    /// is nothing but links, only that block remains. A block holds three links at most, so four of
    /// them make 3 + 1. A "&lt;" before a digit is plain text.
    /// </summary>
    [Theory]
    [InlineData("<h1>A</h1><p>b\n  c</p><h2>D</h2>", "# A | b c | ## D")]
    [InlineData("<title>x</title><style>p{}</style><script>1<2</script><!-- <p>n</p> --><p>a</p>", "a")]
    [InlineData("<p>a&amp;b &lt;i&gt; <b>c</b> 1<2</p>", "a&b <i> c 1<2")]
    [InlineData("<ul><li>a</li><li>b</li></ul><ol><li>c</li><li>d</li></ol>", "• a | • b | 1. c | 2. d")]
    [InlineData("<p>See <a href=\"t.html\">the terms</a>.</p>", "See the terms. | [the terms: t.html]")]
    [InlineData("<li><a href='?a=1&amp;b=2'>only a link</a></li>", "[only a link: ?a=1&b=2]")]
    [InlineData("<p><a href=\"1\">a</a> <a href=\"2\">b</a> <a href=\"3\">c</a> <a href=\"4\">d</a></p>", "[a: 1] [b: 2] [c: 3] | [d: 4]")]
    [InlineData("<p>a<br>b</p><img src=\"x.png\"><hr>", "a\nb | (x.png) | ---")]
    [InlineData("<p>日本\n  語の</p>", "日本語の")] // no space where the file's line ends
    [InlineData("<p>See <a href=\"x\"><img src=\"y.png\"></a> this</p>", "See | (y.png) | this")]
    [InlineData("Or <a href=\"x\"><h2>a</h2><p>b</p></a>", "Or | [a: x] | [b: x]")] // a link around blocks
    [InlineData("<p>unclosed <a href=\"x\">link", "unclosed link | [link: x]")]
    [InlineData("<p><a href=\"x\">one <b>bold</b> link</a></p>", "[one bold link: x]")]
    [InlineData("<header><h1>News</h1></header><article><h2>A</h2><p>b</p></article>", "={# News} | {## A | b}")]
    [InlineData("", "")]
    public void A_page_is_read_into_blocks(string html, string blocks) =>
        Assert.Equal(blocks, Write(PageReader.Read(html)));

    private static string Write(IReadOnlyList<PageBlock> blocks) => string.Join(" | ", blocks.Select(Write));

    /// <summary>
    /// Doubled braces are literal ones, so a banner with one large heading reads ={# News}. The
    /// last arm stands for the line of an hr, but would also take a new kind of block, which
    /// therefore needs an arm of its own.
    /// </summary>
    private static string Write(PageBlock block) => block switch
    {
        PageBlock.Heading heading => (heading.IsLarge ? "# " : "## ") + heading.Text,
        PageBlock.Paragraph paragraph => paragraph.Text,
        PageBlock.Point point => $"{point.Mark} {point.Text}",
        PageBlock.Links links => string.Join(' ', links.All.Select(link => $"[{link.Text}: {link.Address}]")),
        PageBlock.Banner banner => $"={{{Write(banner.Blocks)}}}",
        PageBlock.Card card => $"{{{Write(card.Blocks)}}}",
        PageBlock.Picture picture => $"({picture.Address})",
        _ => "---",
    };
}
