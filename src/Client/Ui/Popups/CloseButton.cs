namespace Qel.Client.App;

/// <summary>A close button that others can press, such as the back key.</summary>
public sealed class CloseButton : QelBehaviour
{
    public required OvButton OvButton { get; init; }

    public void AddListener(Action? callback)
    {
        if (callback is not null)
            OvButton.Clicked += callback;
    }

    public void Invoke() => OvButton.Click();
}
