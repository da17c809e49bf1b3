/*
 * Steps a material's texture scale and offset through the cells of a grid, by a clock that starts
 * after a delay and can stop. OnStart picks the material, and without a living one OnUpdate does
 * nothing.
 */
namespace Qel.Client;

/// <summary>Shows the pictures of a sheet on its renderer, one after another.</summary>
public sealed class UVSheet : Component
{
    private Material? _animatedMaterial;
    private float _sumCount;
    private float _timeCount;

    /// <summary>Columns and rows.</summary>
    public (int Columns, int Rows) Locate { get; init; } = (1, 1);

    /// <summary>Pictures a second.</summary>
    public float Speed { get; init; } = 1;

    /// <inheritdoc cref="UVAnimation3.TargetId"/>
    public int TargetId { get; init; }

    public string TargetName { get; init; } = "_MainTex";

    public float DelayTime { get; init; }

    /// <summary>Seconds of playing; 0 for ever.</summary>
    public float PlayTime { get; init; }

    protected override void OnStart() => _animatedMaterial = TargetId == 0 ? SceneObject.Get<Renderer>()?.OwnMaterial : null;

    protected override void OnUpdate()
    {
        if (!_animatedMaterial.IsAlive())
            return;

        var picture = (int)(_timeCount * Speed);
        var scale = new Vector2(1f / Locate.Columns, 1f / Locate.Rows);
        // With 4 columns and 2 rows, picture 5 is in column 1, row 1; picture 8 is back in row 0.
        var row = picture / Locate.Columns % Locate.Rows;
        _animatedMaterial.Set(
            TargetName + "_ST", new Vector4(scale.X, scale.Y, picture % Locate.Columns * scale.X, 1 - scale.Y * row));
        _sumCount += Time.Delta;
        // _sumCount runs from the first update, _timeCount only after the delay. Once _timeCount
        // reaches a PlayTime other than 0, the picture stays.
        if (_sumCount > DelayTime && (PlayTime == 0 || _timeCount < PlayTime))
            _timeCount += Time.Delta;
    }
}
