namespace Qel.Client.App;

/// <summary>A picture that comes out on paper from one place, as wet colour runs.</summary>
public sealed class Blot : Graphic
{
    private const int Corners = 96;

    /// <summary>So far it must run to reach every corner, however uneven its edge is.</summary>
    private const float Whole = 1.4f;

    public Sprite? Picture
    {
        get;
        set
        {
            field = value;
            MarkAll();
        }
    }

    /// <summary>Where it begins, from 0 to 1 across the picture.</summary>
    public Vector2 Origin { get; set; } = new(0.5f);

    /// <summary>From 0 to 1, when all is there.</summary>
    public float Spread
    {
        get;
        set
        {
            field = value;
            MarkMesh();
        }
    }

    public override Texture Texture => Picture is { } picture ? picture.Texture : Texture.White;

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (Picture is not { } picture || Spread <= 0)
            return;

        var (area, color) = (Rect.Area, Color.ToBytes());
        var middle = area.Min + area.Size * Origin;
        var farthest = Vector2.Max(middle - area.Min, area.Max - middle).Length() * Whole * Spread;
        Add(middle);
        for (var i = 0; i < Corners; i++)
        {
            var angle = i * MathF.Tau / Corners;
            var (sin, cos) = MathF.SinCos(angle);
            var reach = farthest * (0.86f
                + 0.08f * MathF.Sin(angle * 3 + 4 * Spread)
                + 0.05f * MathF.Sin(angle * 7 + 1)
                + 0.03f * MathF.Sin(angle * 13));
            var room = MathF.Min(
                RoomAlong(cos, middle.X, area.Min.X, area.Max.X), RoomAlong(sin, middle.Y, area.Min.Y, area.Max.Y));
            Add(middle + new Vector2(cos, sin) * MathF.Min(reach, room));
            mesh.AddTriangle(0, 1 + (i + 1) % Corners, 1 + i);
        }

        void Add(Vector2 place) => mesh.Add(new CanvasVertex
        {
            Position = new Vector3(place, 0), Uv0 = picture.Uv.Min + picture.Uv.Size * ((place - area.Min) / area.Size), Color = color,
        });
    }

    /// <summary>How far one can go until the picture ends on that side.</summary>
    private static float RoomAlong(float way, float from, float min, float max) =>
        way == 0 ? float.MaxValue : ((way > 0 ? max : min) - from) / way;
}
