/*
 * Drives a server through test devices and moves its clock by hand to check when passwords,
 * pauses, sessions and battle searches end. The constructor puts the settable clock into the
 * world's options and InitializeAsync then starts the server with them, so the order of the two
 * matters. A test acts, adds hours or seconds to the clock, asks again and compares the reply, so
 * no real time has to pass. xUnit makes a new instance for each case, which thus has a world, a
 * data folder and a clock of its own.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server.Tests;

/// <summary>What ends or opens again after some time.</summary>
public sealed class WaitingTests : IAsyncLifetime
{
    private readonly World _world = new();
    private readonly Clock _clock = new();

    /// <summary>
    /// The server is handed the options in InitializeAsync. A clock put into them later would not
    /// reach the server that already runs.
    /// </summary>
    public WaitingTests() => _world.Options = _world.Options with { Time = _clock };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>
    /// Five wrong guesses still block the right password after 0.1 hours (6 minutes) but no longer
    /// after 0.2 (12 minutes). A week has 168 hours, so 167 and 169 lie on either side of its end.
    /// </summary>
    [Theory]
    [InlineData(0, 0.0, 1)]
    [InlineData(5, 0.1, -114)] // the pause
    [InlineData(5, 0.2, 1)]
    [InlineData(0, 167, 1)]
    [InlineData(0, 169, -114)] // after a week the password is void
    public async Task Accounts_can_be_moved(int failures, double hours, int code)
    {
        var old = await Device.Enter(_world);
        await old.SetTransferPassword("secret12");
        // Each guess comes from a new device and the right password from yet another, so the pause
        // can't hang on a device that failed itself.
        for (var i = 0; i < failures; i++)
            await new Device(_world).Move(old.TransferId, "guess123");
        _clock.Now += TimeSpan.FromHours(hours);
        Assert.Equal(code, (await new Device(_world).Move(old.TransferId, "secret12")).ResCode);
    }

    [Fact]
    public async Task Sessions_end_after_a_day_of_silence()
    {
        var device = await Device.Enter(_world);
        // Each gap is shorter than a day, but together they make 60 hours: the session is measured
        // from the last request, not from its start. Only the gap of 25 hours below is longer than
        // a day.
        for (var i = 0; i < 3; i++)
        {
            _clock.Now += TimeSpan.FromHours(20);
            await device.Fetch();
        }

        _clock.Now += TimeSpan.FromHours(25);
        var reply = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
        Assert.Equal((int)ServiceResCode.DoubleLogin, reply.ResCode);
    }

    [Fact]
    public async Task A_request_that_comes_again_after_a_long_pause_does_nothing_again()
    {
        var device = await Device.Enter(_world);
        foreach (var name in new[] { "Player", "Alice" })
            await device.Post(device.Pack(new ProtocolCmdAppSetUserNameRequest { Name = name }));
        // Packed once and posted twice, so that the server gets the very same bytes again. Packing
        // anew would make a second request instead of a repeated one.
        var renaming = device.Pack(new ProtocolCmdAppSetUserNameRequest { Name = "Bob" });
        await device.Post(renaming);
        _clock.Now += TimeSpan.FromMinutes(10);
        await device.Fetch();
        Assert.Equal((int)ServiceResCode.DoubleLogin, Device.Read(await device.Post(renaming)).ResCode);
        // Read after the refused repeat: a renaming that was carried out in spite of its refusal
        // would show in this count. The fetch also needs a session that the repeat didn't end.
        Assert.Equal(2, (await device.Fetch()).RemainSetNameCount);
    }

    /// <summary>
    /// Who leaves without a word isn't matched any more.
    /// The deck is the one of the moment, as changed ones are saved late.
    /// </summary>
    [Theory]
    [InlineData(14, 1)]
    [InlineData(16, (int)AppResCode.MatchingTimedOut)]
    public async Task Waiting_for_a_battle_lapses_without_questions(int silence, int code)
    {
        var device = await Device.Enter(_world);
        var user = await device.Fetch();
        Assert.Equal(1, (await device.Ask<ProtocolCmdAppBattleEntryResponse>(
            new ProtocolCmdAppBattleEntryRequest { CurrentDeckId = 1 })).ResCode);
        // Leaves out the first card of the deck he entered with, so the new deck surely differs
        // from that one and the check at the end can tell them apart.
        var cards = user.Cards!.Select(card => (int)card.CardId).Where(id => id != user.Deckes![0].Cards![0].CardId).Take(8).ToArray();
        await device.Ask<ProtocolCmdAppSetDeckResponse>(new ProtocolCmdAppSetDeckRequest { DeckId = 1, TowerId = 50002, CardIds = cards });

        // The limit lies between the two cases: 14 seconds still bring a match, 16 bring the
        // time-out.
        _clock.Now += TimeSpan.FromSeconds(silence);
        var match = await device.Ask<ProtocolCmdAppGetMatchingResponse>(new ProtocolCmdAppGetMatchingRequest());
        Assert.Equal(code, match.ResCode);
        if (code == 1)
            Assert.Contains(match.Decks!, deck => deck.Cards!.Select(card => (int)card.CardId).Order().SequenceEqual(cards.Order()));
    }

    /// <summary>
    /// Books a finished battle against a known computer straight into the server, without playing
    /// it, then lets the same player search. Twelve rounds with a new player each make each of the
    /// three computers the last opponent four times.
    /// </summary>
    [Fact]
    public async Task Nobody_meets_the_same_computer_twice_in_a_row()
    {
        var (server, dice, nothing) = (_world.Host.Server, new Random(1), new BattleFeats(0, 0, 0, []));
        for (var round = 0; round < 12; round++)
        {
            var device = await Device.Enter(_world);
            var (user, _) = server.Players.Load(device.UserId);
            var last = server.Computers.Of(1)[round % 3];
            var plan = new BattlePlan(
                server.StoredBattles.NextId(), BattleType.Masters, 10101, 1, server.Now,
                Combatant.Deal(user.DisplayData!, user.Deckes![0], dice),
                server.Computers.Enter(last, default, dice));
            BattleResults.Book(
                server, plan,
                new(BATTLE_RESULT.Result_HomeWin, 2, 0, TimeSpan.FromMinutes(2), TeamType.TType_Home, nothing, nothing, 0),
                default);
            await device.Ask<ProtocolCmdAppBattleEntryResponse>(new ProtocolCmdAppBattleEntryRequest { CurrentDeckId = 1 });
            // Long enough that a computer steps in, yet short of the 16 seconds after which a
            // search has lapsed.
            _clock.Now += TimeSpan.FromSeconds(14);
            var match = await device.Ask<ProtocolCmdAppGetMatchingResponse>(new ProtocolCmdAppGetMatchingRequest());
            // First makes sure that a computer was met at all; without that, the next check would
            // also pass on a match with a person.
            Assert.Contains(match.UserIds!, id => id != device.UserId && !StoredPlayers.IsPerson(id));
            Assert.DoesNotContain(ComputerPlayers.IdOf(last), match.UserIds!);
        }
    }

    [Fact]
    public async Task Who_has_an_opponent_gets_his_battle_however_long_he_was_silent()
    {
        var (device, opponent) = (await Device.Enter(_world), await Device.Enter(_world));
        foreach (var player in new[] { device, opponent })
            await player.Ask<ProtocolCmdAppBattleEntryResponse>(new ProtocolCmdAppBattleEntryRequest { CurrentDeckId = 1 });
        // The opponent's question makes the match before the clock moves. The device hasn't asked
        // yet, and its 16 seconds of silence would end a search without an opponent.
        var match = await opponent.Ask<ProtocolCmdAppGetMatchingResponse>(new ProtocolCmdAppGetMatchingRequest());
        Assert.NotNull(match.Url);
        _clock.Now += TimeSpan.FromSeconds(16);
        Assert.Equal(match.BattleId, (await device.Ask<ProtocolCmdAppGetMatchingResponse>(
            new ProtocolCmdAppGetMatchingRequest())).BattleId);
    }

    /// <summary>
    /// Page 1 is the deck he waits with, so a forbidden one is refused there, while page 2 takes
    /// the same cards.
    /// </summary>
    [Theory]
    [InlineData(1, (int)AppResCode.MastersDeckInvalid)]
    [InlineData(2, 1)] // with that one he doesn't fight
    public async Task Whoever_waits_cannot_slip_in_a_deck_that_his_league_forbids(sbyte page, int code)
    {
        var device = await Device.Enter(_world);
        var user = await device.Fetch();
        await device.Ask<ProtocolCmdAppBattleEntryResponse>(new ProtocolCmdAppBattleEntryRequest { CurrentDeckId = 1 });
        var master = new MasterData(_world.Options);
        // Cards whose first deployed unit has a DrawId above 0; a card without a deploy row
        // compares with null and drops out.
        var draws = master.Rows<MstCardRecord>().Where(card => master.Rows<MstUnitRecord>().Any(
            unit => unit.DrawId > 0 && unit.Id == master.Rows<MstDeployRecord>().FirstOrDefault(row => row.Id == card.DeployId)?.Unit1Id))
            .Select(card => card.Id);
        // True sorts after false, so the descending order puts these cards first and the others
        // only fill up to eight.
        var cards = user.Cards!.OrderByDescending(card => draws.Contains(card.CardId)).Select(card => (int)card.CardId).Take(8).ToArray();
        var reply = await device.Ask<ProtocolCmdAppSetDeckResponse>(
            new ProtocolCmdAppSetDeckRequest { DeckId = page, TowerId = 50002, CardIds = cards });
        Assert.Equal(code, reply.ResCode);
    }
}
