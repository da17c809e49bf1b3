/*
 * Backs the opening of a battle with the map's picture and two pulsing rings, blue for the
 * player's special tower and red for the enemy's. Init asks for the map sprite by id, and the
 * setters then place each ring and switch it on or off. The rings pulse in one looping clip.
 */
namespace Qel.Client.App;

/// <summary>Lies on the field while the battle opens: the map, and rings around both special towers.</summary>
public sealed class GameStart : QelElement
{
    private readonly Image _mapBg = new() { Stretch = 0 };
    private readonly Image _circle1 = Circle(Inks.Blue);
    private readonly Image _circle2 = Circle(Inks.Red);

    public GameStart()
    {
        Stretch = 0;
        Children = [_mapBg, _circle1, _circle2];
        SceneObject.Add(new ClipPlayer
        {
            Clips =
            [
                Motions.Together(Motions.Pulse(0.08f, 0.8f).On(_circle1), Motions.Pulse(0.08f, 0.8f).On(_circle2))
                    with { Wrap = WrapMode.Loop },
            ],
        });
    }

    public void Init(long mapId) => BattleUiManager.LoadMapSprite(mapId, sprite => _mapBg.Sprite = sprite);

    public void VisitorMode()
    {
        // Turning the whole element carries the rings to the opposite side, so a ring at (100, 50)
        // shows at (-100, -50). The map is turned once more inside it, and the two half turns
        // leave the picture upright.
        Transform.LocalEulerAngles = new Vector3(0, 0, 180);
        _mapBg.Transform.LocalEulerAngles = new Vector3(0, 0, 180);
    }

    public void SetPlayerSpTowerActive(bool value) => _circle1.IsShown = value;

    public void SetEnemySpTowerActive(bool value) => _circle2.IsShown = value;

    public void SetPlayerSpTowerPos(Vector2 value) => _circle1.Transform.LocalPosition = new Vector3(value, 0);

    public void SetEnemySpTowerPos(Vector2 value) => _circle2.Transform.LocalPosition = new Vector3(value, 0);

    private static Image Circle(Color color) => new(Art.MarkReach) { Width = 230, Height = 230, Color = color };
}
