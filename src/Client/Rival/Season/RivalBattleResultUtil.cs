using ServerState = Qel.Shared.Constants.BattleDef.WinState;

namespace Qel.Client.App;

/// <summary>How the player's battles have gone, day by day.</summary>
public sealed class RivalBattleResultUtil
{
    private const int None = -1;

    private readonly List<DayResult> _dayResults = [];

    public enum WinState
    {
        /// <summary>Not fought yet.</summary>
        None,
        Win,
        Draw,
        Lose,
    }

    /// <summary>A season without battles.</summary>
    public void FillDummyResult()
    {
        _dayResults.Clear();
        _dayResults.AddRange(Enumerable.Range(0, RivalManager.SeasonDayCount).Select(_ => new DayResult()));
    }

    /// <summary>What doesn't fit into five days with three battles each is left out.</summary>
    public void SetResultFromServer(IReadOnlyList<RivalLeagueBattleRecord>? records)
    {
        FillDummyResult();
        foreach (var record in (records ?? []).Where(record => record.DayIdx is >= 1 and <= RivalManager.SeasonDayCount))
        {
            var day = _dayResults[record.DayIdx - 1];
            (day.Score, day.HighScore) = (record.SumScore, record.HighScore);
            var battles = record.SumScoreDetail ?? [];
            foreach (var battle in battles.Where(battle => battle.BattleIdx is >= 1 and <= RivalManager.DayBattleCount))
                day.WinStates[battle.BattleIdx - 1] = Convert(battle.WinStatus);
        }
    }

    /// <summary>Counted from 1.</summary>
    public DayResult GetDayResultByDayIndex(int day) => GetDayResultByArrayIndex(Math.Max(day - 1, 0));

    public DayResult GetDayResultByArrayIndex(int index) => _dayResults[index];

    private static WinState Convert(ServerState state) => state switch
    {
        ServerState.Win => WinState.Win,
        ServerState.Draw => WinState.Draw,
        ServerState.Lose => WinState.Lose,
        _ => WinState.None,
    };

    public sealed class DayResult
    {
        /// <summary>Of all battles of the day; -1 for none.</summary>
        public long Score { get; set; } = None;

        /// <inheritdoc cref="Score"/>
        public long HighScore { get; set; } = None;

        public List<WinState> WinStates { get; } = [.. new WinState[RivalManager.DayBattleCount]];

        /// <summary>How many battles have been fought.</summary>
        public int CountOfWinState => WinStates.Count(state => state != WinState.None);

        public int CountOfWin => WinStates.Count(state => state == WinState.Win);

        /// <summary>Counted from 1.</summary>
        public WinState GetWinStateByBattleIndex(int battle) => GetWinStateByArrayIndex(Math.Max(battle - 1, 0));

        public WinState GetWinStateByArrayIndex(int index) => WinStates[index];
    }
}
