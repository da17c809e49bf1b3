/*
 * Follows a unit's draw through a state machine and shows each step on the ground. Set must come
 * first: it decides _isMine, which tells Register what states the circle gets. StartState picks
 * Summon or End, and UpdateState binds the owner anew before the state runs, so the states can
 * rely on _ub and _udb. The player's own units go from Wait through DrawReady, Drawing and DrawFix
 * and back, while the others stay in Wait. A break leads to DrawBreak and then to Wait, and End
 * hides the circle until there are draws again.
 */
namespace Qel.Client.App;

/// <summary>
/// The circle under each unit that draws. It tells whether a draw is possible, begun, decided or broken, and shows the
/// player how far his own units have charged.
/// </summary>
public sealed partial class CastCircle : UnitObjectBase
{
    private readonly StateMachine<State> _stateMachine = new(State.Start);
    private UnitDrawBase? _ub;
    private UnitDrawCtrl? _udb;
    private StarName? _name;
    private bool _isMine;

    /// <summary>
    /// The unit's DrawCtrl reports its CircleState in the same terms; Wait, Drawing and DrawFix
    /// there move the circle on.
    /// </summary>
    public enum State
    {
        Start,
        Summon,
        Wait,
        DrawReady,
        Drawing,
        DrawFix,
        DrawAttack,
        DrawBreak,
        End,
    }

    /// <summary>
    /// Says nothing about the gauge, which callers check for themselves.
    /// </summary>
    private bool IsDrawPossible => _ub.IsAlive() && !_ub.IsDrawBreak() && !_ub.IsSealedDraw() && !_ub.IsFreeze();

    /// <summary>Prepares a new circle.</summary>
    public void Set(string text, PlayerType pt)
    {
        var game = GameManager.Instance;
        // Outside the normal game mode even the player's own units are treated like those of
        // others, without gauge or drawing states.
        _isMine = pt == game.MyPlayerType && game.GameMode == GAME_MODE.Normal;
        // An empty text leaves _name null, so everything that uses the name checks it first.
        if (text.Length > 0)
        {
            _name = StarNameManager.Instance.Create(text);
            AutoDestroy(_name.SceneObject);
        }

        Dress(isEnemy: GameManager.GetTeamType(pt) != game.MyTeam);
        Register();
        SceneObject.SetActive(false);
    }

    public override void StartState(BattleObjectBase owner)
    {
        Bind(owner);
        if (!_udb.IsAlive())
            return;

        // Who comes back into a battle finds units that have drawn already; they may get new draws.
        var hasDraws = !_udb.IsEmptyDrawCount();
        SceneObject.SetActive(hasDraws);
        // End isn't final: its update goes on asking whether the unit has draws.
        _stateMachine.Next(hasDraws ? State.Summon : State.End);
    }

    public override void UpdateState(BattleObjectBase owner)
    {
        Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(owner.Transform.Position);
        Bind(owner);
        if (!_udb.IsAlive() || !_ub.IsAlive())
            return;

        // Asked here for whatever state is current, so no state has to look for a break itself.
        if (_ub.IsDrawBreak())
            _stateMachine.Next(State.DrawBreak);
        _stateMachine.Update();
        ShowReady(_stateMachine.Current is State.DrawReady or State.Drawing);
        // The gauge has two meanings: while it charges it shows the charge, and once full it shows
        // the rate of the life time.
        if (_isMine)
            _gauge.FillAmount = _udb.IsDrawGaugeMax() ? _udb.GetLifeTimeGaugeRate() : _udb.GetDrawGaugeRate();
    }

    public override void UpdateUiPosition(BattleObjectBase owner)
    {
        if (!_name.IsAlive())
            return;

        // The name is an object of its own, so it has to be hidden along with the circle and moved
        // separately. It follows the unit's place on the ground, not its height.
        _name.IsShown = SceneObject.IsActive;
        _name.Follow(owner.Transform.Position with { Y = 0 });
    }

    private void Bind(BattleObjectBase owner)
    {
        _ub = owner as UnitDrawBase;
        // An owner that can't draw leaves both null, and UpdateState then stops before any state
        // runs.
        _udb = _ub.IfAlive()?.DrawCtrl.IfAlive();
    }

    /// <summary>Only the player's own units show what he does with them.</summary>
    private void Register()
    {
        _stateMachine.Register(State.Summon, EnterSummon, UpdateSummon);
        _stateMachine.RegisterRoutine(State.DrawBreak, Break);
        _stateMachine.Register(State.End, () => SceneObject.SetActive(false), UpdateEnd);
        // Another player's unit has no DrawReady to go to, so its Wait shows by colour alone
        // whether it could draw.
        _stateMachine.Register(State.Wait, EnterWait, _isMine ? UpdateWait : UpdateWaitOther);
        if (!_isMine)
            return;

        _stateMachine.Register(State.DrawReady, EnterDrawReady, UpdateDrawReady);
        _stateMachine.Register(State.Drawing, update: UpdateDrawing);
        _stateMachine.Register(State.DrawFix, EnterDrawFix, UpdateDrawFix);
    }

    private void EnterSummon()
    {
        ChangeColor(_summonColor);
        Play(ClipIn, ClipLoop);
    }

    private void UpdateSummon()
    {
        if (_ub!.UnitDisp && _ub.CurrentState != UnitState.UnitState_StartWait) // only bound circles are updated
            _stateMachine.Next(State.Wait);
    }

    private void EnterWait()
    {
        ChangeColor(_disableColor);
        // Queued, so that the clip that ends a break is seen to its end before the loop begins.
        PlayQueued(ClipLoop);
        _circleFlash.IsShown = false;
    }

    private void UpdateWait()
    {
        if (_udb!.IsDrawGaugeMax())
            _stateMachine.Next(State.DrawReady);
        else
            _gauge.Color = _udb.IsDrawGaugeStop() ? _disableColor : _gaugeColor;
    }

    /// <summary>
    /// The colour is chosen anew on each update, because a seal, a freeze or the gauge can change
    /// while the state stays the same.
    /// </summary>
    private void UpdateWaitOther()
    {
        if (_udb!.IsEmptyDrawCount())
            _stateMachine.Next(State.End);
        else
            ChangeColor(IsDrawPossible && _udb.IsDrawGaugeMax() ? _defaultColor : _disableColor);
    }

    private void EnterDrawReady()
    {
        PlayQueued(ClipDrawIn, ClipDrawLoop);
        PlaySound(Audio.SeConstants.se_btl_draw_ok);
        // Still shown when a draw was given up and the circle comes back from Drawing.
        _goTouch.IsShown = false;
    }

    private void UpdateDrawReady()
    {
        // Must come before the gauge is checked: UpdateWait doesn't ask for the number of draws,
        // so a unit without any would stay visible there while its gauge isn't full.
        if (_udb!.IsEmptyDrawCount())
        {
            _stateMachine.Next(State.End);
        }
        else if (!_udb.IsDrawGaugeMax())
        {
            _stateMachine.Next(State.Wait);
        }
        else if (_udb.CircleState is State.Drawing or State.DrawFix)
        {
            // DrawFix counts too, since a quick draw may be decided between two updates. Drawing
            // then passes it on to DrawFix.
            _goTouch.IsShown = true;
            _stateMachine.Next(State.Drawing);
        }
        else
        {
            // While some other input is going on the circle is pale, even if the unit could draw.
            var isFree = BattleUiManager.Instance.GetInputStateType() == BattleUiManager.InputStateType.None;
            ChangeColor(isFree && IsDrawPossible ? _defaultColor : _disableColor);
        }
    }

    private void UpdateDrawing()
    {
        ChangeColor(_udb!.CircleOn ? _attackColor : _defaultColor);
        // A control that is back at Wait without DrawFix means that the draw was given up;
        // DrawReady then checks draws and gauge again.
        if (_udb.CircleState == State.DrawFix)
            _stateMachine.Next(State.DrawFix);
        else if (_udb.CircleState == State.Wait)
            _stateMachine.Next(State.DrawReady);
    }

    private void EnterDrawFix()
    {
        ChangeColor(_attackColor);
        Play(ClipDrawOut);
        _circleFlash.IsShown = true;
    }

    private void UpdateDrawFix()
    {
        // The clip must have ended, the control must be back at Wait and the unit must be in a
        // state to draw. Until all three hold the flash stays.
        if (!_animation.IsPlaying && _udb!.CircleState == State.Wait && _ub!.IsStateToDraw())
            _stateMachine.Next(_udb.IsEmptyDrawCount() ? State.End : State.Wait);
    }

    private void UpdateEnd()
    {
        if (_udb!.IsEmptyDrawCount())
            return;

        // Entering End has hidden the circle, so it must be shown again before Wait plays its loop
        // on it.
        SceneObject.SetActive(true);
        _stateMachine.Next(State.Wait);
    }

    /// <summary>
    /// Runs over many frames: it shows the break, waits until the unit has recovered, then takes
    /// back the pale gauge and the broken sign. It goes on to Wait whatever the state was before,
    /// and a gauge that is still full leads from there to DrawReady.
    /// </summary>
    private IEnumerator Break()
    {
        _gauge.Color = _disableColor;
        Play(ClipBreak);
        _broken.IsShown = true;
        PlaySound(_ub!.Teamtype == GameManager.Instance.MyTeam
            ? Audio.SeConstants.se_btl_draw_broken
            : Audio.SeConstants.se_btl_draw_break);
        while (_ub.IsDrawBreak())
            yield return null;

        Play(ClipBreakIn);
        _broken.IsShown = false;
        _gauge.Color = _gaugeColor;
        _stateMachine.Next(State.Wait);
    }

    private void PlaySound(Audio.SeConstants sound) =>
        UnitAudio.PlaySe(sound, GameCamera.Instance.GetPan(_ub!.Transform.Position));
}
