namespace Qel.Client.App;

/// <summary>Follows one finger, and tells whether it clicks or drags.</summary>
internal sealed class FingerTrack
{
    private const int None = -1;

    /// <summary>Logical pixels from which on a touch is a drag.</summary>
    private const float DragWay = 30;

    private int _finger = None;
    private Vector2 _start;

    public bool IsFollowing => _finger != None;

    public bool IsDrag { get; private set; }

    public void Follow(in Gesture gesture) => (_finger, _start, IsDrag) = (gesture.Finger, gesture.Position, false);

    public void Lose() => _finger = None;

    public bool Follows(in Gesture gesture) => gesture.Finger == _finger;

    /// <summary>The finger has just come far enough for a drag.</summary>
    public bool BeginsDrag(in Gesture gesture) => !IsDrag && (IsDrag = Vector2.Distance(gesture.Position, _start) > DragWay);
}
