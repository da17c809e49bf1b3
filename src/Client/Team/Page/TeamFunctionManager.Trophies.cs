/*
 * Handles a touch on the trophy in the tent. Trophy gets fresh team data and then either hands out
 * a waiting reward, says that there is no season, or opens the window with the trophies, and each
 * way ends at Home.
 */
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    /// <summary>A trophy that waits for the player goes before a look at all of them.</summary>
    private IEnumerator Trophy()
    {
        TeamTopData? top = null;
        yield return Refresh(data => top = data);
        // Null after a failed refresh, which has already told the player, so only the way home is
        // left.
        if (top?.BasicData?.Trophy is { } trophy)
        {
            // Asked before the season, so a reward can still be taken when no season is running.
            if (trophy.Rewardable)
                yield return TakeTrophy(trophy);
            else if (TeamUtility.GetCurrentTrophySeasonRecord() is null)
                ModelessManager.ShowMessage(MstMessageEnum.TeamTrophyOutOfSeason);
            else
                yield return ShowTrophies(trophy);
        }

        ChangeState(State.Home);
    }

    private IEnumerator ShowTrophies(TrophyData trophy) => this.ShowTeamWindow(
        new Dialog.Element<TeamTrophyManager>(MstMessageEnum.Message_00221, () => new TeamTrophyManager())
        {
            ContentsInit = contents =>
            {
                contents.Init(trophy);
                TutorialManager.ShowPicture(TutorialManager.Picture.TeamTrophy);
            },
        });

    private IEnumerator TakeTrophy(TrophyData trophy)
    {
        var reward = DataManager.Instance.SendGetTeamTrophyReward(trophy.TrohpyID);
        yield return reward;
        if (reward.IsRefused)
        {
            yield return TeamUtility.ShowErrorDialog(reward.Reply);
            yield break;
        }

        // An unknown trophy only skips the celebration; the cards are opened all the same.
        if (MasterdataManager.Get<MstTrophyRecord>(trophy.TrohpyID) is { } won)
            yield return SpecialPerformanceManager.Instance.Root.Add(new TrophyCelebration(won)).Play();
        // The scene's items and trophy are set before it plays.
        CardPackOpenManager.Instance.Items = reward.Reply?.RewardItems ?? [];
        CardPackOpenManager.Instance.SetTrophy(trophy.RankID, trophy.Rarity);
        yield return CardPackOpenManager.Instance.PlayScene();
        // The tent still shows the data from before the reward was taken. Refresh updates it by
        // itself, so the result isn't needed.
        yield return Refresh(_ => { });
    }
}
