namespace Qel.Simulation;

/// <summary>
/// Time in cycles. A countdown loses one cycle at a time and is over below half a cycle, so rounding never shifts an
/// event.
/// </summary>
internal static class Cycles
{
    public const float Seconds = GlobalConstants.LOGIC_INTERVAL_TIME;

    private const float Half = Seconds / 2;

    public static int Of(float seconds) => (int)(seconds / Seconds + 0.5f);

    /// <summary>Takes one cycle off a running countdown; true when that ends it.</summary>
    public static bool Ends(ref float left)
    {
        if (left <= 0)
            return false;

        left -= Seconds;
        if (left >= Half)
            return false;
        left = 0;
        return true;
    }

    /// <summary>Whether a time that counts up has reached a moment.</summary>
    public static bool Reached(float elapsed, float moment) => elapsed > moment - Half;
}
