/*
 * Builds the camera panel: a slider for the turn, one for the zoom, a lock button beside them, and
 * the two clips that move the panel. The rest of the class steers the camera through these sliders
 * and plays the clips by name. The panel starts hidden and waits for PlayInAnimation or its owner
 * to show it.
 */
namespace Qel.Client.App;

public sealed partial class CameraDialog
{
    /// <summary>
    /// The range also bounds the turn made by dragging on the picture, since TakeDrag clamps to
    /// this slider's Min and Max.
    /// </summary>
    private readonly CameraSlider _cameraRotYSlider = Slider(-60, 60);
    /// <summary>
    /// The value reaches the camera negated: the right end, 6, becomes AddFov(-6), and the left
    /// end, -2.5, becomes AddFov(2.5).
    /// </summary>
    private readonly CameraSlider _cameraFovSlider = Slider(-2.5f, 6);
    private readonly Image _icon = new(Art.IconLock) { Width = 40, Height = 40 };
    private readonly ClipPlayer _animation;

    public CameraDialog()
    {
        (Anchor, X, Y) = (Anchor.LowerRight, Position.X, Position.Y);
        (Width, Height) = (360, 150);
        var turn = new Image(Art.IconSort) { Transform = { LocalEulerAngles = new(0, 0, 90) } };
        // This faint lock stays in place, so the button still shows a sign when SetFix hides
        // _icon.
        var openLock = new Image(Art.IconLock) { Width = 40, Height = 40, Alpha = 0.25f };
        Layout = new Row
        {
            Back = Art.Cloth, Padding = 20, Gap = 16, Align = Align.Center,
            Children =
            [
                new Column { Gap = 16, Grow = 1, Children = [Line(turn, _cameraRotYSlider), Line(new(Art.IconFind), _cameraFovSlider)] },
                new OvButton(ButtonLook.RoundMilk, () => SetFix(!_isFix)) { Contents = new Panel { Children = [openLock, _icon] } },
            ],
        };
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.SlideIn(x: 420) with { Name = "Battle_Dialog_Camera_Out01" },
                Motions.SlideOut(x: 420) with { Name = "Battle_Dialog_Camera_In01" },
            ],
        });
        // Hidden only after the clip player has been added.
        IsShown = false;
    }

    private static Row Line(Image sign, CameraSlider slider)
    {
        (sign.Width, sign.Height) = (36, 36);
        return new Row { Gap = 16, Align = Align.Center, Children = [sign, slider] };
    }

    private static CameraSlider Slider(float min, float max) => new()
    {
        Min = min, Max = max, Width = 180, Height = 28, Back = Art.Groove,
        Handle = new Image(Art.IconMushroom) { Width = 48, Height = 48, Y = 3, IsTarget = true },
    };
}
