/*
 * Builds the battle overlay once from fixed names, numbers and cards, and afterwards changes only
 * the health bars. While the constructor gathers the children, AddBar makes a bar for each fighter
 * and notes it in _bars. OnLateUpdate goes through that list to show, place and fill the bars from
 * the fighters' state.
 */
using System.Numerics;
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>What a player sees over the skirmish: names, clock, hand of cards, drops, health.</summary>
internal sealed class BattleHud : Canvas
{
    /// <summary>
    /// Must stand above _label and _number: static fields are set in the order of the text, and
    /// both fonts read it.
    /// </summary>
    private static readonly Color _ink = Color.Rgb(0x3A2154);
    private static readonly Font _label = new(Typefaces.Heading, 26) { Outline = 3.2f, OutlineColor = _ink };
    private static readonly Font _number = new(Typefaces.Heading, 30) { Outline = 3.6f, OutlineColor = _ink };
    private static readonly string[] _hand = ["StargazerCat", "MoonRabbit", "BabyDragon", "MushroomKnight"];

    private readonly Camera _camera;
    /// <summary>
    /// Filled while the constructor builds Children. A fighter that joins the skirmish later gets
    /// no bar.
    /// </summary>
    private readonly List<(Fighter Fighter, Image Groove, Image Fill)> _bars = [];
    public BattleHud(Skirmish skirmish, Camera camera)
    {
        _camera = camera;
        Children =
        [
            .. skirmish.All.SelectMany(AddBar),
            new Image(Art.NamePlateBlue) { Anchor = Anchor.UpperLeft, X = 18, Y = -14, Width = 280, Height = 48 },
            new PlainLabel("アオイ") { Font = _label, Anchor = Anchor.UpperLeft, X = 42, Y = -20 },
            new Image(Art.NamePlateRed) { Anchor = Anchor.UpperRight, X = -18, Y = -14, Width = 280, Height = 48 },
            new PlainLabel("もりのクマ") { Font = _label, Anchor = Anchor.UpperRight, X = -42, Y = -20 },
            new Image(Art.ClockPlate) { Anchor = Anchor.UpperCenter, Y = -6 },
            new Label("2:48") { Font = _number, Anchor = Anchor.UpperCenter, Y = -8 },
            .. Crowns(),
            .. Hand(),
        ];
    }

    protected override void OnLateUpdate()
    {
        foreach (var (fighter, groove, fill) in _bars)
        {
            // Health is a share of 1. Unhurt and fallen fighters show no bar; the fill is a child
            // of the groove, so only the groove is switched.
            var isShown = fighter.IsStanding && fighter.Health < 1;
            groove.IsShown = isShown;
            if (!isShown)
                continue;

            var place = _camera.WorldToScreen(fighter.Transform.Position + new Vector3(0, 1.5f, 0.9f));
            // AddBar sets both anchors to zero, so the position counts from that corner of the
            // canvas and not from its middle.
            groove.Rect.AnchoredPosition = new Vector2(place.X, place.Y);
            // 44 is the groove's 48 less a margin of 2 on both sides; a health of 0.5 gives 22.
            fill.Width = 44 * fighter.Health;
        }
    }

    private static IEnumerable<Element> Crowns()
    {
        for (var i = 0; i < 3; i++)
        {
            // Two of three are won on the left, one on the right. The left row runs 186, 218, 250,
            // and the right one has the same numbers negative, as it counts from the other edge.
            yield return MakeCrown(i < 2, Anchor.UpperLeft, 186 + i * 32);
            yield return MakeCrown(i < 1, Anchor.UpperRight, -186 - i * 32);
        }
    }

    private static Image MakeCrown(bool isWon, Anchor corner, float x) =>
        new(isWon ? Art.IconCrown : Art.IconCrownLost) { Anchor = corner, X = x, Y = -20, Width = 34, Height = 34 };

    /// <summary>The drops on the left, the cards in the middle.</summary>
    private static IEnumerable<Element> Hand()
    {
        yield return Small(new Image(Art.Cloth) { Width = 640, Height = 74 }, -566, -26);
        yield return Small(new Image(Art.DropGroove), -554, 8);
        for (var i = 0; i < 6; i++)
            yield return Small(new Image(Art.DropCell) { Width = 52, Height = 32 }, i * 56 - 806, 13);
        yield return Small(new Image(Battle01("Icon_CostNumBase01_01")) { Width = 84, Height = 84 }, -840, 0);
        yield return Small(new Image(Battle01("Battle_Num01_01_06")), -840, 14);
        yield return Small(new Image(Art.Cloth) { Width = 590, Height = 150 }, 0, -34);
        for (var i = 0; i < _hand.Length; i++)
        {
            // Four cards stand 134 apart around the middle: -201, -67, 67 and 201. Another number
            // of cards needs another offset.
            var x = i * 134 - 201;
            yield return Small(new Image(Assets.Get<Sprite>("2D/Character/Icon/Cha_Icon01_" + _hand[i])), x, 21);
            yield return Small(new Image(i % 2 == 0 ? Art.CardFrameSR : Art.CardFrameR), x, 8);
            yield return Small(new Image(Battle01("Icon_CostNumBase01_01")) { Width = 48, Height = 48 }, x - 48, 104);
            yield return Small(new Image(Battle01($"Battle_Num01_01_{3 + i % 3:00}")), x - 48, 106);
        }
    }

    private static Sprite Battle01(string name) => Assets.GetSprite("2D/Battle/Battle01", name);

    /// <summary>
    /// Shrinks a picture and its distance from the lower centre by the same factor, so that the
    /// group keeps its proportions: an x of -840 becomes -604.8. Changes the image it was given and
    /// returns it.
    /// </summary>
    private static Image Small(Image image, float x, float y)
    {
        const float Size = 0.72f;
        image.Anchor = Anchor.LowerCenter;
        (image.X, image.Y) = (x * Size, y * Size);
        image.Transform.LocalScale = new Vector3(Size);
        return image;
    }

    private IEnumerable<Element> AddBar(Fighter fighter)
    {
        var fill = new Image(fighter.Team == 0 ? Art.HealthBlue : Art.HealthRed)
        {
            Anchor = Anchor.MiddleLeft, X = 2, Width = 44, Height = 8,
        };
        var groove = new Image(Art.HealthGroove) { Width = 48, Height = 12, Children = [fill] };
        (groove.Rect.AnchorMin, groove.Rect.AnchorMax) = (Vector2.Zero, Vector2.Zero);
        _bars.Add((fighter, groove, fill));
        yield return groove;
    }
}
