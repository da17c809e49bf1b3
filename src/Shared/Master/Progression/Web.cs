/*
 * Holds master rows for links, info tags and popups of the web pages. A campaign mission's
 * LinkType points to a link row, which supplies the localized button name and whose Id matches the
 * enum below. Tags and popups stand apart from that path.
 */
namespace Qel.Shared.Master;

/// <summary>Destination of a mission's jump button.</summary>
[MasterTable("mst_web_link_type")]
public partial class MstWebLinkTypeRecord : IMasterRecord
{
    /// <summary>MstWebLinkTypeEnum value.</summary>
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    [Localized("ButtonName", JsonPosition = 4)]
    public string? _buttonName;
}

[MasterTable("mst_web_info_tag")]
public partial class MstWebInfoTagRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    [Localized("Name", JsonPosition = 2)]
    public string? _name;
}

[MasterTable("mst_web_popup_base")]
public partial class MstWebPopupBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>
    /// The record is not an IDatedRecord, so code written against that interface does not cover
    /// this period.
    /// </summary>
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
}

/// <summary>Ids of MstWebLinkType rows.</summary>
public enum MstWebLinkTypeEnum
{
    INVALID,
    INNER_WEB,
    OUTER_WEB,
    DAILY,
    CARD_CRAFT,
    CRISTAL_SHOP,
    GOLD_SHOP,
    VIP_SHOP,
    PREMIUM,
    SALE,
    BETCHIP,
    /// <summary>
    /// Has the value 11, not 0, so a test for a missing link must treat it apart from INVALID.
    /// </summary>
    NO_LINK,
    HOME,
    DECK,
    BATTLELIVE,
    PROFILE,
    TEAM,
    BATTLE,
}
