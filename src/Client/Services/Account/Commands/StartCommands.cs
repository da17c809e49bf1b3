/*
 * Takes the client from the version check through login to a filled DataManager. The version check
 * posts directly and may move the game to another server; login builds its request from
 * NetworkManager and, if let in, writes the identity and session back there. Loading the player
 * then replaces his data and sorts login bonuses and rewards for display. If the service has
 * ended, a small request fills in a name and the paid crystals instead. Bonuses, passes and the
 * season are looked up in the master data, which has to be loaded by then.
 */
using System.Globalization;
using System.Text;
using Qel.Client.Network;
using Qel.Shared.Common;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.ServerDef;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>The way into the game: whether this client may go on, who plays, and what he owns.</summary>
public static class StartCommands
{
    /// <summary>The tag of the gifts that each pass brings.</summary>
    public static IReadOnlyDictionary<MstShopVipEnum, EnumAddType> VipTAddTypeSet { get; } = new Dictionary<MstShopVipEnum, EnumAddType>
    {
        [MstShopVipEnum.TESTVIP7] = EnumAddType.VipLoginBonus7,
        [MstShopVipEnum.TESTVIP30] = EnumAddType.VipLoginBonus30,
        [MstShopVipEnum.GOLDVIP] = EnumAddType.VipLoginBonusGoldPass,
        [MstShopVipEnum.CRAFTVIP] = EnumAddType.VipLoginBonusCraftPass,
    };

    extension(DataManager data)
    {
        /// <summary>
        /// Asks whether this client may go on. A refusal may name another server: the game has moved there then, and asks again.
        /// </summary>
        public ServerCall<ProtocolCmdResponse> SendVersionCheck() => new(keep => new WebApiFramework().Post<ProtocolCmdResponse>(
            new ProtocolCmdRequest(),
            reply =>
            {
                // Kept before the message is looked at, so the call has its result whether or not
                // the server changes.
                keep(reply);
                // Only a refusal is searched for a server. An ordinary message reads as null, and
                // the game stays where it is.
                if (reply.ResCode == Refused && ReadServer(reply.Message) is { } server)
                    NetworkManager.Follow(server);
            }));

        // Stores who plays, not what he owns; that takes SendGetUserData. Enter drops a failed or
        // banned login in silence, so the callback must check the reply, which may be null.
        public ServerCall<ProtocolCmdLoginResponse> Login(Action<ProtocolCmdLoginResponse?>? callback = null) =>
            data.Send(data.NewLogin, data.Enter, ended: callback);

        /// <summary>Replaces all that is known of the player. The callback gets the code of a refusal.</summary>
        public ServerCall<ProtocolCmdAppUserDataResponse> SendGetUserData(
            bool updateUserData = true, Action<int>? callback = null) => data.Send(
            () => new ProtocolCmdAppUserDataRequest(),
            reply =>
            {
                // Success without user data is reported as Refused. Codes other than these two
                // reach neither branch, and a good answer doesn't call the callback, so don't wait
                // for it as a sign of completion.
                if (reply is { ResCode: Success, UserData: not null })
                    data.Replace(reply, updateUserData);
                else if (reply.ResCode is Success or Refused)
                    callback?.Invoke(Refused);
            },
            Adopt.Nothing);

        /// <summary>What is left when the service has ended: a name and the crystals paid for.</summary>
        public ServerCall<ProtocolCmdAppEndGetUserDataResponse> SendEndGetUserData(Action<int>? callback = null) => data.Send(
            () => new ProtocolCmdAppEndGetUserDataRequest(),
            reply =>
            {
                // As in SendGetUserData, the callback hears of a refusal only.
                if (reply.ResCode == Success)
                    data.Leave(reply);
                else if (reply.ResCode == Refused)
                    callback?.Invoke(Refused);
            });

        /// <summary>Finds the setting of the season that runs now.</summary>
        public void InitSettingId()
        {
            var now = TimeUtil.ServerTime.UtcDateTime;
            var seasons = MasterdataManager.Get<MstLeagueSeasonBaseRecord>().Records;
            // Start belongs to the season, End doesn't: if one ends at 12:00 and the next starts
            // then, 12:00 falls in the next. If seasons overlap, the first row wins.
            var season = seasons?.FirstOrDefault(row => row.Start <= now && now < row.End);
            // Between seasons, or without records, the last setting stays in force.
            DataManager.SettingId = season?.SettingId ?? DataManager.SettingId;
        }

        private ProtocolCmdLoginRequest NewLogin()
        {
            // Building the request has this side effect, so a version held from an earlier login
            // is gone before the new one is sent.
            data.MasterdataVersion = null;
            return new ProtocolCmdLoginRequest
            {
                AccountId = NetworkManager.AccountId,
                Uuid = NetworkManager.Uuid,
                SecureId = new AppSecureIdTool().ComputeSecureId(NetworkManager.AccountId),
                Platform = Native.Device.GetPlatform(),
                Language = (int)GameSetting.Lang,
            };
        }

        private void Enter(ProtocolCmdLoginResponse reply)
        {
            // Both must hold: a reply with Ban 1 stops here even if its code is Success. Nothing
            // has been stored by then.
            if (reply is not { Ban: < 1, ResCode: Success })
                return;

            // Has to run before UserId is overwritten, or the ids would always match and another
            // player's data would stay. The same player logging in again keeps his.
            if (reply.UserId != NetworkManager.UserId)
                data.ForgetPlayer();
            NetworkManager.UserId = reply.UserId;
            NetworkManager.FriendCode = reply.FriendCode;
            NetworkManager.SessionId = reply.SessionId;
            // The invariant culture keeps the digits the same whatever the device's language.
            Config.Prefs.SetString("FriendCode", reply.FriendCode.ToString(CultureInfo.InvariantCulture));
            Config.Prefs.Save();
            data.LastLoginTime = reply.ServerTime;
            data.Country = reply.Country;
            data.IsFreshLogin = true;
            data.AwaitsMissions = false;
            var (guid, kestoId) = (reply.UserId.ToString(CultureInfo.InvariantCulture), QelKestoPlugin.GetKestoID() ?? "");
            GdprManager.CrashReports?.SetUserId(guid);
            GdprManager.SetCrashReportExtraData("Country", reply.Country ?? "");
            RegisterDevice(guid, kestoId);
            // Login doesn't wait for this request: it runs as its own routine, without display or
            // touch block and with the error check off.
            var quiet = new WebApiFramework { IgnoreErrorCheck = true };
            data.StartRoutine(quiet.Post<ProtocolCmdRegisterKestoIdResponse>(
                new ProtocolCmdRegisterKestoIdRequest { KestoId = kestoId }, dispConnecting: false, enableTouchBlock: false));
        }

        private void Replace(ProtocolCmdAppUserDataResponse reply, bool updateUserData)
        {
            // Must come before data.User is replaced, while old and new player are both at hand.
            data.CompareCardPacks(reply.UserData);
            data.HandOnMissions(reply.MissionData);
            data.User = reply.UserData;
            (data.ReconnectBattleInfo, data.ReconnectBattleSupportInfo, data.ReconnectSupportInfo) =
                (reply.ReconnectBattleInfo, reply.ReconnectBattleSupportInfo, reply.SupportInfo);
            // An empty or missing list leaves the earlier bonuses in place; the same goes for
            // rewards below.
            if (reply.LoginBonusData is { Count: > 0 } bonuses)
                data.LoginBonusData = InOrder(bonuses);
            if (reply.Rewards is { Count: > 0 } rewards)
                data.TakeRewards(rewards);
            // Taken as sent, so it also overrides an id that SendBet left. A negative one means no
            // bet.
            data.BettedBattleId = reply.BettedBattleId;
            data.UnclaimedResultBattleType = reply.UnclaimedResultBattleType;
            data.UnlockCardIdList = reply.UnlockCardIdList ?? data.UnlockCardIdList;
            // A season id of 0 counts as no data and keeps what was there.
            if (reply.MastersRewardDisplayDatas is { SeasonId: > 0 } season)
                data.MastersRewardDisplayDatas = season;
            TutorialManager.Step = reply.TutorialStep;
            data.DisplayCardPackMstData = reply.DisplayCardPackMstData;
            data.MastersRewardGoldInfo = reply.MastersRewardGoldInfo ?? data.MastersRewardGoldInfo;
            // Unlike the gold info above, this is replaced even by null.
            data.MastersThreeBonusData = reply.MastersThreeBonusData;
            data.NimbRewards = reply.NimbPresentInfos;
            // The flag decides only on the announcement; the data has been replaced either way.
            if (updateUserData)
                data.AnnounceUser();
        }

        private void Leave(ProtocolCmdAppEndGetUserDataResponse reply)
        {
            NetworkManager.FriendCode = reply.FriendCode;
            // Creates the user and his display data if none was loaded. A user already there keeps
            // his other fields.
            var user = data.User ??= new UserData();
            (user.DisplayData ??= new DisplayData()).UserName = reply.UserName;
            // Replaces the whole list, so crystals are the only item left.
            user.Items = [new ItemDataModel { ItemId = (int)MstItemEnum.CRYSTAL, ItemCount = (int)reply.RemainPayedCrystal }];
        }

        /// <summary>Sorts them by what they were given for.</summary>
        private void TakeRewards(List<ItemModel> rewards)
        {
            // Each pass in both the records and the tag table gets an entry, with an empty list if
            // it brought nothing. These lists aren't stacked, unlike the login rewards. A repeated
            // id in the records would make ToDictionary throw.
            data.VipLoginRewards = (MasterdataManager.Get<MstShopVipRecord>().Records ?? [])
                .Select(vip => (MstShopVipEnum)vip.Id).Where(VipTAddTypeSet.ContainsKey)
                .ToDictionary(vip => vip, vip => WithTag(VipTAddTypeSet[vip]));
            data.LoginRewards = Stacked(WithTag(EnumAddType.LoginBonus));
            // One entry per event bonus: rewards for bonuses 5, 5 and 8 give two under 5 and one
            // under 8, each group stacked by itself.
            data.EventLoginRewards = WithTag(EnumAddType.EventLoginBonus).GroupBy(reward => reward.GetTargetEventLoginBonusId())
                .ToDictionary(bonus => bonus.Key, bonus => Stacked([.. bonus]));
            data.SeasonRewards = [.. _seasonTags.SelectMany(tag => Stacked(WithTag(tag)))];
            data.ItemAutoSale = WithTag(EnumAddType.ItemAutoSale).Count > 0;

            // FindAll makes a new list, so stacking doesn't add to or remove from the reply's own
            // list.
            List<ItemModel> WithTag(EnumAddType tag) => rewards.FindAll(reward => reward.Tag == tag);

            // Returns the very list it gave to AddStackReward, so that it can be used inside an
            // expression.
            List<ItemModel> Stacked(List<ItemModel> some)
            {
                data.AddStackReward(some);
                return some;
            }
        }
    }

    /// <summary>
    /// The order here is the order in SeasonRewards: season first, then ranking. Each tag is
    /// stacked separately.
    /// </summary>
    private static readonly EnumAddType[] _seasonTags =
        [EnumAddType.SeasonReward, EnumAddType.SeasonRewardCardPack, EnumAddType.RankingReward, EnumAddType.RankingRewardCardPack];

    private static EnvServer? ReadServer(string? message)
    {
        try
        {
            // GetBytes would throw on null, and the catch below takes only format errors, hence
            // the fallback.
            return Records.FromJson<EnvServer>(Encoding.UTF8.GetBytes(message ?? ""));
        }
        catch (RecordFormatException)
        {
            return null; // an ordinary message, not an address
        }
    }

    /// <summary>Those of events first, then the usual ones, each beginning with the youngest.</summary>
    private static List<LoginBonusData> InOrder(List<LoginBonusData> bonuses) =>
    [
        .. from bonus in bonuses
        let row = MasterdataManager.Get<MstLoginBonusRecord>(bonus.Id)
        let type = (MstLoginBonusTypeEnum)(row?.LoginBonusType ?? 0)
        where type is MstLoginBonusTypeEnum.Event or MstLoginBonusTypeEnum.Normal
        orderby type == MstLoginBonusTypeEnum.Event descending, row.StartTime descending, bonus.Id
        select bonus,
    ];

    /// <summary>Tells the services for offers and remote messages who plays, if he wants any.</summary>
    private static void RegisterDevice(string guid, string kestoId)
    {
        // Without keys, or with functional restriction on, none of the plugins below is called.
        if (ServiceKeys.Current is not { } keys || GdprManager.FunctionalRestriction)
            return;

        QelNotificationPlugin.InitializeQuilpData(keys.PushApplication, guid, keys.PushToken);
        QelNotificationPlugin.InitializeKestoID(kestoId);
        // Comes after the keys, the player's id and the Kesto id have been handed over.
        QelNotificationPlugin.QuilpRegistDevice();
        QelKestoPlugin.SetGUID(guid);
    }
}
