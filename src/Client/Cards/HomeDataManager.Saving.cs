using System.Diagnostics;
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Changed decks go to the server together. The virtual deck stays on this device.</summary>
public sealed partial class HomeDataManager
{
    private const string VirtualTowerKey = "App.Customize.VirtualDeck.TowerId";
    private const string VirtualCardKey = "App.Customize.VirtualDeck.CardId_";

    /// <summary>After the last change; then decks are sent although the player stays on their page.</summary>
    private const double SecondsOfRest = 4;

    private readonly List<int> _changedPages = [];

    /// <summary>The decks as the server has them; null where it has none yet.</summary>
    private readonly DeckData?[] _savedDecks = new DeckData?[Pages];

    private RoutineHandle? _saving;
    private double _dueTime = double.PositiveInfinity;
    private DeckData? _virtualDeck;
    private bool _isVirtualDeckChanged;

    /// <summary>The server has refused a deck, so the page shows again what it has.</summary>
    public event Action<int>? OnDeckReturned;

    /// <summary>Decks are on their way to the server.</summary>
    public bool IsDeckSaving => _saving is { IsOver: false };

    /// <summary>The program closes. What is left goes to the server first, if that doesn't take long.</summary>
    public static void SaveAtExit()
    {
        if (!Exists || Instance._changedPages.Count == 0)
            return;

        Instance.StartSaveChangedDeckRoutine();
        for (var start = Stopwatch.GetTimestamp(); Instance._changedPages.Count > 0 && Stopwatch.GetElapsedTime(start).TotalSeconds < 1;)
        {
            GameLoop.Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>The chosen page has changed.</summary>
    public void ChangeData() => ChangeData(_editDeckPage);

    /// <summary>False if there is no such page.</summary>
    public bool ChangeData(int page)
    {
        if (!IsPage(page))
            return false;

        // In the tutorial decks are changed only for show: the server has them already as they will be.
        if (!TutorialManager.IsFinished())
            return true;

        if (!_changedPages.Contains(page))
            _changedPages.Add(page);
        _dueTime = Time.RealNow + SecondsOfRest;
        return true;
    }

    public void ChangeVirtualDeckData() => _isVirtualDeckChanged = true;

    /// <summary>A deck of any cards, for trying things out.</summary>
    public DeckData GetVirtualDeckData() => _virtualDeck ??= LoadVirtualDeck();

    public void StartSaveChangedDeckRoutine() => StartRoutine(SaveChangedDeck());

    /// <summary>Sends all pages that have changed. Who comes while others are on their way waits for those too.</summary>
    public IEnumerator SaveChangedDeck(bool dispSuccessMessage = false) => SaveChangedDeck(dispSuccessMessage, showConnect: true);

    /// <summary>The player goes on editing meanwhile.</summary>
    protected override void OnUpdate()
    {
        if (Time.RealNow < _dueTime)
            return;

        _dueTime = double.PositiveInfinity;
        StartRoutine(SaveChangedDeck(dispSuccessMessage: false, showConnect: false));
    }

    private IEnumerator SaveChangedDeck(bool dispSuccessMessage, bool showConnect)
    {
        if (Endpoints.Current is null)
            yield break;

        while (IsDeckSaving)
            yield return null;
        _saving = StartRoutine(SavePages(dispSuccessMessage, showConnect));
        while (IsDeckSaving)
            yield return null;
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
            Put(first, _deckData[page]);
            ChangeData(page);
        }
    }

    private IEnumerator SavePages(bool dispSuccessMessage, bool showConnect)
    {
        ShareDecks();
        foreach (var page in _changedPages.ToArray())
            yield return Save(page, dispSuccessMessage, showConnect);
        if (_isVirtualDeckChanged)
            SaveVirtualDeck();
        _isVirtualDeckChanged = false;
    }

    /// <summary>A page stays marked until the server has it as it is.</summary>
    private IEnumerator Save(int page, bool dispSuccessMessage, bool showConnect)
    {
        var deck = CopyOf(_deckData[page]);
        var saved = DataManager.Instance.SendSetDeck(
            page + 1, (int)(deck.Tower?.TowerId ?? 0), [.. (deck.Cards ?? []).Select(card => (int)card.CardId)], showConnect: showConnect);
        yield return saved;
        if (saved.Reply is null)
            yield break;

        if (saved.IsRefused)
        {
            yield return saved.TellRefusal();
            Return(page);
            yield break;
        }

        _savedDecks[page] = deck;
        if (IsEqual(deck, _deckData[page]))
            _changedPages.Remove(page);
        if (dispSuccessMessage)
            ModelessManager.ShowMessage(MstMessageEnum.Copied, page + 1);
    }

    private void Return(int page)
    {
        _changedPages.Remove(page);
        if (_savedDecks[page] is { } saved)
            Put(saved, _deckData[page]);
        OnDeckReturned?.Invoke(page);
    }

    /// <summary>The player's record may have come anew from the server, but what he has changed meanwhile holds.</summary>
    private void ShareDecks()
    {
        if (DataManager.Instance.User is not { Deckes: { } decks } user || _deckData.Count == 0)
            return;

        foreach (var (page, deck) in decks.Index())
        {
            if (!IsPage(page) || _changedPages.Contains(page) || deck == _deckData[page])
                continue;
            Put(deck, _deckData[page]);
            _savedDecks[page] = CopyOf(deck);
        }

        user.Deckes = [.. _deckData];
    }

    private static DeckData CopyOf(DeckData deck)
    {
        var copy = new DeckData();
        Put(deck, copy);
        return copy;
    }

    private static void Put(DeckData from, DeckData to)
    {
        to.Cards = [.. (from.Cards ?? []).Select(card => new CardData { CardId = card.CardId, Level = card.Level })];
        to.Tower = from.Tower is { } tower ? new() { TowerId = tower.TowerId, Level = tower.Level } : null;
    }

    private static bool IsEqual(DeckData one, DeckData other) => one.Tower?.TowerId == other.Tower?.TowerId
        && (one.Cards ?? []).Select(card => card.CardId).SequenceEqual((other.Cards ?? []).Select(card => card.CardId));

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
