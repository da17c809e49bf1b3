/*
 * Colours one point from its paint, normal and surface; normals and the direction to the viewer
 * must have length 1 for the limits to hold.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>The battle's light: two tones, a spark on shiny things and a bright rim. It works like the figures' shader.</summary>
internal readonly struct Light(Vector3 toViewer, Vector3 team)
{
    private static readonly Vector3 _toSun = Vector3.Normalize(new(-0.42f, 0.75f, -0.51f));
    private static readonly Vector3 _shade = new(0.68f, 0.58f, 0.82f);
    private static readonly Vector3 _bright = new(0.98f, 0.96f, 0.95f);
    private static readonly Vector3 _rim = new(0.20f, 0.22f, 0.26f);

    private readonly Vector3 _half = Vector3.Normalize(_toSun + toViewer);

    public Vector3 On(Vector3 color, Vector3 normal, Surface surface)
    {
        if (surface.HasFlag(Surface.Team))
            color *= team;
        // Glowing paint skips shade, rim and spark, but has already taken the team's colour.
        if (surface.HasFlag(Surface.Glowing))
            return color * 1.05f;

        // The steep factor makes the two tones: full shade below about -0.07, full light above
        // about 0.04.
        var lit = Within((Vector3.Dot(normal, _toSun) * 9) + 0.6f);
        var rim = Within((0.42f - Vector3.Dot(normal, toViewer)) * 6) * Within(normal.Y + 0.2f);
        color *= Vector3.Lerp(_shade, _bright + new Vector3(0.08f * normal.Y), lit);
        color += _rim * rim;
        // The spark starts at 0.955 and is full at about 0.972, so it stays small.
        return surface.HasFlag(Surface.Shiny) ? color + new Vector3(0.55f * Within((Vector3.Dot(normal, _half) - 0.955f) * 60)) : color;
    }

    private static float Within(float value) => Math.Clamp(value, 0, 1);
}
