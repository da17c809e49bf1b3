namespace Qel.Game;

/// <summary>A full disk, or one that lets nobody write. The player can mend it, so he is told in plain words.</summary>
internal static class DiskTrouble
{
    /// <summary>Null if something else has gone wrong.</summary>
    public static string? Find(Exception e)
    {
        var reasons = e is AggregateException many ? many.Flatten().InnerExceptions : [e];
        return reasons.All(reason => reason is IOException and not FileNotFoundException or UnauthorizedAccessException)
            ? reasons[0].Message
            : null;
    }
}
