/*
 * Keeps the visible cards in step with the hand it is given. Init hides and locks the cards,
 * SetCard fills the slots and starts the countdown for the next card, and the first UpdateBattle
 * deals them. Later calls show how far the MP reaches for each card and how long the next one
 * takes.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A hand that is seen: four cards, and the next one with the time until it comes.</summary>
public sealed partial class PlayerDeck : DeckBase
{
    private const int HandSize = 4;

    /// <summary>From one card to the next when the battle begins.</summary>
    private const float DealSeconds = 0.2f;

    /// <summary>
    /// Seconds, and the divisor of the next card's progress. The value 2 stays if the battle rule
    /// has no record.
    /// </summary>
    private float _maxCoolTime = 2;
    private float _coolTimeValue;
    private State _state;

    /// <summary>
    /// None lasts from Init to the first UpdateBattle; until then SetCard keeps the hand hidden.
    /// </summary>
    public enum State
    {
        None,

        /// <summary>Nothing uses it.</summary>
        Start,
        Update,
    }

    /// <summary>A card has entered the hand or left it.</summary>
    public event Action<IReadOnlyList<CardBase.Data>>? UpdateCardEvent;

    public IReadOnlyList<CardBase> GetHandCardList() => _handCardList;

    public CardBase GetNextCard() => _nextCard;

    /// <summary>Where a card lies; null when it isn't in the hand.</summary>
    public CardBase? GetHandCard(CardBase.Data data) =>
        _handCardList.FirstOrDefault(card => card.GetData()?.MstCardEnum == data.MstCardEnum);

    public void ShowCard(CardBase.Data data) => On(data, card => card.ShowCard());

    public void HideCard(CardBase.Data data) => On(data, card => card.HideCard());

    public void PlaySelectCard(CardBase.Data data) => On(data, card => card.PlaySelectCard());

    public void StopSelectCard(CardBase.Data data) => On(data, card => card.StopSelectCard());

    public void PlayMpGaugeMaxAnimation() =>
        GameManager.StartRoutine(this, GameManager.PlayAnimation(_mpGaugeMaxAnimation, CostMax, internalStop: false));

    /// <summary>
    /// Ends all routines of this hand, so another one started on it would stop here too.
    /// </summary>
    public void StopMpGaugeMaxAnimation()
    {
        StopAllRoutines();
        _mpGaugeMaxAnimation.Stop(CostMax);
    }

    public void SetActiveNextCard(bool value) => _next.IsShown = value;

    /// <summary>The cards lie hidden, and nobody can touch them, until the battle begins.</summary>
    public override void Init(PlayerType playerType, MstCardEnum supportCardId)
    {
        base.Init(playerType, supportCardId);
        _maxCoolTime = MasterdataManager.Get<MstBattleRuleRecord>(ServerMediator.Current.GetBattleRuleId())?.NextcardCt ?? _maxCoolTime;
        // From None the next UpdateBattle deals the cards and enables them again.
        _state = State.None;
        _coolTime.Text = "";
        HideHand();
        foreach (var card in _handCardList)
            (card.EnableDrag, card.EnableAnimation, card.Enabled) = (true, true, false);
        _nextCard.HideCard();
        (_nextCard.EnableDrag, _nextCard.EnableAnimation) = (false, false);
    }

    public override void SetCard(IReadOnlyList<CardBase.Data> cards)
    {
        if (cards.Count < HandSize)
            return;

        // A card that was played may leave an empty place, which isn't new a second time: look for missing cards too.
        var hasNewCard = cards.Any(card => !Has(Cards, card));
        // Cards are compared by MstCardEnum. A, B, C, D, E becoming E, B, C, D, F brings F, so the
        // countdown starts over; if a card only goes missing, it runs on.
        if (hasNewCard || Cards.Any(card => !Has(cards, card)))
        {
            base.SetCard(cards);
            _coolTimeValue = hasNewCard ? _maxCoolTime : _coolTimeValue;
            UpdateCardEvent?.Invoke(Cards);
        }

        // Index 4 is the next card; with four cards it keeps what it showed, and further ones are
        // ignored.
        for (var i = 0; i < Cards.Count && i <= HandSize; i++)
            (i < HandSize ? _handCardList[i] : _nextCard).Init(Cards[i], _state == State.Update, IsSupport(Cards[i]));
        if (_state == State.None)
            HideHand();
    }

    public override void UpdateBattle(float deltaTime, float mp)
    {
        if (_state == State.None)
        {
            _state = State.Update;
            for (var i = 0; i < HandSize; i++)
            {
                _handCardList[i].Enabled = true;
                // The slots start after 0, 0.2, 0.4 and 0.6 seconds.
                _handCardList[i].Deal(i * DealSeconds);
            }

            return;
        }

        foreach (var card in _handCardList)
        {
            // MP 3 for a cost of 4 gives 0.75. A card without a record or with cost 0 counts as
            // full, and a slot without data is skipped.
            if (card.GetData() is { } data)
                card.UpdateBattle(data.MstCardRecord is { Cost: > 0 } record ? MathF.Min(mp / record.Cost, 1) : 1);
        }

        _coolTimeValue = MathF.Max(_coolTimeValue - deltaTime, 0);
        // Rounds up, so 1.2 seconds left reads 2, and the text goes only when the time is over.
        _coolTime.Text = _coolTimeValue > 0
            ? string.Create(CultureInfo.InvariantCulture, $"{MathF.Ceiling(_coolTimeValue)}<size=18>sec</size>")
            : "";
        _nextCard.UpdateBattle((_maxCoolTime - _coolTimeValue) / _maxCoolTime);
    }

    public override void SetActiveUi(bool value)
    {
        base.SetActiveUi(value);
        foreach (var card in _handCardList)
            card.IsShown = value;
        // Leaves _next alone, so that what SetActiveNextCard chose still holds.
        _nextCard.IsShown = value;
    }

    public override void InitCardAnimation()
    {
        foreach (var card in _handCardList)
            card.InitAnimation();
    }

    private void HideHand()
    {
        foreach (var card in _handCardList)
            card.HideCard();
    }

    /// <summary>
    /// Does nothing when the card isn't in the hand, so callers needn't check.
    /// </summary>
    private void On(CardBase.Data data, Action<CardBase> act)
    {
        if (GetHandCard(data) is var card && card.IsAlive())
            act(card);
    }
}
