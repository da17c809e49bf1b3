namespace Qel.Engine;

/// <summary>Shows nothing and takes pointers.</summary>
public class HitArea : Graphic
{
    protected override void FillMesh(GraphicMesh mesh)
    {
    }
}
