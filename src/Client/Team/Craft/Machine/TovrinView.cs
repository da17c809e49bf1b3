/*
 * Shows Tovrin and moves him. Show sizes him for a level, sets Tall and the places of mouth, spout
 * and snores, and asks for one picture for each mood, which may come later. Now picks the picture,
 * the snores and the looping motion of a mood; Chew and Work play a single motion in place of that
 * loop. Show has to run before Tall or the places mean anything.
 */
namespace Qel.Client.App;

/// <summary>Tovrin in his machine. He opens his mouth for cards, chews them, and sleeps when he is full.</summary>
public sealed class TovrinView : Element
{
    private const string Chewing = "Chew";
    private const string Working = "Work";

    /// <summary>Each level makes him larger; the first is so large beside the last.</summary>
    private const float Smallest = 0.68f;

    /// <summary>How high each level reaches, as a part of its picture.</summary>
    private static readonly float[] _heights = [0.79f, 0.77f, 0.8f, 0.77f, 0.87f, 0.91f, 0.88f, 0.8f, 0.87f, 0.96f];

    /// <summary>
    /// In each clip t runs from 0 to 1. The factor 1 - t brings Chew and Work back to rest at their
    /// end. Work then goes to Full, while Chew stays there until something else is played.
    /// </summary>
    private static readonly AnimatorStates _states = new()
    {
        Start = nameof(Mood.Calm),
        [nameof(Mood.Calm)] = Breathe(0.012f, 2.4f),
        [nameof(Mood.Hungry)] = Motions.Together(Breathe(0.025f, 0.9f), Motions.Swing(1.6f, 0.9f)),
        [nameof(Mood.Full)] = Breathe(0.03f, 3.6f),
        [Chewing] = new((pose, t) => Squash(pose, 0.13f * MathF.Sin(t * 3 * MathF.Tau) * (1 - t)), 0.42f),
        [Working] = new((pose, t) => pose.Turn(z: 2.2f * (1 - t) * MathF.Sin(t * 70)), 0.9f),
        Transitions = [Transition.After(Working, nameof(Mood.Full))],
    };

    private readonly Image _picture = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly Animator _animator = new() { States = _states };
    private readonly Sprite?[] _moods = new Sprite?[3];
    private readonly Label[] _snores = [.. Enumerable.Range(0, 3)
        .Select(i => new Label("z") { Font = Fonts.Title with { Size = 26 + 8 * i }, With = [new ClipPlayer { Clips = [Snore(i)] }] })];
    private readonly Panel _snoring;
    private Mood _mood = Mood.Calm;

    public TovrinView()
    {
        Rect.Pivot = new(0.5f, 0);
        _snoring = new() { Anchor = Anchor.LowerCenter, Width = 10, Height = 10, IsShown = false, Children = _snores };
        var body = new Panel { Stretch = 0, With = [_animator], Children = [_picture] };
        body.Rect.Pivot = new(0.5f, 0);
        Children = [body, Mouth, Spout, _snoring];
    }

    /// <summary>In the order of his pictures.</summary>
    public enum Mood
    {
        Calm,
        Hungry,
        Full,
    }

    public Panel Mouth { get; } = new() { Anchor = Anchor.LowerCenter, Width = 10, Height = 10 };

    /// <summary>Where the ink comes out.</summary>
    public Panel Spout { get; } = new() { Anchor = Anchor.LowerCenter, Width = 10, Height = 10 };

    public Mood Now
    {
        get => _mood;
        set
        {
            _mood = value;
            _snoring.IsShown = value == Mood.Full;
            // A picture that isn't there yet leaves the old one up; the callback in Show puts it
            // in place when it comes.
            _picture.Sprite = _moods[(int)value] ?? _picture.Sprite;
            _animator.Play($"{value}");
        }
    }

    /// <summary>How high he stands, with all that he wears.</summary>
    public float Tall { get; private set; }

    public void Show(int level)
    {
        // Where Height is 350, level 1 gives 350 * 0.68 = 238 and level 10 the full 350.
        var size = Height * (Smallest + (1 - Smallest) * (level - 1) / 9f);
        // Levels outside the table take its first or last height.
        Tall = size * _heights[Math.Clamp(level, 1, _heights.Length) - 1];
        Mouth.Rect.AnchoredPosition = new(size * 0.03f, size * 0.42f);
        Spout.Rect.AnchoredPosition = new(size * 0.33f, size * 0.13f);
        _snoring.Rect.AnchoredPosition = new(size * 0.2f, size * 0.62f);
        for (var i = 0; i < _moods.Length; i++)
        {
            // Each callback needs its own copy, as the loop's i has moved on when a late picture
            // comes.
            var mood = i;
            SpriteManager.GetCraftCat($"TeamCtaftCat{level:00}_{mood + 1:00}", picture =>
            {
                _moods[mood] = picture;
                if ((int)_mood == mood)
                    _picture.Reveal(picture);
            });
        }
    }

    /// <summary>A card is in his mouth.</summary>
    public void Chew() => _animator.Play(Chewing, 0);

    /// <summary>The machine makes ink of it.</summary>
    public void Work()
    {
        // Comes first, because setting Now plays the Full motion, which would otherwise replace
        // Working at once.
        Now = Mood.Full;
        _animator.Play(Working, 0);
    }

    private static Clip Breathe(float by, float seconds) =>
        new((pose, t) => Squash(pose, by * MathF.Sin(t * MathF.Tau)), seconds) { Wrap = WrapMode.Loop };

    /// <summary>
    /// A by of 0.1 makes him 1.1 times as high and 0.93 times as wide; a negative one does the
    /// reverse.
    /// </summary>
    private static void Squash(Pose pose, float by) => pose.Scale(1 - by * 0.7f, 1 + by);

    private static Clip Snore(int place) => new(
        (pose, t) =>
        {
            // Keeps the three snores a third of the way apart: at t = 0.5 they stand at 0.5, 0.83
            // and 0.17.
            var part = (t + place / 3f) % 1;
            pose.Move(30 * part + 9 * MathF.Sin(part * 9), 92 * part);
            pose.Fade(Ease.Hop(part));
            pose.Scale(0.5f + 0.6f * part);
        },
        3.2f)
    { Wrap = WrapMode.Loop };
}
