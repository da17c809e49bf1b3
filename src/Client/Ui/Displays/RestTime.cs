using System.Globalization;

namespace Qel.Client.App;

/// <summary>A label that says how much time is left, by the server's clock.</summary>
public sealed class RestTime : Label
{
    private DateTimeOffset _limitDate;
    private float _timer;
    private Func<TimeSpan, string> _write = static _ => ""; // nobody has said until when

    /// <param name="limitDate">Until then.</param>
    /// <param name="formatText">The time takes the place of its "{0}"; without a text it stands alone.</param>
    public void StartCountDown(DateTimeOffset limitDate, string formatText) => StartCountDown(limitDate, formatText.Length == 0
        ? AppTimeUtil.CreateTimeMessage
        : rest => string.Format(CultureInfo.InvariantCulture, formatText, AppTimeUtil.CreateTimeMessage(rest)));

    /// <param name="limitDate">Until then.</param>
    /// <param name="write">Puts it into words.</param>
    public void StartCountDown(DateTimeOffset limitDate, Func<TimeSpan, string> write)
    {
        (_limitDate, _write) = (limitDate, write);
        Refresh();
    }

    protected override void OnUpdate()
    {
        _timer -= Time.Delta;
        if (_timer > 0)
            return;

        _timer = 1;
        Refresh();
    }

    private void Refresh() => Text = _write(_limitDate - TimeUtil.ServerTime);
}
