/*
 * Turns what a player does into input events and runs one frame for each of them, so a test can
 * look at the effect right after the call. A click thus takes two frames and a drag of five steps
 * seven.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

/// <summary>Plays like a player: presses what it sees, drags and types.</summary>
internal static class Hand
{
    public static void Click(Element target, PointerButton button = PointerButton.Left)
    {
        Press(target, button);
        // Looks for the place again, as the frame of the press may have moved the target.
        Release(PlaceOf(target), button);
    }

    public static void ClickAt(Vector2 place)
    {
        PressAt(place);
        Release(place);
    }

    public static void Press(Element target, PointerButton button = PointerButton.Left) => PressAt(PlaceOf(target), button);

    public static void PressAt(Vector2 place, PointerButton button = PointerButton.Left) =>
        Do(new InputEvent(InputKind.PointerDown) { Position = place, Button = button });

    public static void Release(Vector2 place, PointerButton button = PointerButton.Left) =>
        Do(new InputEvent(InputKind.PointerUp) { Position = place, Button = button });

    public static void MoveTo(Vector2 place) => Do(new InputEvent(InputKind.PointerMove) { Position = place });

    public static void Drag(Element target, Vector2 way, int steps = 5)
    {
        Press(target);
        var start = PlaceOf(target);
        // The last move ends exactly at start + way, where the button is then released. A way of
        // 100 in 5 steps goes 20, 40, 60, 80, 100.
        for (var i = 1; i <= steps; i++)
            MoveTo(start + way * i / steps);
        Release(start + way);
    }

    public static void Turn(Element target, float notches) => TurnAt(PlaceOf(target), notches);

    public static void TurnAt(Vector2 place, float notches) =>
        Do(new InputEvent(InputKind.Wheel) { Position = place, Amount = notches });

    public static void Type(string text) => Do(new InputEvent(InputKind.Text) { Text = text });

    /// <summary>
    /// Only the key going down is fed; no release follows.
    /// </summary>
    public static void Press(Key key, bool shift = false, bool control = false) =>
        Do(new InputEvent(InputKind.KeyDown) { Key = key, HasShift = shift, HasControl = control });

    /// <summary>
    /// Takes the middle of the target in the world as its place on the screen, without asking a
    /// camera.
    /// </summary>
    public static Vector2 PlaceOf(Element target)
    {
        var place = target.Rect.ToWorld(new Vector3(target.Rect.Area.Center, 0));
        return new Vector2(place.X, place.Y);
    }

    private static void Do(InputEvent happened)
    {
        // Fed before the step, so that this very frame handles it.
        Input.Feed(happened);
        GameLoop.Step();
    }
}
