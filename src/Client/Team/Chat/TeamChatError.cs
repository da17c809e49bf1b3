using Qel.Shared.Constants.ResCode;

namespace Qel.Client.App;

/// <summary>What the chat says when something can't be done.</summary>
public static class TeamChatError
{
    /// <summary>Here they mean something else than elsewhere.</summary>
    private static readonly Dictionary<int, MstMessageEnum> _resCodeToUniqueMessages = new()
    {
        [(int)AppResCode.NoTeamMember] = MstMessageEnum.NoTeamMemberFromChat,
    };

    public static string GetMessage(int resCode)
    {
        if (_resCodeToUniqueMessages.TryGetValue(resCode, out var own))
            return Message.Get(own);

        var text = resCode == CommonResCode.Success ? "" : Message.GetErrorMessage(resCode);
        return text.Length > 0 ? text : Message.Get(MstMessageEnum.ErrorQuit);
    }
}
