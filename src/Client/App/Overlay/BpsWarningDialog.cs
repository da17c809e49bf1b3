namespace Qel.Client.App;

/// <summary>Behind the message of a slow download: takes the window away when the download is over.</summary>
public sealed class BpsWarningDialog : DialogContents
{
    public void Init(string message) => Parent.IfAlive()?.FitWindowSizeMessage(message);

    public override void UpdateInStandby()
    {
        if (!NowLoading.IsLoading)
            Close();
    }
}
