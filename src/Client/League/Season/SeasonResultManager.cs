namespace Qel.Client.App;

/// <summary>Shows over home how a season of the league has ended.</summary>
public sealed class SeasonResultManager : Singleton<SeasonResultManager>
{
    public const string SceneName = "02_LeagueSeasonEnd";

    private readonly PlayScene _playScene = new();

    /// <summary>All has been shown.</summary>
    public bool Finish { get => _playScene.Finish; set => _playScene.Finish = value; }

    public IEnumerator PlayScene(Action? callback = null)
    {
        yield return _playScene.Play("Home/" + SceneName, hideBack: false, activeScene: true);
        callback?.Invoke();
    }
}
