namespace Qel.Client.App;

public interface IDialogContents
{
    /// <summary>Answers whether the window may close.</summary>
    bool OnPushOk();

    bool OnPushCancel();

    bool OnPushClose();
}

/// <summary>
/// What stands in a dialog's window in place of a message. It gets what it shows through its constructor, and the window
/// takes the size of its layout.
/// </summary>
public abstract class DialogContents : QelElement, IDialogContents
{
    /// <summary>The window hides what lies behind its buttons.</summary>
    public bool ForceBottomBaseSpriteOff { get; init; }

    public OvDialog? Parent { get; set; }

    public virtual bool OnPushOk() => true;

    public virtual bool OnPushCancel() => true;

    public virtual bool OnPushClose() => true;

    /// <summary>Every frame while the window waits, also below another one.</summary>
    public virtual void UpdateInStandby()
    {
    }

    /// <summary>Every frame while the window opens.</summary>
    public virtual void UpdateInOpen()
    {
    }

    public void Close()
    {
        if (Parent.IsAlive())
            Parent.RequestForceClose();
    }

    /// <summary>Presses the window's own button from inside.</summary>
    public void ExceptionalOk() => Press(Dialog.ButtonType.Ok);

    public void ExceptionalCancel() => Press(Dialog.ButtonType.Cancel);

    public void ExceptionalClose() => Press(Dialog.ButtonType.Close);

    /// <summary>Opens a window over this one, which takes no answers meanwhile. Ends with the new window.</summary>
    public IEnumerator OpenDialogNest(
        Dialog.Element element,
        DialogManager.DialogType type = DialogManager.DialogType.App,
        bool useSpecialDesign = false,
        DialogManager.DialogTemplateType templateType = DialogManager.DialogTemplateType.Common)
    {
        HoldParent(true);
        yield return DialogManager.OpenModal(element, type, useSpecialDesign, templateType: templateType);
        HoldParent(false);
    }

    /// <summary>The same for a caller that doesn't wait.</summary>
    public void OpenDialogNestModeless(
        Dialog.Element element,
        bool useSpecialDesign = false,
        DialogManager.DialogType type = DialogManager.DialogType.App,
        DialogManager.DialogTemplateType templateType = DialogManager.DialogTemplateType.Common)
    {
        HoldParent(true);
        DialogManager.OpenModeless(element, type, useSpecialDesign, () => HoldParent(false), templateType);
    }

    /// <summary>A held window takes no answers and stays open.</summary>
    public void HoldParent(bool isHeld)
    {
        if (Parent.IsAlive())
            Parent.ForceStandby = isHeld;
    }

    public SceneObject InstantiateObjectInDialog(SceneTemplate template, SceneObject root)
    {
        var created = template.Create(root);
        root.SetLayerRecursively(DialogManager.Layer);
        return created;
    }

    /// <summary>Every frame while the window waits, before <see cref="UpdateInStandby"/>.</summary>
    internal virtual void StepStates()
    {
    }

    protected override void OnCreated()
    {
        SceneObject.SetLayerRecursively(DialogManager.Layer);
        OnAwake();
    }

    protected virtual void OnAwake()
    {
    }

    /// <summary>The window's buttons can be pressed.</summary>
    protected void EnableButtons(bool enable)
    {
        if (Parent.IsAlive())
            Parent.Buttons.ForEach(button => button.Button.SetEnable(enable));
    }

    private void Press(Dialog.ButtonType type)
    {
        if (Parent.IsAlive())
            Parent.OnClickButton(type);
    }
}

/// <summary>
/// Contents that do one thing after another, beginning with the first state. Each state is a routine of its name, which
/// runs while the window waits.
/// </summary>
public abstract class DialogContents<TState> : DialogContents, IStateOwner<TState> where TState : struct, Enum
{
    private readonly StateMachine<TState> _stateMachine = new(default);

    /// <summary>Generated for partial classes.</summary>
    public abstract Func<IEnumerator>? FindRoutine(TState key);

    public TState CurrentState => _stateMachine.Current;

    internal override void StepStates() => _stateMachine.Update();

    protected void Next(TState state) => _stateMachine.Next(state);

    protected override void OnCreated()
    {
        _stateMachine.SearchAndRegisterRoutine(this);
        base.OnCreated();
    }
}
