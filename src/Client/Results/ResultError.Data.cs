namespace Qel.Client.App;

/// <summary>Tells of a battle that didn't count, as the connection was bad.</summary>
public sealed partial class ResultError
{
    /// <param name="InvalidLoseByLag">This loss doesn't count.</param>
    /// <param name="InvalidLoseCount">How many of today didn't.</param>
    public sealed record Data(bool InvalidLoseByLag, long InvalidLoseCount)
    {
        /// <summary>How many may not count in a day.</summary>
        public long DailyBattleInvalidCount { get; } = MasterdataManager.Get<MstBattleHealthCheckRecord>(1)?.DailyBattleInvalidCount ?? 0;
    }
}
