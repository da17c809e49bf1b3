namespace Qel.Shared.Master;

/// <summary>Countable item such as a currency or a key.</summary>
[MasterTable("mst_item")]
public partial class MstItemRecord : IMasterRecord
{
    /// <summary>MstItemEnum value where code needs the item.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? IconPath { get; set; }
    /// <summary>Most a player can hold; 0 or less unlimited.</summary>
    public long UpperLimit { get; set; }
    /// <summary>MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    public int AutosaleRate { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
    [Localized("Description", JsonPosition = 4)]
    public string? _description;
}

[MasterTable("mst_item_type")]
public partial class MstItemTypeRecord : IMasterRecord
{
    /// <summary>MstItemTypeEnum value.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Kind of thing that an item id names.</summary>
public enum MstItemTypeEnum
{
    INVALID,
    ITEM,
    CARD,
    CARDPACK,
    AUTOCARDPACK,
    PROFILEICON,
    ACHIEVE,
    STAMP,
    TOWER,
    GIFT,
    MASTERY_SOUL,
}

/// <summary>Ids of MstItem rows used in code.</summary>
public enum MstItemEnum
{
    INVALID,
    GOLD,
    CRYSTAL,
    FREECRYSTAL,
    FREEGOLD,
    TOWERSTONE = 10,
    HIGHTOWERSTONE,
    BETTICKET = 20,
    BETCOIN,
    NCRAFTCARD = 40,
    RCRAFTCARD,
    SCRAFTCARD,
    HCRAFTCARD,
    BONDSUNITBAIT = 50,
    OPENTICKET = 60,
    OPENTICKET_SILVER,
    OPENTICKET_BRONZE,
}
