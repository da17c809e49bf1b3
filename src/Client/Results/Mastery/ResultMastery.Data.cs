namespace Qel.Client.App;

/// <summary>Shows how the cards of the deck have grown in mastery.</summary>
public sealed partial class ResultMastery
{
    /// <param name="Cards">In the order of the deck.</param>
    /// <param name="RemainingNum">Battles of today that can still bring some.</param>
    /// <param name="IsLimit">There was none left before this battle either.</param>
    /// <param name="IsBonus">Just now there is more than usual.</param>
    public sealed record Data(IReadOnlyList<Data.Card> Cards, long RemainingNum, bool IsLimit, bool IsBonus)
    {
        /// <param name="deck">The cards that have fought.</param>
        /// <param name="src">The player's mastery before the battle.</param>
        /// <param name="dst">The same after it.</param>
        public static Data Of(IEnumerable<CardData> deck, MasteryData? src, MasteryData? dst)
        {
            var (before, after) = (src?.TodaysRemainCnt ?? 0, dst?.TodaysRemainCnt ?? 0);
            var login = DataManager.Instance.LastLoginTime.UtcDateTime;
            var isBonus = MasterdataManager.All<MstMasteryBaseRecord>()
                .Any(row => row.IsDefault == MstBoolEnum.False && row.Start <= login && login <= row.End);
            return new([.. deck.Select(card => CardOf(card.CardId, src, dst))], after, before == 0 && after == 0, isBonus);
        }

        private static Card CardOf(long id, MasteryData? src, MasteryData? dst)
        {
            var (before, after) = (Find(src), Find(dst));
            if (before is null && after is null)
                return new(0, 0, 0, 0, 0);

            var first = before ?? new() { MasteryLevel = 1 };
            var next = after ?? first;
            return new(id, first.MasteryLevel, next.MasteryLevel, first.CrntMasteryPoint, next.CrntMasteryPoint);

            CardMastery? Find(MasteryData? mastery) => mastery?.CardMasteryDatas?.FirstOrDefault(card => card.CardId == id);
        }

        /// <summary>Level and points within it, before and after the battle; all 0 for a card without mastery.</summary>
        public sealed record Card(long CardId, long CrntMasteryLevel, long NextMasteryLevel, long CrntMasteryPoint, long NextMasteryPoint);
    }
}
