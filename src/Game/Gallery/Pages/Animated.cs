using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A button that nobody needs to press and the window that it opens and closes.</summary>
internal sealed class Animated : Element
{
    private readonly Animator _button;
    private readonly Animator _window;

    public Animated()
    {
        (Width, Height) = (536, 300);
        Children =
        [
            new Image(Art.ButtonGold)
            {
                Width = 150, Height = 84, Anchor = Anchor.MiddleLeft,
                With = [_button = new Animator { States = ButtonStates.Usual }],
                Children = [new Image(Art.IconGift) { Width = 56, Height = 56, Y = 4 }],
            },
            new Image(Art.Window)
            {
                Width = 340, Height = 280, Anchor = Anchor.MiddleRight,
                With = [_window = new Animator { States = PopupStates.Usual }],
                Children =
                [
                    new Image(Art.IconSmile) { Width = 110, Height = 110, With = [new ClipPlayer { Clips = [Motions.Swing()] }] },
                ],
            },
        ];
    }

    protected override void OnStart() => StartRoutine(Pressing());

    private System.Collections.IEnumerator Pressing()
    {
        while (true)
        {
            yield return Wait.Seconds(0.5f);
            _button.Play("Com_Btn_Hold");
            yield return Wait.Seconds(0.2f);
            _button.Play("Com_Btn_TouchOut");
            _window.SetTrigger("Open");
            yield return Wait.Seconds(1.4f);
            _window.SetTrigger("End");
            yield return Wait.Until(() => _window.State == "End");
        }
    }
}
