namespace Qel.Client;

/// <summary>Lets an animation write settings of a material that its object alone has.</summary>
public abstract class MaterialWriter : Component
{
    private Material? _own;

    protected override void OnCreated()
    {
        _own = FindMaterial();
        OnAnimated();
    }

    protected override void OnAnimated()
    {
        if (_own.IsAlive())
            Write(_own);
    }

    protected virtual Material? FindMaterial() => SceneObject.Get<Renderer>()?.OwnMaterial;

    protected abstract void Write(Material material);
}
