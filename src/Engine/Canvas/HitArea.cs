namespace Qel.Engine;

/// <summary>Shows nothing and takes pointers.</summary>
public class HitArea : Graphic
{
    public HitArea() => IsTarget = true;

    protected override void FillMesh(GraphicMesh mesh)
    {
    }
}
