namespace Qel.Engine;

/// <summary>The tweens that are playing, in the order in which they began.</summary>
internal static class Tweens
{
    private static readonly List<Tween> _playing = [];

    public static void Add(Tween tween)
    {
        if (tween.IsListed)
            return;

        tween.IsListed = true;
        _playing.Add(tween);
    }

    public static void Step()
    {
        // Those that begin meanwhile wait for the next frame.
        for (int i = 0, count = _playing.Count; i < count; i++)
            Step(_playing[i]);

        _playing.RemoveAll(static tween => !(tween.IsListed = tween.IsPlaying));
    }

    public static void Clear()
    {
        foreach (var tween in _playing)
            tween.Kill();
        _playing.Clear();
    }

    private static void Step(Tween tween)
    {
        try
        {
            tween.Step();
        }
        catch (Exception e)
        {
            tween.Kill();
            Log.Error($"A tween{(tween.Owner is { } owner ? $" of '{owner.SceneObject.Path}'" : "")} failed: {e}");
        }
    }
}
