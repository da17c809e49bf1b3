namespace Qel.Client;

/// <summary>Writes its settings into a material that its object alone has, whether code or an animation changes them.</summary>
public abstract class MaterialWriter : Component
{
    private Material? _own;

    protected override void OnCreated()
    {
        _own = FindMaterial();
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (_own.IsAlive())
            Write(_own);
    }

    protected virtual Material? FindMaterial() => SceneObject.Get<Renderer>()?.OwnMaterial;

    protected abstract void Write(Material material);
}
