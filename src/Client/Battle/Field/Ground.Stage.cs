/*
 * Turns the master rows of a stage into its scene: map, stadium, lights, positions of towers and
 * cannons, gimmicks and closed cells. Init drives it all, and its order matters, because the map
 * row gives the size from which the offset for every other part is computed. Map and stadium load
 * in the background and fill in their fields through callbacks, and the routine ends after waiting
 * for the loading.
 */
namespace Qel.Client.App;

/// <summary>Builds the stage of a battle from its master rows.</summary>
public sealed partial class Ground
{
    /// <summary>Where the pictures of maps lie.</summary>
    internal const string MapPictures = "2D/Map/BattleMap/";

    private static readonly Color _ownLight = Color.Rgb(0x6FDCF0, 0.15f);
    private static readonly Color _enemyLight = Color.Rgb(0xFFC23C, 0.2f);

    /// <summary>
    /// These four lists are filled in the order of the rows, and by the row's team, not by which
    /// side the local player is on.
    /// </summary>
    private readonly List<Vector3> _playerTowerPositionList = [];
    private readonly List<Vector3> _playerCannonPositionList = [];
    private readonly List<Vector3> _enemyTowerPositionList = [];
    private readonly List<Vector3> _enemyCannonPositionList = [];

    /// <summary>The texture that the ground wears.</summary>
    public required RenderTarget FieldRenderTarget { get; init; }

    /// <summary>The map's picture, below everything else on the ground.</summary>
    public required Image MapBg { get; init; }

    /// <summary>Towers of the home side, from left to right as that side sees them.</summary>
    public IReadOnlyList<Vector3> PlayerTowerPositionList => _playerTowerPositionList;

    public IReadOnlyList<Vector3> EnemyTowerPositionList => _enemyTowerPositionList;

    /// <summary>Builds a stage, as the local player's team sees it.</summary>
    public IEnumerator Init(TeamType teamType, long stageId)
    {
        _teamType = teamType;
        GameLight.Init(teamType);
        LightHalves();
        var rows = StageParam.RowsOf(stageId);
        if (rows.Find(row => row.DataType == (int)StagePart.Map) is { } map)
            LoadMap(map);
        LoadStadium();
        // Half the map, so it has to come after LoadMap has set the size and before parts are
        // placed, since rows count from a corner and the field from its middle.
        _mapOffset = new Vector2(MapSizeX, MapSizeY) / 2;
        foreach (var row in rows)
            AddPart(row);
        CloseStage(stageId);
        // The callbacks of the loads set the field, its side and the map's picture, so don't count
        // on these before this wait is over.
        yield return AssetManager.Instance.WaitForLoading();
    }

    /// <summary>The own half lies in a cool light, the enemy's in a warm one.</summary>
    private void LightHalves()
    {
        // The home side lies at negative Y, the visitors at positive.
        var own = _teamType == TeamType.TType_Home ? -1 : 1;
        foreach (var (side, light) in new[] { (own, _ownLight), (-own, _enemyLight) })
        {
            // Each light covers half the height and is centred a quarter of it from the middle: at
            // 32 rows it is 16 high, 8 from the middle.
            var half = new Image(Art.MarkSquare)
            {
                Y = side * MapSizeY * GridSizeY / 4, Width = MapSizeX * GridSizeX, Height = MapSizeY * GridSizeY / 2, Color = light, IsTarget = false,
            };
            half.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer1));
        }
    }

    private void LoadMap(MstStageParameterRecord row)
    {
        (MapSizeX, MapSizeY) = (row.Width, row.Height);
        // A map without a template still gives its size, set above, but loads neither scene nor
        // picture.
        if (BattleMaster.Get<MstStageMapRecord>(row.DataId) is not { TemplatePath: { Length: > 0 } name } map)
            return;

        AssetManager.Instance.Load<SceneTemplate>(StageTemplates.MapPath + name, loaded =>
        {
            _field = loaded.Result?.Create().Get<Field>();
            // The texture must exist before the field is given it below.
            FieldRenderTarget.ForceCreate();
            if (!_field.IsAlive())
                return;

            _field.Init(map.Id, FieldRenderTarget.RenderTexture!); // made just before
            ShadowManager.Instance.SearchReceiver(_field.SceneObject);
        });
        AssetManager.Instance.Load<object>(MapPictures + name, _ => MapBg.Sprite = Assets.Get<Sprite>(MapPictures + name));
    }

    private void LoadStadium()
    {
        // Without a stadium the field sound stays as it was.
        if (Stadium.OfBattle() is not { } stadium)
            return;

        FieldSound = stadium.Sound;
        AssetManager.Instance.Load<SceneTemplate>(StageTemplates.FieldPath + stadium.FieldName, loaded =>
        {
            _fieldSide = loaded.Result?.Create().Get<FieldSide>();
            // Only visitors have the rotation set; for the home side it stays as the template has
            // it.
            if (_fieldSide.IsAlive() && _teamType == TeamType.TType_Visitor)
                _fieldSide.Transform.Rotation = Quaternion.Identity;
        });
    }

    private void AddPart(MstStageParameterRecord row)
    {
        var isEnemy = row.TeamType != 0;
        // From the corner to the middle: on a map of 18 by 32 the offset is 9 and 16, so a row at
        // 3, 5 gives -6, -11.
        var (x, z) = (row.X - _mapOffset.X, row.Y - _mapOffset.Y);
        // Rows of other kinds add nothing here; the map was loaded before, and forbidden cells are
        // handled when the stage is closed.
        switch ((StagePart)row.DataType)
        {
            // One cell further each way is the middle of a tower of two by two cells: -6, -11
            // becomes -5, -10.
            case StagePart.Tower:
                (isEnemy ? _enemyTowerPositionList : _playerTowerPositionList).Add(new(x + 1, 0, z + 1));
                break;
            case StagePart.Cannon:
                (isEnemy ? _enemyCannonPositionList : _playerCannonPositionList).Add(new(x + 1, 0, z + 0.5f));
                break;
            case StagePart.Gimmick when BattleMaster.Get<MstStageGimmickRecord>(row.DataId) is { } gimmick:
                // A row names the corner, the picture needs the middle: a width of 3 adds 1.5.
                AddGimmick(gimmick, new Vector3(x + gimmick.Width / 2f, 0, z + gimmick.Height / 2f));
                break;
        }
    }
}
