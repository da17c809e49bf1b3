using Qel.Shared.Constants.Common;

namespace Qel.Server;

/// <summary>What the server says in chats. Stored messages hold these numbers, so they stay as they are.</summary>
internal enum Sentence
{
    None,

    HasReachedLeague = 1,
    HasJoined,
    WasAccepted,
    WasDenied,
    WasExpelled,
    HasLeft,
    HasWonTrophy,

    MayIJoin = 20,
    AskToJoinAgain,
}

internal static class Sentences
{
    private static readonly Dictionary<Sentence, (string Japanese, string English)> _texts = new()
    {
        [Sentence.None] = ("", ""),

        [Sentence.HasReachedLeague] = ("{0}さんが {1}リーグに あがりました！", "{0} has reached the {1} league!"),
        [Sentence.HasJoined] = ("{0}さんが チームに 入りました！", "{0} has joined the team!"),
        [Sentence.WasAccepted] = ("{1}さんが {0}さんを チームに むかえました！", "{1} has welcomed {0} into the team!"),
        [Sentence.WasDenied] = ("{1}さんが {0}さんの 申請を ことわりました。", "{1} has declined the request of {0}."),
        [Sentence.WasExpelled] = ("{1}さんが {0}さんを チームから はずしました。", "{1} has removed {0} from the team."),
        [Sentence.HasLeft] = ("{0}さんが チームを はなれました。", "{0} has left the team."),
        [Sentence.HasWonTrophy] = ("チームが {0}トロフィーを 手に入れました！", "The team has won the {0} trophy!"),

        [Sentence.MayIJoin] = ("チームに 入れてくれる？", "May I join your team?"),
        [Sentence.AskToJoinAgain] = ("もうひとり どう？", "Room for one more?"),
    };

    public static string In(this Sentence sentence, LanguageType language) =>
        language == LanguageType.Japanese ? _texts[sentence].Japanese : _texts[sentence].English;
}
