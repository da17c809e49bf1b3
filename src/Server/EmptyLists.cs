using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Qel.Server;

/// <summary>Clients walk many lists without asking whether they are there.</summary>
internal static class EmptyLists
{
    private static readonly ConcurrentDictionary<Type, PropertyInfo[]> _places = new();

    /// <summary>Gives a record its missing lists, empty. Byte strings stay as they are.</summary>
    public static void FillIn(object record)
    {
        foreach (var place in _places.GetOrAdd(record.GetType(), PlacesOf).Where(place => place.GetValue(record) is null))
            place.SetValue(record, Create(place.PropertyType));
    }

    private static PropertyInfo[] PlacesOf(Type type) =>
        [.. type.GetProperties().Where(place => place.PropertyType.IsAssignableTo(typeof(IList)) && place.PropertyType != typeof(byte[]))];

    private static object? Create(Type list) =>
        list.IsArray ? Array.CreateInstance(list.GetElementType()!, 0) : Activator.CreateInstance(list);
}
