using System.Globalization;

namespace Qel.Client.App;

/// <summary>Changed decks go to the server together. The virtual deck stays on this device.</summary>
public sealed partial class HomeDataManager
{
    private const string VirtualTowerKey = "App.Customize.VirtualDeck.TowerId";
    private const string VirtualCardKey = "App.Customize.VirtualDeck.CardId_";

    private readonly List<int> _changedPages = [];
    private DeckData? _virtualDeck;
    private bool _isVirtualDeckChanged;

    /// <summary>Decks are on their way to the server.</summary>
    public bool IsDeckSaving { get; private set; }

    /// <summary>The chosen page has changed.</summary>
    public void ChangeData() => ChangeData(_editDeckPage);

    /// <summary>False if there is no such page.</summary>
    public bool ChangeData(int page)
    {
        if (!IsPage(page))
            return false;

        if (!_changedPages.Contains(page))
            _changedPages.Add(page);
        return true;
    }

    public void ChangeVirtualDeckData() => _isVirtualDeckChanged = true;

    /// <summary>A deck of any cards, for trying things out.</summary>
    public DeckData GetVirtualDeckData() => _virtualDeck ??= LoadVirtualDeck();

    public void StartSaveChangedDeckRoutine() => StartRoutine(SaveChangedDeck());

    /// <summary>Sends all pages that have changed. While that runs, another call does nothing.</summary>
    public IEnumerator SaveChangedDeck(bool dispSuccessMessage = false)
    {
        if (AppBoot.Endpoints is null || IsDeckSaving)
            yield break;

        IsDeckSaving = true;
        // A page can be changed again while another one is on its way.
        for (var i = 0; i < _changedPages.Count; i++)
            yield return Save(_changedPages[i], dispSuccessMessage);
        if (_isVirtualDeckChanged)
            SaveVirtualDeck();
        _changedPages.Clear();
        (_isVirtualDeckChanged, IsDeckSaving) = (false, false);
    }

    /// <summary>For the debug tools: the player owns all cards as they are here.</summary>
    public IEnumerator SaveCards() => DataManager.Instance.SendSetCard([.. _cardData.Values]);

    /// <summary>Makes the first pages equal to the player's first deck.</summary>
    public void SetFirstDeck(int count)
    {
        if (DataManager.Instance.User?.Deckes is not [var first, ..])
            return;

        for (var page = 0; page < count && IsPage(page); page++)
        {
            _deckData[page].Cards = [.. first.Cards!.Select(card => new CardData { CardId = card.CardId, Level = card.Level })]; // a player's deck is whole
            _deckData[page].Tower = new() { TowerId = first.Tower!.TowerId, Level = first.Tower.Level };
            ChangeData(page);
        }
    }

    private IEnumerator Save(int page, bool dispSuccessMessage)
    {
        var deck = _deckData[page];
        if (DataManager.Instance.User is { } user)
            user.Deckes = [.. _deckData];
        var saved = DataManager.Instance.SendSetDeck(
            page + 1, (int)(deck.Tower?.TowerId ?? 0), [.. (deck.Cards ?? []).Select(card => (int)card.CardId)]);
        yield return saved;
        if (saved.Reply is not { } reply)
            yield break;

        if (saved.IsRefused)
            yield return DialogManager.OpenModal(new Dialog.Element(Message.Get(MstMessageEnum.Error), reply.Message ?? "").Ok(), DialogManager.DialogType.System);
        else if (dispSuccessMessage)
            ModelessManager.ShowMessage(MstMessageEnum.Copied, page + 1);
    }

    private DeckData LoadVirtualDeck()
    {
        if (!Config.Prefs.HasIntKey(VirtualTowerKey))
            return CopyDeck(_deckData[0]) ?? MakeFirstDeck();

        return new()
        {
            Tower = new() { TowerId = Config.Prefs.GetInt(VirtualTowerKey) },
            Cards = [.. Enumerable.Range(0, CardsOfDeck).Select(slot => new CardData { CardId = Config.Prefs.GetInt(KeyOf(slot)) })],
        };
    }

    private void SaveVirtualDeck()
    {
        if (_virtualDeck is not { Tower: { } tower, Cards: { } cards })
            return;

        Config.Prefs.SetInt(VirtualTowerKey, (int)tower.TowerId);
        for (var slot = 0; slot < cards.Length; slot++)
            Config.Prefs.SetInt(KeyOf(slot), (int)cards[slot].CardId);
    }

    private static string KeyOf(int slot) => VirtualCardKey + slot.ToString(CultureInfo.InvariantCulture);
}
