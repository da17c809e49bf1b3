/*
 * Shows unlocked cards as a scrolling grid of frames with names. The constructor builds the window
 * with an empty grid, sized by the number of cards to come, and Initialize then fills it.
 * Initialize adds to the grid without clearing it, so it is meant to run once per window.
 */
namespace Qel.Client.App;

/// <summary>Shows the cards that a league has unlocked. Each tells more about itself.</summary>
public sealed class CardUnlockDialog : DialogContents
{
    private const int Columns = 5;
    private const float NameHeight = 48;

    /// <summary>
    /// Card, name and the gap of 8 between them, as MakeCell stacks them. A change there has to be
    /// matched here.
    /// </summary>
    private static readonly Vector2 _cell = new(CardUI.CardWidth + 36, CardUI.CardHeight + NameHeight + 8);

    private readonly Engine.Grid _parent = new()
    {
        Columns = Columns, CellSize = _cell, Spacing = new(0, 8),
        Padding = new Border(0, 0, 0, 16), Align = Anchor.UpperCenter,
    };
    private readonly ScrollView _view;

    /// <param name="count">So many cards will come: two rows are seen at once.</param>
    public CardUnlockDialog(int count)
    {
        // Up to 5 cards take one row and 6 or more take two; further rows are reached by
        // scrolling.
        _view = new ScrollView
        {
            Width = Columns * _cell.X + 40, Height = (count > Columns ? 2 : 1) * (_cell.Y + 16),
            Content = _parent, Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar(),
        };
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
            Children = [new Words("宝箱や ショップから 出るようになったよ！") { Font = Fonts.Lead }, _view],
        };
    }

    /// <summary>The rarest come first, and towers last.</summary>
    public void Initialize(List<long> items)
    {
        // Ids without a card record are dropped. False sorts before true, which puts towers last,
        // and they all count as rarity 0, so among themselves they go by id.
        var cards = items.Select(id => MasterdataManager.Get<MstCardRecord>(id)).OfType<MstCardRecord>()
            .OrderBy(card => card.IsTower())
            .ThenByDescending(card => card.IsTower() ? 0 : card.Rarity)
            .ThenBy(card => card.Id);
        foreach (var card in cards)
            _parent.Add(MakeCell(card));
        _view.VerticalPosition = 1;
    }

    private static Column MakeCell(MstCardRecord card)
    {
        var frame = new OwnUnitFrame(hasProgress: false);
        frame.SetCard(card.Id, 0);
        frame.AddButtonCallback(_ => HomeDialogManager.Instance.ShowUnitInfoDialogLeague(card.Id), UnitFrame.TouchState.Click);
        return new Column
        {
            Gap = 8, Align = Align.Center,
            Children =
            [
                frame,
                new Label(card.Name ?? "")
                {
                    Font = Fonts.Caption, Width = _cell.X - 8, Height = NameHeight,
                    Wraps = true, Fit = (15, 20), Alignment = Anchor.UpperCenter,
                },
            ],
        };
    }
}
