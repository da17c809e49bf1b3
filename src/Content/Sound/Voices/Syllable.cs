namespace Qel.Content.Sound;

/// <summary>
/// A consonant, vowels and a step of the scale, such as "ta1" or "yaa5"; each "-" makes it longer, "/" and "\" let it
/// glide up or down. N hums through the nose, and a lone "." is a short pause.
/// </summary>
internal readonly record struct Syllable(char Start, string Vowels, float Pitch, float Seconds, float Glide)
{
    /// <summary>Semitones of five notes to the octave, which fit every key of the music.</summary>
    private static readonly int[] _scale = [0, 0, 2, 4, 7, 9, 12, 14, 16, 19];

    public bool IsPause => Vowels.Length == 0;

    public static Syllable Read(string text)
    {
        var vowels = string.Concat(text.Where(Mouth.IsVowel));
        var step = text.FirstOrDefault(char.IsDigit, '1') - '0';
        var length = 0.12f + 0.035f * vowels.Length + 0.13f * text.Count(sign => sign == '-');
        var glide = text.Contains('\\') ? -5 : text.Contains('/') ? 3 : 0;
        return new Syllable(Mouth.IsVowel(text[0]) ? ' ' : text[0], vowels, _scale[step], length, glide);
    }
}
