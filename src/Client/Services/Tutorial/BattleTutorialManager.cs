namespace Qel.Client.App;

/// <summary>The battles of the tutorial. There are none yet, so every battle is a usual one.</summary>
public static class BattleTutorialManager
{
    public static bool IsPlaying() => false;

    /// <summary>The battle announces faster MP and its stop.</summary>
    public static bool UseMpUpUI() => true;
}
