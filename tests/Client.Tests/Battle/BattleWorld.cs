/*
 * Builds what a battle needs and lets derived tests drive it. The constructor places the managers
 * and a user with one deck; Begin then sets up both players through a local mediator and starts
 * the logic, after which Frame and PlayCard can be used. Models come from this class too: Select
 * answers for paths under 3D/, and Build makes an empty object, adding a view that is given the
 * Diary if the path is a unit's.
 */
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

/// <summary>
/// A battle against the computer with the game's own master data. Its models are empty but for views that keep a diary.
/// </summary>
public abstract class BattleWorld : World, AssetManager.ILoadSelector, IBattleTables
{
    private static readonly MasterTables _master = MasterTables.Load();

    /// <summary>
    /// Names of the models for which some unit record has a DrawId above 0; Build gives these a
    /// DrawingWitness instead of a Witness.
    /// </summary>
    private static readonly HashSet<string?> _drawingModels =
        [.. _master.Get<MstUnitRecord>().Where(unit => unit.DrawId > 0).Select(unit => unit.ModelName)];

    protected BattleWorld()
    {
        // Set before the managers are placed, so that the tables are there for any that asks while
        // it is set up.
        BattleMaster.Tables = this;
        Place(new AssetManager()).LoadSelectors.AddRange([this, new CueLoadSelector()]);
        Audio.Initialize();
        Place(BattleStage.CreateCamera());
        Place(new BattleEffectManager());
        Place(new ObjectPoolManager());
        Place(new UnitAudio());
        Place(new DataManager()).User = new()
        {
            DisplayData = new() { UserName = "ヒナ", Level = 1, LeagueId = 1 },
            Deckes = [new()
            {
                Cards = [.. _deck.Select(card => new CardData { CardId = (long)card, Level = 1 })],
                Tower = new() { TowerId = 50002, Level = 1 },
            }],
        };
        Place(new UserIconManager());
        Place(new GameManager());
        Place(new ColorManager { Containers = SharedColors.All });
        Place(new GameColorManager());
        Place(new PlayerManager());
        Place(new ServerMediator());
        Logic = Place(new BattleLogicManager());
        Place(new UserInfoManager { PlayerUserInfo1 = new(), PlayerUserInfo2 = new(), EnemyUserInfo1 = new(), EnemyUserInfo2 = new() });
        Place(new DeckManager { Hands = [new(), new(), new(), new()], WatchedDecks = [new(), new(), new(), new()], Stands = new() });
        Place(new MpGaugeManager { Gauges = [new(), new(), new(), new()], Stands = new() });
    }

    protected BattleLogicManager Logic { get; }

    protected static GameManager Game => GameManager.Instance;

    /// <summary>What happened to each unit's view, by the unit's number.</summary>
    internal Dictionary<int, Life> Diary { get; } = [];

    private static MstCardEnum[] _deck =>
    [
        MstCardEnum.MOUSE, MstCardEnum.TRUMPSWORD, MstCardEnum.TRUMPARC, MstCardEnum.KNIGHTWHITE,
        MstCardEnum.GRYPHON, MstCardEnum.WOLFPOP, MstCardEnum.HOUSEMOUSE, MstCardEnum.ALICE,
    ];

    IMasterRecord[] IBattleTables.Get(Type recordType) => _master.Get(recordType);

    /// <summary>
    /// Null means that this class offers no loader for the path; CueLoadSelector stands next in the
    /// list.
    /// </summary>
    IAssetLoader? AssetManager.ILoadSelector.Select<T>(IAssetAddress address) =>
        address.Path.StartsWith("3D/", StringComparison.Ordinal) ? new ModelLoader(Build) : null;

    /// <summary>Enters both players and starts the clock. The seed deals the cards and chooses the opponent.</summary>
    protected void Begin(int seed = 1)
    {
        var mediator = new ServerMediatorLocal(new Random(seed));
        ServerMediator.Instance.InterfaceObject = mediator;
        // Both routines must have ended before the mediator is asked for the map, the cards and
        // the towers below.
        Finish(mediator.Init());
        Finish(mediator.GetVsInfo());
        Logic.SetBattleMode(Game.BattleMode, Game.VsState);
        Logic.SetupPlayers(
            mediator.GetMapId(), Entry(PlayerType.PType_Home01), Entry(PlayerType.PType_Visitor01),
            mediator.GetComDeckID(), mediator.GetComDispositionCycle());
        // Nobody plays by hand.
        PlayerManager.Instance.Init(GAME_MODE.Replay, Game.BattleMode, Game.VsState);
        Logic.CopytoSnapShot();
        Logic.StartBattle();

        PlayerEntry Entry(PlayerType player) => new(
            mediator.GetPlayerData(player)?.DisplayData?.UserName, 1, mediator.GetCardList(player), null,
            mediator.GetTowerData(player), mediator.GetTowerLandId(player));
    }

    /// <summary>Runs a frame of the battle; true when it had a cycle.</summary>
    protected bool Frame()
    {
        Step();
        var hadCycle = Logic.UpdateLogic();
        // Objects are updated in frames without a cycle too.
        Game.UpdateObject();
        return hadCycle;
    }

    /// <summary>Plays the first affordable card of the hand.</summary>
    protected void PlayCard(int x, int z)
    {
        // Only the first four cards count as the hand. A card without a record has a null cost,
        // which compares as false, so it is passed over. If no card is affordable, no request is
        // made.
        var card = Logic.GetCards(PlayerType.PType_Home01).Take(4)
            .FirstOrDefault(card => card.MstCardRecord?.Cost <= Logic.GetMp(PlayerType.PType_Home01));
        if (card is not null)
            ServerMediator.Current.UnitCreateRequest(Logic.TotalCounter, PlayerType.PType_Home01, card.MstCardEnum, x, z);
    }

    /// <summary>
    /// Runs a coroutine to its end at once, with no frames between its steps. What it yields is
    /// ignored, so a routine that waits for a later frame would keep this loop running for ever.
    /// </summary>
    private static void Finish(System.Collections.IEnumerator routine)
    {
        while (routine.MoveNext())
        {
        }
    }

    private SceneObject Build(string path)
    {
        // The name is what follows the last slash: "3D/UnitTemplate/X" becomes "X". Without a
        // slash LastIndexOf gives -1, and the whole path is kept.
        var model = new SceneObject(path[(path.LastIndexOf('/') + 1)..]);
        if (path.StartsWith("3D/UnitTemplate", StringComparison.Ordinal))
            model.Add<UnitBase>(_drawingModels.Contains(model.Name) ? new DrawingWitness(Diary) : new Witness(Diary));
        return model;
    }

    private sealed class ModelLoader(Func<string, SceneObject> build) : AssetLoader
    {
        public override object Result => new SceneTemplate(() => build(Path));

        /// <summary>
        /// The load is complete at once, so no frames are needed for it; the model itself is built
        /// only when the template calls its delegate.
        /// </summary>
        public override void Load(string path) => (Path, Status) = (path, LoadStatus.Complete);
    }
}
