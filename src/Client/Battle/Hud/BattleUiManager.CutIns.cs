/*
 * Shows a card's picture when a unit carries out a draw: a cast-in for either side, plus a panel
 * for the player's own draws. DrawCutIn looks the card up through the unit; CreateCutIns must have
 * given the cast-in its layer before.
 */
namespace Qel.Client.App;

/// <summary>Pictures of units that carry out a draw.</summary>
public sealed partial class BattleUiManager
{
    private readonly CastIn _castIn = new();
    private DrawCutInPanel? _goDrawCutIn;

    public void DrawCutIn(BattleObjectBase bob)
    {
        // A weaker device, an unknown card and a card without ImageName all end here, before
        // anything is touched.
        if (!GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal) || CardOf(bob) is not { ImageName: { } picture } card)
            return;

        var isPlayer = bob.Playertype == GameManager.Instance.MyPlayerType;
        _castIn.Play(isPlayer, picture);
        if (!isPlayer || !App.GameCamera.DrawCamActEnable)
            return;

        // The field holds one panel, so the previous one is destroyed before its reference is
        // overwritten.
        DrawCutInCancel();
        _goDrawCutIn = new DrawCutInPanel(card.DeployName ?? "", picture);
        _goDrawCutIn.SceneObject.SetParent(GetCanvasLayer(CanvasLayer.GameLayer3));
        _goDrawCutIn.Play();
    }

    public void DrawCutInCancel()
    {
        _goDrawCutIn.IfAlive()?.SceneObject.Destroy();
        _goDrawCutIn = null;
    }

    private static MstCardRecord? CardOf(BattleObjectBase drawer) => BattleMaster.Get<MstCardRecord>((int)((UnitBase)drawer).CardId);

    private void CreateCutIns()
    {
        _castIn.SceneObject.SetParent(GetTerrainLayer(TerrainLayer.Layer2));
        _castIn.SetActiveUi(false);
    }
}
