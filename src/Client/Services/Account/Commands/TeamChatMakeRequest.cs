using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What the game itself says in the team's chat.</summary>
public static class TeamChatMakeRequest
{
    public static ProtocolCmdAppChatMsgRequest MakeLeagueUp(long leagueId) => new() { MsgType = (int)ChatMsgType.LeagueUp, Msg = "", MsgParam = leagueId };

    public static ProtocolCmdAppChatMsgRequest MakeSubjugationVictory() => new() { MsgType = (int)ChatMsgType.SubjugationVictory, Msg = "" };
}
