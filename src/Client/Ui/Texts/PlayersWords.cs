namespace Qel.Client.App;

public static class PlayersWords
{
    /// <summary>What a player has written, for the middle of a sentence of the game: it can't hold tags there.</summary>
    public static string WithoutTags(this string? text) => (text ?? "").Replace('<', '＜');
}
