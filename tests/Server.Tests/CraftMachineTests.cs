/*
 * Checks the machine that turns cards into craft cards, and the pots of a team that fill up by it.
 * One test calls the craft command directly on the server's own objects, thousands of times, and
 * compares the books before and after; others go through a Device as a client would. The rest
 * check rules and master data without any player. Crafting is limited to once in a period, so a
 * test that crafts repeatedly must either reset the player's last craft or move the clock to the
 * next period.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Server.Tests;

/// <summary>Teams turn cards into craft cards, and share the pots that this fills.</summary>
public sealed class CraftMachineTests : IAsyncLifetime
{
    private readonly Clock _clock = new();
    private readonly World _world = new();

    /// <summary>
    /// Players start as members of a team, so the tests needn't found or join one before they
    /// craft.
    /// </summary>
    public CraftMachineTests() => _world.Options = _world.Options with { Time = _clock, StartLeague = 5, StartsInTeam = true };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>
    /// Whatever is offered: the machine takes it all or nothing,
    /// never more than it may, and pots get what craft cards are worth.
    /// </summary>
    [Fact]
    public async Task Random_offers_lose_nothing()
    {
        const int crafts = 10_000;
        var device = await Device.Enter(_world);
        await device.Fetch();
        // The fixed seed gives the same offers on every run, so a failure can be repeated.
        var (server, dice, taken, points) = (_world.Host.Server, new Random(7), 0, 0);
        var season = new Season(server.MasterData, server.Now);
        var league = season.Rows<MstLeagueRecord>().First(row => row.Id == 5);
        // These objects are used for all crafts. The command changes them in place, so the sums
        // below can be taken from them without asking the server again.
        var (user, state) = server.Players.Load(device.UserId);
        var session = server.Sessions.Find(device.SessionId, device.UserId)!;
        var team = server.Teams.FindMember(device.UserId)!.TeamId;
        for (var i = 0; i < crafts; i++)
        {
            Assert.All(user.CardCnts!, copies => Assert.True(copies.CrntCnt >= 0 && copies.TotalCnt >= copies.CrntCnt));
            // Refills what runs low, or soon nearly all offers would fail for want of copies. Both
            // counts grow alike, which keeps the total at or above the current one: 2 of 4 becomes
            // 7 of 9.
            foreach (var copies in user.CardCnts!.Where(copies => copies.CrntCnt < 3))
                (copies.CrntCnt, copies.TotalCnt) = (copies.CrntCnt + 5, copies.TotalCnt + 5);
            // Forgets the last craft, otherwise only the first one in this period would be
            // accepted.
            state.LastCraft = 0;
            var cards = Offer(user, dice);
            // Counted after the refill, so that the difference below comes from the craft alone.
            var (copiesBefore, craftCards) = (user.CardCnts!.Sum(copies => copies.CrntCnt), CraftCardsOf(user));
            var player = new Player(server, session, server.Accounts.Find(session.AccountId)!, user, state);
            ProtocolCmdAppTeamCreateCraftCardResponse reply;
            // No request goes through the server here, so the test has to take the lock itself
            // while the command runs.
            lock (server.Turn)
                reply = Commands.CraftCommands.Craft(player, new() { CardIds = cards });

            var gone = copiesBefore - user.CardCnts!.Sum(copies => copies.CrntCnt);
            // Called directly, the command reports success as 0; a device gets 1 for it, as the
            // other tests expect.
            if (reply.ResCode != 0)
            {
                Assert.Equal((0, craftCards), (gone, CraftCardsOf(user)));
                continue;
            }

            // Offers of null or of no cards must have been refused by now, or this line would
            // throw.
            var rarity = season.Rows<MstCardRecord>().First(card => card.Id == cards![0]).Rarity;
            Assert.Equal(cards!.Length, gone);
            Assert.InRange(gone, 1, league.MostCards(rarity));
            // Other things may be earned as well, so only craft cards are summed up and compared
            // with what the player has gained.
            Assert.Equal(
                reply.EarnedItems!.Where(item => CraftMachineRules.IsCraftCard(item.ItemId)).Sum(item => item.ItemCount),
                CraftCardsOf(user) - craftCards);
            points += CraftMachineRules.PointsOf(reply.EarnedItems!, season.Rows<MstCraftcardCountCoefficientRecord>());
            taken++;
        }

        // At least 1000 of the 10,000 offers must succeed. Without this the test would also pass
        // if the machine refused everything.
        Assert.InRange(taken, crafts / 10, crafts);
        // Only this player crafts here, so the points of all the team's pots, and his own credits,
        // must both equal the sum kept above.
        Assert.Equal(points, server.Store.Number("SELECT SUM(points) FROM pot WHERE team = $0", team));
        Assert.Equal(points, server.Pots.CreditsOf(team)[device.UserId]);
        Assert.Empty(_world.Faults);
    }

    [Theory]
    [InlineData("nothing", Dispatch.Refused)]
    [InlineData("too many", Dispatch.Refused)]
    [InlineData("two rarities", Dispatch.Refused)]
    [InlineData("a rare one", Dispatch.Refused)]
    [InlineData("not owned", (int)AppResCode.NoHaveCard)]
    [InlineData("the last copy", (int)AppResCode.NotEnoughCard)]
    [InlineData("twice", (int)AppResCode.CreateCraftcardNumberLimit)]
    [InlineData("no team", (int)AppResCode.NoTeamMember)]
    public async Task Odd_offers_are_refused(string what, int refusal)
    {
        var device = await Device.Enter(_world);
        var before = await device.Fetch();
        // Six mice are refused as too many, yet eleven give NotEnoughCard, so the missing copies
        // are noticed before the limit. The cases "twice" and "no team" offer one mouse, which is
        // fine in itself.
        int[] cards = what switch
        {
            "nothing" => [],
            "too many" => [.. Enumerable.Repeat((int)MstCardEnum.MOUSE, 6)],
            "two rarities" => [(int)MstCardEnum.MOUSE, (int)MstCardEnum.ONI],
            "a rare one" => [(int)MstCardEnum.GENJOU],
            "not owned" => [(int)MstCardEnum.DRAGON],
            "the last copy" => [.. Enumerable.Repeat((int)MstCardEnum.MOUSE, 11)],
            _ => [(int)MstCardEnum.MOUSE],
        };
        // The first craft does take a card, so the comparison at the end has to start from what
        // its reply says.
        if (what == "twice")
            before = (await Craft(device, cards)).UpdateUserData!;
        if (what == "no team")
            _world.Host.Server.Teams.Remove(device.UserId);
        Assert.Equal(refusal, (await Craft(device, cards)).ResCode);
        if (what != "no team")
            Assert.Equivalent(before.CardCnts, (await device.Fetch()).CardCnts);
    }

    [Fact]
    public async Task Everybody_opens_a_full_pot_once()
    {
        var (first, second) = (await Device.Enter(_world), await Device.Enter(_world));
        await first.Fetch();
        Assert.Equal((int)AppResCode.NotExistOpenableInkpot, (await Open(first)).ResCode);
        var pot = (await Look(first)).Inkpot!;
        Assert.Equal((0, 0), (pot.CraftcardCnt, pot.DischargeableFlag));

        var crafts = 0;
        // Crafts once in each period until the pot may be opened. CraftcardCreateCnt is 1 after
        // each craft, so it starts again with every period.
        for (; (await Look(first)).Inkpot!.DischargeableFlag == 0; crafts++)
        {
            Assert.Equal(1, (await Craft(first, [.. Enumerable.Repeat((int)MstCardEnum.ONI, 2)])).ResCode);
            Assert.Equal(1, (await Look(first)).CraftcardCreateCnt);
            // Goes to one minute after the start of the next period. From 09:01, 18 hours lead to
            // 03:01, whose period began at 02:00; from 02:01 they lead to 20:01, whose period
            // began at 09:00. That makes two crafts a day. UtcDateTime keeps the time marked as
            // UTC, or it would be taken for local time when it becomes a DateTimeOffset.
            _clock.Now = CraftMachineRules.PeriodOf(_clock.Now.AddHours(18)).UtcDateTime.AddMinutes(1);
        }

        Assert.InRange(crafts, 1, 6); // within three days
        await second.LogIn(); // by then the server has forgotten him
        await second.Fetch();
        Assert.Equal(0, (await Look(second)).Inkpot!.DischargeableFlag); // he has come later
        Assert.Equal((int)AppResCode.CanNotOpenInkpot, (await Open(second)).ResCode);

        var opened = await Open(first);
        var got = opened.RewardItems!.Where(item => item.ItemType == MstItemTypeEnum.ITEM).ToArray();
        Assert.All(got, item => Assert.Equal(EnumAddType.InkpotOpen, item.Tag));
        // Also makes sure that there was something to check, since Assert.All is content with an
        // empty list.
        Assert.Contains(got, item => item.ItemId == (int)MstItemEnum.NCRAFTCARD);
        // Each reply tells whether another full pot is waiting. Up to two more may be, so a fourth
        // opening fails the test.
        for (var more = 1; opened.NextInkpotData!.DischargeableFlag == 1; more++)
        {
            Assert.InRange(more, 1, 2); // what was too much for the first one may have filled another
            opened = await Open(first);
        }

        Assert.Equal((int)AppResCode.AlreadyOpenedInkpot, (await Open(first)).ResCode);
        Assert.Empty(_world.Faults);
    }

    /// <summary>
    /// Periods begin at 02:00 and 09:00 UTC. The start itself belongs to the new period, the second
    /// before it to the old one, and times before 02:00 to the period that began the day before.
    /// </summary>
    [Theory]
    [InlineData("2026-03-05T01:59:59Z", "2026-03-04T09:00:00Z")]
    [InlineData("2026-03-05T02:00:00Z", "2026-03-05T02:00:00Z")]
    [InlineData("2026-03-05T08:59:59Z", "2026-03-05T02:00:00Z")]
    [InlineData("2026-03-05T23:00:00Z", "2026-03-05T09:00:00Z")]
    public void The_machine_rests_until_the_next_period(string time, string start)
    {
        var culture = System.Globalization.CultureInfo.InvariantCulture;
        Assert.Equal(DateTimeOffset.Parse(start, culture), CraftMachineRules.PeriodOf(DateTimeOffset.Parse(time, culture)));
    }

    /// <summary>A person with two computers of his league comes to the best machine on the way up.</summary>
    [Fact]
    public void Three_can_reach_every_level()
    {
        var season = new Season(_world.Host.Server.MasterData, _clock.Now);
        var best = season.Rows<MstCraftmachineRecord>().Max(level => level.PowerLimit);
        // The last league's lower bound is the least that a member of it has, so three times that
        // must be enough for the highest limit.
        Assert.True(best <= season.Leagues.Last().PtFrom * 3);
    }

    /// <summary>Sound ones, and what no client would send.</summary>
    private static int[]? Offer(UserData user, Random dice)
    {
        // Half of the throws, 4 to 7, give one to four copies of one owned card, which is often
        // acceptable. The others give null, made-up ids from -5 to 399, up to 39 copies of one
        // card, or up to five owned cards of any kind; three of these may also be empty.
        var own = user.Cards!.Select(card => (int)card.CardId).ToArray();
        return dice.Next(8) switch
        {
            0 => null,
            1 => [.. Enumerable.Range(0, dice.Next(9)).Select(_ => dice.Next(-5, 400))],
            2 => [.. Enumerable.Repeat(own[dice.Next(own.Length)], dice.Next(40))],
            3 => [.. Enumerable.Range(0, dice.Next(6)).Select(_ => own[dice.Next(own.Length)])],
            _ => [.. Enumerable.Repeat(own[dice.Next(own.Length)], dice.Next(1, 5))],
        };
    }

    private static long CraftCardsOf(UserData user) =>
        user.Items!.Where(item => CraftMachineRules.IsCraftCard(item.ItemId)).Sum(item => item.ItemCount);

    private static Task<ProtocolCmdAppTeamCreateCraftCardResponse> Craft(Device device, int[] cards) =>
        device.Ask<ProtocolCmdAppTeamCreateCraftCardResponse>(new ProtocolCmdAppTeamCreateCraftCardRequest { CardIds = cards });

    private static Task<ProtocolCmdAppTeamInkPotOpenResponse> Open(Device device) =>
        device.Ask<ProtocolCmdAppTeamInkPotOpenResponse>(new ProtocolCmdAppTeamInkPotOpenRequest());

    private static async Task<TeamBasicData> Look(Device device) =>
        (await device.Ask<ProtocolCmdAppGetTeamDataResponse>(new ProtocolCmdAppGetTeamDataRequest())).TeamData!.BasicData!;
}
