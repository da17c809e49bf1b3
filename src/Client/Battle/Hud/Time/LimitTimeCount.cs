/*
 * Counts the last ten seconds down in large digits. One clip of ten seconds covers the whole
 * count, and Count works out digit, colour, size and fade from the clip's progress. Play jumps to
 * the place in the clip that belongs to a second and starts the routine; Stop or the routine's end
 * leads to Hide, which clears the handle and hides the element.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>The last seconds, large over the field.</summary>
public sealed class LimitTimeCount : QelElement
{
    private const int Most = 10;

    /// <summary>
    /// Index and digit are the same, from 0 to 10, so Count needs no new string for each pose.
    /// </summary>
    private static readonly string[] _digits =
        [.. Enumerable.Range(0, Most + 1).Select(digit => digit.ToString(CultureInfo.InvariantCulture))];

    private readonly Label _digit = new()
    {
        Font = Fonts.Display with { Size = 150, Outline = 12 }, Alignment = Anchor.MiddleCenter,
        Width = 300, Height = 200,
    };

    private readonly ClipPlayer _animation;
    private RoutineHandle? _enumerator;

    public LimitTimeCount()
    {
        Y = 70;
        Children = [_digit];
        _animation = SceneObject.Add(new ClipPlayer { PlaysWhenActivated = false, Clips = [new Clip(Count, Most)] });
        IsShown = false;
    }

    /// <summary>Where it stands in replays and live battles.</summary>
    public Vector3 Position { get; init; } = new(0, 70, 0);

    public void Init()
    {
        if (GameManager.Instance.GameMode != GAME_MODE.Normal)
            Rect.AnchoredPosition = new Vector2(Position.X, Position.Y);
    }

    /// <summary>Counts on from a second.</summary>
    public void Play(int value)
    {
        // A count that is still running is ended first, so calling Play every second sets the clip
        // right again instead of starting a second routine.
        Stop();
        IsShown = true;
        // The digit n begins at second 10 - n of the clip: a value of 3 starts at 7. Values
        // outside 1 to 10 are clamped.
        foreach (var state in _animation.States)
            state.Time = Most - Math.Clamp(value, 1, Most);
        _enumerator = GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation), Hide);
    }

    public void Stop()
    {
        if (_enumerator is null)
            return;

        _enumerator.Stop();
        _animation.Stop();
        Hide();
    }

    private void Hide()
    {
        _enumerator = null;
        IsShown = false;
    }

    /// <summary>The digit n stands at the second 10 - n: it stamps itself down and fades.</summary>
    private void Count(Pose pose, float progress)
    {
        var time = progress * Most;
        // At the very end time is 10; the cap at 9 keeps the digit 1, with part at 1 and thus
        // fully faded, instead of showing a 0.
        var second = Math.Min((int)time, Most - 1);
        var part = time - second;
        _digit.Text = _digits[Most - second];
        // Seconds 7 to 9 are the digits 3, 2 and 1 in berry, seconds 5 and 6 are 5 and 4 in gold,
        // and the earlier ones are white.
        _digit.Color = second >= Most - 3 ? Inks.Berry : second >= Most - 5 ? Inks.Gold : Color.White;
        pose[_digit].Scale(part < 0.16f ? 1.8f - 0.8f * Ease.Out(part / 0.16f) : 1 + 0.06f * Ease.Hop(Ease.Within(part, 0.16f, 0.4f)));
        pose[_digit].Fade(0.9f * (1 - Ease.Within(part, 0.65f, 1)));
    }
}
