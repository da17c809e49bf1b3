namespace Qel.Client.App;

/// <summary>What the prologue's open page shows for a while.</summary>
/// <param name="Picture">Comes out over the one that was there.</param>
/// <param name="Text">Is written below it.</param>
/// <param name="TurnSeconds">The page before turns over; 0 for a picture on the same page.</param>
/// <param name="DrawSeconds">How long it takes to draw it.</param>
/// <param name="RestSeconds">And to look at it.</param>
public sealed record Sheet(string Picture, string Text, float TurnSeconds, float DrawSeconds, float RestSeconds = 0)
{
    public bool IsColored => Picture.EndsWith("_Color", StringComparison.Ordinal);

    public float Seconds => TurnSeconds + DrawSeconds + RestSeconds;
}
