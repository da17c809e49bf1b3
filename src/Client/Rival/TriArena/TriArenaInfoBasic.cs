/*
 * Lays out a scrolling page about an event, with the map and the period on the left, and three
 * fixed steps and up to two special rules on the right. The constructor builds everything once,
 * and Init fills in what differs from event to event, so one element can serve several events in
 * turn. Each special rule decides by its id whether it shows at all.
 */
namespace Qel.Client.App;

/// <summary>How long an event lasts, where it is fought, and what is special about its battles.</summary>
public sealed class TriArenaInfoBasic : QelElement
{
    private readonly ScrollView _scrollRect;
    private readonly Label _periodText = new() { Font = Fonts.Head };
    /// <summary>
    /// Selection is off and Init passes no callback, so the map is there only to be looked at.
    /// </summary>
    private readonly CommonMapIcon _mapIcon = new() { EnableSelect = false };
    /// <summary>
    /// Both rows always exist in the column; the first takes the main rule and the second the other
    /// one.
    /// </summary>
    private readonly SpecialRule[] _specialRules = [new(), new()];

    public TriArenaInfoBasic()
    {
        _scrollRect = new ScrollView
        {
            Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar(),
            Content = new Row
            {
                Gap = 32, Padding = new Border(24, 16), Align = Align.Start,
                Children =
                [
                    new Column
                    {
                        Gap = 8, Align = Align.Center,
                        Children =
                        [
                            _mapIcon,
                            new Row
                            {
                                Gap = 8, Align = Align.Center,
                                Children = [new Image(Art.IconClock) { Width = 34, Height = 34 }, _periodText],
                            },
                        ],
                    },
                    new Column
                    {
                        Gap = 16, Align = Align.Stretch, Width = 600,
                        Children =
                        [
                            Step(Art.IconRival, "毎日 3回 つづけて 勝とう！"),
                            Step(Art.IconChest, "勝つたびに その日の 宝箱が ひらきます。"),
                            Step(Art.IconAgain, "すぎた日も クリスタルで もう一度 ちょうせん できます。"),
                            .. _specialRules,
                        ],
                    },
                ],
            },
        };
        Layout = _scrollRect;
    }

    /// <param name="period">In days.</param>
    /// <param name="stageId">The map of all battles.</param>
    /// <param name="mainRuleIconId">0 for none, as with the next one.</param>
    /// <param name="subRuleIconId">What else is special.</param>
    public void Init(int period, long stageId, long mainRuleIconId, long subRuleIconId)
    {
        // Set on each call, so that a place scrolled to earlier does not carry over to the next
        // showing.
        _scrollRect.VerticalPosition = 1;
        _periodText.Text = Message.Get(MstMessageEnum.RivalDialogInfoArenaPeriod, period);
        _mapIcon.SetIcon(stageId, isRandom: false, selectCallback: null);
        // Each row judges its own id, so a main rule of 0 beside a valid second one leaves just
        // the second row visible.
        _specialRules[0].Show(mainRuleIconId);
        _specialRules[1].Show(subRuleIconId);
    }

    /// <summary>
    /// Icon, gap and text take 48 + 16 + 520 = 584 units, which fits the column's width of 600.
    /// Longer texts wrap instead of widening the row.
    /// </summary>
    private static Row Step(Sprite icon, string text) => new()
    {
        Gap = 16, Align = Align.Center,
        Children = [new Image(icon) { Width = 48, Height = 48 }, new Words(text) { Font = Fonts.Body, Width = 520, Wraps = true }],
    };

    /// <summary>A rule with what it means.</summary>
    private sealed class SpecialRule : Row
    {
        private readonly RivalRuleButton _ruleIcon = new();
        private readonly Label _ruleText = new() { Font = Fonts.Body, Width = 470, Wraps = true };

        public SpecialRule()
        {
            Back = Art.Hollow;
            Padding = new Border(16, 12);
            Gap = 16;
            Align = Align.Center;
            Children = [_ruleIcon, _ruleText];
        }

        /// <summary>
        /// Can be called again with another id, as visibility is set anew each time and a row
        /// hidden before comes back.
        /// </summary>
        public void Show(long rule)
        {
            IsShown = rule > 0;
            _ruleIcon.SetRule(rule);
            // An id of 0 has hidden the row already, so it needs no text. Otherwise the title
            // stands on the first line and the explanation below it.
            if (MasterdataManager.Get<MstRivalRuleIconRecord>(rule) is { } row)
                _ruleText.Text = row.TitleMessage + "\n" + row.DetailMessage;
        }
    }
}
