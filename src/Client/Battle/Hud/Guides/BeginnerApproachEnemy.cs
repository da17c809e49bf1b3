/*
 * Warns with a balloon when an enemy comes near a tower. UpdateState asks HasEnemyNear about the
 * tower it is given and compares the answer with the last one, so the balloon plays once per
 * approach and again only after no enemy was near in between. ResetBattleObject moves a running
 * balloon on when the battle jumps.
 */
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>A hint that never shows.</summary>
public class BeginnerApproachEnemyBase : UnitObjectBase
{
    /// <summary>The battle has jumped by so many seconds.</summary>
    public virtual void ResetBattleObject(float dt) { }
}

/// <summary>An enemy has come near to a tower of the own side.</summary>
public sealed class BeginnerApproachEnemy : BeginnerApproachEnemyBase
{
    private const float Rise = 1.5f;

    private readonly GuideBalloon _balloon = new(new Image(Art.Caution) { Width = 50, Height = 46 });
    private bool _isApproachEnemy;

    public BeginnerApproachEnemy() => _balloon.SceneObject.SetParent(SceneObject);

    public override void UpdateState(BattleObjectBase owner)
    {
        if (owner is not TowerBase tower)
            return;

        var isApproachEnemy = HasEnemyNear(tower);
        if (isApproachEnemy == _isApproachEnemy)
            return;

        _isApproachEnemy = isApproachEnemy;
        if (!isApproachEnemy)
            return;

        // The place is taken once, as the balloon starts, and turned into the coordinates of the
        // canvas layer.
        var place = tower.Transform.LocalPosition + new Vector3(0, Rise, 0);
        Transform.LocalPosition = new Vector3(
            BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(CanvasLayer.PlayerLayer2, place), 0);
        _balloon.Play();
    }

    public override void ResetBattleObject(float dt) => _balloon.Advance(dt);

    private static bool HasEnemyNear(TowerBase tower)
    {
        foreach (var unit in GameManager.Instance.UnitList)
        {
            // Own units and minions are sorted out before the ground is asked; one hit is enough.
            if (unit.Teamtype != tower.Teamtype && unit.UnitId != MstUnitEnum.MINIONS && Ground.Instance.CheckApproachEnemy(tower, unit))
                return true;
        }

        return false;
    }
}
