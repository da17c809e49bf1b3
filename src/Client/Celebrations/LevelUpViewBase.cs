using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// Tells of a new level: it comes, waits for a tap and goes. Who is celebrated stands on the left, and on the right a sheet
/// says what has grown.
/// </summary>
public abstract class LevelUpViewBase : Element
{
    /// <summary>Lines that move in on their own.</summary>
    protected const int MostLines = 9;

    private const double Arrival = 2.6;
    private const double Departure = 0.6;

    /// <summary>From the middle of the screen.</summary>
    private const float HeroPlace = 320;

    /// <summary>A tap jumps to this before the end.</summary>
    private const double LastSeconds = 0.2;

    private readonly Celebration _block;
    private readonly TimelinePlayer _inDirector = new() { Name = "In", PlaysWhenActivated = false };
    private readonly TimelinePlayer _outDirector = new() { Name = "Out", PlaysWhenActivated = false };
    private readonly OvButton _skipButton;
    private readonly Image _tapToNext = new(Art.IconDown)
    {
        Anchor = Anchor.LowerCenter, Y = 14, Width = 52, Height = 52, IsShown = false,
        With = [new Animator { States = new() { Start = "Hop", ["Hop"] = Motions.Float(8, 0.9f) } }],
    };

    private readonly Label _lvBefore = new() { Font = Fonts.Display };
    private readonly Label _lvAfter = new() { Font = Fonts.Display with { Size = 84, Color = Inks.Gold } };
    private readonly PlainLabel _name = new()
    {
        X = -HeroPlace, Y = -304, Width = 560, Height = 56, Font = Fonts.Display with { Size = 42 },
        Fit = (22, 42), Alignment = Anchor.MiddleCenter,
    };
    private bool _skip;
    private bool _skipAll;

    protected LevelUpViewBase()
    {
        (Stretch, IsShown) = (0, false);
        var levels = new Row
        {
            Height = 92, Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children = [new Words("レベル") { Font = Fonts.Title }, _lvBefore, new Image(Art.IconNext) { Width = 40, Height = 40 }, _lvAfter],
        };
        Sheet = new Column
        {
            X = HeroPlace + 10, Y = -74, Width = 560, Height = 520, Pack = Align.Center, Align = Align.Stretch, Gap = 8,
            Children = [levels],
        };
        _block = new Celebration(Inks.Leaf, Words.Of("レベルアップ！"), Hero) { Place = new(-HeroPlace, -50) };
        _skipButton = new OvButton(OnSkipButton) { Stretch = 0, With = [new HitArea()] };
        Children = [_block, _name, Sheet, _skipButton, _tapToNext];
        foreach (var (director, timeline) in new[] { (_inDirector, MakeArrival()), (_outDirector, MakeDeparture()) })
        {
            director.SceneObject.SetParent(SceneObject);
            director.Timeline = timeline;
        }
    }

    /// <summary>Called at the first tap, and then forgotten.</summary>
    public List<Action> OnSkip { get; } = [];

    public TimelinePlayer InTimeline => _inDirector;

    public TimelinePlayer OutTimeline => _outDirector;

    /// <summary>Ends when the view has gone. The player's own level can't be hurried.</summary>
    public IEnumerator Play(bool isPlayer = false)
    {
        _skipAll = isPlayer;
        Init();
        _skipButton.SetEnable(true);
        Selection.Select(_skipButton.SceneObject);
        yield return Run(_inDirector, !isPlayer, () => Audio.Se.Play(Audio.SeConstants.se_tap));

        yield return Explain();
        _skip = false;
        _tapToNext.IsShown = true;
        if (!isPlayer && _skipAll)
            yield return Wait.Seconds((float)LastSeconds);
        yield return Wait.Until(() => _skip);

        _tapToNext.IsShown = false;
        _skipAll = isPlayer;
        yield return Run(_outDirector, !isPlayer, jumped: null, SetSaturation);
        SetSaturation(0);
    }

    /// <summary>Who sees it for the first time may need to know more.</summary>
    protected virtual IEnumerator Explain()
    {
        yield break;
    }

    public void OnSkipButton()
    {
        if (!_skipAll)
        {
            _skipAll = true;
            OnSkip.ForEach(skip => skip());
            OnSkip.Clear();
        }

        if (_skip)
            return;

        _skip = true;
        Audio.Se.Play(Audio.SeConstants.se_tap);
    }

    /// <summary>At 1 the backdrop is all there is; at 0 home has its colours again.</summary>
    public void SetSaturation(float saturation) => _block.Alpha = saturation;

    public virtual void Init()
    {
        IsShown = true;
        _skipButton.SetEnable(false);
    }

    protected void ShowLevel(string? name, int level) =>
        (_name.Text, _lvBefore.Text, _lvAfter.Text) = (name ?? "", Write(level - 1), Write(level));

    /// <summary>Has room for who has grown.</summary>
    protected Panel Hero { get; } = new() { Width = 460, Height = 460 };

    /// <summary>Begins with the levels; what has grown goes below them.</summary>
    protected Column Sheet { get; }

    /// <summary>Lets the lines come and go one after another.</summary>
    protected void BindLine(int index, Element line)
    {
        foreach (var director in (TimelinePlayer[])[_inDirector, _outDirector])
            director.BindObject(LineAt(index), line);
    }

    protected static string Write(long number) => number.ToString(CultureInfo.InvariantCulture);

    private static string LineAt(int index) => $"Status_{index}";

    private static AnimationTrack Move(string name, Element? part, params AnimationClip[] clips) =>
        new() { Name = name, Target = part, Clips = clips };

    /// <summary>Plays a timeline to its end, which the first tap brings nearer.</summary>
    private IEnumerator Run(TimelinePlayer director, bool canSkip, Action? jumped, Action<float>? showRest = null)
    {
        director.Play();
        while (director.Time < director.Duration)
        {
            if (canSkip && _skipAll && director.Time < director.Duration - LastSeconds)
            {
                director.Time = director.Duration - LastSeconds;
                canSkip = false;
                jumped?.Invoke();
            }

            showRest?.Invoke((float)((director.Duration - director.Time) / director.Duration));
            yield return null;
        }
    }

    private Timeline MakeArrival() => new()
    {
        LeastDuration = Arrival,
        Tracks =
        [
            Move("Backdrop", _block, new AnimationClip(0, Motions.FadeIn(0.15f))),
            Move("Name", _name, new AnimationClip(0, Motions.Hidden), new AnimationClip(0.3, Motions.Pop())),
            Move("Sheet", Sheet, new AnimationClip(0, Motions.SlideIn(x: 760, seconds: 0.35f).Delay(0.1f))),
            Move("Level", _lvAfter, new AnimationClip(0, Motions.Hidden), new AnimationClip(0.55, Motions.Grow(0.4f))),
            .. Enumerable.Range(0, MostLines)
                .Select(line => Move(
                    LineAt(line), null, new AnimationClip(0, Motions.Hidden),
                    new AnimationClip(0.4 + 0.06 * line, Motions.Pop()))),
        ],
    };

    private Timeline MakeDeparture() => new()
    {
        LeastDuration = Departure,
        Tracks =
        [
            .. Enumerable.Range(0, MostLines)
                .Select(line => Move(LineAt(line), null, new AnimationClip(0.02 * line, Motions.Vanish(0.15f)))),
            Move("Name", _name, new AnimationClip(0.15, Motions.Vanish(0.2f))),
            Move("Sheet", Sheet, new AnimationClip(0.15, Motions.SlideOut(x: 900, seconds: 0.3f))),
        ],
    };
}
