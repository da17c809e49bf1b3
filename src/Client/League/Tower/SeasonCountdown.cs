/*
 * Shows the time left until a season's end, computed anew at every update from the server's time.
 * Show stores the season and sets the visibility, and OnUpdate then switches between the number
 * with its unit and the closing words.
 */
namespace Qel.Client.App;

/// <summary>Says how long the season still runs. Its last minutes pulse.</summary>
public sealed class SeasonCountdown : Row
{
    private const int EndSoonMinutes = 11;

    private readonly Label _timeAfter = new() { Font = Fonts.Tiny };
    private readonly Label _timeNum = new() { Font = Fonts.Tag };
    private readonly Label _timeUnit = new() { Font = Fonts.Tiny };
    private readonly Words _timeEndSoon = new("もうすぐ シーズン終了！") { Font = Fonts.Tiny };
    private MstLeagueSeasonBaseRecord? _season;

    public SeasonCountdown()
    {
        Height = 32;
        Back = Art.NightTag;
        Padding = new Border(12, 3, 12, 5);
        Gap = 4;
        Align = Align.Center;
        IsShown = false;
        Children = [_timeAfter, _timeNum, _timeUnit, _timeEndSoon];
    }

    /// <summary>Without a season nothing shows.</summary>
    public void Show(MstLeagueSeasonBaseRecord? season)
    {
        (_season, IsShown) = (season, season is not null);
        _timeAfter.Text = Message.Get(MstMessageEnum.TeamTopTrophyWithinTime);
    }

    protected override void OnUpdate()
    {
        if (_season is null)
            return;

        var left = _season.End.InUtc() - TimeUtil.ServerTime;
        // Also true once the end has passed, as the time left is then negative, so the closing
        // words stay.
        var endsSoon = left.TotalMinutes <= EndSoonMinutes;
        _timeEndSoon.IsShown = endsSoon;
        _timeAfter.IsShown = _timeNum.IsShown = _timeUnit.IsShown = !endsSoon;
        var time = AppTimeUtil.GetTimeTextList((long)left.TotalSeconds);
        (_timeNum.Text, _timeUnit.Text) = (time[0], time[1]);
        _timeNum.Color = left.TotalDays < 2 ? Inks.Berry : Color.White;
        // The cosine goes round once a second: the share of berry is 1 at a full second, 0 at the
        // half, and 1 again at the next.
        _timeEndSoon.Color = Color.White.Mix(Inks.Berry, (1 + MathF.Cos(MathF.Tau * (float)(Time.Now % 1))) / 2);
    }
}
