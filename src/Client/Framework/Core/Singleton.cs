namespace Qel.Client;

/// <summary>Data that exists once for the whole run, made on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance { get; } = new();
}
