/*
 * Builds a single page with a grid of ten thousand cards, seven to a row, under three jump
 * buttons. The grid receives a factory for cells and a callback that fills a cell for an index, so
 * the page itself makes no card in advance. Build is an iterator: the services start only once its
 * result is enumerated.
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
            MaxItemCount = Count, MaxElementX = 7, Spacing = new(16, 24), Padding = new(14, 12),
        };
        yield return Toolkit.MakePage("Cards", new Board(Sample.Of("マイカード", "My cards"))
        {
            Width = 1180, Height = 640,
            Page = new Column
            {
                Gap = 8, Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        // Focus is given a row, not a card: 10,000 / 2 / 7 gives row 714, whose
                        // first card has index 4,998.
                        Gap = 8, Pack = Align.End,
                        Children =
                        [
                            Jump(Sample.Of("はじめ", "First"), () => cards.Focus(0)),
                            Jump(Sample.Of("まんなか", "Middle"), () => cards.Focus(Count / 2 / cards.MaxElementX)),
                            Jump(Sample.Of("おわり", "Last"), () => cards.VerticalPosition = 0),
                        ],
                    },
                    cards,
                ],
            },
        });
    }

    private static OvButton Jump(string name, Action jump) =>
        new(name, ButtonLook.Sky, jump) { Height = 52, Width = 130 };
}
