using Qel.Engine;

namespace Qel.Client.App.Sequence.Game.UI.Score;

public sealed partial class Score
{
    private const float Place = 136;

    private readonly Num _playerNum = new() { X = -Place, Y = 5 };
    private readonly Num _enemyNum = new() { X = Place, Y = 5 };

    public Score()
    {
        (Anchor, Y, Width, Height) = (Anchor.UpperCenter, -6, 2 * Place, 62);
        Children = [Plate(Art.NamePlateBlue, -1), Plate(Art.NamePlateRed, 1), _playerNum, _enemyNum];
    }

    /// <summary>Comes out from under the clock.</summary>
    private static Image Plate(Sprite sprite, int side) => new(sprite)
    {
        Kind = ImageKind.Sliced, X = side * 168, Y = 5, Width = 224, Height = 50, IsTarget = false,
    };
}
