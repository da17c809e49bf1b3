/*
 * Lays out a deck as a grid of cards with the tower beside it, in a scroller, and two figures in
 * the upper right corner. The constructor builds the containers and labels and hands them to a
 * DeckViewController, which gets its card frames from MakeFrame. Show passes a deck's config to
 * that controller and then sets up the scroller.
 */
namespace Qel.Client.App;

/// <summary>The deck of a player; through his own ones he can turn.</summary>
internal sealed class ProfileDeck : Element
{
    private const int CardsInRow = 4;
    private const float Gap = 8;

    private readonly ListScroller _deckScroller;
    private readonly DeckViewController _deckViewer;
    private readonly Row _figures;

    public ProfileDeck()
    {
        var tower = new Panel { Width = CardUI.CardWidth, Height = CardUI.CardHeight };
        var cards = new Engine.Grid { Columns = CardsInRow, CellSize = new(CardUI.CardWidth, CardUI.CardHeight), Spacing = new(Gap, Gap) };
        // The same two labels go to the viewer, as its texts, and into the row of figures, which
        // displays them.
        var (cost, draws) = (MakeFigure(), MakeFigure());
        _deckScroller = new ListScroller(isTabbed: true)
        {
            Sheet = new Row { Gap = 24, Pack = Align.Center, Align = Align.Center, Children = [cards, tower] }, ScrollWidth = 380,
        };
        // Comes after the scroller, because MakeFrame reads _deckScroller when the viewer calls
        // it.
        _deckViewer = new DeckViewController
        {
            UnitFrame = MakeFrame, TowerFrameParent = tower, UnitFrameParent = cards,
            DeckScroller = _deckScroller, AvgCostText = cost, DrawUnitText = draws,
        };
        _figures = new Row
        {
            Anchor = Anchor.UpperRight, Height = 44, Gap = 8, Align = Align.Center,
            Children = [MakeSign(Art.IconDrop), cost, new Panel { Width = 8 }, MakeSign(Art.IconPencil), draws],
        };
        Children = [_deckScroller, _figures];
        _deckScroller.Stretch = 0;
    }

    public void Show(DeckViewController.Config config)
    {
        _deckViewer.Init(config);
        // Without a deck the viewer still gets its config, but the scroller is left as it was.
        if (config.Deck is null)
            return;

        _deckScroller.Init(0, null);
        _deckScroller.CanSlide = false;
    }

    private static Label MakeFigure() => new() { Font = Fonts.Strong };

    private static Image MakeSign(Sprite icon) => new(icon) { Width = 32, Height = 32 };

    /// <summary>Bare cards, over which one can swipe.</summary>
    private UnitFrame MakeFrame()
    {
        // Touches that land on a card are handed on to the scroller, which lies beneath it.
        var frame = new UnitFrame(hasProgress: false) { With = [new BypassTouchEventTriggerManager { TouchEvent = _deckScroller.Touch }] };
        frame.SetPreventTouchCallback(true);
        frame.SetPreventReleaseCallback(true);
        frame.SetPreventDeselectCallback(true);
        return frame;
    }
}
