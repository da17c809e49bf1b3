namespace Qel.Client.App;

/// <summary>A player as he enters a battle.</summary>
public sealed record PlayerEntry(
    string? Name, int Level, IReadOnlyList<CardData> Cards, IReadOnlyList<NicePlayData>? NicePlays, TowerData Tower, int TowerLand)
{
    /// <summary>The same as the simulation reads it.</summary>
    public UserEntryData Pack()
    {
        var entry = new UserEntryData
        {
            UID = 1,
            baseID = -1,
            lv = (byte)Level,
            spTowerID = (ushort)Tower.TowerId,
            spTowerLaneID = (short)TowerLand,
            spTowerLv = (ushort)Tower.Level,
        };
        entry.SetName(Name);
        entry.SetDeck(Cards, NicePlays);
        return entry;
    }
}
