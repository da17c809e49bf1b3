namespace Qel.Client.App;

/// <summary>Which cards of the hand can be taken.</summary>
public sealed class BattleTutorialCommandDeckInput : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdDeckinputRecord>(index) is not { Type: >= 0 and <= 3 } row)
            return;

        // Types 0 and 1 switch all cards of the hand, 2 and 3 a single one.
        foreach (var slot in row.Type < 2 ? [0, 1, 2, 3] : new[] { row.Index })
            PlayerManager.Instance.SetEnableCard(PlayerType.PType_Home01, slot, row.Type % 2 == 1);
    }
}
