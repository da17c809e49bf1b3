/*
 * Shows one other player as a face at the end of an arrow, with a button behind it that carries
 * the points and opens the profile. Init stores the player's data and draws it; SetPositionY then
 * places the row and bends the arrow. SetProfileDraw and SetAnimation switch points and size
 * without touching the data.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Another player on the tower. Those whom the player can overtake next show their points beside it.</summary>
public sealed class LeagueRankingContentsOther : QelElement
{
    /// <summary>
    /// Length of the arrow. The face begins 12 before its end and covers the joint, and the button
    /// begins 8 after it.
    /// </summary>
    private const float Reach = 34;

    /// <summary>Arrows to places further away only show the way.</summary>
    private const float LongestArrow = 24;

    private readonly LeagueRankingContentsOtherIcon _smallIconObject = new() { Anchor = Anchor.MiddleLeft, X = Reach - 12 };
    private readonly Label _pointText = new() { Font = Fonts.Tag };
    private readonly UIVertexMove _arrow = new();
    private readonly OvButton _profileObject;
    private string? _iconUrl;

    public LeagueRankingContentsOther()
    {
        (Width, Height, Anchor) = (180, 44, Anchor.MiddleLeft);
        _profileObject = new OvButton(OnClickProfile)
        {
            Anchor = Anchor.MiddleLeft, X = Reach + 8, Width = 110, Height = 44, Se = OvButton.SeType.Tap,
            With = [new HitArea(), new Animator { States = ButtonStates.Usual }],
            Children = [new Row
            {
                // The wide left padding keeps the points clear of the face, which overlaps the
                // button.
                Anchor = Anchor.MiddleLeft, Height = 34, Back = Art.NightTag,
                Padding = new Border(32, 3, 12, 5), Align = Align.Center, Children = [_pointText],
            }],
        };
        Children =
        [
            new Image(Inks.Ink) { Anchor = Anchor.MiddleLeft, Width = Reach, Height = 6, With = [_arrow] },
            _profileObject, _smallIconObject,
        ];
    }

    public long Point { get; private set; }

    public long UserId { get; private set; }

    public long IconId { get; private set; }

    public void Init(long userID, long rankPoint, long iconId, string? iconUrl)
    {
        UserId = userID;
        Point = rankPoint;
        IconId = iconId;
        _iconUrl = iconUrl;
        _pointText.Text = rankPoint.ToString(CultureInfo.InvariantCulture);
        // Comes last because it reads the fields set above.
        UpdateIcon();
    }

    /// <summary>
    /// Works from the stored values, so the face can be drawn again without a new Init.
    /// </summary>
    public void UpdateIcon() => _smallIconObject.UpdateIcon(UserId, IconId, _iconUrl);

    /// <summary>The arrow leads from the row to the player's true place.</summary>
    public void SetPositionY(float positionY, float arrowY)
    {
        Y = positionY;
        // Only the left corners move, so the right end stays at the face while the left one points
        // to the place. An offset of 60 is cut to 24, and -10 stays as it is.
        _arrow.VertexTopLeftPos = _arrow.VertexBottomLeftPos = new Vector3(0, Math.Clamp(arrowY, -LongestArrow, LongestArrow), 0);
    }

    /// <summary>
    /// Takes away the points and the tap together, as both belong to the button; face and arrow
    /// remain.
    /// </summary>
    public void SetProfileDraw(bool flag) => _profileObject.IsShown = flag;

    /// <summary>Large for those who are near.</summary>
    public void SetAnimation(bool flag) => _smallIconObject.SetAnimation(flag);

    private void OnClickProfile() => HomeDialogManager.Instance.ShowUserInfoDialog(UserId);
}
