using Qel.Content.Master;
using Qel.Content.Master.Pieces;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Shared.Master.MstBtltutCommandEnum;

namespace Qel.Content.Tutorial;

/// <summary>The language of the scripts: one member for each thing that can happen in a lesson.</summary>
public static class Directions
{
    internal const int Home = 0;
    internal const int Visitor = 2;

    // Between the player's towers and the rival's ground.
    private const int NearestRow = 3;
    private const int FarthestRow = 6;

    /// <summary>In the columns of the player's towers. Nearer ones lie behind a roof.</summary>
    private const int FirstSeenRow = 5;

    /// <summary>From the order until somebody stands on the field.</summary>
    private const int ArrivalCycles = 10;

    // Time

    /// <summary>The battle stands still. Cards can be placed and lines be drawn, but MP don't grow.</summary>
    public static Direction TimeStops => With(LOGIC_PLAY, new MstBtltutCmdLogicplayRecord { Type = 1 });

    public static Direction TimeGoesOn => With(LOGIC_PLAY, new MstBtltutCmdLogicplayRecord { Type = 2 });

    /// <summary>Everything stands still, the hand too.</summary>
    public static Direction EverythingStops => With(LOGIC_PLAY, new MstBtltutCmdLogicplayRecord { Type = 3 });

    public static Direction EverythingGoesOn => With(LOGIC_PLAY, new MstBtltutCmdLogicplayRecord { Type = 4 });

    /// <summary>So many tenths of a second of the battle pass at once. The picture jumps.</summary>
    public static Direction RunAhead(int cycles) =>
        Passing(cycles, With(LOGIC_PLAY, new MstBtltutCmdLogicplayRecord { Type = 5, Param = cycles }));

    public static Direction Wait(float seconds) => With(WAIT, new MstBtltutCmdWaitRecord { Type = 1, Param = seconds });

    /// <summary>
    /// Tenths of a second of the battle. Where <see cref="TimeStops"/>, the player's next card or line sets them going.
    /// </summary>
    public static Direction WaitInBattle(int cycles) =>
        Passing(cycles, With(WAIT, new MstBtltutCmdWaitRecord { Type = 2, Param = cycles }));

    public static Direction WaitUntil(int cycle) => With(WAIT, new MstBtltutCmdWaitRecord { Type = 3, Param = cycle });

    /// <summary>The player plays on by himself, until somebody has won or the time is over.</summary>
    public static Direction WaitForResult(float seconds = 1) => With(WAIT, new MstBtltutCmdWaitRecord { Type = 4, Param = seconds });

    /// <summary>The last line of each script.</summary>
    public static Direction End => With(END);

    // Words

    /// <summary>A balloon opens. It stays until <see cref="Hush"/>, so the player can act meanwhile.</summary>
    /// <param name="text">At most 40 Japanese or 80 English signs.</param>
    /// <param name="spot">Where it points.</param>
    /// <param name="isLoud">It is golden and floats.</param>
    /// <param name="card">Pictured in it.</param>
    /// <param name="hasGuide">The guide looks out of it.</param>
    public static Direction Say(Text text, Spot spot, bool isLoud = false, MstCardEnum card = 0, bool hasGuide = false) => _ =>
    [
        new(POPUP)
        {
            Text = text,
            Row = new MstBtltutCmdPopupRecord
            {
                _text = text.Japanese, Action = isLoud ? 2 : 1, BalloonType = isLoud ? 2 : 1,
                DirectionType = (int)spot.Tail, CardId = (long)card, Pemble = hasGuide ? 1 : 0,
                AnchorX = 1, AnchorY = 1, PosType = spot.Kind, UnitId = (long)spot.Unit, X = spot.X, Y = spot.Y,
            },
        },
    ];

    /// <summary>All balloons close.</summary>
    public static Direction Hush => With(POPUP, new MstBtltutCmdPopupRecord { Action = 3 });

    /// <summary>A balloon that stays as long as it takes to read it.</summary>
    public static Direction Tell(Text text, Spot spot, bool isLoud = false, MstCardEnum card = 0, bool hasGuide = false) =>
        Together(Say(text, spot, isLoud, card, hasGuide), Wait(0.9f + 0.11f * text.Japanese.Length), Hush);

    /// <summary>Up to three help pictures, which the player turns and closes.</summary>
    public static Direction Pictures(Text title, params string[] pictures) => _ =>
    [
        new(SHOW_PICTURE)
        {
            Text = title,
            Row = new MstBtltutCmdShowpicRecord
            {
                _title = title.Japanese, Picture1 = pictures.ElementAtOrDefault(0),
                Picture2 = pictures.ElementAtOrDefault(1), Picture3 = pictures.ElementAtOrDefault(2),
            },
        },
    ];

    /// <summary>A whole story. Time should stand meanwhile.</summary>
    public static Direction Story(MstTutorialDramaEnum story) =>
        With(DRAMA_PLAY, new MstBtltutCmdDramaCtrlRecord { Type = 1, Drama = (int)story });

    /// <summary>A story up to one of its tags, where it holds. The next lines run before <see cref="GoOnWith"/>.</summary>
    public static Direction Story(MstTutorialDramaEnum story, string tag) =>
        With(DRAMA_PLAY, new MstBtltutCmdDramaCtrlRecord { Type = 2, Drama = (int)story, Tag = tag });

    /// <summary>The story that holds goes on, up to its next tag or to its end.</summary>
    public static Direction GoOnWith(MstTutorialDramaEnum story, string? tag = null) =>
        With(DRAMA_PLAY, new MstBtltutCmdDramaCtrlRecord { Type = tag is null ? 3 : 4, Drama = (int)story, Tag = tag });

    /// <summary>Puts a golden frame around something. Nothing else can be touched until <see cref="FrameNothing"/>.</summary>
    public static Direction Frame(Target target) => With(FOCUS, new MstBtltutCmdFocusRecord { Key = target.ToString() });

    public static Direction FrameNothing => With(FOCUS, new MstBtltutCmdFocusRecord { Key = "Off" });

    // What the player does

    /// <summary>
    /// Shows him how to carry a card from his hand to a cell, and waits until he has done so. No other card can be
    /// taken.
    /// </summary>
    public static Direction Place(MstCardEnum card, (int X, int Z) cell) => hand =>
    {
        if (cell.Z is < NearestRow or > FarthestRow)
            throw new InvalidDataException($"{card} can't be placed at {cell}, so the lesson would never go on.");
        if (cell.Z < FirstSeenRow && IsBehindTower(cell.X))
            throw new InvalidDataException($"A tower hides {card} at {cell}.");

        var place = hand.Find(card);
        hand.Play(card);
        return Together(
            NoCards,
            With(DECK_INPUT, new MstBtltutCmdDeckinputRecord { Type = 3, Index = place }),
            With(CARD_DISPOSITION_INST, new MstBtltutCmdDisposinstRecord { Index = place, X = cell.X, Z = cell.Z }),
            NoCards)(hand);
    };

    /// <summary>The same, with a balloon over the card until it has been placed.</summary>
    public static Direction Place(MstCardEnum card, (int X, int Z) cell, Text text, bool isLoud = false) =>
        hand => Together(Say(text, Spot.Card(hand.Find(card), cell.X), isLoud), Place(card, cell), Hush)(hand);

    /// <summary>Shows him how to draw from a unit to a place, and waits until he has done so.</summary>
    /// <param name="unit">Came long enough ago to be ready for it.</param>
    /// <param name="x">Counted from the middle of the field, in cells.</param>
    /// <param name="z">The same towards the rival.</param>
    /// <param name="radius">So far from there a line may end.</param>
    public static Direction Draw(MstUnitEnum unit, float x, float z, float radius = 1.5f) => hand =>
    {
        // A star has the name of its card.
        var charge = ArrivalCycles + 10 * Draws.Of(Units.Of(unit).Draw).Charge;
        var since = hand.CyclesSince(Enum.Parse<MstCardEnum>(unit.ToString()));
        return since >= charge
            ? With(DRAW_INPUT_INST, new MstBtltutCmdDrawinstRecord { UnitId = (int)unit, X = x, Z = z, Radius = radius })(hand)
            : throw new InvalidDataException(
                $"{unit} can't draw {since} cycles after it came, but after {charge}, so the lesson would go on without it.");
    };

    /// <summary>Leaves him alone with a task. Who was to come for it has come, and the battle waits until he plays.</summary>
    public static Direction YourTurn(Text task, Tower tower) => Together(
        FullMp, WaitInBattle(ArrivalCycles + 5),
        TimeStops, AllCards, Say(task, tower, isLoud: true), WaitInBattle(1), Hush);

    public static Direction NoCards => With(DECK_INPUT, new MstBtltutCmdDeckinputRecord { Type = 0 });

    public static Direction AllCards => With(DECK_INPUT, new MstBtltutCmdDeckinputRecord { Type = 1 });

    public static Direction NoDrawing => With(DRAW_INPUT, 0);

    public static Direction Drawing => With(DRAW_INPUT, 1);

    // What happens on the field

    /// <summary>The rival places nothing by himself.</summary>
    public static Direction RivalRests => With(COM_PLAY, 0);

    public static Direction RivalPlays => With(COM_PLAY, 1);

    public static Direction NoMinions => With(TOWER_MINION, 0);

    public static Direction Minions => With(TOWER_MINION, 1);

    /// <summary>
    /// Somebody steps onto the field for the player. A card that lies in his hand leaves it and is paid; all others are free.
    /// </summary>
    public static Direction Joins(MstCardEnum card, (int X, int Z) cell) => hand =>
    {
        hand.Play(card);
        return Comes(Home, card, cell)(hand);
    };

    /// <summary>The same for the rival.</summary>
    public static Direction Attacks(MstCardEnum card, (int X, int Z) cell) => Comes(Visitor, card, cell);

    /// <summary>Leaves a tower so many HP; none fells it.</summary>
    public static Direction Weaken(Tower tower, int hp) => With(TOWER_HP, new MstBtltutCmdTowerhpRecord
    {
        PlayerType = tower < Tower.RivalLeft ? Home : Visitor, TowerNo = 10000 + 100 * ((int)tower / 3) + (int)tower % 3, Hp = hp,
    });

    public static Direction Fell(Tower tower) => Weaken(tower, 0);

    public static Direction ClearField => With(UNIT_KILL_ALL);

    public static Direction FullMp => With(MP_MAX);

    public static Direction UsualMp => With(MP_NORMAL);

    /// <summary>The player has his first hand again.</summary>
    public static Direction DealAnew => With(DECK_RESET, 0);

    // The picture

    /// <summary>White covers it until <see cref="Clear"/>.</summary>
    public static Direction White => With(FADE, 3);

    /// <summary>White comes within a second.</summary>
    public static Direction Whiten => With(FADE, 2);

    /// <summary>White goes within a second.</summary>
    public static Direction Clear => With(FADE, 1);

    public static Direction ClearAtOnce => With(FADE, 4);

    /// <summary>The camera comes near one of the player's units and stays with it for a while.</summary>
    public static Direction Follow(MstUnitEnum unit, float seconds, float distance = 60) =>
        With(CAMERA, new MstBtltutCmdCameraRecord { Type = 1, UnitId = (int)unit, CameraDist = distance, Sec = seconds });

    public static Direction LookAtAll => With(CAMERA, new MstBtltutCmdCameraRecord { Type = 2 });

    public static Direction Shake(float seconds = 0.5f, float radius = 0.15f) =>
        With(CAMERA, new MstBtltutCmdCameraRecord { Type = 3, ShakeTime = seconds, ShakeRadius = radius });

    /// <summary>The camera stays where it is while somebody draws.</summary>
    public static Direction StillCamera => With(DRAW_CAMERA, 0);

    public static Direction DrawCamera => With(DRAW_CAMERA, 1);

    public static Direction Show(Extra extra, Spot spot = default) =>
        With(UI_INSTANTIATE, new MstBtltutCmdUiInstRecord
        {
            Key = extra.ToString(), State = "in01", PosType = spot.Kind, UnitId = (int)spot.Unit,
        });

    public static Direction Hide(Extra extra) => With(UI_INSTANTIATE, new MstBtltutCmdUiInstRecord { Key = extra.ToString(), PosType = 1 });

    // The game around it

    /// <summary>Tells the server how far the player has come.</summary>
    public static Direction Report(TutorialStep step) => With(SAVE, (int)step);

    /// <summary>They stand in columns 4, 12 and 20.</summary>
    private static bool IsBehindTower(int column) => column % 8 is >= 3 and <= 5;

    private static Direction Comes(int player, MstCardEnum card, (int X, int Z) cell) =>
        With(CARD_DISPOSITION, new MstBtltutCmdCarddisposRecord { PlayerType = player, CardId = (long)card, X = cell.X, Z = cell.Z });

    private static Direction With(MstBtltutCommandEnum kind, int argument = 0) => _ => [new(kind, argument)];

    private static Direction With(MstBtltutCommandEnum kind, IMasterRecord row) => _ => [new(kind) { Row = row }];

    private static Direction Passing(int cycles, Direction direction) => hand =>
    {
        hand.Pass(cycles);
        return direction(hand);
    };

    private static Direction Together(params Direction[] directions) => hand => directions.SelectMany(direction => direction(hand));
}
