namespace Qel.Client.Native;

/// <summary>An object or a class on the phone's own side of the game. Its methods are called by their names.</summary>
public interface INativeObject
{
    object? Call(string method, params object?[] arguments);
}
