/*
 * Fills the board after a rival battle with three rows of points, their total and a crown for the
 * first tower. The crown belongs to the main timeline and not to ShowMore: MakeIconTracks lays out
 * its motion and sound, and Init binds or mutes them by name.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Score of a rival battle.</summary>
public sealed class ResultScoreRival : ResultScoreBase
{
    private readonly ResultPoint[] _points = [new(Words.Of("バトル")), new(Words.Of("さいしょのタワー")), new(Words.Of("はやさ"))];
    private readonly Animator _pointIconAnimator = new();

    public ResultScoreRival()
    {
        var total = new ResultTotal(Art.IconRival);
        Points = new PointAnimation(_points, total.Point);
        var star = new Image(Art.IconCrown) { Width = 90, Height = 90, With = [_pointIconAnimator] };
        // Hides the crown from the start, so that it stays unseen when its track is muted.
        Motions.Hidden.Sample(star.SceneObject, 0);
        Parts = [Rows(_points), total, star];
    }

    private protected override PointAnimation Points { get; }

    public void Init(TimelinePlayer director, RivalScoreDetail? rivalScoreDetail)
    {
        Bind(director);
        var firstTower = rivalScoreDetail?.FirstTowerScore ?? 0;
        Points.Init(rivalScoreDetail?.BaseScore ?? 0, firstTower, rivalScoreDetail?.TimeScore ?? 0);
        director.BindObject("Icon02", _pointIconAnimator);
        // Written on each Init, for both outcomes: a score of 0 or no data mutes motion and sound,
        // and 1 or more lets them play.
        director.SetMute("Icon02", firstTower < 1);
        director.SetMute("Icon02_Se", firstTower < 1);
    }

    /// <summary>A crown for who has broken the first tower.</summary>
    internal static Track[] MakeIconTracks() =>
    [
        Tracks.Move("Icon02", null, 0.5, Motions.Grow(0.3f)),
        Tracks.Sound("Icon02_Se", Audio.SeConstants.se_rank_02, 0.5),
    ];
}
