/*
 * Draws a line that follows the finger across the ground until its length is used up.
 * UpdateTouchPos gathers touches, and SetLinePoint turns a touch into a point of LinePosList or
 * turns it down. UpdateDrawLine then sets _tip, the stretch from the last point to the finger, and
 * shows the points rounded off by Bend. UpdateLineEnd reads the same _tip, so it has to run after
 * UpdateDrawLine if the end mark is to sit on the tip of the line.
 */
namespace Qel.Client.App;

/// <summary>A line as the finger runs, up to some length.</summary>
public sealed class DrawLineFree : DrawLineBase
{
    private const float Height = 0.2f;
    private const float ShortestStep = 0.2f;
    private const float TouchShare = 0.005f;

    /// <summary>Length of the straight pieces that are seen.</summary>
    private const float Piece = 0.15f;

    /// <summary>From the last point to the finger.</summary>
    private Vector3 _tip;

    public required float MaxLength { get; init; }

    protected override string LineTemplateName => "be_cmn_Draw_LineFree_a";

    protected override void UpdateTouchPos()
    {
        // A first touch must be in the list already; this only adds to it.
        if (TouchPosList.Count > 0 && IsFurtherThan(TouchShare, InputPos))
            TouchPosList.Add(InputPos);
    }

    protected override bool SetLinePoint(Vector2 touch)
    {
        // False means that the length is used up. A step that is too short is skipped but still
        // returns true, so the line can go on. With MaxLength 5 and 4.5 drawn, a step of 0.8 is
        // cut to 0.5, and the next call returns false.
        var left = MaxLength - GetLineLength();
        if (left <= 0)
            return false;

        var point = GetDrawLinePoint(touch);
        if (LinePosList is [.., var last])
        {
            var way = point - last;
            if (way.Length() < ShortestStep)
                return true;
            if (way.Length() > left)
                point = last + Vector3.Normalize(way) * left;
        }

        LinePosList.Add(point);
        return true;
    }

    protected override void UpdateDrawLine(bool canattack)
    {
        // WayToFinger reads the last point, so canattack may only be true once there is one.
        _tip = canattack ? WayToFinger() : Vector3.Zero;
        ShowLine(canattack);
    }

    /// <summary>
    /// _tip stays as the last UpdateDrawLine left it, so the finished line keeps its tip.
    /// </summary>
    protected override void UpdateDrawLineEnd() => ShowLine(isShown: true);

    protected override void UpdateLineEnd()
    {
        var canattack = LinePosList.Count > 1;
        UpdateLineEnds(canattack, canattack ? LinePosList[^2] : default, canattack ? LinePosList[^1] + _tip : default);
    }

    /// <summary>The line seems to end right below the finger, though its next point comes only some steps later.</summary>
    private Vector3 WayToFinger()
    {
        var (way, left) = (GetDrawLinePoint(InputPos) - LinePosList[^1], MathF.Max(MaxLength - GetLineLength(), 0));
        // Since left is never below zero, a way of no length isn't normalized, and an overlong
        // line gets no tip that points backwards.
        return way.Length() > left ? Vector3.Normalize(way) * left : way;
    }

    private void ShowLine(bool isShown)
    {
        if (isShown && LinePosList.Count > 1)
        {
            var points = LinePosList.Append(LinePosList[^1] + _tip).Select(point => point with { Y = Height });
            Effect.Show(UnitPos, [.. Bend([.. points])]);
        }
        else
        {
            Effect.Show(isShown: false);
        }
    }

    /// <summary>Rounds off the corners between points that lie far apart because the hand was quick.</summary>
    private static IEnumerable<Vector3> Bend(Vector3[] points)
    {
        for (var i = 0; i < points.Length - 1; i++)
        {
            // A cubic Hermite curve that passes through both points. A length of 0.5 gives 4
            // pieces, at 0, 0.25, 0.5 and 0.75; the end is left to the next pair or to the last
            // yield, so no point comes twice. Two equal points give no pieces.
            var (from, to) = (points[i], points[i + 1]);
            var length = Vector3.Distance(from, to);
            var (start, end) = (Along(i) * length, Along(i + 1) * length);
            var pieces = (int)MathF.Ceiling(length / Piece);
            for (var piece = 0; piece < pieces; piece++)
            {
                var part = (float)piece / pieces;
                var (square, cube) = (part * part, part * part * part);
                yield return from * (2 * cube - 3 * square + 1) + to * (3 * square - 2 * cube)
                    + start * (cube - 2 * square + part) + end * (cube - square);
            }
        }

        yield return points[^1];

        Vector3 Along(int i)
        {
            // The direction runs from the neighbour before to the one after, so two curves meet
            // without a corner. At either end the point itself stands in for the missing
            // neighbour. Equal neighbours give zero, which can't be normalized.
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            return way == Vector3.Zero ? way : Vector3.Normalize(way);
        }
    }
}
