/*
 * Puts a ring on the ground below special towers, at most one remembered per side. Follow hooks a
 * new tower's start and destroy events. At the start Show builds a TowerCircle, stores it as the
 * player's or the enemy's by team and plays it in; at the destruction that side's ring plays out.
 * After a jump in the battle, ResetBattleObject hides rings that no active special tower accounts
 * for.
 */
namespace Qel.Client.App;

/// <summary>The ring around the foot of a player's own tower, the one of the deck.</summary>
public sealed class TowerCircle : Element
{
    private const string State = "Battle_TargetRing_";

    private readonly Animator _animator;

    public TowerCircle(Color color)
    {
        var ring = new Image(Art.MarkTarget) { Width = 250, Height = 250, Color = color };
        Children = [ring];
        _animator = SceneObject.Add(new Animator
        {
            States = new()
            {
                Start = State + "In01",
                [State + "In01"] = Motions.Grow(0.5f).On(ring),
                [State + "Loop01"] = Motions.Spin(9).On(ring),
                [State + "Out01"] = Motions.Vanish(0.4f).On(ring),
            },
        });
    }

    public void PlayInAnimation()
    {
        // An inactive ring ignores the call, so neither the entry nor the loop that follows it is
        // played.
        if (SceneObject.IsActive)
            StartRoutine(Appear());
    }

    public void PlayOutAnimation() => _animator.Play(State + "Out01");

    /// <summary>
    /// Read anew at each update, so the ring slows, stops or speeds up with the battle; with no
    /// battle logic it runs at normal speed.
    /// </summary>
    protected override void OnUpdate() =>
        _animator.Speed = BattleLogicManager.Exists ? BattleLogicManager.Instance.TimeScale : 1;

    private IEnumerator Appear()
    {
        // The first check of the time comes a frame after Play, and the loop starts only once the
        // entry has run its full length.
        _animator.Play(State + "In01");
        do
            yield return null;
        while (_animator.NormalizedTime < 1);
        _animator.Play(State + "Loop01");
    }
}

/// <summary>The rings of both sides. Each lies below its side's special tower from the moment when that is shown.</summary>
public sealed class TowerCircleManager : SingletonBehaviour<TowerCircleManager>
{
    public TowerCircle? PlayerTowerCircle { get; private set; }

    public TowerCircle? EnemyTowerCircle { get; private set; }

    /// <summary>For a new tower: only special ones get a ring.</summary>
    public void Follow(TowerBase tower)
    {
        tower.StartBattleObject += _ => Show(tower);
        tower.DestroyBattleObject += _ =>
        {
            if (tower.IsSpTower && CircleOf(tower) is var circle && circle.IsAlive())
                circle.PlayOutAnimation();
        };
    }

    /// <summary>The battle has jumped: a ring stays only where its tower stands.</summary>
    public void ResetBattleObject()
    {
        foreach (var circle in new[] { PlayerTowerCircle, EnemyTowerCircle })
        {
            // A ring is kept if a special tower of its side is active; if the list holds none, the
            // ring is hidden but stays in its property.
            var stands = GameManager.Instance.TowerList.Exists(
                tower => tower.IsSpTower && tower.SceneObject.IsActive && CircleOf(tower) == circle);
            if (circle.IsAlive() && !stands)
                circle.IsShown = false;
        }
    }

    private static bool IsMine(TowerBase tower) => tower.Teamtype == GameManager.Instance.MyTeam;

    private TowerCircle? CircleOf(TowerBase tower) => IsMine(tower) ? PlayerTowerCircle : EnemyTowerCircle;

    private void Show(TowerBase tower)
    {
        if (!tower.IsSpTower)
            return;

        var circle = new TowerCircle(Color.Rgb(IsMine(tower) ? 0x6FC3FFu : 0xFF8A94u, 0.55f));
        circle.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer2));
        circle.Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(tower.Transform.Position);
        (PlayerTowerCircle, EnemyTowerCircle) = IsMine(tower) ? (circle, EnemyTowerCircle) : (PlayerTowerCircle, circle);
        // Comes last because the ring must have its layer and place before it is seen.
        circle.PlayInAnimation();
        if (IsMine(tower))
            Audio.Se.Play(Audio.SeConstants.se_btl_sptower_set);
    }
}
