/*
 * Sets out ten small things of the world in two rows, each with a caption on a canvas above. Build
 * walks through the table of names and factories, puts what each factory makes on a stand, and
 * finds the caption's place through the camera. MakeBoard gives most samples their picture, and
 * Paint fills the textures that are computed here. Movement comes from components on the things
 * themselves, or from Play, which needs the component it changes on the same object.
 */
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Things in the world that move, turn or change their surface by themselves.</summary>
internal static class SurfacesPage
{
    private const int Columns = 5;
    private const float Apart = 4.7f;

    /// <summary>
    /// One mesh shared by the boards, so a change to its corners would show on all of them.
    /// </summary>
    private static readonly Mesh _board = MakeBoardMesh();

    /// <summary>
    /// Holds the factories, not the things, so nothing is made before Build calls them. The order
    /// here decides the place: five to a row, front to back as Build counts.
    /// </summary>
    private static readonly (string Name, Func<Component> Make)[] _things =
    [
        ("Swings", MakeSign), ("Goes round", MakeWanderer), ("Faces you", MakeBillboard), ("Monitor", MakeMonitor), ("Line", MakeLine),
        ("Scrolls", MakeRiver), ("Zooms", MakeZoom), ("Flip-book", MakeFlipBook), ("Appears", MakeApparition), ("Changes colour", MakeBall),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        var camera = Field.CreateCamera();
        // Leaves out the first object of the field and puts this camera in its place, because the
        // captions below are worked out with it.
        foreach (var thing in Field.Build().Skip(1).Prepend(camera.SceneObject))
            yield return thing;

        var captions = new List<Element>();
        for (var i = 0; i < _things.Length; i++)
        {
            // Whole division gives the row and the remainder the column. Number 7 is in column 2
            // of row 1, so it stands at X = 0 and Z = 2.6 - 5.2 = -2.6.
            var place = new Vector3((i % Columns - 2) * Apart, 0, 2.6f - i / Columns * 5.2f);
            var stand = new SceneObject(_things[i].Name) { Transform = { LocalPosition = place } };
            _things[i].Make().SceneObject.SetParent(stand);
            yield return stand;

            // A point 1.5 before the stand, turned into screen coordinates. Half the label's size,
            // 110 and 16, is taken off to centre it there. This happens once, so the captions fit
            // only while the camera keeps its view.
            var below = camera.WorldToScreen(place - Vector3.UnitZ * 1.5f);
            captions.Add(new Label(_things[i].Name)
            {
                Font = Fonts.Tag, Anchor = Anchor.LowerLeft, X = below.X - 110, Y = below.Y - 16,
                Width = 220, Height = 32, Alignment = Anchor.MiddleCenter,
            });
        }

        // Comes last, since the loop has to gather the captions first.
        yield return new Canvas { Name = "Captions", With = [new OvCanvasScaler()], Children = captions }.SceneObject;
    }

    private static Mesh MakeBoardMesh()
    {
        var mesh = Shapes.Square(1.2f);
        // Takes the corners by reference, so the change reaches the mesh and not a copy.
        foreach (ref var corner in mesh.Vertices.AsSpan())
            corner.A = (byte)Surface.Dull;
        return mesh;
    }

    /// <summary>An upright board that wears a picture.</summary>
    private static MeshRenderer MakeBoard(Texture picture, string shader = "Toon", params Component[] with)
    {
        // A material for each board, so that changing the surface of one leaves the others as they
        // are.
        var material = new Material(shader);
        material.Set("_MainTex", picture);
        var board = new MeshRenderer
        {
            Mesh = _board, Material = material,
            Transform = { LocalPosition = new(0, 1.3f, 0), LocalEulerAngles = new(-60, 0, 0) },
        };
        // Added in the order given, so a component stands before the clip player that changes it.
        foreach (var component in with)
            board.SceneObject.Add(component);
        return board;
    }

    private static Texture Card(string name) => Assets.Get<Texture>("2D/Character/Icon/Cha_Icon01_" + name);

    private static MeshRenderer MakeSign() =>
        MakeBoard(Card("FrogPrince"), with: new SimpleRotateSin { Sec = 160, Rotate = new(-60, 0, 14) });

    private static SimpleXform MakeWanderer()
    {
        var way = new SimpleXform { Offset = new(0, 0, 1.1f), Rotate = new(0, 70, 0), Transform = { LocalPosition = new(-0.8f, 0, 0) } };
        var cat = Field.Place("Unit_StargazerCat", 0, 0, 0);
        var clips = cat.GetBelow<ClipPlayer>()!; // all units have one
        // Keeps the unit from starting a clip by itself, so that the walk is what plays.
        clips.PlaysWhenActivated = false;
        clips.Play("Walk_lp");
        // The cat walks on the spot; its parent carries it along.
        cat.SetParent(way.SceneObject);
        return way;
    }

    private static CustomBillboard MakeBillboard()
    {
        var board = new CustomBillboard { EnableTwoSide = false, Transform = { LocalPosition = new(0, 1.3f, 0) } };
        var picture = MakeBoard(Card("HoneyLancer"));
        // The billboard already stands 1.3 high, so the picture gives up its own 1.3, or it would
        // hang at 2.6.
        picture.Transform.LocalPosition = Vector3.Zero;
        picture.Transform.LocalEulerAngles = new(-90, 180, 0);
        picture.SceneObject.SetParent(board.SceneObject);
        return board;
    }

    /// <summary>The audience sees itself.</summary>
    private static RenderTarget MakeMonitor()
    {
        var eye = new Camera
        {
            Order = -5, FieldOfView = 26, Background = Color.Rgb(0x8FD3F0),
            Transform = { LocalPosition = new(6.8f, 2.4f, 0) },
        };
        eye.Transform.LookAt(new(6.8f, 1.3f, 9));
        // The eye is neither returned nor put under the stand, so it has to be placed in the scene
        // here.
        Scenes.Place(eye.SceneObject);
        var target = new RenderTarget { Cameras = [eye], Width = 256, Height = 256, Samples = 4 };
        var screen = MakeBoard(Texture.White);
        screen.SceneObject.SetParent(target.SceneObject);
        target.SceneObject.Add(new Client.App.Terrain()).SetRenderer(screen);
        return target;
    }

    /// <summary>
    /// Wind fills the 24 points on update, and the clip changes the colour through OvLineRenderer,
    /// so the three must share one object.
    /// </summary>
    private static LineRenderer MakeLine()
    {
        var line = new LineRenderer { PointCount = 24, Ribbon = new() { Width = 0.3f } };
        line.SceneObject.Add(new OvLineRenderer());
        line.SceneObject.Add(Play<OvLineRenderer>(2, (colors, t) => colors.Color = Inks.Gold.Mix(Inks.Berry, Wave(t))));
        line.SceneObject.Add(new Wind());
        return line;
    }

    private static MeshRenderer MakeRiver() =>
        MakeBoard(Stripes(Inks.Sky), with: new UVAnimation3 { ScrollSpeedU = 0.5f, ScrollSpeedV = 0.2f });

    /// <summary>
    /// The scale goes from 1 to 4 and back. Paint lets textures repeat, so more stripes appear
    /// instead of a stretched edge.
    /// </summary>
    private static MeshRenderer MakeZoom() =>
        MakeBoard(Stripes(Inks.Leaf), with: [new UVAnimator(), Play<UVAnimator>(4, (texture, t) => texture.Scale = new(1 + 3 * Wave(t)))]);

    /// <summary>
    /// The sheet of 256 by 128 holds 4 by 2 pictures of 64 pixels. Locate and the 64s in Blink must
    /// agree with that.
    /// </summary>
    private static MeshRenderer MakeFlipBook() => MakeBoard(Paint(256, 128, Blink), with: new UVSheet { Locate = (4, 2), Speed = 8 });

    private static MeshRenderer MakeApparition() => MakeBoard(
        Paint(128, 128, Hill), "MaskThreshold",
        new Material_Mask_Threshold { MainColor = Inks.Gold, SubColor = Inks.Berry },
        Play<Material_Mask_Threshold>(3, (mask, t) => mask.Threshold = Wave(t)));

    private static MeshRenderer MakeBall()
    {
        var ball = new MeshRenderer
        {
            Mesh = Shapes.Ball(Color.White, 24), Material = new Material("Toon"),
            Transform = { LocalPosition = new(0, 1, 0) },
        };
        ball.SceneObject.Add(new MaterialAnimator());
        ball.SceneObject.Add(Play<MaterialAnimator>(3, (look, t) => look.Color = Color.White.Mix(Inks.Blue, Wave(t))));
        return ball;
    }

    /// <summary>Changes something over and over.</summary>
    private static ClipPlayer Play<T>(float seconds, Action<T, float> change) where T : class =>
        new() { Clips = [new Clip((pose, t) => change(pose.Get<T>()!, t), seconds) { Wrap = WrapMode.Loop }] };

    /// <summary>
    /// Gives 0 at 0, 0.5 at a quarter, 1 at half and 0 again at 1, so a loop has no jump where it
    /// starts over.
    /// </summary>
    private static float Wave(float t) => 0.5f - 0.5f * MathF.Cos(t * MathF.Tau);

    /// <summary>
    /// Each stripe is 16 wide along a row, so the pattern repeats after 32 pixels, fits twice into
    /// 64 and meets itself at the edges.
    /// </summary>
    private static Texture Stripes(Color color) => Paint(64, 64, (x, y) => (x + y) / 16 % 2 == 0 ? color : Inks.Paper);

    /// <summary>Eight pictures of an eye that closes and opens.</summary>
    private static Color Blink(int x, int y)
    {
        // Number of the picture on the sheet: x = 130 and y = 70 give 2 + 1 * 4 = 6.
        var picture = x / 64 + y / 64 * 4;
        // Both run from -1 to 1 within one picture, and the height is then divided by how far the
        // eye is open. Picture 0 has Wave(0.5) = 1, fully open; picture 4 has Wave(1) = 0 and
        // divides by 0.08, which leaves a slit. The 0.08 also keeps the divisor from becoming
        // zero.
        var (across, up) = (x % 64 / 32f - 1, (y % 64 / 32f - 1) / (0.08f + 0.92f * Wave(0.5f + picture / 8f)));
        var distance = MathF.Sqrt(across * across + up * up);
        return distance > 0.85f ? Inks.Gold : distance > 0.4f ? Color.White : Inks.Ink;
    }

    /// <summary>The brighter a place, the longer it shows.</summary>
    private static Color Hill(int x, int y)
    {
        // Highest near the middle and falling to 0 about 64 pixels away, with ripples of up to
        // 0.12 so that the edge isn't an even circle. In the corners the distance is about 90, the
        // height falls below 0 and the pixel becomes clear.
        var height = 1 - Vector2.Distance(new(x, y), new(63.5f)) / 64 + 0.12f * MathF.Sin(x * 0.3f) * MathF.Sin(y * 0.3f);
        return new(height, height, height, height > 0 ? 1 : 0);
    }

    /// <summary>
    /// Asks for the colour of each pixel, row by row from y = 0, and stores four bytes for it. In a
    /// width of 64, number 130 is x = 2 and y = 2.
    /// </summary>
    private static Texture Paint(int width, int height, Func<int, int, Color> colorAt)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), colorAt(i % width, i / width).ToBytes());
        // Scrolling and zooming go past the edge of the picture, so the texture has to repeat.
        return new Texture(width, height, pixels) { Wrap = TextureWrap.Repeat };
    }

    /// <summary>Lets a line wave.</summary>
    private sealed class Wind : Component
    {
        protected override void OnUpdate()
        {
            // Looked up on the same object, so Wind works only beside a line renderer.
            var line = SceneObject.Get<LineRenderer>()!; // made for one
            // The points run from -1.3 to 23 * 0.11 - 1.3 = 1.23 across. Each is 0.4 radians
            // behind the one before, about one and a half waves in all, and the time moves the
            // wave on by 4 radians a second. ToWorld carries the points to where the stand is.
            for (var i = 0; i < line.PointCount; i++)
                line.Points[i] = Transform.ToWorld(new(i * 0.11f - 1.3f, 0.6f, MathF.Sin(i * 0.4f - (float)Time.Now * 4) * 0.6f));
        }
    }
}
