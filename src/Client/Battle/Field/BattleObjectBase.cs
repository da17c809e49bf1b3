using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>Base of the views of units, towers and cannons: what has a team, hit points and things that follow it.</summary>
public abstract partial class BattleObjectBase : ObjectBase
{
    private readonly List<UnitObjectBase> _uobList = [];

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

    /// <summary>The place above it on its team's layer.</summary>
    public Vector2 ScreenPosition { get; private set; }

    /// <summary>What accompanies it.</summary>
    protected IReadOnlyList<UnitObjectBase> UobList => _uobList;

    /// <summary>Hit points of the latest record.</summary>
    protected int TgtHp { get; set; }

    /// <summary>Where bullets start and hit.</summary>
    public float GetAttackYPos() => UnitYPos + UnitAttackYpos;

    public float GetAttackYPosNoScale() => GetAttackYPos();

    public Vector3 GetAttackPos() => Transform.Position with { Y = GetAttackYPos() };

    public float GetUnitRadius() => UnitRadius;

    public abstract Vector3 GetUnitCenter();

    /// <summary>Where gauges and labels hang in the world.</summary>
    public Vector3 GetScreenPosition3()
    {
        var position = Transform.Position;
        return new(position.X, UiHeight, position.Z + UiZpos);
    }

    public virtual bool IsAttackArea(MstAttackAreaEnum area) => false;

    public virtual bool IsAttackTarget(MstAttackTargetEnum target) => false;

    public virtual bool IsDrawUnit() => false;

    public virtual bool IsTower() => false;

    public override void Init()
    {
        base.Init();
        ResetColors();
    }

    public void AddUnitObject(UnitObjectBase unitObject)
    {
        unitObject.Init(this);
        _uobList.Add(unitObject);
    }

    public void RemoveUnitObject(UnitObjectBase unitObject) => _uobList.Remove(unitObject);

    /// <summary>The simulation has jumped: what follows this object starts afresh.</summary>
    public virtual void ResetBattleObject()
    {
        foreach (var each in _uobList)
            each.ResetBattleObject();
    }

    public override void ExitBattle()
    {
        foreach (var each in _uobList)
            each.ExitBattle();
    }

    public override void ClearEvent()
    {
        StartBattleObject = null;
        EnterState = null;
        EnterStartWaitState = null;
        EnterAttackState = null;
        DestroyBattleObject = null;
    }

    public override void DestroyObject()
    {
        for (var i = _uobList.Count - 1; i >= 0; i--)
        {
            _uobList[i].DestroyState(this);
            _uobList[i].SceneObject.Destroy();
        }

        _uobList.Clear();
    }

    protected void CalcScreenPosition()
    {
        var isMine = GameManager.GetTeamType(Playertype) == GameManager.Instance.MyTeam;
        ScreenPosition = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(
            isMine ? CanvasLayer.Unit1Layer1 : CanvasLayer.Unit2Layer1, GetScreenPosition3());
    }

    protected override void OnUpdate()
    {
        if (_uobList.Count == 0 || !BattleUiManager.Exists)
            return;

        CalcScreenPosition();
        foreach (var each in _uobList)
            each.UpdateUiPosition(this);
    }

    protected override void AwakeObject() => SetUnitMaterial();

    /// <summary>The battle stands still for the views. In tutorials they go on while something is explained.</summary>
    protected static bool IsPause() => BattleLogicManager.Instance.InternalStop
        || (!BattleTutorialManager.IsPlaying() && (GameManager.Instance.Pause || BattleLogicManager.Instance.Pause));

    protected void StartEvent()
    {
        StartBattleObject?.Invoke(this);
        foreach (var each in _uobList)
            each.StartState(this);
    }

    protected void EnterStateEvent()
    {
        EnterState?.Invoke(this);
        foreach (var each in _uobList)
            each.EnterState(this);
    }

    protected void EnterStartWaitStateEvent() => EnterStartWaitState?.Invoke(this);

    protected void EnterAttackStateEvent() => EnterAttackState?.Invoke(this);

    protected virtual void DeadEvent() => DestroyBattleObject?.Invoke(this);

    /// <summary>Once a frame while a step is open. What has done its work goes.</summary>
    protected void UpdateUnitObject()
    {
        for (var i = 0; i < _uobList.Count; i++)
            _uobList[i].UpdateState(this);
        for (var i = _uobList.Count - 1; i >= 0; i--)
        {
            if (!_uobList[i].RemoveRequest)
                continue;

            _uobList[i].SceneObject.Destroy();
            _uobList.RemoveAt(i);
        }
    }
}
