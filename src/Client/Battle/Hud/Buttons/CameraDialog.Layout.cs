using Qel.Engine;

namespace Qel.Client.App;

public sealed partial class CameraDialog
{
    private readonly CameraSlider _cameraRotYSlider = Slider(-60, 60);
    private readonly CameraSlider _cameraFovSlider = Slider(-4, 5);
    private readonly Image _icon = new(Art.IconLock) { Width = 40, Height = 40, IsTarget = false };
    private readonly ClipPlayer _animation;

    public CameraDialog()
    {
        (Anchor, X, Y, Width, Height) = (Anchor.LowerRight, Position.X, Position.Y, 360, 150);
        Layout = new Row
        {
            Back = Art.Cloth, Padding = 20, Gap = 16, Align = Align.Center,
            Children =
            [
                new Column { Gap = 20, Grow = 1, Children = [Line(Art.IconReplay, _cameraRotYSlider), Line(Art.IconFind, _cameraFovSlider)] },
                new OvButton(ButtonLook.RoundMilk, () => SetFix(!_isFix)) { Contents = _icon },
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
        SceneObject.SetActive(false);
    }

    private static Row Line(Sprite sign, CameraSlider slider) => new()
    {
        Gap = 12, Align = Align.Center, Children = [new Image(sign) { Width = 36, Height = 36, IsTarget = false }, slider],
    };

    private static CameraSlider Slider(float min, float max) => new()
    {
        Min = min, Max = max, Width = 180, Height = 28, Back = Art.Groove,
        Handle = new Image(Art.SwitchOff) { Width = 36, Height = 36 },
    };
}
