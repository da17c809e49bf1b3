/*
 * Shows a trophy's picture above its date, both filled in by Initialize.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A trophy that a team has won, and when.</summary>
public sealed class TeamProfileTrophyItem : QelElement
{
    private readonly Image _image = new() { Width = 130, Height = 130, PreserveAspect = true, Enabled = false };
    private readonly Label _date = new()
    {
        Font = Fonts.Caption, Width = 130, Height = 26, Fit = (15, 19), Alignment = Anchor.MiddleCenter,
    };

    public TeamProfileTrophyItem() => Layout = new Column { Align = Align.Center, Children = [_image, _date] };

    public void Initialize(long rankId, DateTimeOffset date)
    {
        // The last two digits of the rank, less one, pick the picture: 305 gives 5 - 1 = 4, hence
        // TreasureTrophy04_00.
        SpriteManager.GetTeamTrophy($"TreasureTrophy{rankId % 100 - 1:00}_00", _image.Reveal);
        // The invariant culture keeps the slashes and the calendar the same on each device.
        _date.Text = date.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
    }
}
