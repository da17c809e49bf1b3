/*
 * Builds the clock's face: a plate with two labels on the same spot, one for the regular time and
 * one for the overtime, and the clips that move them. Init starts the waiting clip and PlayNext
 * plays the queued ones, both by the names given here, so a renamed clip must be renamed there
 * too. The playing clip decides which label is seen.
 */
namespace Qel.Client.App;

public sealed partial class LimitTime
{
    private static readonly Font _digits = Fonts.Title with { Size = 36 };
    private static readonly Color _hurry = Color.Rgb(0xFFE14A);
    private static readonly Color _late = Color.Rgb(0xFF8A94);

    private readonly Label _time = Digits(Color.White);
    private readonly Label _overTime = Digits(_late);
    private readonly ClipPlayer _animation;

    public LimitTime()
    {
        (Anchor, Y) = (Anchor.UpperCenter, -6);
        (Width, Height) = (196, 66);
        Children = [new Image(Art.ClockPlate) { Stretch = 0 }, _time, _overTime];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Only(_time, Motions.Still) with { Name = "Battle_Time_Wait01" },
                Only(_time, Motions.Together(Motions.Hop(8, 0.4f), Shade(_hurry))) with { Name = "Battle_Time_Last10_In01" },
                Only(_time, Motions.Together(Motions.Pulse(0.09f, 0.5f), Shade(_hurry))) with { Name = "Battle_Time_Last10_Loop01" },
                Only(_overTime, Motions.Drop(30, 0.4f)) with { Name = "Battle_Time_OverTime_In01" },
                Only(_overTime, Motions.Pulse(0.05f, 1)) with { Name = "Battle_Time_OverTime_Loop01" },
            ],
        });
    }

    private static Label Digits(Color color) => new()
    {
        Font = _digits, Color = color, Alignment = Anchor.MiddleCenter, Y = 4, Width = 136, Height = 44,
    };

    /// <summary>
    /// Tints for as long as the clip runs, so the hurry colour has to be part of both Last10 clips,
    /// the lead-in and the loop.
    /// </summary>
    private static Clip Shade(Color color) => new((pose, _) => pose.Tint(color));

    /// <summary>One of the two clocks moves, and the other one is hidden.</summary>
    private Clip Only(Label shown, Clip clip)
    {
        // For an overtime clip shown is _overTime, so _time is the label that gets hidden.
        var hidden = shown == _time ? _overTime : _time;
        var motion = clip.On(shown).Motion;
        return clip with
        {
            Motion = (pose, progress) =>
            {
                // The clip's own motion runs first and the other label is scaled to zero after it,
                // in each pose, so both digits are never seen on top of each other.
                motion(pose, progress);
                pose[hidden].Scale(0);
            },
        };
    }
}
