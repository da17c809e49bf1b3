namespace Qel.Client.App;

/// <summary>What is seen of a stage besides its parts: the ground, the light on it, and the stadium around it.</summary>
internal sealed class StageScenery
{
    private static readonly Color _ownLight = Color.Rgb(0x6FDCF0, 0.15f);

    /// <summary>Blue light would turn sand grey.</summary>
    private static readonly Color _ownLightOnSand = Color.Rgb(0xFFF3CE, 0.3f);

    private static readonly Color _enemyLight = Color.Rgb(0xFFC23C, 0.2f);

    private Field? _field;
    private FieldSide? _side;

    /// <summary>The music of the stadium.</summary>
    public FieldSound? Sound { get; private set; }

    public long MapId => _field.IsAlive() ? _field.StageMapId : 0;

    /// <summary>The own half lies in a cool light, the enemy's in a warm one.</summary>
    public static void LightHalves(TeamType team, long mapId)
    {
        var isSand = MasterdataManager.Get<MstStageMapRecord>(mapId)?.Color is MstStageMapColorEnum.Red or MstStageMapColorEnum.Yellow;
        var own = team == TeamType.TType_Home ? -1 : 1;
        var (width, height) = (Ground.MapSizeX * Ground.GridSizeX, Ground.MapSizeY * Ground.GridSizeY / 2);
        foreach (var (side, light) in new[] { (own, isSand ? _ownLightOnSand : _ownLight), (-own, _enemyLight) })
        {
            var half = new Image(Art.MarkSquare) { Y = side * height / 2, Width = width, Height = height, Color = light };
            half.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer1));
        }
    }

    /// <summary>Loads the ground, which wears a texture, and the picture that lies lowest on that.</summary>
    public void LoadMap(long mapId, RenderTarget surface, Image picture)
    {
        if (MasterdataManager.Get<MstStageMapRecord>(mapId) is not { TemplatePath: { Length: > 0 } name } map)
            return;

        AssetManager.Instance.Load<SceneTemplate>(StageTemplates.MapPath + name, loaded =>
        {
            _field = loaded.Result?.Create().Get<Field>();
            surface.ForceCreate();
            if (!_field.IsAlive())
                return;

            _field.Init(map.Id, surface.RenderTexture!); // made just before
            ShadowManager.Instance.SearchReceiver(_field.SceneObject);
        });
        var path = StageTemplates.MapPictures + name;
        AssetManager.Instance.Load<object>(path, _ => picture.Sprite = Assets.Get<Sprite>(path));
    }

    public void LoadStadium(TeamType team)
    {
        if (Stadium.OfBattle() is not { } stadium)
            return;

        Sound = stadium.Sound;
        AssetManager.Instance.Load<SceneTemplate>(StageTemplates.FieldPath + stadium.FieldName, loaded =>
        {
            _side = loaded.Result?.Create().Get<FieldSide>();
            if (_side.IsAlive() && team == TeamType.TType_Visitor)
                _side.Transform.Rotation = Quaternion.Identity;
        });
    }

    /// <summary>Does something with the stadium, if it is there.</summary>
    public void OnSide(Action<FieldSide> act)
    {
        if (_side.IsAlive())
            act(_side);
    }
}
