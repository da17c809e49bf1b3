/*
 * Draws a league as two stacked images, a base picked by its stadium and an emblem tinted in its
 * colour, each filled through the image's Reveal once the sprite is asked for by name.
 */
namespace Qel.Client.App;

/// <summary>The emblem of a league in its colour, on the base of its stadium.</summary>
public sealed class LeagueEmblem : QelElement
{
    private static readonly string?[] _bases =
        ["Emblem_LeagueRankD_Base", "Emblem_LeagueRankD_Base", "Emblem_LeagueRankC_Base", "Emblem_LeagueRankB_Base", "Emblem_LeagueRankA_Base"];

    private readonly Image _base = new() { Stretch = 0, IsTarget = false, Enabled = false };
    private readonly Image _emblem = new() { Stretch = 0, IsTarget = false, Enabled = false };

    public LeagueEmblem(float size)
    {
        (Width, Height) = (size, size);
        Children = [_base, _emblem];
    }

    /// <summary>Who plays in no league of this season has none.</summary>
    public void Show(long leagueId)
    {
        var league = DataManager.GetMstLeagueRecord(leagueId);
        IsShown = league is not null;
        if (league is not null)
            Show(league);
    }

    /// <summary>
    /// Leaves IsShown alone, so only the overload with an id hides or shows the emblem.
    /// </summary>
    public void Show(MstLeagueRecord league)
    {
        // Stadium ids 0 and 1 share a base; an id outside 0 to 4 gives null, and the base image
        // stays as it was.
        if (_bases.ElementAtOrDefault((int)league.StadiumId) is { } name)
            SpriteManager.GetSprite("2D/Emblem/" + name, _base.Reveal);
        if (MasterdataManager.Get<MstLeagueIdRecord>(league.LeagueId) is not { } look)
            return;

        _emblem.Color = Color.Parse(look.Color) ?? Color.White;
        SpriteManager.GetSprite("2D/Emblem/" + look.Emblem, _emblem.Reveal);
    }
}
