using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>The player's own unit flashes across the whole screen when its draw begins.</summary>
public sealed class DrawCutInPanel : Element
{
    private const string Clip = "Battle_DrawCutIn_In01";
    private const float Stay = 0.55f;

    private readonly ClipPlayer _animation;

    public DrawCutInPanel(string unit, string imageName)
    {
        Stretch = 0;
        var stripe = new Image(Color.Rgb(0x2B1B52, 0.72f)) { Width = 1600, Height = 210, IsTarget = false };
        var edge = new Image(Color.Rgb(0xFFD64A)) { Width = 1600, Height = 226, IsTarget = false };
        var picture = new Image { Width = 420, Height = 420, X = -260, Y = 20, PreserveAspect = true, Enabled = false, IsTarget = false };
        var name = new Label(unit)
        {
            Font = new(Typefaces.Heading, 68) { Outline = 10, OutlineColor = Color.Rgb(0x3A2154) },
            Alignment = Anchor.MiddleLeft, Wraps = false, X = 230, Width = 560, Height = 100, IsTarget = false,
        };
        Children = [edge, stripe, picture, name];
        SpriteManager.GetCardWhole(imageName, MstCardTypeEnum.UNIT, picture.Reveal);
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(
                    Motions.SlideIn(x: 1300, seconds: 0.16f).On(edge), Motions.SlideIn(x: -1300, seconds: 0.16f).On(stripe),
                    Motions.SlideIn(x: -700, seconds: 0.24f).On(picture), Motions.SlideIn(x: 900, seconds: 0.26f).On(name))
                    .Then(Motions.FadeOut(0.2f).Delay(Stay)) with { Name = Clip },
            ],
        });
    }

    public void Play() => _animation.Play(Clip);

    /// <summary>The battle has jumped by so many seconds.</summary>
    public void Skip(float seconds)
    {
        if (_animation[Clip] is { IsPlaying: true } state)
            state.Time += seconds;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!_animation.IsPlaying)
            SceneObject.Destroy();
    }
}
