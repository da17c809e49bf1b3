namespace Qel.Client.App;

/// <summary>Draws the way that its object takes, to try out how a line looks. The space key begins it anew.</summary>
public sealed class TestLineRenderer : Component
{
    private IReadOnlyList<LineRenderer> _lineRenderers = [];
    private Vector3 _prePoint;
    private int _index;

    /// <summary>The length of a piece at least.</summary>
    public float Detail { get; set; } = 0.1f;

    protected override void OnStart()
    {
        _lineRenderers = SceneObject.GetAllBelow<LineRenderer>(withInactive: true);
        foreach (var line in _lineRenderers)
            line.Enabled = true;
        _prePoint = Transform.Position;
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Space))
            _index = 0;
        else if (Vector3.Distance(Transform.Position, _prePoint) < Detail)
            return;

        _prePoint = Transform.Position;
        foreach (var line in _lineRenderers)
        {
            line.PointCount = _index + 1;
            line.Points[_index] = _prePoint;
        }

        _index++;
    }
}
