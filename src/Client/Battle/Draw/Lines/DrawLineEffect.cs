namespace Qel.Client.App;

/// <summary>What is seen of a drawn line: an effect with line renderers. In the end it goes away as the bullet flies.</summary>
public sealed class DrawLineEffect
{
    private const float SparkDistance = 0.5f;
    private const float SlowestFade = 5;
    private const float AtOnce = 1000;

    private SceneObject? _effect;
    private Gradient.AlphaKey[][] _alphasBefore = [];
    private float _speed;
    private float _gone;
    private float _faded;

    public IReadOnlyList<LineRenderer> Lines { get; private set; } = [];

    /// <summary>Makes the effect, hidden at first.</summary>
    public void Create(string template, Vector3 place)
    {
        _effect = AssetManager.Instance.Instantiate(BattleEffect.Path + template);
        if (!_effect.IsAlive())
            return;

        _effect.Transform.Position = place;
        Lines = _effect.GetAllBelow<LineRenderer>(withInactive: true);
        foreach (var line in Lines)
            line.PointCount = 0;
        Show(isShown: false);
    }

    public void Destroy()
    {
        if (_effect.IsAlive())
            _effect.Destroy();
        Lines = [];
    }

    public void Show(bool isShown)
    {
        foreach (var line in Lines)
            line.Enabled = isShown;
    }

    public void Show(Vector3 place, ReadOnlySpan<Vector3> points)
    {
        Show(isShown: true);
        if (_effect.IsAlive())
            _effect.Transform.Position = place;
        foreach (var line in Lines)
            line.SetPoints(points);
    }

    public void Play(string clip)
    {
        if (_effect.IsAlive())
            _effect.GetBelow<ClipPlayer>()?.Play(clip);
    }

    /// <summary>Lets sparks run along a line.</summary>
    public void Spark(List<Vector3> points)
    {
        if (!_effect.IsAlive())
            return;

        var left = SparkDistance;
        for (var i = 1; i < points.Count; i++)
        {
            var way = points[i] - points[i - 1];
            var length = way.Length();
            for (; left <= length; left += SparkDistance)
            {
                BattleEffectManager.Instance.CreateEffect(
                    "be_cmn_DrawTop_LineAura_a", _effect, points[i - 1] + way * (left / length),
                    GameManager.Instance.MyPlayerType, spdctrl: false);
            }

            left -= length;
        }
    }

    /// <summary>From now on the line goes, as fast as something that flies along it.</summary>
    public void BeginToGo(float speed, float length)
    {
        _speed = speed > 0 && length > 0 ? speed / length : AtOnce;
        (_gone, _faded) = (0, 0);
        _alphasBefore = [.. Lines.Select(line => line.Ribbon.Colors.Alphas)];
    }

    /// <summary>Once a frame: it goes from its start on. True when it is gone.</summary>
    public bool Wipe() => Go((alpha, time) => new(alpha, _gone + time * (1 - _gone)));

    /// <summary>The same, but all of the line fades at the same time.</summary>
    public bool Fade()
    {
        _faded = MathF.Min(_faded + MathF.Max(_speed, SlowestFade) * Time.Delta, 1);
        return Go((alpha, time) => new(alpha * (1 - _faded), time));
    }

    private bool Go(Func<float, float, Gradient.AlphaKey> change)
    {
        _gone = MathF.Min(_gone + _speed * Time.Delta, 1);
        for (var i = 0; i < Lines.Count; i++)
            Lines[i].Ribbon.Colors.Alphas = [.. _alphasBefore[i].Select(key => change(key.Alpha, key.Time))];
        return _gone >= 1;
    }
}
