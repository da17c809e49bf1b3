using Qel.Client.Network;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

public sealed partial class DataManager
{
    /// <summary>
    /// Sends a command and takes over what its answer has changed, then calls back, whatever the answer's code.
    /// </summary>
    /// <param name="request">Makes the request when its turn has come; null if there is nothing to send.</param>
    /// <param name="callback">Gets the answer when all is taken over.</param>
    /// <param name="adopt">What of the answer is taken over, if not all.</param>
    /// <param name="dispConnecting">The player sees that a request is on its way.</param>
    /// <param name="enableTouchBlock">Touches are kept away meanwhile.</param>
    /// <param name="first">Gets the answer before anything is taken over.</param>
    /// <param name="ended">Called at the very end, also without an answer.</param>
    public ServerCall<TReply> Send<TReply>(
        Func<IRequest<TReply>?> request,
        Action<TReply>? callback = null,
        Adopt adopt = Adopt.All,
        bool dispConnecting = true,
        bool enableTouchBlock = true,
        Action<TReply>? first = null,
        Action<TReply?>? ended = null)
        where TReply : class, IProtocolCommonResponse
    {
        return new(Run);

        IEnumerator Run(Action<TReply> keep)
        {
            if (request() is not { } message)
                yield break;

            TReply? answer = null;
            if (NetworkManager.ServerUri is not null) // scenes that are shown by themselves have none
                yield return Post<TReply>(message, Take, dispConnecting, enableTouchBlock);
            ended?.Invoke(answer);

            void Take(TReply reply)
            {
                keep(answer = reply);
                first?.Invoke(reply);
                TakeOver(reply, adopt);
                callback?.Invoke(reply);
            }
        }
    }

    /// <summary>Merges what has changed into the player's record and announces it if asked to.</summary>
    public void CheckUpdateUserData(UserData? update, bool callback = true)
    {
        if (update is null)
            return;

        CompareCardPacks(update);
        if (User is not null)
            UpdateUserData(User, update);
        PostprocessUserData();
        if (callback)
            AnnounceUser();
    }

    /// <summary>Every member that the update has replaces the other's as a whole.</summary>
    public static void UpdateUserData(UserData cur, UserData upd)
    {
        foreach (var member in typeof(UserData).GetProperties().Where(member => !member.PropertyType.IsValueType))
        {
            if (member.GetValue(upd) is { } value)
                member.SetValue(cur, value);
        }
    }

    /// <summary>A routine that announces a change of the player's record.</summary>
    public IEnumerator CallOnUpdateUserData()
    {
        AnnounceUser();
        yield return null;
    }

    /// <summary>Packs still to be opened in front of the player, with what came along with them.</summary>
    public IReadOnlyList<ItemModel> CreateStackCards() => _stackRewards;

    /// <summary>Keeps rewards for the opening if there is a pack among them.</summary>
    public void AddStackReward(IReadOnlyCollection<ItemModel> rewards)
    {
        if (rewards.Any(reward => reward.ItemType is MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK))
            _stackRewards.AddRange(rewards);
    }

    /// <summary>Drops what the player has seen.</summary>
    public void UpdateStackCards(IReadOnlyCollection<ItemModel> shown) =>
        _stackRewards.RemoveAll(reward => shown.Any(item => item.IsEqual(reward)));

    /// <summary>Another player begins: nothing of the former one stays.</summary>
    internal void ForgetPlayer()
    {
        User = null;
        BettedBattleId = -1;
        UnclaimedResultBattleType = default;
        PresentCount = 0;
        PayAmountThisMonth = 0;
        ReconnectBattleInfo = null;
        ReconnectBattleSupportInfo = null;
        ReconnectSupportInfo = null;
        UnlockCardIdList = null;
        DisplayCardPackMstData = null;
        PresentList = null;
        NimbRewards = null;
        NotificationInfos = null;
        LoginBonusData = null;
        LoginRewards = null;
        EventLoginRewards = null;
        VipLoginRewards = null;
        SeasonRewards = null;
        RivalDailyRewards = null;
        TriArenaRewards = null;
        TriArenaUserData = null;
        MastersRewardDisplayDatas = null;
        MastersRewardGoldInfo = null;
        MastersThreeBonusData = null;
        ItemAutoSale = false;
        RankIsFirstReach = false;
        RivalShowLastBattleResult = false;
        _stackRewards.Clear();
        PlayerChanging?.Invoke();
    }

    internal void CompareCardPacks(UserData? update)
    {
        if (User is not null && update is not null)
            CardPacksChanging?.Invoke(User.CardPacks, update.CardPacks);
    }

    internal void AnnounceLeagueResult(ProtocolCmdAppGetBattleResultResponse result) => LeagueResultComing?.Invoke(result);

    internal void HandOnMissions(List<MissionData>? missions)
    {
        if (missions is { Count: > 0 })
            MissionsChanged?.Invoke([.. missions]);
    }

    internal void ListMissions(ProtocolCmdAppGetMissionListResponse list)
    {
        if (list.ResCode == CommonResCode.Success)
            MissionsListed?.Invoke(list);
    }

    internal void AnnounceUser() => OnUpdateUserData?.Invoke();

    internal void AnnounceTeamMembers() => TeamMembersChanged?.Invoke();

    private IEnumerator Post<TReply>(IRequest request, Action<TReply> take, bool dispConnecting, bool enableTouchBlock)
        where TReply : class => request switch
        {
            IProtocolCmd => _webApiFramework.Post(request, take, dispConnecting, enableTouchBlock),
            // Nothing goes on without the player's record.
            ProtocolCmdAppUserDataRequest or ProtocolCmdAppEndGetUserDataRequest =>
                _webApiStart.Post(request, take, dispConnecting, enableTouchBlock),
            _ => _webApiApp.Post(request, take, dispConnecting, enableTouchBlock),
        };

    private void TakeOver(IProtocolCommonResponse reply, Adopt adopt)
    {
        var isDone = reply.ResCode == CommonResCode.Success;
        if (reply is IChangesUser changes && !adopt.HasFlag(Adopt.NoUser) && (isDone || !adopt.HasFlag(Adopt.UserIfDone)))
            CheckUpdateUserData(changes.ChangedUser, !adopt.HasFlag(Adopt.Quietly));
        if (reply is IChangesMissions news && !adopt.HasFlag(Adopt.NoMissions) && (isDone || !adopt.HasFlag(Adopt.MissionsIfDone)))
            HandOnMissions(news.ChangedMissions);
    }

    /// <summary>The server counts the copies that a card has; those that its levels have used up come on top.</summary>
    private void PostprocessUserData()
    {
        foreach (var count in User?.CardCnts?.Where(count => count.TotalUseCnt != 0) ?? [])
        {
            if (User!.Cards?.FirstOrDefault(card => card.CardId == count.CardId) is { } card // it has counts
                && MasterdataManager.Get<MstCardRecord>(card.CardId) is { } row)
            {
                count.TotalCnt = row.GetTotalCount(card.Level) + count.CrntCnt;
            }
        }
    }
}
