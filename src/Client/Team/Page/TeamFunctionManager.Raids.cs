/*
 * Runs the raid page, the window of team units and the strengthening of a unit. Raid and
 * BondUnitGrow are states of the tent: they ask the server first, show a page or window if the
 * answer allows it, and must lead back to Home, as the tent can't be touched until then. Reinforce
 * runs beside the states as a routine of its own and changes none of them.
 */
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>Raids, and the units that grow with them, come with events. Until then the ways to both only say so.</summary>
public sealed partial class TeamFunctionManager
{
    /// <summary>
    /// The constructor ties its close button to Return, which is the way back to the tent once the
    /// page is open.
    /// </summary>
    private readonly TeamRaidManager _teamRaidManager = new();

    /// <summary>Shows how a unit of the team gets what it likes, and its new level.</summary>
    public void PlayTeamUnitReinforceEffect(TeamUnitData unit, int useEnergy)
    {
        // Closed before the routine starts, so that this can't shut an error window which the
        // routine opens later.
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
            ItemList = [new() { ItemType = MstItemTypeEnum.CARD, ItemId = unit.UnitId, ItemCount = 1 }],
            Title = Message.Get(MstMessageEnum.Buff),
        });
        // A missing reply counts as no new level, and the scene is left out.
        if (request.Reply?.IsLevelUp != true)
            yield break;

        LevelUpManager.Instance.CardId = unit.UnitId;
        yield return LevelUpManager.Instance.PlayScene(LevelUpManager.Type.Unit);
    }

    /// <summary>The raid's page comes in the place of the tent, and stays until it is closed.</summary>
    private IEnumerator Raid()
    {
        yield return StepAside();
        var raid = ProtocolHome.Instance.RequestRaidGetData();
        yield return raid;
        // The page opens only if the request was accepted and also brought raid info; either one
        // missing leads to the message below.
        if (raid is { IsRefused: false, Reply.SubjugationInfo: { } info })
        {
            _teamRaidManager.Show(() =>
            {
                _teamRaidManager.Init(info);
                TutorialManager.ShowPicture(TutorialManager.Picture.TeamRaid);
            });
            // No change of state here: Raid stays the current one until the page's close button
            // calls Return.
            yield break;
        }

        yield return raid.IsRefused
            ? TeamUtility.ShowErrorDialog(raid.Reply)
            : TeamUtility.Tell(MstMessageEnum.Error, Message.Get(MstMessageEnum.Message_00219));
        // StepAside has already played the tent out, so a change to Home alone wouldn't bring it
        // back; Return plays it in as well.
        Return();
    }

    private IEnumerator BondUnitGrow()
    {
        var units = DataManager.Instance.SendTeamGetUnitListRequest();
        yield return units;
        yield return units.IsRefused ? TeamUtility.ShowErrorDialog(units.Reply) : this.ShowTeamWindow(
            new Dialog.Element<TeamDialogBondsUnit>(MstMessageEnum.TeamUnit, () => new TeamDialogBondsUnit())
            {
                ContentsInit = contents =>
                {
                    contents.Initialize(units.Reply?.UnitDataList);
                    TutorialManager.ShowPicture(TutorialManager.Picture.TeamUnit);
                },
            });
        // Reached after the error window too, so a refusal doesn't leave the tent untouchable.
        ChangeState(State.Home);
    }
}
