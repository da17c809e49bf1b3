using System.Diagnostics.CodeAnalysis;
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;

namespace Qel.Client.App;

/// <summary>The messages, and from which one on the next fetch has to bring them.</summary>
public sealed partial class TeamChatDataManager
{
    private List<MsgData> Log => _chatBackupData.MsgLogs;

    /// <summary>Takes a message in, or its news.</summary>
    /// <param name="msgData">From the server.</param>
    /// <param name="isNewRecord">It wasn't known.</param>
    /// <param name="isChangeHide">What is shown isn't right any more: something goes, comes or stands elsewhere.</param>
    /// <returns>Whether it is kept.</returns>
    public bool AddChatLog(MsgData? msgData, out bool isNewRecord, out bool isChangeHide)
    {
        (isNewRecord, isChangeHide) = (false, false);
        if (msgData is null || !_chatBackupData.IsValid)
            return false;

        var place = PlaceOf(msgData.Idx);
        if (place >= 0)
        {
            isChangeHide = Log[place].Hide != msgData.Hide;
            Log[place] = msgData;
            return true;
        }

        (isNewRecord, isChangeHide) = (true, Log is [.., var last] && msgData.SendTime < last.SendTime);
        Log.Insert(isChangeHide ? Log.FindLastIndex(known => known.SendTime <= msgData.SendTime) + 1 : Log.Count, msgData);
        if (Log.Count > MaxChatLogNum)
            Log.RemoveAt(0);
        return true;
    }

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<MsgData> GetMsgLogs() => _chatBackupData.IsValid ? Log : [];

    public IReadOnlyList<MsgData> GetDisplayMsgDatas() => [.. GetMsgLogs().Where(message => message.Hide == 0)];

    public MsgData? GetMsgData(long msgIdx) => GetMsgLogs().FirstOrDefault(message => message.Idx == msgIdx);

    /// <summary>What a message brings along, if it is of that kind.</summary>
    public T? GetMsgContentsData<T>(long msgIdx, out MsgData? msgData) where T : class, IMsgContentsData
    {
        msgData = GetMsgData(msgIdx);
        var contents = msgData?.MsgContentsData as T;
        msgData = contents is null ? null : msgData;
        return contents;
    }

    public void ClearChatLogAll() => Log.Clear();

    /// <summary>Drops the messages if all of them haven't been fetched for long.</summary>
    public void CheckChatLogCache()
    {
        if (_chatLogCacheValidTimer.ElapsedMilliseconds > GetChatLogCacheValidMsec())
            Log.Clear();
    }

    /// <summary>Whether an answer leaves out messages that are known, or orders them anew.</summary>
    public bool IsUnmatchChatLogs(long requestLastMsgIdx, IReadOnlyList<MsgData>? reloadMsgDatas)
    {
        var anchor = requestLastMsgIdx > 0 ? PlaceOf(requestLastMsgIdx) : -1;
        return reloadMsgDatas is not null && anchor >= 0
            && !Log.Skip(anchor + 1)
                .Select(message => message.Idx)
                .SequenceEqual(reloadMsgDatas.Take(Log.Count - anchor - 1).Select(message => message.Idx));
    }

    /// <summary>The message after which the next fetch begins. Those that may have changed come again.</summary>
    public long GetReloadMsgIdx()
    {
        var baseTime = TimeUtil.ServerTime - TimeSpan.FromMilliseconds(GetChatLogReloadTargetMarginMsec());
        var reserved = _chatBackupData.ReservedReloadMsgIdx;
        _chatBackupData.ReservedReloadMsgIdx = TeamChatMakeRequest.NotGetChatMsgIndex;
        if (reserved != TeamChatMakeRequest.NotGetChatMsgIndex)
            return reserved;
        if (Log.Find(message => IsNeedReloadeChatLogMsg(baseTime, message)) is { } live && GetPreMsgIdx(live.Idx) is >= 0 and var before)
            return before;
        return Log is [.., { Idx: > 0 and var last }] ? last : TeamChatMakeRequest.GetLatestAllChatMsgIndex;
    }

    /// <summary>The next fetch brings this message again; 0 brings all.</summary>
    public void RequestReloadMsgIdx(long msgIdx)
    {
        var index = msgIdx == TeamChatMakeRequest.GetLatestAllChatMsgIndex ? msgIdx : GetPreMsgIdx(msgIdx);
        if (index != TeamChatMakeRequest.NotGetChatMsgIndex)
            _chatBackupData.ReservedReloadMsgIdx = index;
    }

    /// <summary>The message before that one; 0 if there is none, -1 if that can't be said.</summary>
    public long GetPreMsgIdx(long msgIdx)
    {
        if (msgIdx < 1 || !_chatBackupData.IsValid)
            return TeamChatMakeRequest.NotGetChatMsgIndex;

        var place = PlaceOf(msgIdx);
        return place > 0 ? Log[place - 1].Idx : TeamChatMakeRequest.GetLatestAllChatMsgIndex;
    }

    /// <summary>Something can still become of it.</summary>
    public static bool IsNeedReloadeChatLogMsg(DateTimeOffset baseDateTimeOffset, [NotNullWhen(true)] MsgData? log) =>
        log is not null && log.SendTime > baseDateTimeOffset && (ChatMsgType)log.MsgType switch
        {
            ChatMsgType.JoinRequest => log.MsgContentsData is JoinRequestData { Status: 0 },
            >= ChatMsgType.KumiteRequest and <= ChatMsgType.SupportRequest => true,
            ChatMsgType.CoSubjugationWatch or ChatMsgType.KumiteWatch or ChatMsgType.SupportWatch => true,
            _ => false,
        };

    /// <summary>The nearest message above that one that still asks the player for something.</summary>
    public MsgData? SearchNextJumpTarget(long baseMsgIdx)
    {
        var now = TimeUtil.ServerTime;
        for (var place = _chatBackupData.IsValid ? PlaceOf(baseMsgIdx) - 1 : -1; place >= 0; place--)
        {
            if (IsSearchTargetMsgData(now, Log[place]))
                return Log[place];
        }

        return null;
    }

    public static bool IsSearchTargetMsgData(DateTimeOffset nowTimeOffset, MsgData? msgData) =>
        msgData is { Hide: 0 } && (ChatMsgType)msgData.MsgType switch
        {
            ChatMsgType.JoinRequest => msgData.MsgContentsData is JoinRequestData { Status: 0 },
            ChatMsgType.SupportRequest => msgData.MsgContentsData is SupportData,
            ChatMsgType.GiftSend => msgData.MsgContentsData is GiftSendData { Status: 0 } gift
                && IsValidatedPeriod(nowTimeOffset, gift.LimitTime),
            _ => false,
        };

    /// <summary>A gift ends a little before its time, as the way to the server takes some.</summary>
    public static bool IsValidatedPeriod(DateTimeOffset nowTime, DateTimeOffset limitTime) => GetAdjustLimitTime(limitTime) > nowTime;

    public static DateTimeOffset GetAdjustLimitTime(DateTimeOffset limitTime) =>
        limitTime - TimeSpan.FromMilliseconds(GetLimitTimeMarginMsec());

    private int PlaceOf(long msgIdx) => Log.FindIndex(message => message.Idx == msgIdx);
}
