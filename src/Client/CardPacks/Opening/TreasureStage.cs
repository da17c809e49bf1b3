namespace Qel.Client.App;

/// <summary>Where a box stands before a camera of its own; the picture lies on the canvas.</summary>
internal sealed class TreasureStage : Component
{
    /// <summary>
    /// The picture is as wide as the widest screen and as high as the highest, so that a box can fall in from above and its shadow
    /// from the side.
    /// </summary>
    public const int Wide = 1680;

    public const int Tall = 960;

    /// <summary>Far from whatever else a scene shows, but on the ground, where figures throw their shadows.</summary>
    private static readonly Vector3 _place = new(4000, 0, 0);

    private static readonly int _layer = Layers.Find("CardPack2D");

    private readonly SceneObject _boxParent = new("Box") { Transform = { LocalEulerAngles = new(0, 156, 0) } };
    private readonly RenderTarget _target = new() { AutoCreate = false, Samples = Quality.Level > Quality.Lightest ? 4 : 1 };

    public TreasureStage()
    {
        var camera = new Camera { FieldOfView = 22, Background = Color.Clear, LayerMask = 1 << _layer, Near = 1, Far = 60 };
        SceneObject.Add(_target);
        camera.SceneObject.SetParent(SceneObject);
        _boxParent.SetParent(SceneObject);
        Transform.LocalPosition = _place;
        camera.Transform.LocalPosition = new(0, 5.2f, -12);
        camera.Transform.LookAt(_place + new Vector3(0, 0.62f, 0));
        _target.ForceCreate([camera], Wide, Tall);
    }

    public Texture? Picture => _target.RenderTexture;

    /// <summary>Puts a box there. Its clips are driven by the players' tracks that are called "Box".</summary>
    public void Show(SceneTemplate template, IEnumerable<TimelinePlayer> players)
    {
        var box = template.Create(_boxParent);
        box.SetLayerBelow(_layer);
        if (box.GetBelow<ClipPlayer>() is not { } clips)
            return;

        clips.Clips.First(clip => clip.Name == "Fall").Sample(box, 0);
        foreach (var player in players)
            player.BindObject("Box", clips);
    }
}
