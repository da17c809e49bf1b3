using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A deck that a mission asks for. The player can copy it over one of his own.</summary>
public sealed class MissionDialogCard : DialogContents
{
    private readonly DeckData _deck;

    /// <param name="deck">Eight cards; the tower is the player's choice.</param>
    /// <param name="explain">What to do with it.</param>
    public MissionDialogCard(DeckData deck, string? explain)
    {
        _deck = deck;
        var viewer = new DeckViewer(gap: 10);
        viewer.SetDeckView(deck);
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 22, Align = Align.Center,
            Children =
            [
                viewer, new Label(explain ?? "") { Font = Fonts.Body, Width = 900, Alignment = Anchor.MiddleCenter },
                new OvButton(Words.Of("コピー"), ButtonLook.Sky, OnClickCopy) { Icon = Art.IconCopy, Width = 250, Height = 68 },
            ],
        };
    }

    public void OnClickCopy()
    {
        if (HomeDataManager.Instance.CheckCopy(_deck, out var message))
        {
            OpenDialogNestModeless(new("", () => new DeckCopyDialog(from: -1, (_, page) => DeckCopyDialog.Copy(_deck, page), _deck)) { ShowCloseButton = false });
            return;
        }

        ModelessManager.ShowMessage(message);
        Audio.Se.Play(Audio.SeConstants.se_cannot);
    }
}
