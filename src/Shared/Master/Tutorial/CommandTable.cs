/*
 * Describes battle tutorial scripts as table rows. In MstBtltutCommandTableRecord, Name groups
 * rows into a script, Type selects the command, and Index gives that command its argument or
 * points to a parameter row. The four step tables repeat the same columns under their own table
 * names but are not read, so editing them does not change a running tutorial.
 */
namespace Qel.Shared.Master;

/// <summary>Tutorial script, one command per row.</summary>
[MasterTable("mst_btltut_command_table")]
public partial class MstBtltutCommandTableRecord : IMasterRecord
{
    /// <summary>Equals the row's position.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    /// <summary>Script name; its first row starts the script.</summary>
    public string? Name { get; set; }
    public string? Title { get; set; }
    /// <summary>
    /// Decides how Index is to be understood, so change the two together: the same Index means
    /// something else under another Type.
    /// </summary>
    public MstBtltutCommandEnum Type { get; set; }
    /// <summary>Parameter row id or the kind's own argument.</summary>
    public int Index { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_step0_battle")]
public partial class MstBtltutStep0BattleRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Title { get; set; }
    public MstBtltutCommandEnum Type { get; set; }
    public int Index { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_step1_battle")]
public partial class MstBtltutStep1BattleRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Title { get; set; }
    public MstBtltutCommandEnum Type { get; set; }
    public int Index { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_step2_battle")]
public partial class MstBtltutStep2BattleRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Title { get; set; }
    public MstBtltutCommandEnum Type { get; set; }
    public int Index { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_step2_result")]
public partial class MstBtltutStep2ResultRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Title { get; set; }
    public MstBtltutCommandEnum Type { get; set; }
    public int Index { get; set; }
}

/// <summary>Kinds of tutorial script commands.</summary>
public enum MstBtltutCommandEnum
{
    /// <summary>
    /// Value 0, which is also what Type holds when nothing has set it, so an unfilled row does not
    /// look like a real command.
    /// </summary>
    INVALID,
    DRAMA_PLAY,
    LOGIC_PLAY,
    COM_PLAY,
    DRAW_CAMERA,
    DRAW_INPUT,
    TOWER_HP,
    TOWER_MINION,
    CAMERA,
    CARD_DISPOSITION,
    CARD_DISPOSITION_INST,
    DRAW_INPUT_INST,
    UNIT_KILL_ALL,
    DECK_RESET,
    DECK_INPUT,
    FADE,
    FOCUS,
    SHOW_PICTURE,
    UI_INSTANTIATE,
    WAIT,
    END,
    MP_MAX,
    MP_NORMAL,
    POPUP,
    /// <summary>
    /// Values count up from INVALID without gaps: DRAMA_PLAY is 1, END is 20 and SAVE is 24. A new
    /// kind belongs after SAVE, because inserting one earlier renumbers the kinds behind it.
    /// </summary>
    SAVE,
}
