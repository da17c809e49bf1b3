/*
 * Finds the marked record types by reflection and builds filled instances of them for tests.
 * Create chooses by the kind of type and calls itself for elements and members; Simple makes the
 * leaf values and CreateRecord what remains. All randomness comes from the Random passed along, so
 * one seed gives the same contents as long as types and members are met in the same order.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Qel.Shared.Serialization;

namespace Qel.Shared.Tests.Serialization;

/// <summary>All record types, and random contents for them.</summary>
internal static class RecordTypes
{
    public static IEnumerable<Type> All => typeof(Records).Assembly.GetTypes().Where(type =>
        !type.IsInterface && (type.IsDefined(typeof(RecordAttribute)) || type.IsDefined(typeof(MasterTableAttribute))));

    /// <summary>What is stored of a value, members in no certain order.</summary>
    public static MemberInfo[] MembersOf(Type type) =>
    [
        .. type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(property => property.SetMethod?.IsPublic == true),
        .. type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field =>
            !field.IsDefined(typeof(FixedBufferAttribute)) && !field.FieldType.IsDefined(typeof(InlineArrayAttribute))),
    ];

    public static Type TypeOf(MemberInfo member) =>
        member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;

    public static object? Get(object record, MemberInfo member) =>
        member is PropertyInfo property ? property.GetValue(record) : ((FieldInfo)member).GetValue(record);

    /// <summary>A value with something in every member.</summary>
    public static object Create(Type type, Random random, int depth = 0)
    {
        // Boxing a nullable gives its bare value, so an instance of the underlying type fits and
        // the member is not left null.
        if (Nullable.GetUnderlyingType(type) is { } value)
            return Create(value, random, depth);
        if (type.IsArray)
            return Fill(Array.CreateInstance(type.GetElementType()!, 2), type.GetElementType()!, random, depth);
        // The list copies an array of two items, made by the array branch.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Activator.CreateInstance(type, Create(type.GenericTypeArguments[0].MakeArrayType(), random, depth))!;
        // What is generic but neither nullable nor a list is taken for a dictionary.
        if (type.IsGenericType)
            return CreateDictionary(type, random, depth);
        // This must come before Simple, because the type code of an enum is that of its number,
        // and Simple would give an integer that may name no member.
        if (type.IsEnum)
            return Enum.GetValues(type) is { Length: > 0 } all ? all.GetValue(random.Next(all.Length))! : Activator.CreateInstance(type)!;
        if (type.IsInterface)
            return Create(All.First(record => record.IsAssignableTo(type)), random, depth);
        // Depth grows only here, so it counts records within records and not the collections
        // between them.
        return Simple(type, random) ?? CreateRecord(type, random, depth + 1);
    }

    /// <summary>
    /// Null means that the type is not simple. The random shifts spread Int32 and Int64 over small
    /// and large magnitudes, Int64 below zero; strings hold quotes, a line break and characters
    /// beyond ASCII, which JSON must carry. Offsets stay within the 840 minutes, or 14 hours, that
    /// DateTimeOffset allows.
    /// </summary>
    private static object? Simple(Type type, Random random) => Type.GetTypeCode(type) switch
    {
        TypeCode.Boolean => random.Next(2) == 0,
        TypeCode.SByte => (sbyte)random.Next(),
        TypeCode.Byte => (byte)random.Next(),
        TypeCode.Int16 => (short)random.Next(),
        TypeCode.UInt16 => (ushort)random.Next(),
        TypeCode.Int32 => random.Next() >> random.Next(32),
        TypeCode.UInt32 => (uint)random.Next(),
        TypeCode.Int64 => -random.NextInt64() >> random.Next(64),
        TypeCode.UInt64 => (ulong)random.NextInt64(),
        TypeCode.Single => random.NextSingle(),
        TypeCode.Double => random.NextDouble(),
        TypeCode.String => $"勝利\"{random.Next()}\"\n",
        TypeCode.DateTime => new DateTime(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddSeconds(random.Next()),
        _ when type == typeof(DateTimeOffset) =>
            new DateTimeOffset(2020, 1, 1, 0, 0, 0, TimeSpan.FromMinutes(random.Next(-840, 840))).AddSeconds(random.Next()),
        _ when type == typeof(TimeSpan) => new TimeSpan(random.NextInt64() >> 10),
        _ => null,
    };

    private static object CreateRecord(Type type, Random random, int depth)
    {
        // A struct is boxed here, so the reflective setters below change this one box and not a
        // copy.
        var record = Activator.CreateInstance(type)!;
        // Card packs hold rewards that hold card packs.
        if (depth > 4)
            return record;
        // The outermost record has depth 1, so four levels are filled and a record on the fifth
        // keeps its defaults.
        foreach (var member in MembersOf(type))
        {
            var value = Create(TypeOf(member), random, depth);
            if (member is PropertyInfo property)
                property.SetValue(record, value);
            else
                ((FieldInfo)member).SetValue(record, value);
        }
        return record;
    }

    private static Array Fill(Array array, Type element, Random random, int depth)
    {
        for (var i = 0; i < array.Length; i++)
            array.SetValue(Create(element, random, depth), i);
        return array;
    }

    private static object CreateDictionary(Type type, Random random, int depth)
    {
        // A single entry leaves no room for equal keys or for a differing order of entries.
        var dictionary = (System.Collections.IDictionary)Activator.CreateInstance(type)!;
        dictionary[Create(type.GenericTypeArguments[0], random, depth)] = Create(type.GenericTypeArguments[1], random, depth);
        return dictionary;
    }
}
