/*
 * Runs the opening as a chain of states, each a coroutine that names its successor: WaitForChoice,
 * Init, Switcher, then OpenCardPack or OpenCraftBox, and at last WaitForTouch, which sets the
 * manager's Finish. Both openings share Open, which shows items first, then deals the cards and
 * reveals them one by one. Input arrives through two flags that the coroutines poll: _skip lasts
 * for one frame and moves on by one step, while _skipAll stays set and ends timelines at once.
 * What to open is read from CardPackOpenManager, which must be filled beforehand.
 */
namespace Qel.Client.App;

/// <summary>
/// The scene in which a box is opened. Taps go on from one thing to the next; whoever is in a hurry sees all of it at once.
/// </summary>
public sealed partial class CardPackSequence : Component, IStateOwner<CardPackSequence.State>
{
    /// <summary>Above home, below windows.</summary>
    private const int Order = 750;

    private readonly StateMachine<State> _stateMachine = new(State.WaitForChoice);
    private readonly CardPackView _view;
    private readonly Panel _choiceRoot = new() { Stretch = 0 };
    private readonly TimelinePlayer _startTimeline;
    private readonly TimelinePlayer _openTimeline;
    private readonly TimelinePlayer _itemTimeline;
    private readonly TimelinePlayer _dealTimeline;
    /// <summary>
    /// Indexed by the number of cards less one, so three cards take entry 2. There may be no more
    /// cards than comics.
    /// </summary>
    private readonly TimelinePlayer[] _bgCommiclTimelines;
    /// <summary>
    /// Once sorted, the index of a card is its place in the deal, in the comic and in the order of
    /// revealing.
    /// </summary>
    private readonly List<CardPackCardUI> _uis = [];
    private RevealedRewards? _rewards;
    /// <summary>
    /// The pause of the item timeline that the next tap releases. Null until that timeline has
    /// reported one.
    /// </summary>
    private SkipPlayableBehaviour? _behaviour;
    private bool _skip;
    private bool _skipAll;
    private bool _enableInfo;

    public CardPackSequence()
    {
        // The picture behind a card's cost lies on a large sheet, which would hold up the first card.
        Device.Prepare(BattleArt.CostBase.Texture);
        _view = new(Skip, SkipAll);
        _startTimeline = _view.MakePlayer("Start", CardPackTimelines.Start(_view));
        _openTimeline = _view.MakePlayer("Open", CardPackTimelines.Open(_view));
        _itemTimeline = _view.MakePlayer("Items", CardPackTimelines.Items(_view, SkipItem, SkipItemTouch));
        _dealTimeline = _view.MakePlayer("Deal", CardPackTimelines.Deal(_view));
        _bgCommiclTimelines = [.. _view.Comics.Select(comic => _view.MakePlayer("Comic", comic.Arrival))];
        SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_view, _choiceRoot] });
    }

    public enum State
    {
        WaitForChoice,
        Init,
        OpenCardPack,
        OpenCraftBox,
        WaitForTouch,

        /// <summary>The scene was started by itself: it waits until somebody says what to open.</summary>
        Viewer,
        Switcher,
    }

    private static CardPackOpenManager Manager => CardPackOpenManager.Instance;

    /// <summary>
    /// The stage of the view is a root of its own beside the sequence, so both have to be handed
    /// over.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        var sequence = new CardPackSequence();
        return [sequence.SceneObject, sequence._view.Stage];
    }

    public void Skip()
    {
        _skip = true;
        if (_behaviour is not null)
            _behaviour.Skip = true;
    }

    public void SkipAll()
    {
        _skipAll = true;
        _view.HideSkipButton();
    }

    /// <summary>Passes over places that nothing came for.</summary>
    public void SkipItem(SkipPlayableBehaviour behaviour)
    {
        // The parameter counts places from 0. With two items, place 1 gives 2 <= 1 and is shown,
        // and place 2 gives 2 <= 2 and is passed over. Place 0 is left alone, as ShowItems plays
        // the timeline only if there is an item.
        if (_rewards is not null && behaviour.IntParameter is > 0 and < RevealedRewards.MostItems)
            behaviour.Skip = _rewards.Items.Count <= behaviour.IntParameter;
    }

    public void SkipItemTouch(SkipPlayableBehaviour behaviour) => _behaviour = behaviour;

    /// <summary>Opens what the manager holds.</summary>
    public void ViewerStart(CardPackOpenManager.OpenTypeEnum type = CardPackOpenManager.OpenTypeEnum.CardPack)
    {
        // This way leads past Init and Switcher, so the box is brought here, and the manager's
        // OpenType is neither read nor reset.
        BringBox();
        _stateMachine.Next(type == CardPackOpenManager.OpenTypeEnum.CraftBox ? State.OpenCraftBox : State.OpenCardPack);
    }

    protected override void OnCreated()
    {
        _stateMachine.SearchAndRegisterRoutine(this);
        if (Manager.Finish)
            _stateMachine.Next(State.Viewer);
    }

    protected override void OnUpdate() => _stateMachine.Update();

    /// <summary>
    /// Cleared after the updates of the frame, so that a tap can't answer a wait that begins later.
    /// </summary>
    protected override void OnLateUpdate() => _skip = false;

    protected override void OnDestroyed() => Audio.Se.Stop();

    private IEnumerator WaitForChoice()
    {
        _view.IsShown = false;
        if (Manager.IsChoice)
        {
            var choice = _choiceRoot.Add(new ChoicePackSelectView());
            yield return choice.Play();
            if (!choice.IsMade)
            {
                // Without a choice there is nothing to open. No next state is named, and Finish
                // alone ends the scene.
                Manager.Finish = true;
                yield break;
            }
        }

        _stateMachine.Next(State.Init);
    }

    private IEnumerator Init()
    {
        _view.IsShown = true;
        BringBox();
        // Some drivers get ready for masks only as they draw the first one, which would hold up the cards.
        // So a page of the comic is drawn now, as its frames begin beyond the screen.
        var page = _view.Comics[^1];
        page.IsShown = true;
        _bgCommiclTimelines[^1].Evaluate();
        // Without this frame the page would be hidden again before it had been drawn.
        yield return null;
        page.IsShown = false;
        _stateMachine.Next(State.Switcher);
    }

    private IEnumerator Switcher()
    {
        var next = Manager.OpenType switch
        {
            CardPackOpenManager.OpenTypeEnum.CardPack => State.OpenCardPack,
            CardPackOpenManager.OpenTypeEnum.CraftBox => State.OpenCraftBox,
            var other => throw new ArgumentOutOfRangeException(nameof(Manager.OpenType), other, null),
        };
        // Reset only after it has been read, so that a later opening that doesn't set it gets a
        // card pack.
        Manager.OpenType = CardPackOpenManager.OpenTypeEnum.CardPack;
        yield return null;
        _stateMachine.Next(next);
    }

    private IEnumerator OpenCardPack()
    {
        _enableInfo = true;
        _rewards = RevealedRewards.OfCardPack(Manager.Items);
        // The draw looks at the cards in _rewards, which must be set by now.
        _view.SetBackground(LotteryBackground() ? 2 : 0);
        var others = DataManager.Instance.CreateStackCards();
        // Any stacked cards are the base for the earlier counts, reduced to those that packs hold.
        // Only if nothing is stacked do the cards of this box serve instead.
        var previous = RevealedRewards.CalcPrevCards(
            others.Count > 0 ? [.. others.Where(RevealedRewards.IsPackedCard)] : _rewards.Cards, _rewards.Golds);
        yield return Open(_rewards, () => [.. _rewards.Describe(previous).Select(_view.AddCard)]);
    }

    private IEnumerator OpenCraftBox()
    {
        _enableInfo = false;
        _rewards = RevealedRewards.OfCraftBox(Manager.Items);
        _view.SetBackground(1);
        yield return Open(_rewards, () => [.. _rewards.Describe().Select(_view.AddCraft)]);
    }

    private IEnumerator WaitForTouch()
    {
        _view.HideSkipButton();
        _view.TakeKeys();
        // Craft cards carry the id of an item, for which there is no unit to tell about.
        if (_enableInfo)
            _view.EnableUnitInfo();
        _view.DispTapToNext(true);
        SnsButtonManager.SendUserLifeLog = _enableInfo;
        // Only a fresh tap ends this. _skipAll isn't asked, so whoever skipped everything still
        // gets to see the cards.
        yield return Wait.Until(() => _skip);

        SnsButtonManager.SendUserLifeLog = false;
        Audio.Se.Play(Audio.SeConstants.se_tap);
        Manager.Finish = true;
        _view.DispTapToNext(false);
    }

    private static void PlaySe(Audio.SeConstants sound, bool isSilent)
    {
        if (!isSilent)
            Audio.Se.Play(sound);
    }

    private void BringBox()
    {
        // Both timelines get the new model before the first of them starts.
        _view.SetTreasureModel(Manager.TreasureModelPath, _startTimeline, _openTimeline);
        _startTimeline.Restart();
        _view.TakeKeys();
    }

    /// <summary>The rarest cards are announced every other time.</summary>
    private bool LotteryBackground()
    {
        var cards = _rewards!.Cards; // set by the caller
        // This is chance, not strict alternation: Next(100) gives 0 to 99, and 50 of these values
        // pass. One HR card is enough, and more don't raise the odds. A card without a record
        // doesn't count.
        return cards.Any(card => MasterdataManager.Get<MstCardRecord>(card.ItemId)?.Rarity == (int)MstRarityEnum.HR)
            && new Random().Next(100) < 50;
    }

    /// <param name="rewards">What is in the box.</param>
    /// <param name="addCards">Makes a cell for each card.</param>
    private IEnumerator Open(RevealedRewards rewards, Func<List<CardPackCardUI>> addCards)
    {
        if (rewards.Items.Count + rewards.Cards.Count > 0)
        {
            _view.SetItem(rewards.Items);
            // Puts the items into their first pose before the box opens.
            _itemTimeline.Evaluate();
            yield return Wait.Until(() => _skip || _skipAll);
            yield return OpenBox();
            yield return ShowItems(rewards.Items.Count > 0);
        }

        if (rewards.Cards.Count > 0)
        {
            _uis.AddRange(addCards());
            // Must come before Deal, which binds tracks by place.
            _uis.Sort(Comparer.Instance);
            yield return Deal();
            for (var place = 0; place < _uis.Count; place++)
                yield return Reveal(_uis[place], place);
        }

        _stateMachine.Next(State.WaitForTouch);
    }

    private IEnumerator OpenBox()
    {
        PlaySe(Audio.SeConstants.se_gacha_open_01, _skipAll);
        _startTimeline.Stop();
        _view.DispTapToNext(false);
        // Not an iterator itself: the lines above run as soon as it is called, and the caller
        // waits for the timeline. A single tap doesn't shorten it, but _skipAll does.
        return PlayTimeline(_openTimeline, canSkip: false);
    }

    private IEnumerator ShowItems(bool hasItems)
    {
        if (!hasItems)
            yield break;

        // In a hurry the items run to their end on the side, and the cards don't wait for them.
        if (_skipAll)
            StartRoutine(PlayTimeline(_itemTimeline, canSkip: false));
        else
            yield return PlayTimeline(_itemTimeline, canSkip: false);
    }

    private IEnumerator Deal()
    {
        for (var place = 0; place < _uis.Count; place++)
        {
            // The cells were added in the order of the rewards, so the sorted order has to be
            // passed on to the siblings.
            _uis[place].SceneObject.SiblingIndex = place;
            _uis[place].SetDealDirector(_dealTimeline, place);
        }

        PlaySe(Audio.SeConstants.se_gacha_open_card, _skipAll);
        _view.EnableBgCommic(_uis.Count - 1);
        // Not awaited, as the frames of the comic fly in while the cards are dealt.
        StartRoutine(PlayTimeline(_bgCommiclTimelines[_uis.Count - 1], canSkip: false));
        yield return PlayTimeline(_dealTimeline, canSkip: false);
        // Cells get their places while the siblings still stand in dealing order. Reveal later
        // makes each card the last sibling, which mustn't move it.
        Layouts.Rebuild(_view);
        _view.IgnoreSort();
    }

    private IEnumerator Reveal(CardPackCardUI card, int place)
    {
        var isLast = place == _uis.Count - 1;
        var director = _enableInfo
            ? _view.GetCardDirector(card.Id, card.Rarity, place, isLast)
            : _view.GetCraftDirector(card.Id, card.Rarity, place, isLast);
        card.SetCardDirector(director);
        // Called for what it writes, the count before the new copies. Its answer isn't needed, as
        // UpdateGauge checks for itself.
        card.NeedUpdateGauge();
        if (_skipAll)
        {
            // Nothing here is awaited, so the next card follows at once. Evaluate shows the end of
            // the timeline without waiting for a frame.
            StartRoutine(PlayTimeline(director, canSkip: true, card));
            director.Evaluate();
            StartRoutine(card.UpdateGauge(skip: true));
        }
        else
        {
            yield return PlayTimeline(director, canSkip: true, card);
            yield return card.UpdateGauge(skip: false);
        }

        if (TimelineSwitchStateManager.Exists)
            TimelineSwitchStateManager.Instance.Clear();
    }

    /// <summary>Ends with the timeline. A tap may end it earlier, and whoever skips everything always does.</summary>
    private IEnumerator PlayTimeline(TimelinePlayer director, bool canSkip, CardPackCardUI? cell = null)
    {
        director.Play();
        while (director.Time < director.Duration)
        {
            // _skipAll counts even where canSkip is false.
            if (_skipAll || (canSkip && _skip))
            {
                director.Time = director.Duration;
                // A single tap cuts off the sounds of what it ended. In a hurry they are left
                // alone, as UpdateGauge may have started its own for another card.
                if (!_skipAll)
                    Audio.Se.Stop();
                // Lets OnLateUpdate clear _skip, so that one tap doesn't end the next timeline
                // too.
                yield return null;
                cell.IfAlive()?.HideEffect();
                yield break;
            }

            yield return null;
        }
    }

    /// <summary>The chosen card comes first, and the rarest last.</summary>
    public sealed class Comparer : IComparer<CardPackCardUI>
    {
        public static Comparer Instance { get; } = new();

        /// <summary>Both are there.</summary>
        public int Compare(CardPackCardUI? x, CardPackCardUI? y) => OrderOf(x!).CompareTo(OrderOf(y!));

        /// <summary>
        /// Compared from left to right, with false before true. A chosen card of rarity 3 thus
        /// precedes others of rarity 1 and 2, which follow in that order. Within a rarity towers
        /// come last, then fewer copies go first, and the id settles ties.
        /// </summary>
        private static (bool, int, bool, long, long) OrderOf(CardPackCardUI card) =>
            (!card.Choice, card.Rarity, card.IsTower, card.GetCount, card.Id);
    }
}
