namespace Qel.Client.App;

/// <summary>The last picture of the field. It stays below the HUD, so that behind the result no camera has to draw the field.</summary>
internal sealed class FieldPicture : RawImage
{
    private readonly RenderTarget _picture = new() { AutoCreate = false };
    private Vector2 _size;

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
        still.Take();
    }

    /// <summary>A window of another shape shows more of the field, or less.</summary>
    protected override void OnLateUpdate()
    {
        if (_size != Screen.Size)
            Take();
    }

    private void Take()
    {
        _size = Screen.Size;
        (_picture.Width, _picture.Height) = ((int)_size.X, (int)_size.Y);
        _picture.ForceCreate([]);
        _picture.Capture(GameCamera.Instance.ViewCamera);
        Picture = _picture.RenderTexture;
    }
}
