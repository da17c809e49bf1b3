using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>Raids, and the units that grow with them, come with events. Until then the ways to both only say so.</summary>
public sealed partial class TeamFunctionManager
{
    /// <summary>Shows how a unit of the team gets what it likes, and its new level.</summary>
    public void PlayTeamUnitReinforceEffect(TeamUnitData unit, int useEnergy)
    {
        DialogManager.ForceCloseAll();
        StartRoutine(Reinforce(unit, useEnergy));
    }

    private static void ShowOutOfSeason() => ModelessManager.ShowMessage(MstMessageEnum.TeamEventOutOfSeason);

    private static IEnumerator Reinforce(TeamUnitData unit, int useEnergy)
    {
        var request = DataManager.Instance.SendTeamReinforceUnitRequest(unit.Idx, useEnergy);
        yield return request;
        if (request.IsRefused)
        {
            yield return TeamUtility.ShowErrorDialog(request.Reply);
            yield break;
        }

        yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
        {
            ItemList = [new() { ItemType = MstItemTypeEnum.CARD, ItemId = unit.UnitId, ItemCount = 1 }], Title = Message.Get(MstMessageEnum.Buff),
        });
        if (request.Reply?.IsLevelUp != true)
            yield break;

        LevelUpManager.Instance.CardId = unit.UnitId;
        yield return LevelUpManager.Instance.PlayScene(LevelUpManager.Type.Unit);
    }

    /// <summary>The player leaves the raids' page by another way than its own.</summary>
    private void HideRaid()
    {
    }
}
