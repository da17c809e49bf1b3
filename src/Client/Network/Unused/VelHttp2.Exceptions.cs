namespace Qel.Client.Network;

/// <summary>For callers who want to fail in terms of the network. Requests themselves never do: they end as failed.</summary>
public static partial class VelHttp2
{
    public class VelHttp2Exception(string? message = null, Exception? innerException = null) : Exception(message, innerException)
    {
        /// <summary>Stands in for the message if there is one.</summary>
        public string ExtensionMessage { get; init; } = "";

        public override string Message => ExtensionMessage.Length > 0 ? ExtensionMessage : base.Message;
    }

    /// <summary>Nothing can be sent any more.</summary>
    public class CriticalErrorException(string? message = null, Exception? innerException = null)
        : VelHttp2Exception(message, innerException);

    public sealed class NativeErrorException(string? message = null, Exception? innerException = null)
        : CriticalErrorException(message, innerException);

    public sealed class ImplementationException(string? message = null, Exception? innerException = null)
        : CriticalErrorException(message, innerException);

    public sealed class NotImplementationException(string? message = null, Exception? innerException = null)
        : CriticalErrorException(message, innerException);
}
