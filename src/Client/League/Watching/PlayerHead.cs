namespace Qel.Client.App;

/// <summary>One side of a listed battle: who plays, in which league and place. The visitor's looks towards the home side's.</summary>
internal sealed class PlayerHead : Element
{
    private readonly Label _ranking = new() { Font = Fonts.Caption };
    private readonly Words _outOfRank = new("ランク外") { Font = Fonts.Caption };
    private readonly UserDataViewController _userDataViewController;

    /// <param name="isHome">Stands on the left.</param>
    /// <param name="name">The label or button that tells the name.</param>
    /// <param name="nameText">The label itself.</param>
    /// <param name="more">Stands below.</param>
    public PlayerHead(bool isHome, Element name, PlainLabel nameText, params Element[] more)
    {
        var icon = new Image { Width = 56, Height = 56 };
        var emblem = new Image { Width = 32, Height = 32, Enabled = false };
        var level = new Label { Font = Fonts.Strong };
        _userDataViewController = new() { Name = nameText, Icon = icon, LeagueRank = emblem, Rank = level };
        var place = new Row
        {
            Gap = 8, Height = 32, Align = Align.Center,
            Children = [emblem, new Label("Lv") { Font = Fonts.Caption }, level, _ranking, _outOfRank],
        };
        Element[] parts =
        [
            icon,
            new Column
            {
                Gap = 2, Grow = 1, Align = isHome ? Align.Start : Align.End, Children = [name, place, .. more],
            },
        ];
        Layout = new Row { Gap = 10, Align = Align.Center, Children = isHome ? parts : [.. parts.Reverse()] };
    }

    public void Show(UserData user, long ranking)
    {
        _userDataViewController.SetUserData(user, false);
        var isRanked = ranking > 0 && ranking < OptionDialogRanking.OutOfRankingValue;
        (_ranking.IsShown, _outOfRank.IsShown) = (isRanked, !isRanked);
        _ranking.Text = Message.GetPlace(ranking);
    }
}
