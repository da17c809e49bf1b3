/*
 * Keeps the player's choice of cards while the dialog is open and checks it against two limits:
 * the league's allowance for the rarity and the spare copies of the card. Initialize has to run
 * first; it groups the owned cards by rarity, copies the earlier choice and opens a tab. From then
 * on clicks go through Choose, tab changes through OnChangeTab and page turns through
 * OnChangePageAction, with _selectCards as their shared state. GetSelectData reads the result for
 * the caller.
 */
namespace Qel.Client.App;

/// <summary>
/// The player chooses which cards to give to the craft machine:
/// of one rarity at a time, and no more than his league allows.
/// </summary>
public sealed partial class TeamCraftCardSelector : DialogContents
{
    public const int ItemMaxPerPage = 14;

    private readonly List<SelectCardData> _selectCards = [];
    private readonly List<int> _luckyCardIds = [];
    private TabButtonKind _currentTab;

    private enum TabButtonKind
    {
        /// <summary>
        /// The values are used as numbers: 0 and 1 index _tabButtons, and Initialize gets them as
        /// the rarity minus 1.
        /// </summary>
        N,
        R,
    }

    /// <summary>How many may be chosen on this tab.</summary>
    public int SelectMax { get; private set; } = 10;

    /// <summary>The player's cards by their rarity.</summary>
    public Dictionary<int, List<MstCardRecord>> PossessionCardRecords { get; } = [];

    private int Chosen => _selectCards.Sum(card => card.Count);

    private List<MstCardRecord> Shown => PossessionCardRecords.GetValueOrDefault((int)GetRarity(_currentTab), []);

    /// <param name="selectCards">What was chosen before. It stays as it is, and says which tab opens.</param>
    /// <param name="luckyCardIds">Cards that the machine likes best now.</param>
    public void Initialize(SelectCardData[] selectCards, int[] luckyCardIds)
    {
        // This and the steps below add to lists and click events without clearing them, so
        // Initialize must run just once per dialog; a second run would list cards twice and count
        // one click twice.
        foreach (var own in UserDataSingleton.Instance.userData.Cards ?? [])
        {
            if (MasterdataManager.Get<MstCardRecord>(own.CardId) is not { } card)
                continue;
            if (!PossessionCardRecords.TryGetValue(card.Rarity, out var cards))
                PossessionCardRecords[card.Rarity] = cards = [];
            cards.Add(card);
        }

        // New objects, because Choose raises Count in place and would otherwise change the
        // caller's choice too.
        _selectCards.AddRange(selectCards.Select(card => new SelectCardData { Id = card.Id, Count = card.Count }));
        _luckyCardIds.AddRange(luckyCardIds);
        foreach (var item in _itemList)
            item.OnClickEvent += () => Choose(item);

        var isNew = _selectCards.Count == 0;
        var rarity = isNew ? 1 : MasterdataManager.Get<MstCardRecord>(_selectCards[0].Id)?.Rarity ?? 1;
        // Rarity 1 opens tab 0. An earlier choice must not be cleared here, so the flag is set
        // just for an empty one.
        ChangeTab((TabButtonKind)(rarity - 1), isNew);
    }

    /// <summary>
    /// The array is new but holds the dialog's own entries, so a later click would still change
    /// their Count.
    /// </summary>
    public SelectData GetSelectData() => new([.. _selectCards], GetRarity(_currentTab));

    public void OnChangeTab(int index)
    {
        if (_selectCards.Count == 0)
        {
            ChangeTab((TabButtonKind)index, isClearSelectCards: true);
            return;
        }

        var question = new Dialog.Element(
            MstMessageEnum.CraftSelectTabChangeTitle, MstMessageEnum.CraftSelectTabChangeMessage);
        this.OpenTeamWindow(question.No().Yes(Change, "se_fix_01"));

        bool Change(Dialog _)
        {
            ChangeTab((TabButtonKind)index, isClearSelectCards: true);
            return true;
        }
    }

    private static TeamConstants.Rarity GetRarity(TabButtonKind tab) => tab switch
    {
        TabButtonKind.N => TeamConstants.Rarity.N,
        TabButtonKind.R => TeamConstants.Rarity.R,
        _ => throw new ArgumentOutOfRangeException(nameof(tab), tab, null),
    };

    private void ChangeTab(TabButtonKind tab, bool isClearSelectCards)
    {
        if (isClearSelectCards)
            Forget();
        foreach (var kind in Enum.GetValues<TabButtonKind>())
        {
            var (button, rarity) = (_tabButtons[(int)kind], GetRarity(kind));
            button.SetSelected(kind == tab);
            if (!PossessionCardRecords.ContainsKey((int)rarity))
                continue;

            var allowance = CraftAllowance.Of(rarity);
            if (kind == tab)
                SelectMax = allowance;
            button.SetPossessionCardNum(allowance);
            // Resets the number on the tab; ShowCounts below then writes the true one on the
            // current tab, which is why _currentTab is set before it.
            button.SetSelectionCardNum(0);
        }

        _currentTab = tab;
        ShowCounts();
        // Rounds up: 14 cards give 1 page, 15 give 2, and none gives 0, which brings up the
        // message instead.
        var pages = (Shown.Count + ItemMaxPerPage - 1) / ItemMaxPerPage;
        _listScroller.ClearPage();
        _listScroller.Init(pages, OnChangePageAction);
        _noCards.IsShown = pages == 0;
    }

    private void OnChangePageAction(int pageIndex)
    {
        _itemList.ForEach(item => item.IsShown = false);
        var counts = UserDataSingleton.Instance.userData.CardCnts ?? [];
        var place = 0;
        foreach (var card in Shown.Skip(pageIndex * ItemMaxPerPage).Take(ItemMaxPerPage))
        {
            // A card without a count entry takes no frame, and place moves on just for cards that
            // are shown, so no gap appears.
            if (Array.Find(counts, count => count.CardId == card.Id) is not { } count)
                continue;

            _itemList[place].IsShown = true;
            _itemList[place++].Initialize(
                card, count,
                _selectCards.Find(chosen => chosen.Id == card.Id)?.Count ?? 0,
                _luckyCardIds.Contains((int)card.Id));
        }
    }

    private void Choose(TeamCraftCardFrame item)
    {
        if (Chosen >= SelectMax || !item.IsAvailable() || item.Record is not { } card)
        {
            Audio.Se.Play(Audio.SeConstants.se_cannot);
            return;
        }

        // A new entry starts at 0 and the increment below makes it 1.
        if (_selectCards.Find(chosen => chosen.Id == card.Id) is not { } entry)
            _selectCards.Add(entry = new() { Id = card.Id });
        item.SetSelectNum(++entry.Count);
        Audio.Se.Play(Audio.SeConstants.se_set);
        ShowCounts();
    }

    private void Clear()
    {
        Forget();
        ShowCounts();
    }

    private void Forget()
    {
        // The numbers on the tab and in the header are not touched here; Clear and ChangeTab call
        // ShowCounts afterwards.
        _itemList.ForEach(item => item.SetSelectNum(0));
        _selectCards.Clear();
    }

    private void ShowCounts()
    {
        _tabButtons[(int)_currentTab].SetSelectionCardNum(Chosen);
        _remainSelectNum.Text = $"{SelectMax - Chosen}";
    }

    /// <summary>Some copies of a card.</summary>
    public sealed class SelectCardData
    {
        public long Id { get; set; }

        public int Count { get; set; }
    }

    public sealed record SelectData(SelectCardData[] SelectCards, TeamConstants.Rarity PageRarity);
}
