namespace Qel.Client;

/// <summary>A picture laid over a rectangle: from where on and how often.</summary>
/// <param name="Uv">The picture's place in its texture.</param>
/// <param name="Start">Where in the picture the rectangle begins, from 0 to 1.</param>
/// <param name="Times">How many pictures lie side by side along each axis.</param>
internal readonly record struct Pattern(Area Uv, Vector2 Start, Vector2 Times)
{
    private const int MostTimes = 100;
    private const float Thinnest = 1e-5f;

    private static readonly List<float> _columns = [];
    private static readonly List<float> _rows = [];

    /// <summary>Doesn't begin anew at its end: what lies beside it in the texture comes into view.</summary>
    public bool IsWindow { get; init; }

    /// <summary>
    /// Fills a rectangle with two pictures, each laid in its own way. It is cut where one of them begins anew, so that
    /// pictures which share a texture with others repeat too.
    /// </summary>
    public static void Fill(GraphicMesh mesh, Area place, in Pattern first, in Pattern second, uint color)
    {
        Cut(_columns, first, second, axis: 0);
        Cut(_rows, first, second, axis: 1);
        for (var y = 1; y < _rows.Count; y++)
        {
            for (var x = 1; x < _columns.Count; x++)
            {
                var part = Area.Between(new(_columns[x - 1], _rows[y - 1]), new(_columns[x], _rows[y]));
                if (part.Width < Thinnest || part.Height < Thinnest)
                    continue;

                var area = Area.Between(place.Min + place.Size * part.Min, place.Min + place.Size * part.Max);
                var corners = mesh.AddQuad(area, first.UvAt(part), color);
                var uv = second.UvAt(part);
                (corners[0].Uv1, corners[2].Uv1) = (uv.Min, uv.Max);
                (corners[1].Uv1, corners[3].Uv1) = (new(uv.X, uv.Max.Y), new(uv.Max.X, uv.Y));
            }
        }
    }

    /// <summary>The lines along an axis between which neither picture begins anew, from 0 to 1.</summary>
    private static void Cut(List<float> lines, in Pattern first, in Pattern second, int axis)
    {
        lines.Clear();
        lines.AddRange(0, 1);
        first.AddLines(lines, axis);
        second.AddLines(lines, axis);
        lines.Sort();
    }

    private void AddLines(List<float> lines, int axis)
    {
        var (start, end) = (Start[axis], Start[axis] + Times[axis]);
        if (IsWindow || MathF.Abs(end - start) > MostTimes)
            return;

        for (var turn = MathF.Floor(MathF.Min(start, end)) + 1; turn < MathF.Max(start, end); turn++)
            lines.Add((turn - start) / (end - start));
    }

    /// <summary>The part of the texture that shows in a part of the rectangle.</summary>
    private Area UvAt(Area part)
    {
        if (IsWindow)
        {
            return new(
                Uv.X + Start.X + Uv.Width * part.X, Uv.Y + Start.Y + Uv.Height * part.Y,
                Uv.Width * part.Width, Uv.Height * part.Height);
        }

        var (from, to) = (Start + Times * part.Min, Start + Times * part.Max);
        var middle = (from + to) / 2;
        var turn = new Vector2(MathF.Floor(middle.X), MathF.Floor(middle.Y));
        return Area.Between(Uv.Min + Uv.Size * (from - turn), Uv.Min + Uv.Size * (to - turn));
    }
}
