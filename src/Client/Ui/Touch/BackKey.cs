namespace Qel.Client.App;

/// <summary>
/// The device's back key; on a keyboard it is Escape. It belongs to the topmost window or popup, and to the screen only
/// while none is open.
/// </summary>
public static class BackKey
{
    /// <summary>What is open, with the frame in which it was left: until that is over, nothing below gets the key.</summary>
    private static readonly Dictionary<Canvas, int> _windows = [];

    /// <summary>While anybody bans it, the home screen doesn't listen.</summary>
    public static ReferenceCounter Bans { get; } = new();

    /// <summary>What lies over the whole app, once it is there.</summary>
    public static ICover? Cover { get; set; }

    /// <summary>A window or popup opens: from now on it gets the key, if none lies over it.</summary>
    public static void Enter(Canvas window)
    {
        ForgetLeft();
        _windows[window] = int.MaxValue;
    }

    public static void Leave(Canvas window)
    {
        if (!_windows.ContainsKey(window))
            return;

        _windows[window] = Time.FrameCount;
        MainThread.Post(ForgetLeft);
    }

    /// <summary>
    /// The key went down in this frame, and the asker may react to it. Windows pass themselves, screens nothing.
    /// </summary>
    public static bool Push(Canvas? window = null) =>
        Input.WentDown(Key.Escape) && !(Cover.IsAlive() && Cover.DispLoadingIcon) && FindTop() == window;

    public static bool Push(Action? callback)
    {
        if (!Push())
            return false;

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

    /// <summary>No other window or popup lies over this one.</summary>
    public static bool IsOnTop(Canvas window) => FindTop() == window;

    private static Canvas? FindTop()
    {
        ForgetLeft();
        return _windows.Keys.MaxBy(static window => window.SortingOrder);
    }

    /// <summary>A window that was left would otherwise keep itself and the screen that opened it in memory.</summary>
    private static void ForgetLeft()
    {
        foreach (var (window, leftIn) in _windows)
        {
            if (!window.IsAlive() || leftIn < Time.FrameCount)
                _windows.Remove(window);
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
