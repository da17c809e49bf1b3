/*
 * Gives the game random input through Input.Feed, as if somebody held the mouse. Play is meant to
 * run once a frame and does nothing until the time in _next; then it tries one action, by order of
 * precedence: the lesson's arrow, a button outside the normal mode, a line from a star, a card.
 * Gestures that last several frames go on as routines of the owner, while Play returns at once.
 * Every throw of the dice shifts the later ones, so a changed order of calls changes what a seed
 * plays.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Plays a battle by mouse: it places cards more or less sensibly, changes its mind, and draws with stars.</summary>
/// <param name="owner">Moves the mouse from frame to frame.</param>
/// <param name="dice">Decides everything.</param>
internal sealed class RandomHand(Component owner, Random dice)
{
    private const float Thought = 0.6f;

    private double _next;

    /// <summary>Doesn't care for what a lesson shows, and never draws.</summary>
    public bool IsWilful { get; set; }

    /// <summary>Which way the enemy lies.</summary>
    private static float Forward => GameManager.GetTeamDirection(GameManager.Instance.MyTeam).Z;

    /// <summary>Once a frame.</summary>
    public void Play()
    {
        if (Time.Now < _next)
            return;

        // The pause lies between 0.3 and 0.9 s. It is set before acting, so a turn in which
        // nothing could be done costs a pause too, and the longer gestures add their second to it.
        _next = Time.Now + Thought * (0.5 + dice.NextDouble());
        if (FollowArrow())
            _next += 1;
        else if (GameManager.Instance.GameMode != BtlLogicEnum.GAME_MODE.Normal)
            PressButton();
        else if (IsWilful || !DrawFromStar())
            PlaceCard();
    }

    public static void Press(Key key)
    {
        Input.Feed(new InputEvent(InputKind.KeyDown) { Key = key });
        Input.Feed(new InputEvent(InputKind.KeyUp) { Key = key });
    }

    /// <summary>
    /// Both events are fed within one call, with no frame between them, unlike a drag.
    /// </summary>
    public static void Tap(Vector2 place)
    {
        Feed(InputKind.PointerDown, place);
        Feed(InputKind.PointerUp, place);
    }

    /// <summary>Does what a lesson shows; false where it shows nothing.</summary>
    private bool FollowArrow()
    {
        if (IsWilful || Components.Find<BattleTutorialArrow>() is not { } arrow || !arrow.IsStateTouch())
            return false;

        // Both ends are taken once, here; an arrow that moves afterwards doesn't bend the drag.
        var (from, to) = (OnScreen(arrow.Transform.Position), OnScreen(arrow.Tip));
        Feed(InputKind.PointerDown, from);
        owner.StartRoutine(Moving(from, to, isChangingMind: false));
        return true;
    }

    /// <summary>Spectators bet, show stamps, change speed and camera. Only the way out is left alone.</summary>
    private void PressButton()
    {
        var buttons = BattleUiManager.Instance.Canvases.SelectMany(canvas => canvas.SceneObject.GetAllBelow<OvButton>())
            .Where(button => button != ButtonManager.Instance.DefaultButton.CloseButton).ToArray();
        if (buttons.Length > 0)
            buttons[dice.Next(buttons.Length)].Click();
    }

    private void PlaceCard()
    {
        var player = GameManager.Instance.MyPlayerType;
        var cards = BattleLogicManager.Instance.GetCards(player);
        if (cards.Count == 0)
            return;

        // A card without a master record passes the test of its cost, for a comparison with null
        // is false. One that is too dear is given up seven times in eight.
        var choice = dice.Next(4);
        // Now and then it tries a card that it can't pay.
        if (cards[choice].MstCardRecord?.Cost > PlayerManager.Instance.GetMp(player) && dice.Next(8) > 0)
            return;

        var from = OnScreen(PlayerManager.Instance.GetCardPosition(player, choice));
        // The goal lies on the ground, from -12 to 12 across and from 6 behind the middle to 3
        // beyond it, seen toward the enemy. It needs the field's camera, while the card's place
        // needs that of the interface.
        var to = GameCamera.Instance.Camera.WorldToScreen(new(dice.Next(-12, 13), 0, dice.Next(-6, 4) * Forward));
        if (dice.Next(3) == 0)
            TapTwice(from, new(to.X, to.Y));
        else
            Drag(from, new(to.X, to.Y));
    }

    /// <summary>Draws a bowed line toward the enemy from a star that has charged; false when there is none.</summary>
    private bool DrawFromStar()
    {
        // Where no unit fits this gives null. The check below asks IsAlive, since a destroyed
        // object isn't null.
        var star = GameManager.Instance.UnitList.OfType<UnitDrawBase>().FirstOrDefault(
            unit => unit.Playertype == GameManager.Instance.MyPlayerType && unit.IsStateToDraw() && unit.DrawCtrl.IsAlive()
                && unit.DrawCtrl.IsDrawGaugeOk() && !unit.DrawCtrl.IsEmptyDrawCount());
        if (!star.IsAlive())
            return false;

        var way = new Vector3(dice.Next(-3, 4), 0, dice.Next(2, 7) * Forward);
        // The bow stands at right angles to the way and has 0.3 of its length: a way of (2, 0, 4)
        // gives (1.2, 0, -0.6).
        owner.StartRoutine(Drawing(star.Transform.Position + new Vector3(0, 0.3f, 0), way, new(way.Z * 0.3f, 0, -way.X * 0.3f)));
        _next += 1;
        return true;
    }

    private static System.Collections.IEnumerator Drawing(Vector3 from, Vector3 way, Vector3 bow)
    {
        const int Steps = 20;
        Feed(InputKind.PointerDown, OnField(from));
        for (var step = 1; step <= Steps; step++)
        {
            yield return null;
            // The sine lets the bow grow and vanish again: at step 10 the part is 0.5 and the bow
            // is full, at step 20 it is gone and the pointer is at the end of the way.
            var part = step / (float)Steps;
            Feed(InputKind.PointerMove, OnField(from + way * part + bow * MathF.Sin(part * MathF.PI)));
        }

        yield return null;
        Feed(InputKind.PointerUp, OnField(from + way));
    }

    private static Vector2 OnField(Vector3 place)
    {
        var screen = GameCamera.Instance.Camera.WorldToScreen(place);
        return new(screen.X, screen.Y);
    }

    private static Vector2 OnScreen(Vector3 place)
    {
        var screen = BattleUiManager.Instance.GetCamera().WorldToScreen(place);
        return new(screen.X, screen.Y);
    }

    private static void TapTwice(Vector2 card, Vector2 place)
    {
        Tap(card);
        Tap(place);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Feed(InputKind.PointerDown, from);
        // One drag in ten ends where it began, so the card is carried to the field and back.
        owner.StartRoutine(Moving(from, to, isChangingMind: dice.Next(10) == 0));
    }

    private static System.Collections.IEnumerator Moving(Vector2 from, Vector2 to, bool isChangingMind)
    {
        const int Steps = 6;
        for (var step = 1; step <= Steps; step++)
        {
            // Waiting before the first move gives the press a frame of its own.
            yield return null;
            Feed(InputKind.PointerMove, Vector2.Lerp(from, to, step / (float)Steps));
        }

        yield return null;
        Feed(InputKind.PointerUp, isChangingMind ? from : to);
    }

    private static void Feed(InputKind kind, Vector2 place) => Input.Feed(new InputEvent(kind) { Position = place });
}
