using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// The way from home into battles: it enters them on the server and keeps the descriptor of the one that is about to be
/// played, watched or replayed, for the mediator to read.
/// </summary>
public sealed partial class ProtocolHome : SingletonBehaviour<ProtocolHome>
{
    /// <summary>The player has opened the room and may close it.</summary>
    public bool IsRoomCreate { get; private set; }

    public ViewBattleInfo MatchingInfo { get; private set; } = new MatchingInfo();

    public ReplayInfo? ReplayInfo { get; private set; }

    // What the matching screen shows of rivals and tri-arena.
    public long RivalMapId { get; set; }

    public long RivalMainRuleId { get; set; }

    public long RivalSubRuleId { get; set; }

    /// <summary>The arena of the rivals' season.</summary>
    public long RivalArenaId { get; set; }

    /// <summary>The raid entered last.</summary>
    public long RaidDetailsId { get; private set; }

    /// <summary>Who helps in the coming battle, if anybody does.</summary>
    public SupportInfo? SupportInfo { get; set; }

    /// <summary>The helpers in a watched battle.</summary>
    public ViewBattleSupportInfo? ViewBattleSupportInfo { get; set; }

    private static DataManager Data => DataManager.Instance;

    /// <summary>The number of the deck that fights, counted from 1.</summary>
    private static sbyte SelectedDeck => (sbyte)(HomeDataManager.Exists ? HomeDataManager.Instance.SelectedDeck() : 1);

    public void SetMatchingInfo(ViewBattleInfo viewBattleInfo) => MatchingInfo = viewBattleInfo;

    public void SetReplayInfo(ReplayInfo replayInfo) => ReplayInfo = replayInfo;

    /// <summary>Lines the player up for a battle against somebody whom the server chooses.</summary>
    public IEnumerator SendBattleEntry(BattleType type, Action<ProtocolCmdAppResponse>? callback = null) => type switch
    {
        BattleType.Masters => Enter(new ProtocolCmdAppBattleEntryRequest { Mode = 1, CurrentDeckId = SelectedDeck }, callback),
        BattleType.Rival => Enter(new ProtocolCmdAppRivalBattleEntryRequest { CurrentDeckId = SelectedDeck }, callback),
        BattleType.TriArena => Enter(new ProtocolCmdAppTriArenaBattleEntryRequest { CurrentDeckId = SelectedDeck }, callback),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Nobody is chosen for such a battle."),
    };

    /// <summary>Asks whether an opponent was found. The descriptor is complete when the answer has a key.</summary>
    public IEnumerator MatchingRequest(BattleType type, Action<ProtocolCmdAppBaseMatchingResponse>? callback = null) =>
        SendGetMatching(type, isCancel: false, callback);

    /// <summary>Asks to leave the queue; the answer may be that it is too late.</summary>
    public IEnumerator MatchingCancel(BattleType type, Action<ProtocolCmdAppBaseMatchingResponse>? callback = null) =>
        SendGetMatching(type, isCancel: true, callback);

    private IEnumerator Enter<TReply>(IRequest<TReply> request, Action<ProtocolCmdAppResponse>? callback)
        where TReply : ProtocolCmdAppResponse
    {
        ClearMatchingInfo();
        yield return Data.Send(() => request, callback);
    }

    private IEnumerator SendGetMatching(BattleType type, bool isCancel, Action<ProtocolCmdAppBaseMatchingResponse>? callback)
    {
        return type switch
        {
            BattleType.Masters => Ask(new ProtocolCmdAppGetMatchingRequest { Cancel = isCancel }),
            BattleType.Room => Ask(new ProtocolCmdAppRoomGetMatchingRequest { Cancel = isCancel }),
            BattleType.Rival => Ask(new ProtocolCmdAppRivalGetMatchingRequest { Cancel = isCancel }),
            BattleType.Toubatsu => Ask(new ProtocolCmdAppSubjugationGetMatchingRequest { Cancel = isCancel }),
            BattleType.Sparring => Ask(new ProtocolCmdAppSparringGetMatchingRequest { Cancel = isCancel }),
            BattleType.TriArena => Ask(new ProtocolCmdAppTriArenaGetMatchingRequest { Cancel = isCancel }),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Nobody waits for such a battle."),
        };

        IEnumerator Ask<TReply>(IRequest<TReply> request) where TReply : ProtocolCmdAppBaseMatchingResponse =>
            Data.Send(() => request, dispConnecting: false, enableTouchBlock: false, first: reply =>
            {
                callback?.Invoke(reply);
                if (reply is { Key: not null, Url: not null })
                    Take(reply, type);
            });
    }

    /// <summary>An opponent was found.</summary>
    private void Take(ProtocolCmdAppBaseMatchingResponse reply, BattleType type)
    {
        var info = MatchingInfo;
        ReplaceUserDataToViewBattleInfo(reply.Users ?? []);
        info.BattleId = reply.BattleId;
        info.RoomId = reply.RoomId;
        info.Url = reply.Url;
        info.Key = reply.Key;
        info.MapId = reply.MapId;
        info.BattleRuleId = reply.BattleRuleId;
        info.ModeRuleId = reply.ModeRuleId;
        (info.PlayerIds, info.Levels) = (reply.UserIds ?? info.PlayerIds ?? [], reply.Levels);
        (info.Decks, info.TowerLaneIds) = (reply.Decks, reply.TowerLaneIds);
        info.NicePlayDatas = new NicePlayData[info.PlayerIds.Length][];
        if (Array.IndexOf(info.PlayerIds, Data.User?.DisplayData?.UserId ?? 0) is >= 0 and var me
            && MissionDataSingleton.MissionListNice is { } nicePlays)
        {
            info.NicePlayDatas[me] = nicePlays;
        }
        if (type == BattleType.Rival)
            info.RivalArenaId = RivalArenaId;
    }

    private void ReplaceUserDataToViewBattleInfo(IEnumerable<UserData?> users)
    {
        var players = users.Where(user => user is not null).Select(user => user!.DisplayData ?? new()).ToArray();
        var info = MatchingInfo;
        info.PlayerIds = Array.ConvertAll(players, player => player.UserId);
        info.Names = Array.ConvertAll(players, player => player.UserName ?? "");
        info.LeagueIds = Array.ConvertAll(players, player => player.LeagueId);
        info.RankPoints = Array.ConvertAll(players, player => player.Point);
        info.IconIds = Array.ConvertAll(players, player => player.IconId);
        info.IconPaths = Array.ConvertAll(players, player => player.UploadIconUrl ?? "");
        info.TitleIds = Array.ConvertAll(players, player => player.TitleId);
        info.TitleCounts = Array.ConvertAll(players, player => player.TitleCount);
        info.TeamNames = Array.ConvertAll(players, player => player.TeamName ?? "");
        info.TeamEmblemIds = Array.ConvertAll(players, player => player.TeamEmblemId);
        if (info is MatchingInfo matching)
            matching.Messages = Array.ConvertAll(players, player => player.Message);
    }

    private void ClearMatchingInfo() => (SupportInfo, ViewBattleSupportInfo, MatchingInfo) = (null, null, new MatchingInfo());
}
