/*
 * Shows the points a mission takes, and on the sign built with a reward also what it brings.
 * UpdateValue fills the sign and lets it come in, ClearPerformance notes the mission as shown and
 * lets it leave. Colour and reward are both looked up in the master data by MissionId, so that has
 * to be set first.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A sign on the tower: who gets there fulfils a mission. The next one also shows its reward.</summary>
public sealed class LeagueRankingContentsMission : QelElement
{
    /// <summary>No mission is shown.</summary>
    private const long None = -1;

    /// <summary>Over the player's row, below the header.</summary>
    private const float PlaceOfNext = 128;

    /// <summary>
    /// in01 passes into loop01 by itself. out01 has no transition, so a cleared sign stays gone
    /// until another state is played.
    /// </summary>
    private static readonly AnimatorStates _states = new()
    {
        Start = "loop01", ["loop01"] = Motions.Still, ["in01"] = Motions.Drop(), ["out01"] = Motions.Hop(30, 0.4f).Then(Motions.Vanish()),
        Transitions = [Transition.After("in01", "loop01")],
    };

    private readonly Label _pointText = new() { Font = Fonts.Tiny };
    private readonly Animator _clearAnimator = new() { States = _states };
    /// <summary>
    /// Null on plain signs; UpdateIcon and SetPositionY tell the two kinds apart by it.
    /// </summary>
    private readonly LeagueInfoItem? _reward;
    private readonly Row _sign;

    /// <param name="showsReward">Else it's a plain sign.</param>
    public LeagueRankingContentsMission(bool showsReward)
    {
        Width = 124;
        Height = 40;
        Anchor = Anchor.MiddleLeft;
        // Starts hidden, and no method here shows it: that's up to the owner.
        IsShown = false;
        _sign = new Row
        {
            Anchor = Anchor.MiddleCenter, Height = 30, Back = Art.NightTag, Padding = new Border(8, 2, 8, 4),
            Gap = 2, Align = Align.Center, With = [_clearAnimator],
            Children = [new Image(Art.IconMission) { Width = 24, Height = 24 }, _pointText],
        };
        // Hangs below the sign and outside its layout, so the sign's width depends only on icon
        // and points.
        if (showsReward)
            _reward = _sign.Add(new LeagueInfoItem(52, Fonts.Tag) { Anchor = Anchor.LowerCenter, Y = -70, IsOutsideLayout = true });
        Add(_sign);
    }

    public long Point { get; private set; }

    public long MissionId { get; private set; }

    /// <summary>The points that it takes.</summary>
    public long ClearVal { get; private set; } = None;

    public void UpdateValue(long misisonId, long rankPoint, long clearVal)
    {
        // Compared before the new value is stored. The first value of 0 or more beats None and
        // comes in with the animation, as does an equal or higher one later; going from 800 to 500
        // changes the text without it.
        if (clearVal >= ClearVal)
            NewPerformance();
        (MissionId, Point, ClearVal) = (misisonId, rankPoint, clearVal);
        _pointText.Text = clearVal.ToString(CultureInfo.InvariantCulture);
        UpdateColor();
        UpdateIcon();
    }

    /// <summary>Crystals are worth a colour of their own.</summary>
    public void UpdateColor() => _pointText.Color = RewardOf(MissionId) is { } reward && IsCrystal(reward) ? Inks.Gold : Inks.Paper;

    public void UpdateIcon()
    {
        if (!_reward.IsAlive())
            return;

        var reward = RewardOf(MissionId);
        // Hidden when the mission has no reward or one of an invalid type; only then is Init left
        // out.
        _reward.IsShown = reward is { ItemType: not (long)MstItemTypeEnum.INVALID };
        if (reward is not null && _reward.IsShown)
            _reward.Init((MstItemTypeEnum)reward.ItemType, reward.ItemId, reward.ItemCount);
    }

    public void ClearPerformance()
    {
        RankingMissions.NotePerformance(MissionId);
        _clearAnimator.Play("out01");
    }

    public void NewPerformance() => _clearAnimator.Play("in01");

    /// <summary>The next one waits where the player's row never covers its reward.</summary>
    public void SetPositionY(float postionY, float arrowY) => (Y, _sign.Y) = (postionY, _reward.IsAlive() ? PlaceOfNext : arrowY);

    /// <summary>
    /// CRYSTAL is known by its item id alone, while FREECRYSTAL counts only together with the type
    /// ITEM.
    /// </summary>
    private static bool IsCrystal(MstMissionRewardRecord reward) =>
        reward is { ItemId: (long)MstItemEnum.CRYSTAL } or { ItemType: (long)MstItemTypeEnum.ITEM, ItemId: (long)MstItemEnum.FREECRYSTAL };

    /// <summary>
    /// Only the first reward counts. An unknown mission, or one whose RewardId1 is 0, gives null,
    /// which means the plain colour and no reward.
    /// </summary>
    private static MstMissionRewardRecord? RewardOf(long mission) =>
        MasterdataManager.Get<MstMissionRecord>(mission) is { RewardId1: > 0 } record
            ? MasterdataManager.Get<MstMissionRewardRecord>(record.RewardId1)
            : null;
}
