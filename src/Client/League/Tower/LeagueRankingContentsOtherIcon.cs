namespace Qel.Client.App;

/// <summary>A player's picture on the tower, small from afar.</summary>
public sealed class LeagueRankingContentsOtherIcon : QelElement
{
    private const float Small = 0.64f;

    private static readonly AnimatorStates _states = new()
    {
        Start = "is_Small",
        ["is_Small"] = Motions.Scale(1, Small, 0.15f), ["is_Large"] = Motions.Scale(Small, 1, 0.15f),
    };

    private readonly PlayerFace _smallIcon = new(46);
    private readonly Animator _anim = new() { States = _states };
    private bool _isLarge;

    public LeagueRankingContentsOtherIcon()
    {
        With = [_anim];
        Layout = _smallIcon;
    }

    public void UpdateIcon(long userID, long id, string? iconUrl) => _smallIcon.Show(userID, id, iconUrl);

    public void SetAnimation(bool flag)
    {
        _isLarge = flag;
        ShowSize();
    }

    /// <summary>The player comes back to the page, where the motion begins anew.</summary>
    protected override void OnEnabled() => ShowSize();

    private void ShowSize() => _anim.Play(_isLarge ? "is_Large" : "is_Small");
}
