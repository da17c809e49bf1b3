namespace Qel.Client.App;

/// <summary>
/// One playing story. Whoever started it waits for its tags, where it holds and the screen below is free, or for its end.
/// </summary>
public sealed class DramaController
{
    private readonly DramaParser _parser = new();
    private readonly Routine _routine = new();
    private DramaCommand[] _commands = [];

    public DramaView? View { get; private set; }

    public bool IsPlaying { get; private set; }

    public bool IsPaused { get; private set; }

    public void Play(DramaCommand[] commands, DramaView view)
    {
        (_commands, View, IsPlaying) = (commands, view, true);
        _routine.Start(ParseCommand());
    }

    public void Update()
    {
        if (!IsPaused && View.IsAlive())
            _routine.Update();
    }

    public void Stop()
    {
        if (View.IsAlive())
            View.SceneObject.Destroy();
        (View, IsPlaying) = (null, false);
    }

    public void Pause() => Hold(true);

    public void Resume() => Hold(false);

    /// <summary>Goes on until the tag comes, and holds there. A story without it is played to its end.</summary>
    public IEnumerator WaitForTag(string tag)
    {
        GoOn();
        while (_parser.Tag != tag && IsPlaying)
            yield return null;

        Pause();
        View.IfAlive()?.SetTouchBlock(false);
    }

    /// <summary>For who asks in each frame. What is touched between the sentences reaches the screen below.</summary>
    public void PauseTag(string tag)
    {
        if (_parser.Tag == tag || !IsPlaying)
            Pause();
    }

    public IEnumerator WaitForFinished()
    {
        GoOn();
        while (IsPlaying)
            yield return null;
    }

    private void GoOn()
    {
        View.IfAlive()?.SetTouchBlock(true);
        Resume();
    }

    private void Hold(bool isPaused)
    {
        IsPaused = isPaused;
        if (View.IsAlive())
            View.IsHeld = isPaused;
    }

    private IEnumerator ParseCommand()
    {
        for (var line = 0; line < _commands.Length; line++)
        {
            var (before, after) = (_commands.ElementAtOrDefault(line - 1), _commands.ElementAtOrDefault(line + 1));
            yield return _parser.Parse(before, _commands[line], after, View!); // a story is told only while it is shown
        }
        Stop();
    }
}
