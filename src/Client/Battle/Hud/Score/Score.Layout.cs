/*
 * Lays out the small score as a coloured plate and a number on each side of the middle; `Place`
 * sets both the numbers' distance from it and half of the element's width.
 */
namespace Qel.Client.App.Sequence.Game.UI.Score;

public sealed partial class Score
{
    private const float Place = 136;

    private readonly Num _playerNum = new() { X = -Place, Y = 5 };
    private readonly Num _enemyNum = new() { X = Place, Y = 5 };
    private readonly Image[] _plates;

    public Score()
    {
        (Anchor, Y, Width, Height) = (Anchor.UpperCenter, -6, 2 * Place, 62);
        _plates = [Plate(Art.NamePlateBlue, -1), Plate(Art.NamePlateRed, 1)];
        Children = [.. _plates, _playerNum, _enemyNum];
        ShowPlates(hasCrowns: true);
    }

    /// <summary>Without crowns the plates end behind the numbers.</summary>
    private void ShowPlates(bool hasCrowns)
    {
        // The inner edges stay 56 from the middle, so a width of 132 ends a plate at 188, just
        // past its number, which reaches 136 + 35 = 171.
        foreach (var plate in _plates)
            plate.Width = hasCrowns ? 224 : 132;
    }

    /// <summary>Comes out from under the clock.</summary>
    private static Image Plate(Sprite sprite, int side) => new(sprite)
    {
        Kind = ImageKind.Sliced, Rect = { Pivot = new(side < 0 ? 1 : 0, 0.5f) }, X = side * 56, Y = 5, Height = 50,
    };
}
