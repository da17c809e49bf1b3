using Qel.Shared.Protocol;

namespace Qel.Client.Network;

/// <summary>Sends the framework's messages and leaves their answers to the caller.</summary>
public sealed class QelWebApi : WebApi<IProtocolCmd, IProtocolCmd>;
