/*
 * Builds the fixed parts of the unit's view: the stage, the echoes and the model go into the
 * base's Hero, the gauge and the box for status rows into its Sheet. The card's picture, numbers,
 * rows and model come later, from LoadUnit.
 */
namespace Qel.Client.App;

public sealed partial class LevelUpUnitView
{
    /// <summary>The new strength goes out from the figure in rings.</summary>
    private static readonly Clip _echo = new(
        (pose, t) =>
        {
            // Grows from 0.9 to 1.4 times the size while the opacity falls from 0.6 to 0, so a
            // ring has faded out when its clip ends.
            pose.Scale(0.9f + 0.5f * Ease.Out(t));
            pose.Fade(0.6f * (1 - t));
        },
        0.8f);

    private readonly Image _cardImage = MakeEcho(0.4f);
    /// <summary>
    /// Starts 0.25 seconds after the first echo, which lasts 0.8, so the two rings overlap.
    /// </summary>
    private readonly Image _cardAddImage = MakeEcho(0.65f);
    private readonly RawImage _model = new() { Stretch = 0 };
    private readonly Label _lvCurrent = new() { Font = Fonts.Label };
    private readonly Label _lvNeed = new() { Font = Fonts.Tag };
    private readonly Image _stage = new(Art.Podium) { Y = -178, Width = 400, Height = 130 };
    private readonly QelUIGauge _lvGauge = new(Art.GaugeGold) { Grow = 1 };
    private readonly Column _unitStatusRoot = new() { Back = Art.Paper, Padding = new Border(14, 12), Align = Align.Stretch };

    public LevelUpUnitView()
    {
        Hero.Add(_stage);
        Hero.Add(_cardImage);
        Hero.Add(_cardAddImage);
        Hero.Add(_model);
        Sheet.Add(new Row
        {
            Height = 34, Gap = 8, Align = Align.Center,
            Children = [_lvGauge, new Row { Align = Align.End, Children = [_lvCurrent, _lvNeed] }],
        });
        Sheet.Add(_unitStatusRoot);
    }

    private static Image MakeEcho(float delay) => new()
    {
        Stretch = 0, PreserveAspect = true, Enabled = false,
        With = [new ClipPlayer { Clips = [(Motions.Hidden with { Length = delay }).Then(_echo)] }],
    };
}
