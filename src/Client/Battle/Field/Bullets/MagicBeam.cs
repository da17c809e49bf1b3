namespace Qel.Client.App;

/// <summary>
/// A beam from a fixed point to its object. With each step it gets another layer: first it is straight, then waves spin
/// around it.
/// </summary>
public sealed class MagicBeam : QelBehaviour
{
    private const int WavePoints = 30;
    private const float DegreesPerSecond = 20;

    private static readonly string[] _lineName =
        ["be_cmn_Attack_MagicBeam_a", "be_cmn_Attack_MagicBeam_b", "be_cmn_Attack_MagicBeam_c"];

    private readonly List<(BattleEffect Effect, IReadOnlyList<LineRenderer> Lines)> _beList = [];
    private float _time;

    public static void SetPreLoadList(ICollection<string> list)
    {
        foreach (var name in _lineName)
            BattleEffect.AddPath(list, name);
    }

    /// <summary>Adds what the step has and the beam hasn't yet.</summary>
    public void CreateLine(int stepNo)
    {
        if (_beList.Count > stepNo || _beList.Count >= _lineName.Length)
            return;

        var layer = BattleEffect.CreateEffect(_lineName[_beList.Count], Transform.Position, Quaternion.Identity);
        if (layer.IsAlive())
            _beList.Add((layer, layer.SceneObject.GetAllBelow<LineRenderer>()));
    }

    public void ConnectLine(Vector3 startPos)
    {
        _time += Time.Delta * BattleLogicManager.Instance.TimeScaleInternalStop;
        Span<Vector3> wave = stackalloc Vector3[WavePoints];
        for (var i = 0; i < _beList.Count; i++)
        {
            var points = i == 0 ? [startPos, Transform.Position] : Wave(wave, startPos, i - 1);
            foreach (var line in _beList[i].Lines)
                line.SetPoints(points);
        }
    }

    public void DestroyLine()
    {
        foreach (var (layer, _) in _beList)
        {
            if (layer.IsAlive())
                layer.Destroy(0);
        }

        _beList.Clear();
    }

    protected override void OnDestroyed()
    {
        DestroyLine();
        base.OnDestroyed();
    }

    /// <summary>One period along the beam, higher and turned further with each layer.</summary>
    private Span<Vector3> Wave(Span<Vector3> points, Vector3 start, int id)
    {
        var way = Transform.Position - start;
        var spin = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(_time * DegreesPerSecond + id * 90));
        var up = Vector3.Transform(Vector3.UnitY, Angles.Look(way) * spin) * (0.1f + 0.1f * id);
        for (var k = 0; k < points.Length; k++)
        {
            var part = k / (WavePoints - 1f);
            points[k] = start + way * part + up * MathF.Sin(part * MathF.Tau);
        }

        return points;
    }
}
