/*
 * Builds the shopkeepers' corner: a small 3D stage whose own camera draws into a texture, and a
 * RawImage that shows it in the shop with a tap area, a sold-out label and a speech balloon. The
 * constructor sets all this up once and leaves the stage switched off. PlaceOnStage puts a model
 * where the camera sees it, and StatesOf gives it its idle loop. ShowStage switches camera and
 * picture together, so the texture is drawn only while it is seen.
 */
namespace Qel.Client.App;

public sealed partial class ShopPemble
{
    private const string PemblePath = "3D/Home/z90001_Pemble";
    private const string CatPath = "3D/Home/z90101_Cat";
    private const string BoardPath = "3D/Home/Shop_SoldOutBoard";
    private const string EyelidsPath = "null_TRS/z90001_Pemble/Face/Lids";

    private const string CommentIn = "Shop_NaviChara_in01";
    private const string CommentOut = "Shop_NaviChara_out01";

    /// <summary>Their stage is far away from whatever else a scene shows.</summary>
    private static readonly Vector3 _stagePlace = new(-1000, 2000, 0);

    /// <summary>
    /// These places count from the stage's root, which is why they are small although the stage is
    /// far away.
    /// </summary>
    private static readonly Vector3 _pemblePlace = new(-0.12f, 0, 0);
    private static readonly Vector3 _catPlace = new(0.74f, 0, -0.3f);
    private static readonly Vector3 _boardPlace = new(-0.15f, 0, -0.75f);

    /// <summary>
    /// The camera's mask has only this layer's bit, so layer 8 would give 256. A figure on another
    /// layer would stay invisible in the picture.
    /// </summary>
    private static readonly int _layer = Layers.Find("UnitStudio");

    /// <summary>
    /// CommentIn has no transition, so the balloon stays until CommentOut is played, which then
    /// leads to the hidden state.
    /// </summary>
    private static readonly AnimatorStates _comments = new()
    {
        Start = "Wait",
        ["Wait"] = Motions.Hidden,
        [CommentIn] = Motions.Grow(),
        [CommentOut] = Motions.Vanish(0.14f),
        Transitions = [Transition.After(CommentOut, "Wait")],
    };

    private readonly Panel _dispRoot;
    private readonly Animator _commentAnimator = new() { States = _comments };
    private readonly Label _comment = new()
    {
        Font = Fonts.Strong, Stretch = new Border(20, 12, 20, 12),
        Fit = (16, Fonts.Strong.Size), Alignment = Anchor.MiddleCenter, Wraps = true,
    };
    private readonly RawImage _picture;
    private readonly Label _soldOut;
    private readonly SceneObject _root = new("Shopkeepers") { Transform = { LocalPosition = _stagePlace } };
    /// <summary>
    /// A half height of 1.2 shows 2.4 units from top to bottom. At the picture's 360 by 320 that
    /// makes 2.7 units across. The clear background lets the shop show around the figures.
    /// </summary>
    private readonly Camera _camera = new()
    {
        IsOrthographic = true, HalfHeight = 1.2f, Near = 0.5f, Far = 30, Background = Color.Clear, LayerMask = 1 << _layer,
        Transform = { LocalPosition = new(0, 2.6f, -10), LocalEulerAngles = new(9.2f, 0, 0) },
    };

    /// <param name="isSoldOut">Whether a part of the shop has nothing left.</param>
    public ShopPemble(Func<ShopUiButtonType, bool> isSoldOut)
    {
        _isSoldOut = isSoldOut;
        (Width, Height) = (320, 440);
        _soldOut = new Label(Message.Get(MstMessageEnum.ShopSoldOut))
        {
            Font = Fonts.Strong, Anchor = Anchor.LowerCenter, X = -22, Y = 62, Width = 104, Height = 44,
            Fit = (15, 28), Alignment = Anchor.MiddleCenter, Wraps = true, IsShown = false,
        };
        _picture = new RawImage { Anchor = Anchor.LowerCenter, Width = 360, Height = 320, IsShown = false };
        // The tap area is smaller than the picture, 260 by 270 after the borders, so taps at its
        // empty edges don't count.
        _picture.Add(new QelButton(OnTap) { Stretch = new Border(50, 10, 50, 40), With = [new HitArea()] });
        _dispRoot = Add(new Panel { Stretch = 0, Children = [_picture, _soldOut, MakeBalloon()] });
        _camera.SceneObject.SetParent(_root);
        // The stage hangs in the scene and not under this element, so it needs AutoDestroy to go
        // away with it.
        Scenes.Place(AutoDestroy(_root));
        // Edges are smoothed with 4 samples, but not at the lightest quality.
        var target = _root.Add(new RenderTarget { AutoCreate = false, Samples = Quality.Level > Quality.Lightest ? 4 : 1 });
        // The texture is made here in the picture's own size, before the picture takes it. Another
        // size for the picture alone would stretch the figures.
        target.ForceCreate([_camera], (int)_picture.Width, (int)_picture.Height);
        _picture.Picture = target.RenderTexture;
        ShowStage(false);
    }

    /// <summary>They wait in other ways from time to time, and come back to that after all that ends.</summary>
    private static AnimatorStates StatesOf(Model model) => new()
    {
        Clips = model.Clips,
        Transitions =
        [
            Transition.After("Idle_lp", "Idle_lp 0"), Transition.After("Idle_lp 0", "Idle_lp 1"), Transition.After("Idle_lp 1", "Idle_lp"),
            .. from state in (string[])["In", "Sold_In", .. _reactions.Select(reaction => reaction.ToString())]
               select Transition.After(state, "Idle_lp") with { Blend = 0.15f },
        ],
    };

    /// <summary>Nothing is drawn while nobody is there.</summary>
    private void ShowStage(bool isShown) => _camera.Enabled = _picture.IsShown = isShown;

    private SceneObject PlaceOnStage(Model model, Vector3 place, float shadow)
    {
        var figure = model.CreateNodes();
        figure.Add(new FigureRenderer { Mesh = model.Mesh, Root = figure, Material = new Material("Toon") });
        var disc = SimpleShadow.CreateTemplate();
        disc.SetParent(figure);
        disc.Transform.LocalScale = new(shadow);
        // Comes after the shadow has been attached, so that the disc gets the camera's layer too.
        figure.SetLayerRecursively(_layer);
        // Joined to the root before the position is set, so that the place counts from the stage
        // and not from the world.
        figure.SetParent(_root);
        (figure.Transform.LocalPosition, figure.Transform.LocalEulerAngles) = (place, new(0, 180, 0));
        return figure;
    }

    /// <summary>
    /// The animator sits on the panel, so balloon, tail and text grow and vanish as one.
    /// </summary>
    private Panel MakeBalloon() => new()
    {
        Anchor = Anchor.UpperCenter, Width = 280, Height = 112, With = [_commentAnimator],
        Children =
        [
            new Image(Art.Balloon) { Stretch = 0 },
            new Image(Art.BalloonTail) { Anchor = Anchor.LowerCenter, X = -20, Y = -22, Width = 34, Height = 26 },
            _comment,
        ],
    };
}
