/*
 * Plays through the calls for help within a team, from the request to the reward, and through the
 * ways in which a call can end early. The owner calls, a helper joins, the owner prepares and
 * enters a battle, and the helper then watches it and fetches his reward. The short helper methods
 * send one request for each of these steps, and the call's id ties them together. Most waiting is
 * done by moving the clock of the world. Each test has a world of its own, so a jump in time
 * disturbs no other.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server.Tests;

/// <summary>Members of a team help each other in league battles.</summary>
public sealed class SupportTests : IAsyncLifetime
{
    private readonly World _world = new();

    /// <summary>
    /// The constructor runs before InitializeAsync, so the world is set up with this clock and with
    /// players who are in a team from the start.
    /// </summary>
    public SupportTests() => _world.Options = _world.Options with { Time = new FastTime(), StartsInTeam = true };

    private FastTime Time => (FastTime)_world.Options.Time;

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public async Task A_friend_lends_his_best_card_and_sees_the_battle()
    {
        var (owner, helper) = (await Enter(), await Enter());
        await helper.LogIn(LanguageType.Japanese);
        var (deck, most) = ((await owner.Fetch()).Deckes![0], (await owner.Fetch()).DisplayData!.SupportMaxNum);
        var players = _world.Host.Server.Players;
        var (user, state) = players.Load(helper.UserId);
        // Makes the helper's copy of the owner's third card his best, at level 99 against 1 for
        // the rest. So the test knows beforehand which card is lent, and that it meets the same
        // card in the owner's deck.
        Array.ForEach(user.Cards!, card => card.Level = card.CardId == deck.Cards![2].CardId ? 99 : 1);
        players.Save(user, state);
        var call = (await Call(owner)).SupportInfo!.SupportId;
        // One player can have only one open call, so the second one is refused while the first
        // lasts.
        Assert.Equal((int)AppResCode.SupportAlreadySeek, (await Call(owner)).ResCode);
        Assert.Equal((int)ChatMsgType.SupportRequest, (await Read(helper)).MsgType);

        Assert.Equal(1, (await Come(helper, call)).ResCode);
        Assert.Equal(helper.UserId, (await Ask(owner, call)).SupportInfo!.SupportUserId);
        Assert.Equal(1, (await Prepare(owner, call)).ResCode);
        // Once the owner has prepared, the helper is bound and can't cancel any more.
        Assert.Equal((int)AppResCode.SupportCannotLeave, (await helper.Ask<ProtocolCmdAppSupportCancelResponse>(
            new ProtocolCmdAppSupportCancelRequest { SupportId = call })).ResCode);
        // Zero says that there is no battle yet. The same request gives the id as soon as the
        // owner has met an opponent.
        Assert.Equal(0, (await AskForBattle(helper)).BattleId);

        await using var fighter = await Contestant.Meet(_world, owner);
        var view = await Watch(helper, (await AskForBattle(helper)).BattleId);
        // The lists in the view run side by side, so the owner's place among the players also
        // finds his league, deck, team and helper.
        var slot = Array.IndexOf(view.ViewBattleInfo!.PlayerIds!, owner.UserId);
        var rules = _world.Host.Server.MasterData;
        var league = new Season(rules, _world.Options.Now).LevelLimitIn(view.ViewBattleInfo.LeagueIds![slot]);
        // The lent card is held down to the lower of two limits, that of support and that of the
        // owner's league. With 10 and 7, say, a card of level 99 would fight at 7.
        var limit = Math.Min(rules.Rows<MstSupportSettingsRecord>()[0].UpperLimitLv, league);
        Assert.Equal(
            (helper.UserId, deck.Cards![2].CardId),
            (view.ViewBattleSupportInfo!.SupportUserIds![slot], view.ViewBattleSupportInfo.SupportCardIds![slot]));
        // By it his game finds the side of his team.
        Assert.Equal((await helper.Fetch()).DisplayData!.TeamName, view.ViewBattleInfo.TeamNames![slot]);
        // Single also makes sure that the lent card replaced the owner's copy, as the deck would
        // otherwise hold it twice.
        Assert.Equal(limit, view.ViewBattleInfo.Decks![slot].Cards!.Single(card => card.CardId == deck.Cards[2].CardId).Level);
        Assert.Equal((int)ChatMsgType.SupportWatch, (await Read(helper)).MsgType);

        await using var watcher = await Contestant.Enter(_world, helper, Invitation.From(view.ViewBattleInfo));
        // Both join before either plays, the helper as audience.
        await Task.WhenAll(fighter.Join(), watcher.Join(RequestCode.JoinAudience));
        await Task.WhenAll(fighter.Play(), watcher.Play(moves: false));
        // The room books the result after the fight. Without this wait the requests below could
        // come too early and find no reward.
        await fighter.Room.Booked;
        // The watcher's own run of the battle must arrive at the very state that the room has as
        // its outcome.
        Assert.Equal(fighter.Room.Outcome!.State, watcher.Battle.States[watcher.Battle.NextCycle]);

        var start = await helper.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
        // A game that starts now learns that a result waits for it, and the next request fetches
        // that result.
        Assert.Equal((BattleType.Masters, helper.UserId), (start.UnclaimedResultBattleType, start.SupportInfo!.SupportUserId));
        var result = await helper.Ask<ProtocolCmdAppSupportBattleResultResponse>(new ProtocolCmdAppSupportBattleResultRequest());
        Assert.Equal((true, EnumAddType.SupportReward), (result.IsValid, result.RewardItems!.Single().Tag));
        // A call that led to a battle uses up one of the owner's calls.
        Assert.Equal(most - 1, (await owner.Fetch()).DisplayData!.SupportNum);
        Assert.Equal(1, (await Read(helper)).Hide);
        var history = await owner.Ask<ProtocolCmdAppUserGetBattleHistoryResponse>(new ProtocolCmdAppUserGetBattleHistoryRequest());
        // The history of battles and that of helpers are separate lists, joined by the battle's
        // id.
        Assert.Equal(
            (history.BattleHistories!.Single().BattleId, helper.UserId),
            (history.BattleSupportHistories!.Single().BattleId, history.BattleSupportHistories![0].SupportUserIds![slot]));
        Assert.Empty(_world.Faults);
    }

    /// <summary>Whoever is left hears of it in time.</summary>
    [Theory]
    [InlineData("calls", "owner")]
    [InlineData("is helped", "owner")]
    [InlineData("is prepared", "owner")]
    [InlineData("is in the queue", "owner")]
    [InlineData("is helped", "ends")]
    public async Task Nobody_waits_for_who_has_gone(string when, string who)
    {
        var (owner, helper) = (await Enter(), await Enter());
        var call = (await Call(owner)).SupportInfo!.SupportId;
        // The cases build on each other: a prepared call has been joined, and one in the queue has
        // been joined and prepared.
        if (when != "calls")
            await Come(helper, call);
        if (when is "is prepared" or "is in the queue")
            await Prepare(owner, call);
        if (when == "is in the queue")
            await owner.Ask<ProtocolCmdAppBattleEntryResponse>(new ProtocolCmdAppBattleEntryRequest { Mode = 1, CurrentDeckId = 1 });
        // Either the owner ends the call himself, or 16 seconds go by without a request from him.
        // That is long enough to count as gone, whereas the 6 seconds in the test of the computer
        // are not.
        if (who == "ends")
            await owner.Ask<ProtocolCmdAppSupportBreakResponse>(new ProtocolCmdAppSupportBreakRequest { SupportId = call });
        else
            Time.Advance(TimeSpan.FromSeconds(16));

        // If nobody had joined yet, the helper tries to come too late; otherwise he asks about the
        // call he had joined. Both must be refused.
        Assert.Equal(Dispatch.Refused, when == "calls" ? (await Come(helper, call)).ResCode : (await Ask(helper, call)).ResCode);
        Assert.Equal(Dispatch.Refused, (await AskForBattle(helper)).ResCode);
        Assert.Equal(1, (await Read(helper)).Hide);
        // The old call must be gone entirely, or this one would be refused as a second.
        Assert.Equal(1, (await Call(owner)).ResCode);
    }

    /// <summary>Both hear that the call is over, and the team doesn't see it any more.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Who_is_removed_from_the_team_waits_for_no_help(bool isHelped)
    {
        var (owner, helper) = (await Enter(), await Enter());
        var call = (await Call(owner)).SupportInfo!.SupportId;
        if (isHelped)
            await Come(helper, call);
        Expel(owner, by: helper);

        // The owner is told that he is in no team, while the helper, who still is, is only
        // refused.
        Assert.Equal((int)AppResCode.NoTeamMember, (await Ask(owner, call)).ResCode);
        Assert.Equal(Dispatch.Refused, isHelped ? (await Ask(helper, call)).ResCode : (await Come(helper, call)).ResCode);
        Assert.Equal(1, (await Read(helper)).Hide);
        // The helper is free again and may call for himself, which he couldn't if the old call
        // still held him.
        Assert.Equal(1, (await Call(helper)).ResCode);
    }

    [Fact]
    public async Task A_helper_who_is_removed_from_the_team_makes_room_for_another()
    {
        var (owner, helper, other) = (await Enter(), await Enter(), await Enter());
        var call = (await Call(owner)).SupportInfo!.SupportId;
        await Come(helper, call);
        Expel(helper, by: owner);

        Assert.Equal((int)AppResCode.NoTeamMember, (await Ask(helper, call)).ResCode);
        // The call itself lives on when only the helper goes. Its place is empty again, shown by
        // the id 0, and the next member can take it.
        Assert.Equal(0, (await Ask(owner, call)).SupportInfo!.SupportUserId);
        Assert.Equal(1, (await Come(other, call)).ResCode);
    }

    [Theory]
    [InlineData("ends the call")]
    [InlineData("leaves the queue")]
    [InlineData("is gone")] // whose game was closed while he was in the queue
    public async Task A_call_without_a_battle_does_not_count(string how)
    {
        var (owner, helper) = (await Enter(), await Enter());
        // Taken before the call, so the check at the end holds whether the server counts late or
        // gives back what it took.
        var most = (await owner.Fetch()).DisplayData!.SupportNum;
        var call = (await Call(owner)).SupportInfo!.SupportId;
        await Come(helper, call);
        await Prepare(owner, call);
        if (how == "ends the call")
            await owner.Ask<ProtocolCmdAppSupportBreakResponse>(new ProtocolCmdAppSupportBreakRequest { SupportId = call });
        else
            await owner.Ask<ProtocolCmdAppBattleEntryResponse>(new ProtocolCmdAppBattleEntryRequest { Mode = 1, CurrentDeckId = 1 });
        // The request that otherwise asks for an opponent leaves the queue when Cancel is set.
        if (how == "leaves the queue")
            await owner.Ask<ProtocolCmdAppGetMatchingResponse>(new ProtocolCmdAppGetMatchingRequest { Cancel = true });
        if (how == "is gone")
            Time.Advance(TimeSpan.FromSeconds(16));

        Assert.Equal(most, (await owner.Fetch()).DisplayData!.SupportNum);
        // Besides the unchanged number, the call must be closed, so that the owner can call again
        // at once.
        Assert.Equal(1, (await Call(owner)).ResCode);
    }

    [Fact]
    public async Task A_computer_comes_if_nobody_else_does()
    {
        var owner = await Enter();
        var call = (await Call(owner)).SupportInfo!.SupportId;
        // At first the place is empty. After 6 seconds the same question is answered with a
        // computer as helper, so people of the team have a short time to come first.
        Assert.Equal(0, (await Ask(owner, call)).SupportInfo!.SupportUserId);
        Time.Advance(TimeSpan.FromSeconds(6));
        Assert.StartsWith($"{ComputerName.Robot}", (await Ask(owner, call)).SupportInfo!.SupportDisplayData!.UserName);
        Assert.Equal(1, (await Prepare(owner, call)).ResCode);
        await using var fighter = await Contestant.Meet(_world, owner);
        var own = fighter.Room.Plan.Sides.Single(side => side.UserId == owner.UserId);
        var other = fighter.Room.Plan.Sides.Single(side => side.UserId != owner.UserId);
        Assert.NotNull(own.Helper);
        // The owner's helper and his opponent must bear different names, so that two computers in
        // one battle can't be confused.
        Assert.NotEqual(own.Helper.Profile.UserName, other.Profile.UserName);
    }

    [Fact]
    public async Task A_computer_that_has_waited_long_can_still_be_helped()
    {
        var helper = await Enter();
        Time.Advance(TimeSpan.FromMinutes(2)); // after the greeting
        // Within two minutes a computer of the team has called by itself, and its message carries
        // the call's id.
        var call = ((Shared.Chat.SupportData)(await Read(helper, ofComputer: true)).MsgContentsData!).SupportId;
        Time.Advance(TimeSpan.FromMinutes(5));
        // A person would count as gone after 16 silent seconds, but a computer's call must still
        // stand after five minutes. The battle is there at once, without any step by an owner.
        Assert.Equal(1, (await Come(helper, call)).ResCode);
        Assert.NotEqual(0, (await AskForBattle(helper)).BattleId);
    }

    /// <summary>All are in one team.</summary>
    private async Task<Device> Enter()
    {
        var device = await Device.Enter(_world);
        await device.Fetch();
        return device;
    }

    /// <summary>
    /// Works directly on the server's objects instead of sending a request, so it takes the lock on
    /// Turn itself. Both must be members when it is called.
    /// </summary>
    private void Expel(Device member, Device by)
    {
        var server = _world.Host.Server;
        lock (server.Turn)
        {
            server.Membership.Expel(
                server.Teams.FindMember(member.UserId)!, server.ProfileOf(member.UserId, default), server.ProfileOf(by.UserId, default));
        }
    }

    private static Task<ProtocolCmdAppSupportSeekResponse> Call(Device device) =>
        device.Ask<ProtocolCmdAppSupportSeekResponse>(new ProtocolCmdAppSupportSeekRequest());

    private static Task<ProtocolCmdAppSupportGetInfoResponse> Ask(Device device, long call) =>
        device.Ask<ProtocolCmdAppSupportGetInfoResponse>(new ProtocolCmdAppSupportGetInfoRequest { SupportId = call });

    private static Task<ProtocolCmdAppSupportJoinResponse> Come(Device device, long call) =>
        device.Ask<ProtocolCmdAppSupportJoinResponse>(new ProtocolCmdAppSupportJoinRequest { SupportId = call });

    private static Task<ProtocolCmdAppSupportPreparateResponse> Prepare(Device device, long call) =>
        device.Ask<ProtocolCmdAppSupportPreparateResponse>(new ProtocolCmdAppSupportPreparateRequest { SupportId = call });

    private static Task<ProtocolCmdAppSupportGetMatchingResponse> AskForBattle(Device device) =>
        device.Ask<ProtocolCmdAppSupportGetMatchingResponse>(new ProtocolCmdAppSupportGetMatchingRequest());

    private static Task<ProtocolCmdAppSupportWatchJoinResponse> Watch(Device device, long battle) =>
        device.Ask<ProtocolCmdAppSupportWatchJoinResponse>(new ProtocolCmdAppSupportWatchJoinRequest { BattleId = battle });

    /// <summary>The message of the call. Computers may call too.</summary>
    private static async Task<Shared.Chat.MsgData> Read(Device device, bool ofComputer = false)
    {
        // Index 0 asks for the chat from its beginning, so a call's message is found even if it
        // was read before.
        var reply = await device.Ask<ProtocolCmdAppChatMsgResponse>(
            new ProtocolCmdAppChatMsgRequest { LastMsgIdx = 0 });
        // IsPerson must differ from ofComputer: for false the sender has to be a person, for true
        // a computer. Without such a message First throws and the test fails. Hidden messages are
        // found too, which is how the tests can check Hide.
        return reply.ChatMsgObjectList!.First(message =>
            message.MsgContentsData is Shared.Chat.SupportData && StoredPlayers.IsPerson(message.UserId) != ofComputer);
    }
}
