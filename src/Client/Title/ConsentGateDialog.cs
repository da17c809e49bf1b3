namespace Qel.Client.App;

/// <summary>
/// Asks for the consent to the use of data. The page leads to others that explain it; there OK and the back key only lead back.
/// </summary>
public sealed class ConsentGateDialog : LegalPageDialog
{
    public const string Title = "Consent Request";

    public ConsentGateDialog() : base(GdprManager.Instance.GetConsentUrl()) => WebView.TitleChanged += ShowTitle;

    /// <summary>The player has consented.</summary>
    public required Action Agreed { private get; init; }

    public override bool OnPushOk()
    {
        if (WebView.Nested)
        {
            GoBack();
            return false;
        }

        GdprManager.Instance.SaveAgreedVersion();
        Agreed();
        return true;
    }

    public override void UpdateInStandby()
    {
        if (WebView.Nested && BackKey.Push(Parent))
            GoBack();
        base.UpdateInStandby();
    }

    private void GoBack()
    {
        StartRoutine(ShowPage());
        ShowTitle(Title);
    }

    private void ShowTitle(string title)
    {
        if (Parent.IsAlive())
            Parent.SetTile(title);
    }
}
