namespace Qel.Client.App;

/// <summary>The device's back key; on a keyboard it is Escape. Everybody may ask, nobody takes it away from others.</summary>
public static class BackKey
{
    /// <summary>While anybody bans it, the home screen doesn't listen.</summary>
    public static ReferenceCounter Bans { get; } = new();

    /// <summary>What lies over the whole app, once it is there.</summary>
    public static ICover? Cover { get; set; }

    /// <summary>It went down in this frame, and no request is on its way.</summary>
    public static bool Push() => Input.WentDown(Key.Escape) && !(Cover.IsAlive() && Cover.DispLoadingIcon);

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

    /// <summary>Lies over the whole app while something is on its way.</summary>
    public interface ICover
    {
        /// <summary>The icon of a running request is shown.</summary>
        bool DispLoadingIcon { get; }

        bool IsTouchBlocking { get; }
    }
}
