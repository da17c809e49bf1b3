namespace Qel.Client.App;

/// <summary>The emblem of a league in its colour, on the base of its stadium.</summary>
public sealed class LeagueEmblem : QelElement
{
    private readonly Image _base = new() { Stretch = 0, Enabled = false };
    private readonly Image _emblem = new() { Stretch = 0, Enabled = false };

    public LeagueEmblem(float size)
    {
        (Width, Height) = (size, size);
        Children = [_base, _emblem];
    }

    public void Show(MstLeagueRecord? league)
    {
        LeagueDialogRankDown.SetLeagueEmblemBase(_base, league);
        LeagueDialogRankDown.SetLeagueEmblem(_emblem, league?.GetLeagueId());
    }
}
