namespace Qel.Client.App;

/// <summary>
/// Lies behind all pages: what a stadium's camera sees,
/// and over it the stadium's flat picture while the models are missing.
/// </summary>
internal sealed class ArenaScreen : Canvas
{
    /// <summary>Below all that home shows.</summary>
    private const int Order = -100;

    /// <summary>Frames in which the picture goes.</summary>
    private const int FadeFrames = 15;

    private readonly RenderCanvas _render;
    private readonly RawImage _seen = new() { Stretch = 0, Color = Inks.Leaf };
    private readonly StadiumPicture _picture = new() { IsShown = false };
    private RoutineHandle? _fade;

    public ArenaScreen()
    {
        SortingOrder = Order;
        SceneObject.Add<OvCanvasScaler>();
        _render = new RenderCanvas { AutoCreate = false, RenderSize = RenderCanvas.RenderType.ScreenSize, RawImage = _seen };
        Children = [new Panel { Stretch = 0, With = [_render], Children = [_seen] }, _picture];
    }

    /// <summary>The picture covers the view.</summary>
    public bool IsPictureShown { get; private set; }

    /// <summary>Makes the texture ahead of the camera: one frame hasn't the time for both.</summary>
    public void Prepare()
    {
        _render.ForceCreate([]);
        Device.Prepare(_render.RenderTexture!); // was just made
        _seen.Picture = null;
    }

    /// <summary>Shows what a camera sees from now on, in the texture that is prepared.</summary>
    public void Watch(Camera camera)
    {
        _render.Cameras = [camera];
        camera.Target = _render.RenderTexture;
        _seen.Picture = _render.RenderTexture;
        _seen.Color = Color.White;
    }

    /// <summary>Ends when the load has, with or without a picture.</summary>
    public IEnumerator LoadPicture(long leagueID, MstRivalGroupEnum rivalGroupID)
    {
        yield return null;
        if (ArenaHomeModelLoader.NameOf(leagueID, rivalGroupID) is { Length: > 0 } name)
            yield return SpriteManager.GetSprite("2D/Stadium/" + name, Put).WaitForLoading();
    }

    /// <summary>It comes at once, and goes softly.</summary>
    public void ShowPicture(bool isShown, bool isForRivals)
    {
        if (isShown)
            _picture.ShowDeck(isForRivals);
        if (IsPictureShown == isShown)
            return;

        IsPictureShown = isShown;
        _fade?.Stop();
        _picture.IsShown = true;
        _picture.Alpha = 1;
        if (!isShown)
            _fade = StartRoutine(Fade());
    }

    protected override void OnEnabled() => Screen.Resized += Renew;

    protected override void OnDisabled() => Screen.Resized -= Renew;

    private IEnumerator Fade()
    {
        for (var frame = 0; frame < FadeFrames; frame++)
        {
            _picture.Alpha = 1 - (float)frame / FadeFrames;
            yield return null;
        }

        _picture.IsShown = false;
    }

    private void Put(Sprite picture)
    {
        if (!_picture.IsAlive())
            return;

        (_picture.Sprite, _picture.Enabled) = (picture, true);
        CoverScreen();
    }

    /// <summary>Only screens of odd shapes see it larger than it was drawn.</summary>
    private void CoverScreen()
    {
        _picture.SetNativeSize();
        var missing = Rect.Size / _picture.Rect.Size;
        _picture.Rect.SizeDelta *= MathF.Max(1, MathF.Max(missing.X, missing.Y));
    }

    /// <summary>The canvas hears of the new size, too, and perhaps later.</summary>
    private IEnumerator CoverNewScreen()
    {
        yield return null;
        CoverScreen();
    }

    private void Renew()
    {
        if (_picture.Enabled)
            StartRoutine(CoverNewScreen());
        if (_render.RenderTexture.IsAlive())
            _render.ForceCreate([.. _render.Cameras.Where(camera => camera.IsAlive())]);
    }
}
