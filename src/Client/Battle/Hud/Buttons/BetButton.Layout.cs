/*
 * Builds the look of the bet button: a ticket for each side with a countdown between them. The
 * constructor wires the tickets to SendBetPlayer and SendBetEnemy and names the clips that the
 * betting logic later plays by string. SetActiveParts shows or hides the parts while the element
 * itself stays.
 */
namespace Qel.Client.App;

public sealed partial class BetButton
{
    private readonly Label _countText = new() { Font = Fonts.Title, Alignment = Anchor.MiddleCenter, Width = 80, Height = 60 };
    private readonly ClipPlayer _countAnimation;
    private readonly Panel _count;
    private readonly Side _player;
    private readonly Side _enemy;
    private readonly ClipPlayer _animation;

    public BetButton()
    {
        (Anchor, Y) = (Anchor.LowerCenter, 10);
        (Width, Height) = (350, 84);
        // These names are looked up by Play, so a renamed clip has to be renamed in the calls too.
        _countAnimation = Player(
            Motions.Pulse(0.06f, 1) with { Name = "Battle_BtnBet_Time_Loop01" },
            Motions.Vanish() with { Name = "Battle_BtnBet_Time_Out01" });
        _count = new Panel
        {
            Width = 78, Height = 78, With = [_countAnimation],
            Children = [new Image(Art.TimerFace) { Stretch = 0 }, _countText],
        };
        // Measured from the centres, a ticket begins at 94 - 54 = 40, just outside the countdown's
        // half width of 39.
        _player = new Side(ButtonLook.Sky, SendBetPlayer) { X = -94 };
        _enemy = new Side(ButtonLook.Berry, SendBetEnemy) { X = 94 };
        Children = [_player, _enemy, _count];
        _animation = SceneObject.Add(Player(Motions.SlideIn(y: -140, seconds: 0.35f)));
    }

    /// <summary>
    /// Nothing may start by itself, because showing the parts and playing a clip are separate
    /// steps.
    /// </summary>
    private static ClipPlayer Player(params Clip[] clips) => new() { PlaysWhenActivated = false, Clips = clips };

    private void SetActiveParts(bool value)
    {
        _count.IsShown = value;
        _player.IsShown = value;
        _enemy.IsShown = value;
    }

    /// <summary>A ticket for one side.</summary>
    private sealed class Side : QelElement
    {
        public Side(ButtonLook look, Action onClick)
        {
            (Width, Height) = (108, 68);
            Children = [new OvButton(Art.IconTicket, look, onClick) { Stretch = 0 }];
            // Each side has its own player, so the chosen ticket can hop while the other vanishes.
            Animation = SceneObject.Add(Player(
                Motions.Pulse(0.03f, 1.2f) with { Name = "Battle_BtnBet_Btn_OnLoop01" },
                Motions.Hop(18, 0.5f) with { Name = "Battle_BtnBet_Btn_Select01" },
                Motions.Vanish() with { Name = "Battle_BtnBet_Btn_Off01" }));
        }

        public ClipPlayer Animation { get; }
    }
}
