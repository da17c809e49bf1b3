/*
 * Pairs a Japanese text with its English one; tuples of two strings convert to it, Japanese first.
 */
namespace Qel.Content.Master;

/// <summary>A text in both languages.</summary>
public sealed record Text(string Japanese, string English)
{
    public string In(bool isEnglish) => isEnglish ? English : Japanese;

    public static implicit operator Text((string Japanese, string English) text) => new(text.Japanese, text.English);
}
