/*
 * Fills the board after a raid with four rows of points, their total under the team icon, and up
 * to three rewards. Init must come before Play of the base class, which counts the points and then
 * plays the rewards, or finishes both on a tap.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>Points and rewards of a team's raid.</summary>
public sealed class ResultScoreRaid : ResultScoreBase
{
    private readonly ResultRewards _rewards = new(places: 3);

    public ResultScoreRaid()
    {
        // In the order of the arguments to Points.Init. Nothing touches single rows later, so they
        // need no field.
        ResultPoint[] points = [new(Words.Of("バトル")), new(Words.Of("こわしたタワー")), new(Words.Of("まもったタワー")), new(Words.Of("はやさ"))];
        var total = new ResultTotal(Art.IconTeam);
        Points = new PointAnimation(points, total.Point);
        Parts = [Rows(points), total, _rewards];
    }

    private protected override PointAnimation Points { get; }

    public void Init(TimelinePlayer director, SubjugationResultPointData? points, List<ItemModel>? rewardItems)
    {
        Bind(director);
        // Win and loss points share the first row; without data all four rows get 0.
        Points.Init(
            points?.WinPt + points?.LosePt ?? 0, points?.BonusTowerBreakPt ?? 0,
            points?.BonusTowerDefensePt ?? 0, points?.BonusTimePt ?? 0);
        _rewards.Init();
        _rewards.Fill(rewardItems, EnumAddType.BattleReward);
    }

    private protected override IEnumerator ShowMore() => _rewards.Play();

    private protected override void FinishMore() => _rewards.Finish();
}
