/*
 * Fills two panels, one for strengths and one for weaknesses, and a flavour text below them from
 * one card record. Init looks the record up and hands each panel its texts, icon type and two card
 * ids; the panel then lets its icons load their pictures. Once filled, the element ignores further
 * calls of Init unless told otherwise, so showing another card needs the anyway flag.
 */
namespace Qel.Client.App;

/// <summary>What a card is good at, what it fears, and who it is.</summary>
public sealed class UnitInfoDialogFeatureInfo : Element
{
    /// <summary>
    /// Icons in each panel; Init passes as many ids to Show.
    /// </summary>
    private const int Cards = 2;

    private readonly Point _good = new(Art.SlipGreen);
    private readonly Point _bad = new(Art.Slip);
    private readonly Label _title = new() { Font = Fonts.Strong };
    private readonly Label _description = new() { Font = Fonts.Body, Wraps = true };
    /// <summary>
    /// Set only after a card was found and shown, so a call with an unknown id leaves the next one
    /// free to fill the element.
    /// </summary>
    private bool _isInit;

    public UnitInfoDialogFeatureInfo() => Layout = new Column
    {
        Gap = 8, Align = Align.Stretch,
        Children =
        [
            _good, _bad,
            new Column { Padding = new Border(16, 4), Gap = 2, Align = Align.Stretch, Children = [_title, _description] },
        ],
    };

    /// <param name="id">The card.</param>
    /// <param name="anyway">Also where a card shows already.</param>
    public void Init(long id, bool anyway = false)
    {
        // An unknown card changes nothing, even with anyway: the texts and icons of the card
        // before stay.
        if ((_isInit && !anyway) || MasterdataManager.Get<MstCardRecord>(id) is not { } card)
            return;

        _good.Show(
            card.GoodPointTitleText, card.GoodPointText, (FeatureInfoIcon.Type)card.StrongIcon,
            card.StrongCast1Id, card.StrongCast2Id);
        _bad.Show(
            card.WeekPointTitleText, card.WeekPointText, (FeatureInfoIcon.Type)card.WeakPointIcon,
            card.WeakPointCast1Id, card.WeakPointCast2Id);
        (_title.Text, _description.Text) = (card.FlavorTitleText ?? "", card.FlavorText ?? "");
        _isInit = true;
    }

    public void SetStrongIconActive(int index, bool enable) => _good.SetIconActive(index, enable);

    public void SetWeakIconActive(int index, bool enable) => _bad.SetIconActive(index, enable);

    /// <summary>A text with the cards that it is about.</summary>
    private sealed class Point : Row
    {
        private readonly Label _title = new() { Font = Fonts.Strong };
        private readonly Label _description = new()
        {
            Font = Fonts.Body, Fit = (15, 21), Height = 62, Alignment = Anchor.UpperLeft, Wraps = true,
        };
        private readonly FeatureInfoIcon[] _icons = [.. Enumerable.Range(0, Cards).Select(_ => new FeatureInfoIcon())];

        public Point(Sprite back)
        {
            Back = back;
            Padding = new Border(16, 8);
            Gap = 16;
            Align = Align.Center;
            Children =
            [
                new Column { Grow = 1, Gap = 2, Align = Align.Stretch, Children = [_title, _description] },
                new Row { Gap = 4, Children = _icons },
            ];
        }

        public void Show(string? title, string? description, FeatureInfoIcon.Type type, params int[] cards)
        {
            (_title.Text, _description.Text) = (title ?? "", description ?? "");
            // Zip stops at the shorter side, so ids beyond the number of icons would be dropped,
            // and icons beyond the ids would keep their state.
            foreach (var (icon, id) in _icons.Zip(cards))
            {
                // Hidden first, because Setup shows the icon only when its picture arrives.
                // Without a valid card it stays hidden instead of showing the one from before.
                icon.IsShown = false;
                if (MasterdataManager.Get<MstCardRecord>(id) is { Id: not 0 } card)
                    icon.Setup(card, type);
            }
        }

        public void SetIconActive(int index, bool enable)
        {
            // An index outside 0 to 1 is ignored.
            if (index >= 0 && index < _icons.Length)
                _icons[index].IsShown = enable;
        }
    }
}
