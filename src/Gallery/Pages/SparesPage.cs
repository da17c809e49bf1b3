/*
 * Shows a sheet of cells, each with one small part of the engine or the game at work. Build starts
 * the toolkit and then asks one factory method after another for the content of a cell. The class
 * keeps no fields of its own, so what a cell remembers lives in the objects and closures its
 * factory makes. Many cells move by Play, which hands a callback the component and a running value
 * t, and the callback sets the component from t. Others wait for a press. Two nested types do the
 * heavier work: Actor owns a little scene with its own camera, and Chime computes the sound that
 * Sound plays.
 */
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.App.Sequence.Game.UI.Score;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Game.GraphicsPage;

namespace Qel.Game;

/// <summary>Finished parts that no screen has taken yet, each at work.</summary>
internal static class SparesPage
{
    public static IEnumerable<SceneObject> Build()
    {
        // This is an iterator, so nothing runs until the caller asks for the first object. The
        // toolkit then starts before any factory below makes its parts.
        Toolkit.Start();
        yield return Toolkit.MakePage("Spares",
            new Image(Color.Rgb(0x8FD06C))
            {
                With = [new ContentScreenSizeFilter { EnableHorizontal = true, EnableVertical = true }],
                Rect = { Pivot = Vector2.UnitY },
            },
            Sheet("Spares",
                Cell("Part of a picture", Part()),
                Cell("Fading colours", Fading()),
                Cell("Slanting grid", Slanting()),
                Cell("As high as its rows", Fitting()),
                Cell("Moved from outside", Gauge()),
                Cell("Colours by number", Colors()),
                Cell("Materials by name", Materials()),
                Cell("Corner that follows", Corner()),
                Cell("State from outside", State()),
                Cell("Gone in time", Drops()),
                Cell("Painted signs", Signs()),
                Cell("Translated once", new PlainLabel("レベルアップ") { Font = Fonts.Strong, With = [new LocalizeSystemText()] }),
                Cell("First tower", FirstTower()),
                Cell("Rest of a draw", DrawGauge()),
                Cell("Tap for a side", new Actor()),
                Cell("Single sound", Sound()),
                Cell("Free and bought", Crystals()),
                Cell("Numbers at hand", Numbers())));
    }

    /// <summary>
    /// Every call makes new images, at once and in an array. A caller that needs the same icons in
    /// two places has to keep the array, as Colors does. A count of 0 gives an empty array, a
    /// negative one throws.
    /// </summary>
    public static Image[] Icons(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => new Image(Art.IconStar) { Width = 40, Height = 40 })];

    /// <summary>
    /// Only the first number of UVScale moves. It is half the wave, so a wave of 1 gives 0.5, which
    /// together with the fixed size of 0.5 just reaches 1.
    /// </summary>
    private static UVImage Part() => new()
    {
        Sprite = Map, Width = 140, Height = 120,
        With = [Play<UVImage>(6, (image, t) => image.UVScale = new(Wave(t) / 2, 0.25f, 0.5f, 0.5f))],
    };

    /// <summary>
    /// The animator stands before Play in the list, and the callback only changes its Saturation;
    /// the picture itself isn't touched here.
    /// </summary>
    private static Image Fading() => new(Card("StargazerCat"))
    {
        Width = 110, Height = 130,
        With = [new SaturationAnimator(), Play<SaturationAnimator>(3, (colors, t) => colors.Saturation = Wave(t))],
    };

    private static DiagonalLayout Slanting() => new()
    {
        Width = 150, Height = 120, Columns = 1, CellSize = new(32), Align = Anchor.MiddleCenter, Tan = 0.8f, Children = Icons(4),
    };

    private static Image Fitting()
    {
        // Five icons in three columns make two rows, the second with a gap.
        var grid = new Engine.Grid { Stretch = 0, Columns = 3, CellSize = new(40), Align = Anchor.MiddleCenter, Children = Icons(5) };
        var paper = new Image(Art.Paper) { Width = 140, Children = [grid] };
        // The paper has a width but no height, which is left to this component. It needs both the
        // paper and the grid, so it can only be added once the two exist.
        grid.SceneObject.Add(new ContentSizeFitGrid { Rect = paper, FitTarget = grid, RowHeight = 48 });
        return paper;
    }

    private static Image Gauge()
    {
        var clock = new Image(Art.IconStar) { Width = 100, Height = 100, Kind = ImageKind.Filled, Filling = Filling.Clock };
        // The gauge knows nothing of the image: whatever part it reports through Slide becomes the
        // filled share of the clock.
        clock.SceneObject.Add(new AnimatorGauge { Slide = part => clock.FillAmount = part });
        clock.SceneObject.Add(Play<AnimatorGauge>(3, (gauge, t) =>
        {
            // The gauge is set up with 1 again on every step, before it is given t, so no step
            // depends on the one before.
            gauge.Init(1);
            gauge.UpdateOutside(t);
        }));
        return clock;
    }

    private static Row Colors()
    {
        // The row and the colour component must hold the very same images, or the colours would
        // change on icons that nobody sees. Therefore they are made once and kept here.
        var icons = Icons(3);
        return new Row
        {
            Gap = 8, Width = 150, Height = 50, Pack = Align.Center, Children = icons,
            With =
            [
                new ColorExchangeSerial([Inks.Gold, Inks.Berry, Inks.Leaf], icons),
                Play<ColorExchangeSerial>(3, (colors, t) => colors.ChangeColor((int)(t * 3))),
            ],
        };
    }

    private static Image Materials()
    {
        // The names given to the two materials are the keys that GetMaterial is asked for below.
        // Rename one and the lookup has to follow. Both are made once, and the callback only swaps
        // them: the first while t is below 0.5, the second from there on.
        var grey = new Material("UI/Saturation") { Name = "Grey" };
        grey.Set("_Saturation", 1);
        var materials = new MaterialContainer(new Material("Canvas") { Name = "Coloured" }, grey);
        return new Image(Card("FrogPrince"))
        {
            Width = 110, Height = 130,
            With = [Play<Image>(3, (image, t) => image.Material = materials.GetMaterial(t < 0.5f ? "Coloured" : "Grey"))],
        };
    }

    private static Image Corner()
    {
        var badge = new Image(Art.Badge) { Anchor = Anchor.UpperRight, Width = 40, Height = 36 };
        var card = new Image(Art.Paper) { Width = 80, Height = 80, Children = [badge] };
        // StandardSize equals the size the card starts with. The card then grows from 80 to 130 as
        // the wave goes from 0 to 1, and the badge is the target to be moved along.
        card.SceneObject.Add(new PivotMover { Source = card.Rect, Target = [badge.Rect], NormalPivot = new(0.5f), StandardSize = new(80) });
        card.SceneObject.Add(Play<PivotMover>(3, (mover, t) =>
        {
            mover.Source.SizeDelta = new(80 + 50 * Wave(t));
            // The mover is told to calculate after the size has changed; the other way round the
            // badge would be placed for the size of the step before.
            mover.Calculate();
        }));
        return card;
    }

    /// <summary>A timeline chooses the state of its animator.</summary>
    private static Image State()
    {
        (string Key, Clip Value)[] states = [("Swing", Motions.Swing(20, 1)), ("Float", Motions.Float(10, 1))];
        // The animator starts in the first state, while the clip below names the second as its
        // default. Both are filled from the same array, so the keys of the timeline are also
        // states the animator has.
        var animator = new Animator
        {
            States = new() { Start = states[0].Key, [states[0].Key] = states[0].Value, [states[1].Key] = states[1].Value },
        };
        var clip = new SwitchStatePlayableClip { Duration = 1, DefaultState = states[1].Key, States = states };
        return new Image(Art.IconGift)
        {
            Width = 100, Height = 100,
            With =
            [
                animator,
                new TimelinePlayer
                {
                    EndMode = EndMode.Loop,
                    Timeline = new() { Tracks = [new SwitchStatePlayableTrack { Target = animator, Clips = [clip] }] },
                },
            ],
        };
    }

    /// <summary>Each press makes a drop, and a timeline takes it away again.</summary>
    private static OvButton Drops()
    {
        // The button is made first because the handler needs its scene object as the parent of
        // each drop.
        var button = new OvButton(Art.IconPlus, ButtonLook.RoundSky);
        button.Clicked += () =>
        {
            var drop = new Image(Art.IconDrop)
            {
                Y = 50, Width = 40, Height = 40,
                With = [new ClipPlayer { Clips = [Motions.Float(6, 1)] }],
            };
            drop.SceneObject.SetParent(button.SceneObject);
            // The clip has to name the drop it destroys, so the drop is made before it and the
            // player is added afterwards. As the player sits on the drop itself, it goes together
            // with it, and each press has a timeline of its own.
            var end = new DestroyPlayableObjectAsset { Start = 1, Duration = 1, SceneObject = drop.SceneObject };
            drop.SceneObject.Add(new TimelinePlayer { Timeline = new() { Tracks = [new DestroyPlayableTrack { Clips = [end] }] } });
        };
        return button;
    }

    private static VexoText Signs()
    {
        const string all = "0123456789";
        var signs = NumbersPage.CutSigns();
        // Each digit finds its sign by its distance from '0', so '7' takes signs[7], and CutSigns
        // has to give at least ten signs in that order. The first sign sets the height and, by a
        // third of its width, the negative spacing that draws all of them closer together.
        var face = new BitmapTypeface(all.ToDictionary(sign => sign, sign => signs[sign - '0']), signs[0].Size.Y)
        {
            Spacing = -signs[0].Size.X / 3,
        };
        var font = new Font(face, 44) { Outline = 1, OutlineColor = Color.White }; // each sign is painted with its line
        return new VexoText(all[..4]) { Width = 170, Height = 60, Font = font, Alignment = Anchor.MiddleCenter };
    }

    /// <summary>
    /// The value t picks the side: below 0.5 the player's tower is shown, from 0.5 on the enemy's.
    /// </summary>
    private static ScoreFirstTower FirstTower() => new()
    {
        With = [Play<ScoreFirstTower>(5, (score, t) =>
        {
            if (t < 0.5f)
                score.PlayPlayerFirstTower();
            else
                score.PlayEnemyFirstTower();
        })],
    };

    private static Panel DrawGauge()
    {
        var gauge = new UiDrawGauge();
        // Play runs on the panel but ignores it, and reaches the gauge through the closure. The
        // panel also doubles the scale of the gauge that is hung below it.
        var place = new Panel
        {
            Width = 60, Height = 60,
            Transform = { LocalScale = new(2) },
            With = [Play<Panel>(3, (_, t) => gauge.Show(isFull: false, t))],
        };
        gauge.SceneObject.SetParent(place.SceneObject);
        return place;
    }

    private static OvButton Sound()
    {
        var player = new EngineAudioPlayer();
        return new OvButton(Art.IconPlay, ButtonLook.RoundLeaf, () =>
        {
            // The first press sets the player up, later ones go straight to Play. The chime has to
            // be among the assets before Initialize names its folder, and the check keeps this
            // button from adding it twice.
            if (!player.IsInitialized)
            {
                Assets.Add(new Chime());
                player.Initialize("Spares", Chime.Folder, parent: null);
            }

            player.Play(Chime.Name);
        });
    }

    private static ComItemUseConfirm.TwoLineInfo Crystals()
    {
        var info = new ComItemUseConfirm.TwoLineInfo { Width = 310, Transform = { LocalScale = new(0.55f) } };
        // Each entry is an item followed by two numbers, the free crystals before the bought ones.
        // Both items must be in the master data, since the lookup below doesn't allow for a
        // missing record.
        info.Initialize((Item(MstItemEnum.FREECRYSTAL), 12, 0), (Item(MstItemEnum.CRYSTAL), 50, 47));
        return info;

        static MstItemRecord Item(MstItemEnum id) => MasterdataManager.Get<MstItemRecord>((long)id)!;
    }

    /// <summary>A press shows numbers over the button until one is chosen.</summary>
    private static OvButton Numbers()
    {
        var button = new OvButton("1", ButtonLook.Sky) { Width = 100, Height = 64 };
        ChangeNumDialog? numbers = null;
        button.Clicked += () =>
        {
            // While the dialog stands, another press does nothing.
            if (numbers.IsAlive())
                return;

            // The text of the button is the only place where the number is kept, so it must always
            // be a whole number that int.Parse can read. A choice of 3 writes "3", and the next
            // dialog starts from 3. The button must be below a canvas by the time it is pressed.
            numbers = button.SceneObject.GetAbove<Canvas>()!.Add(new ChangeNumDialog(new(int.Parse(button.Text), 1, 4), (_, chosen) =>
            {
                button.Text = $"{chosen}";
                numbers!.SceneObject.Destroy();
            }));
            numbers.PlaceAt(button, ChangeNumDialog.OffsetType.ProfileDialog);
        };
        return button;
    }

    /// <summary>A figure that changes sides, before a camera that shows as much on every screen.</summary>
    private sealed class Actor : Element
    {
        private const float FarAway = 4000;
        private const float UnitsPerMetre = 280;

        /// <summary>
        /// The studio isn't a child of this element. It stands far off at 4000, 4000, is placed
        /// when the element is created and must be destroyed with it.
        /// </summary>
        private readonly SceneObject _studio = new("Spare studio") { Transform = { LocalPosition = new(FarAway, FarAway, 0) } };
        private int _side;

        public Actor()
        {
            (Width, Height) = (140, 140);
            var layer = Layers.Find("Studio");
            var figure = Assets.Get<Model>(ModelSource.Units + "Unit_MoonRabbit").Create(Field.Paint(0));
            var side = figure.Add(new TeamMaterial(figure.GetBelow<Renderer>()!, Field.Paint(0), Field.Paint(1)));
            figure.Transform.LocalScale = new(UnitsPerMetre);
            figure.SetParent(_studio);
            // The camera stands 1000 in front of the figure, one scaled metre up, and is turned by
            // 180 degrees to look back at it. Far is 3000, so the figure is well within reach. The
            // mask lets it see the studio's layer alone: a layer of 5 would give 1 << 5 = 32.
            var camera = new Camera
            {
                IsOrthographic = true, Background = Color.Clear, LayerMask = 1 << layer, Order = -5, Far = 3000,
                Transform = { LocalPosition = new(0, UnitsPerMetre, 1000), LocalEulerAngles = new(0, 180, 0) },
            };
            camera.SceneObject.Add(new CameraSizeController());
            camera.SceneObject.Add(new PictureEffects());
            camera.SceneObject.Add(new BloomAnimation());
            camera.SceneObject.Add(Play<BloomAnimation>(4, (bloom, t) => bloom.Intensity = Wave(t)));
            camera.SceneObject.SetParent(_studio);
            // This comes after the figure and the camera have been hung in, so that it reaches
            // both. Anything added to the studio later needs its layer set separately, or the
            // camera won't draw it.
            _studio.SetLayerRecursively(layer);
            With = [new RenderCanvas { Cameras = [camera], Samples = 4 }];
            // A button without a look covers the whole element. Each tap turns 0 into 1 and 1 into
            // 0, the two materials handed to TeamMaterial.
            Children = [new OvButton(() => side.ChangeMaterial(_side = 1 - _side)) { Stretch = 0, With = [new HitArea()] }];
        }

        protected override void OnCreated() => Scenes.Place(_studio);

        /// <summary>
        /// Nothing else here removes the studio, as it has no parent that would take it along.
        /// </summary>
        protected override void OnDestroyed() => _studio.Destroy();
    }

    /// <summary>The sound of a bell, computed.</summary>
    private sealed class Chime : IAssetSource
    {
        public const string Folder = "Spares";
        public const string Name = "Chime";

        private const float Tone = 1320;

        public object? Load(string path)
        {
            // Only "Spares/Chime" is answered, in upper or lower case. Null for all other paths
            // says that this source doesn't have them.
            if (!path.Equals($"{Folder}/{Name}", StringComparison.OrdinalIgnoreCase))
                return null;

            // As many samples as the rate make one second. The sine swings 1320 times in it,
            // starting from a height of 0.3, and the falloff leaves exp(-6), about 0.0025 of that,
            // at the end, so the tone doesn't break off with a click.
            var samples = new float[Engine.Wave.Rate];
            for (var i = 0; i < samples.Length; i++)
                samples[i] = 0.3f * MathF.Sin(i * MathF.Tau * Tone / Engine.Wave.Rate) * MathF.Exp(-6f * i / Engine.Wave.Rate);
            return Engine.Wave.Pack(samples, samples);
        }
    }
}
