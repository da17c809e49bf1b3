/*
 * Builds the arrow's parts and the clips that move them. The root has no size: it sits at the
 * start of the way and is turned so that its y axis leads to the end, and the parts are placed or
 * stretched along that axis. The state machine plays the clips by name, so a name changed here
 * must change there too.
 */
namespace Qel.Client.App;

public sealed partial class BattleTutorialArrow
{
    private const float Thickness = 46;

    /// <summary>
    /// The pivot at the lower edge keeps the start in place while Pull raises the height.
    /// </summary>
    private readonly Panel _trArrow = new()
    {
        Width = Thickness, Height = 0, Rect = { Pivot = new(0.5f, 0) },
        Children = [new Image(Art.GuideTrail) { Kind = ImageKind.Sliced, Stretch = 0 }],
    };
    /// <summary>
    /// LayOut gives this one the length of the whole way, while _trArrow covers only the part
    /// pulled so far.
    /// </summary>
    private readonly Image _trEffArrow = new(Art.GuideTrail)
    {
        Width = Thickness, Height = 0, Rect = { Pivot = new(0.5f, 0) },
        Kind = ImageKind.Sliced, Alpha = 0.75f,
    };
    private readonly Panel _trCircle = new() { Width = 84, Height = 84, Children = [new Image(Art.GuideRing) { Stretch = 0 }] };
    /// <summary>
    /// The pivot puts a point near the image's top at the panel's origin, which Pull moves along
    /// the way. LayOut turns the panel against the root, so the hand stays upright.
    /// </summary>
    private readonly Panel _trHand =
        new() { Width = 0, Height = 0, Children = [new Image(Art.GuideHand) { Rect = { Pivot = new(0.32f, 0.94f) } }] };
    private readonly Animator _anim;

    public BattleTutorialArrow()
    {
        (Width, Height) = (0, 0);
        Children = [_trEffArrow, _trArrow, _trCircle, _trHand];
        // The states' waits must outlast the fades: slideRing_loop02 takes 0.4 of 0.45 seconds,
        // slideRing_out 0.3 of the 0.4 before the object is destroyed.
        _anim = SceneObject.Add(new Animator
        {
            States = new AnimatorStates
            {
                Start = "hold_in",
                ["hold_in"] = Motions.Together(Quiet, Motions.Grow(0.2f).On(_trCircle), Motions.Pop().On(_trHand)),
                ["hold_loop"] = Motions.Together(Calling, Press.On(_trHand), Motions.Pulse(0.14f, 0.8f).On(_trCircle)),
                ["slideRing_loop01"] = Motions.Pulse(0.08f, 0.5f).On(_trCircle),
                ["slideRing_loop02"] = Motions.Together(Motions.FadeOut(0.4f).On(_trArrow), Motions.FadeOut(0.4f).On(_trHand)),
                ["slideRing_ok01"] = Motions.Together(
                    Motions.Pulse(0.2f, 0.4f).On(_trCircle), Tinted(_trCircle, Inks.Leaf), Tinted(_trArrow, Inks.Leaf)),
                ["slideRing_out"] = Motions.FadeOut(0.3f),
            },
        });
    }

    /// <summary>Nothing leads anywhere yet.</summary>
    private Clip Quiet => new((pose, _) => pose[_trEffArrow].Fade(0));

    /// <summary>The whole way shows before the first touch, so the player knows where he'll carry it.</summary>
    private Clip Calling => new((pose, t) => pose[_trEffArrow].Fade(0.8f + 0.2f * MathF.Cos(t * MathF.Tau)), 1.6f) { Wrap = WrapMode.Loop };

    /// <summary>The finger goes down and stays for a moment.</summary>
    private static Clip Press =>
        new((pose, t) => pose.Move(10 * (1 - Ease.Hop(t)), -14 * (1 - Ease.Hop(t))), 0.8f) { Wrap = WrapMode.Loop };

    /// <summary>
    /// Colours the first child, so the part must be a panel holding its image, as _trArrow and
    /// _trCircle are.
    /// </summary>
    private static Clip Tinted(Element part, Color color) => new((pose, _) => pose[part.SceneObject.Children[0]].Tint(color));
}
