/*
 * Keeps the stage below a turning unit still and in the unit's colours. The stage is a scene
 * object with a material of its own, so the material and colour overrides repeat on it what they
 * ask of the base. A model without a stage skips these steps.
 */
namespace Qel.Client.App;

/// <summary>A clown on a stage: he turns to his target, the stage doesn't.</summary>
public sealed class UnitClownStage : UnitBase
{
    private SceneObject? _goStage;
    private UnitMaterial? _matStage;

    public override void ChangeMaterial(int colorid, bool transparent = false)
    {
        base.ChangeMaterial(colorid, transparent);
        // Looked up here too, so that the stage is found whether or not InitEtc has run.
        FindStage();
        if (_matStage.IsAlive())
            _matStage.ChangeMaterial(colorid, transparent);
    }

    protected override void InitEtc(in UnitBaseWork work)
    {
        FindStage();
        // Stays hidden until StartState.
        ShowStage(false);
        RotationAction = _ =>
        {
            if (IsTurning(RotMode.AttackTarget))
                LookAttackTarget(10);
        };
    }

    protected override void StartState()
    {
        base.StartState();
        ShowStage(true);
    }

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        // After the base update, which may turn the unit: the stage hangs below it and would turn
        // along.
        if (_goStage.IsAlive())
            _goStage.Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(Teamtype));
    }

    protected override void SetMaterialColor(Color color)
    {
        base.SetMaterialColor(color);
        if (_matStage.IsAlive())
            _matStage.Color = color;
    }

    protected override void SetMaterialAddColor(Color color)
    {
        base.SetMaterialAddColor(color);
        if (_matStage.IsAlive())
            _matStage.AddColor = color;
    }

    private void FindStage()
    {
        _goStage = SceneObject.FindPath(Master.ModelName + "_obj1");
        _matStage = _goStage.IsAlive() ? _goStage.Get<UnitMaterial>() : null;
    }

    private void ShowStage(bool isShown)
    {
        if (_goStage.IsAlive() && _goStage.GetBelow<FigureRenderer>() is { } skin)
            skin.Enabled = isShown;
    }
}
