namespace Qel.Client.App;

/// <summary>
/// The device's back key; on a keyboard it is Escape. It belongs to the topmost window or popup, and to the screen only
/// while none is open.
/// </summary>
public static class BackKey
{
    private static readonly List<Canvas> _windows = [];
    private static (int Frame, Canvas? Window) _top = (-1, null);

    /// <summary>While anybody bans it, the home screen doesn't listen.</summary>
    public static ReferenceCounter Bans { get; } = new();

    /// <summary>What lies over the whole app, once it is there.</summary>
    public static ICover? Cover { get; set; }

    /// <summary>It stays the same for a frame: a window that closes leaves the key to nobody else.</summary>
    private static Canvas? Top
    {
        get
        {
            if (_top.Frame != Time.FrameCount)
            {
                _windows.RemoveAll(static window => !window.IsAlive());
                _top = (Time.FrameCount, _windows.MaxBy(static window => window.SortingOrder));
            }

            return _top.Window;
        }
    }

    /// <summary>A window or popup opens: from now on it gets the key, if none lies over it.</summary>
    public static void Enter(Canvas window)
    {
        if (!_windows.Contains(window))
            _windows.Add(window);
    }

    public static void Leave(Canvas window) => _windows.Remove(window);

    /// <summary>
    /// It went down in this frame, and no request is on its way. A window asks for itself, a screen for nobody.
    /// </summary>
    public static bool Push(Canvas? window = null) =>
        Input.WentDown(Key.Escape) && !(Cover.IsAlive() && Cover.DispLoadingIcon) && Top == window;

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
