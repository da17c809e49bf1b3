using Qel.Shared.UserTeam;

namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    private readonly TeamTopManager _teamTopMgr;

    public TeamFunctionManager()
    {
        _teamTopMgr = new(Open);
        _teamCraftManager.CloseButtonEvent += ReturnFromCraft;
        Children = [_teamTopMgr, _teamCraftManager];
    }

    /// <summary>Raids and the units that grow with them wait for an event.</summary>
    private void Open(State place)
    {
        if (place is State.Raid or State.BondUnitGrow)
            ShowOutOfSeason();
        else
            ChangeState(place);
    }

    /// <summary>Calls the player to what he can do.</summary>
    private void ShowBadges(FooterData? news)
    {
        if (news is null)
            return;

        _teamTopMgr.Craft.ShowBadge(TeamTopBadge.IconKind.CraftDischarge, news.DischargeableFlag);
        _teamTopMgr.Craft.ShowBadge(TeamTopBadge.IconKind.CraftCreate, news.CraftableFlag);
        _teamTopMgr.Trophy.ShowBadge(TeamTopBadge.IconKind.Trophy, news.TrophyRewardableFlag);
        _teamTopMgr.Missions.ShowBadge(TeamTopBadge.IconKind.Mission, news.CanOrderFlag);
    }
}
