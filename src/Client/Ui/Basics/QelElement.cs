namespace Qel.Client;

/// <summary>A <see cref="QelBehaviour"/> with a rectangle: base of the client's parts of screens.</summary>
public abstract class QelElement : Element
{
    private List<IDestroyable>? _autoDestroyObjects;

    /// <inheritdoc cref="QelBehaviour.AutoDestroy"/>
    public T AutoDestroy<T>(T target) where T : class, IDestroyable
    {
        (_autoDestroyObjects ??= []).Add(target);
        return target;
    }

    protected override void OnDestroyed() => QelBehaviour.DestroyAll(ref _autoDestroyObjects);
}
