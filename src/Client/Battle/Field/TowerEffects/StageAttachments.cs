namespace Qel.Client.App;

/// <summary>What a tower does to the ground around it. A battle may do without a ground.</summary>
public static class StageAttachments
{
    public static void AddTo(TowerBase tower)
    {
        if (!Ground.Exists || !BattleUiManager.Exists)
            return;

        tower.StartBattleObject += Ground.Instance.AddTower;
        tower.StartBattleObject += Ground.Instance.DestructBattleStartAnimation;
        tower.DestroyBattleObject += Ground.Instance.RemoveTower;
        tower.AddUnitObject(TowerFlashManager.Instance.Create());
        TowerCircleManager.Instance.Follow(tower);
    }
}
