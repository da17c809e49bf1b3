namespace Qel.Client.App;

public sealed partial class Balloon
{
    /// <summary>Between the balloon's edge and its contents.</summary>
    private const float Margin = 18;

    private readonly Animator _animator = new() { States = PopupStates.Usual };
    private readonly Image _tail = new(Art.BalloonTail);
    private readonly Panel _contentsRoot = new() { Stretch = 0 };
    private readonly Image _base;

    public Balloon()
    {
        _tail.SetNativeSize();
        _base = new Image(Art.Balloon) { IsTarget = true, With = [_animator], Children = [_contentsRoot, _tail] };
        Mode = CanvasMode.Camera;
        With = [new OvCanvasScaler()];
        Children = [_base];
    }

    /// <summary>
    /// The tail hangs on the side of the middle of the screen's other half,
    /// or stands on top of a balloon below its thing.
    /// </summary>
    private void PointTo(bool isLeft, bool isUp)
    {
        _tail.Rect.AnchorMin = _tail.Rect.AnchorMax = new Vector2(isLeft ? 0.2f : 0.8f, isUp ? 1 : 0);
        _tail.Rect.Pivot = new Vector2(0.5f, 1);
        _tail.Rect.AnchoredPosition = new Vector2(0, isUp ? -3 : 3);
        _tail.Transform.LocalScale = new(1, isUp ? -1 : 1, 1);
    }
}
