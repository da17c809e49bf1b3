namespace Qel.Client.App;

/// <summary>Lists the cards that a league has unlocked. Each tells more about itself.</summary>
public sealed class CardUnlockDialog : DialogContents
{
    private const float RowHeight = 150;

    private readonly Column _parent = new() { Gap = 8, Align = Align.Stretch };
    private readonly ScrollView _view;

    public CardUnlockDialog()
    {
        _view = new ScrollView { Width = 620, Height = 380, Content = _parent, Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar() };
        Layout = new Column { Padding = WindowLook.PageWithButtons, Children = [_view] };
    }

    /// <summary>The rarest come first, and towers last.</summary>
    public void Initialize(List<long> items)
    {
        var cards = items.Select(id => MasterdataManager.Get<MstCardRecord>(id)).OfType<MstCardRecord>()
            .OrderBy(card => card.IsTower()).ThenByDescending(card => card.IsTower() ? 0 : card.Rarity).ThenBy(card => card.Id);
        foreach (var card in cards)
            _parent.Add(MakeRow(card));
        _view.VerticalPosition = 1;
    }

    private static Row MakeRow(MstCardRecord card)
    {
        var frame = new OwnUnitFrame(hasProgress: false);
        frame.SetCard(card.Id, 0);
        frame.AddButtonCallback(_ => HomeDialogManager.Instance.ShowUnitInfoDialogLeague(card.Id), UnitFrame.TouchState.Click);
        return new Row
        {
            Back = Art.Hollow, Height = RowHeight, Padding = new Border(24, 6), Gap = 24, Align = Align.Center,
            Children = [frame, new Label(card.Name ?? "") { Font = Fonts.Head, Grow = 1, Height = 44, Fit = (16, 28) }],
        };
    }
}
