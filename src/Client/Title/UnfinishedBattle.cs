/*
 * Settles one open matter from the player's last battle, chosen by Settle from what DataManager
 * holds. It leads back into the battle, fetches a result that waits, or answers a request for
 * support. Settle is a routine, so IsOn tells the outcome only once it has run to its end: true
 * means that a battle was entered, as player or as watcher. Results go back into DataManager,
 * which all the steps share.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>What the player's last battle has left open: it still runs, its result waits, or a friend needs an answer.</summary>
public sealed class UnfinishedBattle
{
    private const float SecondsBetweenTries = 5;

    private readonly DataManager _data = DataManager.Instance;

    /// <summary>The player is on the way back into a battle.</summary>
    public bool IsOn { get; private set; }

    public IEnumerator Settle()
    {
        // The order decides, as only one branch runs. A support entry of another player comes
        // first, and if it doesn't name this player as the helper either, nothing else is looked
        // at. The player's own entry is broken off only when there is neither a battle to return
        // to nor a result to fetch.
        var (me, support) = (_data.User?.DisplayData?.UserId, _data.ReconnectSupportInfo);
        if (support is not null && support.UserId != me)
            yield return support.SupportUserId == me ? SettleSupport(support.SupportId) : null;
        else if (_data.ReconnectBattleInfo is { } battle)
            yield return Enter(battle.BattleType, BtlLogicEnum.GAME_MODE.Normal);
        else if (_data.UnclaimedResultBattleType != BattleType.NONE)
            yield return FetchResult();
        else if (support is not null)
            yield return _data.SendSupportBreakRequest(support.SupportId);
        else if (HomeEventManager.Instance.IsLeagueUpLost)
            yield return FetchLeagueUp();
    }

    /// <summary>The player was helping: he goes on watching, or is told how it ended.</summary>
    private IEnumerator SettleSupport(long supportId)
    {
        // A result that waits means the battle is over, so there is nothing left to watch.
        if (_data.UnclaimedResultBattleType != BattleType.NONE)
        {
            yield return Fetch(() => new ProtocolCmdAppSupportBattleResultRequest(), TakeOver);
            yield break;
        }

        yield return Watch();
        // Watch can't return a value, so IsOn tells whether it got into the battle. If not, the
        // support is cancelled instead.
        if (IsOn)
            yield break;

        var cancel = _data.SendSupportCancelRequest(supportId);
        yield return cancel;
        // No reply and Success both end it here. Only a reply with another code leads on to asking
        // for the result, and that just once.
        if (cancel.Reply is not { ResCode: not Success })
            yield break;

        var result = _data.SendSupportBattleResultRequest();
        yield return result;
        if (result.Reply is { IsValid: true } reply)
            TakeOver(reply);
    }

    private IEnumerator Watch()
    {
        var matching = _data.SendSupportGetMatchingRequest();
        yield return matching;
        if (matching is not { IsRefused: false, Reply.BattleId: var battleId })
            yield break;

        var joining = _data.SendSupportWatchJoinRequest(battleId);
        yield return joining;
        // The battle must be there, but the support info may be null and is stored as it comes.
        if (joining is not { IsRefused: false, Reply: { ViewBattleInfo: { } battle, ViewBattleSupportInfo: var team } })
            yield break;

        (_data.ReconnectBattleInfo, _data.ReconnectBattleSupportInfo) = (battle, team);
        yield return Enter(battle.BattleType, BtlLogicEnum.GAME_MODE.Watching);
    }

    private IEnumerator Enter(BattleType battleType, BtlLogicEnum.GAME_MODE gameMode)
    {
        yield return BattleBridge.Enter(gameMode, battleType, reconnect: true);
        // Set only after the entering routine has finished, so it stays false if that is stopped
        // half-way.
        IsOn = true;
    }

    /// <summary>
    /// Every type not named here is treated as a league battle. Where no action is passed, the
    /// reply is only waited for and its content is not used.
    /// </summary>
    private IEnumerator FetchResult() => _data.UnclaimedResultBattleType switch
    {
        BattleType.Sparring => Fetch(() => new ProtocolCmdAppSparringBattleResultRequest()),
        BattleType.Toubatsu => Fetch(() => new ProtocolCmdAppSubjugationGetBattleResultRequest()),
        BattleType.Rival => Fetch(() => new ProtocolCmdAppRivalGetBattleResultRequest()),
        BattleType.Room => Fetch(() => new ProtocolCmdAppRoomBattleResultRequest()),
        BattleType.TriArena => Fetch(
            () => new ProtocolCmdAppTriArenaGetBattleResultRequest(),
            result => _data.TriArenaRewards = result.RewardItems),
        _ => Fetch(() => new ProtocolCmdAppGetBattleResultRequest(), TakeLeagueResult),
    };

    /// <summary>Asks until the server has booked the result.</summary>
    private IEnumerator Fetch<TReply>(Func<IRequest<TReply>> request, Action<TReply>? takeOver = null)
        where TReply : ProtocolCmdAppBaseBattleResult
    {
        // There is no limit to the tries: a missing reply counts like an invalid one. If the third
        // reply is the first valid one, two pauses make 10 seconds of waiting.
        while (true)
        {
            var result = _data.Send(request, adopt: Adopt.Nothing);
            yield return result;
            if (result.Reply is { IsValid: true } reply)
            {
                takeOver?.Invoke(reply);
                yield break;
            }

            yield return Wait.Seconds(SecondsBetweenTries);
        }
    }

    /// <summary>The server still tells of the battle that has led there, unless the player has fought others elsewhere.</summary>
    private IEnumerator FetchLeagueUp()
    {
        // Asked once only, unlike in Fetch: without a valid reply the routine simply ends.
        var result = _data.Send(() => new ProtocolCmdAppGetBattleResultRequest(), adopt: Adopt.Nothing);
        yield return result;
        if (result.Reply is { IsValid: true } reply)
            TakeLeagueResult(reply);
    }

    /// <summary>The player's record knows the result already. Home shows the way there from where he was before.</summary>
    private void TakeLeagueResult(ProtocolCmdAppGetBattleResultResponse result)
    {
        if (_data.User?.DisplayData is { } player && result is { RankInfo: { } change, UpdatedUserData.DisplayData: not null })
        {
            // Takes the change back out: with 1250 points and a SumPoint of 50 the player stands
            // at 1200 again. The league is then looked up from the reduced points, so this line
            // must come first; if none is found, the old league stays.
            player.Point -= change.SumPoint;
            player.LeagueId = DataManager.FindLeague(player.Point)?.LeagueId ?? player.LeagueId;
        }

        _data.TakeLeagueResult(result);
    }

    private void TakeOver(ProtocolCmdAppBaseBattleResult result) => _data.CheckUpdateUserData(result.UpdatedUserData);
}
