using System.Numerics;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>Base of the views of units, towers and cannons.</summary>
public abstract class BattleObjectBase : ObjectBase
{
    /// <summary>It is shown for the first time.</summary>
    public event Action<BattleObjectBase>? StartBattleObject;

    public event Action<BattleObjectBase>? EnterState;

    /// <summary>It has been placed and waits for its start.</summary>
    public event Action<BattleObjectBase>? EnterStartWaitState;

    public event Action<BattleObjectBase>? EnterAttackState;

    /// <summary>It has really died.</summary>
    public event Action<BattleObjectBase>? DestroyBattleObject;

    public TeamType Teamtype { get; protected set; }

    /// <summary>Hit points as shown: those of the last complete step.</summary>
    public int Hp { get; protected set; }

    public int MaxHp { get; protected set; }

    public float UnitYPos { get; set; }

    public float UnitRadius { get; set; } = 1.5f;

    public float UnitHeight { get; set; } = 1.5f;

    /// <summary>Where gauges and labels hang.</summary>
    public float UiHeight { get; set; } = 1.5f;

    public float UiZpos { get; set; }

    public float UnitColi { get; set; } = 1;

    /// <summary>Above <see cref="UnitYPos"/>.</summary>
    public float UnitAttackYpos { get; set; } = 0.75f;

    /// <summary>Where bullets start and hit.</summary>
    public float GetAttackYPos() => UnitYPos + UnitAttackYpos;

    public abstract Vector3 GetUnitCenter();

    public virtual bool IsAttackArea(MstAttackAreaEnum area) => false;

    public virtual bool IsAttackTarget(MstAttackTargetEnum target) => false;

    public virtual bool IsDrawUnit() => false;

    public virtual bool IsTower() => false;

    /// <summary>The simulation has jumped: what follows this object starts afresh.</summary>
    public virtual void ResetBattleObject() { }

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

    /// <summary>Shows that the object is aimed at: fully at rate 0, not at all at 1.</summary>
    public virtual void SetAttackTgtColor(float rate) { }

    public override void ClearEvent()
    {
        StartBattleObject = null;
        EnterState = null;
        EnterStartWaitState = null;
        EnterAttackState = null;
        DestroyBattleObject = null;
    }

    protected virtual void StartEvent() => StartBattleObject?.Invoke(this);

    protected virtual void EnterStateEvent() => EnterState?.Invoke(this);

    protected void EnterStartWaitStateEvent() => EnterStartWaitState?.Invoke(this);

    protected void EnterAttackStateEvent() => EnterAttackState?.Invoke(this);

    protected virtual void DeadEvent() => DestroyBattleObject?.Invoke(this);
}
