/*
 * Draws one member as a row: place, face, position, name and title, and below these one of two
 * pages, either numbers or the member's comment. The constructor builds both pages once, and
 * Initialize fills all parts and shows the page asked for. Initialize may run again on the same
 * row with other data, so it sets every part anew. A tap anywhere on the row opens the profile of
 * the member given last.
 */
using System.Globalization;
using Qel.Client.App.Sequence.Home.Team;

namespace Qel.Client.App;

/// <summary>A member of a team.</summary>
public sealed class TeamProfileMemberItem : QelElement
{
    /// <summary>
    /// From this many days on, the text stops counting and names this limit instead.
    /// </summary>
    private const int MostDays = 30;

    private readonly RankingRank _rank = new() { Width = 64 };
    private readonly PlayerFace _userIcon = new(68);
    private readonly PlainLabel _userName = new() { Font = Fonts.Strong, Grow = 1, Height = 34, Fit = (15, 24) };
    private readonly Image _position = new() { Width = 34, Height = 34 };
    private readonly AchieveIcon _titleIcon = new() { Width = 178, Height = 38 };
    private readonly Label _lastLogin = MakeValue();
    private readonly Label _donation = MakeValue();
    private readonly Label _rankPoint = MakeValue();
    private readonly PlainLabel _comment = new() { Font = Fonts.Caption, Grow = 1, Height = 30, Fit = (15, 19) };
    /// <summary>
    /// Indexed by InformationKind: first the numbers, then the comment.
    /// </summary>
    private readonly Row[] _pages;
    private DisplayData _displayData = new();

    public TeamProfileMemberItem()
    {
        Height = 92;
        _pages =
        [
            new Row
            {
                Height = 32, Gap = 4, Align = Align.Center,
                Children = [Sign(Art.IconClock), _lastLogin, Sign(Art.IconCraftN), _donation, Sign(Art.IconCrown), _rankPoint],
            },
            new Row { Height = 32, Gap = 8, Align = Align.Center, Children = [_comment] },
        ];
        Children =
        [
            new Image(Art.Slip) { Stretch = 0, IsTarget = true },
            new Row
            {
                Stretch = new Border(14, 4, 16, 6), Gap = 8, Align = Align.Center,
                Children =
                [
                    _rank, _userIcon,
                    new Column
                    {
                        Grow = 1, Align = Align.Stretch,
                        Children = [new Row { Gap = 8, Align = Align.Center, Children = [_position, _userName, _titleIcon] }, .. _pages],
                    },
                ],
            },
            new OvButton(OnClickPlayerProfile) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] },
        ];
    }

    /// <summary>
    /// The values serve as indices into _pages, so a new page needs a value here and a row there,
    /// in the same place.
    /// </summary>
    public enum InformationKind
    {
        Page01,
        Page02,
    }

    /// <param name="data">The member.</param>
    /// <param name="order">His place in the team.</param>
    /// <param name="donation">What he has brought to the craft machine.</param>
    /// <param name="page">What is told of him.</param>
    public void Initialize(DisplayData data, int order, int donation, InformationKind page)
    {
        // Kept for the tap, which comes long after this call.
        _displayData = data;
        _userIcon.Show(data.UserId, data.IconId, data.UploadIconUrl);
        (_userName.Text, _comment.Text) = (data.UserName, data.Message);
        // Ordinary members get no sprite, and the image is hidden below. Both cases are set each
        // time, or a row filled again would keep the last member's crown.
        _position.Sprite = TeamUtility.GetTeamPositionId(data.TeamPosition) switch
        {
            MstPostEnum.LEADER => Art.IconCrown,
            MstPostEnum.SUB_LEADER => Art.MedalSilver,
            _ => null,
        };
        _position.IsShown = _position.Sprite is not null;
        _titleIcon.IsShown = data.TitleId > 0;
        _titleIcon.Init(0, data.TitleId, acquired: true, data.TitleCount);
        // Measured against the server's time, so a wrong clock on the device doesn't change the
        // text.
        SetLastLoginTime(TimeUtil.ServerTime - data.ActiveDateTime);
        _donation.Text = donation.ToString(CultureInfo.InvariantCulture);
        _rankPoint.Text = data.MaxPoint.ToString(CultureInfo.InvariantCulture);
        _rank.Initialize(order);
        // Exactly one page stays visible: Page02 is 1, so _pages[0] is hidden and _pages[1] shown.
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].IsShown = i == (int)page;
    }

    /// <summary>
    /// The fixed width keeps the three values in the same places from row to row, however long
    /// their text.
    /// </summary>
    private static Label MakeValue() => new() { Font = Fonts.Caption, Width = 92, Height = 28, Fit = (15, 19) };

    private static Image Sign(Sprite icon) => new(icon) { Width = 26, Height = 26 };

    private void OnClickPlayerProfile() => HomeDialogManager.Instance.ShowUserInfoDialog(new UserData { DisplayData = _displayData });

    /// <summary>
    /// Days are tested first, because Hours holds only what is left over from whole days. So 45
    /// days gives the text for 30 and more, 2 days and 5 hours gives 2 days, and 5 hours and 59
    /// minutes gives 5 hours. Less than an hour, or a negative span, falls to the last case.
    /// </summary>
    private void SetLastLoginTime(TimeSpan span) => _lastLogin.Text = span.Days switch
    {
        >= MostDays => Message.Get(MstMessageEnum.LastLoginMore, MostDays),
        >= 1 => Message.Get(MstMessageEnum.LastLoginDays, span.Days),
        _ when span.Hours > 0 => Message.Get(MstMessageEnum.LastLoginHours, span.Hours),
        _ => Words.Of("さっき"),
    };
}
