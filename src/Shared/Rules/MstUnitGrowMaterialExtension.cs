namespace Qel.Shared.Rules;

/// <summary>Reads the columns of a level that belong to a rarity.</summary>
public static class MstUnitGrowMaterialExtension
{
    /// <summary>The copies and the gold that a card of a rarity needs for this level.</summary>
    public static (int Cards, int Gold) GetExpTable(this MstUnitGrowMaterialRecord row, int rarity) => (MstRarityEnum)rarity switch
    {
        MstRarityEnum.N => (row.NCardNum, row.NGoldNum),
        MstRarityEnum.R => (row.RCardNum, row.RGoldNum),
        MstRarityEnum.SR => (row.SCardNum, row.SGoldNum),
        MstRarityEnum.HR => (row.HCardNum, row.HGoldNum),
        _ => default,
    };
}
