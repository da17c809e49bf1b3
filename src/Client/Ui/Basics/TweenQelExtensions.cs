namespace Qel.Client.App;

/// <summary>Waits for tweens. One that is missing or gone is over.</summary>
public static class TweenQelExtensions
{
    public static CustomWait WaitForCompletionQel(this Tween? tween) => Wait.Until(() => tween is null or { IsOver: true });

    public static CustomWait WaitForKillQel(this Tween? tween) => Wait.Until(() => tween is null or { IsKilled: true });

    /// <summary>When the skip function says so, the value jumps to its end and the wait is over.</summary>
    public static CustomWait WaitForCompletionQelSkippable<T>(this Tween<T>? tween, T endValue, Func<bool>? skip) =>
        Wait.Until(() =>
        {
            if (tween is null or { IsOver: true })
                return true;
            if (skip is null || !skip())
                return false;

            tween.ChangeValues(endValue, endValue, 0);
            return true;
        });
}
