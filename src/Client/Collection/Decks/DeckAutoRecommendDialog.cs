/*
 * Lets the player leaf through recommended decks in the order of their pattern and copy the one on
 * show over a page of his own. The scroller calls SetDeck for a page, which builds the deck that
 * the other methods work on. OnPushOk checks that deck and opens a window for the target page,
 * whose answer comes back to CopyDeck. Success leads the editor to that page and closes the
 * dialog, while a refusal leaves it open.
 */
namespace Qel.Client.App;

/// <summary>Decks that others have thought out around a card. The player can take one over as it is.</summary>
public sealed class DeckAutoRecommendDialog : DialogContents
{
    private const float DeckScale = 0.82f;

    private readonly DeckViewer _deck = new(gap: 8, hideInfo: true) { Height = CardUI.CardHeight };
    private readonly Label _title = new() { Font = Fonts.Head, Alignment = Anchor.MiddleCenter };
    private readonly Label _description = new() { Font = Fonts.Body, Alignment = Anchor.UpperCenter, Height = 70, Wraps = true };
    private readonly DeckEditManager _edit;
    private readonly MstRecommendDeckRecord[] _cache;
    private readonly ListScroller _scroller;
    /// <summary>
    /// Replaced as a whole by SetDeck, so the check and the copy both take the deck of the page
    /// shown last.
    /// </summary>
    private DeckData _deckData = new();

    public DeckAutoRecommendDialog(IEnumerable<MstRecommendDeckRecord> records, DeckEditManager edit)
    {
        (_edit, _cache) = (edit, [.. records.OrderBy(record => record.DeckPattern)]);
        _deck.Transform.LocalScale = new(DeckScale);
        _deck.SetDeckEditManager(edit);
        _scroller = new()
        {
            Width = 1100, Height = 350,
            Sheet = new Column
            {
                Gap = 8, Align = Align.Center, Pack = Align.Center,
                Children = [_title, new Panel { Width = 900, Height = 130, Children = [_deck] }, _description],
            },
        };
        Layout = new Column { Padding = WindowLook.PageWithButtons, Children = [_scroller] };
    }

    /// <summary>Another window asks for the deck to replace, so this one stays.</summary>
    public override bool OnPushOk()
    {
        // Checked before the target is asked for, so the player doesn't choose a page in vain. The
        // source is -1 because no page of his own is copied, and the callback therefore drops it.
        if (HomeDataManager.Instance.CheckCopy(_deckData, out var message))
            OpenDialogNestModeless(new("", () => new DeckCopyDialog(from: -1, (_, page) => CopyDeck(page))) { ShowCloseButton = false });
        else
            Refuse(message);
        return false;
    }

    protected override void OnAwake()
    {
        TutorialManager.ShowPicture(TutorialManager.Picture.AutoOrganize);
        _scroller.Init(_cache.Length, SetDeck);
    }

    private void SetDeck(int page)
    {
        var record = _cache[page];
        long[] cards =
        [
            record.Card1Id, record.Card2Id, record.Card3Id, record.Card4Id,
            record.Card5Id, record.Card6Id, record.Card7Id, record.Card8Id,
        ];
        // Cards get the level that HomeDataManager gives for them, while the tower is set to level
        // 1.
        _deckData = new()
        {
            Cards = [.. cards.Select(id => new CardData { CardId = id, Level = HomeDataManager.GetCardLevel(id) })],
            Tower = new() { TowerId = record.SpTower, Level = 1 },
        };
        _deck.SetDeckView(_deckData, showLockState: true);
        (_title.Text, _description.Text) = (record.SimpleInfo ?? "", record.MainInfo ?? "");
    }

    private void CopyDeck(int page)
    {
        // The copy can still be refused after the check in OnPushOk, and then nothing is closed.
        if (!HomeDataManager.Instance.CopyDeck(page, _deckData, out var message))
        {
            Refuse(message);
            return;
        }

        // Pages count from 0 but the message counts from 1: page 2 is told as 3.
        ModelessManager.ShowMessage(MstMessageEnum.Copied, page + 1);
        Audio.Se.Play(Audio.SeConstants.se_info_01);
        _edit.ChangePage(page);
        _edit.Reload();
        Close();
    }

    private void Refuse(string message)
    {
        ModelessManager.ShowMessage(message);
        Audio.Se.Play(Audio.SeConstants.se_cannot);
        _edit.Reload();
    }
}
