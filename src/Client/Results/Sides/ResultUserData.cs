namespace Qel.Client.App;

/// <summary>How a side has done in a battle.</summary>
public sealed class ResultUserData
{
    public enum ColorType
    {
        Blue,
        Red,
    }

    public ColorType Type { get; init; }

    public UserData UserData { get; init; } = new() { DisplayData = new() };

    /// <summary>Towers of the other side that it broke.</summary>
    public int BreakTowerCount { get; init; }

    /// <summary>Wins in a row.</summary>
    public int WinCount { get; init; }
}
