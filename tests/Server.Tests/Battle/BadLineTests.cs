/*
 * Checks when a lost battle is pardoned because the loser's connection was slow. Line is first
 * tried alone with made-up delays, then a whole battle is played under a table that calls any
 * delay slow, and at last battles are booked directly to count the pardons of a day. The
 * constructor changes the options before InitializeAsync runs, so the world starts with this
 * table, the fast clock and the points.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server.Tests;

/// <summary>A battle that was lost over a bad connection isn't a loss.</summary>
public sealed class BadLineTests : IAsyncLifetime
{
    /// <summary>
    /// Above zero, so that a loss has something to take. At 0 a pardon would look like a counted
    /// loss.
    /// </summary>
    private const int Points = 1000;

    private readonly World _world = new();

    /// <summary>In these tables every connection is slow, even that of a machine with itself.</summary>
    public BadLineTests()
    {
        // A delay is slow only above the limit, so a limit of 0 makes every measured one slow.
        var tables = World.Change<MstBattleHealthCheckRecord>(
            _world.Options.Tables(),
            health => (health.JudgeDelayMillisec, health.JudgeBattleInvalidLagCount) = (0, 10));
        _world.Options = _world.Options with { Time = new FastTime(), StartPoints = Points, Tables = tables };
    }

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>Each letter is a second: slow, quick, or unknown.</summary>
    [Theory]
    [InlineData("sss", true)]
    [InlineData("ss", false)]
    [InlineData("qqqqqqsss", true)] // it has become bad
    [InlineData("sssqs", true)]
    [InlineData("sqsqsqsqsqsq", false)]
    [InlineData("sssqqq", false)] // it has recovered
    [InlineData("ssuuss", false)]
    public void A_line_is_bad_when_it_is_slow_for_long(string seconds, bool isBad)
    {
        var now = 'u';
        // The line asks for the delay through this function, which reads the letter set just
        // before each Judge. 200 ms is still quick, 201 is slow, and null is unknown. In "ssuuss"
        // four seconds are slow and yet it isn't bad, so unknown seconds aren't simply skipped.
        var line = new Line(
            new() { JudgeDelayMillisec = 200, JudgeBattleInvalidLagCount = 3 },
            () => now == 'u' ? null : TimeSpan.FromMilliseconds(now == 's' ? 201 : 200));
        foreach (var second in seconds)
        {
            now = second;
            line.Judge();
        }

        Assert.Equal(isBad, line.IsBad);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Nobody_is_pardoned_who_pulls_the_plug(bool pullsPlug)
    {
        var device = await Device.Enter(_world);
        await device.Fetch();
        await using var player = await Contestant.Meet(_world, device);
        await player.Join();
        // Without moves the computer wins, so both cases end in a defeat and differ only in how
        // the player left.
        await player.Play(() => pullsPlug && player.Battle.NextCycle > 200, moves: false);
        if (pullsPlug)
            await player.Disconnect();
        // The result may be asked for only once it is booked.
        while (!player.Room.Booked.IsCompleted)
            await ((FastTime)_world.Options.Time).Wait(TimeSpan.FromSeconds(1));

        var isPardoned = !pullsPlug && OperatingSystem.IsLinux(); // others don't tell how slow a connection is
        var request = new ProtocolCmdAppGetBattleResultRequest();
        var result = await device.Ask<ProtocolCmdAppGetBattleResultResponse>(request);
        Assert.Equal((byte)WinState.Lose, result.Result);
        Assert.Equal((isPardoned, isPardoned ? 1 : 0), (result.InvalidLoseByLag, result.InvalidLoseCount));
        // Checked both ways: a pardoned player keeps his 1000 points, any other must not have them
        // still.
        Assert.Equal(isPardoned, result.RankInfo!.NewPoint == Points);
        Assert.Empty(_world.Faults);
    }

    /// <summary>They bring no points for the first tower either. The rest of the day they count, as they do among friends.</summary>
    [Fact]
    public async Task Three_losses_a_day_are_pardoned()
    {
        var device = await Device.Enter(_world);
        var server = _world.Host.Server;
        await device.Fetch();
        var (points, streaks) = (new List<long>(), new List<int>());
        Book(BattleType.Masters, BATTLE_RESULT.Result_HomeWin);
        Book(BattleType.Masters, BATTLE_RESULT.Result_HomeWin);
        Book(BattleType.Room, BATTLE_RESULT.Result_VisitorWin);
        for (var loss = 0; loss < 5; loss++)
            Book(BattleType.Masters, BATTLE_RESULT.Result_VisitorWin);

        // From index 2 on: the loss among friends leaves the streak at 2 and uses up no pardon,
        // three pardoned losses keep it there, and the last two set it to 0. Points likewise stand
        // still from 2 to 5 and fall at 6 and 7.
        Assert.Equal([2, 2, 2, 2, 0, 0], streaks[2..]);
        Assert.True(points[2] == points[5] && points[5] > points[6] && points[6] > points[7], string.Join(' ', points));

        void Book(BattleType type, BATTLE_RESULT result)
        {
            // Loaded anew for each battle, since the booking before may have changed the player.
            var (user, _) = server.Players.Load(device.UserId);
            var dice = new Random(1);
            // The player is the home side, so Result_VisitorWin is his loss.
            var plan = new BattlePlan(
                server.StoredBattles.NextId(), type, 10101, 1, server.Now,
                Combatant.Deal(user.DisplayData!, user.Deckes![0], dice),
                server.Computers.Enter(server.Computers.Of(1)[0], default, dice));
            var nothing = new BattleFeats(0, 0, 0, []);
            var length = TimeSpan.FromMinutes(2);
            var outcome = new BattleOutcome(result, 0, 0, length, TeamType.TType_Home, nothing, nothing, 0);
            // He is on a bad line in every battle booked here, so only type, result and count
            // decide about a pardon.
            BattleResults.Book(server, plan, outcome with { OnBadLines = [device.UserId] }, default);
            var (after, state) = server.Players.Load(device.UserId);
            points.Add(after.DisplayData!.Point);
            streaks.Add(state.WinsInRow);
        }
    }
}
