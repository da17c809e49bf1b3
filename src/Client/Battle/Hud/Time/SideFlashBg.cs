/*
 * Flashes a gold band at each side of the field through one clip that fades the whole element.
 * Play shows it for as long as the clip runs.
 */
namespace Qel.Client.App;

/// <summary>The sides of the field flash: the battle will stop in a moment.</summary>
public sealed class SideFlashBg : QelElement
{
    private const float Band = 90;

    private readonly ClipPlayer _animation;

    public SideFlashBg()
    {
        Stretch = 0;
        Children = [Side(Anchor.MiddleLeft), Side(Anchor.MiddleRight)];
        // The sine makes three waves in 3 seconds, and Max cuts off their negative halves: opacity
        // peaks at 0.75 after a quarter of a second, and is 0 from 0.5 to 1.
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [new Clip((pose, t) => pose.Fade(0.75f * MathF.Max(0, MathF.Sin(t * 3 * MathF.Tau))), 3)],
        });
        IsShown = false;
    }

    public void Init()
    {
        if (GameManager.Instance.MyTeam == TeamType.TType_Visitor)
            Transform.LocalEulerAngles = new Vector3(0, 0, 180);
    }

    public void Play() => GameManager.ShowWhilePlaying(_animation, internalStop: false);

    private static Image Side(Anchor side) => new(Inks.Gold) { Anchor = side, Width = Band, Height = BattleStage.TerrainHeight };
}
