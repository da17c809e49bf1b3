namespace Qel.Client.App;

public sealed partial class BattleLogicManager
{
    /// <summary>
    /// Enters both players; the computer can only play the visitor. The master data must be there already.
    /// </summary>
    public void SetupPlayers(long mapId, PlayerEntry home, PlayerEntry visitor, long comDeckId, int comDispositionCycle)
    {
        var visitorEntry = visitor.Pack();
        visitorEntry.isCpu = GameManager.Instance.VsState == VS_STATE.Vs_Pvc;
        visitorEntry.comDeckID = (uint)comDeckId;
        visitorEntry.comDispositionCycle = (short)comDispositionCycle;

        var mediator = ServerMediator.Current;
        var result = NativePlugin.MatchingEntry(
            WorkPtr, (int)mapId, home.Pack(), visitorEntry, (int)mediator.BattleType, mediator.GetModeRuleId(), mediator.GetRaidDetailsId());
        if (result != 0)
            throw new InvalidDataException($"The simulation refuses the players or stage {mapId} ({result}).");
    }
}
