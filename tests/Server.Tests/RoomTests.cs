/*
 * Lets players open, join, watch and leave rooms, and follows the battles that come of them.
 * Create and Join send the same request with a different entry type; after that Meet asks until
 * the server names a battle or gives up. Enter turns that answer into a Contestant who can join
 * and play. Time runs through FastTime, so the server's waiting and the tests' own go by the same
 * clock.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server.Tests;

/// <summary>Battles of players who have agreed on them.</summary>
public sealed class RoomTests : IAsyncLifetime
{
    private readonly World _world = new();

    /// <summary>
    /// Set before the world starts in InitializeAsync. Wait relies on it, as it casts the clock
    /// back to FastTime.
    /// </summary>
    public RoomTests() => _world.Options = _world.Options with { Time = new FastTime() };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>
    /// The whole way of a room: opened, filled, played, watched and closed. Afterwards the result
    /// can be fetched and stands in the history, but points and wins are as before.
    /// </summary>
    [Fact]
    public async Task Two_friends_play_while_a_third_watches()
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world), Device.Enter(_world));
        var before = (await devices[0].Fetch()).DisplayData!;
        var room = (await Create(devices[0])).RoomInfo!;
        Assert.Equal(room.RoomId, (await Find(devices[1], room.RoomId)).RoomInfo!.RoomId);
        // The room is there, but has no battle to show yet; the same request succeeds further
        // down, once both players have met.
        Assert.Equal((int)AppResCode.RoomWaitWatch, (await Watch(devices[2], room.RoomId)).ResCode);
        Assert.Equal(1, (await Join(devices[1], room.RoomId)).ResCode);
        // Two players fill a room, and from then on a third can neither look it up nor join it.
        Assert.Equal((int)AppResCode.RoomMax, (await Find(devices[2], room.RoomId)).ResCode);
        Assert.Equal((int)AppResCode.RoomMax, (await Join(devices[2], room.RoomId)).ResCode);

        var players = await Task.WhenAll(Enter(devices[0]), Enter(devices[1]));
        await using var one = players[0];
        await using var other = players[1];
        // The invitation made from a watcher's answer has its type set by hand, as Enter does for
        // the players.
        await using var watcher = await Contestant.Enter(
            _world, devices[2], Invitation.From((await Watch(devices[2], room.RoomId)).ViewBattleInfo!) with { Type = BattleType.Room });
        // The defaults of Create, normal01 and EVENT, reach the invitation as map 10101 and rule
        // 2.
        Assert.Equal((one.Invitation.BattleId, 10101, 2), (other.Invitation.BattleId, one.Invitation.Map, one.Invitation.Rule));
        await Task.WhenAll(one.Join(), other.Join(), watcher.Join(RequestCode.JoinAudience));
        var live = await devices[2].Ask<ProtocolCmdAppGetCurrentBattlesResponse>(new ProtocolCmdAppGetCurrentBattlesRequest());
        // Battles in rooms stay out of the public list, though this one is running and has a
        // watcher.
        Assert.DoesNotContain(live.Battles!, battle => battle.BattleId == one.Invitation.BattleId);
        await Task.WhenAll(one.Play(), other.Play(), watcher.Play(moves: false));
        // The result has to be booked before the outcome is compared and before the players ask
        // for it.
        await one.Room.Booked;
        // Each client reckons the battle for itself, so equal states at the end show that none has
        // drifted from the server.
        Assert.All(players, player => Assert.Equal(one.Room.Outcome!.State, player.Battle.States[player.Battle.NextCycle]));
        Assert.Equal(one.Room.Outcome!.State, watcher.Battle.States[watcher.Battle.NextCycle]);

        foreach (var device in devices[..2])
        {
            // The start data must name the unclaimed battle as one from a room before its result
            // is fetched.
            var start = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
            Assert.Equal(BattleType.Room, start.UnclaimedResultBattleType);
            var result = await device.Ask<ProtocolCmdAppRoomBattleResultResponse>(new ProtocolCmdAppRoomBattleResultRequest());
            Assert.True(result.IsValid);
            Assert.Empty(result.RewardItems!);
            var history = (await device.Ask<ProtocolCmdAppUserGetBattleHistoryResponse>(
                new ProtocolCmdAppUserGetBattleHistoryRequest())).BattleHistories!;
            Assert.Equal(
                (one.Invitation.BattleId, (int)BattleType.Room, 0),
                (history.Single().BattleId, history[0].BattleType, history[0].GetPoint));
        }
        var after = (await devices[0].Fetch()).DisplayData!;
        Assert.Equal((before.Point, before.WinCnt), (after.Point, after.WinCnt));
        Assert.Equal((int)AppResCode.RoomAlreadyBreak, (await Find(devices[1], room.RoomId)).ResCode);
        Assert.Empty(_world.Faults);
    }

    /// <summary>
    /// The guest has already joined when the creator goes. In the first three cases no battle comes
    /// about and the guest's asking times out; in the last there is a battle, to which the creator
    /// never connects.
    /// </summary>
    [Theory]
    [InlineData("leaves")]
    [InlineData("is silent")]
    [InlineData("opens another room")]
    [InlineData("is killed while the battle loads")]
    public async Task Guests_are_free_soon_after_the_creator_has_gone(string how)
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world));
        var room = (await Create(devices[0])).RoomInfo!.RoomId;
        await Join(devices[1], room);
        if (how == "leaves")
            Assert.Equal(CancelState.Success, (await Ask(devices[0], cancel: true)).Cancel);
        if (how == "opens another room")
            await Create(devices[0]);
        // One asking by the creator is enough to bring about the battle; after it he does nothing
        // more.
        if (how == "is killed while the battle loads")
            await Ask(devices[0]);

        // Taken from the world's own clock, so the limit below is in its seconds and not in those
        // of the test run.
        var start = _world.Options.Time.GetTimestamp();
        var reply = await Meet(devices[1]);
        // A Url means that there is a battle. The guest then has to enter it and play on until he
        // is told of the creator's absence.
        if (reply.Url is not null)
        {
            await using var guest = await Contestant.Enter(_world, devices[1], Invitation.From(reply));
            await guest.Join();
            await guest.Play(moves: false);
            Assert.Contains((ResponseCode.JoinPlayer, -1), guest.Notices);
        }
        Assert.Equal(reply.Url is null ? (int)AppResCode.MatchingTimedOut : 1, reply.ResCode);
        Assert.Equal(how == "is killed while the battle loads", reply.Url is not null);
        Assert.InRange(_world.Options.Time.GetElapsedTime(start).TotalSeconds, 0, 40); // the 15 that the server waits, and some on the way
        Assert.Equal((int)AppResCode.RoomAlreadyBreak, (await Find(devices[1], room)).ResCode);
    }

    /// <summary>
    /// Opening a room of his own takes the guest out of the first one, and his seat is free for
    /// somebody else.
    /// </summary>
    [Fact]
    public async Task A_room_stays_open_when_its_guest_goes_elsewhere()
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world), Device.Enter(_world));
        var room = (await Create(devices[0])).RoomInfo!.RoomId;
        await Join(devices[1], room);
        await Create(devices[1]);
        Assert.Equal(1, (await Join(devices[2], room)).ResCode);
        // Sorted on both sides, because the order of the two in the battle is not what is tested.
        Assert.Equal(
            devices.Where(device => device != devices[1]).Select(device => device.UserId).Order(),
            (await Meet(devices[0])).UserIds!.Order());
    }

    /// <summary>
    /// Whoever is in a battle can neither open nor join a room, whichever kind the battle is.
    /// Entering the league is refused from a room's battle, but succeeds from a league battle.
    /// </summary>
    [Theory]
    [InlineData(BattleType.Room, Dispatch.Refused)]
    [InlineData(BattleType.Masters, 1)] // he is led back into it
    public async Task Nobody_stands_in_two_battles(BattleType first, int leagueCode)
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world));
        var room = (await Create(devices[0])).RoomInfo!.RoomId;
        if (first == BattleType.Room)
            await Join(devices[1], room);
        // The creator's asking alone starts the room's battle; the guest need not ask for it.
        var battle = first == BattleType.Room
            ? (await Meet(devices[0])).BattleId
            : (await Contestant.Meet(_world, devices[1])).Invitation.BattleId;

        Assert.Equal((int)AppResCode.RoomAlreadyJoinOther, (await Create(devices[1])).ResCode);
        Assert.Equal((int)AppResCode.RoomAlreadyJoinOther, (await Join(devices[1], room)).ResCode);
        Assert.Equal(
            leagueCode,
            (await devices[1].Ask<ProtocolCmdAppBattleEntryResponse>(new ProtocolCmdAppBattleEntryRequest { CurrentDeckId = 1 })).ResCode);
        // The start data offers the way back into the first battle, so none of the attempts above
        // has displaced it.
        Assert.Equal(
            battle,
            (await devices[1].Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest())).ReconnectBattleInfo!.BattleId);
    }

    [Fact]
    public async Task Rooms_are_refused_with_a_reason()
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world));
        Assert.Equal((int)AppResCode.RoomInvalidMap, (await Create(devices[0], MstStageEnum.tr_normal01)).ResCode);
        Assert.Equal((int)AppResCode.RoomInvalidRule, (await Create(devices[0], rule: (MstRoommatchRuleBaseEnum)9)).ResCode);
        Assert.Equal((int)AppResCode.RoomInvalidRoomId, (await Join(devices[0], 1)).ResCode);
        // Without a room the asking ends as timed out, which also shows that the refused attempts
        // left no room behind.
        Assert.Equal((int)AppResCode.MatchingTimedOut, (await Ask(devices[0])).ResCode);

        // Room numbers have six digits, which is why the 1 above cannot be one.
        var room = (await Create(devices[0], canWatch: false)).RoomInfo!.RoomId;
        Assert.InRange(room, 100_000, 999_999);
        Assert.Equal((int)AppResCode.RoomFailJoin, (await Join(devices[0], room)).ResCode);
        // A room closed to watchers says so at once, instead of asking them to wait for the
        // battle.
        Assert.Equal((int)AppResCode.RoomCannotWatch, (await Watch(devices[1], room)).ResCode);
        Assert.Equal(1, (await Ask(devices[0])).ResCode); // all that has closed nothing
    }

    private static Task<ProtocolCmdAppRoomBattleEntryResponse> Create(
        Device device, MstStageEnum map = MstStageEnum.normal01,
        MstRoommatchRuleBaseEnum rule = MstRoommatchRuleBaseEnum.EVENT,
        bool canWatch = true) =>
        device.Ask<ProtocolCmdAppRoomBattleEntryResponse>(new ProtocolCmdAppRoomBattleEntryRequest
        {
            EntryType = CreatorJoinnerEnum.Creator, Map = map, RoommatchRuleBase = rule, EnableWatch = canWatch, UseDeckId = 1,
        });

    private static Task<ProtocolCmdAppRoomBattleEntryResponse> Join(Device device, long room) =>
        device.Ask<ProtocolCmdAppRoomBattleEntryResponse>(
            new ProtocolCmdAppRoomBattleEntryRequest { EntryType = CreatorJoinnerEnum.Joinner, RoomId = room, UseDeckId = 1 });

    private static Task<ProtocolCmdAppRoomGetInfoResponse> Find(Device device, long room) =>
        device.Ask<ProtocolCmdAppRoomGetInfoResponse>(new ProtocolCmdAppRoomGetInfoRequest { RoomId = room });

    private static Task<ProtocolCmdAppRoomWatchJoinResponse> Watch(Device device, long room) =>
        device.Ask<ProtocolCmdAppRoomWatchJoinResponse>(new ProtocolCmdAppRoomWatchJoinRequest { RoomId = room });

    private static Task<ProtocolCmdAppRoomGetMatchingResponse> Ask(Device device, bool cancel = false) =>
        device.Ask<ProtocolCmdAppRoomGetMatchingResponse>(new ProtocolCmdAppRoomGetMatchingRequest { Cancel = cancel });

    /// <summary>Asks until there is a battle, or none will be.</summary>
    private async Task<ProtocolCmdAppRoomGetMatchingResponse> Meet(Device device)
    {
        // Code 1 without a Url means that the wait goes on. The loop has no limit of its own and
        // ends when the server sends a battle or another code.
        var reply = await Ask(device);
        while (reply is { ResCode: 1, Url: null })
        {
            await Wait(1);
            reply = await Ask(device);
        }
        return reply;
    }

    /// <summary>
    /// Waits in Meet first, so for a guest it returns only when the creator has asked too.
    /// </summary>
    private async Task<Contestant> Enter(Device device) =>
        await Contestant.Enter(_world, device, Invitation.From(await Meet(device)) with { Type = BattleType.Room }, (int)device.UserId);

    private Task Wait(int seconds) => ((FastTime)_world.Options.Time).Wait(TimeSpan.FromSeconds(seconds));
}
