/*
 * Fills the matching screen for the kind of battle and plays it in, on to the decision, or out
 * again. A match begins with InitMatch, which clears what the last one left, and MatchingInit,
 * which chooses the timelines, the maps and the players to show. PlayTimelineMatching then opens
 * the screen, and either PlayDecision or PlayCancel ends the wait. They share the current set of
 * timelines and the current map selector, so both must be chosen before anything is played.
 */
using System.Globalization;
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>What the matching screen shows of each kind of battle, and when it comes and goes.</summary>
public sealed partial class HomeMatcihngManager
{
    /// <summary>Nothing can be touched while the screen changes.</summary>
    internal const float MaxTouchBlockTime = 0.5f;

    /// <summary>
    /// The maps that may come up, in the order of the selector. PlayDecision gets an index into
    /// this list, not the id of a map.
    /// </summary>
    private List<long> _selectableMapIds = [0];
    /// <summary>
    /// Tells Rehearse to stop early. A real match goes by the outcome of its queue instead.
    /// </summary>
    private bool _isCancelled;

    /// <summary>The timelines of a mode by their places.</summary>
    public enum MatchTimeLineType
    {
        /// <summary>
        /// The numbers count: they are cast to int to fetch a timeline from its set, so their order
        /// must match the order in which the sets are filled.
        /// </summary>
        Matching,
        DeckSelect,
        Cancel,
        Random,
        DecideDeck,
    }

    public TimelineMapSelector TimelineMapSelector => _mapRoulette.Selector;

    /// <summary>The player has agreed with somebody on the battle, who may still have to come.</summary>
    private bool IsInRoom => _battleType is BattleType.Room or BattleType.Sparring or BattleType.Toubatsu;

    /// <summary>The league page's own timelines run along with those of the matching screen.</summary>
    public void AdaptLeagueTimeline(TimelinePlayer homeIn, TimelinePlayer homeOut, TimelinePlayer homeOff)
    {
        // The rival set is left out, so its timelines run without those of the league page.
        foreach (var set in new[] { _leagueMatchTimeLineManager, _roomMatchTimeLineManager })
        {
            SetReferenceValue(TimelineOf(set, MatchTimeLineType.Matching), "HomeOut", homeOut);
            SetReferenceValue(TimelineOf(set, MatchTimeLineType.DeckSelect), "HomeOff", homeOff);
            SetReferenceValue(TimelineOf(set, MatchTimeLineType.Cancel), "HomeIn", homeIn);
        }
    }

    /// <summary>The player wants to go back. Somebody may have come already, though.</summary>
    public void CancelMatching()
    {
        // This only asks to leave. The screen stays until the queue ends its wait, and Match then
        // goes by the outcome: if that is Matched, the battle still takes place.
        _isCancelled = true;
        _queue.Leave();
        _dispWaitMatching.Text = Message.Get(MstMessageEnum.WaitMatchingCancel);
        // Also stops the back key, since OnUpdate looks at Interactable before it cancels.
        _cancelButton.SetEnable(false);
        _cancelButton.Text = Message.Get(MstMessageEnum.MatchingCancel);
    }

    private static void SetReferenceValue(TimelinePlayer director, string clipName, TimelinePlayer target) =>
        director.BindControlObject(clipName, clipName, target.SceneObject);

    private static TimelinePlayer TimelineOf(TimeLineManager set, MatchTimeLineType type) => set.Get((int)type)!; // each mode has all

    private TimelinePlayer GetTimeline(MatchTimeLineType type) => TimelineOf(_currentTimeLineManager, type);

    private void InitMatch()
    {
        // Stops all three sets, because the last match may have used another one than the next
        // will.
        foreach (var set in new[] { _leagueMatchTimeLineManager, _roomMatchTimeLineManager, _rivalMatchTimeLineManager })
            set.AllStop();
        _isCancelled = false;
        _cancelButton.SetEnable(true);
        _cancelButton.Text = Message.Get(MstMessageEnum.Cancel);
        Element[] parts =
        [
            _root, _matchingLeagueParent, _matchingRaidParent, _mapRoulette, _roomMap, _rivalMap, _matchRoomNumber,
        ];
        // Everything starts hidden, so MatchingInit need only show what its mode uses.
        foreach (var part in parts)
            part.IsShown = false;
        // Removing before adding leaves a single reference of this object, however the last match
        // ended. GoBack and Leave take it away again.
        BackKey.Bans.RemoveReferenceAll(this);
        BackKey.Bans.AddReference(this);
    }

    /// <summary>
    /// Needs InitMatch before it. The battle type and the timelines are set first because the steps
    /// below read them; the new queue carries no outcome over from an earlier match.
    /// </summary>
    private void MatchingInit(BattleType battleType, DeckData? deck, UserData player, UserData? support = null)
    {
        (_battleType, _queue) = (battleType, new MatchingQueue(this, battleType));
        (_currentTimeLineManager, _currentTimelineMapSelector) = battleType switch
        {
            BattleType.Masters => (_leagueMatchTimeLineManager, _mapRoulette.Selector),
            BattleType.Rival or BattleType.TriArena => (_rivalMatchTimeLineManager, _rivalMap),
            _ => (_roomMatchTimeLineManager, (TimelineMapSelectorBase)_roomMap),
        };
        // In the league the player's points decide, taken as 0 where there is no display data. The
        // arenas have one given map, and the other modes use the map of the room.
        _selectableMapIds = battleType switch
        {
            BattleType.Masters => [.. DataManager.GetLeagueMapIds((int)(player.DisplayData?.Point ?? 0))],
            BattleType.Rival or BattleType.TriArena => [Home.RivalMapId],
            _ => [Home.MatchingInfo.MapId],
        };
        // Without a room the player is searching; whoever made a room waits for a guest, and
        // whoever joined one waits for the battle.
        _dispWaitMatching.Text = Message.Get(!IsInRoom ? MstMessageEnum.WaitMatching
            : Home.IsRoomCreate ? MstMessageEnum.WaitRoomMatching
            : MstMessageEnum.WaitNextScene);
        ShowMaps(battleType);
        // Without a deck of its own the match shows the one on the page being edited.
        ChangeDeckFrameData(deck ?? HomeDataManager.Instance.GetDeckData(HomeDataManager.Instance.GetEditDeckNum()));
        ShowPlayers(player, support);
    }

    private void ShowMaps(BattleType battleType)
    {
        _currentTimelineMapSelector.InitSelector(_selectableMapIds);
        if (_currentTimelineMapSelector == _rivalMap)
            _rivalMap.InitRuleSelector(Home.RivalMainRuleId, Home.RivalSubRuleId);
        // A roulette makes sense only with a choice: with one map it stays hidden, with two it is
        // shown.
        _mapRoulette.IsShown = battleType == BattleType.Masters && _selectableMapIds.Count > 1;
        _rivalMap.IsShown = _currentTimelineMapSelector == _rivalMap;
        _roomMap.IsShown = _currentTimelineMapSelector == _roomMap;
        _matchRoomNumber.IsShown = battleType is BattleType.Room or BattleType.Sparring;
        _matchRoomNumber.SetNumber(Home.MatchingInfo.RoomId.ToString(CultureInfo.InvariantCulture));
    }

    private void ShowPlayers(UserData player, UserData? support)
    {
        if (_battleType == BattleType.Toubatsu)
            Show(_matchingRaidParent);
        else
            Show(_matchingLeagueParent);

        // Generic because the two parents hold different kinds of player info but are filled in
        // the same way.
        void Show<TInfo>(MatchingParent<TInfo> parent) where TInfo : MatchingUserInfoBase, new()
        {
            parent.IsShown = true;
            parent.Init(
                GetTimeline(MatchTimeLineType.Matching), GetTimeline(MatchTimeLineType.DeckSelect),
                GetTimeline(MatchTimeLineType.Cancel));
            parent.SetPlayerData(player);
            parent.SetSupportData(support);
        }
    }

    private void ChangeDeckFrameData(DeckData deck)
    {
        // Zip ends with the shorter side, so cards beyond the eighth are left out, and a deck
        // without a list of cards changes no frame.
        foreach (var (frame, card) in _deckUnitFrameList.Zip(deck.Cards ?? []))
            frame.SetCard(card.CardId, card.Level, 0, 0);
        if (deck.Tower is { } tower)
            _deckTower.SetCard(tower.TowerId, tower.Level, 0, 0);
        for (var page = 0; page < _deckNumberList.Length; page++)
        {
            // The edited page counts from 0: page 2 lights the third label, which bears the number
            // 3.
            if (page == HomeDataManager.Instance.GetEditDeckNum())
                _deckNumberList[page].On();
            else
                _deckNumberList[page].Off();
        }
    }

    private void ShowEnemy(ServerMediatorBase battle)
    {
        // A raid has no opposing player, so the raid itself is shown in his place.
        if (_battleType == BattleType.Toubatsu)
        {
            _matchingRaidParent.SetRaidData(Home.RaidDetailsId);
            return;
        }

        // The opponent is the first player of the other team: if the player is at home it is
        // Visitor01, otherwise Home01. If there is no data the place stays as it is.
        var isHome = GameManager.GetTeamType(battle.GetPlayerType()) == TeamType.TType_Home;
        if (battle.GetPlayerData(isHome ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01) is { } enemy)
            _matchingLeagueParent.SetEnemyData(enemy);
    }

    private void PlayTimelineMatching()
    {
        _root.IsShown = true;
        // The search is a routine, which only runs on what is shown.
        if (_battleType == BattleType.Toubatsu)
            _matchingRaidParent.SetEnemySearch();
        else
            _matchingLeagueParent.SetEnemySearch();
        DialogManager.ForceCloseAll();
        if (HeaderManager.Exists)
            HeaderManager.Instance.HideInfo();
        StartRoutine(PlayTouchBlockTimer(MaxTouchBlockTime));
        Opened?.Invoke();
        // A set may still be running from before, and its timelines would move the same elements
        // as those started next.
        _currentTimeLineManager.AllStop();
        GetTimeline(MatchTimeLineType.Random).Play();
        GetTimeline(MatchTimeLineType.Matching).Play();
        Audio.Bgm.Play(Audio.BgmConstants.bgm_matching);
        // Rooms, sparring and raids have no voice and end here, without the sound effect too.
        if (VoiceOf(_battleType) is not { } voice)
            return;

        Audio.Se.Play(Audio.SeConstants.se_fix_02);
        Audio.Voice.Play(voice);
    }

    /// <summary>Both players and the map are known.</summary>
    private void PlayDecision(int map)
    {
        _cancelButton.IsShown = false;
        _currentTimelineMapSelector.SetMap(map);
        // Not waited for here: the caller gives the decision its own time.
        _currentTimeLineManager.PlayAsync((int)MatchTimeLineType.DeckSelect);
        _dispWaitMatching.Text = Message.Get(MstMessageEnum.WaitNextScene);
    }

    private IEnumerator PlayCancel()
    {
        DialogManager.ForceCloseAll();
        DeckSequence.InstanceOrNull.IfAlive()?.MatchingLeave();
        Audio.Bgm.Play(Audio.BgmConstants.bgm_home);
        if (HeaderManager.Exists)
            HeaderManager.Instance.ShowInfo();
        SnsButtonManager.SetActiveButton(false); // it would float over what is still leaving
        StartRoutine(PlayTouchBlockTimer(MaxTouchBlockTime));
        _currentTimeLineManager.AllStop();
        // Hiding the screen before this has ended would cut off its way out.
        yield return _currentTimeLineManager.Play((int)MatchTimeLineType.Cancel);
        _currentTimeLineManager.AllStop();
        _root.IsShown = false;
        // The button comes back only where there is a header, and only once the screen is gone.
        SnsButtonManager.SetActiveButton(HeaderManager.Exists);
    }

    private IEnumerator PlayTouchBlockTimer(float seconds)
    {
        Connecting.Instance.SetTouchBlock(true, this);
        yield return Wait.Seconds(seconds);
        Connecting.Instance.SetTouchBlock(false, this);
    }

    private static Audio.VoiceConstants? VoiceOf(BattleType battleType) => battleType switch
    {
        BattleType.Masters => Audio.VoiceConstants.voice_mastersleague,
        BattleType.Rival => Audio.VoiceConstants.voice_rivalarena,
        BattleType.TriArena => Audio.VoiceConstants.voice_tryarena,
        _ => null,
    };
}
