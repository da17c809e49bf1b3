using System.Numerics;

namespace Qel.Client.App;

/// <summary>A line as the finger runs, up to some length.</summary>
public sealed class DrawLineFree : DrawLineBase
{
    private const float Height = 0.2f;
    private const float ShortestStep = 0.2f;
    private const float TouchShare = 0.005f;

    public required float MaxLength { get; init; }

    protected override string LineTemplateName => "be_cmn_Draw_LineFree_a";

    protected override void UpdateTouchPos()
    {
        if (TouchPosList.Count > 0 && IsFurtherThan(TouchShare, InputPos))
            TouchPosList.Add(InputPos);
    }

    protected override bool SetLinePoint(Vector2 touch)
    {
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
        if (canattack)
            Show([.. LinePosList.Select(point => point with { Y = Height })]);
        else
            Show(isShown: false);
    }

    protected override void UpdateLineEnd()
    {
        var canattack = LinePosList.Count > 1;
        UpdateLineEnds(canattack, canattack ? LinePosList[^2] : default, canattack ? LinePosList[^1] : default);
    }
}
