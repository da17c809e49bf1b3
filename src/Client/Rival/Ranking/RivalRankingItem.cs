/*
 * Takes the data of a ranking row and passes its animation calls on. SetColors has to come before
 * SetData, which paints with the stored colours, and InitPosition before StartAnimation, which
 * uses the order and count stored there. SetIcon keeps the user id that a tap on the row needs
 * later.
 */
using System.Globalization;
using static Qel.Client.App.RivalRanking;

namespace Qel.Client.App;

/// <summary>A row of the group's ranking, the player's own one or another's.</summary>
public sealed partial class RivalRankingItem : QelElement
{
    private const string None = "---";

    private readonly bool _isPlayer;
    private readonly RivalRankingItemAnimation _rankingAnim;
    private Color _rivalColor;
    private Color _mastersMainColor;
    private Color _mastersTextColor;
    private Action? _onClickReward;
    private long _userId;
    private int _maxItemNum;

    /// <summary>Rows fly in from the last one on.</summary>
    public int AnimationOrder { get; private set; }

    public bool IsPlayingAnimation => _rankingAnim.IsPlaying;

    /// <summary>
    /// Only stores the colours; they are seen with the next SetData.
    /// </summary>
    public void SetColors(Color rival, Color mastersMain, Color mastersText)
    {
        _rivalColor = rival;
        _mastersMainColor = mastersMain;
        _mastersTextColor = mastersText;
    }

    /// <summary>Places below 1 aren't places.</summary>
    public void SetData(RankingType type, int order, long point)
    {
        var isMasters = type == RankingType.Masters;
        var (back, text) = isMasters ? (_mastersMainColor, _mastersTextColor) : (_rivalColor, _rivalColor);
        // In Masters, no place also means no points: place 0 with 1200 points shows dashes, while
        // another ranking type shows "1,200". A negative number of points gives dashes in both.
        var points = isMasters && order < 1 ? -1 : point;
        _background.Color = back;
        _point.Text = points < 0 ? None : points.ToString("N0", CultureInfo.InvariantCulture);
        _playerSetting?.Show(order);
        _nonPlayerSetting?.Show(order, text);
        // Only the player's own row has the gift button, and its dialog follows the ranking type
        // last set.
        if (_isPlayer)
        {
            _onClickReward = isMasters
                ? RivalManager.Instance.OnClickRankingRewardSeason
                : RivalManager.Instance.OnClickRankingRewardArena;
        }
    }

    public void SetIcon(RankData member)
    {
        _userId = member.UserId;
        _name.Text = member.UserName;
        _profile.Show(member.UserId, member.IconId, member.IconUrl);
    }

    /// <summary>
    /// Does nothing on the player's own row, which has no such icon.
    /// </summary>
    public void ShowTeamIcon(bool isShown) => _nonPlayerSetting?.TeamIcon.IsShown = isShown;

    public void ShowLiveIcon(bool isShown) => _nonPlayerSetting?.LiveIcon.IsShown = isShown;

    /// <summary>
    /// Drops Z, and puts the body back to rest, ending a fall that is still going on.
    /// </summary>
    public void InitPosition(int order, int max, Vector3 position)
    {
        (AnimationOrder, _maxItemNum) = (order, max);
        Rect.AnchoredPosition = new(position.X, position.Y);
        _rankingAnim.Initialize();
    }

    public void InitAnimation() => _rankingAnim.InitAnimation();

    public void StartAnimation() => _rankingAnim.StartAnimation(AnimationOrder, _maxItemNum);

    public void StartPlayerEffectAnimation() => _rankingAnim.StartPlayerEffectAnimation();

    public bool IsEndPlayerEffectAnimation() => _rankingAnim.IsEndPlayerEffectAnimation;

    /// <summary>Tells about another player.</summary>
    public void OnClickProfile()
    {
        // An id of 0, as before SetIcon, opens nothing.
        if (_userId > 0)
            HomeDialogManager.Instance.ShowUserInfoDialog(_userId);
    }

    public void OnClickReward() => _onClickReward?.Invoke();
}
