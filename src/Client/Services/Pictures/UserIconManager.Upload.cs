using Qel.Client.Network;

namespace Qel.Client.App;

public sealed partial class UserIconManager
{
    /// <summary>Puts the player's own picture where the server wants it. Whoever waits for it asks then whether it has failed.</summary>
    public static Http2Request UploadUserIconData(string uploadUDL, byte[] image)
    {
        var request = new Http2Request();
        request.Put(uploadUDL, image);
        return request;
    }
}
