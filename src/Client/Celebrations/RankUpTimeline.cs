namespace Qel.Client.App;

/// <summary>
/// How a league is celebrated, second by second. Taps jump to the moments that <see cref="PerformanceRankUp"/> knows: all has
/// been told, the congratulation begins, it ends, and all goes.
/// </summary>
public static class RankUpTimeline
{
    private const double Congratulation = 7.15;
    private const double Leaves = 11.65;
    private const double End = 12;

    /// <summary>The congratulation, by its name in the performance.</summary>
    internal const string Balloon = "Congratulation";

    /// <summary>A player for the place of this timeline on a page.</summary>
    public static TimelinePlayer Create() => new() { Name = "RankUp", PlaysWhenActivated = false, Timeline = Make() };

    /// <summary>Chooses the variant, and what is told of the new league.</summary>
    internal static void Bind(TimelinePlayer director, PerformanceRankUp rankUp)
    {
        var body = rankUp.SceneObject.FindBelow("null_TRS")!; // it has one
        var (played, left) = rankUp.MajorRankUp ? ("Animation_3_1", "Animation_3") : ("Animation_3", "Animation_3_1");
        director.BindObject("Activation_1", rankUp.SceneObject);
        director.BindObject("Animation_Sky", rankUp.Sky);
        director.BindObject(played, body);
        director.SetMute(played, false);
        director.SetMute(left, true);
        foreach (var (name, child, hasRisen) in new[]
        {
            ("PlayerLv", "01_PlayerLv", rankUp.PlayerLevelMaxArrow),
            ("CardLv", "02_CardLv", rankUp.CardLevelMaxArrow),
            ("DrawUnit", "03_DrawUnit", rankUp.DrawUnitNumArrow),
        })
        {
            director.SetMute("Audio_" + name, !hasRisen);
            if (hasRisen && rankUp.SceneObject.FindBelow(child) is var row && row.IsAlive())
                director.BindObject("Animation_" + name, row);
        }

        if (rankUp.GetNullStar() is var star && star.IsAlive())
        {
            director.BindObject("Activation_StarEffect", star);
            director.BindObject("Animation_StarEffect", star);
        }

        director.BindObject("Activation_Tap", rankUp.gameObjectTap);
    }

    private static Timeline Make() => new()
    {
        LeastDuration = End + 0.1,
        Tracks =
        [
            Tracks.Show("Activation_1", null, 0, End),
            Tracks.Show("Activation_Tap", null, 0, End),
            Tracks.Move("Animation_Sky", null, Leaves, Motions.FadeOut(0.3f)),
            new AnimationTrack
            {
                Name = "Animation_3",
                Clips = [new AnimationClip(0, Alone(Motions.Grow(0.4f))), new AnimationClip(Leaves, Alone(Motions.Shrink(0.25f)))],
            },
            new AnimationTrack
            {
                Name = "Animation_3_1",
                Clips =
                [
                    new AnimationClip(0, Alone(Motions.Drop(420, 0.6f))),
                    new AnimationClip(Congratulation, Motions.Grow(0.4f).On(Balloon)),
                    new AnimationClip(Leaves, Motions.Shrink(0.25f)),
                ],
            },
            .. Risen("PlayerLv", 3), .. Risen("CardLv", 3.6), .. Risen("DrawUnit", 4.2),
            Tracks.Show("Activation_StarEffect", null, 2.2, End),
            new AnimationTrack
            {
                Name = "Animation_StarEffect",
                Clips = [new AnimationClip(0, Motions.Hidden), new AnimationClip(2.2, Motions.Grow(0.4f))],
            },
            Tracks.Sound("Audio_Congratulation_Voice", Audio.VoiceConstants.voice_congratulation, Congratulation),
        ],
    };

    /// <summary>Without the congratulation.</summary>
    private static Clip Alone(Clip clip) => Motions.Together(clip, Motions.Hidden.On(Balloon));

    /// <summary>A limit that is higher now hops, with a sound, and stays below the points.</summary>
    private static Track[] Risen(string name, double start) =>
    [
        Tracks.Move("Animation_" + name, null, start, Motions.Hop(12, 0.45f)),
        Tracks.Sound("Audio_" + name, Audio.SeConstants.se_btl_emblem, start),
    ];
}
