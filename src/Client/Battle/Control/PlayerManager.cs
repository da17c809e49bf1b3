using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>The players of the battle.</summary>
public sealed partial class PlayerManager : SingletonBehaviour<PlayerManager>
{
    private readonly Dictionary<PlayerType, List<MstCardEnum>> _useCards = [];

    /// <summary>Notes a card that a player has placed.</summary>
    public void AddUseCard(PlayerType player, MstCardEnum card)
    {
        var cards = _useCards.TryGetValue(player, out var known) ? known : _useCards[player] = [];
        if (card != 0 && !cards.Contains(card))
            cards.Add(card);
    }

    /// <summary>The cards that a player has placed so far, each once, the first one first.</summary>
    public IReadOnlyList<MstCardEnum> GetUseCards(PlayerType player) => _useCards.TryGetValue(player, out var cards) ? cards : [];

    /// <summary>The simulation has run anew: what was asked of it must be shown afresh.</summary>
    public void ResetBattleObject() { }
}
