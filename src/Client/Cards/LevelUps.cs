using Qel.Shared.UserTeam;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Raises the player's cards and towers, and tells what that takes.</summary>
public static class LevelUps
{
    extension(HomeDataManager home)
    {
        /// <summary>
        /// Raises a card or tower.
        /// Whoever waits for it reads its new level from the reply, which has none if it was refused.
        /// </summary>
        public ServerCall<ProtocolCmdAppUserReinforceResponse> ChallengeLevelUp(MstCardRecord card) => card.IsTower()
            ? DataManager.Instance.SendRequestTowerLevelUp(card.Id, (_, _) => home.UpdateUserCardData(card.Id))
            : DataManager.Instance.SendRequestCardLevelUp(card.Id, (_, _) => home.UpdateUserCardData(card.Id));

        /// <summary>The player can raise it now.</summary>
        public bool CheckLevelUp(long id, out bool noGold, out bool canLvUp)
        {
            (noGold, canLvUp) = (true, false);
            if (home.GetCardData(id) is null || MasterdataManager.Get<MstCardRecord>(id) is not { } card)
                return false;

            noGold = !CardCalcurator.CheckCanLevelUpEnoughGold(card, UserDataSingleton.Instance.userData.GetGold());
            canLvUp = CardCalcurator.CheckCanLevelUpEnoughCount(card);
            return canLvUp && !noGold;
        }
    }

    extension(HomeDataManager)
    {
        /// <summary>The same for a unit of the player's team, which grows by what it is fed.</summary>
        public static bool CheckLevelUpForTeamUnit(TeamUnitData? teamUnit, out bool noEnergy, out bool canLvUp)
        {
            (noEnergy, canLvUp) = (true, false);
            if (teamUnit is null || HomeDataManager.IsLevelMax(teamUnit.UnitId, teamUnit.Lv))
                return false;

            noEnergy = HomeDataManager.GetEnergyCount() < teamUnit.NextExp - teamUnit.DispExp;
            canLvUp = teamUnit is { Lv: > 0, NextExp: > 0 };
            return canLvUp && !noEnergy;
        }

        /// <summary>
        /// What the player has for the level after this one, and what that takes.
        /// On the highest level it is what can be kept.
        /// </summary>
        public static void GetCardLvUpData(long id, int level, out long exp, out long max, out long gold)
        {
            (exp, max, gold) = (0, 0, 0);
            if (MasterdataManager.Get<MstCardRecord>(id) is not { } card)
                return;

            var isHighest = level >= card.GetMaxLevel();
            (max, gold) = isHighest ? (card.GetPossessionLimit(), 0) : card.GetLevelUpCost(level);
            if (!card.IsTower())
                exp = CardCalcurator.GetCardCountCurrent(id);
            else if (!isHighest)
                exp = CardCalcurator.GetLowTowerStoneNum();
        }

        /// <summary>Copies that the next level takes; 0 for towers, which take stones, and where there is no next one.</summary>
        public static void GetCardNextExp(long id, int level, out int max)
        {
            max = 0;
            if (MasterdataManager.Get<MstCardRecord>(id) is { } card && !card.IsTower() && level < card.GetMaxLevel())
                max = (int)card.GetLevelUpCost(level).Count;
        }

        /// <summary>A tower's next level takes better stones too.</summary>
        public static bool IsUseHighTowerStone(int level) =>
            MasterdataManager.Get<MstTowerGrowMaterialRecord>(level + 1) is { HighStoneNum: > 0 };

        /// <summary>True also for a card that doesn't exist.</summary>
        public static bool IsLevelMax(long id, int level) =>
            MasterdataManager.Get<MstCardRecord>(id)?.IsLevelMax(level) ?? true;

        /// <summary>What units of teams are fed with.</summary>
        public static int GetEnergyCount() => UserDataSingleton.Instance.userData.GetItemValue(MstItemEnum.BONDSUNITBAIT);
    }
}
