/*
 * Lays out sprites of the interface on a single canvas at fixed coordinates. Build() lists the
 * children from the background up and takes buttons, rows and cards from three helper iterators.
 * All the sprites go through Put(), which counts x and y from the upper left corner and either
 * stretches a picture to a given size or leaves it its own.
 */
using System.Numerics;
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The pieces of the interface: frames and buttons stretched, icons, gauges and cards in their own size.</summary>
internal static class InterfacePage
{
    public static IEnumerable<SceneObject> Build()
    {
        // The order of children matters where pictures overlap, as with a window and its ribbon.
        // The seven drop cells at the end stand 56 apart, from x = 668 to 1004.
        yield return new Canvas
        {
            Name = "Interface",
            Children =
            [
                new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 },
                Put(Art.Window, 30, 30, 600, 420),
                Put(Art.Ribbon, 16, 12, 230, 58),
                Put(Art.RoundMilk, 598, 16),
                Put(Art.IconCross, 606, 18, 48, 48),
                .. Buttons(),
                .. Rows(),
                Put(Art.WindowTeam, 660, 30, 270, 180),
                Put(Art.RibbonTeam, 646, 12, 160, 58),
                Put(Art.WindowSystem, 660, 240, 270, 90),
                Put(Art.WindowRival, 660, 360, 270, 90),
                .. Cards(),
                Put(Art.Cloth, 950, 30, 300, 60),
                Put(Art.Amount, 980, 110, 200, 40),
                Put(Art.IconCoin, 962, 104, 52, 52),
                Put(Art.ClockPlate, 980, 170),
                Put(Art.NamePlateBlue, 960, 250, 280, 48),
                Put(Art.NamePlateRed, 960, 312, 280, 48),
                Put(Art.Badge, 1200, 130),
                Put(Art.Caution, 1200, 180),
                Put(Art.DropGroove, 660, 640),
                .. Enumerable.Range(0, 7).Select(i => Put(Art.DropCell, 668 + i * 56, 645)),
            ],
        }.SceneObject;
    }

    private static IEnumerable<Element> Buttons()
    {
        Sprite[] buttons =
        [
            Art.ButtonGold, Art.ButtonSky, Art.ButtonMilk, Art.ButtonBerry, Art.ButtonLeaf, Art.ButtonStone, Art.ButtonGoldDown, Art.Pebble,
        ];
        // Fills rows of three, 182 apart across and 74 down. Index 4 is in the second column of
        // the second row, at x = 62 + 182 = 244 and y = 92 + 74 = 166.
        for (var i = 0; i < buttons.Length; i++)
            yield return Put(buttons[i], 62 + i % 3 * 182, 92 + i / 3 * 74, 168, 64);
    }

    private static IEnumerable<Element> Rows()
    {
        yield return Put(Art.Field, 62, 322, 250, 52);
        // The gauge after it shares this corner and height but is 150 wide instead of 240, so the
        // groove shows as the empty rest.
        yield return Put(Art.Groove, 340, 330, 240, 28);
        yield return Put(Art.GaugeLeaf, 340, 330, 150, 28);
        yield return Put(Art.Hollow, 62, 388, 250, 44);
        yield return Put(Art.SwitchOn, 340, 378);
        yield return Put(Art.SwitchOff, 452, 378);
    }

    private static IEnumerable<Element> Cards()
    {
        // Names and frames are paired by index, so both arrays need the same length.
        string[] names = ["FrogPrince", "StargazerCat", "HoneyLancer", "TinGiant"];
        Sprite[] frames = [Art.CardFrameN, Art.CardFrameR, Art.CardFrameSR, Art.CardFrameHR];
        for (var i = 0; i < names.Length; i++)
        {
            // The parts of a card are set off from this left edge. For i = 2 it is 320: portrait
            // at 328, frame at 320, cost plate at 312 and number at 314.
            var x = 40 + i * 140;
            yield return Put(Assets.Get<Sprite>("2D/Character/Icon/Cha_Icon01_" + names[i]), x + 8, 498);
            yield return Put(frames[i], x, 490);
            yield return Put(Assets.GetSprite("2D/Battle/Battle01", "Icon_CostNumBase01_01"), x - 8, 482, 44, 44);
            // The number's sprite name has two digits, so the four cards show Battle_Num01_01_02
            // to Battle_Num01_01_05.
            yield return Put(Assets.GetSprite("2D/Battle/Battle01", $"Battle_Num01_01_{i + 2:00}"), x - 6, 490, 40, 36);
        }
    }

    /// <summary>A picture whose upper left corner is so far from the screen's; without a size it has its own.</summary>
    private static Image Put(Sprite sprite, float x, float y, float width = 0, float height = 0)
    {
        var image = new Image(sprite);
        // Only the width is tested; a height given without a width is ignored.
        if (width == 0)
            image.SetNativeSize();
        else
            (image.Width, image.Height) = (width, height);
        // Both anchors and the pivot are (0, 1), the upper left corner. Upwards is positive there,
        // so y is negated below: a distance of 30 from the top becomes -30.
        image.Rect.AnchorMin = Vector2.UnitY;
        image.Rect.AnchorMax = Vector2.UnitY;
        image.Rect.Pivot = Vector2.UnitY;
        image.Rect.AnchoredPosition = new Vector2(x, -y);
        return image;
    }
}
