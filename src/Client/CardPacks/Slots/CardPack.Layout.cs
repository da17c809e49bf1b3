/*
 * Builds the look of one pack slot and the animation states that the rest of the class switches
 * between. The constructor lays a label for the empty slot beneath a button that carries the box,
 * the time row and the open sign, then gives _animBase one state for each situation. The parts all
 * exist from the start and a state hides those that don't belong to it, so the other methods only
 * have to play a state by its constant.
 */
namespace Qel.Client.App;

public sealed partial class CardPack
{
    private const string Empty = "idleState01";
    private const string Waiting = "idleState02";
    private const string Counting = "idleState03";
    private const string Ready = "idleState04";
    private const string Arriving = "get01";

    private readonly Animator _animBase = new();
    private readonly OvButton _button;
    /// <summary>
    /// SetBox disables it for each new pack and hands its Reveal to the icon request, so the former
    /// box isn't shown meanwhile.
    /// </summary>
    private readonly Image _treasureImage = new() { Width = 82, Height = 82, Y = 14, PreserveAspect = true, Enabled = false };
    private readonly Image _effect = new(Art.Rays) { Width = 110, Height = 110, Y = 6, Color = Inks.Gold with { A = 0.6f } };
    private readonly Image _choiceIcon = new(Art.IconDeck) { Anchor = Anchor.UpperRight, X = -4, Y = 2, Width = 40, Height = 40 };
    private readonly Image _clock = new(Art.IconClock) { Width = 26, Height = 26 };
    private readonly Label _timeNum = new() { Font = Fonts.Strong };
    private readonly Label _timeUnit = new() { Font = Fonts.Caption };

    /// <param name="index">From the left.</param>
    public CardPack(int index)
    {
        (Index, Width, Height) = (index, 114, 112);
        var box = new Panel { Stretch = 0, Children = [_treasureImage, _choiceIcon] };
        var time = new Row
        {
            Anchor = Anchor.LowerCenter, Y = -1, Width = 104, Height = 34, Back = Art.Slip,
            Padding = new Border(6, 2, 6, 4), Gap = 4, Pack = Align.Center, Align = Align.Center,
            Children = [_clock, _timeNum, _timeUnit],
        };
        var open = new OpenSign { Anchor = Anchor.LowerCenter, Y = -5 };
        var empty = new Words("空き")
        {
            Anchor = Anchor.LowerCenter, Y = 6, Width = 104, Height = 30,
            Font = Fonts.Tag, Alpha = 0.6f, Alignment = Anchor.MiddleCenter,
        };
        var pack = new Panel { Stretch = 0, Children = [_effect, box, time, open] };
        _button = new OvButton(OnPush)
        {
            Stretch = 0, Se = OvButton.SeType.Tap,
            With = [new HitArea(), new Animator { States = ButtonStates.Usual }],
            Children = [pack],
        };
        With = [_animBase];
        Children = [empty, _button];

        var (noLight, noOpen, noTime, noEmpty) =
            (Motions.Hidden.On(_effect), Motions.Hidden.On(open), Motions.Hidden.On(time), Motions.Hidden.On(empty));
        // Neighbours don't move in step.
        var calm = 2.4f + index % 2 * 0.5f;
        // Empty hides the whole pack and leaves the label; the other states hide the label.
        // Waiting and Counting show the time, while Ready swaps it for the open sign and the
        // turning rays. In Arriving the time grows after a delay of 0.6, the same number that the
        // box takes to drop. With calm, index 2 gets 2.4 and index 3 gets 2.4 + 1 * 0.5 = 2.9.
        _animBase.States = new()
        {
            Start = Empty,
            [Empty] = Motions.Hidden.On(pack),
            [Waiting] = Motions.Together(noEmpty, noLight, noOpen),
            [Counting] = Motions.Together(noEmpty, noLight, noOpen, Motions.Swing(3, calm).On(box), Motions.Swing(8, 1).On(_clock)),
            [Ready] = Motions.Together(
                noEmpty, noTime, Motions.Spin(9).On(_effect),
                Motions.Invite(12, calm).On(box), Motions.Pulse(0.04f).On(open)),
            [Arriving] = Motions.Together(noEmpty, noLight, noOpen, Motions.Drop(260, 0.6f).On(box), Motions.Grow().Delay(0.6f).On(time)),
        };
    }

    /// <summary>
    /// The colour is part of the font, so each label gets its own font back in the new colour.
    /// </summary>
    private void ChangeTextColor(Color color) => (_timeNum.Font, _timeUnit.Font) = (_timeNum.Font.In(color), _timeUnit.Font.In(color));
}
