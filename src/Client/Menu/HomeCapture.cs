namespace Qel.Client.App;

/// <summary>Takes a picture of the page that is left, and slides it aside in the page's place.</summary>
public sealed class HomeCapture : SingletonBehaviour<HomeCapture>
{
    /// <summary>Above the pages, below the bars.</summary>
    private const int Order = -1;

    private readonly RawImage _image = new();
    private readonly Panel _root;
    private readonly RenderCanvas _renderCanvas;
    private readonly Canvas _canvas;
    private Vector2 _size;
    private float _sign = 1;

    public HomeCapture()
    {
        _renderCanvas = new RenderCanvas { AutoCreate = false, RenderSize = RenderCanvas.RenderType.ScreenSize, RawImage = _image };
        _root = new Panel { Stretch = 0, With = [_renderCanvas], Children = [_image] };
        _canvas = new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_root], IsShown = false };
        _canvas.SceneObject.SetParent(SceneObject);
    }

    /// <summary>Sees what is on the picture.</summary>
    public required Camera Camera { get; init; }

    /// <summary>The side to which the picture goes.</summary>
    public void SetPos(float sign) => _sign = sign;

    public float Sign() => _sign;

    public void Capture()
    {
        _canvas.IsShown = true;
        if (_size != Screen.Size)
            _renderCanvas.ForceCreate([]);
        _size = Screen.Size;
        (_image.Width, _image.Height) = (_canvas.Width, _canvas.Height);
        _renderCanvas.Capture(Camera);
        Move(0);
    }

    public void Move(float x) => _root.X = x;

    /// <summary>The first picture takes longest, so an empty one is taken behind the curtain.</summary>
    protected override void OnStart()
    {
        Capture();
        _canvas.IsShown = false;
    }
}
