/*
 * Turns faults in the loaded master tables into a list of readable messages. MasterTables.Load
 * builds the tables first, passes them to ProblemsOf and throws an InvalidDataException with the
 * messages joined by line breaks if there are any, so a single bad row stops loading. ProblemsOf
 * joins five kinds of checks: doubled ids, the references declared in _references, limits of
 * numbers, the choice of maps, and those of ScriptCheck. The checks here only read the tables and
 * return text, steered by the fixed rules in _references and _grouped. A new column that points to
 * another table is covered by the reference check only once it has an entry there.
 */
using Qel.Content.Tutorial;
using Qel.Shared.Master;

namespace Qel.Content.Master;

/// <summary>
/// Finds what would break a battle or the way into it: doubled ids, references to rows that don't exist, numbers too
/// large for the battle's memory.
/// </summary>
internal static class MasterCheck
{
    /// <summary>The places that the choice of the map has.</summary>
    private const int MapsOfGroup = 3;

    /// <summary>
    /// ProblemsOf asks the entries in turn for what is broken, so their order is also the order of
    /// the messages. From picks the columns by lambda, and To names the table that they point to.
    /// Columns with the same target can share an entry, as StrongCast1Id and StrongCast2Id do,
    /// while a table with several targets has several entries. Numbered takes a pattern of property
    /// names instead, such as Unit{0}Id. The compiler doesn't check that text, so whoever renames
    /// such a property must change the pattern too. The Param columns of MstDrawRecord are cast to
    /// long, which drops any fraction before the lookup.
    /// </summary>
    private static readonly Reference[] _references =
    [
        Reference.From<MstCardRecord>(card => card.DeployId).To<MstDeployRecord>(),
        Reference.From<MstCardRecord>(card => card.ReleaseRank).To<MstLeagueIdRecord>(),
        Reference.From<MstCardRecord>(card => card.StrongCast1Id, card => card.StrongCast2Id).To<MstCardRecord>(),
        Reference.From<MstCardRecord>(card => card.WeakPointCast1Id, card => card.WeakPointCast2Id).To<MstCardRecord>(),
        Reference.From<MstDeployRecord>(deploy => deploy.DeployPatternId).To<MstDeployPatternRecord>(),
        Reference.Numbered<MstDeployRecord>("Unit{0}Id").To<MstUnitRecord>(),

        Reference.From<MstUnitRecord>(unit => unit.AttackId).To<MstAttackRecord>(),
        Reference.From<MstUnitRecord>(unit => unit.DrawId).To<MstDrawRecord>(),
        Reference.From<MstUnitRecord>(unit => unit.UnitSpdId).To<MstUnitSpdRecord>(),
        Reference.From<MstUnitRecord>(unit => unit.UnitSizeId).To<MstUnitSizeRecord>(),
        Reference.From<MstUnitRecord>(unit => unit.SummonCameraShake).To<MstCameraShakeRecord>(),
        Reference.Numbered<MstUnitRecord>("Ability{0}Id").To<MstAbilityRecord>(),
        Reference.From<MstTowerRecord>(tower => tower.AttackId).To<MstAttackRecord>(),
        Reference.From<MstTowerRecord>(tower => tower.UnitId).To<MstUnitRecord>(),
        Reference.From<MstTowerRecord>(tower => tower.UnitWeightId).To<MstUnitWeightRecord>(),
        Reference.Numbered<MstTowerRecord>("Ability{0}Id").To<MstAbilityRecord>(),
        Reference.From<MstCannonRecord>(cannon => cannon.AttackId).To<MstAttackRecord>(),

        Reference.From<MstAttackRecord>(attack => attack.BulletId).To<MstBulletRecord>(),
        Reference.From<MstBulletRecord>(bullet => bullet.Nextbullet).To<MstBulletRecord>(),
        Reference.From<MstBulletRecord>(bullet => bullet.Ability1, bullet => bullet.Ability2).To<MstAbilityRecord>(),
        Reference.From<MstBulletRecord>(bullet => bullet.AreaCircleType).To<MstAreaCircleTypeRecord>(),
        Reference.From<MstBulletRecord>(bullet => bullet.HitCameraShake).To<MstCameraShakeRecord>(),
        Reference.From<MstDrawRecord>(draw => draw.BulletId, draw => draw.Bullet2Id).To<MstBulletRecord>(),
        Reference.From<MstDrawRecord>(draw => draw.AreaCircleType).To<MstAreaCircleTypeRecord>(),
        Reference.From<MstDrawRecord>(draw => (long)draw.Param1, draw => (long)draw.Param12).To<MstAbilityRecord>(),
        Reference.From<MstDrawRecord>(draw => (long)draw.Param18).To<MstDrawRecord>(),

        Reference.From<MstAbilityDeployeffectRecord>(effect => effect.Ability1, effect => effect.Ability2).To<MstAbilityRecord>(),
        Reference.From<MstAbilityDeadeffectRecord>(effect => effect.Ability1, effect => effect.Ability2).To<MstAbilityRecord>(),
        Reference.From<MstAbilityAreacreateRecord>(area => area.Ability1, area => area.Ability2).To<MstAbilityRecord>(),
        Reference.From<MstAbilityAreacreateRecord>(area => area.BulletId).To<MstBulletRecord>(),
        Reference.From<MstAbilityBombcreateRecord>(bomb => bomb.BulletId).To<MstBulletRecord>(),
        Reference.From<MstAbilityForcecreateRecord>(create => create.BulletId).To<MstBulletRecord>(),
        Reference.From<MstAbilityForcecreateRecord>(create => create.DeployId).To<MstDeployRecord>(),
        Reference.From<MstAbilityForcecreateRecord>(create => create.UnitId).To<MstUnitRecord>(),
        Reference.From<MstAbilityUnitcreateRecord>(create => create.UnitId).To<MstUnitRecord>(),
        Reference.From<MstAbilityRandomcreateRecord>(create => create.UnitId).To<MstUnitRecord>(),
        Reference.From<MstAbilityDeadcreateRecord>(create => create.UnitId).To<MstUnitRecord>(),

        Reference.From<MstRecommendDeckRecord>(deck => deck.MainUnit, deck => deck.SpTower).To<MstCardRecord>(),
        Reference.Numbered<MstRecommendDeckRecord>("Card{0}Id").To<MstCardRecord>(),

        Reference.From<MstGymRecord>(gym => gym.Battle).To<MstBtltutInitparamRecord>(),
        Reference.From<MstGymRecord>(gym => gym.SuccessDrama, gym => gym.FailureDrama, gym => gym.NextDrama).To<MstTutorialDramaRecord>(),
        Reference.From<MstGymRewardRecord>(reward => reward.GymId).To<MstGymRecord>(),

        Reference.From<MstTipsRecord>(tip => tip.CardId).To<MstCardRecord>(),
        Reference.From<MstTipsRecord>(tip => tip.TextId).To<MstTipsTextRecord>(),

        Reference.From<MstModeRuleRecord>(rule => rule.DeckRuleId).To<MstDeckRuleRecord>(),
        Reference.From<MstModeRuleRecord>(rule => rule.WinCrushUnitid).To<MstUnitRecord>(),
        Reference.From<MstStageParameterRecord>(element => element.StageId).To<MstStageRecord>(),
        Reference.From<MstStageGimmickRecord>(gimmick => gimmick.Effect).To<MstStageGimmickEffectRecord>(),
        Reference.From<MstLeagueRecord>(league => league.LeagueId).To<MstLeagueIdRecord>(),
        Reference.From<MstLeagueRecord>(league => league.StadiumId).To<MstStadiumRecord>(),
        Reference.From<MstLeagueRecord>(league => league.DeckRule).To<MstDeckRuleRecord>(),
        Reference.From<MstLeagueSeasonBaseRecord>(season => season.SettingId).To<MstLeagueSettingIdRecord>(),
        Reference.From<MstLeagueMapRuleRecord>(rule => rule.Id).To<MstLeagueMapRuleBaseRecord>(),
        Reference.From<MstLeagueMapRuleRecord>(rule => rule.MatchGroupId).To<MstLeagueMatchGroupPtRecord>(),
        Reference.From<MstLeagueMapRuleRecord>(rule => rule.MapId).To<MstStageRecord>(),
        Reference.From<MstLeagueMatchGroupPtRecord>(group => group.GroupRuleId).To<MstLeagueMatchGroupBaseRecord>(),
        Reference.From<MstLeagueRankingRecord>(band => band.SeasonId).To<MstLeagueSeasonBaseRecord>(),
        Reference.From<MstLeagueRankingRewardRecord>(reward => reward.Id).To<MstLeagueRankingRecord>(),
        Reference.From<MstLeagueSeasonRewardRecord>(reward => reward.Id).To<MstLeagueSeasonBaseRecord>(),
        Reference.From<MstLeagueBattleRewardboxRecord>(box => box.RewardBaseId).To<MstLeagueBattleRewardBaseRecord>(),
        Reference.From<MstLeagueLoseRewardboxRecord>(box => box.RewardBaseId).To<MstLeagueBattleRewardBaseRecord>(),
        Reference.From<MstLeagueLoseRewardboxRecord>(box => box.CardpackId).To<MstCardpackRecord>(),
        Reference.From<MstLeagueLoseRewardboxRecord>(box => box.RewardLeagueBelow).To<MstLeagueIdRecord>(),
        Reference.From<MstCardpackRecord>(pack => pack.RarityId).To<MstCardpackRarityTypeRecord>(),
        Reference.From<MstCardpackRecord>(pack => pack.OpenticketId).To<MstItemRecord>(),
        Reference.From<MstCardpackRecord>(pack => pack.ChoiceId).To<MstCardpackChoiceRecord>(),
        Reference.Numbered<MstCardpackChoiceRecord>("CardId{0}").To<MstCardRecord>(),

        Reference.From<MstShopItemRecord>(product => product.VipId).To<MstShopVipRecord>(),
        Reference.From<MstShopItemRecord>(product => product.UnlockId).To<MstShopItemUnlockConditionRecord>(),
        Reference.From<MstShopVipDailyItemRecord>(gift => gift.VipId).To<MstShopVipRecord>(),
        Reference.From<MstShopVipDailyItemRecord>(gift => gift.ItemId).To<MstItemRecord>(),
        Reference.From<MstShopPurchaseItemRecord>(item => item.PurchaseBaseId).To<MstShopPurchaseBaseRecord>(),
        Reference.From<MstShopPurchaseItemRecord>(item => item.VipId).To<MstShopVipRecord>(),
        Reference.From<MstPremiumpackShopRecord>(pack => pack.ScheduleId).To<MstPremiumpackScheduleRecord>(),
        Reference.From<MstPremiumpackShopRecord>(pack => pack.PackId).To<MstCardpackRecord>(),
        Reference.From<MstPremiumpackShopRecord>(pack => pack.BonusSetId).To<MstPremiumpackBonusRecord>(),
        Reference.From<MstSalePackRecord>(pack => pack.UnlockLeagueId).To<MstLeagueIdRecord>(),
        Reference.From<MstSalePackStepRecord>(step => step.PackId).To<MstCardpackRecord>(),
        Reference.From<MstSaleShopRecord>(sale => sale.LeagueId).To<MstLeagueIdRecord>(),
        Reference.Numbered<MstSaleShopRecord>("ItemId{0}").To<MstSaleShopItemRecord>(),
        Reference.Numbered<MstSaleShopRecord>("BonusItemId{0}").To<MstSaleShopItemRecord>(),

        Reference.From<MstLeagueBtlrulesBaseRecord>(rules => rules.BattleRule).To<MstBattleRuleRecord>(),
        Reference.From<MstLeagueBtlrulesBaseRecord>(rules => rules.ModeRule).To<MstModeRuleRecord>(),
        Reference.From<MstRoommatchRuleSelectRecord>(rule => rule.Id).To<MstRoommatchRuleBaseRecord>(),
        Reference.From<MstRoommatchRuleSelectRecord>(rule => rule.BattleId).To<MstBattleRuleRecord>(),
        Reference.From<MstRoommatchRuleSelectRecord>(rule => rule.DeckId).To<MstDeckRuleRecord>(),
        Reference.From<MstRoommatchRuleSelectRecord>(rule => rule.ModeId).To<MstModeRuleRecord>(),
        Reference.From<MstRoommatchMapRuleRecord>(rule => rule.MapId).To<MstStageRecord>(),
        Reference.From<MstTrainingComRecord>(com => com.ComDeckId).To<MstTrainingComDeckRecord>(),
        Reference.From<MstTrainingComRecord>(com => com.PlayerLeagueId).To<MstLeagueIdRecord>(),
        Reference.From<MstTrainingComDeckRecord>(deck => deck.TowerId).To<MstTowerRecord>(),
        Reference.Numbered<MstTrainingComDeckRecord>("Card{0}Id").To<MstCardRecord>(),
        Reference.Numbered<MstTrainingComDeckRecord>("Card{0}AiId").To<MstComCardAiRecord>(),
        Reference.From<MstComDeckRecord>(deck => deck.TowerId).To<MstTowerRecord>(),
        Reference.Numbered<MstComDeckRecord>("Card{0}Id").To<MstCardRecord>(),
        Reference.Numbered<MstComDeckRecord>("Card{0}AiId").To<MstComCardAiRecord>(),
        Reference.From<MstComCardAiRecord>(ai => ai.DrawTypeId).To<MstComDrawSetRecord>(),
        Reference.From<MstBtltutInitparamRecord>(battle => battle.ModeRule).To<MstModeRuleRecord>(),
        Reference.From<MstBtltutInitparamRecord>(battle => battle.MapId).To<MstStageRecord>(),
        Reference.From<MstBtltutInitparamRecord>(battle => battle.Player1deck, battle => battle.Player2deck).To<MstBtltutDeckRecord>(),
        Reference.From<MstBtltutInitparamRecord>(battle => battle.Trainingcomid).To<MstTrainingComRecord>(),
        Reference.From<MstBtltutDeckRecord>(deck => deck.TowerId).To<MstTowerRecord>(),
        Reference.Numbered<MstBtltutDeckRecord>("Card{0}Id").To<MstCardRecord>(),
        Reference.From<MstBtltutCmdCarddisposRecord>(placed => placed.CardId).To<MstCardRecord>(),
        Reference.From<MstBtltutCmdPopupRecord>(balloon => balloon.CardId).To<MstCardRecord>(),
        Reference.From<MstBtltutCmdPopupRecord>(balloon => balloon.UnitId).To<MstUnitRecord>(),
        Reference.From<MstBtltutCmdDrawinstRecord>(draw => draw.UnitId).To<MstUnitRecord>(),
        Reference.From<MstBtltutCmdCameraRecord>(view => view.UnitId).To<MstUnitRecord>(),
        Reference.From<MstNiceplayRecord>(play => play.CardId).To<MstCardRecord>(),
        Reference.From<MstNiceplayRecord>(play => play.ConditionId).To<MstNiceplayConditionRecord>(),
        Reference.From<MstNiceplayRecord>(play => play.PeriodConditionId).To<MstNiceplayPeriodRecord>(),
        Reference.From<MstNiceplayRecord>(play => play.RewardId).To<MstNiceplayRewardRecord>(),

        Reference.From<MstMissionRecord>(mission => mission.EventMissionGroup).To<MstEventMissionGroupRecord>(),
        Reference.From<MstMissionRecord>(mission => mission.IconType).To<MstMissionIconTypeRecord>(),
        Reference.From<MstMissionRecord>(mission => mission.ClearType).To<MstMissionClearTypeRecord>(),
        Reference.From<MstMissionRecord>(mission => mission.RewardId1, mission => mission.RewardId2).To<MstMissionRewardRecord>(),
        Reference.From<MstMissionGroupRecord>(entry => entry.MissionId).To<MstMissionRecord>(),
        Reference.Numbered<MstMissionDeckConditionRecord>("CardId{0}").To<MstCardRecord>(),
        Reference.From<MstTearoffMissionRecord>(entry => entry.Id).To<MstTearoffMissionBaseRecord>(),
        Reference.From<MstTearoffMissionRecord>(entry => entry.MissionId).To<MstMissionRecord>(),
        Reference.From<MstTearoffMissionRecord>(entry => entry.LinkType).To<MstWebLinkTypeRecord>(),
        Reference.From<MstTearoffMissionRewardRecord>(step => step.Id).To<MstTearoffMissionBaseRecord>(),
        Reference.From<MstTearoffMissionRewardRecord>(step => step.RewardId).To<MstMissionRewardRecord>(),

        Reference.From<MstTeamMissionRecord>(entry => entry.MissionId).To<MstMissionRecord>(),
        Reference.From<MstTrophyRecord>(trophy => trophy.TrophySeasonId).To<MstTrophySeasonRecord>(),
        Reference.From<MstTrophyRecord>(trophy => trophy.TrophyRankId).To<MstTrophyRankRecord>(),
        Reference.From<MstTrophyRecord>(trophy => trophy.RewardId).To<MstTrophyRewardRecord>(),
        Reference.From<MstTrophyRewardRecord>(reward => reward.ItemId).To<MstCardpackRecord>(),

        Reference.From<MstLoginBonusDataRecord>(day => day.LoginBonusId).To<MstLoginBonusRecord>(),

        Reference.From<MstCraftResourceRecord>(pay => pay.ItemId).To<MstItemRecord>(),
        Reference.From<MstCraftmachineRecord>(level => level.InkpotLotteryId).To<MstInkpotLotteryRecord>(),
        Reference.From<MstInkpotLotteryRecord>(lot => lot.InkpotId).To<MstInkpotRecord>(),
        Reference.From<MstInkpotRecord>(pot => pot.RewardId).To<MstInkpotRewardRecord>(),
        Reference.From<MstInkpotRewardRecord>(reward => reward.ItemId).To<MstCardpackRecord>(),

        Reference.From<MstRivalBattlesRuleDaysRecord>(day => day.MapId).To<MstStageRecord>(),
        Reference.From<MstRivalBattlesRuleDaysRecord>(day => day.BattleRuleId).To<MstBattleRuleRecord>(),
        Reference.From<MstRivalBattlesRuleDaysRecord>(day => day.ModeRuleId).To<MstModeRuleRecord>(),
        Reference.From<MstRivalBattlesRuleDaysRecord>(day => day.DeckRuleId).To<MstRivalDeckRuleRecord>(),
        Reference.From<MstRivalBattlesRuleDaysRecord>(day => day.MainRuleIconId, day => day.SubRuleIconId).To<MstRivalRuleIconRecord>(),
        Reference.From<MstRivalDeckRuleRecord>(rule => rule.MstDeckRuleId).To<MstDeckRuleRecord>(),
        Reference.From<MstRivalGroupRecord>(arena => arena.StadiumId).To<MstRivalStadiumRecord>(),
        Reference.From<MstRivalBattleRewardRecord>(reward => reward.CardPackId).To<MstCardpackRecord>(),
        Reference.From<MstTriBaseRecord>(arena => arena.StageId).To<MstStageRecord>(),
        Reference.From<MstTriBaseRecord>(arena => arena.ModeRuleId).To<MstModeRuleRecord>(),
        Reference.From<MstTriBaseRecord>(arena => arena.MainRuleIconId, arena => arena.SubRuleIconId).To<MstRivalRuleIconRecord>(),
        Reference.From<MstTriDailyWinRewardRecord>(reward => reward.TriId).To<MstTriBaseRecord>(),
        Reference.From<MstTriDailyWinRewardRecord>(reward => reward.CardpackId).To<MstCardpackRecord>(),
        Reference.From<MstTriTotalWinRewardRecord>(reward => reward.TriId).To<MstTriBaseRecord>(),
        Reference.From<MstTriTotalWinRewardRecord>(reward => reward.LeagueId).To<MstLeagueIdRecord>(),
        Reference.From<MstCardTagsRecord>(tags => tags.Id).To<MstCardRecord>(),

        Reference.From<MstSubjugationRecord>(raid => raid.TargetUnitId).To<MstCardRecord>(),
        Reference.From<MstSubjugationDetailsRecord>(raid => raid.SubjugationId).To<MstSubjugationRecord>(),
        Reference.From<MstSubjugationDetailsRecord>(raid => raid.Difficulty).To<MstSubjugationDifficultyRecord>(),
        Reference.From<MstSubjugationDetailsRecord>(raid => raid.MapId).To<MstStageRecord>(),
        Reference.From<MstSubjugationDetailsRecord>(raid => raid.BattleRuleId).To<MstBattleRuleRecord>(),
        Reference.From<MstSubjugationDetailsRecord>(raid => raid.ModeRuleId).To<MstModeRuleRecord>(),
        Reference.From<MstSubjugationDetailsRecord>(raid => raid.DeckRuleId).To<MstDeckRuleRecord>(),
        Reference.From<MstSubjugationDetailsRecord>(raid => raid.ComId).To<MstSubjugationComRecord>(),
        Reference.From<MstSubjugationComRecord>(com => com.ComDeckId).To<MstComDeckRecord>(),
        Reference.From<MstSubjugationDramaRecord>(drama => drama.ComId).To<MstSubjugationComRecord>(),
        Reference.From<MstSubjugationDramaRecord>(drama => drama.CardId).To<MstCardRecord>(),
    ];

    /// <summary>Tables whose rows belong to the row of another table with the same id.</summary>
    private static readonly HashSet<Type> _grouped =
    [
        typeof(MstLeagueMapRuleRecord), typeof(MstLeagueSeasonRewardRecord),
        typeof(MstLeagueRankingRewardRecord), typeof(MstPremiumpackBonusRecord),
        typeof(MstRivalBattleRewardRecord), typeof(MstRivalRankingRewardRecord),
        typeof(MstRivalSeasonRewardRecord), typeof(MstRivalScoreTimeRuleRecord),
        typeof(MstMissionGroupRecord), typeof(MstTearoffMissionRecord), typeof(MstTearoffMissionRewardRecord),
        typeof(MstInkpotLotteryRecord),
    ];

    /// <summary>
    /// Collects the messages of all five checks instead of stopping at the first that finds
    /// something, so one failed load shows them together. The collection expression runs the
    /// queries before the method returns, and only an empty result lets MasterTables.Load hand out
    /// the tables. RecordTypes has the types with at least one row, so a new table is searched for
    /// doubled ids without being listed here. A check that asks for a table by its type gets an
    /// empty array if there are no rows. The order matters only for reading the messages, as no
    /// check is handed the result of another.
    /// </summary>
    public static IEnumerable<string> ProblemsOf(MasterTables tables) =>
    [
        .. tables.RecordTypes.SelectMany(type => DoubledIds(type, tables.Get(type))),
        .. _references.SelectMany(reference => reference.BrokenIn(tables)),
        .. Widths(tables),
        .. CrowdedGroups(tables.Get<MstLeagueMapRuleRecord>()),
        .. ScriptCheck.ProblemsOf(tables),
    ];

    /// <summary>
    /// Groups the rows by id and reports a group once, however many rows it has: ids 4, 4, 4 and 7
    /// give a single message for 4, saying that 3 rows have it. Tables in _grouped give none,
    /// because there an id names the owner and several rows may share it. For some of them, such as
    /// MstLeagueMapRuleRecord, _references checks instead that the owner exists. Adding a type to
    /// _grouped therefore gives up the search for accidental doubles in it. MasterTables sorts rows
    /// by id and grouping keeps that order, so the messages of a table come with rising ids.
    /// </summary>
    private static IEnumerable<string> DoubledIds(Type type, IMasterRecord[] rows) =>
        from row in rows
        group row by row.Id into same
        where same.Count() > 1 && !_grouped.Contains(type)
        select $"{type.Name} {same.Key}: {same.Count()} rows have this id.";

    /// <summary>
    /// The key has both the rule's id and the match group, so the same group under two rule ids is
    /// counted separately and each pair gets a message of its own. Distinct makes a map that is
    /// listed twice count once, since it takes one place in the choice. Maps 1, 2, 2 and 3 are
    /// three different ones and pass, while 1, 2, 3 and 4 are four and are reported. Exactly
    /// MapsOfGroup maps still fit. These rows may share ids, as their type is in _grouped, so
    /// DoubledIds says nothing about them and this is where their number is limited.
    /// </summary>
    private static IEnumerable<string> CrowdedGroups(MstLeagueMapRuleRecord[] rules) =>
        from rule in rules
        group rule.MapId by (rule.Id, rule.MatchGroupId) into maps
        where maps.Distinct().Count() > MapsOfGroup
        select $"{nameof(MstLeagueMapRuleRecord)} {maps.Key.Id}: group {maps.Key.MatchGroupId} has more than {MapsOfGroup} maps to choose from.";

    /// <summary>Limits of the fields that hold these numbers during a battle.</summary>
    private static IEnumerable<string> Widths(MasterTables tables)
    {
        // Rates are percentages, and the highest one in the whole table is applied to each unit.
        // Max throws on an empty sequence, so MstUnitGrowRecord must have at least one row. HP is
        // cast to long before the multiplication, so that the product can't overflow an int before
        // it is compared, and the division then drops the remainder. With a highest rate of 300,
        // an HP of 10922 becomes 32766 and passes, while 10923 becomes 32769, above the 32767 of a
        // short. Ids don't share one limit: bullets stop at 32767, abilities at 255 and the others
        // below at 65535. Whoever changes the width of a battle field must change its limit here.
        var highestRate = tables.Get<MstUnitGrowRecord>().Max(level => level.Rate);
        return
        [
            .. TooLarge(tables.Get<MstUnitRecord>(), unit => (long)unit.Hp * highestRate / 100, short.MaxValue, "HP at the highest level"),
            .. TooLarge(tables.Get<MstUnitRecord>(), unit => unit.Id, ushort.MaxValue, "id"),
            .. TooLarge(tables.Get<MstCardRecord>(), card => card.Id, ushort.MaxValue, "id"),
            .. TooLarge(tables.Get<MstCardRecord>(), card => card.Cost, 10, "price"),
            .. TooLarge(tables.Get<MstDeployRecord>(), deploy => deploy.Id, ushort.MaxValue, "id"),
            .. TooLarge(tables.Get<MstTrainingComDeckRecord>(), deck => deck.Id, ushort.MaxValue, "id"),
            .. TooLarge(tables.Get<MstTowerRecord>(), tower => tower.Id, ushort.MaxValue, "id"),
            .. TooLarge(tables.Get<MstAttackRecord>(), attack => attack.Id, ushort.MaxValue, "id"),
            .. TooLarge(tables.Get<MstBulletRecord>(), bullet => bullet.Id, short.MaxValue, "id"),
            .. TooLarge(tables.Get<MstAbilityRecord>(), ability => ability.Id, byte.MaxValue, "id"),
            .. TooLarge(tables.Get<MstStageRecord>(), stage => stage.Id, ushort.MaxValue, "id"),
            .. TooLarge(tables.Get<MstModeRuleRecord>(), rule => rule.Id, ushort.MaxValue, "id"),
        ];
    }

    /// <summary>
    /// The limit itself still fits, as only larger values are reported: with a limit of 10, a card
    /// with a cost of 10 passes and one with 11 gives "price is 11, at most 10 fit." The selector
    /// returns long so that narrower columns widen without loss and a calculated value, such as the
    /// HP at the highest level, can exceed the limit and still be shown in full. It runs a second
    /// time for a row that fails, so it must be a plain calculation without side effects. The
    /// constraint to IMasterRecord provides the id for the message, and the table's name comes from
    /// the type of the array.
    /// </summary>
    private static IEnumerable<string> TooLarge<TRecord>(TRecord[] rows, Func<TRecord, long> value, long limit, string what)
        where TRecord : IMasterRecord =>
        from row in rows
        where value(row) > limit
        select $"{typeof(TRecord).Name} {row.Id}: {what} is {value(row)}, at most {limit} fit.";
}
