/*
 * Draws a card as a picture, a frame and a number, which the constructor stacks once. Show then
 * fills all three from one index, so a cell can be reused for another card without leftovers.
 */
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A card in a list, with its number.</summary>
internal sealed class CardCell : Element
{
    /// <summary>
    /// Inset by 8, so that the frame, a later child, covers its edges.
    /// </summary>
    private readonly Image _figure = new() { Stretch = new Border(8, 8) };
    private readonly Image _frame = new() { Stretch = 0 };
    private readonly Label _number = new() { Font = Fonts.Tag, Anchor = Anchor.UpperCenter, Y = -10, Alignment = Anchor.MiddleCenter };

    public CardCell()
    {
        (Width, Height) = (128, 160);
        With = [new HitArea()];
        Children = [_figure, _frame, _number];
    }

    /// <summary>
    /// FrogPrince stands at both ends, so indexes 7 and 8 show the same figure in a row.
    /// </summary>
    public static string[] Figures { get; } =
        ["FrogPrince", "StargazerCat", "HoneyLancer", "TinGiant", "MoonRabbit", "BabyDragon", "MushroomKnight", "FrogPrince"];

    public static Sprite PictureOf(int index) =>
        Assets.Get<Sprite>("2D/Character/Icon/Cha_Icon01_" + Figures[index % Figures.Length]);

    public void Show(int index)
    {
        _figure.Sprite = PictureOf(index);
        // The pattern repeats every 11 cards: one HR, two SR, three R, five N. Index 13 leaves 2
        // and gets SR, with number 14.
        _frame.Sprite = (index % 11) switch { 0 => Art.CardFrameHR, < 3 => Art.CardFrameSR, < 6 => Art.CardFrameR, _ => Art.CardFrameN };
        _number.Text = $"{index + 1}";
    }
}
