namespace Qel.Client.App;

/// <summary>The two parts of the opening, second by second.</summary>
public sealed partial class FieldAnimation
{
    private const float LaneWidth = 8;
    private const int RuleIcons = 6;

    /// <summary>The usual view of the field, and that of replays.</summary>
    private static readonly CameraShot _default = new(Vector3.Zero, 109, 50, 0, 9);
    private static readonly CameraShot _replay = _default with { Fov = 8.6f };

    private static readonly CameraShot _sky = new(new(-5, 0, 5), 120, 38, -22, 9);
    private static readonly CameraShot _high = new(new(0, 0, 3), 112, 42, -6, 8);

    private static readonly string[] _enemyCameras = ["Camera_Left", "Camera_Center", "Camera_Right"];

    /// <summary>From the sky over the enemy's own tower to the player's; both stand in these lanes.</summary>
    private static Timeline CreateWaitPart(int ownLane, int enemyLane) => new()
    {
        Tracks =
        [
            new CameraTrack
            {
                Name = "Camera",
                Clips = [Fly("Camera_Sky", 0, 1.6, _sky, _high), Fly("Camera_Own", 3.1, 1.3, Closer(enemyLane), OwnSide(ownLane))],
            },
            .. _enemyCameras.Select((name, lane) => new CameraTrack { Name = name, Clips = [Fly(name, 1.6, 0.9, _high, Closer(lane))] }),
            new AnimationTrack { Name = "Filed" },
            Appear("EnemyTowerInfo", 2.2, 3.2),
            Appear("PlayerTowerInfo", 3.9, 4.9),
            Appear("Battle_GameStartRule", 2.4, 4.6),
            .. Enumerable.Range(1, RuleIcons).Select(icon => Appear(RuleTrack(icon), 2.4 + 0.12 * icon, 4.6)),
        ],
    };

    /// <summary>Up to the usual view, while the hand is dealt.</summary>
    private static Timeline CreateStartPart(int ownLane, bool isReplay) => new()
    {
        Tracks =
        [
            new CameraTrack
            {
                Name = "Camera",
                Clips = [Fly("Camera_StartToDef", 0, 2, OwnSide(ownLane), isReplay ? _replay : _default)],
            },
        ],
    };

    private static string RuleTrack(int icon) => $"Battle_GameRule{icon:00}";

    private static CameraClip Fly(string name, double start, double duration, CameraShot from, CameraShot to) =>
        new() { Name = name, Start = start, Duration = duration, From = from, To = to };

    /// <summary>Where the first part ends and the second one begins.</summary>
    private static CameraShot OwnSide(int lane) => new(new((lane - 1) * 6, 0.8f, -3.4f), 84, 30, 10 - 5 * lane, 6.4f);

    private static CameraShot Closer(int lane) => new(new((lane - 1) * LaneWidth, 2.6f, 5), 84, 30, 6 * (lane - 1), 5.6f);

    /// <summary>Unseen, there, and gone again.</summary>
    private static AnimationTrack Appear(string name, double start, double end) => new()
    {
        Name = name,
        Clips =
        [
            new AnimationClip(0, Motions.Hidden),
            new AnimationClip(start, Motions.Pop(0.3f)),
            new AnimationClip(end, Motions.Shrink()),
        ],
    };
}
