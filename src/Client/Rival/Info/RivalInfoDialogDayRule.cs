using System.Globalization;

namespace Qel.Client.App;

/// <summary>A day of the season: where it is fought, and what is special about it.</summary>
public sealed class RivalInfoDialogDayRule : QelElement
{
    private const float MapScale = 0.62f;

    private readonly RivalRuleButton _ruleButtonMain = new(52);
    private readonly RivalRuleButton _ruleButtonSub = new(52);
    private readonly CommonMapIcon _mapIcon = new() { EnableSelect = false, ShowsName = false };
    private readonly Label _mapName = new()
    {
        Font = Fonts.Caption, Width = 150, Height = 48, Fit = (15, 17), Wraps = true, Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _dayText = new()
    {
        Font = Fonts.Strong, Width = 140, Height = 28, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
    };

    public RivalInfoDialogDayRule()
    {
        (Width, Height) = (168, 284);
        _mapIcon.Transform.LocalScale = new(MapScale);
        Layout = new Column
        {
            Back = Art.Slip, Padding = new Border(8, 12, 8, 14), Gap = 4, Align = Align.Center,
            Children =
            [
                _dayText,
                new Panel { Width = _mapIcon.Width * MapScale, Height = _mapIcon.Height * MapScale, Children = [_mapIcon] },
                _mapName,
                new Row { Height = 54, Gap = 8, Children = [_ruleButtonMain, _ruleButtonSub] },
            ],
        };
    }

    /// <param name="day">Counted from 1.</param>
    /// <param name="battleRule">Isn't shown.</param>
    /// <param name="main">The special rule.</param>
    /// <param name="sub">A second one.</param>
    /// <param name="stageId">The map.</param>
    /// <param name="deckRule">Isn't shown either: its sign is among the rules.</param>
    public void Init(int day, int battleRule, MstRivalRuleIconEnum main, MstRivalRuleIconEnum sub, long stageId, int deckRule)
    {
        _dayText.Text = Words.Of("{0}日目").Replace("{0}", day.ToString(CultureInfo.InvariantCulture));
        _ruleButtonMain.SetRule((long)main);
        _ruleButtonSub.SetRule((long)sub);
        _ruleButtonSub.IsShown = sub != 0;
        _mapIcon.SetIcon(stageId, isRandom: false, selectCallback: null);
        _mapName.Text = _mapIcon.GetStageName();
    }
}
