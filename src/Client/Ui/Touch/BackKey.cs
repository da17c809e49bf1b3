namespace Qel.Client.App;

/// <summary>The device's back key; on a keyboard it is Escape. Everybody may ask, nobody takes it away from others.</summary>
public static class BackKey
{
    /// <summary>It went down in this frame, and no request is on its way.</summary>
    public static bool Push() =>
        Input.WentDown(Key.Escape) && !(Connecting.Exists && Connecting.Instance.DispLoadingIcon);

    public static bool Push(Action? callback)
    {
        if (!Push())
            return false;

        if (Audio.Se.IsInitialized)
            Audio.Se.Play(Audio.SeConstants.se_cancel);
        callback?.Invoke();
        return true;
    }

    /// <summary>Asks every frame until its owner stops it.</summary>
    public static IEnumerator WaitForPush(Action? callback)
    {
        while (true)
        {
            Push(callback);
            yield return null;
        }
    }
}
