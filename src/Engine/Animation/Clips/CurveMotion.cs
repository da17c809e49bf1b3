/*
 * Turns progress into seconds on the longest curve, reads each curve there and writes its value
 * into the pose of the part it names. Shorter curves hold their last value until the end.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>A motion given by data: a curve for each value that changes.</summary>
internal sealed class CurveMotion(CurveOf[] curves)
{
    public float Length { get; } = curves.Max(static curve => curve.Curve.Length);

    public void Play(Pose root, float progress)
    {
        foreach (var (part, aspect, curve, field) in curves)
            Write(part == "" ? root : root[part], aspect, curve.At(progress * Length), field);
    }

    private static void Write(Pose pose, Aspect aspect, float value, string field)
    {
        // The cases lean on the order of Aspect: each range takes what those above it left. TurnY,
        // for example, passes the first case and becomes index 4 - 3 = 1.
        switch (aspect)
        {
            case <= Aspect.MoveZ:
                pose.Now.Move[(int)aspect] += value;
                break;
            case <= Aspect.TurnZ:
                pose.Now.Turn[aspect - Aspect.TurnX] += value;
                break;
            case Aspect.Scale:
                pose.Scale(value);
                break;
            case <= Aspect.ScaleZ:
                pose.Now.Scale[aspect - Aspect.ScaleX] *= value;
                break;
            case <= Aspect.Alpha:
                // One curve drives one channel; the others stay at 1, which changes nothing when
                // multiplied.
                var tint = Vector4.One;
                tint[aspect - Aspect.Red] = value;
                pose.Tint(new Color(tint.X, tint.Y, tint.Z, tint.W));
                break;
            case Aspect.Active:
                pose.Show(value >= 0.5f);
                break;
            default:
                pose.Write(field, aspect - Aspect.Field, value);
                break;
        }
    }
}
