/*
 * Plays through the life of an account against a test server: registration, names, birthday, login
 * and the move to another device. Most tests share the one World that xunit hands to the class and
 * keep apart by entering fresh Devices. The two that restart the server build and dispose a World
 * of their own. Each request goes out through a Device, and the tests judge the ResCode of the
 * reply or what a later fetch shows.
 */
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>Accounts are neither doubled nor lost, whatever happens on the way.</summary>
public sealed class AccountTests(World world) : IClassFixture<World>
{
    [Fact]
    public async Task The_same_request_again_does_nothing_again()
    {
        var device = new Device(world);
        // Packed once and posted twice, so both posts carry the very same request and must get the
        // same reply.
        var registration = device.Pack(new ProtocolCmdRegisterUserRequest());
        Assert.Equal(await device.Post(registration), await device.Post(registration));

        device = await Device.Enter(world);
        await SetName(device, "Player");
        await SetName(device, "Alice");
        // "Player" and "Alice" cost nothing and three renamings are left. "Bob" is posted three
        // times at once but may count once: 3 - 1 = 2, where 0 would mean that every post was
        // counted.
        var renaming = device.Pack(new ProtocolCmdAppSetUserNameRequest { Name = "Bob" });
        await Task.WhenAll(device.Post(renaming), device.Post(renaming), device.Post(renaming));
        Assert.Equal(2, (await device.Fetch()).RemainSetNameCount);
    }

    [Fact]
    public async Task A_game_that_is_killed_before_it_knows_its_account_has_none()
    {
        // A world of its own, because the rows of whole tables are counted below.
        var empty = new World();
        await empty.InitializeAsync();
        // The reply is dropped, so nobody can ever log in to this account.
        await new Device(empty).Register();
        await empty.Restart();
        var device = new Device(empty);
        await device.Register();
        await empty.Restart();
        Assert.Empty((await device.LogIn()).Messages!); // nothing of his was lost
        // Two devices registered but one logged in, so a second row would be the account that
        // nobody knows.
        foreach (var table in new[] { "account", "player" })
            Assert.Equal(1, empty.Host.Server.Store.Number($"SELECT COUNT(*) FROM {table}"));
        await empty.DisposeAsync();
    }

    /// <summary>
    /// 1 is accepted and -1 refused. Eight characters are the most that pass here, and blanks alone
    /// are no name.
    /// </summary>
    [Theory]
    [InlineData("", -1)]
    [InlineData("  ", -1)]
    [InlineData("12345678", 1)]
    [InlineData("123456789", -1)]
    [InlineData("a\nb", -1)]
    [InlineData("\uE000Bear", -1)] // he is no computer
    [InlineData("プレイヤー", 1)]
    public async Task Names_are_checked(string name, int code) => Assert.Equal(code, await SetName(await Device.Enter(world), name));

    [Theory]
    [InlineData(15, 0, 15)] // the month of the birthday counts as a whole
    [InlineData(16, 1, 15)]
    [InlineData(0, 0, 0)]
    public async Task The_server_tells_the_age(int years, int months, int age)
    {
        var (device, now) = (await Device.Enter(world), world.Options.Now);
        // Birthdays are given as the first of a month. Sixteen years back and one month on falls
        // in next month, so that player is still 15.
        var month = new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, TimeSpan.Zero);
        var reply = await device.Ask<ProtocolCmdRegisterBirthdayResponse>(
            new ProtocolCmdRegisterBirthdayRequest { Birthday = month.AddYears(-years).AddMonths(months) });
        Assert.Equal((1, age), (reply.ResCode, reply.Age));
        Assert.Equal(age, (await device.Fetch()).UserAge!.Age);

        // Next month lies in the future and is refused.
        reply = await device.Ask<ProtocolCmdRegisterBirthdayResponse>(
            new ProtocolCmdRegisterBirthdayRequest { Birthday = month.AddMonths(1) });
        Assert.Equal(-1, reply.ResCode);
    }

    [Fact]
    public async Task Players_grow_older()
    {
        var later = new World();
        await later.InitializeAsync();
        var device = await Device.Enter(later);
        await device.Ask<ProtocolCmdRegisterBirthdayResponse>(
            new ProtocolCmdRegisterBirthdayRequest { Birthday = TestDay.Start.AddYears(-15) });
        // The birthday was sent once, three years earlier by this clock. So 18 can only come from
        // reckoning the age anew: 15 + 3.
        await later.Restart(() => later.Options = later.Options with { Time = new Clock { Now = TestDay.Start.AddYears(3) } });
        await device.LogIn();
        Assert.Equal(18, (await device.Fetch()).UserAge!.Age);
        await later.DisposeAsync();
    }

    [Fact]
    public async Task Three_renamings_are_allowed_after_the_first_own_name()
    {
        var device = await Device.Enter(world);
        // "Player" and "Own" are free, the next three use up the renamings, and the refused "Four"
        // must leave "Three" standing.
        string[] names = ["Player", "Own", "One", "Two", "Three"];
        foreach (var name in names)
            Assert.Equal(1, await SetName(device, name));
        Assert.Equal(-1, await SetName(device, "Four"));
        Assert.Equal("Three", (await device.Fetch()).DisplayData!.UserName);
    }

    [Fact]
    public async Task A_player_moves_to_another_device()
    {
        var old = await Device.Enter(world);
        await SetName(old, "Alice");
        Assert.Equal(1, await old.SetTransferPassword("secret12"));

        var next = await Device.Enter(world);
        // A wrong password doesn't spoil the move, for the right one works right after it.
        Assert.Equal(-114, (await next.Move(old.TransferId, "secret13")).ResCode);
        var lost = await next.Move(old.TransferId, "secret12"); // the device never heard of it
        // A move whose reply got lost costs nothing: the old device still logs in, and the same
        // password serves for another try.
        Assert.Equal(1, (await old.LogIn()).ResCode);
        // Blanks around the id and small letters are forgiven, as people type it by hand.
        var moved = await next.Move($" {old.TransferId!.ToLowerInvariant()} ", "secret12");
        (next.AccountId, next.Uuid) = (moved.AccountId, moved.Uuid);
        await next.LogIn();
        Assert.Equal("Alice", (await next.Fetch()).DisplayData!.UserName);

        // The old device is out, and the password is used up.
        Assert.Equal(
            (int)ServiceResCode.UuidCheckFailure,
            (await new Device(world) { AccountId = lost.AccountId, Uuid = lost.Uuid }.LogIn()).ResCode);
        // Even the session that the old device still holds is refused, not just its next login.
        Assert.Equal((int)ServiceResCode.UuidCheckFailure, (await old.Ask<ProtocolCmdAppUserDataResponse>(
            new ProtocolCmdAppUserDataRequest())).ResCode);
        Assert.Equal((int)ServiceResCode.UuidCheckFailure, (await old.LogIn()).ResCode);
        Assert.Equal(-114, (await old.Move(old.TransferId, "secret12")).ResCode);
    }

    /// <summary>
    /// Five characters are too few, thirteen too many, and a blank isn't allowed; each has its own
    /// code.
    /// </summary>
    [Theory]
    [InlineData("12345", -110)]
    [InlineData("1234567890123", -111)]
    [InlineData("secret 12", -1)]
    public async Task Transfer_passwords_are_checked(string password, int code) =>
        Assert.Equal(code, await (await Device.Enter(world)).SetTransferPassword(password));

    [Fact]
    public async Task Who_guesses_passwords_keeps_nobody_waiting()
    {
        var player = await Device.Enter(world);
        // Started but not awaited, so the guesses run while the player sends his sixty fetches.
        var guesses = Task.WhenAll(Enumerable.Range(0, 50).Select(_ => new Device(world).Move(player.TransferId, "guess123")));
        for (var i = 0; i < 60; i++)
            await player.Fetch();
        Assert.False(guesses.IsCompleted); // each takes as long as many commands
        Assert.All(await guesses, reply => Assert.Equal((int)ServiceResCode.TransferPasswordDiffer, reply.ResCode));
    }

    [Fact]
    public async Task A_stolen_id_opens_nothing()
    {
        var device = await Device.Enter(world);
        var thief = new Device(world) { AccountId = device.AccountId, Uuid = "0123456789ABCDEF0123456789ABCDEF" };
        Assert.Equal((int)ServiceResCode.UuidCheckFailure, (await thief.LogIn()).ResCode);
        Assert.Null(thief.SessionId);
    }

    /// <summary>
    /// Gives back the code without judging it, so a caller that relies on the name has to check for
    /// 1.
    /// </summary>
    private static async Task<int> SetName(Device device, string name) =>
        (await device.Ask<ProtocolCmdAppSetUserNameResponse>(new ProtocolCmdAppSetUserNameRequest { Name = name })).ResCode;
}
