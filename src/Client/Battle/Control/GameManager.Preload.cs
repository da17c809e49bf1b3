namespace Qel.Client.App;

/// <summary>Has everything there before the battle begins, so that nothing is loaded while it runs.</summary>
public sealed partial class GameManager
{
    /// <summary>The unit carries a shield that it can lose.</summary>
    public static bool IsShieldAbility(MstAbilityEnum ability) => ability
        is MstAbilityEnum.AB_SHIELD_SHIELDSOLDIER or MstAbilityEnum.AB_SHIELD_SHIELDGREEK
        or MstAbilityEnum.AB_SHIELD_ATHENE or MstAbilityEnum.AB_SHIELD_SHIELDSOLDIER_T;

    /// <summary>The model of what the unit carries.</summary>
    public static void GetShieldTemplateName(MstUnitRecord unit, ICollection<string> list) =>
        UnitCreateManager.AddPath(list, unit.ModelName + UnitCreateManager.Weapon);

    /// <summary>Loads what the players' cards and towers can show.</summary>
    public static IEnumerator Preload(ServerMediatorBase mediator)
    {
        var names = new BattleAssetNames();
        for (var player = PlayerType.PType_Home01; player < PlayerType.PType_Max; player++)
        {
            foreach (var card in mediator.GetCardList(player))
                names.AddCard((MstCardEnum)card.CardId);
            names.AddTower((MstTowerEnum)mediator.GetTowerData(player).TowerId);
        }

        names.AddTower(MstTowerEnum.TOWER);
        names.AddCannon(MstCannonEnum.CANNON);
        var batch = new BatchLoader();
        foreach (var path in names.Paths)
            batch.Load<SceneTemplate>(path);
        yield return batch.WaitForLoading();
    }

    /// <summary>Puts one model of each unit of the players' cards into the pool.</summary>
    public static void PreInstantiateAllUnits(ServerMediatorBase mediator)
    {
        if (!ObjectPoolManager.Exists)
            return;

        var models = new List<SceneObject>();
        for (var player = PlayerType.PType_Home01; player < PlayerType.PType_Max; player++)
        {
            foreach (var card in mediator.GetCardList(player))
                UnitCreateManager.PreUnitInstantiate((MstCardEnum)card.CardId, models);
        }

        foreach (var model in models)
            ObjectPoolManager.Instance.ReturnUnit(model);
    }
}
