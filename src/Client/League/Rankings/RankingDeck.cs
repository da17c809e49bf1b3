/*
 * Shows a deck as nine slots in a row, the tower first and then eight cards, and loads a picture
 * only for a slot whose card has changed.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>The deck that somebody played last: its tower, and its cards.</summary>
internal sealed class RankingDeck : Row
{
    private const int Cards = 8;

    /// <summary>
    /// Slot 0 is the tower, so card i stands in slot i + 1.
    /// </summary>
    private readonly Slot[] _unitList = [.. Enumerable.Range(0, Cards + 1).Select(_ => new Slot())];

    public RankingDeck()
    {
        (Gap, Align, Pack) = (8, Align.Center, Align.Center);
        Children = _unitList;
    }

    /// <summary>
    /// Missing towers and cards are passed on as id 0 and level 0, which clears slots left from
    /// another player's deck.
    /// </summary>
    public void Show(DeckData deck)
    {
        _unitList[0].Show(deck.Tower?.TowerId ?? 0, deck.Tower?.Level ?? 0);
        for (var i = 0; i < Cards; i++)
        {
            var card = deck.Cards?.ElementAtOrDefault(i);
            _unitList[i + 1].Show(card?.CardId ?? 0, card?.Level ?? 0);
        }
    }

    private sealed class Slot : Element
    {
        private readonly Image _icon = new() { Stretch = 0, Enabled = false };
        private readonly Label _lv = new()
        {
            Anchor = Anchor.LowerCenter, Y = -4, Width = 66, Height = 26,
            Font = Fonts.Tiny, Alignment = Anchor.MiddleCenter,
        };
        private LoadState<object>? _loader;
        /// <summary>
        /// The id shown now. It starts at 0, the same as for no card, so an empty slot has nothing
        /// to load at first.
        /// </summary>
        private long _card;

        public Slot()
        {
            (Width, Height) = (66, 77);
            Children = [_icon, _lv];
        }

        public void Show(long id, long level)
        {
            // The level is set before the check of the id, because the same card may come with
            // another level.
            _lv.Text = level > 0 ? "Lv" + level.ToString(CultureInfo.InvariantCulture) : "";
            if (id == _card)
                return;

            (_card, _icon.Enabled) = (id, false);
            // The earlier load is cancelled first, or its picture could arrive late and cover the
            // new card. An id without a record leaves the slot without a picture.
            _loader?.Cancel();
            _loader = MasterdataManager.Get<MstCardRecord>(id) is { } card ? SpriteManager.GetCardIcon(card, _icon.Reveal) : null;
        }
    }
}
