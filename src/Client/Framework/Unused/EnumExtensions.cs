namespace Qel.Client;

public static class EnumExtensions
{
    private static readonly Random _random = new();

    /// <summary>One of the members. A value with two names comes up twice as often.</summary>
    public static T Random<T>() where T : struct, Enum => Enum.GetValues<T>().OrderBy(_ => _random.Next()).FirstOrDefault();

    /// <summary>How many names it has.</summary>
    public static int Length<T>() where T : struct, Enum => Enum.GetNames<T>().Length;
}
