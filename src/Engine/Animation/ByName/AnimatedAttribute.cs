namespace Qel.Engine;

/// <summary>Marks a field or property of a component that curves may drive by its name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AnimatedAttribute : Attribute;
