namespace Qel.Client.App;

/// <summary>Keeps the stage for books of card packs, as long as somebody shows its picture.</summary>
public sealed class CardPackStudioManager : SingletonBehaviour<CardPackStudioManager>
{
    private CardPackStudio? _studio;

    /// <summary>Makes the stage unless there is one.</summary>
    public void InstantiateStudio()
    {
        if (_studio.IsAlive())
            return;

        _studio = new CardPackStudio();
        _studio.SceneObject.SetParent(SceneObject);
    }

    /// <inheritdoc cref="CardPackStudio.InstantiateModel"/>
    public void InstantiateModel(string url) => _studio.IfAlive()?.InstantiateModel(url);

    public void DestroyStudio()
    {
        _studio.IfAlive()?.SceneObject.Destroy();
        _studio = null;
    }

    /// <summary>What the stage's camera sees.</summary>
    public RenderTarget? GetRenderTarget() => _studio.IfAlive()?.GetRenderTarget();
}
