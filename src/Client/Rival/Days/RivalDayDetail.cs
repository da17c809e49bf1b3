namespace Qel.Client.App;

/// <summary>Tells beside a day's button where it is fought and what is special about it.</summary>
internal sealed class RivalDayDetail : Canvas
{
    private const float Below = -8;
    private const float AboveFooter = FooterManager.Height + 8;

    private readonly Action _close;
    private readonly CommonMapIcon _map = new() { EnableSelect = false, ShowsName = false };
    private readonly Label _mapName = new()
    {
        Font = Fonts.Strong, Width = 240, Height = 28, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label[] _rules = [MakeRule(), MakeRule()];

    /// <param name="close">A press anywhere else.</param>
    public RivalDayDetail(Action close)
    {
        (_close, Width) = (close, 296);
        Add(new OvButton(close) { Width = 4000, Height = 4000, IsOutsideLayout = true, Se = OvButton.SeType.None, With = [new HitArea()] });
        Layout = new Column
        {
            Back = Art.Balloon, Padding = new Border(24, 20, 24, 24), Gap = 8, Align = Align.Center,
            Children = [_map, _mapName, .. _rules],
        };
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

    protected override void OnEnabled() => BackKey.Enter(this);

    protected override void OnDisabled() => BackKey.Leave(this);

    protected override void OnUpdate()
    {
        if (BackKey.Push(this))
            _close();
        Y = MathF.Max(Below, FindLowest());
    }

    /// <summary>Late days stand so low that the footer would cover what is said about them.</summary>
    private float FindLowest()
    {
        var day = SceneObject.Parent!; // it hangs on a day's button
        var page = day.GetAbove<Canvas>()!; // which stands on the page's canvas
        return AboveFooter + Height - page.Height / 2 - page.Rect.ToLocal(day.Transform.Position).Y;
    }

    private static Label MakeRule() =>
        new() { Font = Fonts.Body with { Size = 19 }, Width = 244, Wraps = true, Alignment = Anchor.MiddleCenter };
}
