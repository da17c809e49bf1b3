namespace Qel.Client;

/// <summary>A pair that a template holds in a list, such as a name and the clip for it.</summary>
public sealed record KeyAndValue<TKey, TValue>(TKey Key, TValue Value)
{
    public override string ToString() => $"({Key}, {Value})";
}
