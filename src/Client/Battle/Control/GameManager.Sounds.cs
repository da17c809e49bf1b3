namespace Qel.Client.App;

public sealed partial class GameManager
{
    /// <summary>Stops a sound, also one that is still on its way.</summary>
    public void StopSe(IAudioStatus status) => StartRoutine(Silence(status));

    private static IEnumerator Silence(IAudioStatus status)
    {
        while (!status.IsValid)
            yield return null;
        status.Stop();
    }
}
