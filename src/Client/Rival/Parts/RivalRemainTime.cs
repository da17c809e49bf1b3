namespace Qel.Client.App;

/// <summary>A label that counts down to a moment of the season.</summary>
public sealed class RivalRemainTime(RivalTime.Time timeTo) : QelBehaviour
{
    private TextElement? _text;
    private DateTimeOffset _prevRefresh;

    /// <summary>It may change with what the player waits for.</summary>
    public RivalTime.Time TimeTo
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = timeTo;

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        if ((TimeUtil.ServerTime - _prevRefresh).TotalSeconds >= 1)
            Refresh();
    }

    private void Refresh()
    {
        _text = _text.IfAlive() ?? SceneObject.Get<TextElement>();
        if (_text.IsAlive() && RivalManager.Exists)
            _text.Text = RivalUtil.GetTimeSpanString(RivalManager.Instance.GetTime(TimeTo) - TimeUtil.ServerTime);
        _prevRefresh = TimeUtil.ServerTime;
    }
}
