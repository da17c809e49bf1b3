namespace Qel.Engine;

/// <summary>A switch that is on or off. In a group at most one is on.</summary>
public class Toggle : Control, IPointerClickHandler, ISubmitHandler
{
    public event Action<bool>? Changed;

    /// <summary>What the layout wants to happen on a change.</summary>
    public Action<bool>? OnChange { get; init; }

    public bool IsOn { get; set => Set(ref field, value); }

    /// <summary>Shows while the toggle is on. It must stand among the children.</summary>
    public Element? Mark
    {
        get;
        set
        {
            field = value;
            value?.IsShown = IsOn;
        }
    }

    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Remove(this);
            field = value;
            value?.Add(this);
        }
    }

    public virtual void OnPointerClick(PointerEvent pointer) => Flip();

    public virtual void OnSubmit() => Flip();

    protected internal override void OnDestroyed() => Group = null;

    private void Flip()
    {
        if (IsRunning && IsInteractable && (!IsOn || Group is not { NeedsOne: true }))
            IsOn = !IsOn;
    }

    private void Set(ref bool isOn, bool value)
    {
        if (isOn == value)
            return;

        isOn = value;
        Mark?.IsShown = value;
        if (value)
            Group?.SwitchOffOthers(this);
        OnChange?.Invoke(value);
        Changed?.Invoke(value);
    }
}
