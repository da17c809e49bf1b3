/*
 * Builds the tinted map, three tower boxes for each side and the three named clips that Run plays
 * in turn. A box's index in its array is its lane, which Play relies on.
 */
namespace Qel.Client.App;

public sealed partial class StopBg
{
    private static readonly Color _dusk = Color.Rgb(0x8E7FD0);

    private readonly Image _mapBg = new() { Stretch = 0, Color = _dusk };
    private readonly StopTowerBg[] _playerStopTowerBgs = Boxes(isMine: true);
    private readonly StopTowerBg[] _enemyStopTowerBgs = Boxes(isMine: false);
    private readonly ClipPlayer _animation;

    public StopBg()
    {
        Stretch = 0;
        Children = [_mapBg, .. _playerStopTowerBgs, .. _enemyStopTowerBgs];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.FadeIn(0.3f) with { Name = "Battle_BG_Stop_In01" },
                Motions.Still with { Name = "Battle_BG_Stop_Loop01", Length = 0.2f },
                Motions.FadeOut(0.3f) with { Name = "Battle_BG_Stop_Out01" },
            ],
        });
        IsShown = false;
    }

    /// <summary>A box for each lane, before its tower.</summary>
    private static StopTowerBg[] Boxes(bool isMine)
    {
        // Starts at -1 and takes three numbers, so indexes 0, 1 and 2 stand for -1, 0 and 1: eight
        // grid cells left of the middle, on it, and eight to the right.
        return [.. Enumerable.Range(-1, 3).Select(BoxOf)];

        StopTowerBg BoxOf(int lane) =>
            new(isMine) { X = lane * 8 * Ground.GridSizeX, Y = (isMine ? -1.7f : 1.7f) * Ground.GridSizeY };
    }
}
