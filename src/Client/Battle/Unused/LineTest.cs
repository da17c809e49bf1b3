namespace Qel.Client.App;

/// <summary>Bends the line of a throw into a leaning bow between two places, to try out how its effect looks.</summary>
public sealed class LineTest : QelBehaviour
{
    private const string LineTemplateName = "be_cmn_Draw_LineThrow_a";
    private const int Pieces = 14;

    private IReadOnlyList<LineRenderer> _lineRenderers = [];

    public Vector3 StPos { get; set; }

    public Vector3 EndPos { get; set; } = new(5, 0, 0);

    public float Height { get; set; } = 3;

    /// <summary>The length from which on the bow has its full height.</summary>
    public float Radius { get; set; } = 8;

    /// <summary>By how many degrees the bow leans over.</summary>
    public float Angle { get; set; } = 45;

    /// <summary>Makes the effect of a throw's line; null when there is none.</summary>
    public static SceneObject? CreateDrawLine()
    {
        var line = AssetManager.Instance.Instantiate(BattleEffect.Path + LineTemplateName);
        if (!line.IsAlive())
            return null;

        line.Add(new LineTest()).InitLineRenderers();
        return line;
    }

    /// <summary>Takes up the lines of the effect, which stay hidden until the next frame.</summary>
    public void InitLineRenderers()
    {
        _lineRenderers = SceneObject.GetAllBelow<LineRenderer>(withInactive: true);
        foreach (var line in _lineRenderers)
            (line.PointCount, line.Enabled) = (0, false);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        UpdatePosLineLineRenderer(StPos, EndPos);
    }

    private void UpdatePosLineLineRenderer(Vector3 start, Vector3 end)
    {
        var rise = Bow.RiseOf(Height, Vector3.Distance(start, end), Radius);
        foreach (var line in _lineRenderers)
        {
            line.Enabled = start != end;
            if (line.Enabled)
                line.SetPoints([.. Enumerable.Range(0, Pieces + 1).Select(i => LerpPosition(start, end, rise, (float)i / Pieces))]);
        }
    }

    private Vector3 LerpPosition(Vector3 start, Vector3 end, float rise, float part)
    {
        var lean = Quaternion.CreateFromAxisAngle(Vector3.Normalize(end - start), float.DegreesToRadians(Angle));
        return start + Vector3.Transform(DrawLineParabola.LerpPosition(start, end, rise, part) - start, lean);
    }
}
