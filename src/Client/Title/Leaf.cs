namespace Qel.Client.App;

/// <summary>
/// One side of a sheet that turns around its left edge: its free edge is lifted and comes over, nearer to the viewer.
/// The other side is a leaf of its own, with the same turn.
/// </summary>
public sealed class Leaf : Graphic
{
    private const int Strips = 32;

    /// <summary>How far the shadow before the fold reaches, for the sheet's width.</summary>
    private const float Shadow = 0.1f;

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
        var (x, height, step, fold) = (0f, 0f, 1f / Strips, 0f);
        for (var i = 0; i < Strips; i++)
        {
            var (rise, way) = MathF.SinCos(AngleAt((i + 0.5f) * step));
            var (nextX, nextHeight) = (x + way * step, height + rise * step);
            if (way < 0 == IsBack)
                AddStrip(mesh.AddQuad(), (x, height, i * step), (nextX, nextHeight, (i + 1) * step));
            (x, height) = (nextX, nextHeight);
            fold = MathF.Max(fold, x * (1 + height * Lift));
        }

        if (IsBack && Turn is > 0 and < 1)
            AddShadow(mesh, Rect.Area.Min.X + fold * Rect.Area.Width);
    }

    private float AngleAt(float part) => MathF.PI * Ease.InOut(Math.Clamp(Turn * (1 + Bend) - Bend * (1 - part), 0, 1));

    /// <summary>The steeper it stands, the less light it gets.</summary>
    private uint ShadeAt(float part) => Color.Mix(Inks.Night, 0.3f * (1 - MathF.Abs(MathF.Cos(AngleAt(part))))).ToBytes();

    /// <summary>On what lies below, where the sheet will go next.</summary>
    private void AddShadow(GraphicMesh mesh, float fold)
    {
        var place = new Area(fold, Rect.Area.Y, Shadow * Rect.Area.Width, Rect.Area.Height);
        var corners = mesh.AddQuad(place, new Area(Part.Center.X, Part.Center.Y, 0, 0), (Inks.Night with { A = 0.3f }).ToBytes());
        corners[2].Color = corners[3].Color = (Inks.Night with { A = 0 }).ToBytes();
    }

    private void AddStrip(
        Span<CanvasVertex> corners, (float X, float Height, float Part) from, (float X, float Height, float Part) to)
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
                Color = ShadeAt(part),
            };
        }
    }
}
