namespace Qel.Client.Native;

/// <summary>The phone's own side of the game. Desktops have none, so whoever asks for a class does without it.</summary>
public static class NativeClasses
{
    /// <summary>Gets the full name of a class, and brings the class or its one object.</summary>
    public static Func<string, INativeObject?> Find { get; set; } = static _ => null;
}
