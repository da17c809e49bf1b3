namespace Qel.Engine;

/// <summary>Marks a method that clips, state scripts, timelines and the device may call by its name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CalledByNameAttribute : Attribute;
