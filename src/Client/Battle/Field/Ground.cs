namespace Qel.Client.App;

/// <summary>
/// The playing surface: it builds the stage, knows which cells are open, and takes the player's touches. The field has
/// its origin in the middle and a cell is a unit; on the terrain canvas a cell has 64 units; the grid counts from a
/// corner.
/// </summary>
public sealed partial class Ground : SingletonBehaviour<Ground>
{
    /// <summary>Layer of what rays from the screen find the ground by.</summary>
    public const string LayerName = "Ground";

    public const float GridSizeX = 64;
    public const float GridSizeY = 64;

    private TeamType _teamType;
    private Vector2 _mapOffset;
    private Field? _field;
    private FieldSide? _fieldSide;

    public static int MapSizeX { get; private set; } = 25;

    public static int MapSizeY { get; private set; } = 14;

    /// <summary>The music of the stadium.</summary>
    public FieldSound? FieldSound { get; private set; }

    /// <summary>The place on the terrain canvas of a place on the field.</summary>
    public static Vector2 GetGroundPosFFromUnitPos(Vector3 position) => new(position.X * GridSizeX, position.Z * GridSizeY);

    /// <summary>The place on the field of a place on the grid.</summary>
    public Vector2 GetGroundPosFromGrid(float x, float z) => new Vector2(x, z) - _mapOffset;

    /// <summary>The cell that a card is sent to when it lands here.</summary>
    public Vector3 GetNearGrid(Vector3 point)
    {
        var corner = _teamType == TeamType.TType_Home ? 0.5f : 0;
        return new(point.X + _mapOffset.X - corner, 0, point.Z + _mapOffset.Y - corner);
    }

    /// <summary>Hides what the real table has already.</summary>
    public void SetActiveFieldArOff(bool value) => OnSide(side => side.SetActiveArOff(value));

    public void ApplyDrawCutInDefaultScale() => OnSide(side => side.ApplyDrawCutInDefaultScale());

    public void ApplyDrawCutInExecuteScale() => OnSide(side => side.ApplyDrawCutInExecuteScale());

    public void SetFieldColorNormal() => OnSide(side => side.ChangeShaderColor(false));

    public void SetFieldColorMono() => OnSide(side => side.ChangeShaderMono(false));

    public void PlayBattleBgm() => FieldSound?.PlayBattleBgm();

    public void PlayBattleBgmFirstBreak() => FieldSound?.PlayBattleBgmFirstBreak();

    public void PlayBattleBgmMpUp() => FieldSound?.PlayBattleBgmMpUp();

    public void PlayBattleBgmOverTime() => FieldSound?.PlayBattleBgmOverTime();

    public void PlaySilentBgm() => FieldSound?.PlaySilentBgm();

    protected override void OnSingletonAwake()
    {
        var selectors = AssetManager.Instance.LoadSelectors;
        if (!selectors.Exists(selector => selector is StageTemplates))
            selectors.Add(new StageTemplates());
    }

    protected override void OnSingletonDestroy() => FieldSound?.Destroy();

    private void OnSide(Action<FieldSide> act)
    {
        if (_fieldSide.IsAlive())
            act(_fieldSide);
    }
}
