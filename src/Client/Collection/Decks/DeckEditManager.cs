/*
 * Joins a deck view and a list of the player's cards into one editor. Init hands both the data and
 * turns their touches into events of this class, which say where a click came from. Choices are
 * kept per location, and TryOwnCardToDeck applies them to the current deck, then tells listeners
 * and redraws. Page changes come from the viewer through TakePage, which also starts saving. Init
 * has to come first, since NowDeck indexes a list that is empty until then.
 */
namespace Qel.Client.App;

/// <summary>Shows decks above the player's cards and puts the one into the other.</summary>
public sealed partial class DeckEditManager : QelBehaviour
{
    public DeckEditManager()
    {
        // Both get this object before its required viewers are set, as an initializer runs after
        // the constructor. They can keep the reference but would find no viewers yet.
        Filter = new DeckFilterManager(this);
        Sort = new DeckSortManager(this);
    }

    /// <summary>Another page shows.</summary>
    public event Action<int>? OnChangePage;

    /// <summary>The deck of a page has changed.</summary>
    public event Action<int>? OnChangeDeckData;

    public event Action<UnitFrame>? OnTouchUnit;

    public event Action<UnitFrame>? OnReleaseUnit;

    public event Action<UnitFrame, UnitLocation>? OnClickUnit;

    public event Action<UnitFrame>? OnDeselect;

    /// <summary>The player may have raised a card.</summary>
    public event Action? OnCloseUnitInfo;

    public event Action<bool>? OnToggleMasteryMode;

    public required DeckListViewer DeckListViewer { get; init; }

    public required OwnUnitViewController UnitViewController { get; init; }

    public DeckFilterManager Filter { get; }

    public DeckSortManager Sort { get; }

    /// <summary>To be called once.</summary>
    public void Init(IReadOnlyList<DeckData> deck, IReadOnlyList<CardData> cards, int firstDeckPage)
    {
        (DeckData, UnitList, NowDeckPage) = (deck, cards, firstDeckPage);
        UnitViewController.SetEditManager(this);
        DeckListViewer.DeckViewer.SetDeckEditManager(this);
        Listen(UnitViewController, UnitLocation.Own);
        Listen(DeckListViewer.DeckViewer, UnitLocation.Deck);
        // Added before the viewer's Init, so a page shown during that call is heard too. A second
        // Init would add the listener again, and TakePage would run twice for a page.
        DeckListViewer.OnChangePageEvent.AddListener(TakePage);
        DeckListViewer.Init(deck, firstDeckPage);
    }

    /// <summary>Shows everything anew.</summary>
    public void Reload()
    {
        Filter.Filter(resetPos: false);
        ForceUpdateDeckUnit();
    }

    public void Reload(IReadOnlyList<DeckData> deck, IReadOnlyList<CardData> cards)
    {
        (DeckData, UnitList) = (deck, cards);
        Reload();
    }

    /// <summary>Shows the cards' mastery, or the cards themselves again.</summary>
    public void ToggleMasteryMode(bool flag)
    {
        IsMasteryMode = flag;
        // The flag is set first, so listeners that read IsMasteryMode see the new mode.
        OnToggleMasteryMode?.Invoke(flag);
        Reload();
    }

    /// <summary>
    /// NowDeckPage isn't set here; it follows when the viewer reports the page to TakePage.
    /// </summary>
    public void ChangePage(int page) => DeckListViewer.ChangePage(page);

    public void ChangeTabName(int index, string name) => DeckListViewer.ChangeTabName(index, name);

    public void ForceUpdateDeckUnit()
    {
        // The viewer indexes the list by its own current page, so an empty or shorter list must
        // not reach it.
        if (NowDeckPage < DeckData.Count)
            DeckListViewer.UpdateView(DeckData);
        ShowPicked();
    }

    public void ForceUpdateOwnUnit() => UnitViewController.ForceUpdate();

    /// <summary>Puts the chosen card into the chosen place.</summary>
    public void TryOwnCardToDeck()
    {
        if (!IsPrepared())
            return;

        var (own, place) = (_unitBuffer[UnitLocation.Own].Id, _unitBuffer[UnitLocation.Deck]);
        // The choice holds a card's id and no position, so the slot is looked up: the third card
        // gives 2. A tower gives no useful slot, and its branch below doesn't use one.
        var slot = Array.FindIndex(NowDeck.Cards ?? [], card => card.CardId == place.Id);
        if (place.Type == UnitType.Tower ? TowerToDeck(own) : UnitToDeck(slot, own))
            TellChange();
    }

    /// <summary>Shows some of the player's cards in some order.</summary>
    public void FilterAndSortOwnCardList(Func<CardData, bool> filterCondition, Func<CardData, int> sortCondition, bool resetPos)
    {
        // OrderBy is stable, so cards with equal keys keep their order from UnitList, which itself
        // stays as it is.
        UnitViewController.SetCardData([.. UnitList.Where(filterCondition).OrderBy(sortCondition)]);
        if (resetPos)
            UnitViewController.ForceResetPosition();
    }

    /// <summary>Tells the player why if it can't be done.</summary>
    public bool UnitToDeck(int deck, long unit)
    {
        // IsRefused comes last because it needs both the slot and the card, and it alone shows a
        // message. A missing slot or unknown card just gives false.
        if (NowDeck.Cards.At(deck) is not { } slot || MasterdataManager.Get<MstCardRecord>(unit) is not { } card
            || IsRefused(DeckPlaces.WhyNot(NowDeck, deck, card, Unlimited)))
        {
            return false;
        }

        (slot.CardId, slot.Level) = (unit, LevelOf(unit));
        // The slot belongs to NowDeck itself, so the deck has already changed here. Announcing and
        // redrawing are left to the caller.
        return true;
    }

    public bool TowerToDeck(long tower)
    {
        if (NowDeck.Tower is not { } place || MasterdataManager.Get<MstCardRecord>(tower) is not { } card
            || IsRefused(DeckPlaces.WhyNotTower(NowDeck, card, Unlimited)))
        {
            return false;
        }

        (place.TowerId, place.Level) = (tower, LevelOf(tower));
        return true;
    }

    /// <summary>Lifts what the player has chosen, wherever it shows just now.</summary>
    internal void ShowPicked()
    {
        DeckListViewer.DeckViewer.ShowPicked(PickedIn(UnitLocation.Deck));
        UnitViewController.ShowPicked();
    }

    /// <summary>
    /// Null means that nothing is chosen there.
    /// </summary>
    internal long? PickedIn(UnitLocation location) =>
        _unitBuffer.TryGetValue(location, out var picked) ? picked.Id : null;

    private static bool IsRefused(string? reason)
    {
        if (reason is not null)
            ModelessManager.ShowMessage(reason);
        return reason is not null;
    }

    /// <summary>
    /// 0 for a card that isn't in UnitList.
    /// </summary>
    private int LevelOf(long id) => UnitList.FirstOrDefault(card => card.CardId == id)?.Level ?? 0;

    private void Listen(UnitFrameList list, UnitLocation location)
    {
        // The events are looked up at each touch, so handlers added after Init are called as well.
        list.SetTouchCallback(frame => OnTouchUnit?.Invoke(frame));
        list.SetReleaseCallback(frame => OnReleaseUnit?.Invoke(frame));
        list.SetClickCallback(frame => OnClickUnit?.Invoke(frame, location));
        list.SetDeselectCallback(frame => OnDeselect?.Invoke(frame));
        list.SetHoldCallback(ShowInfo);
    }

    private void TakePage(int page)
    {
        // Set before the event, so listeners that read NowDeck get the new page's deck.
        NowDeckPage = page;
        OnChangePage?.Invoke(page);
        Filter.Filter(resetPos: false);
        HomeDataManager.Instance.StartSaveChangedDeckRoutine();
    }

    private void TellChange()
    {
        Audio.Se.Play(Audio.SeConstants.se_set);
        // Listeners run before the redraw, so what they change in the deck shows at once.
        OnChangeDeckData?.Invoke(NowDeckPage);
        Reload();
    }
}
