namespace Qel.Client.App;

public static class AudioStopper
{
    /// <summary>Stops a sound as soon as it has begun.</summary>
    public static IEnumerator StopRoutine(IAudioStatus audio)
    {
        do
            yield return null;
        while (audio.Status == PlayStatus.Prep);
        if (audio.Status == PlayStatus.Playing)
            audio.Stop();
    }
}
