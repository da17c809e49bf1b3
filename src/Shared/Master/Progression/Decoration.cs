/*
 * Describes the things that dress up a player or a team: profile icons, chat stamps, team emblems
 * and suggested names. Icons and stamps also have a member in MstItemTypeEnum, so a reward can
 * name one by item type and id, while emblems and names have none. Stamps come in two forms, which
 * the enum at the end tells apart.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_profileicon")]
public partial class MstProfileiconRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Picture name.</summary>
    public string? Image { get; set; }
}

/// <summary>Chat stamp, drawn or written.</summary>
[MasterTable("mst_stamp")]
public partial class MstStampRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// Decides whether Path or the localized comment carries the content. Typed as the enum itself,
    /// so no cast is needed, unlike the long type columns of other records.
    /// </summary>
    public MstStampTypeEnum Type { get; set; }
    /// <summary>Picture name.</summary>
    public string? Path { get; set; }
    /// <summary>Words of a text stamp.</summary>
    [Localized("Comment", JsonPosition = 6)]
    public string? _comment;
}

/// <summary>Team emblem.</summary>
[MasterTable("mst_emblem")]
public partial class MstEmblemRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public string? Description { get; set; }
    public string? IconPath { get; set; }
}

/// <summary>Name suggestion for new players.</summary>
[MasterTable("mst_initial_player_name")]
public partial class MstInitialPlayerNameRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

public enum MstStampTypeEnum
{
    /// <summary>
    /// Takes the value 0, which other enums here keep for INVALID or None, so a stamp whose Type
    /// was never set counts as an icon.
    /// </summary>
    Icon,
    Text,
}
