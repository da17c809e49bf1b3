using System.Diagnostics.CodeAnalysis;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>All that is said in a team's chat, and what is asked of it. There is no request for what the chat can't show.</summary>
public static class TeamChatMakeRequest
{
    /// <summary>The answer brings no messages.</summary>
    public const long NotGetChatMsgIndex = -1;

    /// <summary>It brings the latest ones, whatever is known.</summary>
    public const long GetLatestAllChatMsgIndex = 0;

    public static ProtocolCmdAppChatMsgRequest MakeGetLog(long lastMsgIdx) => new() { LastMsgIdx = lastMsgIdx };

    /// <param name="message">As it was typed.</param>
    /// <param name="maxTextNum">Signs that a message can have.</param>
    /// <param name="lastMsgIdx">The answer brings what came after this message.</param>
    /// <param name="cutMsg">What of the text can be sent.</param>
    public static ProtocolCmdAppChatMsgRequest? MakeFreeText(string? message, int maxTextNum, long lastMsgIdx, out string cutMsg)
    {
        cutMsg = UIUtil.CutText(message, maxTextNum);
        return IsWritten(cutMsg) ? new() { MsgType = (int)ChatMsgType.Text, Msg = cutMsg, LastMsgIdx = lastMsgIdx } : null;
    }

    /// <summary>Reports a message.</summary>
    public static ProtocolCmdAppChatMsgRequest? MakeBan(long msgIdx) => msgIdx < 1 ? null : new() { BanIdx = msgIdx };

    /// <param name="message">A word about it.</param>
    /// <param name="deckData">It has a tower and cards.</param>
    public static ProtocolCmdAppChatMsgRequest? MakeDeckShare(string? message, DeckData? deckData) =>
        deckData is not { Cards: { Length: > 0 } cards, Tower: { } tower } || !IsWritten(message) ? null : new()
        {
            MsgType = (int)ChatMsgType.DeckShare, Msg = message,
            MsgParamText = string.Join(',', cards.Select(card => card.CardId).Prepend(tower.TowerId)),
        };

    public static ProtocolCmdAppChatMsgRequest? MakeReplayShare(long battleId, string? message) =>
        IsWritten(message) ? new() { MsgType = (int)ChatMsgType.ReplayShare, Msg = message, MsgParam = battleId } : null;

    public static ProtocolCmdAppChatMsgRequest MakeLeagueUp(long leagueId) =>
        new() { MsgType = (int)ChatMsgType.LeagueUp, Msg = "", MsgParam = leagueId };

    public static ProtocolCmdAppChatMsgRequest MakeSubjugationVictory() =>
        new() { MsgType = (int)ChatMsgType.SubjugationVictory, Msg = "" };

    /// <summary>Not every device can show signs that take several characters.</summary>
    private static bool IsWritten([NotNullWhen(true)] string? message) =>
        !string.IsNullOrEmpty(message) && !UIUtil.IsExistMultiChar(message);
}
