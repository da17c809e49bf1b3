/*
 * Shows the eight cards of a player's deck in a row, unknown until each is placed. Init fills and
 * hides the slots, and the first UpdateBattle shows them as unknown. SetCard compares the old hand
 * with the new, has Reveal turn over the next slots and lets ShowCost put the price over what was
 * just placed. After a jump in the battle, ResetBattleObject catches up through Reveal without any
 * prices.
 */
namespace Qel.Client.App;

/// <summary>A whole deck in a battle that is watched: each card is turned over when it is first placed.</summary>
public sealed class Deck8 : DeckBase
{
    private const int Size = 8;
    private const float Step = 72;

    private readonly CardBase[] _handCardList = [.. Enumerable.Range(0, Size).Select(CreateCard)];
    /// <summary>
    /// Its count is the index of the next slot to turn over.
    /// </summary>
    private readonly List<MstCardEnum> _lastUseCardList = [];
    private State _state;

    public Deck8()
    {
        (Width, Height) = (Step * Size + 16, 96);
        Children = [new Image(Art.Cloth) { Stretch = default, IsTarget = true }, .. _handCardList];
    }

    public enum State
    {
        None,

        /// <summary>Nothing uses it.</summary>
        Start,
        Update,
    }

    public override void Init(PlayerType playerType, MstCardEnum supportCardId)
    {
        base.Init(playerType, supportCardId);
        _state = State.None;
        foreach (var (slot, card) in _handCardList.Zip(DeckOf(playerType)))
        {
            slot.Init(card, isDealAnimation: false, IsSupport(card));
            // Init shows a card that is new to the slot, so hiding has to come after it.
            slot.HideCard();
            (slot.EnableDrag, slot.EnableAnimation) = (false, true);
        }
    }

    public override void UpdateBattle(float deltaTime, float mp)
    {
        // Only the first call after Init does anything; neither the time nor the MP is read.
        if (_state != State.None)
            return;

        _state = State.Update;
        foreach (var slot in _handCardList)
        {
            slot.ShowCard();
            slot.PlayIconUnknownWaitAnimation();
        }
    }

    public override void SetCard(IReadOnlyList<CardBase.Data> cards)
    {
        // Worked out before base.SetCard takes the new hand, and ToArray fixes the result: a hand
        // of A B C D followed by A B C E leaves D.
        var placed = Cards.Where(card => !Has(cards, card)).ToArray();
        base.SetCard(cards);

        var deck = DeckOf(PlayerType);
        Reveal(card => Array.Find(deck, known => known.MstCardEnum == card), canBeSupport: true);
        foreach (var card in placed)
            ShowCost(card);
    }

    /// <summary>Cards that were placed meanwhile are turned over without a word about their cost.</summary>
    public override void ResetBattleObject()
    {
        // Brings the slots out first, in case the jump comes before the first update.
        UpdateBattle(0, 0);
        base.SetCard(BattleLogicManager.Instance.GetCards(PlayerType));
        Reveal(card => new(card, 1), canBeSupport: false);
    }

    public override void SetActiveUi(bool value)
    {
        base.SetActiveUi(value);
        foreach (var slot in _handCardList)
            slot.IsShown = value;
    }

    public override void InitCardAnimation()
    {
        foreach (var slot in _handCardList)
            slot.InitAnimation();
    }

    /// <summary>
    /// Centres the row around 0: place 0 lies at -3.5 * 72 = -252 and place 7 at 252.
    /// </summary>
    private static CardBase CreateCard(int place) => new()
    {
        X = (place - (Size - 1) / 2f) * Step,
        Transform = { LocalScale = new(0.6f) },
    };

    private static CardBase.Data[] DeckOf(PlayerType player) =>
        [.. ServerMediator.Current.GetCardList(player).Select(card => new CardBase.Data((MstCardEnum)card.CardId, (int)card.Level))];

    /// <summary>The slots show the cards in the order in which they were first placed.</summary>
    private void Reveal(Func<MstCardEnum, CardBase.Data?> find, bool canBeSupport)
    {
        var used = GetUseCards();
        // Goes on after the slots already turned over: with 3 done and 5 cards used, slots 3 and 4
        // follow.
        for (var i = _lastUseCardList.Count; i < Math.Min(used.Length, Size); i++)
        {
            // Noted before the search, so a card that is not found still uses up its slot and the
            // later ones keep their places.
            _lastUseCardList.Add(used[i]);
            if (find(used[i]) is not { } card)
                continue;

            _handCardList[i].Init(card, isDealAnimation: true, canBeSupport && IsSupport(card));
            _handCardList[i].PlayIconUnknownChangeAnimation();
        }
    }

    private void ShowCost(CardBase.Data card)
    {
        // A card's place among the used ones is also its slot; one that is not among them, or lies
        // beyond the eighth, gets no label.
        var place = Array.IndexOf(GetUseCards(), card.MstCardEnum);
        if (place < 0 || place >= Size || card.MstCardRecord is not { } record)
            return;

        var label = UnitMpManager.Instance.CreateUnitMp(default, GameManager.GetTeamType(PlayerType), -record.Cost);
        Add(label);
        // Set after Add, as the slot's position is relative to the deck too.
        label.Transform.LocalPosition = _handCardList[place].Transform.LocalPosition;
        label.Transform.LocalScale = System.Numerics.Vector3.One;
    }
}
