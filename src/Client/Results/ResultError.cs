/*
 * Lays out a notice, 760 by 300, that a battle doesn't count as a loss, with a line for the
 * allowance that is left today. Init fills that line and MakeTimeline yields the tracks that show
 * the element, move it and sound the signal. Shrinking starts at 4.1, so it has 0.15 left before
 * the activation clip ends at 4.25.
 */
namespace Qel.Client.App;

/// <summary>Tells of a battle that didn't count, as the connection was bad.</summary>
public sealed partial class ResultError : QelElement
{
    /// <summary>
    /// Init writes the day's allowance less the losses already let off: of 3 with 1 used, the
    /// message gets 2.
    /// </summary>
    private readonly Label _count = new() { Font = Fonts.Lead, Width = 620, Alignment = Anchor.MiddleCenter, Wraps = true };

    public ResultError()
    {
        (Width, Height) = (760, 300);
        Layout = new Column
        {
            Back = Art.WindowSystem, Padding = 40, Gap = 16, Pack = Align.Center, Align = Align.Center,
            Children =
            [
                new Image(Art.Caution) { Width = 74, Height = 74 },
                new Words("でんぱが わるかったので、\nこのバトルは 負けになりません。")
                {
                    Font = Fonts.Head, Width = 640, Alignment = Anchor.MiddleCenter, Wraps = true,
                },
                _count,
            ],
        };
    }

    /// <summary>How many may still go that way today.</summary>
    public void Init(Data data) =>
        _count.Text = Message.Get(MstMessageEnum.ResultErrorCount, data.DailyBattleInvalidCount - data.InvalidLoseCount);

    /// <summary>Comes and goes before the result.</summary>
    internal Timeline MakeTimeline() => new()
    {
        Name = "Error",
        Tracks =
        [
            new ActivationTrack { Target = this, Clips = [new() { Duration = 4.25 }] },
            new AnimationTrack { Target = this, Clips = [new AnimationClip(0, Motions.Pop()), new AnimationClip(4.1, Motions.Shrink())] },
            Tracks.Sound("", Audio.SeConstants.se_info_01),
        ],
    };
}
