/// <summary>A corner of something on a canvas, with no more than it takes to store one.</summary>
public sealed record CustomUIVertex(Vector2 UV, Vector3 Position, Color Color)
{
    public CanvasVertex Get() => new() { Position = Position, Color = Color.ToBytes(), Uv0 = UV };
}
