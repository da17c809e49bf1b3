namespace Qel.Client.App;

/// <summary>Tells beside a day's button where it is fought and what is special about it.</summary>
internal sealed class RivalDayDetail : QelElement
{
    private readonly CommonMapIcon _map = new() { EnableSelect = false };
    private readonly Label _mapName = new() { Font = Fonts.Strong, Width = 240, Height = 28, Fit = (15, 23), Alignment = Anchor.MiddleCenter };
    private readonly Label[] _rules = [MakeRule(), MakeRule()];

    public RivalDayDetail()
    {
        Width = 296;
        Layout = new Column { Back = Art.Balloon, Padding = new Border(24, 20, 24, 24), Gap = 10, Align = Align.Center, Children = [_map, _mapName, .. _rules] };
    }

    public void Show(MstRivalBattlesRuleDaysRecord? day)
    {
        _map.SetIcon(day?.MapId ?? 0, isRandom: day is null, selectCallback: null);
        _mapName.Text = _map.GetStageName();
        foreach (var (label, id) in _rules.Zip(new[] { day?.MainRuleIconId ?? 0, day?.SubRuleIconId ?? 0 }))
        {
            var rule = id == 0 ? null : MasterdataManager.Get<MstRivalRuleIconRecord>(id);
            (label.IsShown, label.Text) = (rule is not null, rule?.DetailMessage?.Replace('\n', ' ') ?? "");
        }
    }

    private static Label MakeRule() => new() { Font = Fonts.Body with { Size = 19 }, Width = 244, Wraps = true, Alignment = Anchor.MiddleCenter };
}
