namespace Qel.Client.App;

/// <summary>What the pages of the profile have in common.</summary>
internal static class ProfilePages
{
    /// <summary>The server hasn't taken over what the player wants, and the page stays as it is.</summary>
    public static IEnumerator TellUnsaved(this DialogContents page, string reason) =>
        page.OpenDialogNest(new Dialog.Element(Message.Get(MstMessageEnum.TeamEditErrorTitle), reason).Ok());
}
