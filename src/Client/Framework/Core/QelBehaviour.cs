namespace Qel.Client;

/// <summary>Base of the client's components: it can take other objects along when it is destroyed.</summary>
public class QelBehaviour : Component
{
    private List<IDestroyable>? _autoDestroyObjects;

    /// <summary>Destroys the target together with this component, the one registered last first.</summary>
    public T AutoDestroy<T>(T target) where T : class, IDestroyable
    {
        (_autoDestroyObjects ??= []).Add(target);
        return target;
    }

    protected override void OnDestroyed() => DestroyAll(ref _autoDestroyObjects);

    /// <summary>Destroys the last one first.</summary>
    internal static void DestroyAll(ref List<IDestroyable>? targets)
    {
        for (var i = (targets?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (targets![i].IsAlive())
                targets[i].Destroy();
        }

        targets = null;
    }
}
