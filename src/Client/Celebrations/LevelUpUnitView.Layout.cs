namespace Qel.Client.App;

public sealed partial class LevelUpUnitView
{
    /// <summary>The new strength goes out from the card like a ring.</summary>
    private static readonly Clip _echo = new Clip(
        (pose, t) =>
        {
            pose.Scale(1 + 0.22f * Ease.Out(t));
            pose.Fade(0.6f * (1 - t));
        },
        0.9f).Delay(0.35f);

    private readonly Image _cardImage = MakePicture();
    private readonly Image _cardAddImage = MakePicture();
    private readonly RawImage _model = new() { Stretch = 0 };
    private readonly Image _stage = new() { Stretch = 0 };
    private readonly Label _lvCurrent = new() { Font = Fonts.Label };
    private readonly Label _lvNeed = new() { Font = Fonts.Tag };
    private readonly QelUIGauge _lvGauge = new(Art.GaugeGold) { Grow = 1 };
    private readonly Column _unitStatusRoot = new() { Back = Art.Paper, Padding = new Border(14, 12), Align = Align.Stretch };

    public LevelUpUnitView()
    {
        _cardAddImage.SceneObject.Add(new Animator { States = new() { Start = "Echo", ["Echo"] = _echo } });
        Hero.Add(_cardImage);
        Hero.Add(_cardAddImage);
        Hero.Add(new Panel { Anchor = Anchor.LowerRight, X = -10, Y = 72, Width = 200, Height = 200, Children = [new Image(Art.Slip) { Stretch = -9 }, _stage, _model] });
        Sheet.Add(new Row { Height = 34, Gap = 12, Align = Align.Center, Children = [_lvGauge, new Row { Align = Align.End, Children = [_lvCurrent, _lvNeed] }] });
        Sheet.Add(_unitStatusRoot);
    }

    private static Image MakePicture() => new() { Anchor = Anchor.MiddleCenter, X = -80, Y = 28, Width = 470, Height = 560, PreserveAspect = true, Enabled = false };
}
