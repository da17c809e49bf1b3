using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using Qel.Shared.Serialization;

namespace Qel.Shared.Tests.Battle;

/// <summary>Structures are read where they lie, in buffers that others fill: sizes and places are agreed.</summary>
public class LayoutTests
{
    /// <summary>Lines "type size field:offset…".</summary>
    public static TheoryData<string> Layouts =>
        [.. File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Battle/Layouts.txt"))];

    [Theory]
    [MemberData(nameof(Layouts))]
    public void Structures_lie_in_memory_as_agreed(string layout)
    {
        var type = typeof(Records).Assembly.GetType(layout.Split(' ')[0], throwOnError: true)!;
        var size = typeof(Unsafe).GetMethod(nameof(Unsafe.SizeOf))!.MakeGenericMethod(type).Invoke(null, null);
        var fields = layout.Split(' ')[2..].Select(field => field.Split(':')[0]).Select(name => $"{name}:{OffsetOf(type, name)}");

        Assert.Equal(layout, string.Join(' ', [type.FullName, size!.ToString(), .. fields]));
    }

    /// <summary>Between the addresses of a field and of the structure, which the runtime gives only to code.</summary>
    private static long OffsetOf(Type type, string field)
    {
        var method = new DynamicMethod("", typeof(long), [type.MakeByRefType()], type.Module);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldflda, type.GetField(field) ?? throw new MissingFieldException(type.Name, field));
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Sub);
        code.Emit(OpCodes.Conv_I8);
        code.Emit(OpCodes.Ret);
        return (long)method.Invoke(null, [Activator.CreateInstance(type)])!;
    }
}
