using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>How far the deck is that the player picks card by card, and which place the next pick fills.</summary>
public sealed class RivalDeckOrganization
{
    private DeckData? _chosenDeckData;

    public RivalChoiceCard? CurrentChoiceUnit { get; private set; }

    /// <summary>The card that lies on the place, not yet confirmed.</summary>
    public long CurrentSelection { get; set; }

    public bool IsChoiceComplete { get; private set; }

    /// <summary>Takes over what the page knows. If that is nothing, all stays as it is.</summary>
    public void Initialize()
    {
        CurrentChoiceUnit ??= new();
        if (RivalManager.Instance.ChoiceDeckData is { } data)
            SetChoiceDeckData(data);
    }

    public TowerData? GetChosenTowerData() => _chosenDeckData?.Tower is { TowerId: > 0 } tower ? tower : null;

    public CardData? GetChosenCardData(int index) =>
        _chosenDeckData?.Cards?.ElementAtOrDefault(index) is { CardId: > 0 } card ? card : null;

    /// <summary>Confirms the pick. Refused, it is offered again.</summary>
    public IEnumerator GetDataFromServer()
    {
        var call = DataManager.Instance.SendRequestRivalChoiceDeck(CurrentSelection);
        yield return call;
        if (call.IsRefused || call.Reply?.ChoiceDeck is not { } choice)
        {
            ModelessManager.ShowMessage(call.Refusal);
            yield break;
        }

        RivalManager.Instance.ChoiceDeckData = choice;
        Initialize();
    }

    private void SetChoiceDeckData(RivalLeagueChoiceDeckData data)
    {
        (IsChoiceComplete, _chosenDeckData) = (data.IsChoiceComplete, data.ChoicedDeckData);
        if (IsChoiceComplete)
            return;

        var cards = _chosenDeckData?.Cards?.Count(card => card.CardId > 0) ?? 0;
        var pick = 1 + (GetChosenTowerData() is null ? 0 : 1) + cards;
        var unit = CurrentChoiceUnit!; // made before
        unit.CardId = [.. data.NextChoiceCards ?? []];
        unit.Tag = MasterdataManager.Get<MstRivalDeckCardPoolRecord>().FindByGroupNumber(pick).FirstOrDefault()?.SelectTag
            ?? MstCardTagEnum.ALL;
        unit.Index = unit.Tag == MstCardTagEnum.SPTOWER ? 0 : cards + 1;
    }

    /// <summary>A pick that the player has to make.</summary>
    public sealed class RivalChoiceCard
    {
        /// <summary>The place that it fills: first the tower's, then those of the cards.</summary>
        public int Index { get; set; }

        public MstCardTagEnum Tag { get; set; }

        public List<long> CardId { get; set; } = [];
    }
}
