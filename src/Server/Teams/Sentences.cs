using Qel.Shared.Constants.Common;

namespace Qel.Server;

/// <summary>What the server tells in chats. Stored messages hold these numbers, so they stay as they are.</summary>
internal enum Sentence
{
    None,
    HasReachedLeague,
    HasJoined,
    WasAccepted,
    WasDenied,
    WasExpelled,
    HasLeft,
    HasWonTrophy,
    MeetInRoom,

    /// <summary>From here on computers speak: one of the sentences that belong to the occasion.</summary>
    OfComputers = 100,
}

/// <summary>When computers have something to say.</summary>
internal enum Occasion
{
    /// <summary>They would like to join the team.</summary>
    Asking,
    /// <summary>Somebody new is in the team.</summary>
    Arrival,
    /// <summary>Somebody hasn't been there for long.</summary>
    Return,
    /// <summary>The craft machine likes a card.</summary>
    LuckyCard,
    /// <summary>They show their own deck.</summary>
    ShownDeck,
    League,
    Mission,
    Trophy,
    /// <summary>Somebody shows a deck or a battle.</summary>
    Sharing,
    /// <summary>Somebody writes to them.</summary>
    Writing,
    /// <summary>Somebody has taken them into his team.</summary>
    Welcome,
}

internal static class Sentences
{
    private const int PlacesOfOccasion = 100;

    private static readonly Dictionary<Sentence, (string Japanese, string English)> _reports = new()
    {
        [Sentence.None] = ("", ""),
        [Sentence.HasReachedLeague] = ("{0}さんが{1}リーグにあがりました！", "{0} has reached {1}!"),
        [Sentence.HasJoined] = ("{0}さんがチームに入りました！", "{0} has joined the team!"),
        [Sentence.WasAccepted] = ("{1}さんが{0}さんをチームにむかえました！", "{1} has welcomed {0} into the team!"),
        [Sentence.WasDenied] = ("{1}さんが{0}さんのもうしこみをことわりました。", "{1} has declined the request of {0}."),
        [Sentence.WasExpelled] = ("{1}さんが{0}さんをチームからはずしました。", "{1} has removed {0} from the team."),
        [Sentence.HasLeft] = ("{0}さんがチームをはなれました。", "{0} has left the team."),
        [Sentence.HasWonTrophy] = ("チームが{0}を手に入れました！", "The team has won {0}!"),
        [Sentence.MeetInRoom] = ("ルームで待っています！", "Meet me in a room!"),
    };

    /// <summary>New ones go to the end of their occasion's.</summary>
    private static readonly Dictionary<Occasion, (string Japanese, string English)[]> _ofComputers = new()
    {
        [Occasion.Asking] = [("なかまに入れて！", "May I join you?"), ("いっしょにたたかおう！", "Let's fight side by side!")],
        [Occasion.Arrival] =
        [
            ("{0}さん、ようこそ！", "Welcome, {0}!"), ("{0}さん、なかよくしてね！", "Nice to meet you, {0}!"),
            ("わあ、{0}さんだ！", "Look, it's {0}!"), ("{0}さんがいると心づよいな！", "With {0} here, we'll do fine!"),
        ],
        [Occasion.Return] = [("{0}さん、おかえり！", "Welcome back, {0}!"), ("{0}さん、待っていたよ！", "We've missed you, {0}!")],
        [Occasion.LuckyCard] =
        [
            ("だれかクラフトマシンに入れる{0}、あまってない？", "Has anybody got a spare {0} for the craft machine?"),
            ("クラフトマシンのトブリンが{0}をほしがっているよ。", "Tovrin at the craft machine is longing for this card: {0}."),
            ("きょうのクラフトマシンは{0}がすき！", "The craft machine's favourite today: {0}!"),
        ],
        [Occasion.ShownDeck] =
        [
            ("このデッキ、どう？", "How do you like this deck?"), ("さいきんのおきにいり！", "My favourite these days!"), ("これで勝てたよ！", "I won with this one!"),
        ],
        [Occasion.League] = [("すごい！おめでとう！", "Wow, congratulations!"), ("つぎのリーグもいけるよ！", "The next league will be yours too!")],
        [Occasion.Mission] = [("ミッション、おつかれさま！", "Well done on that mission!"), ("トロフィーに近づいたね！", "One step closer to a trophy!")],
        [Occasion.Trophy] = [("やった！トロフィーだ！", "Hooray, a trophy!"), ("みんなのおかげだね！", "We did it together!")],
        [Occasion.Sharing] = [("いいね！", "I like it!"), ("さんこうにするね！", "I can learn from that!")],
        [Occasion.Writing] =
        [
            ("コンピューターは字が読めないんだ。でも、よばれたら助けに行くよ！", "We computers can't read. But call for help, and we'll come!"),
            ("ごめん、字は読めないの。こまったらよんでね！", "Sorry, we can't read. Call us when you need help!"),
        ],
        [Occasion.Welcome] =
        [
            ("{0}さん、なかまに入れてくれてありがとう！", "Thank you for taking me in, {0}!"), ("{0}さんのチームに入れてうれしいな！", "I'm so happy to be in your team, {0}!"),
        ],
    };

    public static Sentence[] For(Occasion occasion) =>
        [.. _ofComputers[occasion].Select((_, index) => Sentence.OfComputers + PlacesOfOccasion * (int)occasion + index)];

    public static string In(this Sentence sentence, LanguageType language)
    {
        var number = sentence - Sentence.OfComputers;
        var (japanese, english) = number < 0
            ? _reports[sentence]
            : _ofComputers[(Occasion)(number / PlacesOfOccasion)][number % PlacesOfOccasion];
        return language == LanguageType.Japanese ? japanese : english;
    }
}
