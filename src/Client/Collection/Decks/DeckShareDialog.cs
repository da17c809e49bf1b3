namespace Qel.Client.App;

/// <summary>A button that shows a deck to the player's team.</summary>
public sealed class DeckShareDialog : Element
{
    private readonly DialogContents _dialog;

    /// <param name="dialog">The window around it, which closes.</param>
    /// <param name="deck">What is shown.</param>
    public DeckShareDialog(DialogContents dialog, DeckData deck)
    {
        _dialog = dialog;
        Layout = new OvButton(Message.Get(MstMessageEnum.DeckShare), ButtonLook.Sky, () => Share(deck))
        {
            Icon = Art.IconTeam, Width = 300,
        };
    }

    public void Hide() => IsShown = false;

    public void Share(DeckData deck)
    {
        _dialog.Close();
        if (UserDataSingleton.Instance.userData.TeamId < 1 || deck is not { Tower: not null, Cards.Length: > 0 })
            ModelessManager.ShowMessage(MstMessageEnum.DeckShareImpossible);
        else
            DialogManager.OpenModeless(OptionDialogReplayShare.Ask(deck));
    }
}
