/*
 * Shows a board with a large grid of cards and three buttons that jump to its beginning, middle
 * and end. The grid gets two functions: one creates a CardCell, the other calls Show to fill it
 * for an index. No list of cards exists, as figure, frame and number are all computed from the
 * index. The buttons hold on to the same grid that is placed below them.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Ten thousand cards in a grid.</summary>
internal static class CardListPage
{
    public const int Count = 10_000;

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        var cards = new EndlessGrid<CardCell>(() => new CardCell(), (cell, index) => cell.Show(index))
        {
            MaxItemCount = Count, MaxElementX = 7, Spacing = new(20, 22), Padding = new(14, 12), VerticalBar = new OvScrollBar(),
        };
        yield return Toolkit.MakePage("Cards", new Board("マイカード")
        {
            Width = 1180, Height = 640,
            Page = new Column
            {
                Gap = 12, Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        // Focus is given a row, not a card: 10000 / 2 / 7 is row 714, which begins
                        // with index 4998. The last button sets the position to 0 instead, which
                        // is the end of the scroll.
                        Gap = 12, Pack = Align.End,
                        Children =
                        [
                            new OvButton("はじめ", ButtonLook.Sky, () => cards.Focus(0)) { Height = 52, Width = 130 },
                            new OvButton("まんなか", ButtonLook.Sky, () => cards.Focus(Count / 2 / cards.MaxElementX)) { Height = 52, Width = 130 },
                            new OvButton("おわり", ButtonLook.Sky, () => cards.VerticalPosition = 0) { Height = 52, Width = 130 },
                        ],
                    },
                    cards,
                ],
            },
        });
    }

    /// <summary>A card with its cost, and its number in place of a level.</summary>
    private sealed class CardCell : Element
    {
        private static readonly string[] _figures =
            ["FrogPrince", "StargazerCat", "HoneyLancer", "TinGiant", "MoonRabbit", "BabyDragon", "MushroomKnight"];

        private readonly Image _figure = new() { Stretch = new Border(8, 8), IsTarget = false };
        private readonly Image _frame = new() { Stretch = 0, IsTarget = false };
        private readonly Label _number = new() { Font = Fonts.Tag, Anchor = Anchor.UpperCenter, Y = -10, Wraps = false, Alignment = Anchor.MiddleCenter };

        public CardCell()
        {
            (Width, Height) = (128, 160);
            With = [new HitArea()];
            Children = [_figure, _frame, _number];
        }

        /// <summary>
        /// Sets everything that depends on the index, so a cell can be filled again for another
        /// card without leftovers. The index must not be negative.
        /// </summary>
        public void Show(int index)
        {
            _figure.Sprite = Assets.Get<Sprite>("2D/Character/Icon/Cha_Icon01_" + _figures[index % _figures.Length]);
            // The arms are tried in order, so 0 has to come before the < 3 that would also match
            // it. Of 11 cards one gets HR, two SR, three R and five N. Index 23 leaves 1 and gets
            // SR, with figure 2 and number 24.
            _frame.Sprite = (index % 11) switch { 0 => Art.CardFrameHR, < 3 => Art.CardFrameSR, < 6 => Art.CardFrameR, _ => Art.CardFrameN };
            _number.Text = $"{index + 1}";
        }
    }
}
