/*
 * Draws small scenes into the frame of 64 x 48 pixels that Studio sets up and reads single pixels
 * back. Eye sees two units from bottom to top, so a unit is 24 pixels, and a Board covers x from 8
 * to 56 over the full height; (32, 24) is the middle of both. A test places its things, calls Step
 * to have them drawn and only then reads, with y counted from below. The tests of image files and
 * of texture numbers go to Pictures and Device directly instead.
 */
using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;

namespace Qel.Engine.Tests;

/// <summary>Looks at pixels of small pictures: what covers what, and how colours mix.</summary>
public class PictureTests : Studio
{
    private static readonly Color _red = new(1, 0, 0);

    /// <summary>
    /// Has the shape of glDeleteTextures: a count and the address of that many 32-bit numbers.
    /// </summary>
    private delegate void GiveBack(int count, nint numbers);

    /// <summary>
    /// The hidden board is nearest, so it would cover both others if the camera's mask let its
    /// layer through. The blue one is placed after the red one, so red can't win just by being
    /// placed last.
    /// </summary>
    [Fact]
    public void A_camera_sees_its_layers_and_near_things_cover_far_ones()
    {
        Place(Eye());
        var near = Place(Board(_red, z: 1));
        Place(Board(new(0, 0, 1), z: 2));
        var hidden = Place(Board(Color.White, z: 0));
        hidden.SceneObject.Layer = Layers.Find("Hidden");
        Place(Board(Color.White, z: -5)); // behind the camera
        Step();
        AssertNear(_red, PixelAt(32, 24));

        near.SceneObject.SetActive(false);
        Step();
        AssertNear(new(0, 0, 1), PixelAt(32, 24));
    }

    [Theory]
    [InlineData("Toon", false)]
    [InlineData("Toon/Over", true)]
    public void Some_things_are_seen_through_those_before_them(string shader, bool isSeen)
    {
        Place(Eye());
        Place(Board(_red, z: 1));
        var far = Place(Board(Color.White, z: 2));
        far.Material = new Material(shader);
        // Writes into the mesh itself, by reference, before the first frame. The normals point at
        // the camera. The test then looks at green, which white has and red lacks.
        foreach (ref var corner in far.Mesh!.Vertices.AsSpan())
            (corner.G, corner.NormalZ) = (255, -127);
        Step();
        Assert.Equal(isSeen, PixelAt(32, 24).G > 0.5f);
    }

    /// <summary>
    /// The film is (0.8, 0.4, 0.2) with alpha 0.5 over (0.5, 0.6, 0.7). For red that makes 0.8 *
    /// 0.5 + 0.5 * 0.5 = 0.65, then 0.5 + 0.4 = 0.9, then 0.5 - 0.4 = 0.1, and 0.5 * 0.8 = 0.4.
    /// </summary>
    [Theory]
    [InlineData(5, 10, 0, 0.65f, 0.5f, 0.45f)] // covers by half
    [InlineData(5, 1, 0, 0.9f, 0.8f, 0.8f)] // adds
    [InlineData(5, 1, 2, 0.1f, 0.4f, 0.6f)] // takes away
    [InlineData(0, 3, 0, 0.4f, 0.24f, 0.14f)] // multiplies
    public void Blend_numbers_mix_colours(int source, int target, int operation, float r, float g, float b)
    {
        var camera = Place(Eye());
        camera.Background = new(0.5f, 0.6f, 0.7f);
        var material = new Material("Flat");
        material.Set("_SrcBlend", source);
        material.Set("_DstBlend", target);
        material.Set("_BlendOp", operation);
        Place(new Film(material, new Color(0.8f, 0.4f, 0.2f, 0.5f)));
        Step();
        AssertNear(new(r, g, b), PixelAt(32, 24));
    }

    /// <summary>The device gets them in several portions.</summary>
    [Fact]
    public void The_last_of_many_things_in_one_list_has_its_own_place_and_colour()
    {
        Place(Eye());
        var queue = Place(new Queue { Mesh = Board(Color.White, z: 0).Mesh, Material = new Material("Toon/Plain/Instancing") });
        foreach (ref var corner in queue.Mesh!.Vertices.AsSpan())
            corner.NormalZ = -127;
        Step();
        // Black would mean that the last one isn't in its place, blue that it got the colour of
        // the others.
        Assert.True(PixelAt(32, 24) is { R: > 0.4f, B: < 0.1f });
    }

    [Fact]
    public void Still_things_show_their_changes()
    {
        Place(Eye());
        var board = Place(Board(_red, z: 1));
        board.IsStill = true;
        Step(4);
        AssertNear(_red, PixelAt(32, 24));

        // Being still must not freeze the look: a new colour has to show in the very next frame
        // and stay there in the later ones.
        board.Material!.Set("_Color", new Color(0, 1, 0));
        Step();
        AssertNear(new(0, 1, 0), PixelAt(32, 24));
        Step(3);
        AssertNear(new(0, 1, 0), PixelAt(32, 24));

        board.SceneObject.Destroy();
        Step(3);
        AssertNear(Color.Black, PixelAt(32, 24));
    }

    /// <summary>Their edges are smoothed strip by strip.</summary>
    [Fact]
    public void Still_things_stay_where_they_are()
    {
        Place(Eye());
        var board = Place(Board(_red, z: 1));
        // Turned, so that its edges run across pixels and have something to smooth.
        board.SceneObject.Transform.LocalEulerAngles = new(0, 0, 30);
        Step();
        var moving = Device.Read(Device.Frame).Pixels!;
        board.IsStill = true;
        Step(10);
        var still = Device.Read(Device.Frame).Pixels!;
        // Compares bytes, four to a pixel. At least one must differ, or the still board would be
        // drawn just like the moving one; more than a twentieth, 614 of 12,288, would mean that it
        // has moved.
        var edges = moving.Zip(still).Count(pair => Math.Abs(pair.First - pair.Second) > 8);
        Assert.InRange(edges, 1, moving.Length / 20);
    }

    [Fact]
    public void A_texture_that_a_camera_draws_shows_on_things()
    {
        var picture = new RenderTexture(16, 16);
        var studio = Eye();
        studio.Target = picture;
        studio.Background = new Color(0, 1, 1);
        // Draws before the other camera, so the picture is ready within the same step. With no
        // layers to see it holds just its background.
        studio.Order = -1;
        studio.LayerMask = 0;
        Place(studio);
        Place(Eye());
        Place(Board(Color.White, z: 1)).Material!.Set("_MainTex", picture);
        Step();
        AssertNear(new(0, 1, 1), PixelAt(32, 24));
    }

    [Fact]
    public void Pixels_are_shown_the_right_way_up_and_changes_arrive()
    {
        // The first row of the bytes is the upper one: red shows at y = 40, blue at y = 8. The
        // sharp filter keeps the two from mixing.
        var texture = new Texture(1, 2, [255, 0, 0, 255, 0, 0, 255, 255]) { Filter = TextureFilter.Sharp };
        Place(Eye());
        Place(Board(Color.White, z: 1)).Material!.Set("_MainTex", texture);
        Step();
        AssertNear(_red, PixelAt(32, 40));
        AssertNear(new(0, 0, 1), PixelAt(32, 8));

        // Byte 4 is the red of the second pixel, so blue turns to magenta. Only the row that
        // changed is handed over.
        texture.Pixels![4] = 255;
        texture.Apply(firstRow: 1, rows: 1);
        Step();
        AssertNear(new(1, 0, 1), PixelAt(32, 8));
    }

    /// <summary>By the second time it may be another one's.</summary>
    [Fact]
    public void The_number_of_a_destroyed_texture_is_given_back_once()
    {
        var numbers = new List<int>();
        GiveBack giveBack = (_, number) => numbers.Add(Marshal.ReadInt32(number));
        // Functions are looked up through the loader that Open gets, so the device has to be
        // opened anew to call ours in place of the real one.
        Device.Close();
        Device.Open(
            name => name == "glDeleteTextures" ? Marshal.GetFunctionPointerForDelegate(giveBack) : SDL3.SDL_GL_GetProcAddress(name),
            finishesFrames: true);
        var texture = new Texture(1, 1, [1, 2, 3, 255]);
        Device.Prepare(texture);
        // The first Present follows the Destroy, the second one the finalizers. Both could give
        // the number back, but only one call may arrive.
        texture.Destroy();
        Device.Present(Screen.Size);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Device.Present(Screen.Size);
        Assert.Single(numbers);
    }

    /// <summary>Its header claims 16,000 pixels each way. Room for them would take a gigabyte.</summary>
    [Fact]
    public void A_file_that_claims_to_be_huge_is_no_picture()
    {
        // Has to be announced, since an unexpected warning fails the test.
        ExpectLog("too many");
        var file = Pictures.EncodePng(new Texture(1, 1, [1, 2, 3, 255]));
        Assert.Equal([1, 2, 3, 255], Pictures.Decode(file)!.Pixels);

        // Width and height are at bytes 16 and 20 of a PNG, after 8 bytes of signature and the
        // length and name of the first chunk. The checksum isn't renewed.
        System.Buffers.Binary.BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), 16_000);
        System.Buffers.Binary.BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), 16_000);
        // Counts what this thread allocates, even if it is freed again, so a large buffer can't
        // slip by.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Null(Pictures.Decode(file));
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 1_000_000);
    }

    /// <summary>It claims one pixel and unpacks to a hundred million bytes.</summary>
    [Fact]
    public void A_file_that_holds_more_than_it_claims_is_no_picture()
    {
        ExpectLog("holds more");
        using var packed = new MemoryStream();
        // Closed before the length is read, because only then is the end of the packed data
        // written; leaveOpen keeps the memory readable.
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            for (var i = 0; i < 100; i++)
                zip.Write(new byte[1_000_000]);
        }

        var file = Pictures.EncodePng(new Texture(1, 1, [1, 2, 3, 255]));
        // The signature has 8 bytes and the header chunk 4 + 4 + 13 + 4 = 25.
        const int start = 33; // of the pixels
        var length = new byte[4];
        System.Buffers.Binary.BinaryPrimitives.WriteInt32BigEndian(length, (int)packed.Length);
        // The last 16 bytes are the old checksum of the pixels and the closing chunk of 12.
        Assert.Null(Pictures.Decode([.. file[..start], .. length, .. "IDAT"u8, .. packed.ToArray(), .. file[^16..]]));
    }

    /// <summary>One column is red and the next one white; below a line in the middle they are blue and white.</summary>
    [Theory]
    [InlineData(512, 512)]
    [InlineData(301, 203)] // halves don't come out even
    public void Large_pictures_are_smooth_when_they_are_small(int width, int height)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            // Columns alternate between 0 and 255. Above the middle they fill green and blue under
            // a full red, below it red and green under a full blue, so the averages are (1, 0.5,
            // 0.5) and (0.5, 0.5, 1). A pixel that met a single column would show 0 or 1 instead
            // of the half.
            var (rest, isLower) = ((byte)(i % width % 2 * 255), i / width >= height / 2);
            pixels[4 * i] = isLower ? rest : (byte)255;
            pixels[4 * i + 1] = rest;
            pixels[4 * i + 2] = isLower ? (byte)255 : rest;
            pixels[4 * i + 3] = 255;
        }

        Place(Eye());
        Place(Board(Color.White, z: 1)).Material!.Set("_MainTex", new Texture(width, height, pixels) { HasMipmaps = true });
        Step();
        AssertNear(new(1, 0.5f, 0.5f), PixelAt(32, 40));
        AssertNear(new(0.5f, 0.5f, 1), PixelAt(32, 8));
    }

    [Fact]
    public void Shadows_of_another_camera_fall_on_the_ground()
    {
        var map = new RenderTexture(32, 32);
        // Sees only the caster and draws its silhouette into the map, before the other camera
        // needs it.
        var sun = Eye();
        (sun.Target, sun.DrawsSilhouettes, sun.Order) = (map, true, -1);
        (sun.Background, sun.LayerMask) = (Color.Clear, Layers.Mask("Caster"));
        Place(sun);
        var caster = Board(Color.White, z: 0.5f);
        caster.Material = new Material("Toon");
        caster.Material.Set("_ShadowColor", _red);
        caster.Transform.LocalScale = new(0.5f);
        caster.SceneObject.Layer = Layers.Find("Caster");
        Place(caster);

        // Doesn't see the caster, so red in the middle can only be its shadow.
        var eye = Eye();
        eye.LayerMask = Layers.Mask("Default");
        Place(eye);
        var ground = Place(Board(Color.White, z: 1));
        ground.Material!.Set("_ShadowMap", map);
        ground.Material.Set("_ShadowAlpha", 1);
        // The projection gives -1 to 1, but the map is read from 0 to 1: -1 * 0.5 + 0.5 = 0 and 1
        // * 0.5 + 0.5 = 1. The order counts, as the matrices apply from left to right.
        ground.Material.Set(
            "_ShadowMatrix",
            sun.WorldToCamera * sun.Projection * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(new(0.5f)));
        Step();
        AssertNear(_red, PixelAt(32, 24));
        // Lies about 0.9 units left of the middle: still on the ground, but beyond the caster,
        // which at half size reaches 0.5.
        AssertNear(Color.White, PixelAt(10, 24));
    }

    private static Camera Eye() => new()
    {
        IsOrthographic = true,
        HalfHeight = 1,
        Near = 0,
        Far = 10,
        LayerMask = Layers.Mask("Default"),
    };

    /// <summary>Only the last one is in view.</summary>
    private sealed class Queue : InstancedRenderer
    {
        protected override void Fill(Instances instances, Camera camera)
        {
            var all = instances.Fill(500);
            // By reference, since a copy would leave the instances themselves unset.
            foreach (ref var one in all)
            {
                one.PlaceAt(Matrix4x4.CreateTranslation(100, 0, 1));
                (one.Color, one.AddColor) = (Color.White, new(0, 0, 1));
            }

            all[^1].PlaceAt(Matrix4x4.CreateTranslation(0, 0, 1));
            all[^1].AddColor = _red;
        }
    }

    /// <summary>A square that fills the picture's height and faces the camera.</summary>
    private static MeshRenderer Board(Color color, float z)
    {
        var material = new Material("Ground");
        material.Set("_Color", color);
        return new MeshRenderer
        {
            Mesh = new Mesh([Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], [0, 1, 2, 0, 2, 3]),
            Material = material,
            Transform = { LocalPosition = new(0, 0, z) },
        };
    }

    /// <summary>
    /// Corners go from -1 to 1 and texture places from 0 to 1, with V = 1 at the top.
    /// </summary>
    private static Vertex Corner(float x, float y) => new()
    {
        Position = new(x, y, 0),
        U = (Half)(x / 2 + 0.5f),
        V = (Half)(y / 2 + 0.5f),
    };

    /// <summary>Covers the whole picture.</summary>
    private sealed class Film : Renderer
    {
        private readonly Quads _quads = new();

        public Film(Material material, Color color)
        {
            Material = material;
            _quads.Add(new(0, 0, 1), new(2, 0, 0), new(0, 2, 0), new Area(0, 0, 1, 1), color.ToBytes());
        }

        public override void Draw(Phase phase, Camera? camera) => Device.Draw(_quads, Material!, phase);
    }
}
