/*
 * Describes login bonus sheets and the rewards on them. A sheet row gives the period, texts and
 * pictures, and its stamps are the data rows whose LoginBonusId equals the sheet's Id, placed by
 * Idx. The sheet's LoginBonusType tells normal sheets from event sheets.
 */
namespace Qel.Shared.Master;

/// <summary>Stamp sheet for daily logins.</summary>
[MasterTable("mst_login_bonus")]
public partial class MstLoginBonusRecord : IDatedRecord
{
    public long Id { get; set; }
    /// <summary>MstLoginBonusTypeEnum value.</summary>
    public long LoginBonusType { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public string? Comment { get; set; }
    /// <summary>Banner of an event sheet.</summary>
    public string? BannerPath { get; set; }
    public int IsDefault { get; set; }
    /// <summary>
    /// StartTime and EndTime implement IDatedRecord by their names alone. Renaming one would call
    /// for an explicit interface member, as MstMasteryBaseRecord has for Start and End.
    /// </summary>
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    /// <summary>Not 0: a reset notice is shown.</summary>
    public int ResetFlag { get; set; }
    /// <summary>Character picture.</summary>
    public string? ImagePath { get; set; }
    [Localized("Title", JsonPosition = 6)]
    public string? _title;
    [Localized("CharacterMessage", JsonPosition = 12)]
    public string? _characterMessage;
}

/// <summary>Stamp of a sheet with its reward.</summary>
[MasterTable("mst_login_bonus_data")]
public partial class MstLoginBonusDataRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// Repeats for all stamps of one sheet, so a lookup by it yields a group of rows.
    /// </summary>
    [Index]
    public long LoginBonusId { get; set; }
    /// <summary>Place on the sheet, 0 = first day.</summary>
    public int Idx { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    /// <summary>
    /// Has meaning only with ItemType: id 2 under ITEM (1) is CRYSTAL, while under CARD (2) it
    /// names a card.
    /// </summary>
    public long ItemId { get; set; }
    public int ItemCnt { get; set; }
}

[MasterTable("mst_login_bonus_type")]
public partial class MstLoginBonusTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

public enum MstLoginBonusTypeEnum
{
    INVALID,
    Normal,
    Event,
}
