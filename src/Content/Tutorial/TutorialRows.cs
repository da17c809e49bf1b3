/*
 * Turns the scripted battles into rows: for each battle its parameters, the player's deck, the
 * opponent and his deck, then the commands of all scripts and the fades. The scripts are run once
 * into _commands, which must be initialised after _scripts. Texts, RivalsOf and Commands all read
 * that one list, so they see the same row objects. Battles and commands are joined by the script's
 * name, which NameOf and ResultOf make.
 */
using Qel.Content.Master;
using Qel.Content.Master.Battles;
using Qel.Content.Master.Pieces;
using Qel.Content.Tutorial.Battles;
using Qel.Shared.Master;

namespace Qel.Content.Tutorial;

/// <summary>Makes the rows of all scripted battles.</summary>
internal static class TutorialRows
{
    private const int Rules = 10;
    /// <summary>
    /// Stands in both decks; only its level differs between the player and the rival.
    /// </summary>
    private const int Tower = 59001;

    /// <summary>Clear of the computer players of the leagues.</summary>
    private const int FirstOpponent = 10_000;

    /// <summary>In the order of their numbers.</summary>
    private static readonly string[] _fades = ["CLEAR", "WHITEN", "WHITE", "CLEAR_AT_ONCE"];

    private static readonly Text _you = ("きみ", "You");

    /// <summary>Scripts by their names, each with the hand that it begins with.</summary>
    private static readonly (string Name, IReadOnlyList<Direction> Directions, Hand Hand)[] _scripts =
    [
        .. ScriptedBattles.All.SelectMany(ScriptsOf),
        .. ScriptedBattles.Results.Select(result => (result.Name, (IReadOnlyList<Direction>)result.Script, new Hand([]))),
    ];

    /// <summary>
    /// Directions are called in order with their script's hand, and the result is kept, so that
    /// reading it again doesn't run them again.
    /// </summary>
    private static readonly (string Script, Command Command)[] _commands =
        [.. _scripts.SelectMany(script => script.Directions.SelectMany(direction => direction(script.Hand))
            .Select(command => (script.Name, command)))];

    public static IEnumerable<Text> Texts =>
    [
        _you,
        .. ScriptedBattles.All.Select(battle => battle.Rival),
        .. _commands.Select(line => line.Command.Text).OfType<Text>(),
    ];

    /// <summary>
    /// Can be called again with the same numbers, since Commands begins its counts anew each time.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() => [.. ScriptedBattles.All.SelectMany(Of), .. Commands(), .. Fades()];

    private static IEnumerable<(string, IReadOnlyList<Direction>, Hand)> ScriptsOf(ScriptedBattle battle)
    {
        yield return (NameOf(battle), battle.Script, new(battle.Deck));
        if (battle.Result.Count > 0)
            yield return (ResultOf(battle), battle.Result, new(battle.Deck));
    }

    private static string NameOf(ScriptedBattle battle) => battle.Id.ToString();

    /// <summary>
    /// Empty where ScriptsOf yields no result script, so that no row names a script without
    /// commands.
    /// </summary>
    private static string ResultOf(ScriptedBattle battle) => battle.Result.Count > 0 ? $"{battle.Id}_RESULT" : "";

    private static IEnumerable<IMasterRecord> Of(ScriptedBattle battle)
    {
        // One number links three rows: battle 3 would give 10003 as the opponent's Id, as his
        // ComDeckId and as Trainingcomid above them.
        var opponent = FirstOpponent + (int)battle.Id;
        yield return new MstBtltutInitparamRecord
        {
            Id = (long)battle.Id, Value = battle.Id.ToString(), ModeRule = Rules, MapId = (int)battle.Stage,
            FadeinWhite = battle.BeginsWhite ? 1 : 0, StartAction = battle.HasOpening ? 1 : 0,
            CommandTable = NameOf(battle), BattleResult = ResultOf(battle),
            Player1use = 1, _player1name = _you.Japanese, Palyer1level = battle.Level, Player1deck = (int)battle.Id, Player1land = 1,
            Player2use = 2, _player2name = battle.Rival.Japanese, Palyer2level = battle.RivalLevel, Trainingcomid = opponent,
        };
        // Its Id is the battle's, which Player1deck refers to. All cards and the tower share the
        // player's level.
        yield return new MstBtltutDeckRecord { Id = (long)battle.Id, Name = battle.Id.ToString(), TowerId = Tower, TowerLv = battle.Level }
            .Fill("Card{0}Id", battle.Deck.Cast<object>()).Fill("Card{0}Lv", battle.Deck.Select(_ => (object)battle.Level));
        // No player is in league 0, so nobody meets this opponent outside the lesson.
        yield return new MstTrainingComRecord
        {
            Id = opponent, Name = battle.Rival.English, _comName = battle.Rival.Japanese, ComTeamName = "", ComProfileiconId = 1,
            ComPlayerLv = battle.RivalLevel, ComDispositionCycle = battle.RivalThinking, ComDeckId = opponent,
        };
        var deck = ComDecks.RowOf(opponent, battle.Rival.English, Tower, battle.RivalLevel, RivalsOf(battle));
        // RowOf gets the rival's level; his tower has one of its own, so it is set afterwards.
        deck.TowerLv = battle.RivalTowerLevel;
        yield return deck;
    }

    /// <summary>Whoever comes is in the deck, so that his figure is ready when he does.</summary>
    private static MstCardEnum[] RivalsOf(ScriptedBattle battle) =>
    [
        .. _commands.Where(line => line.Script == NameOf(battle)).Select(line => line.Command.Row).OfType<MstBtltutCmdCarddisposRecord>()
            .Where(row => row.PlayerType == Directions.Visitor).Select(row => (MstCardEnum)row.CardId)
            .Concat(battle.RivalDeck).Distinct().Take(8),
    ];

    /// <summary>The table of commands counts from 0, the tables of what they say more from 1.</summary>
    private static IEnumerable<IMasterRecord> Commands()
    {
        var counts = new Dictionary<Type, int>();
        var id = 0;
        foreach (var (script, command) in _commands)
        {
            var index = command.Argument;
            if (command.Row is { } row)
            {
                // Numbers rows by their type across all scripts: the first of a type gets 0 + 1 =
                // 1, the next 2. The number is written into the row itself, so a row must belong
                // to one command only.
                row.Id = index = counts[row.GetType()] = counts.GetValueOrDefault(row.GetType()) + 1;
                yield return row;
            }

            // Without a row, Index is the command's Argument. Two commands with rows of one type
            // and a third without give the Ids 0, 1, 2 and the indexes 1, 2 and that Argument.
            yield return new MstBtltutCommandTableRecord { Id = id++, Name = script, Type = command.Kind, Index = index };
        }
    }

    /// <summary>
    /// Numbers follow the places in _fades, from CLEAR as 1 to CLEAR_AT_ONCE as 4, so a new name
    /// belongs at the end.
    /// </summary>
    private static IEnumerable<IMasterRecord> Fades() =>
        _fades.Select((name, index) => new MstBtltutCmdFadeRecord { Id = index + 1, Value = name });
}
