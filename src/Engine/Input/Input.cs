namespace Qel.Engine;

/// <summary>Collects what the player did until the next frame deals it out.</summary>
public static class Input
{
    private static readonly Queue<InputEvent> _waiting = [];

    public static void Feed(InputEvent happened) => _waiting.Enqueue(happened);
}
