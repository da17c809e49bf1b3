/*
 * Turns the tables of titles, plates, letter colours and team posts into master records. The
 * tables refer to one another by number: a title names its plate and letters by their place in the
 * lists, counted from 1, and gets its own number from its group's first number and its step. So
 * the order of entries is part of the data, and an entry put in the middle renumbers those behind
 * it. The records carry the Japanese, while Texts hands out the same texts with their English for
 * the word table.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;

namespace Qel.Content.Master;

/// <summary>The titles that players win and show, with the plates that they stand on.</summary>
internal static class TitleRows
{
    /// <summary>Leagues and places of a season that are worth a title, in the order of the titles.</summary>
    public static readonly ImmutableArray<int> Leagues = [4, 7, 10, 13, 16];

    /// <summary>The titles of the ranking: the first is for the lowest places.</summary>
    public const int FirstOfRanking = 61;

    /// <summary>
    /// Runs in step with Leagues: the entry at index i belongs to title FirstOfLeagues + i.
    /// Leagues[2] is 10, and title 53 is the one for the 10th league. A league added to one list
    /// needs its title at the same place in the other.
    /// </summary>
    public const int FirstOfLeagues = 51;

    /// <summary>
    /// Beginning of the image names of the plates numbered 5 to 8, which the ranking titles stand
    /// on.
    /// </summary>
    private const string Masters = "Achieve_Masters_";

    /// <summary>
    /// A plate's number is its index plus 1, and titles refer to that number, so new plates belong
    /// at the end. Plate 5 is "Achieve_Masters_001" with grade 4, used for first place; plate 8 is
    /// "Achieve_Masters_004" with grade 3, used for places 11 to 50.
    /// </summary>
    private static readonly ImmutableArray<(string Image, int Grade)> _plates =
    [
        ("Achieve_Wood", 1), ("Achieve_Leaf", 1), ("Achieve_Silver", 2), ("Achieve_Gold", 3),
        (Masters + "001", 4), (Masters + "002", 4), (Masters + "003", 3), (Masters + "004", 3),
    ];

    /// <summary>Names of the letters' fonts.</summary>
    private static readonly ImmutableArray<string> _letters = ["Milk", "Gold", "Mint", "Peach"];

    /// <summary>Steps of a group are won one after the other. Those of the first group stand for themselves.</summary>
    private static readonly ImmutableArray<Group> _groups =
    [
        new(0, 10, 1,
        [
            new(("宝箱名人", "Chest hunter"), ("宝箱を 100こ ひらく", "Open 100 chests"), 2, 1),
            new(("そだての おや", "Green thumb"), ("カードや タワーを 100回 そだてる", "Level up cards or towers 100 times"), 2, 3),
            new(("おとくいさま", "Top customer"), ("ショップで 50回 かいものをする", "Buy something in the shop 50 times"), 1, 4),
            new(("とくとうせき", "Front row"), ("ライブバトルを 50回 観戦する", "Watch 50 live battles"), 1, 1),
            new(("山のぼり", "Mountaineer"), ("リーグで 3000ポイントに とどく", "Reach 3000 league points"), 4, 2),
            new(("バトルずき", "Always ready"), ("リーグで 100回 バトルする", "Fight 100 league battles"), 3, 1),
            new(("スポットライト", "Spotlight"), ("名場面を 200回 つくる", "Make 200 nice plays"), 4, 2) { IsSecret = true },
            new(("カードの あらし", "Card storm"), ("バトルで カードを 2000枚 出す", "Play 2000 cards in battle"), 3, 4) { IsSecret = true },
            new(("ひみつの こうぼう", "Secret smith"), ("カードを 30枚 クラフトする", "Craft 30 cards"), 3, 3) { IsSecret = true },
        ]),
        new(1, 60, 11,
        [
            new(("かけだし勇者", "Young hero"), ("リーグで 3回 勝つ", "Win 3 league battles"), 1, 1),
            new(("まけずぎらい", "Never beaten"), ("リーグで 20回 勝つ", "Win 20 league battles"), 3, 1),
            new(("百戦の王者", "Hundred wins"), ("リーグで 100回 勝つ", "Win 100 league battles"), 4, 2),
        ]),
        new(2, 50, 21,
        [
            new(("タワーたおし", "Tower tumbler"), ("タワーを 10こ たおす", "Topple 10 towers"), 1, 4),
            new(("ガラガラどん", "Tower quake"), ("タワーを 50こ たおす", "Topple 50 towers"), 3, 4),
            new(("タワーの 天敵", "Tower terror"), ("タワーを 200こ たおす", "Topple 200 towers"), 4, 2),
        ]),
        new(3, 40, 31,
        [
            new(("クレヨンっ子", "Crayon kid"), ("ドローを 20回 きめる", "Draw 20 lines in battle"), 2, 3),
            new(("線の つかい手", "Line dancer"), ("ドローを 200回 きめる", "Draw 200 lines in battle"), 3, 3),
            new(("えがく 魔術師", "Line wizard"), ("ドローを 1000回 きめる", "Draw 1000 lines in battle"), 4, 2),
        ]),
        new(4, 30, 41,
        [
            new(("あつめや", "Collector"), ("カードを 25しゅるい あつめる", "Collect 25 different cards"), 2, 1),
            new(("ものしり", "Walking album"), ("カードを 40しゅるい あつめる", "Collect 40 different cards"), 3, 1),
            new(("森の 図書館", "Card library"), ("カードを 60しゅるい あつめる", "Collect 60 different cards"), 4, 2),
        ]),
        new(5, 70, FirstOfLeagues,
        [
            new(("どんぐり卒業", "Acorn friend"), ("4番目の リーグに とどく", "Reach the 4th league"), 1, 1),
            new(("きのこの 旅人", "Mushroom fan"), ("7番目の リーグに とどく", "Reach the 7th league"), 2, 4),
            new(("はちみつ将軍", "Honey general"), ("10番目の リーグに とどく", "Reach the 10th league"), 3, 2),
            new(("星を つかむ者", "Star catcher"), ("13番目の リーグに とどく", "Reach the 13th league"), 4, 2),
            new(("リーグの 伝説", "League legend"), ("いちばん上の リーグに とどく", "Reach the highest league"), 4, 1),
        ]),
        // A place brings only its own title, so none of these is a step to the next one.
        new(6, 80, FirstOfRanking,
            [new(("マスターズ 50", "Masters 50"), ("シーズンの ランキングで 11～50位に なる", "Finish a season in places 11 to 50"), 8, 1)]),
        new(7, 80, FirstOfRanking + 1,
            [new(("マスターズ 10", "Masters 10"), ("シーズンの ランキングで 4～10位に なる", "Finish a season in places 4 to 10"), 7, 1)]),
        new(8, 80, FirstOfRanking + 2,
            [new(("マスターズ 3", "Masters 3"), ("シーズンの ランキングで 2位か 3位に なる", "Finish a season in second or third place"), 6, 1)]),
        new(9, 80, FirstOfRanking + 3,
            [new(("シーズンの 王", "Season's best"), ("シーズンの ランキングで 1位に なる", "Finish a season in first place"), 5, 2)]),
    ];

    /// <summary>
    /// Must stand in the order of MstPostEnum, counted from 1: All casts index + 1 to that enum and
    /// writes the member's name beside the text. Swapping two entries would put a label on the
    /// wrong post without any error.
    /// </summary>
    private static readonly ImmutableArray<Text> _posts = [("メンバー", "Member"), ("サブリーダー", "Deputy"), ("リーダー", "Leader")];

    /// <summary>
    /// Both the name and the condition of a title go in, secret ones too, because the records hold
    /// only the Japanese. Plates and letters are left out, as their names are image names and not
    /// texts to read.
    /// </summary>
    public static IEnumerable<Text> Texts =>
    [
        .. _groups.SelectMany(group => group.Titles).SelectMany(title => new[] { title.Name, title.Condition }),
        .. _posts,
    ];

    /// <summary>
    /// A title's number is its group's First plus its step from 0: "Line dancer" is step 1 of the
    /// group that starts at 31, so it gets 32. A group must therefore end before the next First.
    /// The first group holds nine titles, 1 to 9, and an eleventh would collide with 11; the
    /// ranking groups start one apart and have room for a single title each. The condition fills
    /// two fields with the same text.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() =>
    [
        .. _letters.Select((letter, index) => new MstAchieveLettercolorRecord { Id = index + 1, Name = letter, Image = letter }),
        .. _plates.Select((plate, index) => new MstAchievePlateRecord
        {
            Id = index + 1, Name = plate.Image, Image = plate.Image, Grade = plate.Grade,
        }),
        .. _groups.Select(group => new MstAchieveGroupRecord { Id = group.Id, Priority = group.Priority }),
        .. _groups.SelectMany(group => group.Titles.Select((title, step) => new MstAchieveRecord
        {
            Id = group.First + step, _name = title.Name.Japanese, Group = group.Id, Plate = title.Plate,
            Lettercolor = title.Letters, SecretFlag = title.IsSecret ? 1 : 0,
            _gettext = title.Condition.Japanese, _conditionstext = title.Condition.Japanese, PositionY = 1,
        })),
        .. _posts.Select((post, index) => new MstPostRecord
        {
            Id = index + 1, Value = $"{(MstPostEnum)(index + 1)}", _name = post.Japanese,
        }),
    ];

    /// <param name="Id">Its number.</param>
    /// <param name="Priority">Groups with a higher one stand further ahead.</param>
    /// <param name="First">The number of its first title.</param>
    /// <param name="Titles">In the order in which they are won.</param>
    private sealed record Group(int Id, int Priority, int First, ImmutableArray<Title> Titles);

    /// <summary>
    /// Plate and Letters count from 1 into _plates and _letters; nothing here checks them, so a
    /// number past the end would yield a record that points to no row. "Star catcher" with 4 and 2
    /// stands on "Achieve_Gold" in the letters "Gold".
    /// </summary>
    private sealed record Title(Text Name, Text Condition, int Plate, int Letters)
    {
        /// <summary>Players learn of it when they win it.</summary>
        public bool IsSecret { get; init; }
    }
}
