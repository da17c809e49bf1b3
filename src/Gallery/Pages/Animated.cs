/*
 * Shows a button and a window that play through on their own again and again. Pressing imitates a
 * press, calls Open and waits for the window; Open starts Showing, which opens the window, counts
 * up and closes it. A real click also goes through Open, and _showing is the handle by which both
 * see whether a window is still running.
 */
using System.Collections;
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A button that opens a window, which counts and closes. It presses itself when nobody else does.</summary>
internal sealed class Animated : Element
{
    private static readonly Font _number = new(Typefaces.Heading, 48) { Outline = 5, OutlineColor = Color.Rgb(0x3A2154) };

    private readonly Animator _look;
    private readonly Animator _window;
    private readonly Label _points;
    private readonly ClipPlayer _hop;
    private RoutineHandle? _showing;

    public Animated()
    {
        (Width, Height) = (536, 300);
        var button = new Button(Open)
        {
            Width = 150, Height = 84, Anchor = Anchor.MiddleLeft, Back = Art.ButtonGold,
            With = [_look = new Animator { States = ButtonStates.Inviting }],
            Children = [new Image(Art.IconGift) { Width = 56, Height = 56, Y = 4 }],
        };
        button.StateChanged += Show;
        Children =
        [
            button,
            new Image(Art.Window)
            {
                Width = 340, Height = 280, Anchor = Anchor.MiddleRight,
                With = [_window = new Animator { States = PopupStates.Usual }],
                Children =
                [
                    new Image(Art.IconSmile) { Width = 110, Height = 110, Y = 42, With = [new ClipPlayer { Clips = [Motions.Swing()] }] },
                    _points = new Label
                    {
                        Font = _number, Width = 300, Y = -70, Alignment = Anchor.MiddleCenter,
                        With = [_hop = new ClipPlayer { Clips = [Motions.Hop()], PlaysWhenActivated = false }],
                    },
                ],
            },
        ];
    }

    protected override void OnStart() => StartRoutine(Pressing());

    /// <summary>
    /// Each state but Pressed plays the release, also those that don't follow a press.
    /// </summary>
    private void Show(ControlState state) =>
        _look.Play(state == ControlState.Pressed ? "Com_Btn_Hold" : "Com_Btn_TouchOut");

    private void Open()
    {
        // A click while the window is up is ignored, so two routines never drive the same label
        // and animator.
        if (_showing is null or { IsOver: true })
            _showing = StartRoutine(Showing());
    }

    private IEnumerator Pressing()
    {
        while (true)
        {
            yield return Wait.Seconds(0.6f);
            _look.Play("Com_Btn_Hold");
            yield return Wait.Seconds(0.15f);
            _look.Play("Com_Btn_TouchOut");
            Open();
            // Open has just set the handle or left a running one, so this waits for the window
            // whoever opened it.
            yield return _showing;
        }
    }

    private IEnumerator Showing()
    {
        // Set before opening, or the window would come up with the last total from the round
        // before.
        _points.Text = "0";
        _window.SetTrigger("Open");
        yield return new Tween<long>(0, 12345, 0.8f, points => _points.Text = $"{points:N0}") { Owner = this };
        // The tween has been waited for, so the label hops only when the final number stands.
        _hop.Play();
        yield return Wait.Seconds(1.2f);
        _window.SetTrigger("End");
        // The routine stays unfinished until the animator has reached its closing state, which
        // keeps Open from starting anew too early.
        yield return Wait.Until(() => _window.State == "End");
    }
}
