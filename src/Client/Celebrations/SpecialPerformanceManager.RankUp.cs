namespace Qel.Client.App;

public sealed partial class SpecialPerformanceManager
{
    private const string RankUpPath = "2D/Prefab/Home/League/League_RankUp_";

    /// <summary>Makes what tells of a league. Its looks are those of the league below, which the player leaves.</summary>
    public static IEnumerator ShowRankUp(long rankId, long rankPoint, Action<PerformanceRankUp?> callback)
    {
        var stadium = MasterdataManager.Get<MstStadiumRecord>(DataManager.GetMstLeagueRecord(rankId - 1)?.StadiumId ?? 0);
        var template = AssetManager.Instance.Load<SceneTemplate>(RankUpPath + (stadium?.Name ?? "D"));
        yield return template.WaitForLoading();
        callback(Instance.MakeRankUp(template.Result, rankId, rankPoint));
    }

    private PerformanceRankUp? MakeRankUp(SceneTemplate? template, long rankId, long rankPoint)
    {
        var rankUp = template?.Create(Root.SceneObject).Get<PerformanceRankUp>();
        if (!rankUp.IsAlive())
            return null;

        var tap = new OvButton(rankUp.Skip) { Name = "Tap", Stretch = 0, With = [new HitArea()] };
        Root.Add(tap);
        rankUp.Init(rankId, rankPoint, tap.SceneObject);
        Selection.Select(tap.SceneObject); // Enter goes on like a tap
        return rankUp;
    }
}
