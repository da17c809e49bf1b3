namespace Qel.Engine;

/// <summary>Changes the mesh of the graphic on the same object. Modifiers work in the order of the components.</summary>
public interface IMeshModifier
{
    void Modify(GraphicMesh mesh);
}

/// <summary>Changes the material that the graphic on the same object is drawn with.</summary>
public interface IMaterialModifier
{
    Material Modify(Material material);
}

/// <summary>A component that changes a graphic's mesh while it is running.</summary>
public abstract class MeshModifier : Component, IMeshModifier
{
    /// <summary>The graphic that it works on, or null.</summary>
    public Graphic? Graphic => SceneObject.Get<Graphic>();

    public abstract void Modify(GraphicMesh mesh);

    protected internal override void OnAnimated() => Graphic?.MarkMesh();

    internal override void OnRunningChanged() => Graphic?.MarkMesh();
}
