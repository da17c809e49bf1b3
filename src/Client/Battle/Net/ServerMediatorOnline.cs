/*
 * Keeps the battle's descriptor, its users by slot, the own slot and the socket. A derived Init
 * calls Take first, since the other helpers and most getters read what it stores. GetVsInfo then
 * connects and leaves the socket disabled, Wake enables it for the first message, and
 * BattleStartEnd waits until RecvBattleStart has set the flag. Lists in the descriptor are read
 * through IndexOf, which derived classes override when their server orders players differently.
 */
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A battle on a server, as those who play and those who watch it have it in common.</summary>
public abstract class ServerMediatorOnline : ServerMediatorBase
{
    /// <summary>
    /// Indexed by slot, not by IndexOf. After Take, slots without a player hold an empty user
    /// instead of null.
    /// </summary>
    private readonly UserData?[] _userDatas = new UserData?[(int)PlayerType.PType_Max];
    /// <summary>
    /// Stays null unless TakeSupport was given a helper.
    /// </summary>
    private UserData[]? _supportDatas;
    private ViewBattleInfo? _info;
    private bool _battleStart;

    public sealed override bool IsLocalBattle => false;

    public sealed override bool IsConnected => Socket.IfAlive() is { Connected: true };

    /// <summary>Null before the battle is loaded and after its end.</summary>
    protected WebSocketGame? Socket { get; private set; }

    protected ViewBattleInfo Info => _info ?? throw new InvalidOperationException("Nobody has named a battle.");

    /// <summary>The local player's slot, or whose side is watched.</summary>
    protected PlayerType OwnSlot { get; set; }

    public override long GetBattleId() => _info?.BattleId ?? 0;

    public override IEnumerator GetVsInfo()
    {
        yield return TakeLogicMaster();
        Socket = new WebSocketGame();
        Scenes.Place(Socket.SceneObject);
        Connect();
        // Stays disabled until Wake, so the loop below watches the connection itself.
        Socket.Enabled = false;
        while (!Socket.Connected)
        {
            // An aborted connection shows the dialog; one that is neither connected nor under way
            // is started again, at most once per pass.
            if (Socket.IsConnectAborted)
                yield return ShowNetworkErrorDialog();
            else if (!Socket.Connecting)
                Connect();
            yield return null;
        }
    }

    /// <summary>The server may have gone while the battle was loaded.</summary>
    public override IEnumerator BattleStartEnd()
    {
        // The flag is tested first, so a start that came before an abort still counts and brings
        // no dialog.
        while (!_battleStart && Socket.IfAlive() is not { IsConnectAborted: true })
        {
            Socket.IfAlive()?.Insist();
            yield return null;
        }

        if (!_battleStart)
            yield return ShowNetworkErrorDialog();
    }

    public override void RecvBattleStart() => _battleStart = true;

    public override bool IsBattleStarted() => _battleStart;

    public override void DisableReconnectCalc() => Socket.IfAlive()?.ReconnectCalc = false;

    public override PlayerType GetPlayerType() => OwnSlot;

    public override UserData? GetPlayerData(PlayerType player) => _userDatas[(int)player];

    public override UserData? GetSupportData(PlayerType player) => _supportDatas?[(int)player];

    /// <summary>
    /// The spread makes a new list, so callers may reorder it without touching the descriptor,
    /// though the cards in it are shared. No deck gives an empty list.
    /// </summary>
    public override IReadOnlyList<CardData> GetCardList(PlayerType player) => [.. DeckOf(player)?.Cards ?? []];

    /// <summary>
    /// Only the first player of each side has such a list; others get null.
    /// </summary>
    public override IReadOnlyList<NicePlayData>? GetNicePlayList(PlayerType player) =>
        player is PlayerType.PType_Home01 or PlayerType.PType_Visitor01 && At(Info.NicePlayDatas, player) is { } plays ? [.. plays] : null;

    public override TowerData GetTowerData(PlayerType player) => DeckOf(player)?.Tower ?? new();

    public override int GetTowerLandId(PlayerType player) => At(Info.TowerLaneIds, player);

    public override long GetPlayerLevel(PlayerType player) => At(Info.Levels, player);

    public override long GetMapId() => Info.MapId;

    public override long GetModeRuleId() => Info.ModeRuleId;

    public override long GetBattleRuleId() => Info.BattleRuleId;

    public override long GetRivalGroupId() => Info.RivalArenaId;

    public override void Describe(BattleBookKeepData bookKeeping)
    {
        // Without a connection all three values are zero.
        var (count, total, max) = Socket.IfAlive()?.Delays ?? default;
        bookKeeping.DelayCount = count;
        // Delays are counted in seconds and stored in milliseconds: 4 delays of 0.5 seconds in all
        // give a total of 500 and an average of 125. A count of 0 is caught below, as it can't be
        // a divisor.
        bookKeeping.DelayTotalMilliSec = (long)(total * 1000);
        bookKeeping.DelayMaxMilliSec = (long)(max * 1000);
        bookKeeping.DelayAverageMilliSec = count == 0 ? 0 : (long)(total / count * 1000);
    }

    /// <summary>Where a player stands in the lists of the descriptor; -1 for none.</summary>
    protected virtual int IndexOf(PlayerType player) => (int)player;

    protected void Take(ViewBattleInfo? info)
    {
        // Stored before the loop, which reads it through Info. A null descriptor therefore throws
        // here as soon as a slot has an index.
        _info = info;
        for (var slot = 0; slot < _userDatas.Length; slot++)
            _userDatas[slot] = IndexOf((PlayerType)slot) is >= 0 and var index ? UserOf(Info, index) : new() { DisplayData = new() };
    }

    protected virtual UserData UserOf(ViewBattleInfo info, int index) => info.ConvertUserData(index);

    /// <summary>The first slot of a player with that trait, or the present one.</summary>
    protected PlayerType SlotOf(Func<DisplayData, bool> isWanted) =>
        Array.FindIndex(_userDatas, user => user?.DisplayData is { } display && isWanted(display)) is >= 0 and var slot
            ? (PlayerType)slot
            : OwnSlot;

    /// <summary>The local user stands beside a player whom he helps.</summary>
    protected void TakeSupport(SupportInfo? support)
    {
        if (support is null)
            return;

        // Must precede the last line, which writes to the new OwnSlot. If the helped player isn't
        // found, the present slot stays.
        OwnSlot = SlotOf(display => display.UserId == support.UserId);
        // Every slot gets an empty user, so that readers find DisplayData in each once there is a
        // helper.
        _supportDatas = [.. _userDatas.Select(_ => new UserData { DisplayData = new() })];
        _supportDatas[(int)OwnSlot].DisplayData = support.SupportDisplayData;
    }

    /// <summary>Wakes the connection, which slept while the battle was loaded.</summary>
    protected WebSocketGame Wake()
    {
        var socket = Socket.IfAlive() ?? throw new InvalidOperationException("The battle has no connection yet.");
        socket.Enabled = true;
        return socket;
    }

    protected void Disconnect()
    {
        // Setting the property to null makes a second call do nothing.
        Socket.IfAlive()?.SceneObject.Destroy();
        Socket = null;
    }

    /// <summary>Tells that the result can't be had, and goes back to the title.</summary>
    protected static IEnumerator GiveUpResult() =>
        GiveUp(new Dialog.Element(MstMessageEnum.Error, MstMessageEnum.BattleResultTimeOut).Ok(), () => DataManager.ReturnToTitle());

    private void Connect() => Socket.IfAlive()?.Connect(Info.BattleId, Info.Url, Info.RoomId);

    private DeckData? DeckOf(PlayerType player) => At(Info.Decks, player);

    /// <summary>
    /// A player without an index gets the type's default: lane or level 0, or no deck.
    /// </summary>
    private T? At<T>(T[]? values, PlayerType player) => IndexOf(player) is >= 0 and var index ? values.At(index) : default;
}
