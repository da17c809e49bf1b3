/*
 * Turns the feats of one battle into progress on missions and nice play goals, written to the
 * PlayerState that is passed in. Feats count after a battle of any type. Battles, wins and what
 * the deck must hold count only if LastBattle is of type Masters, and the last two need a win as
 * well, so LastBattle must be set before Book is called.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Counts battles for the missions of their players.</summary>
internal static class BattleMissions
{
    /// <summary>Counts the player's last battle. Missions about battles themselves mean those in the league.</summary>
    public static void Book(Season season, UserData user, PlayerState state, DeckData deck, BattleFeats feats)
    {
        var (missions, nicePlays) = (new Missions(season, user, state), new NicePlayGoals(season, user, state));
        missions.Count(MstMissionClearTypeEnum.Towers, feats.Towers);
        missions.Count(MstMissionClearTypeEnum.Cards, feats.Cards);
        missions.Count(MstMissionClearTypeEnum.Draws, feats.Draws);
        missions.Count(MstMissionClearTypeEnum.NicePlays, feats.NicePlays.Sum(play => play.Times));
        foreach (var (card, index, times) in feats.NicePlays)
            nicePlays.Count(card, index, times);

        if (state.LastBattle is not { Type: BattleType.Masters } battle)
            return;

        missions.Count(MstMissionClearTypeEnum.Battles);
        if (battle.Result != WinState.Win)
            return;

        missions.Count(MstMissionClearTypeEnum.Wins);
        missions.Count(
            MstMissionClearTypeEnum.Companion,
            condition: mission => deck.Cards!.Any(card => card.CardId == mission.ClearConditionId));
        // The cards are compared as sets, so their order doesn't matter, but a deck with seven of
        // the eight cards and one other fails.
        missions.Count(MstMissionClearTypeEnum.Deck, condition: mission => season.Rows<MstMissionDeckConditionRecord>()
            .Any(row => row.Id == mission.ClearConditionId && CardsOf(row).SetEquals(deck.Cards!.Select(card => card.CardId))));
    }

    private static HashSet<long> CardsOf(MstMissionDeckConditionRecord row) =>
        [row.CardId0, row.CardId1, row.CardId2, row.CardId3, row.CardId4, row.CardId5, row.CardId6, row.CardId7];
}
