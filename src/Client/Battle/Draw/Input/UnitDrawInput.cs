namespace Qel.Client.App;

/// <summary>Lets the player draw a line from a unit. In the whole battle one line at a time is drawn.</summary>
public sealed partial class UnitDrawInput : QelBehaviour
{
    private const int Nobody = -1;
    private const float UsualWipe = 20;

    private readonly StateMachine<State> _stateMachine = new(State.None);
    private readonly UnitDrawPlayer _unitdraw;
    private readonly DrawLineBase _drawLine;
    private RoutineHandle? _wipe;
    private IAudioStatus? _lineSound;
    private float _drawingTime;
    private bool _touchStart;
    private int _fingerIndex;
    private Vector2 _startPos;
    private Vector2 _touchPos;
    private Vector2 _lastPos;

    public UnitDrawInput(UnitDrawPlayer unitdraw, UnitDrawParameter param)
    {
        _unitdraw = unitdraw;
        _drawLine = DrawLineBase.Create(unitdraw.Unit.UnitId, unitdraw.Unit.DrawId, param.Drawtype, param.Maxlength);
        _stateMachine.Register(State.Wait, EnterWait);
        _stateMachine.Register(State.Doing, () => EnterDoing(param), UpdateDoing);
        _stateMachine.Register(State.Done, EnterDone, UpdateDone);
    }

    public enum State
    {
        None,
        Wait,
        Start,

        /// <summary>The finger is down.</summary>
        Doing,

        /// <summary>The line is finished and waits to be carried out.</summary>
        Done,

        /// <summary>The draw is carried out, and the line goes.</summary>
        LineDetroy,
    }

    /// <summary>The unit that is drawn from, or −1.</summary>
    public static int DrawUnitNo { get; private set; } = Nobody;

    private int UnitNo => _unitdraw.Unit.UnitNo;

    public static void ReleaseAll() => DrawUnitNo = Nobody;

    /// <summary>Takes the right to draw; false when somebody has it.</summary>
    public static bool SetDrawUnitNo(int unitNo)
    {
        if (IsDrawUnitExist())
            return false;

        DrawUnitNo = unitNo;
        return true;
    }

    public static void ClearDrawUnitNo(int unitNo)
    {
        if (DrawUnitNo == unitNo)
            DrawUnitNo = Nobody;
    }

    public static bool IsDrawUnitExist() => DrawUnitNo != Nobody;

    public bool IsDrawing() => _stateMachine.Current == State.Doing;

    public bool IsExistTouchLine() => _stateMachine.Current == State.Done;

    public bool IsWaitTouchLine() => _stateMachine.Current == State.Wait;

    public Vector2 GetStartTouchPos() => _drawLine.TouchPosList.FirstOrDefault();

    /// <summary>The line as the order sends it.</summary>
    public List<Vector3> GetLocalPosDrawLine() => _drawLine.GetLocalLinePos();

    public Vector3 GetFarPointLocal() => _drawLine.GetFarPointLocal();

    public void UpdatePlayLocalState() => _stateMachine.Update();

    /// <summary>Drops the line.</summary>
    public void Clear()
    {
        _unitdraw.CircleState = CastCircle.State.Wait;
        StopLineSound();
        _stateMachine.Next(State.Wait);
    }

    /// <summary>The draw is carried out: the line goes as fast as its bullet flies.</summary>
    public void ClearDrawLine()
    {
        StopRoutine(_wipe);
        _wipe = StartRoutine(WipeLine());
    }

    /// <summary>The unit goes, and takes no touches any more.</summary>
    public void DestroyLine()
    {
        ClearDrawUnitNo(UnitNo);
        _drawLine.Destroy();
        Enabled = false;
    }

    /// <summary>The field still shows for a while, but there is nothing left to draw.</summary>
    public void ExitBattle()
    {
        Clear();
        DestroyLine();
    }

    public void ResetBattleObject() => StopLineSound();

    protected override void OnCreated() => _stateMachine.Next(State.Wait);

    private void EnterWait()
    {
        StopRoutine(_wipe);
        _drawLine.Destroy();
        _drawLine.ClearTouchPos();
        ClearDrawUnitNo(UnitNo);
        _unitdraw.CircleState = CastCircle.State.Wait;
    }

    private void EnterDoing(UnitDrawParameter param)
    {
        var unit = _unitdraw.Unit.Transform.Position;
        _drawLine.LineOffset = (unit - GameCamera.Instance.GetGroundPosFromScreenPoint(_startPos)) with { Y = 0 };
        _drawLine.InitDrawingLine(unit, param.Radius, _startPos, param.AreaWidth, param.AreaHeight);
        _unitdraw.CircleState = CastCircle.State.Drawing;
        _drawingTime = (float)Time.RealNow;
        StopLineSound();
        _lineSound = Audio.Se.Play(Audio.SeConstants.se_btl_draw_line);
    }

    private void UpdateDoing()
    {
        _drawLine.UpdateDrawingLine(_unitdraw.Unit.Transform.Position, _touchPos);
        _unitdraw.CircleOn = !_drawLine.IsCancel(_touchPos);
        if (_unitdraw.IsHindered() || !_unitdraw.CanDrawingGaugeRate())
        {
            Clear();
        }
        else if (_touchStart)
        {
            _lastPos = _touchPos;
        }
        else if (_drawLine.IsCancel(_lastPos))
        {
            Clear();
        }
        else
        {
            StopLineSound();
            _stateMachine.Next(State.Done);
        }
    }

    private void EnterDone()
    {
        if (GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            _drawLine.FixEffect();
        UnitAudio.PlaySe(Audio.SeConstants.se_btl_draw_charge, GameCamera.Instance.GetPan(_unitdraw.Unit.Transform.Position));
        ClearDrawUnitNo(UnitNo);
        _unitdraw.CircleState = CastCircle.State.DrawFix;
        var book = GameManager.Instance.BattleBookKeepData;
        book.DrawInputTime += (float)Time.RealNow - _drawingTime;
        book.DrawInputCount++;
    }

    private void UpdateDone()
    {
        _drawLine.UpdateMoveDrawLine(_unitdraw.Unit.Transform.Position, _touchPos);
        if (_unitdraw.IsHindered())
            Clear();
    }

    private IEnumerator WipeLine()
    {
        _stateMachine.Next(State.LineDetroy);
        var draw = MasterdataManager.Get<MstDrawRecord>((int)_unitdraw.Unit.DrawId);
        _drawLine.InitDestroyAction(MasterdataManager.Get<MstBulletRecord>(draw?.BulletId ?? 0)?.Spd ?? UsualWipe);
        while (!_drawLine.UpdateDestroyAction())
            yield return null;
        _wipe = null;
        _stateMachine.Next(State.Wait);
    }

    private void StopLineSound()
    {
        // The manager also stops a sound that has yet to begin, but it may be gone when the scene ends.
        if (_lineSound is not null && GameManager.Exists)
            GameManager.Instance.StopSe(_lineSound);
        else
            _lineSound?.Stop();
        _lineSound = null;
    }
}
