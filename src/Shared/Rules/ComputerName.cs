namespace Qel.Shared.Rules;

/// <summary>Tells everywhere who is played by the computer: a sign that no player can type stands before the name.</summary>
public static class ComputerName
{
    /// <summary>A robot's face.</summary>
    public const char Robot = '\uE000';

    public static string Of(string name) => Robot + name;
}
