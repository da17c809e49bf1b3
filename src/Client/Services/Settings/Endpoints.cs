namespace Qel.Client.App;

/// <summary>Where the parts of a server are. All addresses end with a slash.</summary>
public sealed record Endpoints(Uri Game)
{
    /// <summary>Those of the server that the game talks to. It goes as far as the title while there is none.</summary>
    public static Endpoints? Current { get; set; }

    /// <summary>Root of the pages about the game, such as help and news.</summary>
    public required Uri Pages { get; init; }

    /// <summary>Root of the pictures that players have uploaded.</summary>
    public required Uri Icons { get; init; }

    /// <summary>Where players show their battles live, or null where they can't.</summary>
    public Uri? Streams { get; init; }

    /// <summary>Root of the bundles, or null where the game brings its own content.</summary>
    public Uri? Content { get; init; }

    /// <summary>Accounts are kept under this name: each server has its own.</summary>
    public string Name { get; init; } = "Zuv";

    /// <summary>A file with the only authorities that may have certified the server, or null for those that the device trusts.</summary>
    public string? CertificateList { get; init; }
}
