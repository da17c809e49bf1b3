namespace Qel.Client.App;

public static class DisplayDataExtension
{
    /// <summary>What the player's league asks for in the running season, if that has it.</summary>
    public static MstLeagueRecord? GetMstLeagueRecord(this DisplayData self) => DataManager.GetMstLeagueRecord(self.LeagueId);

    /// <summary>Players as lists of the server carry them. Who is missing or can't be read is left out.</summary>
    public static IEnumerable<DisplayData> ReadAll(IEnumerable<byte[]?>? caches) =>
        (caches ?? []).Select(Read).OfType<DisplayData>().Where(player => player.UserId != 0);

    /// <summary>How the player's league looks.</summary>
    public static MstLeagueIdRecord? GetMstLeagueRecordId(this DisplayData self) => MasterdataManager.Get<MstLeagueIdRecord>(self.LeagueId);

    /// <summary>A player as lists carry him, or null if he can't be read.</summary>
    public static DisplayData? Read(byte[]? cache)
    {
        try
        {
            return cache is null ? null : Records.Unpack<DisplayData>(cache);
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"A player of a list can't be read: {e.Message}");
            return null;
        }
    }
}
