using System.Buffers;

namespace Qel.Engine;

/// <summary>Where lines of Japanese and English text may end.</summary>
internal static class LineBreaks
{
    private static readonly SearchValues<char> _neverFirst = SearchValues.Create(
        "、。・ー―‐〜~…‥々゛゜ヽヾゝゞ，．：；？！％～,.:;?!%」』】〉》〕”’）］｝)]}"
        + "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ");

    private static readonly SearchValues<char> _neverLast = SearchValues.Create("「『【〈《〔“‘（［｛￥＄＃([{$#");

    /// <summary>Whether a new line may begin between two neighbours.</summary>
    public static bool Between(int before, int after)
    {
        if (before is ' ' or '\u3000')
            return after is not (' ' or '\u3000');
        if ((!IsJapanese(before) && !IsJapanese(after)) || (IsKatakana(before) && IsKatakana(after)) || (IsKanji(before) && IsKanji(after)))
            return false;

        return !Is(_neverFirst, after) && !Is(_neverLast, before) && after is not (' ' or '\u00A0') && before != '\u00A0';
    }

    /// <summary>Signs that stand for themselves, not as parts of a word.</summary>
    private static bool IsJapanese(int sign) =>
        sign is (>= 0x2E80 and <= 0xD7FF) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF) or >= 0x1F000;

    /// <summary>They write words from afar, which are read as a whole.</summary>
    private static bool IsKatakana(int sign) => sign is (>= 0x30A1 and <= 0x30FA) or 0x30FC;

    /// <summary>Neighbours among them mostly make one word, such as 野原.</summary>
    private static bool IsKanji(int sign) => sign is (>= 0x4E00 and <= 0x9FFF) or '々';

    private static bool Is(SearchValues<char> set, int sign) => sign <= char.MaxValue && set.Contains((char)sign);
}
