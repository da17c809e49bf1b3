using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// A component's field as up to four numbers: switches are 0 or 1, vectors and colours take one number for each part.
/// </summary>
public sealed record AnimatedField(Type Component, string Name, Func<Component, Vector4> Get, Action<Component, Vector4> Set);

/// <summary>The fields that curves drive by name: a table made at build time from the marked ones.</summary>
public static class AnimatedFields
{
    private static readonly Dictionary<string, AnimatedField> _byName = [];

    /// <summary>Generated code fills the table.</summary>
    public static void Register(AnimatedField field) => _byName[$"{field.Component.Name}.{field.Name}"] = field;

    /// <summary>A field by the names of component and field, such as "Beam.Width".</summary>
    public static AnimatedField? Find(string name) => _byName.GetValueOrDefault(name);
}
