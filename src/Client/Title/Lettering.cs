/*
 * Draws three letters and a line, and moves them with an animator whose states are built here.
 * Everything is hidden in "Wait"; "In" and "Out" each play once and pass on to "Loop" by
 * themselves. Others drive it by triggers: InitSequence sends both for the makers' sign, and
 * BookTable sends them for the title.
 */
namespace Qel.Client.App;

/// <summary>
/// The game's name, which is its makers' sign too.
/// Its letters fall into their places on "Begin", hop together on "End" and stay.
/// </summary>
public sealed class Lettering : Element
{
    private const float Pause = 5;
    private const float Step = 0.12f;

    private readonly Image[] _letters =
    [
        new(BookArt.LetterZ) { X = -188, Y = 28 }, new(BookArt.LetterU) { X = 0, Y = 12 }, new(BookArt.LetterV) { X = 174, Y = 16 },
    ];

    private readonly Image _line = new(BookArt.LetterLine) { X = 30, Y = -121 };

    public Lettering()
    {
        (Width, Height) = (600, 330);
        Children = [_line, .. _letters];
        foreach (var part in _letters.Append(_line))
            part.SetNativeSize();

        Animator = SceneObject.Add(new Animator { States = MakeStates() });
    }

    public Animator Animator { get; }

    /// <summary>
    /// "End" leads on only from "In" and "Loop", so "Begin" has to come first; in "Wait" it has no
    /// transition to follow.
    /// </summary>
    private AnimatorStates MakeStates() => new()
    {
        Start = "Wait",
        ["Wait"] = Motions.Together([.. _letters.Append(_line).Select(part => Motions.Hidden.On(part))]),
        ["In"] = Motions.Together([
            .. _letters.Select((letter, i) => Fall.Delay(0.16f * i).On(letter)),
            Motions.Grow(0.35f).Delay(0.75f).On(_line),
        ]),
        ["Loop"] = Motions.Together([.. _letters.Select((letter, i) => Wave(i).On(letter))]),
        ["Out"] = Motions.Together([.. _letters.Select((letter, i) => Motions.Hop(26, 0.4f).Delay(0.07f * i).On(letter))]),
        Transitions =
        [
            Transition.On("Begin", null, "In"), Transition.On("End", "In", "Out"), Transition.On("End", "Loop", "Out"),
            Transition.After("In", "Loop"), Transition.After("Out", "Loop"),
        ],
    };

    /// <summary>Out of nowhere onto the book.</summary>
    private static Clip Fall { get; } = new(
        (pose, t) =>
        {
            // A swing that starts on landing, at t = 0.45, and dies out by 1. At t = 0.5875 the
            // sine is 1 and land about 0.41, so the letter is some 1.09 wide and 0.91 high.
            var land = MathF.Sin(Ease.Within(t, 0.45f, 1) * MathF.Tau) * (1 - t);
            pose.Move(y: 70 * (1 - Ease.In(Ease.Within(t, 0, 0.45f))));
            // Scale 0 at the very start hides a letter; right after that it is half as large again
            // and shrinks as it falls.
            pose.Scale(
                t == 0 ? 0 : 1 + 0.5f * (1 - Ease.Within(t, 0, 0.45f)) + 0.22f * land,
                t == 0 ? 0 : 1 + 0.5f * (1 - Ease.Within(t, 0, 0.45f)) - 0.22f * land);
        },
        0.55f);

    /// <summary>Now and then they hop one after another.</summary>
    private static Clip Wave(int index)
    {
        // Waiting before and after adds up to 5.36 seconds for each index (5.24 + 0.12 for the
        // last), so the loops have one length and the letters keep their order however long they
        // run.
        var before = Motions.Still with { Length = Pause + Step * index };
        // The 3 is the number of letters; with more of them it has to grow too, or a later wait
        // would become negative.
        var after = Motions.Still with { Length = Step * (3 - index) };
        return before.Then(Motions.Hop(14, 0.4f)).Then(after) with { Wrap = WrapMode.Loop };
    }
}
