namespace Qel.Client.App;

/// <summary>A page to read before an answer: the window's buttons wait until it is there.</summary>
public abstract class LegalPageDialog : DialogContents
{
    private readonly string _address;

    protected LegalPageDialog(string address)
    {
        _address = address;
        Layout = new Column { Padding = WindowLook.PageWithButtons, Children = [WebView] };
    }

    protected WebViewWindow WebView { get; } = new() { Width = 740, Height = 372 };

    public override void UpdateInStandby()
    {
        if (WebView.IsDone)
            Close();
    }

    protected override void OnAwake() => StartRoutine(ShowPage());

    protected IEnumerator ShowPage()
    {
        EnableButtons(false);
        WebView.Load(_address, showSpinner: true);
        while (!WebView.IsLoadFinished)
            yield return null;

        EnableButtons(true);
        // The link that led here had the keyboard's selection.
        Selection.Select(Parent.IfAlive()?.Buttons[^1].Button.SceneObject);
    }
}
