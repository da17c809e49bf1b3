/*
 * Turns one handwritten list of lessons into the rows of the gym and reward tables. A lesson's
 * place in the list gives its ids, its order, its picture and its success and failure stories, so
 * moving or inserting one renumbers those behind it. All puts an empty row first, then the
 * lessons, then their rewards, while Ids and Texts hand out the numbers and words of the same
 * list.
 */
using Qel.Content.Master;
using Qel.Content.Master.Missions;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstBtltutInitparamEnum;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstItemEnum;
using static Qel.Shared.Master.MstTutorialDramaEnum;

namespace Qel.Content.Tutorial;

/// <summary>The lessons in their order, and what each of them brings.</summary>
internal static class LessonRows
{
    /// <summary>
    /// ChestOf passes these on as the ItemId of a reward.
    /// </summary>
    private const int BronzeChest = 3;
    private const int SilverChest = 4;
    private const int GoldChest = 5;

    /// <summary>
    /// Add new lessons at the end unless the later ones may change their numbers: GYM_04 stands at
    /// index 3, so it gets Id 4, Tutorial_Gym_04 and the stories 30 after the first ones.
    /// </summary>
    private static readonly Lesson[] _all =
    [
        new(GYM_01, ("たてでまもろう", "Shields up"), ("かけてくるオオカミを\nうけとめる。", "Stop a wolf\nthat comes running."), (SHIELDSOLDIER, 2), (FREEGOLD, 50))
        { Next = Gym_next_drama_01 },
        new(GYM_02, ("みんなでかこもう", "Many against one"), ("ひとりの強い敵を\nおおぜいでかこむ。", "Surround somebody\nwho shoots alone."), (PIRATE, 2), (FREEGOLD, 50)),
        new(GYM_03, ("空をねらおう", "Aim at the sky"), ("とんでくるハチを\n弓でむかえうつ。", "Welcome flying bees\nwith arrows."), (TRUMPARC, 4), (FREEGOLD, 50)),
        new(GYM_04, ("前とうしろ", "Front and back"), ("たてのうしろで\n星の力をためる。", "Gather starlight\nbehind a shield."), ChestOf(BronzeChest)),
        new(GYM_05, ("わざをとめよう", "Break the move"), ("敵の大わざを\n線でとめる。", "Stop a big move\nwith a line."), (CENDRILLON, 1), (FREECRYSTAL, 10)),
        new(GYM_06, ("家をたてよう", "Build a house"), ("なかまがふえる家を\nたててまもる。", "Build a house that\nbrings more friends."), (CANON, 2), (FREEGOLD, 100)),
        new(GYM_07, ("めばえっこ、はしれ！", "Run, sproutlings!"), ("ちいさい子を\nタワーまでつれていく。", "Lead small friends\nto the tower."), ChestOf(SilverChest))
        { Next = Gym_next_drama_02 },
        new(GYM_08, ("しげみと炭", "Bush and embers"), ("かくれて、さそって、\n場所をつかう。", "Hide, lure and\nuse the ground."), (CLOWN, 2), (FREECRYSTAL, 10)),
        new(GYM_09, ("ためて、ドドーン！", "Save up, then boom!"), ("MPをためて\nいっぺんにせめる。", "Save your MP and\nsend everybody at once."), (ONI, 1), (FREEGOLD, 100))
        { HasToBeWon = false },
        new(GYM_10, ("そつぎょうバトル", "The final battle"), ("フェルトと\nほんもののバトル！", "A real battle\nagainst Felt!"), ChestOf(GoldChest)),
    ];

    /// <summary>
    /// Counts from 1 as RowOf does, so the empty first row is left out.
    /// </summary>
    public static IEnumerable<long> Ids => Enumerable.Range(1, _all.Length).Select(number => (long)number);

    /// <summary>
    /// The rows keep only the Japanese caption, so the English one leaves the list here.
    /// </summary>
    public static IEnumerable<Text> Texts => _all.SelectMany(lesson => new[] { lesson.Title, lesson.Caption });

    /// <summary>The first row is no lesson: it only counts.</summary>
    public static IEnumerable<IMasterRecord> All() => [new MstGymRecord(), .. _all.Select(RowOf), .. _all.SelectMany(RewardsOf)];

    private static Reward ChestOf(int pack) => new(MstItemTypeEnum.AUTOCARDPACK, pack, 1);

    /// <summary>
    /// Success and failure stories lie ten numbers apart in the enum: the lesson at index 9 takes
    /// the first one + 90. A lesson without Next gets NextDrama 0.
    /// </summary>
    private static MstGymRecord RowOf(Lesson lesson, int index) => new()
    {
        Id = index + 1, OrderId = index + 1, Value = lesson.Battle.ToString(), Name = lesson.Title.English,
        _title = lesson.Title.Japanese, _caption = lesson.Caption.Japanese,
        Battle = (int)lesson.Battle, WinCheck = lesson.HasToBeWon ? 1 : 0,
        SuccessDrama = (int)Gym_success_drama_01 + 10 * index, FailureDrama = (int)Gym_failure_drama_01 + 10 * index,
        NextDrama = (int)lesson.Next,
        Image = $"Tutorial_Gym_{index + 1:00}", Tagname = LessonStories.Pictures,
    };

    /// <summary>
    /// Leaves room for ten rewards per lesson: the second one at index 2 gets 10 * 2 + 1 + 1 = 22.
    /// An eleventh at index 0 would get 11, which belongs to the next lesson.
    /// </summary>
    private static IEnumerable<MstGymRewardRecord> RewardsOf(Lesson lesson, int index) =>
        lesson.Rewards.Select((reward, place) => new MstGymRewardRecord
        {
            Id = 10 * index + place + 1, Name = lesson.Title.English, GymId = index + 1,
            ItemType = (long)reward.Type, ItemId = reward.Id, ItemCnt = reward.Count,
        });

    /// <summary>
    /// Holds no number of its own, since RowOf and RewardsOf take that from the index. It isn't the
    /// Lesson whose Of the battle scripts call.
    /// </summary>
    private sealed record Lesson(MstBtltutInitparamEnum Battle, Text Title, Text Caption, params Reward[] Rewards)
    {
        /// <summary>Otherwise he has done what it teaches before he is left to himself, and any end will do.</summary>
        public bool HasToBeWon { get; init; } = true;

        /// <summary>Leads over to the next lesson, where there is something to say.</summary>
        public MstTutorialDramaEnum Next { get; init; }
    }
}
