/*
 * Each row describes a gift, with ItemType and ItemId together naming the item and two counts
 * bounding its amount.
 */
namespace Qel.Shared.Master;

/// <summary>Gift that a player sends to the team chat.</summary>
[MasterTable("mst_gift")]
public partial class MstGiftRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? IconPath { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemMinCount { get; set; }
    public int ItemMaxCount { get; set; }
    public int LimitMinute { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>
    /// Positions 1 and 2 place Name and Description right after Id, although both are declared
    /// last.
    /// </summary>
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
    [Localized("Description", JsonPosition = 2)]
    public string? _description;
}
