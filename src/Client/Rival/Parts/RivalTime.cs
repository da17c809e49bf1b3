/*
 * Writes a moment of the season, turned into local time, into the text on its own object. It does
 * so on being enabled and again whenever more than five seconds of server time have passed, so a
 * moment that changes in RivalManager is picked up without a call.
 */
namespace Qel.Client.App;

/// <summary>A label that says when something of the season is, by the player's clock.</summary>
public sealed class RivalTime(RivalTime.Time time, RivalTime.Format format) : QelBehaviour
{
    private const double RefreshSeconds = 5;

    private readonly Time _time = time;
    private readonly Format _format = format;
    private TextElement? _text;
    private DateTimeOffset _prevRefresh;

    /// <summary>What one can ask for.</summary>
    public enum Time
    {
        CheckEnd,
        ArenaStart,
        ArenaEnd,
        NextCheckStart,
        NextArenaStart,
        BattleOpen,
        BattleClose,
        RankingArenaStart,
        RankingArenaEnd,
    }

    public enum Format
    {
        Date,
        DateAndHour,
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        if ((TimeUtil.ServerTime - _prevRefresh).TotalSeconds > RefreshSeconds)
            Refresh();
    }

    private void Refresh()
    {
        // The text is looked up again only if the one found before is gone.
        _text = _text.IfAlive() ?? SceneObject.Get<TextElement>();
        if (_text.IsAlive() && RivalManager.Exists)
            _text.Text = RivalUtil.GetDateTimeString(RivalManager.Instance.GetTime(_time).ToLocalTime(), _format == Format.DateAndHour);
        // Set even if nothing could be written. A missing text or RivalManager is then tried again
        // after the interval and not in each frame.
        _prevRefresh = TimeUtil.ServerTime;
    }
}
