using System.Numerics;
using Qel.Engine;

namespace Qel.Game.Tests;

/// <summary>
/// How well texts stand out from what lies below them, by the colours of single places in the canvases' triangles: that needs no
/// device. What cameras show behind the canvases isn't known; texts on that have a line.
/// </summary>
internal sealed class Contrast
{
    public const float Least = 4.5f;

    /// <summary>Thinner lines don't carry a sign.</summary>
    private const float ThinnestLine = 2;

    /// <summary>Signs of a text that speak for all.</summary>
    private const int Tried = 5;

    /// <summary>Fainter texts are coming or going.</summary>
    private const float Faintest = 0.5f;

    /// <summary>What is covered by more than the rest lies behind a window.</summary>
    private const float Clear = 0.9f;

    private readonly List<Layer> _layers = [];
    private readonly Dictionary<Graphic, int> _places = [];

    public Contrast()
    {
        foreach (var canvas in Canvases.Drawn)
        {
            var camera = canvas.Root is { IsOverlay: false } root ? root.Camera : null;
            foreach (var entry in canvas.Painter.Entries)
            {
                if (entry.Stencil.HidesColor || entry.Alpha <= 0 || entry.Graphic.Mesh.VertexCount == 0)
                    continue;

                _places[entry.Graphic] = _layers.Count;
                _layers.Add(new Layer(entry.Graphic, entry.Graphic.Tint.A * entry.Alpha, camera));
            }
        }
    }

    /// <summary>Of its weakest sign. Null if none can be judged.</summary>
    public float? Of(TextElement text)
    {
        if (!_places.TryGetValue(text, out var place) || _layers[place].Alpha < Faintest)
            return null;

        // Some words are their own line, which lies below the same word in another colour.
        var font = text.Font;
        if (font.Outline > 0 && font.OutlineColor == text.Color)
            return null;

        Color? line = font.Outline >= ThinnestLine ? font.OutlineColor : null;
        return _layers[place].Signs(Tried).Min(sign =>
            IsInSight(place, sign.Place) && (line ?? GroundAt(place, sign.Place)) is { } ground ? ground.Mix(sign.Color, sign.Color.A).ContrastTo(ground) : (float?)null);
    }

    /// <summary>Neither cut off nor covered.</summary>
    private bool IsInSight(int place, Vector2 point)
    {
        if (_layers[place].IsCutAt(point))
            return false;

        var free = 1f;
        for (var i = place + 1; i < _layers.Count; i++)
        {
            if (_layers[i].At(point) is { } above)
                free *= 1 - above.A;
        }

        return free >= Clear;
    }

    /// <summary>Null where something shows through that isn't a canvas.</summary>
    private Color? GroundAt(int place, Vector2 point)
    {
        var (ground, open) = (Color.Black, 1f);
        for (var i = 0; i < place; i++)
        {
            // Signs may touch; the lines below others carry them.
            if (_layers[i].IsPlainText || _layers[i].At(point) is not { } color)
                continue;

            ground = ground.Mix(color, color.A);
            open *= 1 - color.A;
        }

        return open < 1 - Clear ? ground with { A = 1 } : null;
    }

    /// <summary>A graphic as it lies on the screen.</summary>
    private sealed class Layer
    {
        private readonly Graphic _graphic;
        private readonly Camera? _camera;
        private readonly Vector2[] _corners;
        private readonly Bounds _bounds;

        public Layer(Graphic graphic, float alpha, Camera? camera)
        {
            (_graphic, Alpha, _camera) = (graphic, alpha, camera);
            _corners = new Vector2[graphic.Mesh.VertexCount];
            _bounds = new Bounds(new(float.MaxValue), new(float.MinValue));
            var world = graphic.Rect.World;
            for (var i = 0; i < _corners.Length; i++)
            {
                var corner = Vector3.Transform(graphic.Mesh.Vertices[i].Position, world);
                corner = camera?.WorldToScreen(corner) ?? corner;
                _corners[i] = new(corner.X, corner.Y);
                _bounds = _bounds.With(new Bounds(_corners[i], _corners[i]));
            }
        }

        public float Alpha { get; }

        public bool IsPlainText => _graphic is TextElement { Font.Outline: 0 };

        private bool IsText => _graphic is TextElement { Font.Face.IsScalable: true };

        public bool IsCutAt(Vector2 point)
        {
            for (var above = _graphic.IsMaskable ? _graphic.SceneObject.Parent : null; above is not null; above = above.Parent)
            {
                if (above.Components.Any(component => component is Crop or Mask && component.IsRunning && !((IPointerFilter)component).Accepts(point, _camera)))
                    return true;
            }

            return false;
        }

        /// <summary>The colour that it lays over that place, if any.</summary>
        public Color? At(Vector2 point)
        {
            if (!_bounds.Touches(new Bounds(point, point)))
                return null;

            Color? sum = null;
            for (var i = 0; i < _graphic.Mesh.Indices.Length; i += 3)
            {
                if (PartsAt(point, i) is { } parts && ColorOf(i, parts) is { A: > 0 } color)
                    sum = sum is { } below ? below.Mix(color, color.A) with { A = 1 - (1 - below.A) * (1 - color.A) } : color;
            }

            return sum is null || IsCutAt(point) ? null : sum;
        }

        /// <summary>Some places where the signs of a text have ink, evenly spread over it.</summary>
        public IEnumerable<(Vector2 Place, Color Color)> Signs(int count)
        {
            var font = ((TextElement)_graphic).Font;
            var copies = 1 + (font.Outline > 0 ? 1 : 0) + (font.Shadow != default ? 1 : 0);
            var triangles = _graphic.Mesh.Indices.Length / 3;
            var (first, signs) = (triangles - triangles / copies, triangles / copies / 2);
            for (var i = 0; i < Math.Min(count, signs); i++)
            {
                var corner = (first + i * signs / Math.Min(count, signs) * 2) * 3;
                foreach (var parts in Inner)
                {
                    if (ColorOf(corner, parts) is { A: > 0 } color)
                    {
                        yield return (Place(corner, parts), color);
                        break;
                    }
                }
            }
        }

        private static IEnumerable<Vector3> Inner =>
            from x in Enumerable.Range(1, 8) from y in Enumerable.Range(1, 8) where x + y < 10 select new Vector3(x, y, 10 - x - y) / 10;

        private Vector2 Place(int corner, Vector3 parts)
        {
            var indices = _graphic.Mesh.Indices;
            return _corners[indices[corner]] * parts.X + _corners[indices[corner + 1]] * parts.Y + _corners[indices[corner + 2]] * parts.Z;
        }

        /// <summary>How near a point lies to each corner of a triangle, if it lies inside.</summary>
        private Vector3? PartsAt(Vector2 point, int corner)
        {
            var indices = _graphic.Mesh.Indices;
            var (a, b, c) = (_corners[indices[corner]], _corners[indices[corner + 1]], _corners[indices[corner + 2]]);
            var all = Cross(b - a, c - a);
            var parts = new Vector3(Cross(b - point, c - point), Cross(c - point, a - point), Cross(a - point, b - point)) / all;
            return all != 0 && parts is { X: >= 0, Y: >= 0, Z: >= 0 } ? parts : null;

            static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
        }

        private Color ColorOf(int corner, Vector3 parts)
        {
            var vertices = _graphic.Mesh.Vertices;
            var indices = _graphic.Mesh.Indices;
            var (a, b, c) = (vertices[indices[corner]], vertices[indices[corner + 1]], vertices[indices[corner + 2]]);
            var tint = Color.FromBytes(a.Color) * parts.X + Color.FromBytes(b.Color) * parts.Y + Color.FromBytes(c.Color) * parts.Z;
            var pixel = PixelAt(a.Uv0 * parts.X + b.Uv0 * parts.Y + c.Uv0 * parts.Z);
            if (IsText)
                pixel = Color.White with { A = pixel.A > a.Uv1.X ? 1 : 0 };
            return pixel * tint * (_graphic.Tint with { A = Alpha });
        }

        private Color PixelAt(Vector2 uv)
        {
            var texture = _graphic.Texture;
            if (texture.Pixels is not { } pixels)
                return Color.White;

            var (x, y) = (Along(uv.X, texture.Width), Along(1 - uv.Y, texture.Height));
            var place = y * texture.Width + x;
            return texture.Format == TextureFormat.Alpha
                ? Color.White with { A = pixels[place] / 255f }
                : Color.FromBytes(BitConverter.ToUInt32(pixels, place * 4));

            int Along(float part, int length) =>
                Math.Clamp((int)((texture.Wrap == TextureWrap.Repeat ? part - MathF.Floor(part) : part) * length), 0, length - 1);
        }
    }
}
