/*
 * Marks cards with tags, one integer column per tag, and numbers the tags in MstCardTagEnum.
 */
namespace Qel.Shared.Master;

/// <summary>One column per card tag.</summary>
[MasterTable("mst_card_tags")]
public partial class MstCardTagsRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public int Draw { get; set; }
    public int Tank { get; set; }
    public int Flying { get; set; }
    public int Longrange { get; set; }
    public int Attacker { get; set; }
    public int Lot { get; set; }
    public int Sptower { get; set; }
}

public enum MstCardTagEnum
{
    /// <summary>
    /// Enum order is not column order: SPTOWER is 1 here but the last column, and ALL has no
    /// column.
    /// </summary>
    INVALID,
    SPTOWER,
    ALL,
    DRAW,
    TANK,
    FLYING,
    LONGRANGE,
    ATTACKER,
    LOT,
}
