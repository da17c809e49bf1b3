/*
 * Shows points row by row and counts their total up or down within MaxTime. Init sets the values
 * and has to come first; then Play runs the count with its ticking, or Skip goes straight to the
 * end.
 */
namespace Qel.Client.App;

/// <summary>Rows of points, whose total counts up from nothing.</summary>
internal sealed class PointAnimation(ResultPoint[] points, ResultPoint totalPoint, Animator? totalPointAnimator = null)
{
    private const float MaxTime = 1;

    private readonly CountSound _sound = new();
    private long[] _addPoints = [];

    /// <summary>A row without points shows a bar.</summary>
    public void Init(params long[] addPoints)
    {
        _addPoints = addPoints;
        ShowRows();
        totalPoint.Init();
        // Replaces the dashes from Init with "0".
        totalPoint.Num = 0;
    }

    public IEnumerator Play()
    {
        var sum = _addPoints.Sum();
        // Also when gains and losses cancel out, as 5 and -5: the total stays at 0, without sound
        // or hop.
        if (sum == 0)
            yield break;

        _sound.Play();
        for (var time = 0f; time < MaxTime;)
        {
            time = Math.Min(time + Time.Delta, MaxTime);
            // Halfway to 30 it shows 15; as time is capped at MaxTime, the last step doesn't
            // overshoot.
            totalPoint.Num = (long)(time / MaxTime * sum);
            yield return null;
        }

        if (totalPointAnimator.IsAlive())
            totalPointAnimator.Play(sum > 0 ? "up01" : "down01");
        _sound.Stop();
    }

    public void Skip()
    {
        ShowRows();
        totalPoint.Num = _addPoints.Sum();
        _sound.Stop();
    }

    private void ShowRows()
    {
        // Rows beyond the values given stay as they are.
        foreach (var (row, value) in points.Zip(_addPoints))
        {
            row.Init();
            if (value == 0)
                row.SetBar();
            else
                row.Num = value;
        }
    }
}
