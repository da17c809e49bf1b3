using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// Shows a player wherever a screen has places for it: name, level, picture, team, league. A screen leaves out what it
/// doesn't show.
/// </summary>
public sealed class UserDataViewController
{
    private UserDataMediator? _userDataMadiator;
    private LoadState<object>? _emblemLoader;

    public PlainLabel? Name { get; init; }

    public TextElement? Rank { get; init; }

    public PlainLabel? Message { get; init; }

    /// <summary>Shown for players who have a team.</summary>
    public Element? TeamRoot { get; init; }

    public PlainLabel? Team { get; init; }

    public Image? Icon { get; init; }

    public Image? LeagueRank { get; init; }

    /// <summary>He wears red.</summary>
    public bool IsOpponent { get; set; }

    /// <summary>Shows a player, and with each update what has become of him.</summary>
    public void SetUserData(UserDataMediator player)
    {
        _userDataMadiator = player;
        UpdateData();
    }

    /// <summary>With the check it stays with the player that it shows.</summary>
    public void SetUserData(UserData user, bool checkIsChange)
    {
        var display = user.DisplayData ?? new();
        if (checkIsChange && _userDataMadiator is not null && _userDataMadiator.UserId != display.UserId)
            return;

        if (TeamRoot.IsAlive())
            TeamRoot.IsShown = display.TeamId > 0;
        if (display.TeamId > 0)
            Write(Team, display.TeamName);
        SetUserData(new UserDataMediator(user));
    }

    /// <summary>Shows the player anew, but for his team.</summary>
    public void UpdateData()
    {
        if (_userDataMadiator is not { } player)
            return;

        Write(Name, player.UserName);
        Write(Rank, player.Level.ToString(CultureInfo.InvariantCulture));
        Write(Message, player.Message);
        UpdateUserIcon(player);
        UpdateLeagueRankEmblem(player);
    }

    public void SetUserNameColor(Color color)
    {
        if (Name.IsAlive())
            Name.Color = color;
    }

    private static void Write(TextElement? label, string? text)
    {
        if (label.IsAlive())
            label.Text = text;
    }

    private void UpdateUserIcon(UserDataMediator player)
    {
        if (!Icon.IsAlive())
            return;

        // It is small and shown at once, also while a scene change drops what still loads.
        var image = UserIconManager.ImageOf(player.IconId, IsOpponent);
        Icon.Sprite = image is null ? null : Assets.Find<Sprite>("2D/PrfIcon/" + image);
        Icon.IsShown = Icon.Sprite is not null;
    }

    private void UpdateLeagueRankEmblem(UserDataMediator player)
    {
        if (!LeagueRank.IsAlive() || MasterdataManager.Get<MstLeagueIdRecord>(player.LeagueId) is not { } league)
            return;

        LeagueRank.Color = Color.Parse(league.Color) ?? Color.White;
        _emblemLoader?.Cancel();
        _emblemLoader = SpriteManager.GetSprite(league.GetEmblemPath(LeagueRank.Rect.Size.X), LeagueRank.Reveal);
    }
}
