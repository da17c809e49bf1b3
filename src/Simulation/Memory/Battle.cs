namespace Qel.Simulation;

/// <summary>
/// A battle as the rules see it: its memory, its master data and, during a cycle, what stands on the field. It is only a
/// view; the state itself lies in the client's work memory.
/// </summary>
internal readonly unsafe struct Battle
{
    public const int Teams = 2;

    public readonly GameMngWork* Game;
    public readonly KeptState* Kept;
    public readonly Field* Field;
    public readonly MasterTables Master;

    private readonly MasterRow<BridgeMstModeRuleRecord> _mode;
    private readonly MasterRow<BridgeMstBattleRuleRecord> _rule;

    private Battle(GameMngWork* game, Field* field, MasterTables master)
    {
        Game = game;
        Kept = KeptStateOf(game);
        Field = field;
        Master = master;
        _mode = master.ModeRules[game->modeRuleID]!;
        _rule = master.BattleRules[Kept->BattleRuleId]!;
    }

    public ref readonly BridgeMstModeRuleRecord Mode => ref _mode.Row;

    public ref readonly BridgeMstBattleRuleRecord Rule => ref _rule.Row;

    public bool IsDecided => Game->result != BATTLE_RESULT.Result_None;

    /// <summary>Opens the battle in a work memory; false before players have been entered.</summary>
    public static bool TryOpen(nint work, Field* field, out Battle battle)
    {
        battle = default;
        var game = (GameMngWork*)work;
        if (game == null || game->status < GAME_STATUS.GameStat_StartWait)
            return false;
        if (PreparedTables.Find((int)KeptStateOf(game)->Tables) is not { } master)
            return false;
        battle = new(game, field, master);
        return true;
    }

    public static KeptState* KeptStateOf(GameMngWork* game) => (KeptState*)(game + 1);

    public TeamData* Team(int team) => (TeamData*)&Game->team + team;

    public PlayerData* Player(int team) => (PlayerData*)&Team(team)->players;

    /// <summary>The unit slots of a team.</summary>
    public UnitBaseWork* Units(int team) => (UnitBaseWork*)&Player(team)->unitBases;

    public MinionBaseWork* Towers(int team) => (MinionBaseWork*)&Team(team)->minionBases;

    public CannonWork* Cannons(int team) => (CannonWork*)&Team(team)->cannons;

    public BulletWork* Bullets(int team) => (BulletWork*)&Player(team)->bullets;

    public DeckInfo* Deck(int team) => (DeckInfo*)&Player(team)->decks;

    public DispositionReserve* Placements(int team) => (DispositionReserve*)&Player(team)->dispositionReserve;

    public DrawReserve* DrawReserves(int team) => (DrawReserve*)&Player(team)->draw;

    public DrawBulletWork* DrawBullets(int team) => (DrawBulletWork*)&Player(team)->drawBullets;

    public UnitBaseWork* Unit(Actor actor) => Units(actor.Team) + actor.Slot;

    public MinionBaseWork* Tower(Actor actor) => Towers(actor.Team) + actor.Slot;

    public UnitTraits TraitsOf(UnitBaseWork* unit) => Master.Units[unit->unitID]!;

    public bool Debug(DEBUG_FLAG_TYPE flag) => (Game->debugFlag >> (int)flag & 1) != 0;
}
