namespace Qel.Client.App;

public sealed partial class SpecialPerformanceManager
{
    private const string RankUpPath = "2D/Prefab/Home/League/League_RankUp_";

    /// <summary>Covers the screen and takes the taps.</summary>
    private readonly Template<OvButton> _tapTemplate = new(() => new OvButton { Name = "Tap", Stretch = 0, With = [new HitArea()] });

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
        var made = template?.Create(Root.SceneObject);
        if (made?.Get<PerformanceRankUp>() is not { } rankUp)
        {
            made?.Destroy();
            return null;
        }

        var tap = _tapTemplate.Create(Root.SceneObject);
        tap.OnClick = rankUp.Skip;
        rankUp.Init(rankId, rankPoint, tap.SceneObject);
        return rankUp;
    }
}
