using Qel.Content.Master;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Tutorial;

/// <summary>A battle that teaches something: who fights with what, and what happens.</summary>
public sealed record ScriptedBattle(MstBtltutInitparamEnum Id, Text Rival)
{
    /// <summary>The player's eight cards; the first four are in his hand.</summary>
    public required MstCardEnum[] Deck
    {
        get;
        init => field = value.Distinct().Count() == value.Length
            ? value
            : throw new InvalidDataException($"{Id} has a card twice: its cost would never be paid.");
    }

    public required IReadOnlyList<Direction> Script { get; init; }

    /// <summary>Goes on when the result is shown. Without it there is none, and the player is home at once.</summary>
    public IReadOnlyList<Direction> Result { get; init; } = [];

    /// <summary>What the rival plays when he may, besides those whom the script lets attack.</summary>
    public MstCardEnum[] RivalDeck { get; init; } =
    [
        MOUSE_T, TRUMPSWORD_T, TRUMPARC_T, KNIGHTWHITE_T, PIRATE_T, CLOWN_T, GRYPHON_T, SHIELDSOLDIER_T,
    ];

    public MstStageEnum Stage { get; init; } = MstStageEnum.tut_normal01;

    /// <summary>Of the player, his tower and all his cards.</summary>
    public int Level { get; init; } = 1;

    public int RivalLevel { get; init; } = 1;

    /// <summary>Of his towers; higher ones stand longer.</summary>
    public int RivalTowerLevel { get; init; } = 1;

    /// <summary>Tenths of a second that the rival thinks between two looks at his hand.</summary>
    public int RivalThinking { get; init; } = 60;

    /// <summary>The picture is white until the script clears it.</summary>
    public bool BeginsWhite { get; init; }

    /// <summary>The battle is called as usual before it begins.</summary>
    public bool HasOpening { get; init; }
}
