/*
 * Plays battles from end to end: a Device finds an opponent, a Contestant joins the room over a
 * web socket and computes the battle itself, and the tests compare its States with the outcome
 * that the server booked. Play runs until its condition holds, or to the end without one; then
 * OutcomeOf waits for the booking and ResultOf fetches the player's result. Battles run on the
 * FastTime of the options, so waiting for them goes through Time.Wait, while Task.Delay waits in
 * real time. Most tests end by checking that _world.Faults is empty, to catch errors that no reply
 * shows.
 */
using System.Net.WebSockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography.X509Certificates;
using Qel.Shared.Battle;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server.Tests;

/// <summary>Whole battles over the server, with clients that compute them on their own.</summary>
public sealed class BattleTests : IAsyncLifetime
{
    private readonly World _world = new();

    /// <summary>
    /// Set here because InitializeAsync runs after the constructor. There are two tickets so that a
    /// second bet on the same battle can't be refused merely for want of one.
    /// </summary>
    public BattleTests() => _world.Options = _world.Options with
    {
        Time = new FastTime(),
        StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.BETTICKET] = 2 },
    };

    /// <summary>
    /// The cast holds as long as tests change the options by "with" and leave Time as it is.
    /// </summary>
    private FastTime Time => (FastTime)_world.Options.Time;

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>One of them loses the connection for some seconds in the middle.</summary>
    [Fact]
    public async Task Two_players_see_the_same_battle_and_so_does_its_replay()
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world));
        // Both look for an opponent at the same time, so that they find each other and not a
        // computer.
        var players = await Task.WhenAll(Contestant.Meet(_world, devices[0], 1), Contestant.Meet(_world, devices[1], 2));
        await using var one = players[0];
        await using var other = players[1];
        Assert.Equal(one.Invitation.BattleId, other.Invitation.BattleId);
        await Task.WhenAll(one.Join(), other.Join());
        // The break ends only when the other side has noted it, which its second entry in Absences
        // shows.
        await Task.WhenAll(one.Play(), PlayWithBreak(other, () => one.Battle.Absences.Count > 1));

        var outcome = await OutcomeOf(one);
        Assert.All(players, player => Assert.True(player.Orders > 20));
        // Each entry is a set of bits, one for each missing player: first nobody, then the other
        // player's bit, then nobody again. A player numbered 1 would show as 2.
        Assert.Equal([0, 1 << (int)other.Player, 0], one.Battle.Absences);
        // Sorted by cycle because sequences are compared. The cycles have to match too, so whoever
        // was away must have caught up on those he missed.
        Assert.Equal(one.Battle.States.OrderBy(state => state.Key), other.Battle.States.OrderBy(state => state.Key));
        // The two clients could agree and both be wrong, so the last state is also held against
        // the server's own.
        Assert.Equal(outcome.State, one.Battle.States[one.Battle.NextCycle]);

        var results = await Task.WhenAll(ResultOf(one.Device), ResultOf(other.Device));
        // The results stand in the order of one and other, which says nothing about who is at
        // home.
        var home = results[one.Player == PlayerType.PType_Home01 ? 0 : 1];
        // A player's result is 0 for a win, 1 for a loss and 2 for a draw, and BATTLE_RESULT
        // counts from 1 as the home side sees it. A loss at home, 1, is thus 2, the visitor's win.
        Assert.Equal(outcome.Result, (BATTLE_RESULT)(1 + home.Result));
        // A win and a loss add up to 0 + 1 = 1, two draws to 2 + 2 = 4.
        Assert.Equal(home.Result == 2 ? 4 : 1, results.Sum(result => result.Result));
        // Both began with 0 points. The loser stays there, a draw brings only the points for the
        // first tower, and a win 30 more.
        Assert.All(results, result => Assert.Equal(
            result.Result == 1 ? 0 : result.RankInfo!.FirstTowerBreakPoint + (result.Result == 0 ? 30 : 0), result.RankInfo!.NewPoint));
        Assert.All(results, result => Assert.Equal(result.RankInfo!.NewPoint, result.RankInfo.SumPoint));
        // Gold and a pack, or a small one for comfort.
        Assert.All(results, result => Assert.Equal(result.Result switch { 0 => 2, 1 => 1, _ => 0 }, result.RewardItems!.Count));

        var missions = await one.Device.Ask<ProtocolCmdAppGetMissionListResponse>(new ProtocolCmdAppGetMissionListRequest());
        Assert.Equal(1, CountOf(missions, MstMissionClearTypeEnum.Battles));
        // The mission stops counting at 50, however many cards were played.
        Assert.Equal(
            Math.Min(50, one.Battle.CardsPlayed(one.Player == PlayerType.PType_Home01 ? 0 : 1)),
            CountOf(missions, MstMissionClearTypeEnum.Cards));
        // Whether such a play happens depends on the battle, so the test asks only that the
        // mission and the list agree.
        Assert.Equal(CountOf(missions, MstMissionClearTypeEnum.NicePlays) > 0, missions.NicePlayDataList!.Any(play => play.CrntCount > 0));

        using var replay = await Replay(one.Device, one.Invitation.BattleId);
        Assert.Equal(one.Battle.States.OrderBy(state => state.Key), replay.States.OrderBy(state => state.Key));

        // They go on at once, while both still have their connections to the first battle.
        await using var next = await Contestant.Meet(_world, devices[1]);
        Assert.NotEqual(one.Invitation.BattleId, next.Invitation.BattleId);

        // The room outlives the battle for a while. Only when it is gone does the server have to
        // answer for a battle it no longer holds.
        while (_world.Host.Battles.Find(one.Invitation.BattleId) is not null)
            await Time.Wait(TimeSpan.FromSeconds(1));
        Assert.Equal((ResponseCode.Reconnect, 4), await ComeBack(one)); // the result is there
        Assert.Empty(_world.Faults);
    }

    /// <summary>Asks for a battle that the server doesn't know any more.</summary>
    private static async Task<(ResponseCode Code, int Error)> ComeBack(Contestant player)
    {
        // Old notices would end the loop below at once and be taken for the answer.
        player.Notices.Clear();
        await player.Join(RequestCode.Reconnect);
        while (player.Notices.Count == 0)
        {
            await Task.Delay(1);
            player.Read();
        }

        // Single also fails if more than one answer has come.
        return player.Notices.Single();
    }

    /// <summary>
    /// Goes from the missions of the reply to their rows in the master data, as only those tell the
    /// type. The first match counts, and a type without a mission throws.
    /// </summary>
    private int CountOf(ProtocolCmdAppGetMissionListResponse missions, MstMissionClearTypeEnum type) => missions.MissionDataList!
        .First(mission => _world.Host.Server.MasterData.Rows<MstMissionRecord>()
            .First(row => row.Id == mission.MissionId).ClearType == (long)type).Cnt;

    /// <summary>The program ends in the middle of a battle against the computer. After the next login it goes on.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the server was part of it
    public async Task A_player_comes_back_into_a_battle(bool endsServer)
    {
        var device = await Device.Enter(_world);
        // The block disposes the contestant at its end, which stands for the program that is
        // closed in mid-battle.
        await using (var before = await Contestant.Meet(_world, device))
        {
            Assert.Contains(before.Invitation.Players, player => player.Name?.StartsWith(ComputerName.Robot) == true);
            await before.Join();
            await before.Play(() => before.Battle.NextCycle > 300);
        }

        if (endsServer)
            await _world.Restart();
        await device.LogIn();
        var user = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
        // The battle still runs, so there is nothing to claim yet.
        Assert.Equal(BattleType.NONE, user.UnclaimedResultBattleType);
        // The way back comes from the user data alone, since a program that has just started knows
        // nothing of its earlier invitation.
        await using var player = await Contestant.Enter(_world, device, Invitation.From(user.ReconnectBattleInfo!));
        await player.Join(RequestCode.Reconnect);
        await player.Play(moves: false);
        // He has to rebuild what he missed from what the server sends; a gap would show in the
        // last state.
        Assert.Equal((await OutcomeOf(player)).State, player.Battle.States[player.Battle.NextCycle]);
        // The index is that of the other side: the computer must have gone on playing.
        Assert.True(player.Battle.CardsPlayed(player.Player == PlayerType.PType_Home01 ? 1 : 0) > 2);

        user = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
        // Once the battle is over there is nothing to come back to, but a result waits. Asking for
        // it takes it off, as the next user data shows.
        Assert.Equal((null, BattleType.Masters), (user.ReconnectBattleInfo, user.UnclaimedResultBattleType));
        await ResultOf(device);
        user = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
        Assert.Equal(BattleType.NONE, user.UnclaimedResultBattleType);
        Assert.Empty(_world.Faults);
    }

    /// <summary>His game tries again and again meanwhile, and so comes before the server has found his battle.</summary>
    [Fact]
    public async Task Nobody_hears_from_a_starting_server_that_his_battle_is_over()
    {
        await using var player = await Contestant.Meet(_world, await Device.Enter(_world));
        await player.Join();
        await player.Play(() => player.Battle.NextCycle > 300);
        // The new server must listen on the port of the old one, for the player knows only the
        // address in his invitation.
        _world.Options = _world.Options with { Port = _world.Host.Addresses.Game.Port };
        var certificate = _world.Host.CertificateFile;
        Task<ResponseHeader>? answer = null;
        // Only started here, not awaited: the answer can't come before the server is up, and
        // Restart has to go on for that.
        await _world.Restart(() => answer = ComeBack(player, World.TrustOnly(certificate)));
        var header = await answer!;
        Assert.Equal((ResponseCode.Reconnect, ErrorCode.Success), (header.ResponseNo, header.ErrorCode));
    }

    private static async Task<ResponseHeader> ComeBack(Contestant player, X509ChainPolicy trust)
    {
        // One client serves all tries and carries the trust in the server's certificate.
        using var way = new HttpClient(new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = trust } });
        while (true)
        {
            // A ClientWebSocket can't connect a second time after a failure, so each try needs a
            // new one.
            using var socket = new ClientWebSocket();
            try
            {
                await socket.ConnectAsync(new Uri(player.Invitation.Url!), way, default);
            }
            catch (WebSocketException)
            {
                continue; // the server isn't there yet
            }
            var request = new ReconnectData { Header = player.Header(RequestCode.Reconnect), BattleId = player.Invitation.BattleId };
            await socket.SendAsync(BattleFrame.BytesOf(request).ToArray(), WebSocketMessageType.Binary, endOfMessage: true, default);
            // Has room for the header alone, and only that is read; whatever follows doesn't
            // matter here.
            var answer = new byte[Marshal.SizeOf<ResponseHeader>()];
            await socket.ReceiveAsync(answer, default);
            return MemoryMarshal.Read<ResponseHeader>(answer);
        }
    }

    /// <summary>Nobody undoes a battle by closing the game: it takes its course without him.</summary>
    [Fact]
    public async Task A_battle_that_is_over_when_the_server_starts_again_has_its_result()
    {
        var device = await Device.Enter(_world);
        await using (var player = await Contestant.Meet(_world, device))
        {
            await player.Join();
            await player.Play(() => player.Battle.NextCycle > 100);
        }

        // Ten minutes pass during the restart, more than the battle had left, so the server finds
        // it over when it comes back.
        await _world.Restart(() => Time.Advance(TimeSpan.FromMinutes(10)));
        await device.LogIn();
        var user = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
        // Instead of a way back into the battle he gets its result to claim.
        Assert.Equal((null, BattleType.Masters), (user.ReconnectBattleInfo, user.UnclaimedResultBattleType));
        var result = await ResultOf(device);
        Assert.Equal(((byte)WinState.Lose, 0), (result.Result, result.RankInfo!.NewPoint));
        await _world.Restart(); // and it is booked only once
        await device.LogIn();
        // A second booking after the second restart would show as another entry in the history.
        Assert.Single((await device.Ask<ProtocolCmdAppUserGetBattleHistoryResponse>(
            new ProtocolCmdAppUserGetBattleHistoryRequest())).BattleHistories!);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Computers play if nobody else does.</summary>
    [Fact]
    public async Task A_watcher_sees_a_battle_and_bets_on_it()
    {
        var device = await Device.Enter(_world);
        var list = await device.Ask<ProtocolCmdAppGetCurrentBattlesResponse>(new ProtocolCmdAppGetCurrentBattlesRequest());
        Assert.Equal(3, list.Battles!.Length);
        // Nobody fights twice at once.
        Assert.Distinct(list.Battles.SelectMany(battle => Invitation.From(battle).Players).Select(player => player.Name));
        // Kept from before the battle, since the payment for the bet is worked out from them
        // below.
        var points = list.Battles[0].RankPoints!;
        await using var watcher = await Contestant.Enter(_world, device, Invitation.From(list.Battles[0]));
        await watcher.Join(RequestCode.JoinAudience);
        await watcher.Play(() => watcher.Battle.NextCycle > 100, moves: false);
        Assert.Equal(1, watcher.Battle.Audience);

        var bet = new ProtocolCmdAppBetCurrentBattleRequest { BattleId = watcher.Invitation.BattleId, TeamTypeId = 0, BetTicketCount = 1 };
        Assert.Equal(1, (await device.Ask<ProtocolCmdAppBetCurrentBattleResponse>(bet)).ResCode);
        // One ticket is left, so this refusal means that a battle takes one bet from a player.
        Assert.Equal(-1, (await device.Ask<ProtocolCmdAppBetCurrentBattleResponse>(bet)).ResCode);
        Assert.Equal(3, (await BetResultOf(watcher)).Status);
        await watcher.Play(moves: false);

        // However little happens, he knows how far the battle is. Orders come up to three cycles ahead.
        var reports = watcher.Battle.Reports;
        // Each report is paired with the one before it. A report may fall back by three cycles if
        // an order ran ahead before it; 13 allows for ten cycles and those three.
        Assert.All(reports.Skip(1).Zip(reports), pair => Assert.InRange(pair.First - pair.Second, -3, 13));
        Assert.InRange(watcher.Battle.NextCycle - reports[^1], -3, 10);

        var outcome = await OutcomeOf(watcher);
        var result = await BetResultOf(watcher);
        Assert.Equal(outcome.State, watcher.Battle.States[watcher.Battle.NextCycle]);
        Assert.Equal((outcome.HomeDeadTower, outcome.VisitorDeadTower), (result.HomeDeadTower, result.VisitorDeadTower));
        // Tickets and coins for a bet on the home side. Its win pays ten coins times a rate of 3,
        // one more for every 100 points it is behind, held between 1 and 5: 200 behind gives 3 + 2
        // = 5 and so 50 coins, 200 ahead gives 10. A visitor's win pays nothing, and otherwise the
        // ticket comes back.
        Assert.Equal(outcome.Result switch
        {
            BATTLE_RESULT.Result_HomeWin => (0L, 10 * Math.Clamp(3 + (points[2] - points[0]) / 100, 1, 5)), // who is behind pays more
            BATTLE_RESULT.Result_VisitorWin => (0, 0),
            _ => (1, 0),
        }, (CountOf(result, MstItemEnum.BETTICKET), CountOf(result, MstItemEnum.BETCOIN)));
        // After the result has been fetched, no bet is open any more.
        Assert.Equal(-1, (await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest())).BettedBattleId);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Spectators see a minute run down, and what they press at its end has its way to go.</summary>
    [Theory]
    [InlineData(61, 1)]
    [InlineData(70, -1)]
    public async Task Bets_are_taken_for_a_minute_of_the_battle(int second, int code)
    {
        var device = await Device.Enter(_world);
        BattleRoom? room;
        // Takes any running battle that has reached the second. The steps are short so that it is
        // found soon after: with 61, a late find could fall behind the end of betting.
        while ((room = _world.Host.Battles.Running.FirstOrDefault(room => room.Clock.TotalSeconds >= second)) is null)
        {
            // Some end sooner, and others begin in their place.
            await device.Ask<ProtocolCmdAppGetCurrentBattlesResponse>(new ProtocolCmdAppGetCurrentBattlesRequest());
            await Time.Wait(TimeSpan.FromSeconds(0.5));
        }

        var bet = new ProtocolCmdAppBetCurrentBattleRequest { BattleId = room.Plan.Id, BetTicketCount = 1 };
        Assert.Equal(code, (await device.Ask<ProtocolCmdAppBetCurrentBattleResponse>(bet)).ResCode);
    }

    /// <summary>The watchers' list has three places, and those who look at it first have filled them with computers.</summary>
    [Fact]
    public async Task Computers_leave_their_places_to_people()
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world), Device.Enter(_world));
        // The first look fills the three places with computers, which the battle of the two people
        // then has to push out.
        await List();
        await using var player = (await Task.WhenAll(Contestant.Meet(_world, devices[0]), Contestant.Meet(_world, devices[1])))[0];
        var shown = await List();
        // The list doesn't grow for them: one battle of computers has to give way.
        Assert.Equal(3, shown.Length);
        Assert.Contains(player.Invitation.BattleId, shown);

        async Task<long[]> List() => [.. (await devices[2].Ask<ProtocolCmdAppGetCurrentBattlesResponse>(
            new ProtocolCmdAppGetCurrentBattlesRequest())).Battles!.Select(battle => battle.BattleId)];
    }

    /// <summary>It is five in the first one. What the player owns stays as it is.</summary>
    [Fact]
    public async Task Levels_above_the_leagues_limit_do_not_count()
    {
        // Fetched before the options change. Called inside the new function,
        // _world.Options.NewPlayer would be that function itself and never return.
        var create = _world.Options.NewPlayer;
        await _world.Restart(() => _world.Options = _world.Options with { NewPlayer = () => Raise(create()) });
        var device = await Device.Enter(_world);
        await using var player = await Contestant.Meet(_world, device);
        var side = player.Invitation.Players[player.Player == PlayerType.PType_Home01 ? 0 : 1];
        // The limit only lowers: seven cards go from 9 to 5, while the weakest stays at 3 and
        // isn't raised.
        Assert.Equal([3, 5, 5, 5, 5, 5, 5, 5], side.Cards.Select(card => card.Level).Order());
        Assert.Equal((5, 5), (side.Tower.Level, side.Level));
        var own = await device.Fetch();
        Assert.Equal((9, 9, 9), (own.DisplayData!.Level, own.Cards!.Max(card => card.Level), own.Towers![0].Level));

        static UserData Raise(UserData user)
        {
            // One card is left below the limit, so the test can tell a cap from a fixed level.
            var weakest = user.Deckes![0].Cards![0].CardId;
            user.DisplayData!.Level = 9;
            Array.ForEach(user.Cards!, card => card.Level = card.CardId == weakest ? 3 : 9);
            Array.ForEach(user.Towers!, tower => tower.Level = 9);
            return user;
        }
    }

    /// <summary>So there is something to see before anybody has played.</summary>
    [Fact]
    public async Task Computers_rehearse_for_replays()
    {
        await _world.Restart(() => _world.Options = _world.Options with { RehearsalsAfter = TimeSpan.Zero });
        var device = await Device.Enter(_world);
        ReplayInfo[] list = [];
        // The loop has no end of its own if no replay comes; the check for faults inside it stops
        // the test when a rehearsal fails.
        while (list.Length < 2)
        {
            Assert.Empty(_world.Faults);
            await Task.Delay(100);
            list = (await device.Ask<ProtocolCmdAppGetReplayListResponse>(new ProtocolCmdAppGetReplayListRequest())).ReplayInfoList!;
        }
        Assert.Equal([2, 1], list[..2].Select(info => info.LeagueIds![0])); // the newest first
        // Empty names are places that nobody took.
        Assert.All(list[0].Names!.Where(name => name.Length > 0), name => Assert.Equal(ComputerName.Robot, name[0]));
        // Replay itself checks that the recomputed battle has the listed result, so nothing more
        // is asked of it.
        using var replay = await Replay(device, list[0].BattleId);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Neither does who was slow ask for a result that never was, however he comes.</summary>
    [Theory]
    [InlineData(true, RequestCode.JoinPlayer)] // his connection stood while he loaded
    [InlineData(false, RequestCode.JoinPlayer)]
    [InlineData(false, RequestCode.Reconnect)]
    public async Task Nobody_waits_for_ever(bool isConnected, RequestCode request)
    {
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world));
        var players = await Task.WhenAll(devices.Select(device => Contestant.Meet(_world, device)));
        await using var one = players[0];
        await using var other = players[1];
        if (isConnected)
            await other.Connect();
        // Only one of the two joins. The other has at most a connection, and that doesn't count as
        // being there.
        await one.Join();
        await one.Play(moves: false);
        // His joining is first confirmed with 0, and later he is told with -1 that there will be
        // no battle.
        Assert.Equal([(ResponseCode.JoinPlayer, 0), (ResponseCode.JoinPlayer, -1)], one.Notices);

        var result = await one.Device.Ask<ProtocolCmdAppGetBattleResultResponse>(new ProtocolCmdAppGetBattleResultRequest());
        Assert.Equal((int)AppResCode.BattleInvalid, result.ResCode);
        if (!isConnected)
            await other.Connect();
        // He comes when the battle has already been called off. He must hear so at once, whichever
        // request he uses, and not wait for a start.
        await other.Greet(request);
        await other.Play(moves: false);
        Assert.Equal([(ResponseCode.JoinPlayer, -1)], other.Notices);
    }

    /// <summary>Whatever a client sends, everybody computes the same battle.</summary>
    [Fact]
    public async Task Orders_are_checked()
    {
        await using var player = await Contestant.Meet(_world, await Device.Enter(_world));
        await player.Join();
        await player.Play(() => player.Battle.NextCycle > 10, moves: false);
        var card = (int)player.Invitation.Players[player.Player == PlayerType.PType_Home01 ? 0 : 1].Cards[0].CardId;
        // The place must lie on the player's own half, which depends on his side. The orders so
        // far are kept because only new ones count below.
        var (z, orders) = (player.Player == PlayerType.PType_Home01 ? 4 : 9, player.Orders);

        await player.PlaceCard(card, 5, z, registration: 2);
        // The registration tells that it is the same order, although the place differs, so only
        // the first may count.
        await player.PlaceCard(card, 7, z, registration: 2); // sent twice
        await player.PlaceCard(card, 99, z, registration: 3); // off the field
        await player.PlaceCard(11099, 5, z, registration: 4); // in no deck
        await player.PlaceCard(card, 5, z, registration: 40_000); // answers have no room for it
        // NaN is neither below nor above any bound, so a check that only asks for values outside
        // the field would let it pass.
        await player.Draw(1, [default, new() { x = float.NaN }], registration: 5);
        await player.Draw(1, [], registration: 6);
        await player.SendStamp(1);
        await player.SendStamp(1); // too soon
        await player.SendStamp(999); // not owned
        // Ten messages went out. One order and one stamp may get through, and two refusals are
        // awaited.
        await player.Play(() => player.Refusals == 2 && player.Stamps.Count == 1, moves: false);
        Assert.Equal(1, player.Orders - orders);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Pictures have to be got first, phrases are everybody's.</summary>
    [Fact]
    public async Task Opponents_and_watchers_see_what_a_player_may_show()
    {
        const int Unowned = 7, Phrase = 1006, Unknown = 999, Cheer = 1018;
        var devices = await Task.WhenAll(Device.Enter(_world), Device.Enter(_world), Device.Enter(_world));
        var players = await Task.WhenAll(Contestant.Meet(_world, devices[0]), Contestant.Meet(_world, devices[1]));
        await using var one = players[0];
        await using var other = players[1];
        await Task.WhenAll(one.Join(), other.Join());
        await one.Play(() => one.Battle.NextCycle > 10, moves: false);
        var list = await devices[2].Ask<ProtocolCmdAppGetCurrentBattlesResponse>(
            new ProtocolCmdAppGetCurrentBattlesRequest());
        // Battles of computers may be listed beside it, so theirs is picked by its id.
        var watched = list.Battles!.Single(battle => battle.BattleId == one.Invitation.BattleId);
        await using var watcher = await Contestant.Enter(_world, devices[2], Invitation.From(watched));
        await watcher.Join(RequestCode.JoinAudience);
        await watcher.Play(() => watcher.Battle.NextCycle > 10, moves: false);

        // The stamp that he doesn't own goes first. Once the phrase has arrived, the other would
        // have had to be there before it, so a list with the phrase alone proves that it was
        // dropped.
        await one.SendStamp(Unowned);
        await one.SendStamp(Phrase);
        foreach (var witness in new[] { other, watcher })
        {
            await witness.Play(() => witness.Stamps.Count > 0, moves: false);
            Assert.Equal([Phrase], witness.Stamps);
        }

        // The same order again for a watcher: the unknown stamp first, then the one that marks the
        // end of waiting.
        await watcher.SendStampAsWatcher(Unknown);
        await watcher.SendStampAsWatcher(Cheer);
        // The phrase from before is still in the list, so the cheer makes it two.
        await other.Play(() => other.Stamps.Count > 1, moves: false);
        Assert.Equal([Phrase, Cheer], other.Stamps);
    }

    [Fact]
    public async Task A_battle_that_breaks_off_shows_its_players_out()
    {
        await using var player = await Contestant.Meet(_world, await Device.Enter(_world));
        await player.Join();
        var server = _world.Host.Server;
        // The running server uses the same store, so the change waits for its turn like any
        // command.
        lock (server.Turn)
            server.Store.Run("DELETE FROM player"); // so nobody can get a result
        var farewell = player.Farewell;
        await player.Play(moves: false);
        // A limit in real time, so that a player who is never shown out fails the test and doesn't
        // hang it.
        await farewell.WaitAsync(TimeSpan.FromMinutes(5)); // far more than it takes
        // This time a fault is expected, and exactly one: the battle must break off once and not
        // try again and again.
        Assert.Contains("broke off", Assert.Single(_world.Faults), StringComparison.Ordinal);

        Assert.Equal((ResponseCode.JoinPlayer, -1), await ComeBack(player)); // there is no result
    }

    [Fact]
    public async Task Damaged_and_forged_messages_change_nothing()
    {
        await using var player = await Contestant.Meet(_world, await Device.Enter(_world));
        await player.Join();
        // The fixed seed forges the same kinds of damage in each run, which helps to repeat a
        // failure.
        var (dice, questions) = (new Random(3), 0);
        for (var i = 0; i < 20_000; i++)
        {
            var message = Forge(player, dice);
            await player.SendBytes(message);
            // Counts the messages that are still proper questions after the damage, since each of
            // them brings an answer that has to be taken.
            questions += IsQuestion(message) ? 1 : 0;
            // Who asks faster than he takes the answers would lose his connection.
            while (i % 200 == 0 && player.IsConnected && player.Notices.Count(notice => notice.Code == ResponseCode.KeepAlive) < questions)
            {
                await Task.Delay(1);
                player.Read();
            }
        }

        // None of it may cost him the connection.
        Assert.True(player.IsConnected);
        await player.Disconnect();
        player.Read();
        // The notices of the forged messages are dropped, so the return starts clean.
        player.Notices.Clear();
        // Coming back makes him build the battle anew from what the server kept. Had a forged
        // order slipped in on one side only, the last states would differ.
        await player.Join(RequestCode.Reconnect);
        await player.Play(moves: false);
        Assert.Equal((await OutcomeOf(player)).State, player.Battle.States[player.Battle.NextCycle]);
        Assert.Empty(_world.Faults);

        // Looks at the finished message, because the damage may have hit the head: without a
        // readable header, with another code or another room, no answer is awaited.
        bool IsQuestion(byte[] message) => BattleFrame.TryReadHeader(message, out var header)
            && header.RequestNo == RequestCode.KeepAlive && header.RoomId == (uint)player.Invitation.BattleId;
    }

    /// <summary>A busy server may notice late that somebody is gone.</summary>
    private async Task PlayWithBreak(Contestant player, Func<bool> isMissed)
    {
        const int Seconds = 5, LongestBreak = 60;
        await player.Play(() => player.Battle.NextCycle > 500);
        await player.Disconnect();
        // The break lasts at least 5 seconds and then goes on until the other side has noticed it,
        // but no longer than 60. If it still hasn't, the check of Absences fails, not this loop.
        for (var seconds = 0; seconds < Seconds || (!isMissed() && seconds < LongestBreak); seconds++)
            await Time.Wait(TimeSpan.FromSeconds(1));
        await player.Join(RequestCode.Reconnect);
        await player.Play();
    }

    /// <summary>The server's own view, which may come a moment later.</summary>
    private static async Task<BattleOutcome> OutcomeOf(Contestant player)
    {
        // Outcome is there once Booked has completed; read earlier it may be null.
        await player.Room.Booked;
        return player.Room.Outcome!;
    }

    /// <summary>
    /// Fetching the result also claims it: afterwards the user data show none as open.
    /// </summary>
    private static async Task<ProtocolCmdAppGetBattleResultResponse> ResultOf(Device device)
    {
        var result = await device.Ask<ProtocolCmdAppGetBattleResultResponse>(new ProtocolCmdAppGetBattleResultRequest());
        Assert.True(result.IsValid);
        return result;
    }

    private static async Task<ProtocolCmdAppGetBetResultResponse> BetResultOf(Contestant watcher) =>
        await watcher.Device.Ask<ProtocolCmdAppGetBetResultResponse>(
            new ProtocolCmdAppGetBetResultRequest { BattleId = watcher.Invitation.BattleId });

    /// <summary>
    /// An item that wasn't won gives 0, as the sum of nothing.
    /// </summary>
    private static long CountOf(ProtocolCmdAppGetBetResultResponse result, MstItemEnum item) =>
        result.UpdateItemList!.Where(won => won.ItemId == (int)item).Sum(won => won.ItemCount);

    /// <summary>A request of any kind with some bytes changed, cut off or added; the head mostly stays whole.</summary>
    private static byte[] Forge(Contestant player, Random dice)
    {
        // The upper bound is left out, so the codes run from 1 to 12.
        var code = (RequestCode)dice.Next(1, 13);
        int[] sizes = [32, 40, 56, 96, 136, 464];
        var size = code switch
        {
            RequestCode.JoinPlayer => 96,
            RequestCode.CharacterEntry => 136,
            RequestCode.DrawEntry => 464,
            RequestCode.KeepAlive => 32,
            RequestCode.Reconnect or RequestCode.Stamp => 40,
            _ => 56,
        };
        // One message in ten gets any of the known sizes, which may be too short or too long for
        // its code.
        var message = new byte[dice.Next(10) == 0 ? sizes[dice.Next(sizes.Length)] : size];
        // The noise starts somewhere from byte 32 to the very end, so that the fields before it
        // stay zero. With 40 bytes Next(9) gives 0 to 8 and the start is 32 to 40; at 40, as with
        // a message of 32 bytes, nothing is filled.
        dice.NextBytes(message.AsSpan(32 + dice.Next(message.Length - 31)));
        // A true header gets most messages past the first checks, so that the noise reaches the
        // code behind them.
        MemoryMarshal.Write(message, player.Header(code) with { Padding = (uint)dice.Next() });
        // One in four gets a random byte anywhere, which may hit the header just written.
        if (dice.Next(4) == 0)
            message[dice.Next(message.Length)] = (byte)dice.Next(256);
        return message;
    }

    private static async Task<ClientBattle> Replay(Device device, long id)
    {
        var list = await device.Ask<ProtocolCmdAppGetReplayListResponse>(new ProtocolCmdAppGetReplayListRequest());
        // Throws if the battle isn't listed as a replay.
        var info = list.ReplayInfoList!.First(info => info.BattleId == id);
        var data = await device.Ask<ProtocolCmdAppGetReplayDataResponse>(
            new ProtocolCmdAppGetReplayDataRequest { BattleId = info.BattleId });
        var master = await device.Ask<ProtocolCmdAppGetLogicMasterResponse>(new ProtocolCmdAppGetLogicMasterRequest());
        var battle = new ClientBattle(master.MasterData!, Invitation.From(info, data.ReplayData!));
        // The battle is computed from the record with the server's master data, and its end must
        // agree with the result that the list shows. The caller disposes what he gets.
        battle.ReadRecord(data.ReplayData);
        Assert.Equal((BATTLE_RESULT)info.BattleResult, battle.Result);
        return battle;
    }
}
