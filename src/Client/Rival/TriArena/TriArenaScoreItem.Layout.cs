/*
 * Builds the item for one win in either of two shapes: a small star for Score_S, or else a slip
 * with a treasure box, a crown and a number. Both shapes fill _dispItemRoot with one element for
 * each display and give the animator its named states. The states are bound to elements made here,
 * so those must exist before the states are built.
 */
namespace Qel.Client.App;

public sealed partial class TriArenaScoreItem
{
    /// <summary>How high the light over a win stands.</summary>
    private const float Beam = 340;

    private const float Wide = 96;
    private const float Tall = 126;

    private readonly ScoreItemType _scoreType;
    private readonly Animator _scoreAnim = new();
    private readonly Image _treasureBox = new() { Y = 10, Width = 84, Height = 78, PreserveAspect = true, Enabled = false };
    private readonly Image _iconEmblem = new(Art.IconCrown) { Y = 12, Width = 76, Height = 76 };
    private readonly Label _battleNo = new()
    {
        Anchor = Anchor.LowerCenter, Y = 8, Width = 60, Height = 34,
        Font = Fonts.Head, Alignment = Anchor.MiddleCenter,
    };

    /// <summary>One for each display; only one of them shows.</summary>
    private readonly Element[] _dispItemRoot;

    public TriArenaScoreItem(ScoreItemType scoreType)
    {
        (_scoreType, With) = (scoreType, [_scoreAnim]);
        if (scoreType == ScoreItemType.Score_S)
        {
            (Width, Height) = (36, 36);
            // Indexed by DispState_S, as with Win below, so the order must follow that enum.
            _dispItemRoot =
            [
                new Image(Art.IconStarEmpty) { Stretch = 0 },
                new Image(Art.IconStarEmpty) { Stretch = 0, Alpha = 0.6f },
                new Image(Art.IconStarEmpty) { Stretch = 4, Alpha = 0.3f },
                new Image(Art.IconStar) { Stretch = -3 },
            ];
            Children = _dispItemRoot;
            _scoreAnim.States = SmallStates(_dispItemRoot[(int)DispState_S.Win]);
            // Treasure box, crown and number exist for a small item too, but are never added to
            // it.
            return;
        }

        (Width, Height) = (Wide, Tall);
        // The light is a child of the won display, and so goes with it when another display is
        // chosen.
        var won = new Panel { Stretch = 0 };
        var light = new Image(Art.SpotLight) { Anchor = Anchor.LowerCenter, Y = 10, Width = 132, Height = Beam, Color = Inks.Gold };
        var next = new Image(Art.Shine) { Stretch = -3 };
        won.Add(light);
        won.Add(new Image(Art.SlipChosen) { Stretch = 0 });
        _dispItemRoot =
        [
            new Image(Art.Hollow) { Stretch = 0 },
            new Panel { Stretch = 0, Children = [next, new Image(Art.Slip) { Stretch = 0 }] },
            won,
        ];
        Children = [.. _dispItemRoot, _treasureBox, _iconEmblem, _battleNo];
        // Only Score_M shows the beam. It is built for the other large types as well, because
        // LargeStates needs an element to animate.
        light.IsShown = scoreType == ScoreItemType.Score_M;
        _scoreAnim.States = LargeStates(light, next);
    }

    /// <summary>
    /// Getting a win plays once on the filled star and then passes to the win loop by itself, which
    /// holds still.
    /// </summary>
    private static AnimatorStates SmallStates(Element star) => new()
    {
        Start = RestAnimName, [RestAnimName] = Motions.Still, [SmallScoreWinLoopName] = Motions.Still,
        [SmallScoreGetAnimName] = Motions.Scale(3.2f, 1, 0.35f).On(star),
        Transitions = [Transition.After(SmallScoreGetAnimName, SmallScoreWinLoopName)],
    };

    /// <summary>The light of a win falls from above, and its crown with it.</summary>
    private AnimatorStates LargeStates(Element light, Element next) => new()
    {
        Start = RestAnimName, [RestAnimName] = Motions.Still, [EffectEndAnimName] = Motions.Still,
        [NextAnimName] = Motions.Together(Motions.Pulse(0.05f, 1.4f).On(next), Motions.Invite(10, 2.8f).On(_treasureBox)),
        [EffectStartAnimName] = Motions.Together(Motions.FadeIn(0.5f).On(light), Motions.Drop(260, 0.7f).On(_iconEmblem)),
        Transitions = [Transition.After(EffectStartAnimName, EffectEndAnimName)],
    };
}
