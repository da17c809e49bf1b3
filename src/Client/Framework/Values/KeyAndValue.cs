namespace Qel.Client;

/// <summary>A pair that a template holds in a list, such as a name and the clip for it.</summary>
public record KeyAndValue<TKey, TValue>(TKey Key, TValue Value)
{
    public sealed override string ToString() => $"({Key}, {Value})";
}

public sealed record StringAndMaterial(string Key, Material Value) : KeyAndValue<string, Material>(Key, Value);
