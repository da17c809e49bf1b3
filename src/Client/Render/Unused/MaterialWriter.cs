namespace Qel.Client;

/// <summary>Writes its settings into a material that its object alone has, whether code or an animation changes them.</summary>
public abstract class MaterialWriter : Component
{
    private Material? _own;

    /// <summary>For when the renderer has got another material.</summary>
    public void ResetMaterial()
    {
        _own = FindMaterial();
        OnLateUpdate();
    }

    protected override void OnCreated() => ResetMaterial();

    protected override void OnLateUpdate()
    {
        if (_own.IsAlive())
            Write(_own);
    }

    protected virtual Material? FindMaterial() => SceneObject.Get<Renderer>()?.OwnMaterial;

    protected abstract void Write(Material material);
}
