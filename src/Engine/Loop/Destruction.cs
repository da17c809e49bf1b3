namespace Qel.Engine;

/// <summary>Objects and components that go at the end of a frame.</summary>
internal static class Destruction
{
    private static readonly List<(IDestroyable Subject, double Due)> _waiting = [];

    public static void Add(IDestroyable subject, float seconds = 0) =>
        _waiting.Add((subject, seconds > 0 ? Time.Now + seconds : 0));

    public static void Run()
    {
        // Those that the last callbacks add go in the same frame.
        for (var i = 0; i < _waiting.Count; i++)
        {
            if (_waiting[i].Due > Time.Now)
                continue;

            var subject = _waiting[i].Subject;
            _waiting.RemoveAt(i--);
            (subject as SceneObject)?.DestroyNow();
            (subject as Component)?.DestroyNow();
        }
    }
}
