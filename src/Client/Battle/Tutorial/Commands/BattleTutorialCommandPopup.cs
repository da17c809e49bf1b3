/*
 * Carries out one row of the popup table through the tutorial manager: actions 1 and 2 open a
 * balloon, 3 and 4 close the open ones, and other numbers do nothing. InitMst picks the branch,
 * Say fills the balloon, and PlaceOf hands it a function that it can ask for its position.
 */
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
        balloon.SetPlace(PlaceOf(row), new(row.X, row.Y));
        balloon.SetDirectionType(row.DirectionType);
        balloon.SetBalloonType(row.BalloonType == 2);
        balloon.SetText(row.Text ?? "");
        balloon.SetActiveCardIcon(row.CardId);
        balloon.SetActivePemble(row.Pemble == 1);
        balloon.SetAnchor(row.AnchorX, row.AnchorY);
        balloon.PlayIn(row.Action == 2);
    }

    /// <summary>It stays there, wherever a unit goes.</summary>
    private static Func<Vector2> PlaceOf(MstBtltutCmdPopupRecord row)
    {
        // Types 10 to 13 are slots 0 to 3 of the hand, so 12 asks for slot 2, anew at each call.
        if (row.PosType is >= FirstCard and <= LastCard)
            return () => TutorialPlace.OfCard(row.PosType - FirstCard);

        // The world position is found once, here; only its projection to the screen is repeated.
        // With nothing found, the row's offset alone decides.
        return TutorialPlace.Find(row.PosType, (MstUnitEnum)row.UnitId) is { } place
            ? () => BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasLayer.GameLayer3, place)
            : () => default;
    }
}
