/*
 * Shows a warning sign over an enemy unit that could reach the spot where the player is about to
 * place something. UnitCautionManager hands each request to the living signs; a sign keeps it
 * until its own UpdateState, which weighs distance, area and target and starts the way in or out.
 * StartState learns the owner's attack values before that, and DestroyState takes the sign out of
 * use. A request is spent by one update, so it has to be repeated in each frame for the sign to
 * stay.
 */
namespace Qel.Client.App;

/// <summary>Warns over an enemy who could attack the unit that the player is about to place.</summary>
public sealed class UnitCaution : UnitObjectBase
{
    private readonly ClipPlayer _animation;
    /// <summary>
    /// Tells which clip was started last, not whether it still runs; None means none since
    /// StartState or DestroyState.
    /// </summary>
    private State _state;
    private float _searchRange;
    private float _rushSearchRange;
    private bool _isRush;
    private MstAttackAreaEnum _mstAttackArea = MstAttackAreaEnum.GROUND;
    private MstAttackTargetEnum _mstAttackTgt = MstAttackTargetEnum.UNIT_BUILDING;
    private bool _isRequest;
    private MstUnitRecord? _deployMstUnitRecord;
    private Vector3 _deployUnitPosition;

    public UnitCaution()
    {
        Children = [new Image(Art.Caution) { Y = 26, Width = 40, Height = 37 }];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Grow().Then(Motions.Hop()) with { Name = "Battle_UnitCaution_In01" },
                Motions.Vanish(0.15f) with { Name = "Battle_UnitCaution_Out01" },
            ],
        });
    }

    public enum State
    {
        None,
        In,
        Out,
    }

    /// <summary>It belongs to a unit that lives.</summary>
    public bool IsUse { get; private set; }

    public override void StartState(BattleObjectBase owner)
    {
        if (owner is not UnitBase unit)
            return;

        (IsUse, _state) = (true, State.None);
        SceneObject.SetActive(false);
        SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(FieldPlace.LayerOf(unit.Teamtype)));
        Transform.LocalScale = Vector3.One;
        if (MasterdataManager.Get<MstUnitRecord>((int)unit.UnitId) is { } master)
            Learn(master);
    }

    /// <summary>Someone may come to a place. It counts for this frame.</summary>
    public void Request(MstUnitRecord unit, Vector3 position) =>
        (_deployMstUnitRecord, _deployUnitPosition, _isRequest) = (unit, position, true);

    public override void UpdateState(BattleObjectBase owner)
    {
        // The record is kept after its request is spent, so once one has come, later updates get
        // past here and can play the way out.
        if (_deployMstUnitRecord is null)
            return;

        Transform.LocalPosition = new Vector3(owner.ScreenPosition, 0);
        var isInDanger = IsUse && _isRequest && owner.Teamtype != GameManager.Instance.MyTeam && Reaches(owner, _deployMstUnitRecord);
        if (isInDanger)
            PlayInAnimation();
        else
            PlayOutAnimation();
        _isRequest = false;
    }

    public override void DestroyState(BattleObjectBase owner)
    {
        (IsUse, _state) = (false, State.None);
        // Hides the sign at once, without the way out.
        SceneObject.SetActive(false);
    }

    public void PlayInAnimation()
    {
        // A request repeated in each frame must not restart the clip; a sign on its way out may
        // turn back in.
        if (_state != State.In)
            Play("Battle_UnitCaution_In01", State.In);
    }

    public void PlayOutAnimation()
    {
        // Only a sign that came in goes out, so one still in None stays hidden.
        if (_state == State.In)
            Play("Battle_UnitCaution_Out01", State.Out);
    }

    public bool IsCheckAttackArea(MstActiveAreaEnum area) => IsCheckAttackArea(_mstAttackArea, area);

    /// <summary>
    /// FREE units can be hit under each of the three named areas, while an AIR attacker misses
    /// GROUND ones; an unlisted area hits nothing.
    /// </summary>
    public static bool IsCheckAttackArea(MstAttackAreaEnum attackArea, MstActiveAreaEnum area) => attackArea switch
    {
        MstAttackAreaEnum.GROUND_AIR => area is MstActiveAreaEnum.GROUND or MstActiveAreaEnum.AIR or MstActiveAreaEnum.FREE,
        MstAttackAreaEnum.AIR => area is MstActiveAreaEnum.AIR or MstActiveAreaEnum.FREE,
        MstAttackAreaEnum.GROUND => area is MstActiveAreaEnum.GROUND or MstActiveAreaEnum.FREE,
        _ => false,
    };

    public bool IsCheckAttackTarget(MstUnitTypeEnum unitType) => _mstAttackTgt switch
    {
        MstAttackTargetEnum.UNIT_BUILDING => unitType is MstUnitTypeEnum.UNIT or MstUnitTypeEnum.BUILDING,
        MstAttackTargetEnum.BUILDING => unitType == MstUnitTypeEnum.BUILDING,
        _ => false,
    };

    private void Learn(MstUnitRecord master)
    {
        if (MasterdataManager.Get<MstAttackRecord>(master.AttackId) is { } attack)
            (_searchRange, _mstAttackArea, _mstAttackTgt) = (attack.SearchRange, attack.AttackArea, attack.AttackTarget);
        var rush = master.GetAbilities().FirstOrDefault(ability => ability.Type == MstAbilityTypeEnum.AB_TYPE_RUSH);
        _isRush = rush is not null;
        // Without the ability the old range stays but is not read, since _isRush is false.
        _rushSearchRange = rush?.Param1 ?? _rushSearchRange;
    }

    private bool Reaches(BattleObjectBase owner, MstUnitRecord unit)
    {
        // Measured to the rim of the unit to be placed: 6 away with a collision range of 1 makes
        // 5, which a reach of 5 still covers.
        var distance = Vector3.Distance(owner.Transform.Position, _deployUnitPosition) - unit.CollisionRange;
        // The rush range counts only against buildings; other units are measured by the normal
        // search range.
        var reach = _isRush && unit.UnitType == MstUnitTypeEnum.BUILDING ? _rushSearchRange : _searchRange;
        return distance <= reach && IsCheckAttackArea(unit.ActiveArea) && IsCheckAttackTarget(unit.UnitType);
    }

    private void Play(string clip, State state)
    {
        // StartState left the object inactive, and as PlaysWhenActivated is off, waking it does
        // not start a clip by itself.
        SceneObject.SetActive(true);
        _animation.Play(clip);
        _state = state;
    }
}

/// <summary>Makes the warnings and tells them who is about to be placed.</summary>
public sealed class UnitCautionManager : SingletonBehaviour<UnitCautionManager>
{
    private readonly Template<UnitCaution> _unitCaution = new(() => new());
    private readonly List<UnitCaution> _unitCautionList = [];

    public UnitCaution CreateUnitCaution()
    {
        var caution = _unitCaution.Create();
        caution.SceneObject.SetActive(false);
        // Dead signs are dropped only when a new one is made, so Request checks again for itself.
        _unitCautionList.RemoveAll(other => !other.IsAlive());
        _unitCautionList.Add(caution);
        return caution;
    }

    public void Request(MstUnitRecord unit, Vector3 position)
    {
        foreach (var caution in _unitCautionList)
        {
            if (caution.IsAlive())
                caution.Request(unit, position);
        }
    }
}
