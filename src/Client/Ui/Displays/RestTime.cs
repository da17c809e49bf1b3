using System.Globalization;

namespace Qel.Client.App;

/// <summary>A label that says how much time is left, by the server's clock.</summary>
public sealed class RestTime : Label
{
    private DateTimeOffset _limitDate;
    private float _timer;
    private string _formatText = "";

    /// <param name="limitDate">Until then.</param>
    /// <param name="formatText">The time takes the place of its "{0}"; without a text it stands alone.</param>
    public void StartCountDown(DateTimeOffset limitDate, string formatText)
    {
        (_limitDate, _formatText) = (limitDate, formatText);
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

    private void Refresh()
    {
        var seconds = (long)(_limitDate - TimeUtil.ServerTime).TotalSeconds;
        var time = string.Concat(AppTimeUtil.GetTimeTextList(seconds));
        Text = _formatText.Length == 0 ? time : string.Format(CultureInfo.InvariantCulture, _formatText, time);
    }
}
