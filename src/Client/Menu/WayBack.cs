namespace Qel.Client.App;

/// <summary>Where the player comes back to after a battle. It outlives home.</summary>
public static class WayBack
{
    /// <summary>The page that home opens with.</summary>
    public static HomeMultiSceneManager.Scene Page { get; set; } = HomeMultiSceneManager.Scene.League;

    /// <summary>What opens there, by the name that its owner has for it; null for nothing.</summary>
    public static Enum? Window { get; set; }

    /// <summary>The window if it belongs to that owner.</summary>
    internal static T Find<T>(T none) where T : struct, Enum => Window is T window ? window : none;

    /// <summary>An owner who wants none leaves the windows of others alone.</summary>
    internal static void Note<T>(T window, T none) where T : struct, Enum
    {
        if (!window.Equals(none))
            Window = window;
        else if (Window is T)
            Window = null;
    }
}
