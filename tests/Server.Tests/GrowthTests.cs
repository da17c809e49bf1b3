/*
 * Checks that raising a card or tower by one level takes the right price, and that a refused raise
 * takes nothing. Two tests go through the server: Raise sends the command from a newly entered
 * device, and a fresh fetch shows what was booked. The third calls Items directly on a player in
 * memory. The world is shared by the class, so each server test enters with a device of its own.
 */
using Qel.Content.Master;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server.Tests;

/// <summary>Cards and towers are raised for copies, stones and gold.</summary>
public sealed class GrowthTests(World world) : IClassFixture<World>
{
    [Theory]
    [InlineData(ReinforceType.Card, (long)MstCardEnum.ALICE, 9)]
    [InlineData(ReinforceType.Tower, 50002, 90)]
    public async Task Next_level_is_paid_for(ReinforceType type, long id, int left)
    {
        var device = await Device.Enter(world);
        var gold = Items.Count(await device.Fetch(), MstItemEnum.FREEGOLD);
        var reply = await Raise(device, type, id);
        Assert.Equal((1, 2), (reply.ResCode, reply.AfterCard?.Level ?? reply.AfterTower?.Level));

        var user = await device.Fetch();
        var copies = user.CardCnts!.First(count => count.CardId == (long)MstCardEnum.ALICE);
        Assert.Equal(left, type == ReinforceType.Card ? copies.CrntCnt : Items.Count(user, MstItemEnum.TOWERSTONE));
        // A spent copy moves from one counter to the other, so the sum stays 11. With 9 left for
        // the card, 2 must be booked as used.
        Assert.Equal(11, copies.CrntCnt + copies.TotalUseCnt);
        Assert.Equal(4, user.DisplayData!.Exp);
        Assert.True(Items.Count(user, MstItemEnum.FREEGOLD) < gold);
        // The deck must show the new level too, not just the reply; the card is in its eighth
        // place.
        Assert.Equal(2, type == ReinforceType.Card ? user.Deckes![0].Cards![7].Level : user.Deckes![0].Tower!.Level);
    }

    [Fact]
    public async Task Nothing_is_spent_on_what_cant_be_raised()
    {
        var device = await Device.Enter(world);
        var before = await device.Fetch();
        Assert.Null((await Raise(device, ReinforceType.Card, (long)MstCardEnum.DRAGON)).AfterCard); // of another league
        Assert.Null((await Raise(device, ReinforceType.Tower, (long)MstCardEnum.ALICE)).AfterTower);
        Assert.Equivalent(before, await device.Fetch());

        // Raises until a reply comes without a card. The gold has to last until the copies run
        // out, or the counts below would not be 0 and 11.
        while ((await Raise(device, ReinforceType.Card, (long)MstCardEnum.ALICE)).AfterCard is not null)
        {
        }

        var copies = (await device.Fetch()).CardCnts!.First(count => count.CardId == (long)MstCardEnum.ALICE);
        Assert.Equal((0, 11), (copies.CrntCnt, copies.TotalUseCnt));
    }

    [Theory]
    [InlineData(100, 50, 120, true, 0, 30)]
    [InlineData(100, 50, 40, true, 60, 50)]
    [InlineData(100, 50, 151, false, 100, 50)]
    public void Earned_gold_is_spent_first(int earned, int bought, int price, bool isPaid, int earnedLeft, int boughtLeft)
    {
        var user = NewPlayer.Create();
        Items.Give(user, MstItemEnum.FREEGOLD, earned, 0);
        Items.Give(user, MstItemEnum.GOLD, bought, 0);
        // A price of 120 takes all 100 earned and 20 of the 50 bought. 151 is one more than both
        // together, so neither is touched.
        Assert.Equal(isPaid, Items.Pay(user, price));
        Assert.Equal((earnedLeft, boughtLeft), (Items.Count(user, MstItemEnum.FREEGOLD), Items.Count(user, MstItemEnum.GOLD)));
    }

    private static Task<ProtocolCmdAppUserReinforceResponse> Raise(Device device, ReinforceType type, long id) =>
        device.Ask<ProtocolCmdAppUserReinforceResponse>(new ProtocolCmdAppUserReinforceRequest { ReinforceType = type, TargetId = id });
}
