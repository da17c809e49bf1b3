/*
 * Sets a place in the ranking as a large number with small English letters after it; Show writes
 * both and may be called again for a new place.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A place in the ranking, such as "3RD".</summary>
public sealed class SeasonResultRankingOrder : QelElement
{
    private readonly Label _rankingText = new();
    private readonly Label _rankingSuffixText = new();

    public SeasonResultRankingOrder(Font font)
    {
        _rankingText.Font = font;
        // The with expression leaves the given font as it is; at size 150 the letters get 67.5.
        _rankingSuffixText.Font = font with { Size = font.Size * 0.45f, Outline = font.Outline * 0.6f };
        // Lifts the small letters onto the line of the number.
        var suffix = new Column { Padding = new Border(0, font.Size * 0.12f, 0, 0), Children = [_rankingSuffixText] };
        Layout = new Row { Gap = 4, Align = Align.End, Pack = Align.Center, Children = [_rankingText, suffix] };
    }

    public void Show(int order) =>
        (_rankingText.Text, _rankingSuffixText.Text) = (order.ToString(CultureInfo.InvariantCulture), SuffixOf(order));

    /// <summary>
    /// The last two digits are looked at first: 11 and 112 give TH, while 21 gives ST and 103 gives
    /// RD.
    /// </summary>
    private static string SuffixOf(int order) =>
        order % 100 is >= 11 and <= 13 ? "TH" : (order % 10) switch { 1 => "ST", 2 => "ND", 3 => "RD", _ => "TH" };
}
