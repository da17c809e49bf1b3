using Qel.Shared.Protocol;

namespace Qel.Client.App;

public sealed partial class OptionDialogRanking
{
    /// <summary>Who has this place or a later one counts as out of the ranking.</summary>
    public static int OutOfRankingValue { get; } = 10000;

    /// <summary>The league season that runs now; 0 when none or several do.</summary>
    public static long GetCurrentSeasonId()
    {
        var now = TimeUtil.ServerTime;
        return MasterdataManager.All<MstLeagueSeasonBaseRecord>()
            .Where(season => season.Start.InUtc() <= now && now < season.End.InUtc()).ToArray() is [var only] ? only.Id : 0;
    }

    /// <summary>The players in a ranking, in its order. Whose record is missing or can't be read is left out.</summary>
    public static List<DisplayData> GetRankingList(ProtocolCmdAppLeagueGetRankingDataResponse response) =>
        [.. DisplayDataExtension.ReadAll(response.DisplayDataCaches)];
}
