/*
 * Runs a battle inside one process. Init picks an opponent row and the tower lanes, and the
 * getters then answer from that row, its deck and the player's edit deck. Requests made during
 * play are stamped with due counters and go to the inherited RecvServerOrder, while
 * UnitCreateDirect goes straight to the battle logic. Until Init has run, the fallback opponent
 * and lane 0 stand. The sequence and registration numbers are static, so all instances share them.
 */
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>
/// A battle against the computer, without a server. The computer's moves are made inside the simulation; the player's
/// requests become orders three cycles ahead, just as they would come from a server. The dice deal the cards and choose
/// the opponent.
/// </summary>
public class ServerMediatorLocal(Random dice) : ServerMediatorBase
{
    /// <summary>
    /// Added to both battle counters when an order is made: a request at UpdateCounter 100 falls
    /// due at 103.
    /// </summary>
    private const int Lead = 3;
    private const int Map = 10301;
    private const int Lanes = 3;

    /// <summary>Numbers go on from battle to battle.</summary>
    private static ushort _seqNo;
    /// <summary>
    /// Drawn on by UnitCreateRequest and UnitCreateDirect alike, so between two resets no number is
    /// given to two dispositions, whichever side makes them.
    /// </summary>
    private static int _registID = 1;

    // Who plays when the tables name nobody.
    private static readonly MstTrainingComRecord _anybody = new()
    {
        _comName = "CPU", ComProfileiconId = 10001, ComPlayerLv = 1, PlayerLeagueId = 1, ComDispositionCycle = 20,
    };
    private static readonly MstTrainingComDeckRecord _anyDeck = new()
    {
        TowerId = 50002, TowerLv = 1,
        Card1Id = 20012, Card2Id = 20011, Card3Id = 20401, Card4Id = 20203,
        Card5Id = 20201, Card6Id = 20501, Card7Id = 10001, Card8Id = 11001,
        Card1Lv = 1, Card2Lv = 1, Card3Lv = 1, Card4Lv = 1, Card5Lv = 1, Card6Lv = 1, Card7Lv = 1, Card8Lv = 1,
    };

    /// <summary>
    /// One lane from 0 to 2 for each PlayerType value, indexed by the number of the enum value.
    /// </summary>
    private readonly int[] _towerLandIds = new int[(int)PlayerType.PType_Max];
    /// <summary>
    /// Null until GetCardList first asks. The shuffled array is then kept, because a second shuffle
    /// would give later callers another order of cards.
    /// </summary>
    private IReadOnlyList<CardData>? _homeCardList;
    private IReadOnlyList<CardData>? _visitorCardList;

    /// <summary>
    /// Deck, Computer and the opponent's tower are worked out from this row at each call, but his
    /// cards are kept once dealt. A change after the first GetCardList for the visitor would
    /// therefore pair the tower of one deck with the cards of another.
    /// </summary>
    public MstTrainingComRecord TrainingComRec { get; private protected set; } = _anybody;

    /// <summary>
    /// Looked up anew at each access. A row whose ComDeckId finds nothing gets the fallback deck,
    /// so callers needn't test for null.
    /// </summary>
    private protected MstTrainingComDeckRecord Deck =>
        MasterdataManager.Get<MstTrainingComDeckRecord>(TrainingComRec.ComDeckId) ?? _anyDeck;

    /// <summary>The opponent as he presents himself.</summary>
    private protected UserData Computer => new()
    {
        DisplayData = new()
        {
            UserName = TrainingComRec.ComName,
            IconId = TrainingComRec.ComProfileiconId,
            Level = TrainingComRec.ComPlayerLv,
            LeagueId = TrainingComRec.PlayerLeagueId,
            TitleId = TrainingComRec.ComAchieveId,
            TeamName = TrainingComRec.ComTeamName,
        },
    };

    /// <summary>
    /// Throws before a user is loaded, so Init and the home side's getters need a player first.
    /// </summary>
    private protected static UserData User =>
        DataManager.Instance.User ?? throw new InvalidOperationException("There is no player yet.");

    /// <summary>Chooses an opponent of the player's league, or any when that league has none.</summary>
    public override IEnumerator Init()
    {
        BattleType = BattleType.NONE;
        var opponents = MasterdataManager.All<MstTrainingComRecord>();
        // The narrower list replaces the full one only when it has rows. With 40 rows of which 5
        // share the league, the dice choose among 5; with none they choose among all 40. A user
        // without DisplayData matches no row and also gets the full list.
        if (opponents.Where(row => row.PlayerLeagueId == User.DisplayData?.LeagueId).ToArray() is { Length: > 0 } equals)
            opponents = equals;
        // An empty table would make the index fail, so the fallback opponent stays in that case.
        if (opponents.Count > 0)
            TrainingComRec = opponents[dice.Next(opponents.Count)];
        // Each slot draws for itself, so both sides may get the same lane. The opponent is drawn
        // before the lanes and the decks are shuffled later, on demand; with a seeded Random,
        // changing that order changes the battle.
        for (var i = 0; i < _towerLandIds.Length; i++)
            _towerLandIds[i] = dice.Next(Lanes);
        yield return null;
    }

    public override IEnumerator GetVsInfo()
    {
        DataManager.Instance.SetMasterNative();
        yield return null;
    }

    public override IEnumerator BattleStartBegin()
    {
        yield return null;
    }

    public override IEnumerator BattleStartEnd()
    {
        yield return null;
    }

    public override IEnumerator BattleResult(BattleBookKeepData bookKeeping)
    {
        yield return null;
    }

    /// <summary>Nobody keeps the stakes.</summary>
    public override IEnumerator BattleBet(TeamType team, Action accepted)
    {
        // Runs when the coroutine is first advanced, not when BattleBet is called, since an
        // iterator's body doesn't start before that.
        accepted();
        yield return null;
    }

    public override long GetBattleId() => 0;

    public override PlayerType GetPlayerType() => PlayerType.PType_Home01;

    /// <summary>
    /// The opponent is the tutorial's dummy until the tutorial is finished. Computer builds a new
    /// UserData at each call, so what a caller changes in it is lost.
    /// </summary>
    public override UserData? GetPlayerData(PlayerType player) =>
        GameManager.GetTeamType(player) == TeamType.TType_Home ? User
            : TutorialManager.IsFinished() ? Computer
            : TutorialManager.GetDummyRival();

    /// <summary>Each deck is shuffled once, when it is first asked for.</summary>
    public override IReadOnlyList<CardData> GetCardList(PlayerType player) => player switch
    {
        PlayerType.PType_Home01 => _homeCardList ??= Deal(PlayersDeck().Cards ?? []),
        PlayerType.PType_Visitor01 => _visitorCardList ??= Deal(CardsOf(Deck)),
        _ => [],
    };

    /// <summary>
    /// Read afresh at each call, unlike the cards. A home deck without a tower gives an empty
    /// TowerData, not null.
    /// </summary>
    public override TowerData GetTowerData(PlayerType player) =>
        GameManager.GetTeamType(player) == TeamType.TType_Home
            ? PlayersDeck().Tower ?? new()
            : new() { TowerId = Deck.TowerId, Level = Deck.TowerLv };

    public override int GetTowerLandId(PlayerType player) => _towerLandIds[(int)player];

    public override long GetPlayerLevel(PlayerType player) => 0;

    public override long GetMapId() => Map;

    public override long GetComDeckID() => Deck.Id;

    public override int GetComDispositionCycle() => TrainingComRec.ComDispositionCycle;

    public override int GetHomeDeadTower() => DeadTowers(TeamType.TType_Home);

    public override int GetVisitorDeadTower() => DeadTowers(TeamType.TType_Visitor);

    public override WinState GetBattleResult()
    {
        // Turns home and visitor into own and other, so a subclass that plays as visitor needs no
        // change here. The side with fewer dead towers wins: 1 own against 2 is a win, 1 against 1
        // a draw.
        var (own, other) = GameManager.GetTeamType(GetPlayerType()) == TeamType.TType_Home
            ? (GetHomeDeadTower(), GetVisitorDeadTower())
            : (GetVisitorDeadTower(), GetHomeDeadTower());
        return own < other ? WinState.Win : own > other ? WinState.Lose : WinState.Draw;
    }

    /// <summary>
    /// The counter argument is not used; the due cycle comes from the simulation's own counters.
    /// Both numbers are taken at once, even if the order later refuses the card through the
    /// callback. The sequence number is a ushort and starts again at 0 after 65535.
    /// </summary>
    public override void UnitCreateRequest(int counter, PlayerType player, MstCardEnum card, int x, int z) => RecvServerOrder(
        new ServerOrderUnitSpawnLocal(_seqNo++, DueUpdate, DueTotal, () => PlayerManager.Instance.RefuseDeploy(player, card))
        {
            Playertype = player, RegistId = _registID++, CardId = card, X = x, Z = z,
        });

    /// <summary>
    /// Makes no order: the disposition reaches the logic in the current cycle, without the lead,
    /// and the call's result is dropped.
    /// </summary>
    public override void UnitCreateDirect(PlayerType player, MstCardEnum card, int x, int z) =>
        _ = BattleLogicManager.Instance.LogicRegistDisposition(player, _registID++, card, x, z);

    /// <summary>
    /// The status check comes first, so a refused request uses up no sequence number. Send returns
    /// true, so the caller gets the outcome of the check. The next two requests work in the same
    /// way.
    /// </summary>
    public override bool RegistDrawRequest(int counter, PlayerType player, RegistDrawInfo info) =>
        ReqRegistDrawStatus(info.UnitNo, info.RegistId)
        && Send(new ServerOrderRegistDraw(_seqNo++, DueUpdate, DueTotal) { Playertype = player, DrawInfo = info });

    public override bool UnregistDrawRequest(int counter, PlayerType player, RegistDrawInfo info) =>
        ReqUnRegistDrawStatus(info.UnitNo, info.RegistId)
        && Send(new ServerOrderUnregistDraw(_seqNo++, DueUpdate, DueTotal) { Playertype = player, DrawInfo = info });

    public override bool RegistDrawExecRequest(int counter, PlayerType player, RegistDrawInfo info) =>
        ReqExecDrawStatus(info.UnitNo, info.RegistId)
        && Send(new ServerOrderRegistDrawExec(_seqNo++, DueUpdate, DueTotal) { Playertype = player, DrawInfo = info });

    public override bool RegistDrawDirectExecRequest(int counter, PlayerType player, RegistDrawInfo info, bool fromDraw)
    {
        if (!ReqDirectExecDrawStatus(info.UnitNo, info.RegistId))
            return false;

        // Captures only the unit number; the order calls it if it can't carry out the drawing.
        void Failed() => TellDrawRequestFailed(info.UnitNo);
        return Send(fromDraw
            ? new ServerOrderRegistDrawDirectFromDrawExec(_seqNo++, DueUpdate, DueTotal, Failed) { Playertype = player, DrawInfo = info }
            : new ServerOrderRegistDrawDirectExec(_seqNo++, DueUpdate, DueTotal, Failed) { Playertype = player, DrawInfo = info });
    }

    /// <summary>
    /// The counter is static and outlasts the mediator, so a new battle starts from 1 only after
    /// this call. Numbers given out earlier then come again.
    /// </summary>
    public override void ResetDispositionRegistId() => _registID = 1;

    private static int DueUpdate => BattleLogicManager.Instance.UpdateCounter + Lead;

    private static int DueTotal => BattleLogicManager.Instance.TotalCounter + Lead;

    /// <summary>
    /// Returns true so that it can end the &amp;&amp; chains of the draw requests.
    /// </summary>
    private bool Send(ServerOrder order)
    {
        RecvServerOrder(order);
        return true;
    }

    /// <summary>
    /// Cards and tower of the home side both come from here, so an override replaces the two
    /// together.
    /// </summary>
    private protected virtual DeckData PlayersDeck() =>
        HomeDataManager.GetEditDeckStatic() ?? throw new InvalidOperationException("The player has no deck.");

    /// <summary>
    /// The shuffle works in place, so it gets a copy; otherwise the player's own deck would lose
    /// its order.
    /// </summary>
    private CardData[] Deal(IEnumerable<CardData> cards)
    {
        var deck = cards.ToArray();
        RandomExtensions.Shuffle(dice, deck);
        return deck;
    }

    private protected static CardData[] CardsOf(MstTrainingComDeckRecord deck) =>
    [
        new() { CardId = deck.Card1Id, Level = deck.Card1Lv }, new() { CardId = deck.Card2Id, Level = deck.Card2Lv },
        new() { CardId = deck.Card3Id, Level = deck.Card3Lv }, new() { CardId = deck.Card4Id, Level = deck.Card4Lv },
        new() { CardId = deck.Card5Id, Level = deck.Card5Lv }, new() { CardId = deck.Card6Id, Level = deck.Card6Lv },
        new() { CardId = deck.Card7Id, Level = deck.Card7Lv }, new() { CardId = deck.Card8Id, Level = deck.Card8Lv },
    ];
}
