namespace Qel.Client.App;

/// <summary>Everything that a player gets to see on his way home, one step after the other.</summary>
internal sealed class Arrival
{
    private static DataManager Data => DataManager.Instance;

    public IEnumerable<IEnumerator> Steps =>
    [
        LoadPages(),
        OpenCurtain(),
        HomeEventManager.Instance.Execute(),
        HomeSequence.CheckReloginAndWait(),
    ];

    private static IEnumerator LoadPages()
    {
        if (HomeSequence.LoginFlag)
            HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.League);
        yield return HomeMultiSceneManager.Instance.LoadScene();
        Audio.Bgm.Play(Audio.BgmConstants.bgm_home);
    }

    private static IEnumerator OpenCurtain()
    {
        NowLoading.WaitOpen = false;
        if (HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League)
            yield return LeagueManager.Instance.PlayInitPerformance(HomeEventManager.Instance.ThreeBonusDataPrev);
        yield return Wait.Until(() => !NowLoading.IsLoading);
    }
}
