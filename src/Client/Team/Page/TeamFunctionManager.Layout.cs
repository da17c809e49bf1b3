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
}
