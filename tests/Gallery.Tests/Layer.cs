/*
 * Lays one graphic's mesh out on the screen and tells which colour it puts on a point, where a
 * text's ink is and what a frame leaves free. The constructor moves the vertices to the screen
 * once, while mesh, texture and tint are read anew at each question, so a layer holds only until
 * its graphic changes. At goes from a point to weights within a triangle and on to a colour; Signs
 * goes from weights to a colour and its point. Shown stacks the layers in drawing order and
 * compares their answers.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game.Tests;

/// <summary>A graphic as it lies on the screen.</summary>
internal sealed class Layer
{
    /// <summary>Colours that differ by less, in all their parts, are those of one thing in light and shade.</summary>
    private const float Shade = 0.4f;

    /// <summary>By how many pixels something may be tilted.</summary>
    private const float Straight = 0.5f;

    private readonly Graphic _graphic;
    private readonly Camera? _camera;
    /// <summary>
    /// Has the same order as the mesh's vertices, so the mesh's indices serve for both.
    /// </summary>
    private readonly Vector2[] _corners;
    private readonly Bounds _bounds;

    public Layer(Graphic graphic, float alpha, Canvas canvas)
    {
        _graphic = graphic;
        Alpha = alpha;
        Canvas = canvas;
        // Without a camera, the world position is taken as the screen position.
        _camera = canvas.IsOverlay ? null : canvas.Camera;
        _corners = new Vector2[graphic.Mesh.VertexCount];
        // Starts inside out, so that the first corner sets both ends.
        _bounds = new Bounds(new(float.MaxValue), new(float.MinValue));
        var world = graphic.Rect.World;
        for (var i = 0; i < _corners.Length; i++)
        {
            var corner = Vector3.Transform(graphic.Mesh.Vertices[i].Position, world);
            corner = _camera?.WorldToScreen(corner) ?? corner;
            _corners[i] = new(corner.X, corner.Y);
            _bounds = _bounds.With(new Bounds(_corners[i], _corners[i]));
        }
    }

    /// <summary>
    /// Shown passes the tint's alpha times that of the painter's entry, so the tint's own must not
    /// be multiplied in again.
    /// </summary>
    public float Alpha { get; }

    /// <summary>The whole one that it belongs to.</summary>
    public Canvas Canvas { get; }

    public bool IsPlainText => _graphic is TextElement { Font.Outline: 0 };

    public bool IsText => _graphic is TextElement;

    /// <summary>A bar in its groove, which is what holds a gauge's number.</summary>
    public bool IsFilling => _graphic.SceneObject.Parent is { } parent
        && (parent.Get<QelUIGauge>()?.FillImage == _graphic || parent.Get<Image>()?.GetType().DeclaringType == typeof(HpGaugeBase));

    /// <summary>Where a text has ink. Null for tilted ones, and for all else.</summary>
    public Bounds? Ink
    {
        get
        {
            if (_graphic is not TextElement)
                return null;

            Bounds? all = null;
            var mesh = _graphic.Mesh;
            // The signs themselves are the last copy, with four vertices each. Two signs with line
            // and shadow have 24 vertices: 24 - 24 / 3 starts at 16 and skips both copies below.
            for (var i = mesh.VertexCount - mesh.VertexCount / Copies; i < mesh.VertexCount; i += 4)
            {
                var (low, high) = (_corners[i], _corners[i + 2]);
                // Corner i + 3 is level with corner i in an upright sign.
                if (Math.Abs(_corners[i + 3].Y - low.Y) > Straight)
                    return null;

                // Around each sign there is space for its line.
                var pixels = (mesh.Vertices[i + 2].Uv0 - mesh.Vertices[i].Uv0)
                    * new Vector2(_graphic.Texture.Width, _graphic.Texture.Height);
                // Size on the screen by size in the texture gives the scale: a sign 40 wide from
                // 20 texels has 2 per texel, so twice the spread is taken off at each side.
                var space = IsDrawnByDistance ? (high - low) * DistanceField.Spread / pixels : default;
                var ink = new Bounds(low + space, high - space);
                all = all?.With(ink) ?? ink;
            }

            return all;
        }
    }

    /// <summary>What a frame leaves free within its line. Null for all else, and for tilted ones.</summary>
    public Bounds? Page
    {
        get
        {
            if (_graphic is not Image { Kind: ImageKind.Sliced, ShownSprite: { } sprite } image)
                return null;

            // The line is measured in the sprite's pixels, the area in the rectangle's units; unit
            // converts between them.
            var (area, line, unit) = (image.Rect.Area, LineOf(sprite), 1 / image.PixelsPerUnit);
            var low = image.Rect.ToScreen(area.Min + new Vector2(line.Left, line.Bottom) * unit, _camera);
            var high = image.Rect.ToScreen(area.Max - new Vector2(line.Right, line.Top) * unit, _camera);
            // The upper left corner stands straight above the lower left one unless the frame is
            // tilted.
            var upright = image.Rect.ToScreen(new(area.Min.X + line.Left * unit, area.Max.Y - line.Top * unit), _camera);
            return Math.Abs(upright.X - low.X) < Straight ? new Bounds(low, high) : null;
        }
    }

    /// <summary>
    /// Weights of 36 points within a triangle. Each part is at least 0.1 and the three add up to 1,
    /// so none lies on an edge.
    /// </summary>
    private static IEnumerable<Vector3> Inner =>
        from x in Enumerable.Range(1, 8) from y in Enumerable.Range(1, 8) where x + y < 10 select new Vector3(x, y, 10 - x - y) / 10;

    private bool IsDrawnByDistance => _graphic is TextElement { Font.Face.IsScalable: true };

    /// <summary>So often a text's mesh has its signs: behind them lie their line and their shadow.</summary>
    private int Copies =>
        _graphic is TextElement { Font: var font } ? 1 + (font.Outline > 0 ? 1 : 0) + (font.Shadow != default ? 1 : 0) : 1;

    public bool IsCutAt(Vector2 point)
    {
        // Begins at the parent, so a mask on the graphic's own object doesn't cut it. A graphic
        // that isn't maskable skips the loop and is never cut.
        for (var above = _graphic.IsMaskable ? _graphic.SceneObject.Parent : null; above is not null; above = above.Parent)
        {
            if (above.Components.Any(component => component is Crop or Mask
                && component.IsRunning
                && !((IPointerFilter)component).Accepts(point, _camera)))
            {
                return true;
            }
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
            // Triangles are laid over each other in the order of the indices. Two with an alpha of
            // 0.5 cover 1 - 0.5 * 0.5 = 0.75.
            if (PartsAt(point, i) is { } parts && ColorOf(i, parts) is { A: > 0 } color)
                sum = sum is { } below ? below.Mix(color, color.A) with { A = 1 - (1 - below.A) * (1 - color.A) } : color;
        }

        return sum is null || IsCutAt(point) ? null : sum;
    }

    /// <summary>Some places where the signs of a text have ink, evenly spread over it.</summary>
    public IEnumerable<(Vector2 Place, Color Color)> Signs(int count)
    {
        var triangles = _graphic.Mesh.Indices.Length / 3;
        // Two triangles make a sign, and the last copy is the one on top. Three signs with a line
        // have 12 triangles: first is 6, signs is 3.
        var (first, signs) = (triangles - triangles / Copies, triangles / Copies / 2);
        for (var i = 0; i < Math.Min(count, signs); i++)
        {
            // Dividing before doubling lands on the first triangle of a sign. Of 12 signs, 5 tries
            // take numbers 0, 2, 4, 7 and 9.
            var corner = (first + i * signs / Math.Min(count, signs) * 2) * 3;
            // The first point with ink stands for the sign. If none of them has any, the sign is
            // left out, so fewer than count may come.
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

    /// <summary>
    /// The reverse of PartsAt: from weights back to the point on the screen.
    /// </summary>
    private Vector2 Place(int corner, Vector3 parts)
    {
        var indices = _graphic.Mesh.Indices;
        return _corners[indices[corner]] * parts.X + _corners[indices[corner + 1]] * parts.Y + _corners[indices[corner + 2]] * parts.Z;
    }

    /// <summary>How far the line along each edge of a frame's picture reaches: up to where it has the colour of its middle.</summary>
    private Border LineOf(Sprite sprite)
    {
        var (uv, border, margin) = (sprite.Uv, sprite.Border, sprite.Margin);
        var pixel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        var middle = uv.Min + uv.Size / 2;
        var page = PixelAt(middle);
        return new(
            margin.Left + Along(border.Left, new(uv.Min.X, middle.Y), Vector2.UnitX),
            margin.Bottom + Along(border.Bottom, new(middle.X, uv.Min.Y), Vector2.UnitY),
            margin.Right + Along(border.Right, new(uv.Max.X, middle.Y), -Vector2.UnitX),
            margin.Top + Along(border.Top, new(middle.X, uv.Max.Y), -Vector2.UnitY));

        float Along(float length, Vector2 edge, Vector2 way)
        {
            // Walks from the border's inner end out to the edge, and stops at the first pixel that
            // differs from the middle. The half hits the pixels' centres. With a border of 10 and
            // a line of 8, steps 10 and 9 are page, so 8 is returned.
            var steps = (int)length;
            while (steps > 0 && IsPage(PixelAt(edge + way * pixel * (steps - 0.5f))))
                steps--;
            return steps;
        }

        bool IsPage(Color color) =>
            Math.Abs(color.R - page.R) + Math.Abs(color.G - page.G) + Math.Abs(color.B - page.B) + Math.Abs(color.A - page.A) < Shade;
    }

    /// <summary>How near a point lies to each corner of a triangle, if it lies inside.</summary>
    private Vector3? PartsAt(Vector2 point, int corner)
    {
        var indices = _graphic.Mesh.Indices;
        var (a, b, c) = (_corners[indices[corner]], _corners[indices[corner + 1]], _corners[indices[corner + 2]]);
        var all = Cross(b - a, c - a);
        // Each weight is the area opposite its corner as a share of the whole. For (0,0), (4,0),
        // (0,4) and the point (1,1) that is 8, 4 and 4 of 16. Dividing by the signed whole makes
        // both turning directions work.
        var parts = new Vector3(Cross(b - point, c - point), Cross(c - point, a - point), Cross(a - point, b - point)) / all;
        // A triangle without area has divided by zero above and is refused here. Points on an edge
        // count as inside.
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
        // The texture holds distances here, not cover: beyond the threshold in the vertex there is
        // full ink, below it none.
        if (IsDrawnByDistance)
            pixel = Color.White with { A = pixel.A > a.Uv1.X ? 1 : 0 };
        return pixel * tint * (_graphic.Tint with { A = Alpha });
    }

    private Color PixelAt(Vector2 uv)
    {
        var texture = _graphic.Texture;
        // Without pixels to read, only the tint and the vertices' colours count.
        if (texture.Pixels is not { } pixels)
            return Color.White;

        // Texture coordinates run upwards, rows of pixels downwards.
        var (x, y) = (Along(uv.X, texture.Width), Along(1 - uv.Y, texture.Height));
        var place = y * texture.Width + x;
        return texture.Format == TextureFormat.Alpha
            ? Color.White with { A = pixels[place] / 255f }
            : Color.FromBytes(BitConverter.ToUInt32(pixels, place * 4));

        // Repeating turns 1.25 into 0.25. The clamp keeps a coordinate of exactly 1 on the last
        // pixel instead of one past it.
        int Along(float part, int length) =>
            Math.Clamp((int)((texture.Wrap == TextureWrap.Repeat ? part - MathF.Floor(part) : part) * length), 0, length - 1);
    }
}
