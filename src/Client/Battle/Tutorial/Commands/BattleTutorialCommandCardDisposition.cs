namespace Qel.Client.App;

/// <summary>Places a card for one of the players at once.</summary>
public sealed class BattleTutorialCommandCardDisposition : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdCarddisposRecord>(index) is { } row)
            ServerMediator.Current.UnitCreateDirect((PlayerType)row.PlayerType, (MstCardEnum)row.CardId, row.X, row.Z);
    }
}
