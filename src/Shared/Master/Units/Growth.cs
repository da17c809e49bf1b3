namespace Qel.Shared.Master;

/// <summary>Unit growth at one level.</summary>
[MasterTable("mst_unit_grow")]
public partial class MstUnitGrowRecord : IMasterRecord
{
    /// <summary>The level.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Percent of the base figure.</summary>
    public int Rate { get; set; }
}

/// <summary>Tower and cannon growth at one level.</summary>
[MasterTable("mst_tower_grow")]
public partial class MstTowerGrowRecord : IMasterRecord
{
    /// <summary>The level.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Percent of the base figure.</summary>
    public int Rate { get; set; }
}

/// <summary>Price of a unit card level, per rarity.</summary>
[MasterTable("mst_unit_grow_material")]
public partial class MstUnitGrowMaterialRecord : IMasterRecord
{
    /// <summary>The level reached.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Rarity N: card copies used up.</summary>
    public int NCardNum { get; set; }
    /// <summary>Rarity N: gold price.</summary>
    public int NGoldNum { get; set; }
    /// <summary>Rarity R: card copies used up.</summary>
    public int RCardNum { get; set; }
    /// <summary>Rarity R: gold price.</summary>
    public int RGoldNum { get; set; }
    /// <summary>Rarity SR: card copies used up.</summary>
    public int SCardNum { get; set; }
    /// <summary>Rarity SR: gold price.</summary>
    public int SGoldNum { get; set; }
    /// <summary>Rarity HR: card copies used up.</summary>
    public int HCardNum { get; set; }
    /// <summary>Rarity HR: gold price.</summary>
    public int HGoldNum { get; set; }
}

/// <summary>Price of a tower card level.</summary>
[MasterTable("mst_tower_grow_material")]
public partial class MstTowerGrowMaterialRecord : IMasterRecord
{
    /// <summary>The level reached.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Tower stones used up.</summary>
    public int StoneNum { get; set; }
    /// <summary>High tower stones used up.</summary>
    public int HighStoneNum { get; set; }
    /// <summary>Gold price.</summary>
    public int GoldNum { get; set; }
}
