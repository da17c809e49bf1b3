namespace Qel.Client;

/// <summary>For setters that do something only where the value is another one.</summary>
public static class SetPropertyUtility
{
    /// <summary>Stores a value. False where it stood there already.</summary>
    public static bool Set<T>(ref T current, T newValue)
    {
        if (EqualityComparer<T>.Default.Equals(current, newValue))
            return false;

        current = newValue;
        return true;
    }
}
