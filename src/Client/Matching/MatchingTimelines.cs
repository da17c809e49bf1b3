namespace Qel.Client.App;

/// <summary>
/// How the matching screen comes, shows who is against whom, and goes. All modes have the same timelines; the names of the
/// tracks tell what a mode binds to them.
/// </summary>
internal static class MatchingTimelines
{
    private const float Far = 760;

    /// <summary>The backdrop's halves, by name.</summary>
    public const string Left = "Left";
    public const string Right = "Right";

    /// <summary>What stands around the players.</summary>
    public const string Above = "Above";
    public const string Below = "Below";

    /// <summary>
    /// Comes in from the side with the page that was left, and lets the players in.
    /// The way back isn't seen before it can be touched.
    /// </summary>
    private static readonly Clip _close = Motions.Together(
        Motions.SlideIn(-2 * Far, seconds: 0.3f).On(Left), Motions.SlideIn(2 * Far, seconds: 0.3f).On(Right),
        Motions.SlideIn(y: 260, seconds: 0.3f).Delay(0.25f).On(Above),
        Motions.SlideIn(y: -260, seconds: 0.3f).Delay(HomeMatcihngManager.MaxTouchBlockTime).On(Below));

    private static readonly Clip _open = Motions.Together(
        Motions.SlideOut(-2 * Far, seconds: 0.3f).Delay(0.15f).On(Left), Motions.SlideOut(2 * Far, seconds: 0.3f).Delay(0.15f).On(Right),
        Motions.SlideOut(y: 260, seconds: 0.2f).On(Above), Motions.SlideOut(y: -260, seconds: 0.2f).On(Below));

    /// <summary>A mode's timelines in the order of <see cref="HomeMatcihngManager.MatchTimeLineType"/>.</summary>
    /// <param name="screen">What the screen shows, behind and around the players.</param>
    /// <param name="random">Lets the maps take turns.</param>
    /// <param name="decision">The object whose timeline lifts the chosen map out.</param>
    public static TimeLineManager Make(Element screen, TimelinePlayer? random = null, SceneObject? decision = null)
    {
        TimelinePlayer[] own = [.. TimelinesOf(screen, decision).Select(Play)];
        var set = new TimeLineManager { PlayableSequence = [own[0], own[1], own[2], random.IsAlive() ? random : own[3], own[4]] };
        foreach (var player in own)
            set.SceneObject.Add(player);
        return set;
    }

    private static Track[][] TimelinesOf(Element screen, SceneObject? decision) =>
    [
        [
            Move("Screen", 0, _close, screen),
            Move("PlayerInfo", 0.12, Motions.SlideIn(-Far, seconds: 0.35f)),
            Move("EnemyInfo", 0.12, Motions.SlideIn(Far, seconds: 0.35f)),
            Move("VS", 0, Motions.Grow(0.3f).Delay(0.4f)), Move("VS_Eff", 0, Motions.Grow(0.4f).Delay(0.5f)),
            Hand("HomeOut", 0.6),
        ],
        [
            Move("EnemyInfo_Animator", 0, Motions.Drop(40, 0.4f)), Move("VS_Animator", 0.1, Motions.Pop(0.35f)),
            Decide(decision), Hand("HomeOff", 0.1),
        ],
        [
            Move("PlayerInfo", 0, Motions.SlideOut(-Far, seconds: 0.25f)), Move("EnemyInfo", 0, Motions.SlideOut(Far, seconds: 0.25f)),
            Move("VS", 0, Motions.Vanish(0.15f)), Move("VS_Eff", 0, Motions.Vanish(0.15f)),
            Move("Screen", 0, _open, screen),
            Hand("HomeIn", 0.6),
        ],
        [],
        [],
    ];

    private static TimelinePlayer Play(Track[] tracks) => new() { PlaysWhenActivated = false, Timeline = new() { Tracks = tracks } };

    private static AnimationTrack Move(string name, double start, Clip motion, Element? target = null) => new()
    {
        Name = name, Target = target, Clips = [new AnimationClip(0, motion.Delay((float)start))],
    };

    /// <summary>Plays a timeline of the page below; the page says which.</summary>
    private static ControlTrack Hand(string name, double duration) => new()
    {
        Name = name, Clips = [new ControlClip { Name = name, Duration = duration, IsSwitching = false }],
    };

    private static ControlTrack Decide(SceneObject? source) => new()
    {
        Name = "Map", Clips = [new ControlClip { Name = "Map", Duration = 2.6, IsSwitching = false, Source = source }],
    };
}
