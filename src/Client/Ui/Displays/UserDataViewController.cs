using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// Shows a player wherever a screen has places for it: name, level, picture, team, league. A screen leaves out what it
/// doesn't show.
/// </summary>
public sealed class UserDataViewController
{
    private UserData? _user;
    private LoadState<object>? _emblemLoader;

    public PlainLabel? Name { get; init; }

    public TextElement? Rank { get; init; }

    public PlainLabel? Message { get; init; }

    /// <summary>Shown for players who have a team.</summary>
    public Element? TeamRoot { get; init; }

    public PlainLabel? Team { get; init; }

    public Image? Icon { get; init; }

    public Image? LeagueRank { get; init; }

    /// <summary>With the check it stays with the player that it shows.</summary>
    public void SetUserData(UserData user, bool checkIsChange)
    {
        var display = user.DisplayData ?? new();
        if (checkIsChange && _user is not null && _user.DisplayData?.UserId != display.UserId)
            return;

        _user = user;
        Write(Name, display.UserName);
        Write(Rank, display.Level.ToString(CultureInfo.InvariantCulture));
        Write(Message, display.Message);
        if (TeamRoot.IsAlive())
            TeamRoot.IsShown = display.TeamId > 0;
        if (display.TeamId > 0)
            Write(Team, display.TeamName);
        UpdateUserIcon(display);
        UpdateLeagueRankEmblem(display);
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

    private void UpdateUserIcon(DisplayData display)
    {
        if (!Icon.IsAlive())
            return;

        // It is small and shown at once, also while a scene change drops what still loads.
        var image = UserIconManager.ImageOf(display.IconId);
        Icon.Sprite = image is null ? null : Assets.Find<Sprite>("2D/PrfIcon/" + image);
        Icon.IsShown = Icon.Sprite is not null;
    }

    private void UpdateLeagueRankEmblem(DisplayData display)
    {
        if (!LeagueRank.IsAlive() || MasterdataManager.Get<MstLeagueIdRecord>(display.LeagueId) is not { } league)
            return;

        LeagueRank.Color = Color.Parse(league.Color) ?? Color.White;
        _emblemLoader?.Cancel();
        _emblemLoader = SpriteManager.GetSprite(league.GetEmblemPath(LeagueRank.Rect.Size.X), LeagueRank.Reveal);
    }
}
