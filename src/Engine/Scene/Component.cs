using System.Collections;

namespace Qel.Engine;

/// <summary>
/// A piece of behaviour or looks on a scene object. It is born with an object of its own, so `new` is all that a
/// layout needs; <see cref="SceneObject.With"/> puts several on one object.
/// </summary>
public abstract class Component : IDestroyable
{
    private readonly Callbacks _callbacks;
    private SceneObject? _sceneObject;
    private bool _isCreated;

    protected Component() => _callbacks = CallbackTable.Of(GetType());

    /// <summary>It is destroyed, and its routines have stopped.</summary>
    public event Action? Destroyed;

    public SceneObject SceneObject => _sceneObject ??= new SceneObject(GetType().Name, this);

    public Transform Transform => SceneObject.Transform;

    public string Name { get => SceneObject.Name; set => SceneObject.Name = value; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Switched on by itself; whether it runs also depends on its object.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Enabled on an active object: it gets updates.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Its start callback has run.</summary>
    public bool HasStarted { get; private set; }

    /// <summary>Stands in the list of callbacks, perhaps still from before it stopped.</summary>
    internal bool IsListed { get; set; }

    internal List<RoutineHandle> RunningRoutines { get; } = [];

    internal bool Has(Callbacks callbacks) => (_callbacks & callbacks) != 0;

    /// <summary>
    /// Starts a routine. Its first step runs inside this call, then one a frame. It ends with the component or when
    /// the object is deactivated. Nothing happens on an inactive object.
    /// </summary>
    public RoutineHandle? StartRoutine(IEnumerator routine) => Routines.Start(this, routine);

    public void StopRoutine(RoutineHandle? routine) => routine?.Stop();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Removes this component at the end of the frame; until then it works.</summary>
    public void Destroy() => Destruction.Add(this);

    /// <summary>Removes this component at once.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;

        _sceneObject?.Remove(this);
        End();
    }

    /// <summary>Once, when the object first becomes active in a scene.</summary>
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before the first update.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnUpdate() { }

    /// <summary>After all updates, routines and animations of the frame.</summary>
    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>An animation has written this component's fields.</summary>
    protected internal virtual void OnAnimated() { }

    /// <summary>The size of the rectangle has changed.</summary>
    protected internal virtual void OnRectChanged() { }

    /// <summary>The object or one above it has got another parent.</summary>
    protected internal virtual void OnParentChanged() { }

    protected internal virtual void OnChildrenChanged() { }

    /// <summary>The program was put aside (true) or taken up again.</summary>
    protected internal virtual void OnPaused(bool isPaused) { }

    protected internal virtual void OnFocusChanged(bool hasFocus) { }

    /// <summary>The engine's own share of being enabled and disabled, whatever subclasses fill in above.</summary>
    internal virtual void OnRunningChanged() { }

    /// <summary>The engine's own share of a changed rectangle.</summary>
    internal virtual void OnResized() { }

    /// <summary>Answers the object that it stood on.</summary>
    internal SceneObject? MoveTo(SceneObject sceneObject)
    {
        var before = _sceneObject;
        before?.Remove(this);
        _sceneObject = sceneObject;
        return before;
    }

    /// <summary>Brings the component into line with its object: created, enabled or disabled.</summary>
    internal void Refresh()
    {
        var isActive = !IsDestroyed && _sceneObject is { IsActive: true };
        if (isActive && !_isCreated)
        {
            _isCreated = true;
            Guard.Run(this, OnCreated);
            // It may have switched itself or its object off.
            isActive = !IsDestroyed && SceneObject.IsActive;
        }

        if (IsRunning == (isActive && Enabled))
            return;

        IsRunning = !IsRunning;
        OnRunningChanged();
        if (IsRunning)
        {
            Components.Add(this);
            Guard.Run(this, static component => component.OnEnabled());
        }
        else
        {
            Components.Remove(this);
            Guard.Run(this, static component => component.OnDisabled());
        }
    }

    internal void Start()
    {
        HasStarted = true;
        if (Has(Callbacks.Start))
            Guard.Run(this, OnStart);
    }

    /// <summary>The last callbacks; the object has let go of the component or goes with it.</summary>
    internal void End()
    {
        if (IsDestroyed)
            return;

        if (IsRunning)
        {
            IsRunning = false;
            OnRunningChanged();
            Components.Remove(this);
            Guard.Run(this, static component => component.OnDisabled());
        }

        Routines.StopAll(this);
        Guard.Run(this, static component => component.Destroyed?.Invoke());
        IsDestroyed = true;
        if (_isCreated)
            Guard.Run(this, OnDestroyed);
    }
}
