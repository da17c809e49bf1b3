/*
 * Hangs gauges and warnings on a unit or tower with AddUnitObject. HpGaugeManager stands for the
 * whole HUD: where it doesn't exist, both methods return before they ask another manager for its
 * Instance.
 */
using Qel.Client.App.Sequence.Game.UI.Score;

namespace Qel.Client.App;

/// <summary>What each unit and tower carries on the HUD. A battle may do without one.</summary>
public static class HudAttachments
{
    public static void AddTo(UnitBase unit, BtlLogicEnum.PlayerType player)
    {
        if (!HpGaugeManager.Exists)
            return;

        unit.AddUnitObject(HpGaugeManager.Instance.CreateUnitHpGauge());
        // Cautions are for units of the other team; the approach sign below is for own towers.
        if (GameManager.GetTeamType(player) != GameManager.Instance.MyTeam)
            unit.AddUnitObject(UnitCautionManager.Instance.CreateUnitCaution());
    }

    public static void AddTo(TowerBase tower, BtlLogicEnum.TeamType team)
    {
        if (!HpGaugeManager.Exists)
            return;

        tower.DestroyBattleObject += ScoreManager.Instance.DestroyEvent;
        tower.AddUnitObject(HpGaugeManager.Instance.CreateTowerHpGauge());
        if (team == GameManager.Instance.MyTeam)
            tower.AddUnitObject(BeginnerManager.Instance.CreateBeginnerApproachEnemy());
    }
}
