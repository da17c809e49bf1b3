using static Qel.Client.App.DeckEditManager;

namespace Qel.Client.App;

/// <summary>
/// The page of the player's decks. Whoever taps a place in the deck and a card of his own, in any order, puts the one into the
/// other. Changes go to the server when the page or the deck is left.
/// </summary>
public sealed partial class DeckSequence : MenuPage<DeckSequence>, IStateOwner<DeckSequence.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.WaitLoading);
    private bool _isInit;

    public enum State
    {
        WaitLoading,
        Inactive,
        Active,
        TryChangeUnit,
        Deselect,
        Touch,
        Wait,
    }

    /// <summary>Others who change decks let it show them.</summary>
    public DeckEditManager PlayerDeckEditManager { get; }

    private static HomeDataManager Decks => HomeDataManager.Instance;

    private bool HasChoice => PlayerDeckEditManager.UnitBufferTable.Count > 0;

    public void SetEnableMastery(bool active) => _listButtons.HasMastery = active;

    /// <summary>A match is looked for: the stadium takes the page's place.</summary>
    public void MatchingEntry() => SetMatching(true);

    public void MatchingLeave() => SetMatching(false);

    protected override void OnSingletonAwake()
    {
        _stateMachine.SearchAndRegisterRoutine(this);
        var editor = PlayerDeckEditManager;
        editor.OnTouchUnit += _ => _stateMachine.Next(State.Touch);
        // A tap ends with a release and then a click, and the click keeps what was chosen.
        editor.OnReleaseUnit += _ => Deselected();
        editor.OnDeselect += _ => Deselected();
        editor.OnClickUnit += OnClickUnit;
        editor.UnitViewController.Lifted += OnLift;
        editor.UnitViewController.Dropped += OnDrop;
        editor.OnChangePage += OnChangePage;
        editor.OnCloseUnitInfo += () => editor.Reload(Decks.GetDeckData(), OwnCards);
        editor.OnChangeDeckData += page =>
        {
            if (!Decks.ChangeData(page))
                Decks.ChangeVirtualDeckData();
        };
    }

    protected override void OnUpdate()
    {
        if (HasChoice)
            BackKey.Push(Deselected);
        _stateMachine.Update();
    }

    /// <summary>The player may be sent to the title with a card chosen.</summary>
    protected override void OnSingletonDestroy() => BackKey.Bans.RemoveReferenceAll(this);

    private static List<CardData> OwnCards => [.. Decks.GetCardData().Values];

    private static IEnumerator WaitLoading()
    {
        yield return null;
    }

    protected override IEnumerator Come()
    {
        _stateMachine.Next(State.Active);
        Decks.LoadUserCardData();
        if (_isInit)
        {
            PlayerDeckEditManager.Reload(Decks.GetDeckData(), OwnCards);
            PlayerDeckEditManager.ChangePage(Decks.GetEditDeckNum());
        }
        else
        {
            PlayerDeckEditManager.Init(Decks.GetDeckData(), [], Decks.GetEditDeckNum());
            Decks.OnUpdateUserCardData += _ => PlayerDeckEditManager.Reload(Decks.GetDeckData(), OwnCards);
            Decks.OnDeckReturned += _ => PlayerDeckEditManager.Reload();
            _isInit = true;
            // Making the cells of all cards takes a frame of its own.
            yield return Wait.NextFrame;
            PlayerDeckEditManager.Reload(Decks.GetDeckData(), OwnCards);
        }

        ShowCount();
        TutorialManager.ShowPicture(TutorialManager.Picture.Training);
        _stateMachine.Next(State.Wait);
    }

    protected override IEnumerator Leave()
    {
        _stateMachine.Next(State.Inactive);
        Release();
        Decks.SaveEditDeckPageStatic();
        yield break;
    }

    private IEnumerator TryChangeUnit()
    {
        PlayerDeckEditManager.TryOwnCardToDeck();
        Release();
        _stateMachine.Next(State.Wait);
        yield break;
    }

    private IEnumerator Deselect()
    {
        yield return null;
        Release();
        _stateMachine.Next(State.Wait);
    }

    private void OnChangePage(int page)
    {
        var isOwn = Decks.ChangeSelectDeck(page);
        PlayerDeckEditManager.SetUnlimited(!isOwn);
        _ownButtons.IsShown = isOwn;
        Release();
    }

    private void OnClickUnit(UnitFrame frame, UnitLocation location)
    {
        var type = MasterdataManager.Get<MstCardRecord>(frame.Id)?.IsTower() == true ? UnitType.Tower : UnitType.Unit;
        if (location == UnitLocation.Deck || frame is OwnUnitFrame own && own.GetLockState() == CardCalcurator.LockState.UnLock)
            PlayerDeckEditManager.SetUnitBuffer(frame.Id, location, type);
        PlayerDeckEditManager.ShowPicked();
        if (!PlayerDeckEditManager.KeepsChoice)
            _recommendButton.In(frame);
        if (PlayerDeckEditManager.IsPrepared())
        {
            _stateMachine.Next(State.TryChangeUnit);
            return;
        }

        BackKey.Bans.RemoveReferenceAll(this);
        if (HasChoice)
            BackKey.Bans.AddReference(this); // it puts the choice back before it leaves the page
        SetDark(PlayerDeckEditManager.UnitBufferTable.ContainsKey(UnitLocation.Own));
        Audio.Se.Play(Audio.SeConstants.se_tap);
        _stateMachine.Next(State.Wait);
    }

    /// <summary>Pulling a card to its place does what two taps do.</summary>
    private void OnLift(OwnUnitFrame frame)
    {
        PlayerDeckEditManager.ClearUnitBuffer();
        OnClickUnit(frame, UnitLocation.Own);
        _recommendButton.Out();
    }

    private void OnDrop(OwnUnitFrame? place)
    {
        if (place.IsAlive() && PlayerDeckEditManager.DeckListViewer.DeckViewer.Contains(place))
            OnClickUnit(place, UnitLocation.Deck);
    }

    private void Deselected()
    {
        if (PlayerDeckEditManager.KeepsChoice)
            PlayerDeckEditManager.ShowPicked();
        else if (_stateMachine.Current != State.TryChangeUnit)
            _stateMachine.Next(State.Deselect);
    }

    /// <summary>Nothing is chosen any more.</summary>
    private void Release()
    {
        PlayerDeckEditManager.ClearUnitBuffer();
        BackKey.Bans.RemoveReferenceAll(this);
        _recommendButton.Out();
        SetDark(false);
    }

    private void SetMatching(bool isMatching)
    {
        if (HomeMultiSceneManager.GetNowPage() != (int)HomeMultiSceneManager.Scene.Deck)
            return;

        Body.IsShown = !isMatching;
        if (isMatching)
        {
            var league = UserDataSingleton.Instance.userData.LeagueId;
            ArenaModelManager.Instance.SetDirty(ArenaModelManager.ModelType.League, league, MstRivalGroupEnum.INVALID);
        }
        ArenaModelManager.Instance.SetActive(isMatching);
    }
}
