namespace Qel.Client.App;

/// <summary>The ticking while something counts up.</summary>
internal sealed class CountSound
{
    private IAudioStatus? _audioStatus;

    public void Play() => _audioStatus = Audio.Se.Play(Audio.SeConstants.se_count_exp);

    /// <summary>One that is still loading ends as soon as it begins.</summary>
    public void Stop()
    {
        if (_audioStatus is not { } sound)
            return;

        _audioStatus = null;
        sound.Stop();
        if (Result.Exists)
            Result.Instance.StartRoutine(AudioStopper.StopRoutine(sound));
    }
}
