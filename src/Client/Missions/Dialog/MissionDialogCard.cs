/*
 * Shows the deck of one mission condition, with its text and a button to copy it. The constructor
 * builds the deck once from the record, and the button passes that same object first to the check
 * and then to the copy dialog.
 */
namespace Qel.Client.App;

/// <summary>A deck that a mission asks for. The player can copy it over one of his own.</summary>
public sealed class MissionDialogCard : DialogContents
{
    private readonly DeckData _deck;

    public MissionDialogCard(MstMissionDeckConditionRecord deck)
    {
        int[] cards = [deck.CardId0, deck.CardId1, deck.CardId2, deck.CardId3, deck.CardId4, deck.CardId5, deck.CardId6, deck.CardId7];
        // The cards keep the order CardId0 to CardId7, and all get level 1.
        _deck = new() { Cards = [.. cards.Select(card => new CardData { CardId = card, Level = 1 })] }; // the tower is the player's choice
        var viewer = new DeckViewer(gap: 8, hideInfo: true);
        viewer.SetDeckView(_deck);
        Layout = new Column
        {
            Padding = new Border(44, 36, 44, 84), Gap = 16, Align = Align.Center,
            Children =
            [
                viewer, new Label(deck.Detail ?? "") { Font = Fonts.Body, Width = 900, Alignment = Anchor.MiddleCenter, Wraps = true },
                new OvButton(Words.Of("コピー"), ButtonLook.Sky, OnClickCopy) { Icon = Art.IconCopy, Width = 250, Height = 68 },
            ],
        };
    }

    public void OnClickCopy()
    {
        // The check also writes the message, which is shown with the refusing sound when it
        // returns false.
        if (HomeDataManager.Instance.CheckCopy(_deck, out var message))
        {
            OpenDialogNestModeless(DeckCopyDialog.Over(_deck));
            return;
        }

        ModelessManager.ShowMessage(message);
        Audio.Se.Play(Audio.SeConstants.se_cannot);
    }
}
