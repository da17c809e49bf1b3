/*
 * Plays one timeline of ten seconds that builds a tower of four storeys, and stops it at four
 * frames until the caller goes on. The constructor makes the parts and the timeline, Init loads
 * the emblems, and Play starts Build, which pauses the player at each stop. State is the
 * handshake: Build sets Pause and waits, while Next waits for Pause, sets Play and resumes. So a
 * full run takes four calls of Next, after which the tower slides away and IsEnd turns true.
 */
namespace Qel.Client.App;

/// <summary>The leagues as a tower that grows before the player: one storey after the other, with a halt at each.</summary>
public sealed class TutorialLeagueTower : QelElement
{
    private const float Wide = 210;
    private const float Storey = 104;
    private const float RoofHeight = 150;
    private const float Emblem = 112;
    private const double FramesPerSecond = 60;

    /// <summary>Seconds before a halt at which its storey comes.</summary>
    private const double Fall = 1.4;

    /// <summary>After the last halt all goes.</summary>
    private const double End = 10;

    /// <summary>
    /// Frames at 60 a second, one halt for each storey: 130 / 60 is about 2.17 seconds, and the
    /// last is about 9.17. Zip in Make pairs them with Ranks, so both need the same length and the
    /// same order from below.
    /// </summary>
    private static readonly int[] _stops = [130, 270, 410, 550];

    private readonly TimelinePlayer _playableDirector = new() { PlaysWhenActivated = false };
    private readonly Panel _stage;

    // From below.
    private readonly LeagueRank _leagueRankD = new("Emblem_LeagueRankD_Base", "Emblem_League01", Art.TowerStorey1);
    private readonly LeagueRank _leagueRankC = new("Emblem_LeagueRankC_Base", "Emblem_League05", Art.TowerStorey2);
    private readonly LeagueRank _leagueRankB = new("Emblem_LeagueRankB_Base", "Emblem_League09", Art.TowerStorey3);
    private readonly LeagueRank _leagueRankA = new("Emblem_LeagueRankA_Base", "Emblem_League13", Art.TowerStorey4);

    public TutorialLeagueTower()
    {
        Stretch = 0;
        var roof = new Image(Art.TowerRoof) { Anchor = Anchor.LowerCenter, Y = Ranks.Length * Storey, Width = Wide, Height = RoofHeight };
        for (var floor = 0; floor < Ranks.Length; floor++)
            Ranks[floor].Root.Y = floor * Storey;
        var back = new Image(Inks.Night with { A = 0.6f }) { Stretch = 0, IsTarget = true };
        var tower = new Panel
        {
            Anchor = Anchor.LowerCenter, X = 430, Y = 100, Width = Wide, Height = Ranks.Length * Storey + RoofHeight,
            Children = [.. Ranks.Select(rank => rank.Root), roof],
        };
        _stage = new Panel { Stretch = 0, IsShown = false, With = [_playableDirector], Children = [back, tower] };
        _playableDirector.Timeline = Make(back, tower, roof);
        Children = [_stage];
    }

    public enum AnimationState
    {
        None,
        Play,
        Pause,
        Stop,
    }

    public AnimationState State { get; private set; }

    public bool IsEnd => State == AnimationState.Stop;

    /// <summary>
    /// A new array each time, but the same four storeys, lowest first. The index sets both a
    /// storey's height and its halt.
    /// </summary>
    private LeagueRank[] Ranks => [_leagueRankD, _leagueRankC, _leagueRankB, _leagueRankA];

    /// <summary>Brings the emblems.</summary>
    public void Init() => Array.ForEach(Ranks, static rank => rank.Load());

    public void Play()
    {
        // On an inactive object nothing plays, and State stays as it was.
        if (SceneObject.IsActive)
            StartRoutine(Build());
    }

    /// <summary>Goes on to the next halt, as soon as this one is reached.</summary>
    public IEnumerator Next()
    {
        // Touches are blocked while a storey is still coming, and freed once the timeline runs on.
        Connecting.Instance.SetTouchBlock(true, this);
        yield return Wait.Until(() => State == AnimationState.Pause);
        // Build wakes by this. If only the player were resumed, Build would stay at its halt and
        // miss the next stops.
        State = AnimationState.Play;
        _playableDirector.Play();
        Connecting.Instance.SetTouchBlock(false, this);
    }

    /// <summary>Takes it away at once, wherever it is.</summary>
    public void Stop()
    {
        // This ends Build, and also a Next that runs on this element, which then can no longer
        // lift its touch block. Hence the call below.
        StopAllRoutines();
        _stage.IsShown = false;
        Connecting.Instance.SetTouchBlock(false, this);
    }

    private IEnumerator Build()
    {
        State = AnimationState.Play;
        _stage.IsShown = true;
        _playableDirector.Time = 0;
        _playableDirector.Play();
        foreach (var stop in _stops)
        {
            // At or past the stop, since an update seldom falls exactly on it.
            yield return Wait.Until(() => _playableDirector.Time >= stop / FramesPerSecond);
            _playableDirector.Pause();
            State = AnimationState.Pause;
            yield return Wait.Until(() => State == AnimationState.Play);
        }

        // The timeline lasts at least until End, so the slide from 9.5 to 9.9 seconds is over
        // before the stage is hidden.
        yield return Wait.Until(() => !_playableDirector.IsPlaying);
        _stage.IsShown = false;
        State = AnimationState.Stop;
    }

    /// <summary>
    /// Each storey starts 1.4 seconds before its halt, the first at about 2.17 - 1.4 = 0.77. The
    /// roof follows half a second after the top storey: 9.17 - 1.4 + 0.5 = 8.27. It is down at
    /// 8.77, before the last halt.
    /// </summary>
    private Timeline Make(Element back, Element tower, Element roof) => new()
    {
        LeastDuration = End,
        Tracks =
        [
            Change("Back", back, (0, Motions.FadeIn(0.3f)), (End - 0.4, Motions.FadeOut(0.3f))),
            Change("Tower", tower, (End - 0.5, Motions.SlideOut(0, -700, 0.4f))),
            .. _stops.Zip(Ranks).SelectMany((each, i) => Come($"Storey{i}", each.Second, each.First / FramesPerSecond - Fall)),
            Change("Roof", roof, (0, Motions.Hidden), (_stops[^1] / FramesPerSecond - Fall + 0.5, Motions.Drop(300, 0.5f))),
        ],
    };

    /// <summary>
    /// The emblem grows from 0.45 seconds after the start, when the drop of 0.5 is nearly over, and
    /// the effect runs from 0.6 to 1.2. All of it fits into the 1.4 seconds before the halt. Hidden
    /// at 0 keeps each part away until its own motion begins.
    /// </summary>
    private static Track[] Come(string name, LeagueRank rank, double start) =>
    [
        Change(name, rank.Root, (0, Motions.Hidden), (start, Motions.Drop(500, 0.5f))),
        Change(name + "Rank", rank.Rank, (0, Motions.Hidden), (start + 0.45, Motions.Grow(0.4f))),
        Change(name + "Base", rank.Base, (0, Motions.Hidden), (start + 0.45, Motions.Grow(0.4f))),
        Change(
            name + "Effect", rank.Effect, (0, Motions.Hidden),
            (start + 0.6, Motions.Together(Motions.Scale(1, 2.4f, 0.6f), Motions.FadeOut(0.6f)))),
        Tracks.Sound(name + "Sound", Audio.SeConstants.se_btl_emblem, start + 0.4),
    ];

    private static AnimationTrack Change(string name, Element part, params (double Start, Clip Motion)[] motions) =>
        new() { Name = name, Target = part, Clips = [.. motions.Select(each => new AnimationClip(each.Start, each.Motion))] };

    /// <summary>A storey: the lower part of the one on which players climb, and the emblem of its first league.</summary>
    private sealed class LeagueRank
    {
        private readonly string _baseSpriteName;
        private readonly string _rankSpriteName;

        public LeagueRank(string baseSpriteName, string rankSpriteName, Sprite storey)
        {
            (_baseSpriteName, _rankSpriteName) = (baseSpriteName, rankSpriteName);
            // Full width in the sprite's own proportions. The Crop around it cuts off what rises
            // above the storey's 104.
            var wall = new Image(storey) { Anchor = Anchor.LowerCenter, Width = Wide, Height = Wide * storey.Size.Y / storey.Size.X };
            Root = new Panel
            {
                Anchor = Anchor.LowerCenter, Width = Wide, Height = Storey,
                Children = [new Crop { Stretch = new Border(-20, 0), Children = [wall] }, Effect, Base, Rank],
            };
        }

        public Panel Root { get; }

        public Image Base { get; } = MakeEmblem();

        public Image Effect { get; } = MakeEmblem();

        public Image Rank { get; } = MakeEmblem();

        public void Load()
        {
            SpriteManager.GetSprite("2D/Emblem/" + _baseSpriteName, Base.Reveal);
            // The effect takes the same picture as the base, to enlarge it and fade it out over
            // the emblem.
            SpriteManager.GetSprite("2D/Emblem/" + _baseSpriteName, Effect.Reveal);
            SpriteManager.GetSprite("2D/Emblem/" + _rankSpriteName, Rank.Reveal);
        }

        private static Image MakeEmblem() => new() { Width = Emblem, Height = Emblem, Enabled = false };
    }
}
