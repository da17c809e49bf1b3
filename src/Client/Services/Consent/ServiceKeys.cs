namespace Qel.Client.App;

/// <summary>
/// By these the services behind a game on phones know it. They are secrets of whoever runs the game, so they come with the
/// deployment and never stand in the code.
/// </summary>
public sealed record ServiceKeys
{
    /// <summary>Null where there are no such services, as on desktops.</summary>
    public static ServiceKeys? Current { get; set; }

    // Messages from afar.
    public required string ProjectNumber { get; init; }

    public required string DatabaseAddress { get; init; }

    public required string ProjectId { get; init; }

    public required string StorageBucket { get; init; }

    public required string ApplicationId { get; init; }

    public required string ApiKey { get; init; }

    /// <summary>The game's name at the service that sends the messages.</summary>
    public required string PushApplication { get; init; }

    public required string PushToken { get; init; }

    // Offers and banners.
    public required string ConsumerKey { get; init; }

    public required string SecretKey { get; init; }

    public required string ActionId { get; init; }
}
