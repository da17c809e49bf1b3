/*
 * Joins a round button and a text in one 64 by 64 element; clicks go straight to the callbacks
 * added by AddListener, so the listener does the switching of the camera.
 */
namespace Qel.Client.App;

/// <summary>Takes the camera of a replay into the player's own hands.</summary>
public sealed class CameraButton : QelElement
{
    private readonly OvButton _ovButton = new(Art.IconFind, ButtonLook.RoundSky);
    private readonly Label _text = new() { Font = Fonts.Tag, Alignment = Anchor.MiddleCenter, Y = -40, Width = 90, Height = 26 };

    public CameraButton()
    {
        (Width, Height) = (64, 64);
        Children = [_ovButton, _text];
    }

    public void AddListener(Action callback) => _ovButton.Clicked += callback;

    public void SetText(string value) => _text.Text = value;
}
