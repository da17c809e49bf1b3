namespace Qel.Client.App;

/// <summary>The timelines of one screen by their places. It plays them, and stages the player's way into a higher league.</summary>
public sealed class TimeLineManager : Component
{
    /// <summary>The place of the way into a higher league.</summary>
    private const int RankUp = 3;

    /// <summary>No skip goes further than this before the end.</summary>
    private const double LastSeconds = 0.2;

    public required IReadOnlyList<TimelinePlayer> PlayableSequence { get; init; }

    public TimelinePlayer? Get(int index) => PlayableSequence.ElementAtOrDefault(index);

    /// <summary>Ends with the timeline, which has to stay at its end.</summary>
    public IEnumerator Play(int i = 0)
    {
        var player = Get(i);
        if (!player.IsAlive())
            yield break;

        player.Play();
        yield return player.WaitForFinished();
    }

    /// <summary>Plays from the start; the player may jump to two moments before the end, one in each frame.</summary>
    public IEnumerator PlaySkippable(int i, Func<bool>? skip, float durationMinus = 0.2f)
    {
        var player = Get(i);
        if (!player.IsAlive())
            yield break;

        player.Time = 0;
        player.Play();
        var mayJump = true;
        foreach (var point in new[] { player.Duration - durationMinus, player.Duration - LastSeconds })
        {
            while (player.Time < point)
            {
                if (skip?.Invoke() == true && mayJump)
                {
                    (player.Time, mayJump) = (point, false);
                    break;
                }

                yield return null;
                mayJump = true;
            }
        }

        yield return player.WaitForFinished();
    }

    public void PlayAsync(int i = 0, bool stopAll = true)
    {
        if (stopAll)
            AllStop();
        Get(i).IfAlive()?.Play();
    }

    public void AllStop()
    {
        foreach (var player in PlayableSequence)
            player.Stop();
    }

    public void StopSpecialPerformance() => Get(RankUp).IfAlive()?.Stop();

    /// <summary>Celebrates a league that the player has just reached.</summary>
    public IEnumerator PlaySpecialPerformance(long leagueID, long rankPoint)
    {
        var director = Get(RankUp);
        if (!director.IsAlive())
            yield break;

        director.Stop();
        PerformanceRankUp? rankUp = null;
        yield return SpecialPerformanceManager.ShowRankUp(leagueID, rankPoint, made => rankUp = made);
        if (!rankUp.IsAlive())
            yield break;

        rankUp.Director = director;
        rankUp.MajorRankUp = DataManager.Instance.RankIsFirstReach
            && DataManager.GetMstLeagueRecord(leagueID)?.StadiumId != DataManager.GetMstLeagueRecord(leagueID - 1)?.StadiumId;
        RankUpTimeline.Bind(director, rankUp);
        director.Play();
        Audio.Se.Play(Audio.SeConstants.se_stagerank_up);
        Audio.Voice.Play(Audio.VoiceConstants.voice_legueup);
        yield return WaitForEnd(director, rankUp);
    }

    protected override void OnCreated()
    {
        foreach (var player in PlayableSequence)
        {
            player.PlaysWhenActivated = false;
            player.Stop();
        }
    }

    /// <summary>The timeline switches the performance on, and off again when it is over.</summary>
    private static IEnumerator WaitForEnd(TimelinePlayer director, PerformanceRankUp rankUp)
    {
        var wasActive = false;
        while (rankUp.IsAlive())
        {
            yield return null;
            if (!rankUp.IsAlive() || director.Time == 0)
                continue;

            var isActive = rankUp.SceneObject.IsSelfActive;
            if (wasActive && !isActive)
                rankUp.DestroyAll();
            wasActive = isActive;
        }
    }
}
