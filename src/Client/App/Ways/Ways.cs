namespace Qel.Client.App;

/// <summary>Leads the player elsewhere, whoever asks for it. Home installs itself, as it sees all places.</summary>
public static class Ways
{
    /// <summary>Null while home doesn't stand.</summary>
    public static IWays? To { get; set; }

    /// <summary>Home stands and answers the player.</summary>
    public static bool AreOpen => To is { IsOpen: true };
}
