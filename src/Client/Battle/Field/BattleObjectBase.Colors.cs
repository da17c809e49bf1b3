namespace Qel.Client.App;

/// <summary>The colours of the model: its own, and over them the tints of several things at once.</summary>
public abstract partial class BattleObjectBase
{
    private const float HalfClear = 0.5f;

    private UnitMaterial? _material;
    private RoutineHandle? _damageRoutine;
    private RoutineHandle? _scaleRoutine;
    private RoutineHandle? _stealthRoutine;
    private bool _stealthFlag;
    private bool _deadColor;
    private bool _transparentFlag;
    private float _transparent = 1;
    private Color _statusColor = Color.Black;
    private Color _atkTgtColor = Color.Black;
    private Color _summonColor = Color.Black;
    private Color _stealthOffColor = Color.Black;

    /// <summary>Size of the model without its bounces.</summary>
    public float StartScale { get; private set; } = 1;

    /// <summary>Whose colours the model wears.</summary>
    public virtual int GetColorId() => GameManager.Instance.GetColor(Playertype);

    public virtual void ChangeMaterial(int colorid, bool transparent = false)
    {
        if (_material.IsAlive())
            _material.ChangeMaterial(colorid, transparent);
        ChangeMaterialUnitObject(colorid, transparent);
    }

    /// <summary>Whether an aimed attack would reach this object.</summary>
    public bool CheckInAttackArea(GameManager.AttackArea area)
    {
        var isMine = Teamtype == GameManager.Instance.MyTeam;
        if (isMine != (area.TargetType == GameManager.TargetType.My))
            return false;

        var isWanted = area.DrawUnitOnly ? IsDrawUnit()
            : area.TowerOnly ? IsTower()
            : IsAttackArea(area.AttackAreaType) && IsAttackTarget(area.AttackTargetType);
        return isWanted && area.InArea(Transform.Position, UnitColi);
    }

    public void CheckAttackAreaColor(IReadOnlyList<GameManager.AttackArea> areas, float rate) =>
        SetAttackTgtColor(areas.Any(CheckInAttackArea) ? rate : 1);

    /// <summary>Shows that the object is aimed at: fully at rate 0, not at all at 1. Counts for this frame.</summary>
    public void SetAttackTgtColor(float rate) => _atkTgtColor = GameColorManager.Instance.AtkTgtAddColor.Mix(Color.Black, rate);

    protected virtual void SetUnitMaterial() => _material = SceneObject.Get<UnitMaterial>();

    protected void SetStartScale() => StartScale = Transform.LocalScale.X;

    /// <summary>Takes back all tints.</summary>
    protected virtual void SetMaterialDefaultColor()
    {
        if (_material.IsAlive())
            _material.SetDefaultColor();
    }

    protected virtual void SetMaterialColor(Color color)
    {
        if (_material.IsAlive())
            _material.Color = color;
        foreach (var each in _uobList)
            each.SetMaterialColor(color);
    }

    protected virtual void SetMaterialAddColor(Color color)
    {
        if (_material.IsAlive())
            _material.AddColor = color;
        foreach (var each in _uobList)
            each.SetMaterialAddColor(color);
    }

    protected virtual Color GetMaterialColor() => _material.IsAlive() ? _material.Color : Color.White;

    protected void ChangeMaterialUnitObject(int colorid, bool transparent = false)
    {
        foreach (var each in _uobList)
            each.ChangeMaterial(colorid, transparent);
    }

    protected void ChangeTransparentUnitObject(float value)
    {
        foreach (var each in _uobList)
            each.ChangeTransparent(value);
    }

    /// <summary>Once a frame while a step is open: what is lit up for several reasons is lit up the more.</summary>
    protected void SetAddColor()
    {
        SetMaterialAddColor(_deadColor ? Color.White : _atkTgtColor + _statusColor + _summonColor + _stealthOffColor);
        _atkTgtColor = Color.Black;
    }

    protected void InitColor()
    {
        _deadColor = false;
        _statusColor = _atkTgtColor = _summonColor = _stealthOffColor = Color.Black;
        SetMaterialDefaultColor();
    }

    /// <summary>The moment of death. The weakest devices leave it out.</summary>
    protected void TurnWhite()
    {
        _deadColor = GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal);
        SetAddColor();
    }

    /// <summary>While the camera looks over the own towers and cannons, one sees through them.</summary>
    protected void CheckTransparent()
    {
        var isTransparent = Teamtype == GameManager.Instance.MyTeam && GameCamera.Exists && GameCamera.Instance.DrawActionCamera;
        if (isTransparent == _transparentFlag)
            return;

        _transparentFlag = isTransparent;
        _transparent = isTransparent ? HalfClear : 1;
        ChangeMaterial(GameManager.Instance.GetColor(Teamtype), isTransparent);
    }

    /// <summary>At the end of each step.</summary>
    protected void CheckStealth()
    {
        var isHidden = IsStealth() || IsSkillStealth();
        if (isHidden == _stealthFlag)
            return;

        _stealthFlag = isHidden;
        StopRoutine(_stealthRoutine);
        _stealthRoutine = StartRoutine(isHidden ? StealthRoutine() : StealthOffRoutine());
    }

    /// <summary>Glows in a colour, then lets it go over into another, so many times.</summary>
    protected IEnumerator ChangeColorRoutine(Color scolor, Color ecolor, float sec, float waitsec = 0, int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            _summonColor = scolor;
            yield return new TimedWait(waitsec);
            for (var time = Time.Delta; _summonColor != ecolor; time += Time.Delta)
            {
                _summonColor = time < sec ? scolor.Mix(ecolor, time / sec) : ecolor;
                yield return null;
            }
        }
    }

    private void ResetColors()
    {
        (_damageRoutine, _stealthRoutine, _scaleRoutine) = (null, null, null);
        (_stealthFlag, _deadColor, _transparent) = (false, false, 1);
        (_spdType, SpeedChange, _status) = (SpeedType.None, false, new());
        _statusColor = _atkTgtColor = _summonColor = _stealthOffColor = Color.Black;
    }

    private IEnumerator StealthRoutine()
    {
        _stealthOffColor = Color.Black;
        ChangeMaterial(GetColorId(), transparent: true);
        for (var i = 0; i < 6; i++)
        {
            yield return new TimedWait(0.05f);
            _transparent = i % 2 == 0 ? 1 : HalfClear;
            SetMaterialColor(GetMaterialColor() with { A = _transparent });
            ChangeTransparentUnitObject(1);
        }
    }

    private IEnumerator StealthOffRoutine()
    {
        _transparent = 1;
        ChangeMaterial(GetColorId());
        for (var i = 0; i < 4; i++)
        {
            _stealthOffColor = i % 2 == 0 ? Color.White : Color.Black;
            yield return new TimedWait(0.05f);
        }
    }
}
