namespace Qel.Client.App;

/// <summary>Says something in a balloon, or closes all that are open.</summary>
public sealed class BattleTutorialCommandPopup : BattleTutorialCommandBase
{
    private const int FirstCard = 10;
    private const int LastCard = 13;

    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdPopupRecord>(index) is not { } row || row.PosType == TutorialPlace.Nowhere)
            return;

        if (row.Action is 1 or 2)
            Say(row);
        else if (row.Action is 3 or 4)
            Manager.PopupDestroy(row.Action == 4);
    }

    private static void Say(MstBtltutCmdPopupRecord row)
    {
        var balloon = Manager.PopupInstantiate();
        balloon.Transform.LocalPosition = new(PlaceOf(row) + new Vector2(row.X, row.Y), 0);
        balloon.SetDirectionType(row.DirectionType);
        balloon.SetBalloonType(row.BalloonType == 2);
        balloon.SetText(row.Text ?? "");
        balloon.SetActiveCardIcon(row.CardId);
        balloon.SetActivePemble(row.Pemble == 1);
        balloon.SetAnchor(row.AnchorX, row.AnchorY);
        balloon.PlayIn(row.Action == 2);
    }

    private static Vector2 PlaceOf(MstBtltutCmdPopupRecord row)
    {
        if (row.PosType is >= FirstCard and <= LastCard)
        {
            var card = PlayerManager.Instance.GetCardPosition(GameManager.Instance.MyPlayerType, row.PosType - FirstCard);
            return TutorialPlace.OnLayer(card);
        }

        return TutorialPlace.Find(row.PosType, (MstUnitEnum)row.UnitId) is { } place
            ? BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasLayer.GameLayer3, place)
            : default;
    }
}
