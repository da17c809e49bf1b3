using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server.Commands;

internal static class MissionCommands
{
    public static ProtocolCmdAppGetMissionListResponse List(Player player, ProtocolCmdAppGetMissionListRequest request) =>
        new()
        {
            MissionDataList = player.Missions.Listed,
            NicePlayDataList = new NicePlayGoals(player.Season, player.User, player.State).All,
            TearoffDataList = player.Missions.Sheets,
        };

    /// <summary>What can't be claimed any more is left out, so the others are paid all the same.</summary>
    public static ProtocolCmdAppGetMissionRewardResponse Claim(Player player, ProtocolCmdAppGetMissionRewardRequest request) =>
        player.Missions.Claim(request.MissionIds ?? []) is { Count: > 0 } got
            ? new() { DirectionData = got, NextMissionList = player.Missions.All }
            : new() { ResCode = Dispatch.Refused };

    public static ProtocolCmdAppGetNicePlayRewardResponse ClaimNicePlay(Player player, ProtocolCmdAppGetNicePlayRewardRequest request)
    {
        var goals = new NicePlayGoals(player.Season, player.User, player.State);
        return goals.Claim(request.CardId, (byte)request.NicePlayNum) is { } got
            ? new() { DirectionData = got, NicePlayDatas = goals.All, MissionDataList = [] } : new() { ResCode = Dispatch.Refused };
    }

    /// <summary>A lesson that wasn't passed is no mistake: it stays the next one.</summary>
    public static ProtocolCmdAppGymCompleteResponse CompleteLesson(Player player, ProtocolCmdAppGymCompleteRequest request) =>
        new Lessons(player).Complete(request.GymId, request.WinStatus) is { } rewards
            ? new() { RewardItems = rewards }
            : new() { ResCode = Dispatch.Refused };

    /// <summary>Steps only go forwards. The name is the last one that the client takes by itself.</summary>
    public static ProtocolCmdAppTutorialCompleteResponse CompleteTutorialStep(Player player, ProtocolCmdAppTutorialCompleteRequest request)
    {
        var state = player.State;
        if (!Enum.IsDefined(request.Step) || request.Step == TutorialStep.Invalid)
            return new() { ResCode = (int)AppResCode.TutorialRewardNotSet };

        var endsBattle = request is { Step: TutorialStep.BattleEnd, Skip: false } && state.Tutorial < request.Step;
        if (endsBattle)
            Tutorial.PayBattle(player.Profile);
        var finishes = state.Tutorial != TutorialStep.Complete && request.Step >= TutorialStep.SetName;
        var gifts = finishes ? Tutorial.Finish(player.Server, player.User, state) : [];
        state.Tutorial = request.Step > state.Tutorial ? request.Step : state.Tutorial;
        // In between, the client shows things that the user's record doesn't hold yet.
        player.KeepsUserBack = !endsBattle && !finishes;
        return new() { NowCompStep = state.Tutorial, RewardItems = gifts };
    }
}
