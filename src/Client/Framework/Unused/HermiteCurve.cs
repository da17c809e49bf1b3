/*
 * Turns two points and their directions into a cubic, then evaluates its position or its slope at
 * a share t of the way. The constructor and SetParam refresh the coefficients by themselves. The
 * single setters only store their value, so one UpdateCoefs can serve several changes.
 */
namespace Qel.Client;

/// <summary>
/// A curve between two points with a given direction at each. Beyond its ends it goes on straight. After one of the
/// four single changes it needs <see cref="UpdateCoefs"/>.
/// </summary>
public sealed class HermiteCurve
{
    private Vector3 _startPos;
    private Vector3 _startTangent;
    private Vector3 _endPos;
    private Vector3 _endTangent;
    private (Vector3 Constant, Vector3 Linear, Vector3 Square, Vector3 Cube) _coefs;

    public HermiteCurve(Vector3 startPos, Vector3 startTangent, Vector3 endPos, Vector3 endTangent) =>
        SetParam(startPos, startTangent, endPos, endTangent);

    public void SetParam(Vector3 startPos, Vector3 startTangent, Vector3 endPos, Vector3 endTangent)
    {
        _startPos = startPos;
        _startTangent = startTangent;
        _endPos = endPos;
        _endTangent = endTangent;
        UpdateCoefs();
    }

    public void SetStartPos(Vector3 pos) => _startPos = pos;

    public void SetStartTangent(Vector3 tangent) => _startTangent = tangent;

    public void SetEndPos(Vector3 pos) => _endPos = pos;

    public void SetEndTangent(Vector3 tangent) => _endTangent = tangent;

    public void UpdateCoefs()
    {
        var way = _endPos - _startPos;
        // These make the curve meet both points and both directions: at t = 1 the four sum to
        // _startPos + way. With a way of 10 and zero tangents, Square is 30 and Cube is -20, so t
        // = 0.5 adds 7.5 - 2.5 = 5, half the way.
        _coefs = (
            _startPos, _startTangent, 3 * way - _endTangent - 2 * _startTangent, -2 * way + _endTangent + _startTangent);
    }

    /// <summary>
    /// By default t is held to 0..1, so the straight parts need isClamp01 false. Both ends read the
    /// fields directly, so a changed end shows there even before UpdateCoefs.
    /// </summary>
    public Vector3 GetPos(float t, bool isClamp01 = true) => Within(t, isClamp01) switch
    {
        <= 0 and var before => _startPos + _startTangent * before,
        >= 1 and var after => _endPos + _endTangent * (after - 1),
        var inside => ((_coefs.Cube * inside + _coefs.Square) * inside + _coefs.Linear) * inside + _coefs.Constant,
    };

    public Vector3 GetTangent(float t, bool isClamp01 = true) => Within(t, isClamp01) switch
    {
        <= 0 => _startTangent,
        >= 1 => _endTangent,
        var inside => (3 * _coefs.Cube * inside + 2 * _coefs.Square) * inside + _coefs.Linear,
    };

    private static float Within(float t, bool isClamp01) => isClamp01 ? MathUtil.Clamp(t, 0, 1) : t;
}
