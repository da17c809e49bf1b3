namespace Qel.Engine;

/// <summary>Behaviour of one state of an animator. Each animator makes its own.</summary>
public abstract class StateScript
{
    protected internal virtual void OnEnter(Animator animator) { }

    /// <summary>Once a frame while the state runs, before its pose is shown.</summary>
    protected internal virtual void OnUpdate(Animator animator) { }

    /// <summary>Another state follows, or the animator's object is put aside.</summary>
    protected internal virtual void OnLeave(Animator animator) { }
}

/// <summary>Which script a state gets.</summary>
public readonly record struct ScriptedState(string State, Func<StateScript> Make);
