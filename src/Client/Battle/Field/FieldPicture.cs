namespace Qel.Client.App;

/// <summary>The last picture of the field. It stays below the HUD, so that behind the result no camera has to draw the field.</summary>
internal sealed class FieldPicture : RawImage
{
    private readonly RenderTarget _picture = new() { AutoCreate = false };

    private FieldPicture()
    {
        Stretch = 0;
        SceneObject.Add(_picture);
    }

    /// <summary>From now on the field stands still on a part of the HUD.</summary>
    public static void Take(SceneObject layer)
    {
        var still = new FieldPicture();
        still.SceneObject.SetParent(layer);
        still.SceneObject.SetAsFirstSibling();
        still.Take(GameCamera.Instance.ViewCamera);
    }

    private void Take(Camera camera)
    {
        _picture.ForceCreate([], (int)Screen.Size.X, (int)Screen.Size.Y);
        _picture.Capture(camera);
        Picture = _picture.RenderTexture;
    }
}
