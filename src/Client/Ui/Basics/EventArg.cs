namespace Qel.Client.App;

/// <summary>An event with a typed argument that a component offers to templates.</summary>
public class EventArg<T>
{
    private event Action<T>? Raised;

    public void AddListener(Action<T> listener) => Raised += listener;

    public void RemoveListener(Action<T> listener) => Raised -= listener;

    public void RemoveAllListeners() => Raised = null;

    public void Invoke(T argument) => Raised?.Invoke(argument);
}

/// <summary>The same with two.</summary>
public class EventArg<T1, T2>
{
    private event Action<T1, T2>? Raised;

    public void AddListener(Action<T1, T2> listener) => Raised += listener;

    public void RemoveListener(Action<T1, T2> listener) => Raised -= listener;

    public void RemoveAllListeners() => Raised = null;

    public void Invoke(T1 first, T2 second) => Raised?.Invoke(first, second);
}
