namespace Qel.Client.App;

/// <summary>
/// Asks for the consent to the use of data. The page leads to others that explain it; there OK only leads back.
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
            StartRoutine(ShowPage());
            ShowTitle(Title);
            return false;
        }

        GdprManager.Instance.SaveAgreedVersion();
        Agreed();
        return true;
    }

    private void ShowTitle(string title)
    {
        if (Parent.IsAlive())
            Parent.SetTile(title);
    }
}
