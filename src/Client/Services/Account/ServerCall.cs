using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>
/// A command on its way: a routine that sends it, ends when the answer is dealt with, and then tells the answer. It does
/// nothing until somebody runs or awaits it.
/// </summary>
public sealed class ServerCall<TReply> : IEnumerator, IDisposable where TReply : class, IProtocolCommonResponse
{
    private readonly IEnumerator _steps;

    /// <param name="steps">Gets where to put the answer.</param>
    public ServerCall(Func<Action<TReply>, IEnumerator> steps) => _steps = steps(reply => Reply = reply);

    /// <summary>Null as long as there is none, and for good if none came that could be read.</summary>
    public TReply? Reply { get; private set; }

    /// <summary>0 without an answer.</summary>
    public int ResCode => Reply?.ResCode ?? 0;

    /// <summary>The server hasn't done it, for whatever reason.</summary>
    public bool IsRefused => ResCode != Success;

    /// <summary>Why it hasn't: what the code means, or the server's own words for codes that have no text.</summary>
    public string Refusal => new[] { Message.GetErrorMessage(ResCode), Reply?.Message }.FirstOrDefault(text => text is { Length: > 0 })
        ?? Message.Get(MstMessageEnum.ServerError, ResCode);

    object? IEnumerator.Current => _steps.Current;

    bool IEnumerator.MoveNext() => _steps.MoveNext();

    void IEnumerator.Reset() => _steps.Reset();

    /// <summary>Whoever has asked is gone.</summary>
    void IDisposable.Dispose() => (_steps as IDisposable)?.Dispose();
}
