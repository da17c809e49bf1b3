namespace Qel.Shared.User;

/// <summary>Tells everywhere who is played by the computer: a sign that no player can type stands before the name.</summary>
public static class ComputerName
{
    /// <summary>The key of a wind-up toy.</summary>
    public const char Key = '\uE000';

    public static string Of(string name) => Key + name;
}
