/*
 * Takes one fresh device through a first session with the test server: protocol check,
 * registration, login, user data, master tables, a name, and then one request each for the lists
 * that are shown later. The steps build on each other, since the login needs the registered
 * account and the hashes are held against the version in the user data. At the end the server must
 * have noted no fault on the whole way.
 */
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server.Tests;

/// <summary>The way of a client from its first start to home, and again.</summary>
public sealed class StartTests(World world) : IClassFixture<World>
{
    [Fact]
    public async Task A_new_player_reaches_home()
    {
        var device = new Device(world);
        Assert.Equal(1, (await device.Ask<ProtocolCmdResponse>(new ProtocolCmdRequest())).ResCode);
        await device.Register();
        var login = await device.LogIn();
        Assert.Equal((1, 0), (login.ResCode, login.Ban));
        Assert.Empty(login.Messages!);
        await device.Ask<ProtocolCmdRegisterKestoIdResponse>(new ProtocolCmdRegisterKestoIdRequest { KestoId = "" });

        var first = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
        Assert.Null(first.UserData!.DisplayData!.UserName);
        Assert.Equal((-1, TutorialStep.Complete), (first.BettedBattleId, first.TutorialStep));

        var hashes = await device.Ask<ProtocolCmdMasterHashResponse>(new ProtocolCmdMasterHashRequest());
        Assert.Equal(first.MasterVersion, hashes.MasterVersion);
        // The third name belongs to no table. It must be left out without spoiling the answer, and
        // the other two come in the order asked.
        var tables = await device.Ask<ProtocolCmdMasterDataResponse>(
            new ProtocolCmdMasterDataRequest { NameList = ["MstCardRecord", "MstTowerRecord", "MstNothingRecord"] });
        Assert.Equal(["MstCardRecord", "MstTowerRecord"], tables.MasterTableCollection!.Select(table => table.RecordTypeName));
        Assert.All(tables.MasterTableCollection!, table => Assert.Contains(hashes.MasterHashList!, hash => hash.Version == table.Version));

        Assert.Equal(1, (await device.Ask<ProtocolCmdAppSetUserNameResponse>(
            new ProtocolCmdAppSetUserNameRequest { Name = "Player" })).ResCode);
        // Reads the name back with a new request, so the answer to the change alone doesn't pass
        // the test.
        Assert.Equal("Player", (await device.Fetch()).DisplayData!.UserName);

        Assert.NotNull((await device.Ask<ProtocolCmdAppGetMissionListResponse>(new ProtocolCmdAppGetMissionListRequest())).TearoffDataList);
        Assert.NotNull((await device.Ask<ProtocolCmdAppLeagueGetRankingDataResponse>(
            new ProtocolCmdAppLeagueGetRankingDataRequest())).RankingOrders);
        Assert.NotNull((await device.Ask<ProtocolCmdAppGetNotificationResponse>(
            new ProtocolCmdAppGetNotificationRequest())).NotificationList);
        Assert.NotNull((await device.Ask<ProtocolCmdAppUserGetRecordsResponse>(new ProtocolCmdAppUserGetRecordsRequest())).LeagueRecord);
        Assert.NotNull((await device.Ask<ProtocolCmdAppGetShopItemListResponse>(
            new ProtocolCmdAppGetShopItemListRequest())).DailyShopItemList);
        // A code other than 1 is expected here, and yet it mustn't count as a fault, as the next
        // check shows.
        Assert.Equal(2400, (await device.Ask<ProtocolCmdAppTriArenaGetUserInfoResponse>(
            new ProtocolCmdAppTriArenaGetUserInfoRequest())).ResCode);
        Assert.Empty(world.Faults);
    }
}
