/*
 * Shows the decks from HomeDataManager, starting at page 0; Init has to be called after
 * construction, since the constructor only places the viewer.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>The player's decks, just to see.</summary>
public sealed class Deck : DialogContents
{
    private readonly DeckListViewer _decklistViewer = new(new DeckViewer(gap: 4, hideInfo: true)) { Width = 1080, Height = 214 };

    public Deck() => Layout = new Column { Padding = WindowLook.PageWithButtons, Align = Align.Center, Children = [_decklistViewer] };

    public void Init() => _decklistViewer.Init(HomeDataManager.Instance.GetDeckData(), firstPage: 0);
}
