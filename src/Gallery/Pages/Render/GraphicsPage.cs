/*
 * Lays out a page of eighteen samples of picture, mask and text effects, many of them moving.
 * Build starts the toolkit, then calls one factory per cell; Cell frames and names what comes
 * back, and Sheet sets the cells out six to a row. Play makes a looping clip that looks its target
 * up by type on the posed object and hands it the clip's progress. The component named in Play
 * must therefore sit on the same object, since the lookup doesn't check for null. Wave turns that
 * progress into a smooth way there and back, so a loop ends where it began.
 */
using System.Numerics;
using Qel.Client;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>What can be done to pictures and texts on a canvas, each at work.</summary>
internal static class GraphicsPage
{
    private static readonly Font _name = Fonts.Caption with { Size = 17, Color = Inks.Ink };
    private static readonly Font _run = Fonts.Label with { Size = 24 };

    /// <summary>A piece of candy, which goes on at its edges.</summary>
    private static readonly Sprite _stripes = MakeStripes(32);

    public static Sprite Card(string name) => Assets.Get<Sprite>("2D/Character/Icon/Cha_Icon01_" + name);

    public static Sprite Map => Assets.Get<Sprite>("2D/Map/BattleMap/Map_normal01");

    /// <summary>
    /// An iterator, so nothing here runs before the caller asks for the first object.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        // Comes before the cells, which are built as arguments of the next call. Eighteen of them
        // make three rows of six: 6 * 178 + 5 * 8 = 1108 across and 3 * 178 + 2 * 8 = 550 down,
        // inside the sheet's 1200 by 670.
        Toolkit.Start();
        yield return Toolkit.MakePage("Graphics", Sheet("Graphics",
            Cell("Pattern in a shape", ScrollingPicture()),
            Cell("Moving shape", MovingMask()),
            Cell("Soft mask", SoftMask()),
            Cell("Alpha masks", AlphaMasks()),
            Cell("Second picture", Decal()),
            Cell("Shadow", Shadow()),
            Cell("Grey", Grey()),
            Cell("Blends", Blends()),
            Cell("Colour of a group", ColorGroup()),
            Cell("Ramp of colours", Ramp()),
            Cell("Blur", Blur()),
            Cell("Colours of corners", Gradients()),
            Cell("Pulled at a corner", Bent()),
            Cell("Pictures by number", Pictures()),
            Cell("Repeated picture", Repeated()),
            Cell("Fits its width", Text(HorizontalOverflowEx.Fit)),
            Cell("Runs by", Text(HorizontalOverflowEx.Scroll)),
            Cell("Chosen and banned", Tabs())));
    }

    /// <summary>Up to three rows of samples.</summary>
    public static Board Sheet(string title, params Element[] cells) => new(title)
    {
        Width = 1200, Height = 670,
        Page = new Grid { Columns = 6, CellSize = new(178, 178), Spacing = new(8), Align = Anchor.MiddleCenter, Children = cells },
    };

    /// <summary>
    /// Takes over the element it is given: it becomes a child of the frame and its place is
    /// changed, so pass a fresh one for each cell.
    /// </summary>
    public static Image Cell(string name, Element content)
    {
        // Added to the content's own offset rather than set, so an element that already stands off
        // the middle keeps its distance. The lift makes room for the name, which takes up 8 to 32
        // above the lower edge.
        content.Y += 12;
        return new Image(Art.Hollow)
        {
            Children =
            [
                content,
                new Label(name)
                {
                    Font = _name, Width = 170, Height = 24, Y = 8,
                    Anchor = Anchor.LowerCenter, Alignment = Anchor.MiddleCenter,
                },
            ],
        };
    }

    /// <summary>Changes something over and over.</summary>
    public static ClipPlayer Play<T>(float seconds, Action<T, float> change) where T : class =>
        new() { Clips = [new Clip((pose, t) => change(pose.Get<T>()!, t), seconds) { Wrap = WrapMode.Loop }] };

    /// <summary>To and fro between 0 and 1.</summary>
    public static float Wave(float t) => 0.5f - 0.5f * MathF.Cos(t * MathF.Tau);

    /// <summary>
    /// The first value runs from 0 to 1, one full repeat of the stripes, so the loop starts over
    /// without a visible jump.
    /// </summary>
    private static VexoUIMaskedImage ScrollingPicture() => new()
    {
        Sprite = _stripes, Mask = Art.IconStar, Width = 130, Height = 130,
        With = [new VexoUIOffsetScaleUV(), Play<VexoUIOffsetScaleUV>(2, (picture, t) => picture.UVOffsetScale = new(t, 0, 4, 4))],
    };

    private static VexoUIMaskedImage MovingMask() => new()
    {
        Sprite = Card("StargazerCat"), Mask = Art.IconHeart, Width = 120, Height = 130,
        With = [Play<VexoUIMaskedImage>(4, (image, t) => image.MaskOffset = new(0, t))],
    };

    /// <summary>
    /// The map is 500 wide behind a window of 140, which leaves 180 to spare on either side. The
    /// clip moves it from 170 to -170 and back, so its edges stay 10 outside the window.
    /// </summary>
    private static VexoUISoftMask SoftMask() => new()
    {
        Width = 140, Height = 130, Softness = new(30, 30),
        Children = [new Image(Map)
        {
            Width = 500, Height = 280,
            With = [new ClipPlayer { Clips = [new Clip((pose, t) => pose.Move(x: 170 - 340 * Wave(t)), 8) { Wrap = WrapMode.Loop }] }],
        }],
    };

    /// <summary>
    /// The dot holds the heart and the heart holds the card, so the card lies under two masks, the
    /// inner of which swings. The star reaches 52 + 22 = 74 from the middle, past the heart's 65,
    /// which shows whether it is cut off.
    /// </summary>
    private static Panel AlphaMasks() => new()
    {
        Width = 140, Height = 130,
        Children =
        [
            new Image(Assets.GetSprite("3D/Effect/Pictures", "Dot"))
            {
                Width = 180, Height = 180, Kind = ImageKind.Simple, With = [new CustomAlphaMask()],
                Children =
                [
                    new Image(Art.IconHeart)
                    {
                        Width = 130, Height = 130, With = [new CustomAlphaMask(), new ClipPlayer { Clips = [Motions.Swing(14)] }],
                        Children =
                        [
                            new CustomImage(Card("StargazerCat")) { Width = 130, Height = 154 },
                            new NonMaskImage(Art.IconStar) { Width = 44, Height = 44, X = 52, Y = 52 },
                        ],
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// The first value grows from 0 to 0.5 beside a fixed 0.5, so their sum doesn't pass 1.
    /// </summary>
    private static MultiImage Decal() => new()
    {
        Sprite = Card("FrogPrince"), Image2 = Map, Color2 = new(1, 1, 1, 0.6f),
        MultiMode = MultiImageMultiMode.Decal, Image2UVType = MultiImageImage2UVType.Normalize,
        Width = 110, Height = 130, With = [Play<MultiImage>(5, (image, t) => image.UV1Scale = new(t / 2, 0, 0.5f, 1))],
    };

    private static MultiImage Shadow() => new()
    {
        Sprite = Art.IconCrown, MultiMode = MultiImageMultiMode.Decal, Color2 = Color.Clear, Width = 110, Height = 110,
        With = [new MultiImageShadow { EffectDistance = new(10, -12), EffectColor = Inks.Ink with { A = 0.4f } }],
    };

    private static Image Grey() => new(Card("FrogPrince"))
    {
        Width = 110, Height = 130,
        With =
        [
            new VexoUIDecorator { SaturateControl = true },
            Play<VexoUIDecorator>(3, (decorator, t) => decorator.SaturateStrength = Wave(t)),
        ],
    };

    /// <summary>
    /// Makes one drop per value of the enum, three to a row, with the second row 24 further right.
    /// Number 4 lands at X = 48 - 48 + 24 = 24 and Y = 26 - 52 = -26. There is room for two rows: a
    /// seventh drop would lie at Y = -78, beyond the map's lower edge at -65.
    /// </summary>
    private static Image Blends() => new(Map)
    {
        Width = 150, Height = 130,
        Children =
        [
            .. Enum.GetValues<BlendControl>().Select((blend, i) => new Image(Art.IconDrop)
            {
                Width = 48, Height = 48, X = i % 3 * 48 - 48 + i / 3 * 24, Y = 26 - i / 3 * 52,
                With = [new VexoUIDecorator { BlendControl = blend }],
            }),
        ],
    };

    /// <summary>
    /// The colour is set on the row alone, not on the icon or the label, so both show what the
    /// group does to its children. It is white at the start and end of a loop and berry halfway.
    /// </summary>
    private static Row ColorGroup() => new()
    {
        Width = 150, Height = 100, Gap = 4, Align = Align.Center, Pack = Align.Center,
        With =
        [
            new VexoUICanvasGroupColor(),
            Play<VexoUICanvasGroupColor>(3, (group, t) => group.Color = Color.White.Mix(Inks.Berry, Wave(t))),
        ],
        Children = [new Image(Art.IconSmile) { Width = 62, Height = 62 }, new Label(Sample.Of("まって", "Wait")) { Font = Fonts.Tag }],
    };

    private static Image Ramp() => new(Card("StargazerCat"))
    {
        Width = 110, Height = 130, With = [new GradationMap { Gradient = Gradient.Of(Inks.Night, Inks.Berry, Inks.Gold) }],
    };

    private static Image Blur() => new(Card("StargazerCat"))
    {
        Width = 110, Height = 130, With = [new VexoUIImageBlur(), Play<VexoUIImageBlur>(3, (blur, t) => blur.BlurWeight = 3 * Wave(t))],
    };

    private static Image Gradients() => new(Art.IconHeart)
    {
        Width = 120, Height = 120,
        With =
        [
            new GradientColor { ColorTopLeft = Inks.Gold, ColorBottomRight = Inks.Blue },
            new GradientAlpha { AlphaBottomLeft = 0, AlphaBottomRight = 0.2f },
        ],
    };

    /// <summary>
    /// Only the top right corner is moved, by up to 16 across and 26 up halfway through the loop.
    /// </summary>
    private static Image Bent() => new(Art.ButtonGold)
    {
        Width = 120, Height = 70,
        With =
        [
            new UIVertexMove(),
            Play<UIVertexMove>(2, (move, t) => move.VertexTopRightPos = new Vector3(16 * Wave(t), 26 * Wave(t), 0)),
        ],
    };

    /// <summary>
    /// The cast cuts the fraction off, so each picture stays for a quarter of the four seconds: at
    /// 0.6 the number is (int)2.4 = 2, the crown. A change in the number of pictures needs the same
    /// change to the factor 4.
    /// </summary>
    private static Image Pictures() => new()
    {
        Width = 100, Height = 100,
        With =
        [
            new VexoUIImageChanger { Sprites = [Art.IconStar, Art.IconHeart, Art.IconCrown, Art.IconGift] },
            Play<VexoUIImageChanger>(4, (changer, t) => changer.PatternNumber = (int)(t * 4)),
        ],
    };

    /// <summary>
    /// Both offsets run through one whole repeat, so the drops drift slantwise and the loop closes
    /// without a jump.
    /// </summary>
    private static Image Repeated() => new(Art.IconDrop)
    {
        Width = 140, Height = 130, Kind = ImageKind.Simple,
        With = [new VexoUIOffsetScaleUV(), Play<VexoUIOffsetScaleUV>(4, (picture, t) => picture.UVOffsetScale = new(t, t, 3, 3))],
    };

    /// <summary>
    /// Serves two cells that differ only in how they treat a text too long for the 160 wide cloth.
    /// </summary>
    private static Image Text(HorizontalOverflowEx overflow) => new(Art.Cloth)
    {
        Width = 160, Height = 56,
        Children = [new VexoText(Sample.Of("もりの なかまと だいぼうけん", "A great adventure with friends from the forest"))
        {
            Stretch = new Border(14, 0), Font = _run, HorizontalOverflowEx = overflow, ScrollWaitTime = 0.5f,
        }],
    };

    /// <summary>
    /// Shows three states side by side: the third star stays banned while the clip chooses the
    /// first and the second by turns.
    /// </summary>
    private static Row Tabs()
    {
        // Made into an array at once, because the images are used twice, for the exchanges and as
        // children of the row. A lazy query would make new images the second time.
        var tabs = Enumerable.Range(0, 3).Select(_ => new Image(Art.IconStar) { Width = 46, Height = 46 }).ToArray();
        var exchanges = tabs.Select(tab => tab.SceneObject.Add(new ColorExchangeImage(tab)
        {
            DisableColor = Color.Rgb(0x9A90B0), BanColor = Inks.Berry,
        })).ToArray();
        // Each exchange goes into an array of its own, so the bundle has three groups of one and
        // its index means a single star.
        var bundle = new ColorExchangeBundle([.. exchanges.Select(exchange => new[] { exchange })]);
        // The clip below passes only 0 or 1, so this one call is what marks the third star.
        bundle.ChangeColor(2, enable: false, ban: true);
        return new Row
        {
            Gap = 8, Width = 160, Height = 60, Pack = Align.Center, Align = Align.Center, Children = tabs,
            With = [bundle, Play<ColorExchangeBundle>(2, (all, t) => all.ChangeColor(t < 0.5f ? 0 : 1))],
        };
    }

    /// <summary>
    /// Makes slanted stripes half the size wide. With i = y * size + x, the added row number moves
    /// the pattern by one pixel per row. For size 32, pixel (15, 0) gives 15 / 16 = 0, berry, and
    /// pixel (15, 1) gives 48 / 16 = 3, paper. The size must be even, or the stripes don't meet at
    /// the edges.
    /// </summary>
    private static Sprite MakeStripes(int size)
    {
        // Four bytes for each pixel, row after row.
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), ((i + i / size) / (size / 2) % 2 == 0 ? Inks.Berry : Inks.Paper).ToBytes());
        return new Sprite(new Texture(size, size, pixels), new(0, 0, size, size));
    }
}
