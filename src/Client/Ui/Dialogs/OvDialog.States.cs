/*
 * Drives a dialog from opening to destruction through the routines of a state machine: Open,
 * Standby, ExecuteCallback, then back to Standby or on through ForceClose to End. Presses, close
 * taps and the back key count only in Standby. They meet in Answer, which stores whether the
 * window may close and leaves Standby; ExecutingCallback acts on that result. RequestForceClose
 * goes round the question and may come before Opening has run.
 */
namespace Qel.Client.App;

/// <summary>What the window does one after another, and what moves it on.</summary>
public sealed partial class OvDialog
{
    private bool _callbackResult;
    /// <summary>
    /// Tells Ending that Opening has done the preparation, so that it runs there only if the window
    /// is closed before it opened.
    /// </summary>
    private bool _isEntryOpenState;

    /// <summary>The window takes no answers while another one lies over it.</summary>
    public bool ForceStandby { get; set; }

    /// <summary>Closes the window whatever it does.</summary>
    public void RequestForceClose()
    {
        // A window that is closing already is left alone; otherwise a second request would throw
        // it back from End and start the closing again.
        if (StateMachine.Current is not (State.ForceClose or State.End))
            StateMachine.Next(State.ForceClose);
    }

    public void OnPushButton(ButtonCallback callback, ButtonType type)
    {
        // The state is checked before the callback runs, so a refused press has no side effects.
        if (CheckState(State.Standby))
            Answer(callback(this), type);
    }

    /// <summary>Presses the buttons of a kind from inside. The first one takes effect.</summary>
    public void OnClickButton(ButtonType type)
    {
        // The loop needs no break: the first answer leaves Standby, and CheckState refuses the
        // later matches. Elements with DontCreate are found too, although no visible button is
        // made for them.
        foreach (var button in Shown.Buttons)
        {
            if (button.Type == type)
                OnPushButton(button.CallBack, button.Type);
        }
    }

    public void OnTapClose()
    {
        if (Shown.EnableCloseCollision && CheckState(State.Standby))
            Answer((Shown.CloseCallback ?? Accept)(this), ButtonType.Close);
    }

    public void OnTapCloseCollision()
    {
        OnTapClose();
        // A tap that was taken has moved the state to ExecuteCallback by now. One refused during
        // Open or Standby leaves the state as it was and stays silent.
        if (CheckState(State.ExecuteCallback) && Shown is { EnableCloseButton: true, EnableCloseCollision: true })
            Audio.Se.Play(Audio.SeConstants.se_cancel);
    }

    /// <summary>What the contents say to a button of that kind.</summary>
    public bool ContentsOnTap(ButtonType type) => !_contents.IsAlive() || type switch
    {
        ButtonType.Ok => _contents.OnPushOk(),
        ButtonType.Cancel => _contents.OnPushCancel(),
        ButtonType.Close => _contents.OnPushClose(),
        _ => true,
    };

    protected override void SetStates()
    {
        StateMachine.RegisterRoutine(State.Open, Opening);
        StateMachine.RegisterRoutine(State.Standby, StandingBy);
        StateMachine.RegisterRoutine(State.ExecuteCallback, ExecutingCallback);
        StateMachine.RegisterRoutine(State.ForceClose, ForceClosing);
        StateMachine.RegisterRoutine(State.End, Ending);
    }

    private bool CheckState(State state) => StateMachine.Current == state && !ForceStandby;

    /// <summary>The contents are asked whatever the callback has answered.</summary>
    private void Answer(bool mayClose, ButtonType type)
    {
        // ContentsOnTap must stand on the left, because && would skip it after a callback that
        // answered false. Both have to agree: true from the contents and false from the callback
        // keep the window open.
        _callbackResult = ContentsOnTap(type) && mayClose;
        // Somebody who was asked may have closed the window already.
        if (StateMachine.Current == State.Standby)
            StateMachine.Next(State.ExecuteCallback);
    }

    private IEnumerator Opening()
    {
        OpenPreparation();
        _isEntryOpenState = true;
        // This can only come after OpenPreparation, which creates the contents.
        if (_contents.IsAlive() && _contents.ForceBottomBaseSpriteOff)
            _buttonBaseImage.IsShown = false;

        // The state stays Open until the entrance animation has reached its loop, so presses
        // during it are refused.
        while (_animator.State != "Loop")
        {
            if (_contents.IsAlive())
                _contents.UpdateInOpen();
            yield return null;
        }

        StateMachine.Next(State.Standby);
    }

    private IEnumerator StandingBy()
    {
        // The loop has no exit of its own; a change of state ends the standing by. ForceStandby
        // stops only the answers, while the contents and UpdateAction go on being updated.
        while (true)
        {
            KeepKeys();
            if (IsBackKeyPushed())
                OnTapClose();
            if (_contents.IsAlive())
            {
                _contents.StepStates();
                _contents.UpdateInStandby();
            }

            Shown.UpdateAction?.Invoke(this);
            yield return null;
        }
    }

    private IEnumerator ExecutingCallback()
    {
        // A routine left here runs to its end before the window closes or takes answers again.
        if (ExecuteInStateMachine is { } routine)
            yield return routine;
        // Cleared because the window may return to Standby, where the next answer would run the
        // old routine again.
        ExecuteInStateMachine = null;
        StateMachine.Next(_callbackResult ? State.ForceClose : State.Standby);
    }

    /// <summary>
    /// Only starts the closing animation; Ending waits for it.
    /// </summary>
    private IEnumerator ForceClosing()
    {
        _animator.SetTrigger("End");
        StateMachine.Next(State.End);
        yield break;
    }

    /// <summary>
    /// After a close that came before Opening, the preparation is made up here, so that
    /// BackKey.Enter still precedes Leave and _selectedBefore is filled before the keys are given
    /// back.
    /// </summary>
    private IEnumerator Ending()
    {
        // Whoever counts the open windows hears of the beginning before the end.
        if (!_isEntryOpenState)
            OpenPreparation();
        TweenPosition(Shown, isEnd: true);
        // Must precede Destroy, since it looks in this window's tree for the current selection.
        GiveBackKeys();
        BackKey.Leave(this);
        OnDialogEnd?.Invoke();

        while (_animator.State != "End")
            yield return null;

        SceneObject.Destroy();
        SetDialogActive(false);
    }

    /// <summary>
    /// Before the tutorial is finished the key works only in the title scene. Push is called ahead
    /// of the window's own conditions, so it also runs for a press that they then refuse. Unlike
    /// OnTapClose, the key needs EnableCloseButton as well.
    /// </summary>
    private bool IsBackKeyPushed() =>
        (Scenes.Active.Name == "Title" || TutorialManager.IsFinished())
        && BackKey.Push(this)
        && Shown is { EnableCloseCollision: true, EnableCloseButton: true }
        && CheckState(State.Standby)
        && !(BackKey.Cover.IsAlive() && BackKey.Cover.IsTouchBlocking)
        && !(DialogManager.Exists && DialogManager.Instance.NowOpenSystemDialogNum > 0);
}
