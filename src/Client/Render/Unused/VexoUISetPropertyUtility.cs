namespace Qel.Client;

/// <summary>The names that <see cref="SetPropertyUtility.Set"/> has for each kind of value.</summary>
public static class VexoUISetPropertyUtility
{
    public static bool SetColor(ref Color current, Color newValue) => SetPropertyUtility.Set(ref current, newValue);

    public static bool SetClass<T>(ref T? current, T? newValue) where T : class => SetPropertyUtility.Set(ref current, newValue);

    public static bool SetStruct<T>(ref T current, T newValue) where T : struct => SetPropertyUtility.Set(ref current, newValue);
}
