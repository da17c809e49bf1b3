/*
 * Claims mission rewards in the dialog of the league page and checks that each comes once,
 * whatever happens to the replies. Tests bring the dialog up, find rows and buttons through the
 * scene, click, and let Settle wait until neither the connection nor the dialog holds up input.
 * Wire.Answer replaces replies, Wire.Spoil damages them and Wire.Lost makes them disappear.
 * Afterwards the missions still to be claimed are counted, and AssertSameAsOnServer compares the
 * client's items with freshly fetched ones.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests.Missions;

/// <summary>Rewards of missions, claimed by mouse from the league page.</summary>
public sealed class MissionDialogTests() : HomeWorld(options: options => options with { SheetDay = 3 })
{
    // Looked up anew at each use, so it is null before the dialog opens and follows one that is
    // opened again.
    private static MissionDialogMain? Dialog => Components.Find<MissionDialogMain>();

    private static IEnumerable<MissionItemNormal> Rows => Dialog!.SceneObject.GetBelow<MissionMain>()!.MissionList.GetItems();

    // Counts requests by their path in the log, whatever was answered.
    private int ClaimsSent => Wire.Log.Count(path => path.EndsWith("GetReward", StringComparison.Ordinal));

    [Fact]
    public void Impatient_players_get_each_reward_once()
    {
        GoHome();
        Open();
        // Id, count and button are taken before the clicks, because the row disappears once its
        // reward is claimed.
        var (mission, due, button) = (Rows.First().MissionId, ClearMissions.Length, ClaimButtonOf(Rows.First()));
        // Ten clicks without waiting for the reply must lead to one request.
        for (var i = 0; i < 10; i++)
            Hand.Click(button);
        StepUntil(() => !Rows.Any(row => row.MissionId == mission));
        Settle();
        Assert.Equal(1, ClaimsSent);
        Assert.Equal(due - 1, ClearMissions.Length);
        AssertSameAsOnServer();

        Hand.Click(BundleButton);
        StepUntil(() => Components.Find<MissionDialogGet>() is not null);
        Step(30);
        Hand.Press(Key.Enter);
        StepUntil(() => ClearMissions.Length == 0);
        Settle();
        // One claim for the single row and one for all the rest together.
        Assert.Equal(2, ClaimsSent);
        AssertSameAsOnServer();
    }

    [Fact]
    public void Thirty_missions_are_claimed_with_one_request()
    {
        List<long[]> claims = [];
        GoHome();
        var missions = MasterdataManager.All<MstMissionRecord>()
            .Where(mission => mission.Category == (int)MstMissionCategoryTypeEnum.Normal)
            .Take(30)
            .Select(mission => mission.Id).ToArray();
        Wire.Answer = request =>
        {
            if (request is ProtocolCmdAppGetMissionRewardRequest claim)
            {
                claims.Add(claim.MissionIds!);
                return new ProtocolCmdAppGetMissionRewardResponse { ResCode = 1, DirectionData = [] };
            }

            // The recorded claims decide what the list says: all missions are clear until the
            // first claim has come in, and rewarded from then on.
            var status = claims.Count == 0 ? MissionClearStatus.Clear : MissionClearStatus.Gotreward;
            return request is ProtocolCmdAppGetMissionListRequest
                ? new ProtocolCmdAppGetMissionListResponse
                {
                    ResCode = 1,
                    MissionDataList = [.. missions.Select(id => new MissionData { MissionId = id, Status = (int)status })],
                }
                : null;
        };
        // Loads the thirty missions before the dialog opens, so that it starts with them.
        Run(Data.GetMissionListData());
        Open();
        Hand.Click(BundleButton);
        // The second click must not send another claim; Assert.Single below would find it.
        Hand.Click(BundleButton);
        StepUntil(() => Components.Find<MissionDialogGet>() is not null);
        Assert.False(BundleButton.IsEnable); // nothing is left to claim, whatever is still to be shown
        Assert.Equal(0, Dialog!.SceneObject.GetBelow<MissionMain>()!.ClearBatch.GetCount());
        Step(30);
        Hand.Press(Key.Enter);
        StepUntil(() => ClearMissions.Length == 0);
        Settle();
        // The one request has to name all thirty missions in the order of the list.
        Assert.Equal(missions, Assert.Single(claims));
        Assert.Empty(Rows);
    }

    /// <summary>What the server did not say, nobody believes; what it did without being heard shows all the same.</summary>
    [Fact]
    public void Whatever_comes_back_the_window_goes_on()
    {
        GoHome();
        Open();
        var due = ClearMissions.Length;
        IProtocolCommonResponse?[] claims =
        [
            new ProtocolCmdAppGetMissionRewardResponse { ResCode = 2001 },
            new ProtocolCmdAppGetMissionRewardResponse { ResCode = 1 },
            null,
        ];
        IProtocolCommonResponse?[] lists =
        [
            new ProtocolCmdAppGetMissionListResponse { ResCode = 2001 },
            new ProtocolCmdAppGetMissionListResponse { ResCode = 1 },
            null,
        ];
        // Each round pairs a claim with the list fetched around it: both refused, both successful
        // but without data, and both null, which leaves them to the server.
        foreach (var (claim, list) in claims.Zip(lists))
        {
            Wire.Answer = request => request switch
            {
                ProtocolCmdAppGetMissionRewardRequest => claim,
                ProtocolCmdAppGetMissionListRequest => list,
                _ => null,
            };
            Hand.Click(ClaimButtonOf(Rows.First()));
            // Waits for the standby to begin before Settle waits for its end; called right after
            // the click, Settle could find nothing going on and return at once.
            StepUntil(() => Dialog!.Parent!.ForceStandby);
            Settle();
        }

        // Only the third claim reached the server, so one reward is gone and the first two replies
        // have changed nothing.
        Assert.Equal(due - 1, ClearMissions.Length);
        AssertSameAsOnServer();
        Hand.Press(Key.Escape);
        StepUntil(() => !Dialog.IsAlive());
        Open();
    }

    [Fact]
    public void Who_cannot_be_told_of_his_reward_hears_that_something_is_wrong()
    {
        ExpectLog("can't be read");
        GoHome();
        Open();
        var due = ClearMissions.Length;
        // Only the reply is damaged. The server has carried out the claim, so the player reads an
        // error and yet has one mission less to claim.
        Wire.Spoil = path => path.EndsWith("mission/GetReward", StringComparison.Ordinal) ? ("application/x-msgpack", [1]) : null;
        Hand.Click(ClaimButtonOf(Rows.First()));
        StepUntil(() => Dialog!.Parent!.ForceStandby);
        Settle();
        Assert.Contains(Components.All<Label>().Cast<Label>(), label => label.Text == Message.Get(MstMessageEnum.ServerError, 0));
        Assert.Equal(due - 1, ClearMissions.Length);
    }

    [Fact]
    public void Nobody_hears_that_all_is_done_before_the_missions_are_known()
    {
        // The refusal leaves the missions unknown, which is not the same as the empty list set
        // further down: only that one may say that all is done.
        Wire.Answer = request => request is ProtocolCmdAppGetMissionListRequest
            ? new ProtocolCmdAppGetMissionListResponse { ResCode = 2001 }
            : null;
        GoHome();
        // Open is of no use here, as it waits for a row and there is none.
        LeagueManager.Instance.ShowMissionDialog();
        StepUntil(() => Dialog.IsAlive());
        Step(30);
        Assert.False(SaysAllClear);

        MissionDataSingleton.Set(new() { MissionDataList = [] });
        Dialog!.Init();
        Step(3);
        Assert.True(SaysAllClear);
    }

    [Fact]
    public void Players_read_in_their_language_which_deck_a_mission_asks_for()
    {
        // Set before home and the dialog are built, so that their texts are made in English.
        GameSetting.Lang = LanguageType.English;
        // Single needs the master data to hold exactly one mission of this type.
        var mission = MasterdataManager.All<MstMissionRecord>().Single(mission => mission.ClearType == (long)MstMissionClearTypeEnum.Deck);
        Wire.Answer = request => request is ProtocolCmdAppGetMissionListRequest
            ? new ProtocolCmdAppGetMissionListResponse
            {
                ResCode = 1,
                MissionDataList = [new() { MissionId = mission.Id, Status = (int)MissionClearStatus.Inprogress }],
            }
            : null;
        GoHome();
        Open();
        Hand.Click(Rows.Single().SceneObject.GetAllBelow<OvButton>().Single(button => button.Icon == Art.IconDeck));
        StepUntil(() => Components.Find<MissionDialogCard>() is not null);
        Assert.Contains(
            "The squirrel's guard",
            Components.All<OvDialog>().Select(window => window.SceneObject.GetBelow<TitleRibbon>()?.Text));
    }

    [Fact]
    public void Rewards_whose_answer_is_lost_come_once()
    {
        GoHome();
        Open();
        var due = ClearMissions.Length;
        // One reply gets lost after the claim was sent. The reward must neither be missing nor
        // count twice, in the client or on the server.
        Wire.Lost = 1;
        Hand.Click(ClaimButtonOf(Rows.First()));
        StepUntil(() => Dialog!.Parent!.ForceStandby);
        Settle();
        Assert.Equal(due - 1, ClearMissions.Length);
        AssertSameAsOnServer();
    }

    // Needs a loaded mission list: FindAll throws on null.
    private static MissionData[] ClearMissions =>
        Array.FindAll(MissionDataSingleton.MissionListNormal!, mission => mission.Status == (int)MissionClearStatus.Clear);

    private static bool SaysAllClear => Dialog!.SceneObject.GetAllBelow<Words>().Any(words => words.Text == Words.Of("ぜんぶ クリア！")); // those that show

    private static OvButton BundleButton => Dialog!.SceneObject.GetAllBelow<OvButton>().First(button => button.Text == Words.Of("まとめて 受けとる"));

    private static OvButton ClaimButtonOf(MissionItemNormal row) =>
        row.SceneObject.GetAllBelow<OvButton>().First(button => button.Text == "受けとる");

    private void Open()
    {
        LeagueManager.Instance.ShowMissionDialog();
        // The dialog is checked first because Rows reads it without a null check. At least one
        // mission has to be listed, or this never comes true.
        StepUntil(() => Dialog.IsAlive() && Rows.Any());
        Step(30);
    }

    // Returns at once when nothing has started, so callers first wait for a sign that the claim is
    // under way.
    private static void Settle() => StepUntil(() => !Connecting.Instance.IsTouchBlocking && !Dialog!.Parent!.ForceStandby);

    private static void AssertSameAsOnServer()
    {
        // The client's counts are copied before the fetch, which renews Data.User; read
        // afterwards, the server's items would be compared with themselves.
        var own = Data.User!.Items!.ToDictionary(item => item.ItemId, item => item.ItemCount);
        Run(Data.SendGetUserData());
        Assert.Equal(Data.User!.Items!.ToDictionary(item => item.ItemId, item => item.ItemCount), own);
    }
}
