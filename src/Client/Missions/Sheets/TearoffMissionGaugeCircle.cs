/*
 * Shows a mission count on a round stone and lays gold over it once the step is reached. Init sets
 * the count and a resting state, without motion. PlayGradeUp hands back a routine that the reward
 * list waits for before the reward's own motion; the Init that follows puts the circle to rest.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A step on the way through a sheet's rewards, with the number of missions that it takes.</summary>
public sealed class TearoffMissionGaugeCircle : QelElement
{
    private const string Reached = "League_Item_MissionSPList_Gauge_Idle01";
    private const string Ahead = "League_Item_MissionSPList_Gauge_Idle02";
    private const string GradeUp = "League_Item_MissionSPList_Gauge_GradeUp01";

    private readonly Image _gold = new(Art.RoundGold) { Stretch = 0 };
    private readonly Label _num = new()
    {
        Stretch = new Border(3, 3, 3, 0), Font = Fonts.Tag, Fit = (15, Fonts.Tag.Size), Alignment = Anchor.MiddleCenter,
    };
    private readonly Animator _animator = new();

    public TearoffMissionGaugeCircle()
    {
        (Width, Height) = (38, 38);
        With = [_animator];
        Children = [new Image(Art.RoundStone) { Stretch = 0 }, _gold, _num];
        // Only Ahead hides the gold. GradeUp has no transition out, so Init has to play Reached
        // afterwards.
        _animator.States = new()
        {
            Start = Ahead, [Ahead] = Motions.Hidden.On(_gold), [Reached] = Motions.Still,
            [GradeUp] = Motions.Together(Motions.Grow(0.4f).On(_gold), Motions.Hop(14, 0.4f)),
        };
    }

    public void Init(long count, bool isReached)
    {
        _num.Text = count.ToString(CultureInfo.InvariantCulture);
        _animator.Play(isReached ? Reached : Ahead);
    }

    /// <summary>The player comes here. Ends with the motion.</summary>
    public IEnumerator PlayGradeUp() => _animator.PlayToEnd(GradeUp);
}
