namespace Qel.Shared.Master;

/// <summary>Speech balloons: opening and closing.</summary>
[MasterTable("mst_btltut_cmd_popup")]
public partial class MstBtltutCmdPopupRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>1 and 2 open, 3 and 4 close all.</summary>
    public int Action { get; set; }
    /// <summary>2: emphasised style.</summary>
    public int BalloonType { get; set; }
    /// <summary>Balloon variant 0 to 3.</summary>
    public int DirectionType { get; set; }
    /// <summary>Icon in the balloon, 0 for none.</summary>
    public long CardId { get; set; }
    /// <summary>1: shows the guide character.</summary>
    public int Pemble { get; set; }
    /// <summary>0 left, 1 centre, 2 right.</summary>
    public int AnchorX { get; set; }
    /// <summary>0 bottom, 1 middle, 2 top.</summary>
    public int AnchorY { get; set; }
    /// <summary>Base point; 1 disables the row.</summary>
    public int PosType { get; set; }
    /// <summary>Unit pointed at, position types 2 and 3.</summary>
    public long UnitId { get; set; }
    /// <summary>Offset from the base point.</summary>
    public int X { get; set; }
    /// <summary>Offset from the base point.</summary>
    public int Y { get; set; }
    [Localized("Text", JsonPosition = 5)]
    public string? _text;
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_popup_act")]
public partial class MstBtltutCmdPopupActRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Dialog with up to three picture pages.</summary>
[MasterTable("mst_btltut_cmd_showpic")]
public partial class MstBtltutCmdShowpicRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Picture name; empty for no page.</summary>
    public string? Picture1 { get; set; }
    /// <summary>Picture name; empty for no page.</summary>
    public string? Picture2 { get; set; }
    /// <summary>Picture name; empty for no page.</summary>
    public string? Picture3 { get; set; }
    [Localized("Title", JsonPosition = 4)]
    public string? _title;
}

/// <summary>Shows, places or hides a tutorial screen element.</summary>
[MasterTable("mst_btltut_cmd_ui_inst")]
public partial class MstBtltutCmdUiInstRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Name of the screen element.</summary>
    public string? Key { get; set; }
    /// <summary>Animation state to play; empty for none.</summary>
    public string? State { get; set; }
    /// <summary>Base point; 1 hides the element.</summary>
    public int PosType { get; set; }
    /// <summary>Unit to stand at, position types 2 and 3.</summary>
    public int UnitId { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_ui_inst_pos_type")]
public partial class MstBtltutCmdUiInstPosTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}
