using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What is said in the team's chat by the game itself, or with something to look at.</summary>
public static class TeamChatMakeRequest
{
    public static ProtocolCmdAppChatMsgRequest MakeLeagueUp(long leagueId) => new() { MsgType = (int)ChatMsgType.LeagueUp, Msg = "", MsgParam = leagueId };

    public static ProtocolCmdAppChatMsgRequest MakeSubjugationVictory() => new() { MsgType = (int)ChatMsgType.SubjugationVictory, Msg = "" };

    public static ProtocolCmdAppChatMsgRequest MakeReplayShare(long battleId, string message) =>
        new() { MsgType = (int)ChatMsgType.ReplayShare, Msg = message, MsgParam = battleId };

    /// <param name="message">A word about it.</param>
    /// <param name="deck">It has a tower and cards.</param>
    public static ProtocolCmdAppChatMsgRequest MakeDeckShare(string message, DeckData deck) => new()
    {
        MsgType = (int)ChatMsgType.DeckShare, Msg = message, MsgParamText = string.Join(',', (deck.Cards ?? []).Select(card => card.CardId).Prepend(deck.Tower?.TowerId ?? 0)),
    };
}
