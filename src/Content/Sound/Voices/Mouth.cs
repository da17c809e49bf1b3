namespace Qel.Content.Sound;

/// <summary>What lips and tongue do for each letter.</summary>
internal static class Mouth
{
    private static readonly Dictionary<char, Shape> _vowels = new()
    {
        ['a'] = new(740, 1180, 2500),
        ['e'] = new(500, 1800, 2550),
        ['i'] = new(300, 2250, 2950),
        ['o'] = new(480, 850, 2450),
        ['u'] = new(320, 1000, 2300),
        ['N'] = new(260, 1150, 2200),
    };

    private static readonly Dictionary<char, Consonant> _consonants = new()
    {
        ['m'] = new(250, 900, 0.35f),
        ['n'] = new(250, 1500, 0.35f),
        ['w'] = new(300, 650, 0.4f),
        ['y'] = new(280, 2300, 0.4f),
        ['l'] = new(330, 1200, 0.45f),
        ['r'] = new(350, 1500, 0.3f),
        ['b'] = new(220, 750, 0.05f, 0.008f, 800),
        ['d'] = new(220, 1700, 0.05f, 0.010f, 3200),
        ['g'] = new(220, 2000, 0.05f, 0.014f, 1800),
        ['p'] = new(250, 750, 0, 0.035f, 900),
        ['t'] = new(250, 1700, 0, 0.040f, 4000),
        ['k'] = new(250, 2000, 0, 0.045f, 1900),
        ['h'] = new(0, 0, 0.1f, 0.070f, 1300),
        ['f'] = new(300, 900, 0, 0.060f, 3000),
        ['s'] = new(280, 1700, 0, 0.080f, 5200),
        ['x'] = new(280, 2000, 0, 0.085f, 3000), // as in "she"
        ['c'] = new(250, 2000, 0, 0.060f, 3400), // as in "cheese"
        ['z'] = new(250, 1700, 0.2f, 0.060f, 5000),
        ['j'] = new(250, 2000, 0.15f, 0.045f, 3200),
    };

    public static bool IsVowel(char letter) => _vowels.ContainsKey(letter);

    /// <summary>The mouth at a part of a syllable; several vowels flow into each other.</summary>
    public static Shape ShapeOf(string vowels, float part) =>
        _vowels[vowels[Math.Clamp((int)(part * vowels.Length), 0, vowels.Length - 1)]];

    /// <summary>Without a consonant the mouth is open from the start.</summary>
    public static Consonant ConsonantOf(char letter) => _consonants.GetValueOrDefault(letter, new Consonant(0, 0, 1));

    /// <summary>The first three resonances.</summary>
    public readonly record struct Shape(float First, float Second, float Third);

    /// <summary>Where the resonances come from, how open the mouth is, and how long and how high it hisses.</summary>
    public readonly record struct Consonant(float First, float Second, float Open, float Hiss = 0, float HissHertz = 0);
}
