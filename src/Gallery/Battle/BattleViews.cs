/*
 * Runs battle logic and views without a player, and begins another battle with another deck
 * whenever one is over. Open starts the first battle, sets up ground and panels and catches up to
 * the wanted cycle; only then does OnUpdate take over. Begin makes user, mediator and players
 * afresh, and Play places cards for the home side. The component is also the battle code's source
 * of master tables.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>
/// Plays battles against the computer, one after another, with the game's own views and no HUD. Each has the next eight
/// cards, so that all units have their turn.
/// </summary>
internal sealed class BattleViews : Component, IBattleTables
{
    private const int DeckSize = 8;
    private const int Breath = 25;

    private static readonly int[] _lanes = [4, 12, 20];

    private readonly MasterTables _master = MasterTables.Load();
    /// <summary>
    /// The fixed seed gives the same throws in each run. The mediators are handed this object too,
    /// so a throw added anywhere shifts those after it.
    /// </summary>
    private readonly Random _dice = new(7);
    private readonly int _firstCycle;
    private int _deck;
    private bool _isOpen;

    /// <summary>The first battle has gone on for so many cycles when it is shown.</summary>
    public BattleViews(int firstCycle, int deck = 0)
    {
        (_firstCycle, _deck) = (firstCycle, deck);
        SceneObject.Name = "Battle";
        Toolkit.Start();
        BattleMaster.Tables = this;
    }

    private static BattleLogicManager Logic => BattleLogicManager.Instance;

    IMasterRecord[] IBattleTables.Get(Type recordType) => _master.Get(recordType);

    protected override void OnStart() => StartRoutine(Open());

    protected override void OnUpdate()
    {
        if (!_isOpen)
            return;

        if (Logic.UpdateLogic())
            Play();
        GameManager.Instance.UpdateObject();
        // The end of the logic isn't enough: the next battle waits until the last unit has left
        // the list.
        if (Logic.IsEnd && GameManager.Instance.UnitList.Count == 0)
            Begin();
    }

    private IEnumerator Open()
    {
        // Has to come first, as it sets the mediator that is asked for the map id below.
        Begin();
        yield return Ground.Instance.Init(TeamType.TType_Home, ServerMediator.Current.GetMapId());
        BattleUiManager.Instance.Init(ServerMediator.Current.GetMapId());
        // Catches up without a yield, so the whole stretch is calculated in one go.
        while (Logic.TotalCounter < _firstCycle)
        {
            Logic.CalcLogicCount(Logic.TotalCounter + 1);
            Play();
        }

        HidePanels();
        _isOpen = true;
    }

    /// <summary>Leaves what hangs on the views.</summary>
    internal static void HidePanels()
    {
        // Relies on the order of the enum's values; within this range only PlayerLayer2 stays
        // active.
        for (var layer = BattleUiManager.CanvasLayer.PlayerLayer1; layer <= BattleUiManager.CanvasLayer.GameLayer4; layer++)
            BattleUiManager.Instance.GetCanvasLayer(layer).SetActive(layer == BattleUiManager.CanvasLayer.PlayerLayer2);
    }

    private void Begin()
    {
        DataManager.Instance.User = new()
        {
            DisplayData = new() { UserName = "", Level = 1, LeagueId = 1 },
            Deckes = [new()
            {
                Cards = [.. NextDeck().Select(card => new CardData { CardId = card.Id, Level = 1 })],
                Tower = new() { TowerId = 50002, Level = 1 },
            }],
        };
        var mediator = new ServerMediatorLocal(_dice);
        ServerMediator.Instance.InterfaceObject = mediator;
        Finish(mediator.Init());
        Finish(mediator.GetVsInfo());
        Logic.SetBattleMode(GameManager.Instance.BattleMode, GameManager.Instance.VsState);
        Logic.SetupPlayers(
            mediator.GetMapId(), Entry(PlayerType.PType_Home01), Entry(PlayerType.PType_Visitor01),
            mediator.GetComDeckID(), mediator.GetComDispositionCycle());
        Logic.CopytoSnapShot();
        Logic.StartBattle();

        PlayerEntry Entry(PlayerType player) => new(
            "", 1, mediator.GetCardList(player), null, mediator.GetTowerData(player), mediator.GetTowerLandId(player));
    }

    private MstCardRecord[] NextDeck()
    {
        var cards = _master.Get<MstCardRecord>().Where(card => card.Cost > 0).ToArray();
        // Goes round the card list eight at a time: with 20 cards, deck 2 takes 16 to 19 and then
        // 0 to 3. The list must not be empty, as its length is the divisor.
        return [.. Enumerable.Range(DeckSize * _deck++, DeckSize).Select(i => cards[i % cards.Length])];
    }

    /// <summary>Places the first card that can be paid for, at intervals.</summary>
    private void Play()
    {
        if (Logic.TotalCounter % Breath != 0)
            return;

        const PlayerType me = PlayerType.PType_Home01;
        // Looks at the first four cards only. A card without a record compares as false and is
        // passed over; if none can be paid for, nothing is placed until the next interval.
        if (Logic.GetCards(me).Take(4).FirstOrDefault(card => card.MstCardRecord?.Cost <= Logic.GetMp(me)) is { } card)
            ServerMediator.Current.UnitCreateRequest(Logic.TotalCounter, me, card.MstCardEnum, _lanes[_dice.Next(3)], 4);
    }

    /// <summary>
    /// Runs a routine to its end at once. What it yields is dropped, so waits and nested routines
    /// in it have no effect.
    /// </summary>
    private static void Finish(IEnumerator routine)
    {
        while (routine.MoveNext())
        {
        }
    }
}
