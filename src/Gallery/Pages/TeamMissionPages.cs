/*
 * Shows the missions, trophies and raid of a team, played against a SampleServer that answers
 * requests in place of a real one. Build and BuildRaid both call EnterTeam for a player in a team,
 * then yield home, the performance manager and the server before the page itself. The buttons open
 * dialogs through Open, and what those ask for comes from the handlers registered on the server.
 * The flag _hasNews is the one thing the class remembers, and it links the button pressed to the
 * answer the server gives.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Game;

/// <summary>What members of a team do together, and what comes of it.</summary>
internal static class TeamMissionPages
{
    /// <summary>
    /// Written by OpenMissions and read when the missions are asked for, so a single handler can
    /// serve both buttons.
    /// </summary>
    private static bool _hasNews;

    public static readonly (string Name, Action Open)[] Windows =
    [
        ("No trophy yet", () => OpenTrophies(won: 0, points: 5)),
        ("Five trophies", () => OpenTrophies(won: 5, points: 22)),
        ("All trophies", () => OpenTrophies(won: 12, points: 130)),
        ("All seasons", OpenHistory),
        ("Nothing yet", () => Open<TeamTrophyInfo>(MstMessageEnum.Message_00221, () => new(), window => window.Init())),
        ("Team units", () => Open<TeamDialogBondsUnit>(
            MstMessageEnum.TeamUnit, () => new(), window => window.Initialize(TeamSamples.Units()))),
    ];

    /// <summary>
    /// Holds only the ways to build the pages; the player and the server are made when one is
    /// opened.
    /// </summary>
    public static IReadOnlyList<Page> All { get; } =
    [
        new("TeamMissions", Build), new("Raid", () => BuildRaid(hasReward: false)), new("RaidReward", () => BuildRaid(hasReward: true)),
    ];

    /// <summary>
    /// Searched again at each use. The other methods pick from it by place, so they rely on the
    /// order of the table and on season 1 having at least twelve trophies.
    /// </summary>
    private static MstTrophyRecord[] Trophies => [.. MasterdataManager.All<MstTrophyRecord>().Where(trophy => trophy.TrophySeasonId == 1)];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Comes before everything that is yielded, so home and the page find a player with a team.
        EnterTeam();
        yield return Toolkit.MakeHome(new HomeDialogManager());
        yield return new SpecialPerformanceManager().SceneObject;
        // The server stands before the page, so that it can answer the first request. Orders for
        // an Idx below 5 succeed; from 5 on the answer has just a ResCode, to show a refusal.
        yield return new SceneObject("Server")
        {
            With =
            [
                new SampleServer()
                    .On((ProtocolCmdAppGetTeamMissionDataRequest _) => TeamSamples.Missions(_hasNews))
                    .On((ProtocolCmdAppGetTeamMemberRecordRequest _) => TeamSamples.Members)
                    .On((ProtocolCmdAppTeamMissionOrderRequest request) => request.Idx < 5 ? Take(request) : new() { ResCode = 3031 })
                    .On((ProtocolCmdAppTeamMissionCancelRequest request) => GiveBack(request)),
            ],
        };
        yield return Toolkit.MakePage("TeamMissions", new Board(Message.Get(MstMessageEnum.TeamMissionTitle), WindowLook.Team)
        {
            Width = 900, Height = 540, Page = Toolkit.MakeOpeners(3,
            [
                ("Missions", () => OpenMissions(hasNews: false)), ("Mission done", () => OpenMissions(hasNews: true)), .. Windows,
                ("Trophy won", () => HomeDialogManager.Instance.StartRoutine(Celebrate())), ("Open a trophy", OpenTrophy),
            ]),
        });
    }

    private static IEnumerable<SceneObject> BuildRaid(bool hasReward)
    {
        Toolkit.Start();
        EnterTeam();
        yield return Toolkit.MakeHome(new HomeDialogManager(), new ProtocolHome());
        yield return new SpecialPerformanceManager().SceneObject;
        // Made once and shared by all three handlers, so a reward is taken from the same data that
        // the next request gets to see.
        var info = TeamSamples.Raid(hasReward);
        yield return new SceneObject("Server")
        {
            With =
            [
                new SampleServer()
                    .On((ProtocolCmdAppSubjugationGetDataRequest _) =>
                        new ProtocolCmdAppSubjugationGetDataResponse { SubjugationInfo = info })
                    .On((ProtocolCmdAppSubjugationGetRewardListRequest _) => TeamSamples.RaidRewards(info))
                    .On((ProtocolCmdAppSubjugationGetRewardRequest request) => TeamSamples.TakeReward(info, request.RewardId)),
            ],
        };
        var tent = new TeamFunctionManager { Stretch = 0 };
        yield return Toolkit.MakePage(hasReward ? "RaidReward" : "Raid", tent);
        // The tent is entered by a component that starts in the scene, after the tent's page has
        // been yielded.
        yield return new Entrance(() => tent.Enter(TeamFunctionManager.State.Raid)).SceneObject;
    }

    /// <summary>The player is in a team, and its season and a raid are on, whatever day it is.</summary>
    private static void EnterTeam()
    {
        var user = DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        (user.DisplayData!.UserId, user.DisplayData.TeamId) = (1, 1); // new players have one
        var bait = new ItemDataModel { ItemId = (int)MstItemEnum.BONDSUNITBAIT, ItemCount = 60 };
        // Adds the bait to the items the new player already has instead of replacing them.
        user.Items = [.. user.Items!, bait]; // new players have some
        // Each trophy reward gets a description of its pack, in the player's league, so this must
        // follow the making of the user.
        DataManager.Instance.DisplayCardPackMstData = [.. MasterdataManager.All<MstTrophyRewardRecord>()
            .Select(reward => Describe(reward.ItemId, user.DisplayData.LeagueId))];
        TeamSamples.BeginSeason();
        var raid = MasterdataManager.Get<MstSubjugationRecord>(1)!; // the tables have it
        // The end is set on the record itself, four days ahead of the server's time, so the raid
        // is still on whenever the page is opened.
        raid.EndTime = TimeUtil.ServerTime.UtcDateTime.AddDays(4);
    }

    private static CardPackMstData Describe(long pack, long league)
    {
        var data = PackSamples.Describe(pack);
        data.LeagueId = league;
        return data;
    }

    /// <summary>
    /// The counts are fixed, whichever mission is taken: 3 of 3 orders here, 1 of 3 in GiveBack.
    /// Only the mission's own data follows the Idx of the request.
    /// </summary>
    private static ProtocolCmdAppTeamMissionOrderResponse Take(ProtocolCmdAppTeamMissionOrderRequest request) => new()
    {
        UpdateUserTeamMissionData = new() { OrderCnt = 3, MaxCnt = 3 },
        UpdateTeamMissionData = TeamSamples.Taken((int)request.Idx, isTaken: true),
    };

    private static ProtocolCmdAppTeamMissionCancelResponse GiveBack(ProtocolCmdAppTeamMissionCancelRequest request) => new()
    {
        UpdateUserTeamMissionData = new() { OrderCnt = 1, MaxCnt = 3 },
        UpdateTeamMissionData = TeamSamples.Taken((int)request.Idx, isTaken: false),
    };

    private static void OpenMissions(bool hasNews)
    {
        // Must be set before the dialog opens, because its request is answered from this flag.
        _hasNews = hasNews;
        Open<TeamDialogMission>(MstMessageEnum.TeamMissionTitle, () => new(), window => window.Init());
    }

    private static void OpenTrophies(int won, int points) => Open<TeamTrophyManager>(
        MstMessageEnum.Message_00221,
        () => new(),
        window => window.Init(new() { TrohpyID = won == 0 ? 0 : Trophies[won - 1].Id, DispPoint = points }));

    private static void OpenHistory()
    {
        // The trophies lie three days apart: the first was won 40 days ago, the ninth 3 * 8 - 40 =
        // 16 days ago.
        var won = Trophies.Take(9).Select((trophy, index) => new TrophyHistoryData
        {
            TrophyId = trophy.Id, RankId = trophy.TrophyRankId,
            AchievedTime = TimeUtil.ServerTime.AddDays(3 * index - 40),
        });
        Open<TeamDialogActiveResult>(MstMessageEnum.Message_00221, () => new(), window => window.Initialize([.. won]));
    }

    /// <summary>
    /// Takes the ninth trophy, adds its celebration below the manager's root and returns the
    /// routine for the caller to run.
    /// </summary>
    private static System.Collections.IEnumerator Celebrate() =>
        SpecialPerformanceManager.Instance.Root.Add(new TrophyCelebration(Trophies[8])).Play();

    private static void OpenTrophy()
    {
        var manager = CardPackOpenManager.Instance;
        // The trophy and the items are handed over before the scene is played, since PlayScene is
        // given neither.
        manager.SetTrophy(4, 3);
        manager.Items =
        [
            new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.FREEGOLD, ItemCount = 320, Tag = EnumAddType.TrophyReward },
            new() { ItemType = MstItemTypeEnum.CARD, ItemId = (int)MstCardEnum.ALICE, ItemCount = 2, Tag = EnumAddType.TrophyReward },
        ];
        HomeDialogManager.Instance.StartRoutine(manager.PlayScene());
    }

    /// <summary>
    /// All windows of these pages go through here and so share the team's template. The contents
    /// are made by the window, which then passes them to init.
    /// </summary>
    private static void Open<T>(MstMessageEnum title, Func<T> make, Action<T> init) where T : DialogContents => DialogManager.OpenModeless(
        new Dialog.Element<T>(title, make) { ContentsInit = init }, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);

    /// <summary>What home does when the player comes in.</summary>
    private sealed class Entrance(Action enter) : Component
    {
        protected override void OnStart() => enter();
    }
}
