namespace Qel.Engine;

/// <summary>The order of a frame. Tests step it without a window, many times faster than real time.</summary>
public static class GameLoop
{
    public const double FrameSeconds = 1.0 / Time.FrameRate;

    /// <summary>Off while nobody looks, which is many times faster.</summary>
    public static bool IsDrawn { get; set; } = true;

    public static void Step(double seconds = FrameSeconds)
    {
        Time.Advance(seconds);
        MainThread.RunPosted();
        Input.Deal();
        Scenes.ActivateLoads();
        Components.RunStarts();
        Scenes.FinishLoads();
        Components.RunUpdates();
        Routines.Step();
        Tweens.Step();
        MotionPlayers.Step();
        Components.RunLateUpdates();
        Layouts.Run();
        Canvases.Prepare();
        if (IsDrawn)
            Drawing.DrawFrame();
        Routines.EndFrame();
        Destruction.Run();
        AudioOutput.Step(seconds);
    }

    /// <summary>Destroys everything: the next test or program starts afresh.</summary>
    public static void Reset()
    {
        Scenes.Clear();
        Destruction.Run();
        Tweens.Clear();
        Mixer.Clear();
        Layouts.Clear();
        Input.Clear();
        Time.Reset();
    }
}
