namespace Qel.Client.App;

/// <summary>The great changes of scenes. The curtain stays closed until the new scene is ready.</summary>
public static class SequenceManagerExtensions
{
    public static void LoadHome(this SequenceManager sequence)
    {
        NowLoading.WaitOpen = true;
        sequence.Load("Home/" + SceneNames.Home);
    }

    public static void LoadGame(this SequenceManager sequence, Action? callback = null)
    {
        NowLoading.WaitOpen = true;
        sequence.Load(SceneNames.Game, callback);
    }
}
