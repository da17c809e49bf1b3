namespace Qel.Client.App;

/// <summary>The computer's side in a raid. What the raid is about stands beside his figure.</summary>
public sealed class MatchingRaid : QelElement
{
    private readonly MatchingUser _user = new(Art.ClothRed, isOpponent: true);

    public MatchingRaid()
    {
        var (emblem, icon) = (new Image { Width = 92, Height = 92, Enabled = false }, new Image { Width = 40, Height = 40, Enabled = false });
        var rule = new Label { Font = Fonts.Tag };
        var message = new PlainLabel { Font = Fonts.Strong, Width = 250, Height = 60, Fit = (15, 21), Wraps = true, Alignment = Anchor.MiddleCenter };
        Layout = _user;
        Add(new Column
        {
            Anchor = Anchor.UpperRight, IsOutsideLayout = true, Gap = 4, Align = Align.Center,
            Children = [emblem, new Row { Back = Art.NightTag, Height = 48, Padding = new Border(10, 2, 16, 4), Gap = 6, Align = Align.Center, Children = [icon, rule] }],
        });
        Add(new Image(Art.Balloon) { Anchor = Anchor.UpperLeft, X = -60, Y = 30, Width = 290, Height = 88, IsOutsideLayout = true, Children = [message] });
        DataView = new() { Name = _user.DataView.Name, Message = message, DifficultyIcon = emblem, BattleRule = new(rule, icon) };
    }

    public RaidUserDataViewController DataView { get; }

    public Animator Animator => _user.Animator;

    /// <summary>Shows him as he looks among players, and what only raids have.</summary>
    public void Show(long raidDetailsId)
    {
        if (MasterdataManager.Get<MstSubjugationDetailsRecord>(raidDetailsId) is { } details && MasterdataManager.Get<MstSubjugationComRecord>(details.ComId) is { } opponent)
            _user.Show(new UserData { DisplayData = new() { UserId = opponent.Id, IconId = opponent.ComProfileiconId, Level = opponent.ComPlayerLv, LeagueId = opponent.ComLeagueId } });
        DataView.Init(raidDetailsId);
    }

    public void ShowSearch() => _user.ShowSearch();
}
