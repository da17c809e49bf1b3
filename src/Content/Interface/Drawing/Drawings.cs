using System.Reflection;
using Qel.Content.Kit;

namespace Qel.Content.Interface;

/// <summary>Finds the pictures that drawing classes offer: their properties are the pictures' names.</summary>
internal static class Drawings
{
    public static IEnumerable<(string Name, Picture Picture)> Of(params Type[] types) =>
        from type in types
        from property in type.GetProperties(BindingFlags.Static | BindingFlags.Public)
        where property.PropertyType == typeof(Picture)
        select (property.Name, (Picture)property.GetValue(null)!);
}
