using System.Globalization;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>A member with his place among all, and the points that he has brought the team.</summary>
public sealed class TeamMissionMemberItem : QelElement
{
    private readonly Image _ownRank = new(Art.SlipChosen) { Stretch = 0, IsShown = false };
    private readonly RankingRank _rank = new();
    private readonly Image _icon = new() { Width = 64, Height = 64 };
    private readonly PlainLabel _name = new() { Font = Fonts.Strong, Grow = 1, Height = 40, Fit = (15, 25), Alignment = Anchor.MiddleLeft };
    private readonly Label _score = new() { Font = Fonts.Head, Width = 110, Fit = (15, 28), Alignment = Anchor.MiddleRight };

    public TeamMissionMemberItem()
    {
        Height = 96;
        Children =
        [
            new Image(Art.Slip) { Stretch = 0 }, _ownRank,
            new Row
            {
                Stretch = new Border(18, 6, 28, 8), Gap = 16, Align = Align.Center,
                Children = [_rank, _icon, _name, new Image(Art.IconCrown) { Width = 44, Height = 44 }, _score],
            },
        ];
    }

    /// <param name="myUserId">His own row stands out.</param>
    /// <param name="data">Without it nothing changes.</param>
    /// <param name="order">What he has brought.</param>
    /// <param name="rank">His place.</param>
    public void Initialize(long myUserId, DisplayData? data, RecordOrder order, int rank)
    {
        if (data is null)
            return;

        _ownRank.IsShown = data.UserId == myUserId;
        _rank.Initialize(rank);
        _name.Text = data.UserName ?? "";
        _score.Text = order.Score.ToString(CultureInfo.InvariantCulture);
        TeamUtility.SetUserIcon(_icon, data);
    }
}
