using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App.Sequence.Home.Team;

public static class TeamProtocolCmdAppResponseExtensions
{
    /// <summary>The server has done what it was asked for.</summary>
    public static bool IsSucceededResponse(this ProtocolCmdAppResponse response) => response.ResCode == Success;
}
