using System.Buffers;

namespace Qel.Engine;

/// <summary>Where lines of Japanese and English text may end.</summary>
internal static class LineBreaks
{
    private const char IdeographicSpace = '\u3000';

    private static readonly SearchValues<char> _neverFirst = SearchValues.Create(
        "、。・ー―‐〜~…‥々゛゜ヽヾゝゞ，．：；？！％～,.:;?!%」』】〉》〕”’）］｝)]}"
        + "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ");

    private static readonly SearchValues<char> _neverLast = SearchValues.Create("「『【〈《〔“‘（［｛￥＄＃([{$#");

    /// <summary>Signs that Japanese words end with, if no other hiragana follows.</summary>
    private static readonly SearchValues<char> _endings = SearchValues.Create("はがにへとでものやかねよてたるくなばらず");

    /// <summary>Whether a new line may begin between two neighbours.</summary>
    public static bool Between(int before, int after)
    {
        if (IsBlank(before))
            return !IsBlank(after);
        if ((!IsJapanese(before) && !IsJapanese(after)) || (IsKatakana(before) && IsKatakana(after)) || (IsKanji(before) && IsKanji(after)))
            return false;

        return !Is(_neverFirst, after) && !Is(_neverLast, before) && !IsBlank(after) && after != '\u00A0' && before != '\u00A0';
    }

    /// <summary>Blanks part words. Those without width only say where a line may end.</summary>
    public static bool IsBlank(int sign) => sign is ' ' or IdeographicSpace or TextLayout.BlankWithoutWidth;

    /// <summary>
    /// Whether a word of a Japanese text ends between two neighbours, as far as that can be seen: most begin with another
    /// kind of sign than the one before ends with.
    /// </summary>
    public static bool PartsWords(int before, int after) =>
        before is '、' or '。' or '！' or '？' or 'を' || (!IsHiragana(after) && (Is(_endings, before) || after is '「'));

    /// <summary>Signs that stand for themselves, not as parts of a word.</summary>
    private static bool IsJapanese(int sign) =>
        sign is (>= 0x2E80 and <= 0xD7FF) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF) or >= 0x1F000;

    private static bool IsHiragana(int sign) => sign is >= 0x3041 and <= 0x309F;

    /// <summary>They write words from afar, which are read as a whole.</summary>
    private static bool IsKatakana(int sign) => sign is (>= 0x30A1 and <= 0x30FA) or 0x30FC;

    /// <summary>Neighbours among them mostly make one word, such as 野原.</summary>
    private static bool IsKanji(int sign) => sign is (>= 0x4E00 and <= 0x9FFF) or '々';

    private static bool Is(SearchValues<char> set, int sign) => sign <= char.MaxValue && set.Contains((char)sign);
}
