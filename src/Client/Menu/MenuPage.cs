namespace Qel.Client.App;

/// <summary>
/// A page of home: its constructor makes the body, <see cref="Come"/> and <see cref="Leave"/> say what happens when the player
/// gets there and when he goes. Until all is there he stays; whatever goes wrong on the way, he can leave after that.
/// </summary>
public abstract class MenuPage<T> : SingletonBehaviour<T> where T : MenuPage<T>
{
    private RoutineHandle? _coming;

    /// <summary>The player has got here, and something isn't there yet.</summary>
    public bool IsComing => _coming is { IsOver: false };

    /// <summary>All that slides in and out. It is shown only while the page is.</summary>
    protected abstract Element Body { get; }

    /// <summary>What lives as long as the page does.</summary>
    protected virtual IReadOnlyList<Component> Parts => [];

    /// <summary>Makes the page's scene.</summary>
    public IEnumerable<SceneObject> Build()
    {
        var menu = new AdditiveMenuBehaviour
        {
            MovableObject = Body, ManageActivation = [Body.SceneObject],
            CheckTransitionIn = MayCome, CheckTransitionOut = () => !IsComing && MayLeave(),
        };
        menu.OnActivePage += OnActive;
        menu.OnLeavePage += OnLeave;
        return [new Canvas { With = [new OvCanvasScaler(), .. Parts, this, menu], Children = [Body] }.SceneObject];
    }

    public void OnActive()
    {
        StopRoutine(_coming);
        _coming = StartRoutine(Come());
    }

    public void OnLeave()
    {
        StopRoutine(_coming);
        StartRoutine(Leave());
    }

    protected virtual IEnumerator Come()
    {
        yield break;
    }

    protected virtual IEnumerator Leave()
    {
        yield break;
    }

    /// <summary>Whoever refuses tells the player why.</summary>
    protected virtual bool MayCome() => true;

    protected virtual bool MayLeave() => true;
}
