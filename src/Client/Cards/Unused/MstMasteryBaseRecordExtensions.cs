namespace Qel.Client.App;

public static class MstMasteryBaseRecordExtensions
{
    /// <summary>
    /// What holds for all cards has no levels:
    /// <see cref="MstMasteryRarityTableRecordUtility"/> has those of each rarity.
    /// </summary>
    public static int GetCurrentLevel(int rarity, int totalCount) => 0;
}
