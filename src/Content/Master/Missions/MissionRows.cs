/*
 * Turns the goals, events, days and steps of MissionPlan into the master records for missions,
 * their groups and their rewards. All() joins small lookup tables with what OfChain, OfEvent,
 * OfDay, OfTeam and Sheet build, and these first four call Mission for the mission row of each
 * goal. Missions and sheet steps refer to a reward by its place in the shared list _rewards. Ids
 * come from positions in the plan, so inserting an entry there can renumber what follows it.
 */
using Qel.Content.Master.Pieces;
using Qel.Shared.Master;

namespace Qel.Content.Master.Missions;

/// <summary>
/// Missions with all that belongs to them. Their ids tell where they stand: chain and step, or event, or day of the
/// sheet.
/// </summary>
internal static class MissionRows
{
    private const int FirstEvent = 1000;
    private const int FirstDay = 2000;
    private const int FirstOfTeams = 3000;
    private const int BeginnersSheet = 1;
    private const int ModelDeck = 1;

    private static readonly Text _sheetName = ("7日間 チャレンジ", "7-day challenge");
    private static readonly Text _deckName = ("リスの ボディガード", "The squirrel's guard");
    private static readonly Text _deckDetail = ("リスを みんなで まもろう！\nアルマジロの うしろから、弓と たいほうで ねらいうち。", "Keep the squirrel safe!\nStay behind the armadillo with bow and cannon.");

    /// <summary>
    /// OfType drops the null of a goal without a souvenir, and Distinct compares by value, so goals
    /// that pay the same share one entry. The place plus one is the row id, both in All() and in
    /// IdOf.
    /// </summary>
    private static readonly List<Reward> _rewards =
        [.. Goals.SelectMany(goal => new[] { goal.Reward, goal.Souvenir })
            .OfType<Reward>()
            .Concat(MissionPlan.Steps.Select(step => step.Reward))
            .Distinct()];

    /// <summary>
    /// The rows take only the Japanese half of these texts, while this hands out both languages.
    /// Goal texts come from the same TextFor call as in Mission, so the two agree.
    /// </summary>
    public static IEnumerable<Text> Texts =>
    [
        _sheetName, _deckName, _deckDetail,
        .. Goals.Select(goal => goal.Feat.TextFor(goal.Count)),
        .. MissionPlan.Events.Select(each => each.Name),
    ];

    private static IEnumerable<Goal> Goals =>
    [
        .. MissionPlan.Chains.SelectMany(chain => chain),
        .. MissionPlan.Events.SelectMany(each => each.Goals),
        .. MissionPlan.Days.SelectMany(day => day),
        .. MissionPlan.OfTeams,
    ];

    public static IEnumerable<IMasterRecord> All() =>
    [
        .. Enum.GetValues<MstMissionCategoryTypeEnum>()
            .Where(type => type != 0)
            .Select(type => new MstMissionCategoryTypeRecord { Id = (long)type, Value = type.ToString() }),
        .. Enum.GetValues<MstMissionClearTypeEnum>().Where(type => type != 0).Select(type => new MstMissionClearTypeRecord
        {
            Id = (long)type, Value = type.ToString(),
            RelationConditionType = type switch
            {
                MstMissionClearTypeEnum.Deck => MstMissionCcRelationEnum.DECK_CONDITION,
                MstMissionClearTypeEnum.Companion => MstMissionCcRelationEnum.CHARA_CONDITION,
                _ => MstMissionCcRelationEnum.INVALID,
            },
        }),
        .. Goals.Select(goal => goal.Feat.Icon).Distinct().Select(icon => new MstMissionIconTypeRecord
        {
            Id = (long)icon, Value = icon.ToString(), Path = $"MissionIcon_{icon}",
        }),
        .. _rewards.Select((reward, index) => new MstMissionRewardRecord
        {
            Id = index + 1, ItemType = (long)reward.Type, ItemId = reward.Id, ItemCount = reward.Count,
        }),
        .. MissionPlan.Chains.SelectMany((chain, index) => OfChain(index + 1, chain)),
        .. MissionPlan.Events.SelectMany((each, index) => OfEvent(index + 1, each)),
        .. MissionPlan.Days.SelectMany((goals, index) => OfDay(index + 1, goals)),
        .. MissionPlan.OfTeams.SelectMany((goal, index) => OfTeam(index + 1, goal)),
        .. Sheet(),
        new MstMissionDeckConditionRecord
        {
            Id = ModelDeck, Name = _deckName.Japanese, _detail = _deckDetail.Japanese,
            CardId0 = (int)MissionPlan.Model[0],
        }.Fill("CardId{0}", MissionPlan.Model.Skip(1).Select(card => (object)card)),
    ];

    /// <summary>
    /// The third goal of chain 2 gets mission id 23 and Idx 2. Ten goals fit in a chain: an
    /// eleventh in chain 1 would get 21, which is the first goal of chain 2.
    /// </summary>
    private static IEnumerable<IMasterRecord> OfChain(int chain, Goal[] goals) => goals.SelectMany((goal, step) => new IMasterRecord[]
    {
        Mission(chain * 10 + step + 1, MstMissionCategoryTypeEnum.Normal, goal),
        new MstMissionGroupRecord { Id = chain, Idx = step, MissionId = chain * 10 + step + 1 },
    });

    private static IEnumerable<IMasterRecord> OfEvent(int group, MissionEvent each) =>
    [
        new MstEventMissionGroupRecord
        {
            // Earlier events get the higher priority: of three, group 1 gets 30 and group 3 gets
            // 10.
            Id = group, Value = each.Value, _displayName = each.Name.Japanese, Priority = 10 * (MissionPlan.Events.Length - group + 1),
            HomeBanner = $"Entry_{each.Value}", TabBanner = $"Event_{each.Value}",
        },
        .. each.Goals.Select((goal, index) =>
        {
            var mission = Mission(FirstEvent + group * 10 + index + 1, MstMissionCategoryTypeEnum.Event, goal);
            mission.EventMissionGroup = group;
            mission.StartTime = each.Start;
            mission.EndTime = each.Start + each.Length;
            return mission;
        }),
    ];

    /// <summary>
    /// The third goal of day 2 gets mission id 2023. The sheet's rows share one Id, so MissionId
    /// tells them apart.
    /// </summary>
    private static IEnumerable<IMasterRecord> OfDay(int day, Goal[] goals) => goals.SelectMany((goal, index) => new IMasterRecord[]
    {
        Mission(FirstDay + day * 10 + index + 1, MstMissionCategoryTypeEnum.Tearoff, goal),
        new MstTearoffMissionRecord
        {
            Id = BeginnersSheet, MissionId = FirstDay + day * 10 + index + 1,
            Days = day, LinkType = (long)goal.Feat.Place,
        },
    });

    /// <summary>
    /// ClearPoint is the count of the goal's reward, so changing what is paid changes the points
    /// too.
    /// </summary>
    private static IEnumerable<IMasterRecord> OfTeam(int id, Goal goal) =>
    [
        Mission(FirstOfTeams + id, MstMissionCategoryTypeEnum.Team, goal),
        new MstTeamMissionRecord { Id = id, MissionId = FirstOfTeams + id, ClearPoint = goal.Reward.Count },
    ];

    private static IEnumerable<IMasterRecord> Sheet() =>
    [
        new MstTearoffMissionBaseRecord
        {
            Id = BeginnersSheet, Value = "BEGINNERS", _displayName = _sheetName.Japanese,
            ValidDays = 14, DisplayableDays = MissionPlan.Days.Length, Priority = 100,
            HomeBanner = "Entry_BEGINNERS", TabBanner = "Event_BEGINNERS", AoriBanner = "Sheet_BEGINNERS",
        },
        .. MissionPlan.Steps.Select(step => new MstTearoffMissionRewardRecord
        {
            Id = BeginnersSheet, CompleteCnt = step.Done, RewardId = IdOf(step.Reward),
        }),
    ];

    /// <summary>
    /// For Feat.Follow the condition is the id of the deck condition row made in All(), for other
    /// feats it is their card. Without a souvenir RewardId2 is 0, which no reward row has, as their
    /// ids start at 1.
    /// </summary>
    private static MstMissionRecord Mission(int id, MstMissionCategoryTypeEnum category, Goal goal) => new()
    {
        Id = id, Category = (int)category, _message = goal.Feat.TextFor(goal.Count).Japanese, IconType = (int)goal.Feat.Icon,
        ClearType = (long)goal.Feat.Type, ClearVal = goal.Count,
        ClearConditionId = goal.Feat == Feat.Follow ? ModelDeck : (long)goal.Feat.Card,
        RewardId1 = IdOf(goal.Reward),
        RewardId2 = goal.Souvenir is { } souvenir ? IdOf(souvenir) : 0,
    };

    /// <summary>
    /// An equal Reward made elsewhere finds the same row. One that is missing from _rewards would
    /// give 0 without an error, so a new source of rewards must feed that list too.
    /// </summary>
    private static int IdOf(Reward reward) => _rewards.IndexOf(reward) + 1;
}
