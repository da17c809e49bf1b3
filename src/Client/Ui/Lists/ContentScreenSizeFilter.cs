/*
 * Compares the screen size with the last one applied on each update, and only on a change resizes
 * and moves its rectangle, which its Transform must be.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Client.Gfx;

/// <summary>Makes a rectangle as large as the screen, along one axis or both.</summary>
public sealed class ContentScreenSizeFilter : Component
{
    private Vector2 _applied;

    public bool EnableHorizontal { get; init; }

    public bool EnableVertical { get; init; }

    protected override void OnUpdate()
    {
        if (_applied == Screen.Size)
            return;

        _applied = Screen.Size;
        var (rect, place) = ((Rect)Transform, Transform.LocalPosition);
        // The whole-number division drops halves: a width of 1921 puts X at -960. An axis that
        // isn't enabled keeps its size and place.
        if (EnableHorizontal)
            (rect.Size, place.X) = (rect.Size with { X = _applied.X }, -(int)_applied.X / 2);
        if (EnableVertical)
            (rect.Size, place.Y) = (rect.Size with { Y = _applied.Y }, (int)_applied.Y / 2);
        rect.LocalPosition = place;
    }
}
