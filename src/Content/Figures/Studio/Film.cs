using System.Numerics;
using System.Runtime.InteropServices;
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>
/// Takes pictures of figures without a graphics device. Each pixel has several samples, so that edges are smooth. They need
/// many times the memory of the picture, and give it back at once.
/// </summary>
internal sealed unsafe class Film(int width, int height, int samples = 2) : IDisposable
{
    private static readonly Vector3 _ink = new(0.20f, 0.11f, 0.30f);
    private static readonly Vertex _inkMark = new() { A = byte.MaxValue };

    /// <summary>Marks paint on which a shadow falls.</summary>
    private const uint Shaded = 1 << 30;

    private static readonly Vector4 _shadow = new(0.16f, 0.12f, 0.36f, 0.3f);

    /// <summary>Where shadows fall along the ground, for each unit of height.</summary>
    private static readonly Vector2 _shadowWay = new(0.45f, -0.4f);

    private readonly int _wide = width * samples;
    private readonly int _high = height * samples;
    private readonly Sample* _samples = (Sample*)NativeMemory.AllocZeroed((nuint)(width * height * samples * samples * sizeof(Sample)));

    private readonly record struct Point(Vector3 Place, Vector3 Normal);

    /// <summary>Without a depth, nothing was painted there.</summary>
    private record struct Sample(float Depth, uint Paint, Vector3 Normal);

    public void Dispose() => NativeMemory.Free(_samples);

    /// <summary>Draws a mesh whose joints stand at the given places, with an ink line of that width in units.</summary>
    public void Draw(Mesh mesh, ReadOnlySpan<Matrix4x4> joints, in View view, float ink = 0.03f)
    {
        var points = Project(mesh, joints, view, 0);
        var swollen = Project(mesh, joints, view, ink);
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            if (IsFront(points[a].Place, points[b].Place, points[c].Place))
                Fill(points[a], points[b], points[c], mesh.Vertices[a]);
            if (i < mesh.InkIndices && IsFront(swollen[a].Place, swollen[c].Place, swollen[b].Place))
                Fill(swollen[a], swollen[c], swollen[b], _inkMark);
        }
    }

    /// <summary>Lets a mesh throw its shadow on flat ground that was drawn before it. What is drawn later covers that.</summary>
    public void DrawShadow(Mesh mesh, ReadOnlySpan<Matrix4x4> joints, in View view)
    {
        var flat = new Matrix4x4(1, 0, 0, 0, _shadowWay.X, 0, _shadowWay.Y, 0, 0, 0, 1, 0, 0, 0.02f, 0, 1);
        var points = Project(mesh, [.. joints.ToArray().Select(joint => joint * flat)], view, 0);
        for (var i = 0; i < mesh.InkIndices; i += 3)
            Fill(points[mesh.Indices[i]], points[mesh.Indices[i + 1]], points[mesh.Indices[i + 2]], default, isShadow: true);
    }

    /// <summary>
    /// The picture: four bytes a pixel with straight alpha, the top row first. Light falls only on what is seen.
    /// </summary>
    public byte[] Develop(Light light)
    {
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                BitConverter.TryWriteBytes(pixels.AsSpan((y * width + x) * 4), Blend(x, y, light));
        }

        return pixels;
    }

    private static bool IsFront(Vector3 a, Vector3 b, Vector3 c) =>
        (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X) > 0;

    private uint Blend(int x, int y, in Light light)
    {
        var (sum, count) = (Vector3.Zero, 0);
        for (var row = y * samples; row < (y + 1) * samples; row++)
        {
            for (var i = row * _wide + x * samples; i < row * _wide + (x + 1) * samples; i++)
            {
                if (_samples[i].Depth == 0)
                    continue;
                sum += Shade(i, light);
                count++;
            }
        }

        return count == 0 ? 0 : new Color(sum.X / count, sum.Y / count, sum.Z / count, (float)count / (samples * samples)).ToBytes();
    }

    private Vector3 Shade(int sample, in Light light)
    {
        var paint = _samples[sample].Paint;
        if (paint >> 24 == byte.MaxValue)
            return _ink;

        var color = new Vector3(paint & 255, paint >> 8 & 255, paint >> 16 & 255) / 255;
        color = light.On(color, Vector3.Normalize(_samples[sample].Normal), (Surface)((paint & ~Shaded) >> 24));
        return (paint & Shaded) == 0 ? color : Vector3.Lerp(color, new(_shadow.X, _shadow.Y, _shadow.Z), _shadow.W);
    }

    /// <summary>Places in samples, with nearness as depth: 0 is infinitely far.</summary>
    private Point[] Project(Mesh mesh, ReadOnlySpan<Matrix4x4> joints, in View view, float swell)
    {
        var points = new Point[mesh.Vertices.Length];
        for (var i = 0; i < points.Length; i++)
        {
            ref var vertex = ref mesh.Vertices[i];
            var joint = joints[vertex.Joint];
            var normal = Vector3.TransformNormal(new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ) / 127, joint);
            var place = Vector4.Transform(new Vector4(Vector3.Transform(vertex.Position, joint) + normal * swell, 1), view.ToScreen);
            points[i] = new(new((1 + place.X / place.W) / 2 * _wide, (1 - place.Y / place.W) / 2 * _high, 2 - place.Z / place.W), normal);
        }

        return points;
    }

    private void Fill(in Point a, in Point b, in Point c, in Vertex skin, bool isShadow = false)
    {
        var (low, high) = (Vector3.Min(Vector3.Min(a.Place, b.Place), c.Place), Vector3.Max(Vector3.Max(a.Place, b.Place), c.Place));
        var (left, right) = (Math.Max(0, (int)MathF.Ceiling(low.X - 0.5f)), Math.Min(_wide - 1, (int)MathF.Floor(high.X - 0.5f)));
        var (top, bottom) = (Math.Max(0, (int)MathF.Ceiling(low.Y - 0.5f)), Math.Min(_high - 1, (int)MathF.Floor(high.Y - 0.5f)));
        var paint = skin.R | (uint)skin.G << 8 | (uint)skin.B << 16 | (uint)skin.A << 24;
        var (ab, ac) = (b.Place - a.Place, c.Place - a.Place);
        var area = 1 / (ab.X * ac.Y - ab.Y * ac.X);
        for (var y = top; y <= bottom; y++)
        {
            var dy = y + 0.5f - a.Place.Y;
            for (var x = left; x <= right; x++)
            {
                var dx = x + 0.5f - a.Place.X;
                var (toB, toC) = ((dx * ac.Y - dy * ac.X) * area, (ab.X * dy - ab.Y * dx) * area);
                var depth = a.Place.Z + toB * ab.Z + toC * ac.Z;
                var i = y * _wide + x;
                if (toB < 0 || toC < 0 || toB + toC > 1 || depth <= _samples[i].Depth)
                    continue;

                if (isShadow)
                {
                    _samples[i].Paint |= Shaded;
                    continue;
                }

                _samples[i] = new(depth, paint, a.Normal + toB * (b.Normal - a.Normal) + toC * (c.Normal - a.Normal));
            }
        }
    }
}
