namespace Qel.Client.App;

/// <summary>
/// Follows the draws of one unit: how far they have charged, and how many are left. The local player's units have one
/// that takes his input.
/// </summary>
public class UnitDrawCtrl : QelBehaviour
{
    private readonly DrawGauge _drawGauge = new();
    private DrawGauge? _lifeGauge;

    /// <summary>Registration of the local player's last accepted draw.</summary>
    public static int DrawRegistID { get; set; } = 1;

    /// <summary>From here on a draw may begin, though it is carried out when the gauge is full.</summary>
    public static float DrawgaugeRate => 0.95f;

    /// <summary>What the player's input makes of the circle under the unit.</summary>
    public CastCircle.State CircleState { get; set; } = CastCircle.State.Wait;

    /// <summary>The finger is far enough from where it began.</summary>
    public bool CircleOn { get; set; }

    /// <summary>It continues a draw from its bullet.</summary>
    public bool DrawBulletDraw { get; init; }

    public UnitDrawBase Unit { get; private set; } = null!; // found before anything else

    /// <summary>Where the unit is on the screen.</summary>
    public Vector2 ScreenPosition => Unit.ScreenPosition;

    protected UnitDrawParameter Param { get; private set; } = new();

    /// <summary>A battle begins.</summary>
    public static void InitStaticParam()
    {
        DrawRegistID = 1;
        UnitDrawInput.ReleaseAll();
    }

    public virtual bool IsDrawWait() => false;

    public virtual bool IsDrawing() => false;

    public virtual bool IsDrew() => false;

    public void Init(in UnitBaseWork work)
    {
        ParamInit();
        _drawGauge.Init(work.draw.coolTime, work.draw.coolSec, work.draw.limitNum);
    }

    public void SetNextStatus(in UnitBaseWork work) =>
        _drawGauge.SetNextStatus(work.draw.coolTime, work.draw.coolSec, work.draw.cnt, work.draw.limitNum);

    /// <summary>For a draw that goes on from its bullet.</summary>
    public void Init(in DrawBulletWork work)
    {
        FindUnit(); // before it is active
        ParamInit();
        _drawGauge.Init(work.drawCT, work.drawCT, work.stepNoMax);
        _lifeGauge = new();
        _lifeGauge.Init(work.workTimer, work.timer, 1);
    }

    public void SetNextStatus(in DrawBulletWork work)
    {
        const int Charging = 2, Ready = 3;
        var left = work.phaseNo switch { Charging => work.drawCT, Ready => 0, _ => 1 };
        _drawGauge.SetNextStatus(left, left, work.stepNo, work.stepNoMax);
        if (work.phaseNo is Charging or Ready)
            _lifeGauge?.SetNextStatusForAdd(work.workTimer, work.timer, 0, 1);
    }

    public bool IsDrawGaugeMax() => DrawBulletDraw ? Unit.IsStateToDraw() : _drawGauge.IsMax();

    /// <summary>Nothing charges: the draw was broken, or the unit is frozen.</summary>
    public bool IsDrawGaugeStop() => Unit.IsDrawBreak() || Unit.IsFreeze();

    public bool IsDrawGaugeOk() => IsDrawGaugeMax() && !IsDrawGaugeStop();

    public float GetDrawGaugeRate() => _drawGauge.GetRate();

    public bool CanDrawingGaugeRate() => GetDrawGaugeRate() >= DrawgaugeRate;

    public bool IsEmptyDrawCount() => _drawGauge.IsEmpty();

    public bool ExistLifeTimeGauge() => DrawBulletDraw && _lifeGauge is not null;

    public float GetLifeTimeGaugeRate() => _lifeGauge?.GetRateInverse() ?? 0;

    public bool IsDrawAreaRect() => Param.AreaWidth > 0;

    /// <summary>What takes the ability to draw away at once.</summary>
    public bool IsHindered() => Unit.IsSealedDraw() || Unit.IsDrawBreak() || Unit.IsFreeze() || Unit.IsStun();

    public virtual void DeadEvent() { }

    public virtual void DestroyObject() { }

    public virtual void DestroyComponent() { }

    public virtual void ResetBattleObject() { }

    public virtual void ExitBattle() { }

    public virtual void StartState() { }

    public virtual void ExitDrawMove() { }

    public virtual void ExitDrawAttack() { }

    /// <summary>The draw that was asked for has been refused.</summary>
    public virtual void DrawRequestFailed() { }

    /// <summary>Once a frame, with the part of the step that has passed.</summary>
    public virtual void UpdatePlayLocalState(float rate)
    {
        _drawGauge.Update(rate);
        _lifeGauge?.Update(rate);
    }

    public virtual void EndUpdateCore()
    {
        _drawGauge.EndUpdate();
        _lifeGauge?.EndUpdate();
        if (_drawGauge.LimitAddNum != 0 && BattleUiManager.Exists)
            BattleUiManager.Instance.CreateUiUnitDrawCount(Unit.GetUnitCenter(), Unit.Teamtype, _drawGauge.LimitAddNum);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        FindUnit();
    }

    protected virtual void ParamInit()
    {
        if (MasterdataManager.Get<MstDrawRecord>((int)Unit.DrawId) is { } draw)
            Param = UnitDrawParameter.Of(draw);
    }

    private void FindUnit() =>
        Unit = SceneObject.Get<UnitDrawBase>() ?? throw new InvalidOperationException("There is nobody to draw.");
}
