/*
 * Draws decks by trial and rejection: the constructor boils the master tables down to playable
 * cards, towers, the unit of a card and the attacks that reach flyers. Pick then draws eight cards
 * again and again until IsSensible accepts them. All chance comes from the caller's Random, so the
 * same seed and the same order of calls give the same decks.
 */
using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Bench.Balance;

/// <summary>
/// Puts together random decks that a player might play:
/// a fair price on average, some stars, few buildings, and somebody who reaches flyers.
/// </summary>
internal sealed class DeckPicker
{
    private const int Size = 8;
    private const int Thinking = 15;
    /// <summary>
    /// Ids start here so that they stay clear of the newcomers, whom BalanceCommand numbers from
    /// 800.
    /// </summary>
    private const int FirstId = 1000;

    private readonly MstCardRecord[] _cards;
    private readonly int[] _towers;
    private readonly ILookup<long, MstUnitRecord> _unitsOfCard;
    private readonly HashSet<long> _reachAir;

    public DeckPicker(MasterTables tables)
    {
        // Cards of the tutorial and of raids are nobody's own.
        var cards = tables.Get<MstCardRecord>().Where(card => card.Id < 59_000).ToArray();
        _cards = [.. cards.Where(card => card.CardType != MstCardTypeEnum.TOWER)];
        _towers = [.. cards.Where(card => card.CardType == MstCardTypeEnum.TOWER).Select(card => (int)card.Id)];

        var units = tables.Get<MstUnitRecord>().ToDictionary(unit => unit.Id);
        var deploys = tables.Get<MstDeployRecord>().ToDictionary(deploy => deploy.Id);
        _unitsOfCard = _cards.ToLookup(card => card.Id, card => units[deploys[card.DeployId].Unit1Id]);
        _reachAir = [.. tables.Get<MstAttackRecord>()
            .Where(attack => attack.AttackArea == MstAttackAreaEnum.GROUND_AIR)
            .Select(attack => attack.Id)];
    }

    public IReadOnlyList<MstCardRecord> Cards => _cards;

    /// <param name="league">Whoever plays there has only the cards up to it.</param>
    public Deck Pick(int number, Random random, int league = int.MaxValue)
    {
        // The loop below ends only with a sensible deck, so the league must leave enough different
        // cards to meet all the rules.
        var known = _cards.Where(card => card.ReleaseRank <= league).ToArray();
        while (true)
        {
            // GetItems may return the same card twice; IsSensible throws such a hand away.
            var cards = random.GetItems(known, Size);
            if (IsSensible(cards))
                return new(FirstId + number, $"Deck {number}", _towers[random.Next(_towers.Length)], 1, Thinking, cards);
        }
    }

    private bool IsSensible(MstCardRecord[] cards)
    {
        var units = cards.Select(card => _unitsOfCard[card.Id].Single()).ToArray();
        // For eight cards, an average of 3 to 4.2 means a total cost of 24 to 33.6.
        return cards.DistinctBy(card => card.Id).Count() == Size
            && cards.Average(card => card.Cost) is >= 3 and <= 4.2
            && cards.Count(card => card.Cost <= 3) >= 3
            && cards.Count(card => card.CardType == MstCardTypeEnum.BUILDING) <= 2
            && units.Count(unit => unit.DrawId > 0) is >= 1 and <= 4
            && units.Count(unit => _reachAir.Contains(unit.AttackId)) >= 2;
    }
}
