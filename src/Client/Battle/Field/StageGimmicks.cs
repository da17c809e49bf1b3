namespace Qel.Client.App;

/// <summary>What lies on the ground of some stages, and the labels that name it.</summary>
internal sealed class StageGimmicks
{
    private readonly List<(Gimmick Gimmick, ArrowGimmick Arrow)> _gimmicks = [];

    /// <summary>A pond is a part of the ground; everything else has a label and comes to life with the battle.</summary>
    public void Add(MstStageGimmickRecord record, Vector3 place)
    {
        var isPond = record.GimmickType == MstStageGimmickTypeEnum.Pond;
        if (Gimmick.FindLook(isPond ? "pond" : record.Bg ?? "") is not { } look)
            return;

        var gimmick = new Gimmick(look);
        gimmick.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer3));
        gimmick.Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(place);
        if (isPond)
            return;

        gimmick.IsShown = false;
        var arrow = new ArrowGimmick();
        arrow.SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.PlayerLayer2));
        arrow.Init(Words.Of(record.Title ?? ""), Color.Parse(record.TitleColor) ?? Color.White, record.IconName);
        Place(arrow, place);
        arrow.IsShown = false;
        _gimmicks.Add((gimmick, arrow));
    }

    public void Show() => _gimmicks.ForEach(each => each.Gimmick.PlayInAnimation());

    public void Hide() => _gimmicks.ForEach(each => each.Gimmick.PlayOutAnimation());

    /// <summary>Names them for a moment.</summary>
    public void ShowNames()
    {
        foreach (var (gimmick, arrow) in _gimmicks)
        {
            Place(arrow, new Vector3(gimmick.X / Ground.GridSizeX, 0, gimmick.Y / Ground.GridSizeY));
            arrow.PlayAnimation();
        }
    }

    private static void Place(ArrowGimmick arrow, Vector3 place) => arrow.Rect.AnchoredPosition =
        BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasLayer.PlayerLayer2, place);
}
