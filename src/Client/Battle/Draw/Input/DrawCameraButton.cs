namespace Qel.Client.App;

/// <summary>Lets the player choose whether the camera goes to his draws, with a picture of who draws.</summary>
public sealed class DrawCameraButton : QelElement
{
    public DrawCameraButton()
    {
        (Width, Height) = (320, 52);
        Layout = new CommonSwitch(Words.Of("ドローカメラ"), GameSetting.EnableDrawCamera, Set);
    }

    /// <summary>Also the running battle follows.</summary>
    private static void Set(bool isOn)
    {
        GameSetting.SetEnableDrawCamera(isOn);
        GameCamera.DrawCamActEnable = isOn;
    }
}
