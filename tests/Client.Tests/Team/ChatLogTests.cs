/*
 * Checks how TeamChatDataManager sorts, trims and compares its messages, and from which index it
 * fetches next. The manager is a singleton, so the constructor, which runs before each test, gives
 * it a team and empties its log. Nothing is sent; the tests add messages by hand.
 */
using Qel.Client.App;
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.UserTeam;

namespace Qel.Client.Tests.Team;

/// <summary>What the client keeps of the team's messages, and what it asks for next.</summary>
public sealed class ChatLogTests : World
{
    private readonly TeamChatDataManager _chat = TeamChatDataManager.Instance;

    public ChatLogTests()
    {
        _chat.SetTeamData(new() { BasicData = new() { TeamId = 1 } }, new FooterData());
        _chat.SetTeamMemberDisplayData([]);
        _chat.SetUserPosition([]);
        _chat.ClearChatLogAll();
    }

    [Fact]
    public void Fetches_begin_before_the_first_message_that_may_have_changed()
    {
        Assert.Equal(0, _chat.GetReloadMsgIdx());
        Add(1, 2);
        Assert.Equal(2, _chat.GetReloadMsgIdx());
        Add(ChatMsgType.SupportRequest, 3);
        Add(4);
        // The support request at 3 may still change, so fetching stays at 2, just before it,
        // although 4 is known.
        Assert.Equal(2, _chat.GetReloadMsgIdx());

        _chat.RequestReloadMsgIdx(2);
        Assert.Equal(1, _chat.GetReloadMsgIdx());
        Assert.Equal(2, _chat.GetReloadMsgIdx()); // asked for once
    }

    [Theory]
    [InlineData(false, new long[] { 2, 3, 4 })]
    [InlineData(true, new long[] { 2, 4 })]
    [InlineData(true, new long[] { 3, 2 })]
    [InlineData(true, new long[0])]
    public void Answers_that_leave_out_known_messages_are_noticed(bool isUnlike, long[] answer)
    {
        Add(1, 2, 3);
        // Asked from 1 on, the answer must hold the known 2 and 3 in this order. {2, 4} lacks 3,
        // and {3, 2} turns them round.
        Assert.Equal(isUnlike, _chat.IsUnmatchChatLogs(1, [.. answer.Select(index => Make(ChatMsgType.Text, index))]));
        Assert.False(_chat.IsUnmatchChatLogs(0, []));
    }

    [Fact]
    public void Messages_stand_by_time_and_the_oldest_go()
    {
        Add([.. Enumerable.Range(2, TeamChatDataManager.MaxChatLogNum).Select(index => (long)index)]);
        Assert.True(_chat.AddChatLog(Make(ChatMsgType.Text, 900, seconds: 50), out var isNew, out var isMoved));
        Assert.Equal((true, true, TeamChatDataManager.MaxChatLogNum), (isNew, isMoved, _chat.GetMsgLogs().Count));
        Assert.Equal([3, 4], _chat.GetMsgLogs().Take(2).Select(message => message.Idx));
        // Message 900 shares its second with 50 and stands behind it. The oldest, 2, has gone, so
        // 3 is at place 0 and 50 at place 47.
        Assert.Equal([50, 900, 51], _chat.GetMsgLogs().Skip(47).Take(3).Select(message => message.Idx));
    }

    private void Add(params long[] indices) => Array.ForEach(indices, index => Add(ChatMsgType.Text, index));

    private void Add(ChatMsgType type, long index) => Assert.True(_chat.AddChatLog(Make(type, index), out _, out _));

    /// <summary>
    /// The time follows the index unless seconds are given, counted from tomorrow's midnight.
    /// </summary>
    private static MsgData Make(ChatMsgType type, long index, long? seconds = null) =>
        new() { Idx = index, MsgType = (int)type, SendTime = TimeUtil.ServerTime.Date.AddDays(1).AddSeconds(seconds ?? index) };
}
