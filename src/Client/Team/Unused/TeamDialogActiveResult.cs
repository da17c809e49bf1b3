/*
 * Lays a team's trophies out on two shelves, newest first. Initialize drops null entries, keeps at
 * most twelve and gives each trophy an item of its own; it only adds, so it is meant for one call
 * per dialog.
 */
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>What a team has won in all seasons, the latest first.</summary>
public sealed class TeamDialogActiveResult : DialogContents
{
    private const int PerGrid = 6;

    private readonly Row[] _grids = [MakeShelf(), MakeShelf()];

    public TeamDialogActiveResult() =>
        Layout = new Column { Padding = WindowLook.Page, Gap = 16, Align = Align.Stretch, Width = 960, Children = _grids };

    public void Initialize(List<TrophyHistoryData?> trophyHistories)
    {
        var latest = trophyHistories.OfType<TrophyHistoryData>()
            .OrderByDescending(trophy => trophy.AchievedTime)
            .Take(PerGrid * _grids.Length);
        // Places 0 to 5 go to shelf 0, and 6 to 11 to shelf 1. Take keeps the index inside the
        // array.
        foreach (var (place, trophy) in latest.Index())
            _grids[place / PerGrid].Add(new TeamProfileTrophyItem()).Initialize(trophy.RankId, trophy.AchievedTime);
    }

    private static Row MakeShelf() =>
        new() { Back = Art.Hollow, Height = 220, Padding = new Border(20, 12), Gap = 16, Align = Align.Center };
}
