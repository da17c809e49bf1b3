/*
 * Creates the features that lie on a stage, and shows, hides and names them during a battle. While
 * the stage is built, AddGimmick makes a picture for each gimmick row and, except for ponds, a
 * hidden label. The two lists it fills are then used by the show and hide methods, so these do
 * nothing on a stage without such features.
 */
namespace Qel.Client.App;

/// <summary>What lies on the ground of some stages.</summary>
public sealed partial class Ground
{
    private readonly List<Gimmick> _gimmickList = [];
    /// <summary>
    /// Runs parallel to the list of gimmicks: the label at an index names the gimmick at the same
    /// index, so add to both or to neither.
    /// </summary>
    private readonly List<ArrowGimmick> _arrowGimmickList = [];

    public void ShowGimmick() => _gimmickList.ForEach(gimmick => gimmick.PlayInAnimation());

    public void HideGimmick() => _gimmickList.ForEach(gimmick => gimmick.PlayOutAnimation());

    /// <summary>Names the gimmicks for a moment.</summary>
    public void ShowArrowGimmick()
    {
        foreach (var (gimmick, arrow) in _gimmickList.Zip(_arrowGimmickList))
        {
            // Dividing by the grid size turns the canvas position back into field units, with the
            // canvas Y as the field's Z.
            Place(arrow, new Vector3(gimmick.X / GridSizeX, 0, gimmick.Y / GridSizeY));
            arrow.PlayAnimation();
        }
    }

    private static void Place(ArrowGimmick arrow, Vector3 place) => arrow.Rect.AnchoredPosition =
        BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasLayer.PlayerLayer2, place);

    /// <summary>A pond is a part of the ground; everything else has a label and comes to life with the battle.</summary>
    private void AddGimmick(MstStageGimmickRecord record, Vector3 place)
    {
        var isPond = record.GimmickType == MstStageGimmickTypeEnum.Pond;
        var gimmick = new Gimmick(isPond ? "pond" : record.Bg ?? "");
        gimmick.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer3));
        gimmick.Rect.AnchoredPosition = GetGroundPosFFromUnitPos(place);
        if (isPond)
            return;

        // Ponds have returned above: they stay visible and are in neither list.
        gimmick.IsShown = false;
        _gimmickList.Add(gimmick);
        var arrow = new ArrowGimmick();
        arrow.SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.PlayerLayer2));
        arrow.Init(Words.Of(record.Title ?? ""), Color.Parse(record.TitleColor) ?? Color.White, record.IconName);
        Place(arrow, place);
        arrow.IsShown = false;
        _arrowGimmickList.Add(arrow);
    }
}
