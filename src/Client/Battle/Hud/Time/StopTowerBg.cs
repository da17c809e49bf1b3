/*
 * Shows one tower in a box during the stop: a ruin, or a picture of the tower with a gauge of its
 * HP. Play starts Run, which picks one of the two, brings the box in, and holds it until
 * InternalStop ends. The gauge fills through a second coroutine, Fill, while Run plays its loop
 * clip. After a reconnect the box stands there at once with its gauge filled.
 */
namespace Qel.Client.App;

/// <summary>How one tower stands, while the battle is stopped.</summary>
public sealed class StopTowerBg : QelElement
{
    /// <summary>
    /// Shared by Fill and the loop clip, so that the gauge is meant to fill while that clip runs.
    /// </summary>
    private const float FillSeconds = 0.2f;
    private const float GaugeWidth = 200;

    private readonly DeadTower _deadTower;
    private readonly AliveTower _aliveTower;
    private readonly ClipPlayer _animation;

    public StopTowerBg(bool isMine)
    {
        (Width, Height) = (330, 96);
        (_deadTower, _aliveTower) = (new DeadTower(), new AliveTower(isMine));
        Children = [new Image(Art.HintStrip) { Kind = ImageKind.Sliced, Stretch = 0, Color = new(1, 1, 1, 0.7f) }, _deadTower, _aliveTower];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Grow(0.3f) with { Name = "Battle_BG_Stop_Player_In01" },
                Motions.Still with { Name = "Battle_BG_Stop_Player_Loop01", Length = FillSeconds },
                Motions.Vanish() with { Name = "Battle_BG_Stop_Player_Out01" },
            ],
        });
        IsShown = false;
    }

    public void Play(bool isReconnect, int hp, int maxHp)
    {
        IsShown = true;
        GameManager.StartRoutine(this, Run(isReconnect, hp, maxHp), () => IsShown = false);
    }

    private IEnumerator Run(bool isReconnect, int hp, int maxHp)
    {
        // Both checks keep the division away from a maximum of 0 and turn HP of 0 or less into 0.
        // 600 of 1200 gives 0.5.
        var part = hp > 0 && maxHp > 0 ? (float)hp / maxHp : 0;
        // Comparing with 0 exactly works, as the line above yields either a plain 0 or a positive
        // share. So just one of the two is shown.
        _deadTower.IsShown = part == 0;
        _aliveTower.IsShown = part > 0;
        // Without a reconnect the gauge starts empty, ready for Fill; otherwise nothing would fill
        // it later, so it gets its final width here.
        Show(isReconnect ? part : 0);
        if (isReconnect)
        {
            _animation.Stop();
            _animation.PlayEnd("Battle_BG_Stop_Player_Loop01");
        }
        else
        {
            yield return GameManager.PlayAnimation(_animation, "Battle_BG_Stop_Player_In01", internalStop: false);
            // Started without waiting for it, so that the loop clip runs at the same time.
            StartRoutine(Fill(part));
            yield return GameManager.PlayAnimation(_animation, "Battle_BG_Stop_Player_Loop01", internalStop: false);
        }

        while (BattleLogicManager.Instance.InternalStop)
            yield return null;

        yield return GameManager.PlayAnimation(_animation, "Battle_BG_Stop_Player_Out01", internalStop: false);
    }

    private IEnumerator Fill(float part)
    {
        // Counts in battle time, so the gauge fills slower or faster along with TimeScale. With a
        // share of 0.5 it has reached 0.25 after 0.1 seconds.
        for (var time = 0f; time < FillSeconds; time += Time.Delta * BattleLogicManager.Instance.TimeScale)
        {
            Show(time / FillSeconds * part);
            yield return null;
        }

        // The loop ends before it draws the full share, so the exact value is set here.
        Show(part);
    }

    /// <summary>
    /// The 8 leaves a margin of 4 at both ends of the groove, matching the gauge's X of 4. A share
    /// of 0.5 makes it 96 wide.
    /// </summary>
    private void Show(float part) => _aliveTower.Gauge.Width = (GaugeWidth - 8) * part;

    /// <summary>How the tower looks.</summary>
    private abstract class TowerBgBase : Panel
    {
        protected TowerBgBase(Sprite texture) => (Stretch, Children) = (0, [new Image(texture) { X = -108, Width = 84, Height = 84 }]);
    }

    private sealed class DeadTower() : TowerBgBase(Art.IconRuin);

    private sealed class AliveTower : TowerBgBase
    {
        public AliveTower(bool isMine) : base(isMine ? BattleArt.OwnTower : BattleArt.EnemyTower)
        {
            // Has no width yet; Show gives it one. It is made before the groove, which takes it as
            // a child.
            Gauge = new Image(isMine ? Art.GaugeBlue : Art.GaugeRed)
            {
                Kind = ImageKind.Sliced, Anchor = Anchor.MiddleLeft, X = 4, Height = 34,
            };
            Add(new Image(Art.Groove) { Kind = ImageKind.Sliced, X = 46, Width = GaugeWidth, Height = 42, Children = [Gauge] });
        }

        public Image Gauge { get; }
    }
}
