using Qel.Engine;

namespace Qel.Client.App;

public sealed partial class DefaultButton
{
    public DefaultButton()
    {
        Stretch = 0;
        CloseButton = new OvButton(Art.IconMenu, ButtonLook.RoundMilk, OpenMenu) { Anchor = Anchor.UpperLeft, X = 16, Y = -10 };
        CameraButton = new CameraButton { Anchor = Anchor.LowerRight, X = -24, Y = 100 };
        CameraButton.AddListener(OnCameraButton);
        Children = [CloseButton, CameraButton, ChatButton, CameraDialog];
    }

    public CameraButton CameraButton { get; }

    public ChatButton ChatButton { get; } = new() { Anchor = Anchor.LowerRight, X = -24, Y = 20 };

    /// <summary>Opens the menu.</summary>
    public OvButton CloseButton { get; }

    public CameraDialog CameraDialog { get; } = new();
}
