/*
 * Follows presents from the server's answers down to the rules for their time. The first test goes
 * through the running server with a device; the others build Presents directly, on a Season for
 * whatever day they need. There the same user and state stand behind each Presents object, so the
 * day can jump forward and back while what is stored stays.
 */
using Qel.Content.Master;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>Presents wait for a player until he takes them.</summary>
public sealed class PresentTests(World world) : IClassFixture<World>
{
    [Fact]
    public async Task Welcome_is_given_once_however_often_it_is_taken()
    {
        var device = await Device.Enter(world);
        var before = await device.Fetch();
        var welcome = (await List(device)).PresentList!;
        Assert.NotEmpty(welcome);
        var news = await device.Ask<ProtocolCmdAppGetNotificationResponse>(new ProtocolCmdAppGetNotificationRequest());
        Assert.Equal(welcome.Length, news.PresentCount);

        // Ten requests with the same ids compete. Just one may answer 1, and the counts below show
        // that the goods came once.
        var taken = await Task.WhenAll(Enumerable.Range(0, 10)
            .Select(_ => Take(device, [.. welcome.Select(present => present.PresentId)])));
        Assert.Single(taken, reply => reply.ResCode == 1);
        var after = await device.Fetch();
        Assert.All(
            welcome,
            present => Assert.Equal(
                present.ItemCount,
                Items.Count(after, (MstItemEnum)present.ItemId) - Items.Count(before, (MstItemEnum)present.ItemId)));
        Assert.Empty((await List(device)).PresentList!);
    }

    [Fact]
    public void Presents_are_hidden_when_their_time_is_over()
    {
        var (master, user, state) = (new MasterData(world.Options), NewPlayer.Create(), new PlayerState());
        On(0).Add(MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 10, MstMessageEnum.PresentBoxMessage01);
        On(20).Add(MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 20, MstMessageEnum.PresentBoxMessage01);
        // A present of day 0 still shows on day 29 and is hidden on day 30, when only the 20
        // pieces of day 20 are left.
        Assert.Equal(2, On(29).All.Length);
        Assert.Equal(20, Assert.Single(On(30).All).ItemCount);
        Assert.Empty(On(30).Take([1]));
        Assert.Throws<ArgumentException>(() => On(30).Add(MstItemTypeEnum.AUTOCARDPACK, 3, 1, MstMessageEnum.PresentBoxMessage01));

        // Both show again, so day 30 only hid the first one, and the refused card pack left
        // nothing behind.
        Assert.Equal(2, On(29).All.Length); // the clock was wrong

        Presents On(int day) => new(new Season(master, TestDay.Start.AddDays(day)), user, state);
    }

    [Fact]
    public void Hidden_presents_go_when_the_player_has_come_on_thirty_more_days()
    {
        var (master, user, state) = (new MasterData(world.Options), NewPlayer.Create(), new PlayerState());
        Come(0).Add(MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 10, MstMessageEnum.PresentBoxMessage01);
        // Thirty different days, each visited twice. They aren't enough to remove the present, so
        // a second visit on the same day must not count. The 31 days from 2000 on are enough.
        for (var visit = 1; visit <= 30; visit++)
        {
            Come(1000 + visit);
            Come(1000 + visit);
        }

        Assert.Single(Come(0).All);
        for (var visit = 0; visit <= 30; visit++)
            Come(2000 + visit);
        Assert.Empty(Come(0).All);

        Presents Come(int day)
        {
            var season = new Season(master, TestDay.Start.AddDays(day));
            // The visit is counted before Tidy runs, so that Tidy already knows of today.
            state.CountVisit(season);
            var presents = new Presents(season, user, state);
            presents.Tidy();
            return presents;
        }
    }

    private static Task<ProtocolCmdAppGetPresentListResponse> List(Device device) =>
        device.Ask<ProtocolCmdAppGetPresentListResponse>(new ProtocolCmdAppGetPresentListRequest());

    private static Task<ProtocolCmdAppGetPresentsResponse> Take(Device device, long[] ids) =>
        device.Ask<ProtocolCmdAppGetPresentsResponse>(new ProtocolCmdAppGetPresentsRequest { PresentIds = ids });
}
