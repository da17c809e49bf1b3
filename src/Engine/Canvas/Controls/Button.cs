namespace Qel.Engine;

/// <summary>Something to press. What its layout does on a click stays; what code adds later can be taken away again.</summary>
public class Button : Control, IPointerClickHandler, ISubmitHandler
{
    public Button()
    {
    }

    public Button(Action onClick) => OnClick = onClick;

    /// <summary>Listeners that come and go while the program runs.</summary>
    public event Action? Clicked;

    /// <summary>What the layout wants to happen on a click.</summary>
    public Action? OnClick { get; init; }

    /// <summary>Takes away all listeners except the layout's.</summary>
    public void ForgetListeners() => Clicked = null;

    /// <summary>Does what a click does, if the button can be used.</summary>
    public void Click()
    {
        if (!IsRunning || !IsInteractable)
            return;

        OnClick?.Invoke();
        Clicked?.Invoke();
    }

    public virtual void OnPointerClick(PointerEvent pointer) => Click();

    public virtual void OnSubmit() => Click();
}
