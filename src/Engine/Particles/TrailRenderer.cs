using System.Numerics;

namespace Qel.Engine;

/// <summary>Draws a line behind its moving object; the end of the ribbon is the oldest.</summary>
public sealed class TrailRenderer : Renderer, ITinted, IPlayer
{
    private const int MostPoints = 64;

    private readonly Quads _quads = new();
    private readonly Vector3[] _points = new Vector3[MostPoints];
    private readonly float[] _ages = new float[MostPoints];
    private int _count;

    public Ribbon Ribbon { get; init; } = new() { Taper = static part => 1 - part };

    /// <summary>Seconds until a place is forgotten.</summary>
    public float Lifetime { get; set; } = 0.4f;

    /// <summary>Distance between two points of the line.</summary>
    public float Step { get; init; } = 0.1f;

    public Color Tint { get; set; } = Color.White;

    public void Clear() => _count = 0;

    public override void Draw(Phase phase, Camera? camera)
    {
        if (phase != Phase.Clear || camera is null || _count < 2 || Material is null)
            return;

        Ribbon.Fill(_quads, _points.AsSpan(0, _count), camera.View.ToViewer, Tint);
        Device.Draw(_quads, Material, phase);
    }

    void IPlayer.Step()
    {
        for (var i = 0; i < _count; i++)
            _ages[i] += Time.Delta;
        while (_count > 0 && _ages[_count - 1] > Lifetime)
            _count--;

        // The first point is the object itself; it becomes a fixed one when it has gone far enough.
        var place = Transform.Position;
        if (_count < 2 || (place - _points[1]).Length() >= Step)
            Insert();
        (_points[0], _ages[0]) = (place, 0);
    }

    protected internal override void OnCreated() => Material ??= Ribbon.MakeMaterial();

    protected internal override void OnDisabled() => Clear();

    private void Insert()
    {
        _count = Math.Min(_count + 1, MostPoints);
        Array.Copy(_points, 0, _points, 1, _count - 1);
        Array.Copy(_ages, 0, _ages, 1, _count - 1);
    }
}
