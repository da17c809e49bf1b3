/*
 * Shows a league as a centred column: the heading that the caller passes in, an emblem of two
 * stacked images, a name and the points. The constructor builds the column once; Show then fills
 * the same elements from the master data and can be called again for another league.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A league that a player has reached, with its emblem and his points.</summary>
internal sealed class ProfileLeague : Element
{
    public const float Size = 152;
    public const float Gap = 16;

    private readonly Image _base = new() { Stretch = 14, Enabled = false };
    private readonly Image _icon = new() { Stretch = 14, PreserveAspect = true, Enabled = false };
    private readonly Label _value = new()
    {
        Font = Fonts.Strong, Width = 200, Height = 34, Fit = (15, 25), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _point = new() { Font = Fonts.Head, Height = 36 };

    public ProfileLeague(Image heading)
    {
        Layout = new Column
        {
            Gap = Gap, Align = Align.Center,
            Children = [heading, new Panel { Width = Size, Height = Size, Children = [_base, _icon] }, _value, _point],
        };
    }

    public void Show(long leagueId, long points)
    {
        var league = MasterdataManager.Get<MstLeagueIdRecord>(leagueId);
        // Without a record the null name joins as nothing, so the league word stands alone.
        _value.Text = league?.GetName() + Message.Get(MstMessageEnum.League);
        // The invariant culture keeps the number independent of the device's language: 1500 gives
        // "1500pt".
        _point.Text = string.Create(CultureInfo.InvariantCulture, $"{points}pt");
        LeagueDialogRankDown.SetLeagueEmblemBase(_base, DataManager.GetMstLeagueRecord(leagueId));
        LeagueDialogRankDown.SetLeagueEmblem(_icon, league);
    }
}
