namespace Qel.Client.App;

/// <summary>Deals the lesson's cards to a side anew: 1 for the visitor, anything else for home.</summary>
public sealed class BattleTutorialCommandDeckReset : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (Manager.InitParam is not { } param)
            return;

        var (cards, player) = index == 1 ? (param.cards2, PlayerType.PType_Visitor01) : (param.cards1, PlayerType.PType_Home01);
        Logic.ResetDeck([.. cards.Select(card => (MstCardEnum)card.CardId)], player);
    }
}
