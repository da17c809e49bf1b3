/*
 * Runs the window of a room, for its owner and for a guest, as a machine of states. An opening
 * method settles _data, _isCreateRoom and _nextState, and only then does Init connect the setting
 * buttons and move to that state. From there a tap leads to a chooser and back to _nextState, or
 * to a request whose answer leads to a final state or closes the window. _data is one object that
 * SetUp changes in place, so the owner's request sends what the choosers have left there.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App.RoomMatch;

/// <summary>
/// A room before the battle. Whoever opens one agrees with himself on map, rule and watchers; whoever comes sees what was
/// chosen, and by whom. Then both wait for the battle on the matching screen.
/// </summary>
public sealed partial class RoomMatchMain : DialogContents<RoomMatchMain.State>
{
    private Data _data = new();

    /// <summary>Where the player decides: it depends on what he has come for.</summary>
    private State _nextState;
    /// <summary>
    /// Also means that the player may change the settings: it goes to SetUp as isOwner.
    /// </summary>
    private bool _isCreateRoom;
    private bool _preventClose;
    /// <summary>
    /// Set only by ShowRoom, so the battle can't be started from a room that is still being
    /// created.
    /// </summary>
    private bool _canBattleStart;
    private long _roomId;

    public enum State
    {
        /// <summary>
        /// Must stay the first member: _nextState starts at this value, and Init waits for as long
        /// as it does.
        /// </summary>
        Init,
        Setting,
        Create,
        SparringCreate,
        Entry,
        SparringEntry,
        SetRule,
        SetMap,
        SetWatch,
        EntryWait,
        SparringEntryWait,
        Final,
        SparringFinal,
    }

    /// <summary>For a new room.</summary>
    public void OpenRoomMatchCreate()
    {
        ShowView(State.Setting);
        _isCreateRoom = true;
        _setUp.Init(_isCreateRoom, _data);
        _createRoomButton.IsShown = true;
        _nextState = State.Setting;
    }

    /// <summary>For a room that somebody else has opened.</summary>
    public void OpenRoomMatchEntryWait(RoomInfo info) =>
        ShowRoom(
            State.EntryWait, info.RoomId,
            new() { SelectMapId = info.MapId, SelectRuleId = info.RuleId, WatchEnable = info.EnableWatch },
            info.Users);

    /// <summary>The same among members of a team.</summary>
    public void OpenSparringEntryWait(SparringRoomInfo info) =>
        ShowRoom(
            State.SparringEntryWait, info.RoomId,
            new() { SelectMapId = info.MapId, SelectRuleId = info.RuleId, WatchEnable = info.EnableWatch },
            info.Users);

    public void OnPushCreateButton()
    {
        if (CurrentState == State.Setting)
            Next(State.Create);
    }

    public void OnPushTeamShareButton()
    {
        if (CurrentState == State.Setting)
            Next(State.SparringCreate);
    }

    public void OnPushBattleStart()
    {
        // The pattern takes in both waiting states and && applies to the whole of it, so
        // _canBattleStart counts for guests of either kind.
        if (_canBattleStart && CurrentState is State.EntryWait or State.SparringEntryWait)
            Next(CurrentState == State.EntryWait ? State.Entry : State.SparringEntry);
    }

    public override bool OnPushClose() => !_preventClose;

    /// <summary>Chance decides where nobody has chosen a map.</summary>
    private static long DrawMap()
    {
        var maps = MasterdataManager.All<MstRoommatchMapRuleRecord>();
        // Next excludes its upper bound, so the index runs from 0 to Count - 1; the table must
        // hold at least one record, or the index fails.
        return maps[new Random().Next(maps.Count)].MapId;
    }

    private static IEnumerator Final()
    {
        HomeMatcihngManager.Instance.StartRoomMatch();
        DialogManager.ForceCloseAll();
        yield return null;
    }

    private static IEnumerator SparringFinal()
    {
        HomeMatcihngManager.Instance.StartSparringRoomMatch();
        DialogManager.ForceCloseAll();
        yield return null;
    }

    private void ShowRoom(State state, long roomId, Data settings, UserData?[]? users)
    {
        _nextState = state;
        _roomId = roomId;
        // Must precede _setUp.Init, which would otherwise show the former settings.
        _data = settings;
        _isCreateRoom = false;
        _canBattleStart = true;
        _setUp.Init(_isCreateRoom, _data);
        ShowView(state);
        // Takes the last user that has DisplayData: of [A, null, B] it is B. With no such user, or
        // a null list, the panel gets no new data.
        if (users?.LastOrDefault(user => user?.DisplayData is not null) is { } member)
            _userInfo.SetData(member);
        _battleStartButton.IsShown = true;
        _battleStartButton.SetEnable(true);
    }

    private IEnumerator Init()
    {
        yield return Wait.Until(() => _nextState != State.Init);
        _setUp.InitButtonCallback(() => Choose(State.SetMap), () => Choose(State.SetRule), () => Choose(State.SetWatch));
        Next(_nextState);
    }

    private void Choose(State setting)
    {
        // A tap counts only in the state where the player decides, so no second chooser opens over
        // the first and none opens during a request.
        if (CurrentState == _nextState)
            Next(setting);
    }

    private IEnumerator SetMap() => Set(_setUp.ShowMap(_isCreateRoom, _data));

    private IEnumerator SetRule() => Set(_setUp.ShowRule(_isCreateRoom, _data));

    private IEnumerator SetWatch() => Set(_setUp.ShowWatch(_isCreateRoom, _data));

    private IEnumerator Set(IEnumerator chooser)
    {
        yield return chooser;
        Next(_nextState);
    }

    private IEnumerator Create() => CreateRoom(invitesTeam: false);

    private IEnumerator SparringCreate() => CreateRoom(invitesTeam: true);

    private IEnumerator CreateRoom(bool invitesTeam)
    {
        _preventClose = true;
        _setUp.Disable();
        // The owner's client draws the map; _data keeps its 0, and only the request carries the
        // drawn map.
        var map = _data.SelectMapId == 0 ? DrawMap() : _data.SelectMapId;
        var entry = ProtocolHome.Instance.RequestRoomMatchOwnerEntry(map, _data.SelectRuleId, _data.WatchEnable, invitesTeam);
        yield return entry;
        _preventClose = false;
        ShowView(State.Create);
        Finish(entry);
    }

    private IEnumerator Entry()
    {
        var entry = ProtocolHome.Instance.RequestRoomMatchGuestEntry(_roomId);
        yield return entry;
        Finish(entry);
    }

    /// <summary>
    /// Ends both the owner's and the guest's entry. A room made with invitesTeam comes here as well
    /// and so ends in State.Final; State.SparringFinal is reached only by joining through
    /// SparringEntry.
    /// </summary>
    private void Finish(ServerCall<ProtocolCmdAppRoomBattleEntryResponse> entry)
    {
        if (!entry.IsRefused)
        {
            Next(State.Final);
            return;
        }

        ModelessManager.ShowMessage(entry.Refusal);
        Close();
    }

    private IEnumerator SparringEntry()
    {
        var entry = ProtocolHome.Instance.RequestSparringRoomJoin(_roomId);
        yield return entry;
        if (!entry.IsRefused)
        {
            Next(State.SparringFinal);
            yield break;
        }

        yield return entry.TellRefusal(MstMessageEnum.RoomMatch, DialogManager.DialogType.App);
        Close();
    }

    /// <summary>What was agreed on.</summary>
    public sealed class Data
    {
        /// <summary>The stage; 0 leaves it to chance.</summary>
        public long SelectMapId { get; set; }

        public long SelectRuleId { get; set; } = (long)MstRoommatchRuleBaseEnum.DEFAULT;

        public bool WatchEnable { get; set; } = true;
    }
}
