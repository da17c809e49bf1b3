/*
 * Repeats a small show without input: a button is pressed, a window opens, points count up, and
 * the window closes. The constructor builds the tree and keeps the two animators and the label in
 * fields, through which the endless routine begun in OnStart drives them.
 */
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A button that nobody needs to press and the window that it opens and closes.</summary>
internal sealed class Animated : Element
{
    private static readonly Font _number = new(Typefaces.Heading, 48) { Outline = 5, OutlineColor = Color.Rgb(0x3A2154) };

    private readonly Animator _button;
    private readonly Animator _window;
    private readonly Label _points;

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
                    new Image(Art.IconSmile) { Width = 110, Height = 110, Y = 42, With = [new ClipPlayer { Clips = [Motions.Swing()] }] },
                    _points = new Label { Font = _number, Width = 300, Y = -70, Alignment = Anchor.MiddleCenter, With = [new ClipPlayer { Clips = [Motions.Hop()], PlaysWhenActivated = false }] },
                ],
            },
        ];
    }

    protected override void OnStart() => StartRoutine(Pressing());

    private System.Collections.IEnumerator Pressing()
    {
        // A round waits 0.5, 0.2, 0.8 and 0.8 seconds, so it takes 2.3 seconds and the time until
        // the window has reached its end.
        while (true)
        {
            yield return Wait.Seconds(0.5f);
            _button.Play("Com_Btn_Hold");
            yield return Wait.Seconds(0.2f);
            _button.Play("Com_Btn_TouchOut");
            _window.SetTrigger("Open");
            // The routine rests here until the count is through, so the hop below begins with the
            // full number. That clip doesn't play by itself, as PlaysWhenActivated is off.
            yield return new Tween<long>(0, 12345, 0.8f, points => _points.Text = $"{points:N0}");
            _points.SceneObject.Get<ClipPlayer>()!.Play();
            yield return Wait.Seconds(0.8f);
            _window.SetTrigger("End");
            // Keeps the next round from starting while the window is in another state. The next
            // Open follows 0.7 seconds later at the earliest.
            yield return Wait.Until(() => _window.State == "End");
        }
    }
}
