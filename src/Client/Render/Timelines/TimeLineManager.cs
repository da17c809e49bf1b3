namespace Qel.Client.App;

/// <summary>The timelines of a screen by their places. None plays until the screen asks for it.</summary>
public sealed class TimeLineManager : QelBehaviour
{
    /// <summary>A skipped timeline still shows its last moments.</summary>
    private const double LastMoments = 0.2f;

    private readonly TimelinePlayer[] _playableSequence;

    public TimeLineManager(params TimelinePlayer[] players)
    {
        _playableSequence = players;
        foreach (var player in players)
        {
            player.PlaysWhenActivated = false;
            player.Stop();
        }
    }

    public TimelinePlayer? Get(int index) => index >= 0 && index < _playableSequence.Length ? _playableSequence[index] : null;

    /// <summary>Ends with the timeline.</summary>
    public IEnumerator Play(int i = 0)
    {
        if (Get(i) is not { } player)
            yield break;

        player.Play();
        yield return player.WaitForFinished();
    }

    /// <summary>
    /// The same from the start, where the player may jump ahead: first to so many seconds before the end, then to the last
    /// moments. There is one jump in a frame.
    /// </summary>
    public IEnumerator PlaySkippable(int i, Func<bool>? skip, float durationMinus = 0.2f)
    {
        if (Get(i) is not { } player)
            yield break;

        player.Time = 0;
        player.Play();
        var mayJump = true;
        foreach (var point in new[] { player.Duration - durationMinus, player.Duration - LastMoments })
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
        Get(i)?.Play();
    }

    public void AllStop()
    {
        foreach (var player in _playableSequence)
            player.Stop();
    }
}
