namespace Qel.Client.App;

/// <summary>Shows how far the player has come in the tri-arena.</summary>
public sealed partial class ResultTriArena
{
    /// <summary>The day's run of wins before and after the battle.</summary>
    public sealed record Data(
        int Day, bool IsRetry, int OldWinStreak, int NewWinStreak, int OldHighScoreWinStreak, int NewHighScoreWinStreak)
    {
        public static Data Of(TriArenaUserData? src, TriArenaUserData? dst)
        {
            var day = src?.ChallangeDay ?? 0;
            var (before, after) = (RecordOf(src), RecordOf(dst));
            return new(
                day, src?.IsReChallange == true, before.WinStreak, after.WinStreak,
                before.HighScoreWinStreak, after.HighScoreWinStreak);

            TriArenaDailyRecord RecordOf(TriArenaUserData? user) =>
                user?.DailyRecordList?.FirstOrDefault(record => record.Day == day) ?? new();
        }
    }
}
