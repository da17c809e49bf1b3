namespace Qel.Client.App;

/// <summary>A player's hand on the HUD. This one shows nothing: it is for players whose hand isn't seen.</summary>
public class DeckBase : Element
{
    private readonly List<MstCardEnum> _useCardList = [];

    protected PlayerType PlayerType { get; private set; } = PlayerType.PType_Max;

    /// <summary>The card lent by a friend, 0 for none.</summary>
    protected MstCardEnum SupportCardId { get; private set; }

    /// <summary>The hand last taken over.</summary>
    protected IReadOnlyList<CardBase.Data> Cards { get; private set; } = [];

    public virtual void Init(PlayerType playerType, MstCardEnum supportCardId) =>
        (PlayerType, SupportCardId) = (playerType, supportCardId);

    public virtual void InitCardAnimation() { }

    /// <summary>Once a frame, with battle seconds and the MP as shown.</summary>
    public virtual void UpdateBattle(float deltaTime, float mp) { }

    public virtual void SetActiveUi(bool value) => IsShown = value;

    /// <summary>Takes over the four cards of the hand and the next one.</summary>
    public virtual void SetCard(IReadOnlyList<CardBase.Data> cards) => Cards = [.. cards];

    /// <summary>The simulation has jumped.</summary>
    public virtual void ResetBattleObject() { }

    /// <summary>Notes a card that the player has placed.</summary>
    public void AddUseCard(MstCardEnum value)
    {
        if (value != 0 && !_useCardList.Contains(value))
            _useCardList.Add(value);
    }

    /// <summary>The cards that were placed, each once, the first one first.</summary>
    public MstCardEnum[] GetUseCards() => [.. _useCardList];

    protected bool IsSupport(CardBase.Data card) => SupportCardId != 0 && card.MstCardEnum == SupportCardId;

    protected static bool Has(IEnumerable<CardBase.Data> cards, CardBase.Data wanted) =>
        cards.Any(card => card.MstCardEnum == wanted.MstCardEnum);
}
