/*
 * Shows a unit's level badge and, once something is lost or a barrier is up, a bar for its hit
 * points or shield. Init hides both and sets the state to None; Set then works out the state,
 * restyles the gauge on a change and opens the bar once. _isHit records that the bar is open and
 * stays true until the next Init, so healing does not close it. UpdateState calls Set only after
 * an earlier Set has found a state.
 */
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>
/// Level and hit points of a unit. A unit that nobody has hurt wears no bar, and the own ones no level either.
/// </summary>
public sealed partial class UnitHpGauge : HpGaugeBase
{
    /// <summary>Room that a bar gives its badge.</summary>
    private const float Shift = 8;

    /// <summary>
    /// Steps run from high to low, as the first one reached wins: 1000 hit points get 30, 1001 get
    /// 40, and fewer than 50 fall through to the default tuple with a width of 0.
    /// </summary>
    private static readonly (int Hp, float Width)[] _offsets =
    [
        (1800, 50), (1001, 40), (700, 30), (450, 20), (300, 15), (150, 10), (50, 5),
    ];

    private State _state;
    private bool _isHit;
    private float _offset;

    public enum State
    {
        None,
        Default,
        Shield,
        Barrier,
    }

    protected override Gauge Bar => _hpGauge;

    /// <summary>How much longer the bar of a unit with so many hit points is.</summary>
    public static float OffsetOf(int hp) => _offsets.FirstOrDefault(step => hp >= step.Hp).Width;

    public override void StartState(BattleObjectBase owner)
    {
        if (owner is not UnitBase unit)
            return;

        MoveToLayer(unit, CanvasLayer.Unit1Layer1, CanvasLayer.Unit2Layer1);
        Init(unit.Teamtype == GameManager.Instance.MyTeam, unit);
        Set(unit);
    }

    public override void UpdateState(BattleObjectBase owner)
    {
        if (_state != State.None && owner is UnitBase unit)
            Set(unit);
    }

    public override void UpdateUiPosition(BattleObjectBase owner)
    {
        var place = owner.ScreenPosition;
        // Only an open bar pushes the gauge aside: with an offset of 30 it moves by 8 - 15 = -7,
        // with none by 8.
        if (_isHit)
            place.X += Shift - 0.5f * _offset;
        Transform.LocalPosition = new Vector3(place, 0);
    }

    public void Init(bool isPlayer, UnitBase unit)
    {
        Init(isPlayer);
        (_state, _isHit) = (State.None, false);
        _hpGauge.SetActive(false);
        _level.IsShown = false;
        if (MasterdataManager.Get<MstUnitRecord>((int)unit.UnitId) is not { } master)
            return;

        _offset = OffsetOf(master.Hp);
        _hpGauge.SetOffset(_offset);
        Transform.LocalScale = new Vector3(master.HpUiScale, master.HpUiScale, 1);
    }

    public void Set(UnitBase unit)
    {
        // A barrier outranks a shield, and a broken shield counts as none.
        var state = unit.IsBarrier() ? State.Barrier
            : unit.IsShieldEquip() && !unit.IsShieldBreak() ? State.Shield
            : State.Default;
        var hp = Part(unit.Hp, unit.MaxHp);
        SceneObject.SetActive(hp > 0 || state == State.Barrier);
        if (!SceneObject.IsSelfActive)
            return;

        if (state != _state)
            Change(state, unit.Level);

        // Under a shield the bar tells what is left of the shield, so lost hit points behind a
        // full one do not open it.
        var value = state == State.Shield ? Part(unit.ShieldHp, unit.ShieldHpMax) : hp;
        if (!_isHit && (value < 1 || state == State.Barrier))
            ShowBar();
        _level.IsShown = _isHit || !IsPlayer || GameManager.Instance.GameMode != GAME_MODE.Normal;
        if (!_isHit)
            return;

        Set(value, unit.IsDamage());
        _hpGauge.Step(Engine.Time.Delta);
    }

    private void Change(State state, int level)
    {
        _state = state;
        if (state == State.Barrier)
            _hpGauge.SetAttackInvalidColor();
        else if (state == State.Shield)
            _hpGauge.SetShieldColor();
        else
            _hpGauge.SetColor(IsPlayer);

        var kind = state == State.Default ? "Unit" : "Shield";
        // Own badges take 1, or 3 under a barrier, and the enemy's one more: an enemy of level 9
        // with a barrier gets Icon_ShieldLv04_09.
        var color = (state == State.Barrier ? 3 : 1) + (IsPlayer ? 0 : 1);
        _level.Sprite = GetSprite(AtlasType.AtlasBattleSp01, $"Icon_{kind}Lv{color:00}_{level:00}");
    }

    private void ShowBar()
    {
        _isHit = true;
        _hpGauge.SetActive(true);
        _level.X = -BadgePlace;
        _animation.Play();
    }

    private static float Part(int hp, int max) => max > 0 ? (float)hp / max : 0;
}
