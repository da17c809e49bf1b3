using System.Reflection;
using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>
/// A request's type with its reply's and the method that carries it out. Such a method is a public one in the namespace
/// Qel.Server.Commands that takes the request behind a <see cref="Player"/>, or behind a <see cref="Caller"/> if nobody
/// needs to be logged in. Commands without one are refused.
/// </summary>
internal sealed class Command
{
    private static readonly Dictionary<Type, MethodInfo> _methods = (
        from family in typeof(Command).Assembly.GetTypes()
        where family is { Namespace: "Qel.Server.Commands", IsAbstract: true, IsSealed: true } // static
        from method in family.GetMethods(BindingFlags.Public | BindingFlags.Static)
        select method).ToDictionary(method => method.GetParameters()[1].ParameterType);

    private static readonly Dictionary<int, Command> _all = FindAll();

    private readonly bool _isOfApp;
    private readonly MethodInfo? _method;

    private Command(Type request, Type reply)
    {
        _isOfApp = request.IsAssignableTo(typeof(IProtocolData));
        _method = _methods.GetValueOrDefault(request);
        Reply = new ReplyForm(reply);
    }

    public static IReadOnlyDictionary<int, Command> All => _all;

    /// <summary>Stands for messages that are no request.</summary>
    public static Command Unknown { get; } = new(typeof(ProtocolCmdAppRequest), typeof(ProtocolCmdAppResponse));

    public ReplyForm Reply { get; }

    public bool IsKnown => _method is not null;

    public bool NeedsPlayer => _method?.GetParameters()[0].ParameterType == typeof(Player);

    /// <summary>No more of a message than who has sent it.</summary>
    public static IProtocolCommonRequest? ReadSender(byte[] message) => Records.UnpackFromMessage<ProtocolCmdAppRequest>(message);

    public IProtocolCommonRequest? Read(byte[] message) =>
        (_isOfApp ? Records.Unpack<IProtocolData>(message) : (object?)Records.Unpack<IProtocolCmd>(message)) as IProtocolCommonRequest;

    public IProtocolCommonResponse Run(Caller caller, IProtocolCommonRequest request) =>
        (IProtocolCommonResponse)_method!.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [caller, request], null)!;

    /// <summary>A reply's id is the next one after its request's, counted away from 0.</summary>
    private static Dictionary<int, Command> FindAll()
    {
        var records = (
            from type in typeof(CommandAttribute).Assembly.GetTypes()
            let mark = type.GetCustomAttribute<CommandAttribute>(inherit: false)
            where mark is not null
            select (mark.Id, type)).ToDictionary();
        return records.Where(record => record.Value.IsAssignableTo(typeof(IProtocolCommonRequest)))
            .ToDictionary(record => record.Key, record => new Command(record.Value, records[record.Key + Math.Sign(record.Key)]));
    }
}
