namespace Qel.Client.App;

/// <summary>Plays a scene over the others until it says that it has finished.</summary>
public sealed class PlayScene
{
    public bool Finish { get; set; } = true;

    /// <summary>Ends when the scene has finished. As the active scene it gets all new objects meanwhile.</summary>
    public IEnumerator Play(string scenePath, bool activeScene)
    {
        Finish = false;
        Connecting.Instance.SetTouchBlock(true, this);
        yield return SequenceManager.Instance.LoadAdditiveAsync(scenePath);
        Connecting.Instance.SetTouchBlock(false, this);

        var before = Scenes.Active;
        if (activeScene)
            Scenes.Active = Scenes.Find(Path.GetFileName(scenePath)) ?? before;
        yield return Wait.Until(() => Finish);
        if (activeScene)
            Scenes.Active = before;
        SequenceManager.Instance.Unload(scenePath);
    }
}
