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
    private UIUtil.ImageLoadInfo? _teamIconLoader;
    private UserIconManager.ProfileIconLoadState? _iconLoadState;
    private AchieveIcon? _achieveIcon;

    public PlainLabel? Name { get; init; }

    public TextElement? Rank { get; init; }

    public PlainLabel? Message { get; init; }

    /// <summary>Shown for players who have a team.</summary>
    public Element? TeamRoot { get; init; }

    public PlainLabel? Team { get; init; }

    public Image? TeamIcon { get; init; }

    public Image? Icon { get; init; }

    /// <summary>Takes the plate with the player's title, which is as large as this place.</summary>
    public Element? AchieveRoot { get; init; }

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
            UpdateTeam(display);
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
        UpdateAcheve(player);
        UpdateLeagueRankEmblem(player);
    }

    public void SetUserNameColor(Color color)
    {
        if (Name.IsAlive())
            Name.Color = color;
    }

    /// <summary>A press on the title tells its place, which is always the first here.</summary>
    public void SetAchieveButtonCallback(Action<long> callback)
    {
        if (_achieveIcon.IsAlive())
            _achieveIcon.AttachButton(callback);
    }

    private static void Write(TextElement? label, string? text)
    {
        if (label.IsAlive())
            label.Text = text;
    }

    private void UpdateTeam(DisplayData display)
    {
        Write(Team, display.TeamName);
        if (TeamIcon.IsAlive())
            TeamIcon.IsShown = display.TeamEmblemId > 0;
        _teamIconLoader ??= new();
        _teamIconLoader.Cancel();
        UIUtil.SetEmblemImage(TeamIcon, display.TeamEmblemId, _teamIconLoader);
    }

    private void UpdateUserIcon(UserDataMediator player)
    {
        if (!Icon.IsAlive())
            return;

        _iconLoadState?.Cancel();
        _iconLoadState = UserIconManager.Instance.GetUserIcon(
            new() { UserId = player.UserId, IconId = player.IconId, ImageUrl = player.UploadIconUrl, IsOpponent = IsOpponent }, ShowIcon);
        // Rows show one player after the other.
        Icon.IsShown = _iconLoadState is { IsDone: true, ResultSprite: not null };
    }

    private void ShowIcon(Sprite? picture, string? hash)
    {
        if (!Icon.IsAlive())
            return;

        (Icon.Sprite, Icon.IsShown) = (picture, picture is not null);
        if (hash is not null)
            UserIconManager.Instance.SaveIconCtrlData();
    }

    private void UpdateAcheve(UserDataMediator player)
    {
        if (!AchieveRoot.IsAlive())
            return;

        AchieveRoot.IsShown = player.TitleId > 0;
        if (player.TitleId < 1)
            return;

        if (!_achieveIcon.IsAlive())
            _achieveIcon = AchieveRoot.Add(new AchieveIcon { Width = AchieveRoot.Width, Height = AchieveRoot.Height });
        _achieveIcon.Init(0, player.TitleId, acquired: true, player.TitleCount);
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
