namespace Qel.Client.App;

/// <summary>
/// The player's cards and decks as home's screens show them. Decks are edited here, and sent when a page is left or the
/// player has rested for a while; a page is counted from 0, its deck's number from 1.
/// </summary>
public sealed partial class HomeDataManager : SingletonBehaviour<HomeDataManager>
{
    private const string DeckNumKey = "App.Customize.DeckNum";
    private const int CardsOfDeck = 8;
    private const int Pages = 5;
    private const int FirstTower = 50002;

    /// <summary>More than any deck has, for a page that doesn't exist.</summary>
    private const int TooMany = 99;

    private readonly List<DeckData> _deckData = [];
    private Dictionary<long, CardData> _cardData = [];
    private int _editDeckPage;

    /// <summary>A card's level has changed; gets its id.</summary>
    public event Action<long>? OnUpdateUserCardData;

    /// <summary>What the shop opens with if the player goes there next: where it is, and what a balloon says of it.</summary>
    public (ShopUiButtonType Button, ShopCrystalGoldTabType Tab, string Text)? TopPriorityShopTab { get; set; }

    /// <summary>The page that the player has chosen last. It is known without the home screen too.</summary>
    public static int GetEditDeckPageStatic() => Config.Prefs.GetInt(DeckNumKey);

    /// <summary>The deck of that page, or else the first one; null without any.</summary>
    public static DeckData? GetEditDeckStatic() =>
        DataManager.Instance.User?.Deckes is { } decks
            ? decks.ElementAtOrDefault(GetEditDeckPageStatic()) ?? decks.FirstOrDefault()
            : null;

    /// <summary>The player's level of a card or tower; 0 for one that isn't owned.</summary>
    public static int GetCardLevel(long id) =>
        MasterdataManager.Get<MstCardRecord>(id) is { } card ? CardCalcurator.GetLevel(card) : 0;

    /// <summary>The place of a card in a deck: 0 to 7, 9 for the tower, and -1 for none.</summary>
    public static int IsContainDeck(long id, DeckData deck) => CardCalcurator.IsContainDeck(id, deck);

    /// <summary>The player has come as far as the card asks.</summary>
    public static bool CheckRank(long id) =>
        MasterdataManager.Get<MstCardRecord>(id) is { } card && CardCalcurator.CheckRank(card);

    /// <summary>Takes over the player's cards and decks. To be called once.</summary>
    public void Init()
    {
        LoadUserCardData();
        if (DataManager.Instance.User?.Deckes is { Length: > 0 } decks)
            TakeOver(decks);
        else
            _deckData.AddRange(Enumerable.Range(0, Pages).Select(_ => MakeFirstDeck()));
        ChangeSelectDeck(GetEditDeckPageStatic());
    }

    /// <summary>Reads anew which cards there are, and how far the player has raised them.</summary>
    public void LoadUserCardData() => _cardData = MasterdataManager.All<MstCardRecord>()
        .Where(card => card.Id != 0 && CardCalcurator.CheckPreview(card))
        .ToDictionary(card => card.Id, card => new CardData { CardId = card.Id, Level = CardCalcurator.GetLevel(card) });

    /// <summary>Shows a card's new level here and in all decks.</summary>
    public void UpdateUserCardData(long id)
    {
        if (MasterdataManager.Get<MstCardRecord>(id) is not { } card
            || GetCardData(id) is not { } entry
            || CardCalcurator.GetLevel(card) is not (> 0 and var level))
        {
            return;
        }

        entry.Level = level;
        foreach (var deck in _deckData)
        {
            if (card.IsTower() && deck.Tower is { } tower && tower.TowerId == id)
                tower.Level = level;
            else if (deck.Cards?.FirstOrDefault(slot => slot.CardId == id) is { } slot)
                slot.Level = level;
        }

        OnUpdateUserCardData?.Invoke(id);
    }

    /// <summary>Null for a card that nobody knows of yet.</summary>
    public CardData? GetCardData(long id) => _cardData.GetValueOrDefault(id);

    /// <summary>All cards that are known of, owned or not.</summary>
    public IReadOnlyDictionary<long, CardData> GetCardData() => _cardData;

    public DeckData GetDeckData(int index) => _deckData[index];

    public IReadOnlyList<DeckData> GetDeckData() => _deckData;

    public int GetDeckNum() => Pages;

    public int DeckCardNum() => CardsOfDeck;

    /// <summary>The page that is chosen.</summary>
    public int GetEditDeckNum() => _editDeckPage;

    /// <summary>The number of the chosen deck, as the server and the player count.</summary>
    public int SelectedDeck() => _editDeckPage + 1;

    public bool ChangeSelectDeck(int num)
    {
        if (!IsPage(num))
            return false;

        _editDeckPage = num;
        Config.Prefs.SetInt(DeckNumKey, num);
        return true;
    }

    /// <summary>The chosen page will be chosen at the next start too, however this run ends.</summary>
    public void SaveEditDeckPageStatic() => Config.Prefs.Save();

    public int GetDeckBondsUnitNum(int page) => page < _deckData.Count ? _deckData[page].GetBondsUnitNum() : TooMany;

    protected override void OnSingletonAwake() => DataManager.Instance.OnUpdateUserData += TakeRecord;

    protected override void OnSingletonDestroy()
    {
        if (DataManager.Exists)
            DataManager.Instance.OnUpdateUserData -= TakeRecord;
    }

    private void TakeRecord()
    {
        LoadUserCardData();
        ShareDecks();
    }

    private bool IsPage(int page) => page >= 0 && page < _deckData.Count;

    /// <summary>The player's decks themselves, so that edits show in the record too. Further pages begin as the first one.</summary>
    private void TakeOver(DeckData[] decks)
    {
        for (var page = 0; page < Pages; page++)
        {
            _deckData.Add(page < decks.Length ? decks[page] : CopyDeck(decks[0]) ?? MakeFirstDeck());
            if (page >= decks.Length)
                ChangeData(page);
            else
                _savedDecks[page] = CopyOf(decks[page]);
        }
    }

    private DeckData MakeFirstDeck() => new()
    {
        Cards = [.. _cardData.Values.Take(CardsOfDeck).Select(card => new CardData { CardId = card.CardId, Level = card.Level })],
        Tower = new() { TowerId = FirstTower, Level = 1 },
    };
}
