/*
 * Shows one team as a row in a list and passes its id to the constructor's callback when the
 * button is tapped. The constructor lays out the parts once; Init then fills them for a team and
 * can be called again when a list gives the row to another one. The team shown last is kept in
 * _teamData, and both the button and an emblem picture that comes late go by it.
 */
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>A team in a list, with a button that opens more of it.</summary>
public sealed partial class TeamRankingItem : QelElement
{
    private readonly Image _back = new(Art.Slip) { Stretch = 0, IsTarget = true };
    private readonly Label _pickUp = new(Words.Of("おすすめ")) { Font = Fonts.Caption with { Color = Inks.Gain }, IsShown = false };
    private readonly RankingRank _rank = new() { Width = 90 };
    private readonly Image _emblem = new() { Width = 72, Height = 72, PreserveAspect = true, Enabled = false };
    private readonly PlainLabel _name = new() { Font = Fonts.Strong, Height = 34, Fit = (15, 25) };
    private readonly Label _memberNumber = new() { Font = Fonts.Caption };
    private readonly TeamRankingTrophyIcon _trophy = new();
    private readonly Label _point = new() { Font = Fonts.Strong, Width = 120, Height = 34, Fit = (15, 23), Alignment = Anchor.MiddleRight };
    private readonly OvButton _infoButton;
    private readonly Label _myRank = new(Words.Of("じぶんの チーム"))
    {
        Font = Fonts.Strong, Width = 160, Height = 30, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };
    /// <summary>
    /// Null until the first Init; a tap before that would pass 0 as the id.
    /// </summary>
    private OutlineTeamData? _teamData;

    /// <param name="open">Gets the team's id.</param>
    public TeamRankingItem(Action<long> open)
    {
        Height = 96;
        // The field is read at the tap and not here, so a row that has been filled anew opens the
        // team it shows now.
        _infoButton = new OvButton(ButtonLook.Sky, () => open(_teamData?.TeamID ?? 0)) { Width = 160, Height = 58, Text = "" };
        Children =
        [
            _back,
            new Row
            {
                Stretch = new Border(12, 4, 20, 6), Gap = 16, Align = Align.Center,
                Children =
                [
                    _rank, _emblem,
                    new Column
                    {
                        Grow = 1, Align = Align.Stretch, Pack = Align.Center,
                        Children =
                        [
                            _name,
                            new Row
                            {
                                Gap = 8, Align = Align.Center,
                                Children = [new Image(Art.IconSmile) { Width = 28, Height = 28 }, _memberNumber, _pickUp],
                            },
                        ],
                    },
                    _trophy, _point, _infoButton, _myRank,
                ],
            },
        ];
    }

    /// <param name="isMyTeam">The player's own has no button.</param>
    /// <param name="teamData">What is known of it.</param>
    /// <param name="order">Its place; below 1 for lists without places.</param>
    /// <param name="forOfferCancel">The button takes a request back.</param>
    public void Init(bool isMyTeam, OutlineTeamData teamData, long order = 1, bool forOfferCancel = false)
    {
        // Set before the emblem is asked for, because ShowEmblem compares with it, even if the
        // picture is there at once.
        _teamData = teamData;
        // The callback keeps the team it was asked for, so that ShowEmblem can tell whether the
        // row has moved on since.
        if (teamData.EmblemID > 0)
            SpriteManager.GetTeamEmblem(teamData.EmblemID, picture => ShowEmblem(teamData, picture));
        _back.Sprite = isMyTeam ? Art.SlipChosen : Art.Slip;
        // Places count from 1, so the -1 that searches and pending requests pass hides the rank.
        _rank.IsShown = order >= 1;
        _rank.Initialize(order);
        _name.Text = teamData.Name;
        _memberNumber.Text = $"{teamData.CrntMember}/{teamData.MaxMember}";
        _trophy.Show(teamData.Trophy);
        _point.Text = teamData.Power + Message.Get(MstMessageEnum.TeamPowerPt);
        (_infoButton.IsShown, _myRank.IsShown) = (!isMyTeam, isMyTeam);
        // Only the text and the look change here. The tap still runs the constructor's callback,
        // so whoever sets forOfferCancel must have given one that takes the request back.
        _infoButton.Text = Message.Get(forOfferCancel ? MstMessageEnum.TeamRankItemCancel : MstMessageEnum.TeamRankItemDetails);
        _infoButton.Look = forOfferCancel ? ButtonLook.Berry : ButtonLook.Sky;
    }

    /// <summary>
    /// Init leaves this mark as it was, so a list that uses it has to set it for each team it puts
    /// into the row.
    /// </summary>
    public void SetActiveRecommendedIcon(bool isActive) => _pickUp.IsShown = isActive;

    /// <summary>The row may show another team by now.</summary>
    private void ShowEmblem(OutlineTeamData team, Sprite picture)
    {
        // A picture that comes after the row has got another team, or after the image is gone, is
        // dropped.
        if (_teamData == team && _emblem.IsAlive())
            _emblem.Reveal(picture);
    }
}
