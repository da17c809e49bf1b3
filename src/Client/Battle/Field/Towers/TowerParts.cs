namespace Qel.Client.App;

/// <summary>The model of a tower or cannon: a body, and on it the part that turns to the target.</summary>
internal sealed class TowerParts
{
    private readonly List<UnitMaterial> _materials;
    private readonly IReadOnlyList<Component> _skins;
    private readonly UnitAnimation? _base;
    private readonly UnitAnimation? _upper;
    private readonly PartTurn _turn;

    public TowerParts(SceneObject model)
    {
        var body = model.FindPath("BASE");
        var upper = model.FindPath("BASE/UPPER");
        _turn = new((upper.IsAlive() ? upper : body.IsAlive() ? body : model).Transform);
        _materials = model.GetAllBelow<UnitMaterial>(withInactive: true);
        _skins = Skins.Of(model);
        _base = body.IsAlive() ? body.Get<UnitAnimation>() : null;
        _upper = upper.IsAlive() ? upper.Get<UnitAnimation>() : null;
    }

    /// <summary>That of the body; black when there is none.</summary>
    public Color Color => _materials is [var body, ..] ? body.Color : Color.Black;

    public void Show(bool isShown) => Skins.Show(_skins, isShown);

    /// <summary>The owner, by whom some sounds go.</summary>
    public void SetPlayerType(PlayerType player)
    {
        _base.IfAlive()?.SetPlayerType(player);
        _upper.IfAlive()?.SetPlayerType(player);
    }

    /// <summary>Begins to turn to a target, unless it still turns to another one.</summary>
    public void TurnTo(Vector3 way, float seconds)
    {
        if (_turn.IsOver)
            TurnNow(way, seconds);
    }

    public void TurnNow(Vector3 way, float seconds) => _turn.Begin(Angles.Look(way), seconds);

    /// <summary>Once a frame.</summary>
    public void UpdateTurn() => _turn.Update();

    public void PlayBase(UnitAnimation.AnimationType type)
    {
        if (_base.IsAlive())
            _base.SetAnimation(type);
    }

    public void PlayUpper(UnitAnimation.AnimationType type)
    {
        if (_upper.IsAlive())
            _upper.SetAnimation(type);
    }

    public void SetSpeed(float speed)
    {
        if (_base.IsAlive())
            _base.SetSpeed(speed);
        if (_upper.IsAlive())
            _upper.SetSpeed(speed);
    }

    public void ChangeMaterial(int colorid, bool transparent)
    {
        foreach (var material in _materials)
            material.ChangeMaterial(colorid, transparent);
    }

    public void SetDefaultColor()
    {
        foreach (var material in _materials)
            material.SetDefaultColor();
    }

    public void SetColor(Color color)
    {
        foreach (var material in _materials)
            material.Color = color;
    }

    public void SetAddColor(Color color)
    {
        foreach (var material in _materials)
            material.AddColor = color;
    }
}
