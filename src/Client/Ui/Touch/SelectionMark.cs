namespace Qel.Client.App;

/// <summary>A golden frame around the control that the player has come to by keys. It breathes, and lies over every screen.</summary>
public sealed class SelectionMark : Component
{
    private const int Order = 2600;

    /// <summary>From the control to the middle of the frame's line.</summary>
    private const float Air = 6;

    private const float Breath = 2;
    private const float BreathSeconds = 1.2f;

    /// <summary>A control that takes this part of the screen's width gets no frame.</summary>
    private const float Everywhere = 0.9f;

    private readonly Image _frame = new(Art.Chosen) { IsShown = false };
    private readonly Canvas _canvas;

    public SelectionMark() =>
        _canvas = SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_frame] });

    protected override void OnCreated() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnLateUpdate()
    {
        var control = Selection.Marked;
        _frame.IsShown = control.IsAlive() && control.Rect.OnScreen().Size.X < Everywhere * Screen.Size.X;
        if (_frame.IsShown)
            LieAround(control!); // else it wouldn't be shown
    }

    private void LieAround(Control control)
    {
        var area = control.Rect.OnScreen();
        var air = Air + Breath * MathF.Sin(MathF.Tau / BreathSeconds * (float)Time.Now);
        _frame.Sprite = control is OvButton { Look.IsRound: true } ? Art.ChosenRound : Art.Chosen;
        _frame.Rect.Size = area.Size / _canvas.ScaleFactor + new Vector2(2 * air);
        _frame.Rect.AnchoredPosition = _canvas.Rect.FromScreen(area.Center, null) ?? default;
    }
}
