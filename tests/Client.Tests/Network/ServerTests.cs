/*
 * Plays whole stories between the real client code and a server that Wire runs within the test.
 * Enter brings a player in, Run steps a call to its end, Wire.Log holds the paths asked for, and
 * Front.Seen holds what the player would be told. Tests interfere by losing answers, swapping the
 * saved ids or starting the server again with other options. Ids and user data live in shared
 * managers, so the order of saving, clearing and entering decides who is playing.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Server;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests;

/// <summary>Client and server together, from a new device on.</summary>
public sealed class ServerTests : ServerWorld
{
    public ServerTests() => Wire.StartServer();

    [Fact]
    public void A_new_player_comes_in_and_finds_all_again()
    {
        Enter();
        Assert.Empty(Front.Seen);
        Assert.True(Front.IsFree);
        Assert.Equal(NetworkManager.UserId, UserDataSingleton.Instance.userData.UserId);
        Assert.Equal(8, Data.User!.Deckes![0].Cards!.Length);
        Assert.True(MasterdataManager.Get<MstCardRecord>().Records!.Length > 100);
        Assert.Contains("/MasterData/MasterData", Wire.Log);
        Run(Data.SendSetUserName("Alice"));
        // The second start is meant to manage without fetching the master data, so the first must
        // be completely finished with it.
        StepUntil(() => MasterdataManager.Instance.IsFinished);
        Step();

        // With the log cleared, whatever it holds later comes from the second start. LoadIds
        // brings the saved account back; without it Enter would have no account to return to.
        Wire.Log.Clear();
        Start();
        NetworkManager.LoadIds();
        Enter();
        Assert.Equal("Alice", UserDataSingleton.Instance.userData.UserName);
        Assert.DoesNotContain("/MasterData/MasterData", Wire.Log);
        Assert.DoesNotContain("/Account/RegisterUser", Wire.Log);
    }

    [Fact]
    public void Answers_that_get_lost_do_no_harm()
    {
        // The server does its work but the client does not hear of it and asks again. Two calls in
        // the log and one row in the account table show that the repeated request was recognised.
        Wire.Lost = 1;
        var account = Run(Data.Send(() => new ProtocolCmdRegisterUserRequest())).Reply!;
        NetworkManager.SaveIds(account.AccountId!, account.Uuid!, account.TransferId!);
        Assert.Equal(2, Wire.Log.Count(path => path == "/Account/RegisterUser"));
        Wire.Lost = 1;
        Enter();
        Assert.Equal(1, Wire.Server.Store.Number("SELECT COUNT(*) FROM account"));

        // The player had one name and gave himself another: the third would be the first renaming.
        foreach (var name in new[] { "Player", "Alice", "Bob" })
        {
            Wire.Lost = 1;
            Run(Data.SendSetUserName(name));
        }

        Run(Data.SendGetUserData());
        // Each renaming was sent twice. Had a repeat counted as a further renaming, fewer than 2
        // would remain.
        Assert.Equal(("Bob", 2), (UserDataSingleton.Instance.userData.UserName, UserDataSingleton.Instance.userData.RemainSetNameCount));
        Assert.Empty(Front.Seen);
    }

    [Fact]
    public void An_account_moves_to_another_device()
    {
        Enter();
        Run(Data.SendSetUserName("Alice"));
        var (oldAccount, oldUuid, transferId) = (NetworkManager.AccountId, NetworkManager.Uuid, NetworkManager.TransferId);
        var password = Run(Data.Send(() => new ProtocolCmdRegisterTransferPasswordRequest
        {
            TransferId = transferId, Uuid = oldUuid, Password = "secret12",
        }));
        Assert.False(password.IsRefused);

        // Another player has been here before; nothing of his may stay.
        NetworkManager.ClearIds();
        Enter();
        HomeEventManager.Instance.Follow(Data);
        Data.TakeLeagueResult(new() { UpdatedUserData = new() { DisplayData = new() { LeagueId = 9, Point = 5000 } } });
        Assert.True(HomeEventManager.Instance.RankLeagueUp);
        Data.AddStackReward([new() { ItemType = MstItemTypeEnum.CARDPACK }]);
        (Data.LoginRewards, Data.PayAmountThisMonth) = ([new()], 100);
        // A wrong password comes back to the caller as a result code, and Front hears nothing of
        // it.
        Assert.Equal((int)ServiceResCode.TransferPasswordDiffer, Run(Move("secret13")).ResCode);
        Assert.Empty(Front.Seen);
        var moved = Run(Move("secret12")).Reply!;
        // The transfer gives out a new account id and uuid; entering with them must show Alice's
        // data and none of the other player's.
        NetworkManager.SaveIds(moved.AccountId!, moved.Uuid!, transferId);
        Enter();
        Assert.Equal("Alice", UserDataSingleton.Instance.userData.UserName);
        Assert.Equal((0, null, 0), (Data.CreateStackCards().Count, Data.LoginRewards, Data.PayAmountThisMonth));
        Assert.False(HomeEventManager.Instance.RankLeagueUp);

        // Plays the old device, which still has the ids from before the move. Its login is turned
        // away with -108 and it is led back to the title.
        NetworkManager.SaveIds(oldAccount, oldUuid, transferId);
        Run(Data.Login());
        Assert.Equal(["AccountMoved -108", "title"], Front.Seen);

        ServerCall<ProtocolCmdTransferResponse> Move(string word) =>
            Data.Send(() => new ProtocolCmdTransferRequest { TransferId = transferId, Password = word, IsAgree = 1 });
    }

    [Fact]
    public void A_session_ends_with_the_server_and_begins_anew()
    {
        Enter();
        Run(Data.SendSetUserName("Alice"));
        // A newly started server does not know the earlier session, so the renaming to Bob is
        // refused with -102. The accounts survive the restart: entering again finds the player,
        // still named Alice.
        Wire.StartServer();
        Assert.Equal((int)ServiceResCode.DoubleLogin, Run(Data.SendSetUserName("Bob")).ResCode);
        Assert.Equal(["LoggedOut -102", "title"], Front.Seen);
        Assert.Equal("Alice", Reread());

        string? Reread()
        {
            Enter();
            return UserDataSingleton.Instance.userData.UserName;
        }
    }

    [Theory]
    [InlineData(ServiceState.Open, new string[0])]
    [InlineData(ServiceState.UpdateNeeded, new[] { "ClientUpdate -104", "title" })]
    [InlineData(ServiceState.Maintenance, new[] { "Maintenance We're tidying up.\nPlease come back in a little while.", "title" })]
    public void The_player_hears_what_state_the_service_is_in(ServiceState state, string[] seen)
    {
        GameSetting.Lang = LanguageType.English;
        // Options are taken up when the server starts, so they are set first. The language is
        // fixed beforehand because the maintenance text is compared word for word.
        Wire.Options = Wire.Options with { Service = state };
        Wire.StartServer();
        Run(Data.SendVersionCheck());
        Assert.Equal(seen, Front.Seen);
        Assert.True(Front.IsFree);
    }

    /// <summary>
    /// The version check returns ServiceClosed without anything being shown. Login still works
    /// after that, and the closing call for user data leaves crystals as the only item.
    /// </summary>
    [Fact]
    public void An_ended_service_tells_what_is_left()
    {
        Enter();
        Wire.Options = Wire.Options with { Service = ServiceState.Ended };
        Wire.StartServer();
        Assert.Equal((int)AppResCode.ServiceClosed, Run(Data.SendVersionCheck()).ResCode);
        Run(Data.Login());
        Run(Data.SendEndGetUserData());
        Assert.Equal(MstItemEnum.CRYSTAL, (MstItemEnum)Assert.Single(Data.User!.Items!).ItemId);
        Assert.Empty(Front.Seen);
    }
}
