namespace Qel.Client.App;

/// <summary>Where a battle gets its master tables from, if not from the server.</summary>
public interface IBattleTables
{
    /// <summary>All rows of a table in their order; none for a table that has none.</summary>
    IMasterRecord[] Get(Type recordType);
}

/// <summary>The master tables that a battle reads.</summary>
public static class BattleMaster
{
    /// <summary>Fills the game's master tables.</summary>
    public static IBattleTables? Tables
    {
        get;
        set
        {
            field = value;
            MasterdataManager.Fill(type => value?.Get(type));
        }
    }

    /// <summary>The tables as the simulation reads them.</summary>
    public static byte[] CreateLogicMaster()
    {
        var tables = MasterdataManager.GetTables();
        return MasterPlugin.Create([.. MasterPlugin.Names.Select(name => tables[name])], MasterPlugin.Version);
    }
}
