namespace Qel.Client.App;

/// <summary>How cards leave the desk.</summary>
internal static class DeskMotions
{
    /// <summary>Of one card, from its place into the mouth.</summary>
    public const float Flight = 0.42f;

    /// <summary>From one card to the next.</summary>
    public const float Between = 0.24f;

    public static AnimatorStates Make(IReadOnlyList<TeamCraftCardIcon> places, Component mouth) => new()
    {
        Start = "State01",
        ["State01"] = Motions.Still,
        ["State02"] = Motions.Still,
        ["State03"] = Motions.Still,
        ["State02To03"] = Motions.Together([.. places.Select((place, i) => Throw(mouth, i * Between).On(place.Card))]),
    };

    /// <summary>Up in a bow, turning, and then it is gone.</summary>
    private static Clip Throw(Component mouth, float start) => new(
        (pose, t) =>
        {
            var part = Ease.Within(t * (start + Flight), start, start + Flight);
            var way = pose.WayTo(mouth);
            pose.Move(way.X * part, way.Y * part + 130 * Ease.Hop(part));
            pose.Turn(z: 400 * part);
            pose.Scale(part >= 1 ? 0 : 1 - 0.55f * Ease.In(part));
        },
        start + Flight);
}
