namespace Qel.Client.App;

/// <summary>Plays a scene over the others until it says that it has finished.</summary>
public sealed class PlayScene
{
    /// <summary>Shows or hides what lies behind such scenes; home installs itself.</summary>
    public static Action<bool>? ShowBack { get; set; }

    public bool Finish { get; set; } = true;

    /// <summary>Ends when the scene has finished.</summary>
    /// <param name="scenePath">The scene's name is the last part.</param>
    /// <param name="hideBack">Nothing is seen of what lies behind it.</param>
    /// <param name="activeScene">It gets all new objects meanwhile.</param>
    public IEnumerator Play(string scenePath, bool hideBack, bool activeScene)
    {
        Finish = false;
        Connecting.Instance.SetTouchBlock(true, this);
        yield return SequenceManager.Instance.LoadAdditiveAsync(scenePath);
        Connecting.Instance.SetTouchBlock(false, this);
        ShowBack?.Invoke(!hideBack);

        var before = Scenes.Active;
        if (activeScene)
            Scenes.Active = Scenes.Find(Path.GetFileName(scenePath)) ?? before;
        SnsButtonManager.Covers.AddReference(this);
        try
        {
            yield return Wait.Until(() => Finish);
        }
        finally
        {
            SnsButtonManager.Covers.RemoveReference(this); // also when the player is sent back to the title meanwhile
        }

        if (activeScene)
            Scenes.Active = before;
        SequenceManager.Instance.Unload(scenePath);
        ShowBack?.Invoke(true);
    }
}
