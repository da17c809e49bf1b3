/*
 * Draws one row of a ranking, in a low form for the running season and a high one with a deck for
 * past seasons. The constructor fixes the form and hands the labels and pictures to a
 * UserDataViewController, which fills them from the player's data. Init can be called again and
 * again as the lists reuse their rows; it sets place, score, wins, colours and deck anew. A tap
 * opens the profile of the player set last.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A player's place, score and wins. Those of past seasons also show the deck that brought them there.</summary>
public sealed class RankingContents : QelElement
{
    private static readonly Color _myOrderColor = Inks.Cloth;

    private readonly Image _outline = new(Art.Slip) { Stretch = 0, IsTarget = true };
    private readonly PlaceNumber _order = new();
    /// <summary>
    /// As wide as PlaceNumber, whose place it takes for unranked players, so the columns after it
    /// stay in line.
    /// </summary>
    private readonly Label _outOfRank = new(Message.Get(MstMessageEnum.Unranked))
    {
        Width = 90, Font = Fonts.Caption, Fit = (15, 20), Alignment = Anchor.MiddleCenter,
    };
    private readonly Image _face = new() { Width = 64, Height = 64 };
    private readonly PlainLabel _name = new() { Font = Fonts.Strong, Height = 34, Fit = (15, 25) };
    private readonly Label _level = new() { Font = Fonts.Caption };
    private readonly TeamTag _team = new(Fonts.Caption, 26) { Grow = 1 };
    private readonly Image _emblem = new() { Width = 60, Height = 60, PreserveAspect = true, Enabled = false };
    private readonly Label _score = MakeNumber();
    private readonly Label _winCnt = MakeNumber();
    private readonly RankingDeck _unitRoot = new();
    private readonly Panel _title = new() { Width = 176, Height = 38 };
    private readonly UserDataViewController _user;
    /// <summary>
    /// Set by Init and read at the time of the tap, so a reused row opens the profile of its
    /// present player.
    /// </summary>
    private long _userId;

    /// <param name="hasDeck">For players of past seasons, of whom level and league aren't known.</param>
    public RankingContents(bool hasDeck)
    {
        // The extra height makes room for the deck below the line of 80.
        Height = hasDeck ? 188 : 96;
        // The controller gets the controls themselves, so a single SetUserData in Init fills them
        // together.
        _user = new UserDataViewController
        {
            Name = _name, Rank = _level, Icon = _face, LeagueRank = _emblem, Team = _team.Label,
            TeamIcon = _team.Emblem, TeamRoot = _team, AchieveRoot = _title,
        };
        (_emblem.IsShown, _unitRoot.IsShown) = (!hasDeck, hasDeck);
        var level = new Row
        {
            Gap = 4, IsShown = !hasDeck, Align = Align.Center,
            Children = [new Label("Lv") { Font = Fonts.Caption }, _level],
        };
        // The last child is a button stretched over the whole row, which makes the row itself the
        // way to the profile.
        Children =
        [
            _outline,
            new Column
            {
                Stretch = new Border(18, 8, 24, 6), Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        Height = 80, Gap = 8, Align = Align.Center,
                        Children =
                        [
                            _order, _outOfRank, _face,
                            new Column
                            {
                                Grow = 1, Align = Align.Stretch, Pack = Align.Center,
                                Children = [_name, new Row { Gap = 16, Align = Align.Center, Children = [level, _team] }],
                            },
                            _title, _emblem, MakeSign(Art.IconRival), _winCnt, MakeSign(Art.IconCrown), _score,
                        ],
                    },
                    _unitRoot,
                ],
            },
            new OvButton(ShowProfile) { Stretch = 0, With = [new HitArea()] },
        ];
    }

    /// <param name="data">Without its parts nothing changes.</param>
    /// <param name="isOld">Of a past season.</param>
    public void Init(RankingData data, bool isOld = false)
    {
        // Both the order and the player are needed. If either is missing, the row keeps what it
        // showed before.
        if (data is not { RankingOrder: { } order, Info: { } player })
            return;

        _userId = player.UserId;
        _user.SetUserData(new UserData { DisplayData = player }, checkIsChange: false);
        ShowOwner(UserDataSingleton.Instance.userData.UserId == player.UserId, order.Order);
        ShowOrder(order.Order);
        _score.Text = order.Score.ToString(CultureInfo.InvariantCulture);
        // The two kinds of season keep their wins in different fields: past ones in WinCnt, the
        // running one in LeagueRankingDispWinCnt.
        _winCnt.Text = (isOld ? player.WinCnt : player.LeagueRankingDispWinCnt).ToString(CultureInfo.InvariantCulture);
        // Set on each call, because a reused row may still show the deck of another player.
        _unitRoot.IsShown = data.RankerData?.LastDeckData is not null;
        if (data.RankerData?.LastDeckData is { } deck)
            _unitRoot.Show(deck);
    }

    private void ShowProfile() => HomeDialogManager.Instance.ShowUserInfoDialog(_userId);

    private static Label MakeNumber() => new() { Font = Fonts.Strong, Width = 66, Fit = (15, 23) };

    private static Image MakeSign(Sprite icon) => new(icon) { Width = 34, Height = 34 };

    /// <summary>
    /// Marks the player's own row by the colour of the name and by the outline. On places 1 to 3 it
    /// gets HollowChosen, from 4 on SlipChosen; rows of others have the plain slip.
    /// </summary>
    private void ShowOwner(bool isMine, long order)
    {
        _user.SetUserNameColor(isMine ? _myOrderColor : Inks.Ink);
        _outline.Sprite = !isMine ? Art.Slip : order <= 3 ? Art.HollowChosen : Art.SlipChosen;
    }

    /// <summary>
    /// Shows either the number or the unranked label, never both. Place 9999 still has its number,
    /// 10000 doesn't.
    /// </summary>
    private void ShowOrder(long order)
    {
        var isRanked = order < OptionDialogRanking.OutOfRankingValue;
        (_order.IsShown, _outOfRank.IsShown) = (isRanked, !isRanked);
        // Styles index the medals and fonts of PlaceNumber: place 2 gives 1, place 7 gives 3,
        // place 11 gives 4. Anything below 1 is held at 0, as a negative index would throw.
        if (isRanked)
            _order.Show(order, order switch { < 1 => 0, <= 3 => (int)order - 1, <= 10 => 3, _ => 4 });
    }
}
