namespace Qel.Client.App;

/// <summary>
/// One side of a sheet that turns around its left edge: its free edge is lifted and comes over, nearer to the viewer.
/// The other side is a leaf of its own, with the same turn.
/// </summary>
public sealed class Leaf : Graphic
{
    private const int Strips = 28;

    /// <summary>How much nearer to the viewer an upright sheet reaches, for its width.</summary>
    private const float Lift = 0.3f;

    /// <summary>What is on it.</summary>
    public Texture Picture
    {
        get;
        set
        {
            field = value;
            MarkAll();
        }
    } = Texture.White;

    /// <summary>The part of the texture that shows.</summary>
    public Area Part { get; init; } = new(0, 0, 1, 1);

    public bool IsBack { get; init; }

    /// <summary>How far the free edge goes ahead. Without it the sheet is as stiff as a board.</summary>
    public float Bend { get; init; } = 0.7f;

    /// <summary>From 0, on the right, to 1, on the left.</summary>
    public float Turn
    {
        get;
        set
        {
            field = value;
            MarkMesh();
        }
    }

    public override Texture Texture => Picture;

    protected override void FillMesh(GraphicMesh mesh)
    {
        var (x, height, step) = (0f, 0f, 1f / Strips);
        for (var i = 0; i < Strips; i++)
        {
            var (rise, way) = MathF.SinCos(AngleAt((i + 0.5f) * step));
            var (nextX, nextHeight) = (x + way * step, height + rise * step);
            if (way < 0 == IsBack)
                AddStrip(mesh.AddQuad(), (x, height, i * step), (nextX, nextHeight, (i + 1) * step), Shade(way));
            (x, height) = (nextX, nextHeight);
        }
    }

    private float AngleAt(float part) => MathF.PI * Ease.InOut(Math.Clamp(Turn * (1 + Bend) - Bend * (1 - part), 0, 1));

    /// <summary>The steeper it stands, the less light it gets.</summary>
    private uint Shade(float way) => Color.Mix(Inks.Night, 0.34f * (1 - MathF.Abs(way))).ToBytes();

    private void AddStrip(
        Span<CanvasVertex> corners, (float X, float Height, float Part) from, (float X, float Height, float Part) to, uint color)
    {
        var (area, uv) = (Rect.Area, Part);
        for (var i = 0; i < 4; i++)
        {
            var ((x, height, part), top) = (i < 2 ? from : to, i is 1 or 2 ? 1 : 0);
            var nearer = 1 + height * Lift;
            corners[i] = new CanvasVertex
            {
                Position = new Vector3(
                    area.Min.X + x * area.Width * nearer,
                    area.Center.Y + (top - 0.5f) * area.Height * nearer,
                    0),
                Uv0 = uv.Min + uv.Size * new Vector2(IsBack ? 1 - part : part, top),
                Color = color,
            };
        }
    }
}
