/*
 * Describes what a mission can ask for: what is counted, where to do it, and its wording in two
 * languages. The static fields are the fixed feats, and WinWith makes one for a given card.
 * MissionPlan combines them with a count and a reward into goals, and TextFor then turns a feat
 * and that count into the sentence to show.
 */
using System.Globalization;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstMissionClearTypeEnum;
using static Qel.Shared.Master.MstWebLinkTypeEnum;

namespace Qel.Content.Master.Missions;

/// <summary>Something that missions ask for.</summary>
/// <param name="Type">What is counted.</param>
/// <param name="Place">Where a player can do it.</param>
/// <param name="Once">For a single time, which some languages put in another way.</param>
/// <param name="Often">Has the count in the place of {0}.</param>
internal sealed record Feat(MstMissionClearTypeEnum Type, MstWebLinkTypeEnum Place, Text Once, Text Often)
{
    /// <summary>
    /// The enum is named in full because plain Battles would find the namespace
    /// Qel.Content.Master.Battles before the statically imported member.
    /// </summary>
    public static readonly Feat Battle = new(MstMissionClearTypeEnum.Battles, BATTLE,
        ("リーグで バトルする", "Fight a league battle"), ("リーグで {0}回 バトルする", "Fight {0} league battles"));

    public static readonly Feat Win = new(Wins, BATTLE,
        ("リーグで 1回 勝つ", "Win a league battle"), ("リーグで {0}回 勝つ", "Win {0} league battles"));

    public static readonly Feat Topple = new(Towers, BATTLE,
        ("タワーを 1こ たおす", "Topple a tower"), ("タワーを {0}こ たおす", "Topple {0} towers"));

    public static readonly Feat Play = new(Cards, BATTLE,
        ("バトルで カードを 1枚 出す", "Play a card in battle"), ("バトルで カードを {0}枚 出す", "Play {0} cards in battle"));

    public static readonly Feat Draw = new(Draws, BATTLE,
        ("ドローを 1回 きめる", "Draw a line in battle"), ("ドローを {0}回 きめる", "Draw {0} lines in battle"));

    public static readonly Feat Shine = new(NicePlays, BATTLE,
        ("名場面を 1回 つくる", "Make a nice play"), ("名場面を {0}回 つくる", "Make {0} nice plays"));

    public static readonly Feat Unpack = new(Packs, HOME,
        ("宝箱を 1こ ひらく", "Open a chest"), ("宝箱を {0}こ ひらく", "Open {0} chests"));

    public static readonly Feat Raise = new(Growth, DECK,
        ("カードか タワーを そだてる", "Level up a card or a tower"), ("カードや タワーを {0}回 そだてる", "Level up cards or towers {0} times"));

    public static readonly Feat Craft = new(Crafts, CARD_CRAFT,
        ("カードを 1枚 クラフトする", "Craft a card"), ("カードを {0}枚 クラフトする", "Craft {0} cards"));

    /// <summary>
    /// Counts different cards, so a second copy of one adds nothing by this wording.
    /// </summary>
    public static readonly Feat Collect = new(Collection, DAILY,
        ("カードを 手に入れる", "Get a card"), ("カードを {0}しゅるい あつめる", "Collect {0} different cards"));

    public static readonly Feat Buy = new(Purchases, DAILY,
        ("ショップで かいものをする", "Buy something in the shop"), ("ショップで {0}回 かいものをする", "Buy something in the shop {0} times"));

    public static readonly Feat Watch = new(Watches, BATTLELIVE,
        ("ライブバトルを 観戦する", "Watch a live battle"), ("ライブバトルを {0}回 観戦する", "Watch {0} live battles"));

    /// <summary>
    /// The initializer runs after the default that copies Type, so only the drawing changes and
    /// Trainings is still what counts.
    /// </summary>
    public static readonly Feat Train = new(Trainings, DECK,
        ("デッキの れんしゅうを する", "Try a deck in training"), ("デッキの れんしゅうを {0}回 する", "Try decks in training {0} times"))
    {
        Icon = Cards,
    };

    /// <summary>
    /// The count is a total to reach, not a number of times: 400 reads "Reach 400 league points".
    /// </summary>
    public static readonly Feat Climb = new(LeaguePoints, BATTLE,
        ("リーグの ポイントを とる", "Get a league point"), ("リーグで {0}ポイントに とどく", "Reach {0} league points"))
    {
        Icon = Wins,
    };

    public static readonly Feat Follow = new(Deck, BATTLE,
        ("おてほんの デッキで リーグの バトルに 勝つ", "Win a league battle with the deck shown"),
        ("おてほんの デッキで リーグの バトルに {0}回 勝つ", "Win {0} league battles with the deck shown"))
    {
        Icon = Collection,
    };

    /// <summary>Who has to be there; nobody for most feats.</summary>
    public MstCardEnum Card { get; private init; }

    /// <summary>The drawing beside it: its own, or that of something like it.</summary>
    public MstMissionClearTypeEnum Icon { get; private init; } = Type;

    public static Feat WinWith(MstCardEnum card)
    {
        var (japanese, english) = Pieces.CardRows.NameOf(card);
        // The doubled braces leave a literal {0} in the text, which TextFor fills in later. The
        // card's name is already part of that format string by then, so a name must not contain
        // braces.
        return new(Companion, BATTLE,
            ($"{japanese}と いっしょに リーグで 勝つ", $"Win a league battle with {english} in your deck"),
            ($"{japanese}と いっしょに リーグで {{0}}回 勝つ", $"Win {{0}} league battles with {english} in your deck"))
        {
            Card = card, Icon = Wins,
        };
    }

    /// <summary>
    /// Only a count of exactly 1 takes Once, which has no placeholder. Others fill Often, so Battle
    /// with 5 gives "Fight 5 league battles".
    /// </summary>
    public Text TextFor(int count) => count == 1 ? Once : (Put(Often.Japanese, count), Put(Often.English, count));

    /// <summary>
    /// The invariant culture keeps the result independent of the machine's settings.
    /// </summary>
    private static string Put(string text, int count) => string.Format(CultureInfo.InvariantCulture, text, count);
}
