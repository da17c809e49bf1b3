namespace Qel.Client.App;

public sealed partial class DefaultButton
{
    // The column beside the field is free in every kind of battle.
    private const float Edge = 8;
    private const float AboveHands = 132;

    public DefaultButton()
    {
        Stretch = 0;
        CloseButton = new OvButton(Art.IconMenu, ButtonLook.RoundMilk, OpenMenu) { Anchor = Anchor.UpperLeft, X = 14, Y = -10 };
        CameraButton = new CameraButton { Anchor = Anchor.LowerRight, X = -Edge, Y = AboveHands + 72 };
        CameraButton.AddListener(OnCameraButton);
        Children = [CameraDialog, CloseButton, CameraButton, ChatButton]; // the panel slides past behind its button
    }

    public CameraButton CameraButton { get; }

    public ChatButton ChatButton { get; } = new() { Anchor = Anchor.LowerRight, X = -Edge, Y = AboveHands };

    /// <summary>Opens the menu.</summary>
    public OvButton CloseButton { get; }

    public CameraDialog CameraDialog { get; } = new();
}
