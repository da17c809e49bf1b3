using System.Numerics;

namespace Qel.Engine;

/// <summary>What one finger or the mouse is doing. Handlers may pass it on to other objects.</summary>
public sealed class PointerEvent(int finger)
{
    public int Finger => finger;

    /// <summary>In logical pixels.</summary>
    public Vector2 Position { get; internal set; } = new(-1);

    /// <summary>Way since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Notches of the wheel, up is positive.</summary>
    public float Scroll { get; internal set; }

    /// <summary>The object under the pointer that was hit, or null.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The camera that shows what was hit; null where the canvas lies over everything.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The object whose handler got the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>The object that is dragged, or could be.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>A drag begins only after some way. Those that can be dragged may switch this off when they are pressed.</summary>
    public bool UsesThreshold { get; set; } = true;

    /// <summary>The object under the press that will be clicked, if the pointer is still on it when it goes up.</summary>
    internal SceneObject? Clicked { get; set; }

    /// <summary>The frame and the place in which <see cref="Hit"/> was found.</summary>
    internal int LookedIn { get; set; } = -1;

    internal Vector2 LookedAt { get; set; }

    /// <summary>The press has turned out to be something else than a click.</summary>
    public void GiveUpClick() => Clicked = null;

    internal void Reset()
    {
        Hit = null;
        Pressed = null;
        Dragged = null;
        Clicked = null;
        IsDragging = false;
        LookedIn = -1;
        Position = new Vector2(-1);
    }
}
