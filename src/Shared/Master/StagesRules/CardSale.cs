namespace Qel.Shared.Master;

/// <summary>What an automatically sold card turns into.</summary>
[MasterTable("mst_card_sale_resource")]
public partial class MstCardSaleResourceRecord : IMasterRecord
{
    /// <summary>Card rarity 1 to 4, or 5 for towers.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int ResourceType { get; set; }
    public int ResourceId { get; set; }
    /// <summary>Worth of one card.</summary>
    public int ResourceNum { get; set; }
}
