/*
 * Builds a card's object tree and its clips. Three nested objects keep the movements apart: the
 * card itself carries the deal clip, the icon parent is scaled to zero to hide the card, and the
 * icon data inside it carries holding, hopping and turning over. The icon clips are started by
 * name, so a clip and its caller have to share the same constant.
 */
namespace Qel.Client.App;

public sealed partial class CardBase
{
    private const string HoldUp = "Battle_UnitFrame_Icon_HoldUp01";
    private const string HoldDown = "Battle_UnitFrame_Icon_HoldDown01";
    private const string Charge = "Battle_UnitFrame_Icon_Charge01";
    private const string UnknownWait = "Battle_UnitFrame_Icon_UnknownWait01";
    private const string UnknownChange = "Battle_UnitFrame_Icon_UnknownChange01";

    /// <summary>How far a chosen card stands out.</summary>
    private const float Raise = 22;

    private readonly Panel _iconParent = new() { Name = "Icon", Stretch = 0 };
    private readonly IconDataManager _icondata = new();
    private readonly ClipPlayer _iconAnimation;
    private readonly ClipPlayer _animation;
    /// <summary>
    /// Written by Hold whenever it sets a pose and read by Hop, so that a hop begins from the
    /// height at which the card rests.
    /// </summary>
    private bool _isRaised;

    /// <summary>A dealt card comes from so far to the right.</summary>
    public CardBase(float dealWay = 0)
    {
        (Width, Height) = (CardUI.CardWidth, CardUI.CardHeight);
        SceneObject.Add<HitArea>();
        Children = [_iconParent];
        // DealClip reads this player's first state, so the deal clip has to stay first.
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(Motions.SlideIn(dealWay, seconds: 0.3f), Motions.Scale(0.72f, 1, 0.3f))
                    with { Name = "Battle_UnitFrame_Deal01" },
            ],
        });
        _iconAnimation = _icondata.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                new Clip((pose, t) => Hold(pose, Ease.Out(t)), 0.1f) { Name = HoldUp },
                new Clip((pose, t) => Hold(pose, 1 - Ease.Out(t)), 0.12f) { Name = HoldDown },
                new Clip((pose, t) => Hop(pose, Ease.Hop(t)), 0.3f) { Name = Charge },
                Motions.Run(_ => _icondata.SetActiveUnknown(true), 0.1f) with { Name = UnknownWait },
                Motions.Together(Motions.Run(_ => _icondata.SetActiveUnknown(false), 0.1f), Motions.Pop(0.3f))
                    with { Name = UnknownChange },
            ],
        });
        _iconParent.Add(_icondata);
        // Nothing is missing at first, in line with _lastTime starting at 1.
        _icondata.SetUseTime(0);
    }

    private void Hold(Pose pose, float part)
    {
        // The way down ends at part 0, which also clears the flag.
        _isRaised = part > 0;
        pose.Move(y: Raise * part);
        pose.Scale(1 + 0.1f * part);
    }

    private void Hop(Pose pose, float up)
    {
        // At the top a resting card stands at 10 and scale 1.05, a raised one at 10 + 22 = 32 and
        // 1.05 * 1.1 = 1.155.
        pose.Move(y: 10 * up + (_isRaised ? Raise : 0));
        pose.Scale((1 + 0.05f * up) * (_isRaised ? 1.1f : 1));
    }
}
