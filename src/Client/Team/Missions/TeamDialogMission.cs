/*
 * Runs the mission window as a chain of states, each with a routine of the same name. Initialize
 * fetches the missions and the member records, fills the two parameter objects and shows the
 * lists; ItemGet follows only if missions were cleared, and Idle then unlocks tabs and rows. The
 * grids read the parameter objects by row index through the Show overloads. Rows report challenges
 * and cancellations to the callbacks here, which either apply the answer to the held data or start
 * again from Initialize.
 */
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>The missions that members take upon themselves for their team, and what each has brought it.</summary>
public sealed partial class TeamDialogMission : DialogContents<TeamDialogMission.State>
{
    private readonly MissionListParameter _missionListParams = new();
    private readonly MemberScoreParameter _memberScoreParams = new();
    /// <summary>
    /// Replaced by each Initialize. In between, Apply puts only the player's own part in it anew.
    /// </summary>
    private ProtocolCmdAppGetTeamMissionDataResponse? _rawMissionData;
    /// <summary>
    /// Survives a reload, so ShowLists can bring the player back to the tab he was on.
    /// </summary>
    private int _currentTab;

    public enum State
    {
        Awake,
        Initialize,
        ItemGet,
        Idle,
    }

    /// <summary>
    /// MissionList and MemberScore equal the indices of the tabs and of _gridList.
    /// </summary>
    public enum TabType
    {
        MissionList,
        MemberScore,
        Max,
    }

    /// <summary>Null until the server has told it.</summary>
    public ProtocolCmdAppGetTeamMissionDataResponse? MissionDataResponse => _rawMissionData;

    private bool IsInteract { get; set; }

    private static long MyUserId => UserDataSingleton.Instance.userData.UserId;

    public void Init() => Next(State.Initialize);

    /// <summary>
    /// Ignored while the window is locked; ShowLists unlocks it for a moment to get through here.
    /// </summary>
    public void OnChangeTab(int index)
    {
        if (!IsInteract)
            return;

        _currentTab = index;
        _gridList[index].ForceUpdateItems();
    }

    /// <summary>Whoever may not take one has an old list before him.</summary>
    public void ChallengeResponseCallback(ProtocolCmdAppTeamMissionOrderResponse? response)
    {
        if (response?.IsSucceededResponse() == true)
            Apply(response.UpdateUserTeamMissionData, response.UpdateTeamMissionData);
        else
            Init();
    }

    /// <summary>
    /// A refused cancellation changes nothing here, whereas a refused challenge loads the list
    /// anew.
    /// </summary>
    public void CancelResponseCallback(ProtocolCmdAppTeamMissionCancelResponse? response)
    {
        if (response?.IsSucceededResponse() == true)
            Apply(response.UpdateUserTeamMissionData, response.UpdateTeamMissionData);
    }

    /// <summary>
    /// The two flags are opposites and change together, so tabs can't be turned while rows are
    /// locked.
    /// </summary>
    public void SetInteract(bool isInteract) => (IsInteract, _tabListManager.LockTab) = (isInteract, !isInteract);

    private IEnumerator Awake()
    {
        SetInteract(false);
        yield return null;
    }

    private IEnumerator Initialize()
    {
        var missions = DataManager.Instance.SendGetTeamMissionDataRequest();
        yield return missions;
        var members = DataManager.Instance.SendGetTeamMemberRecordRequest();
        yield return members;
        _rawMissionData = missions.Reply;
        // Both answers are awaited before either is judged. If both are refused, the error of the
        // missions is shown.
        if (missions.IsRefused || members.IsRefused)
        {
            yield return TeamUtility.ShowErrorDialog(missions.IsRefused ? missions.Reply : members.Reply);
            Close();
            yield break;
        }

        ShowLimit();
        // Comes before ShowLists, because mission rows look up their members in MapDisplay.
        _memberScoreParams.Set(members.Reply!); // it isn't refused
        _missionListParams.Set(missions.Reply!, MyUserId); // neither is this
        ShowLists();
        Next(_missionListParams.ClearedMissions.Count > 0 ? State.ItemGet : State.Idle);
    }

    /// <summary>What the player has done meanwhile is paid before his eyes.</summary>
    private IEnumerator ItemGet()
    {
        yield return null;
        // The grid may hold fewer rows than there are cleared missions, so only those that exist
        // are animated. Taking the first ones works because Set puts cleared missions at the head
        // of DisplayMissions.
        var rows = _missionGrid.GetItemList()
            .Take(_missionListParams.ClearedMissions.Count) // they come first in the list
            .Select(row => row.SceneObject.Get<TeamMissionListItem>()!).ToArray(); // the grid makes no others
        foreach (var row in rows)
            row.PlayItemGetAnimation();
        // Marks the missions as finished in the data, so a row filled again later doesn't show
        // them as they were before.
        _missionListParams.Finish();
        // Rewards fly from the first row's crystal, or from the window itself if the grid has no
        // row.
        var start = rows.Length > 0 ? rows[0].CrystalTransform : Transform;
        foreach (var item in HeaderManager.Exists ? _rawMissionData?.RewardList ?? [] : [])
            HeaderManager.Instance.ThrowEffect(item.ItemId, (long)item.ItemType, start, 0.2f);
        yield return null;
        Next(State.Idle);
    }

    private IEnumerator Idle()
    {
        // Rows filled later take the state from IsInteract. Those already filled took the locked
        // state then, so they have to be told one by one.
        SetInteract(true);
        foreach (var row in _missionGrid.GetItemList())
            row.SceneObject.Get<TeamMissionListItem>()?.SetInteract(true);
        yield return null;
    }

    private void Apply(UserTeamMissionData? user, TeamMissionData? mission)
    {
        // Without the player's own data the whole answer is dropped, the mission with it.
        if (user is null || _rawMissionData is null)
            return;

        _rawMissionData.UpdateUserTeamMissionData = user;
        ShowLimit();
        // Changes only the lists. Show hands out the new mission the next time its row is filled.
        if (mission is not null)
            _missionListParams.Replace(mission);
    }

    private void ShowLimit()
    {
        // With a maximum of 3 and 1 taken, 2 is shown. Without the player's data the display stays
        // as it is.
        if (_rawMissionData?.UpdateUserTeamMissionData is { } user)
            _limit.Show(user.MaxCnt - user.OrderCnt);
    }

    private void ShowLists()
    {
        _missionGrid.MaxItemCount = _missionListParams.DisplayMissions.Count;
        _memberGrid.MaxItemCount = _memberScoreParams.Orders.Count;
        // ShowLists runs after each load; without this, every reload would add one more call per
        // tab change.
        _tabListManager.OnChangeTab.RemoveAllListeners();
        _tabListManager.OnChangeTab.AddListener(OnChangeTab);
        // OnChangeTab returns at once while locked, so the lock is lifted just for ChangeTab. It
        // is back on afterwards and stays until Idle.
        SetInteract(true);
        _tabListManager.ChangeTab(_currentTab);
        SetInteract(false);
    }

    private void Show(TeamMissionListItem row, int index)
    {
        row.ChallengeButtonResponseCallback = ChallengeResponseCallback;
        row.CancelButtonResponseCallback = CancelResponseCallback;
        row.Initialize(MyUserId, _missionListParams.DisplayMissions[index], _memberScoreParams.MapDisplay);
        row.SetInteract(IsInteract);
    }

    private void Show(TeamMissionMemberItem row, int index)
    {
        var order = _memberScoreParams.Orders[index];
        // A member without display data is passed as null; the place counts from 1.
        row.Initialize(MyUserId, _memberScoreParams.MapDisplay.GetValueOrDefault(order.UserId), order, index + 1);
    }

    public sealed class MissionListParameter
    {
        /// <summary>All that the team has.</summary>
        public List<TeamMissionData> OriginMissions { get; private set; } = [];

        /// <summary>Done since the player was here last.</summary>
        public List<TeamMissionData> ClearedMissions { get; private set; } = [];

        public List<TeamMissionData> FinishedMissions { get; private set; } = [];

        /// <summary>In the order in which they are shown.</summary>
        public List<TeamMissionData> DisplayMissions { get; private set; } = [];

        public void Set(ProtocolCmdAppGetTeamMissionDataResponse response, long myUserId)
        {
            // Without the player's own data the lists keep what they held.
            if (response.UpdateUserTeamMissionData is null)
                return;

            OriginMissions = [.. response.UpdateTeamMissionTbl?.Values.SelectMany(missions => missions) ?? []];
            ClearedMissions = response.ClearTeamMissionData ?? [];
            FinishedMissions = response.FinishTeamMissionData ?? [];
            // Only a query so far; it runs when DisplayMissions is built below.
            var open = OriginMissions.Where(mission => (TeamMissionOrderStatus)mission.Status
                is not (TeamMissionOrderStatus.Canceled or TeamMissionOrderStatus.Finish));
            // False sorts before true, so the player's own missions lead the open ones, and the
            // sort keeps the order otherwise. For player 9, open missions of users 5, 9, 5 come
            // out as 9, 5, 5, between the cleared and the finished ones.
            DisplayMissions = [.. ClearedMissions, .. open.OrderBy(mission => mission.UserId != myUserId), .. FinishedMissions];
        }

        public void Finish()
        {
            foreach (var mission in ClearedMissions)
            {
                mission.Status = (int)TeamMissionOrderStatus.Finish;
                // Sought by Idx, since Replace may have put another object into DisplayMissions
                // than the one in ClearedMissions.
                if (DisplayMissions.Find(shown => shown.Idx == mission.Idx) is { } shown)
                    shown.Status = mission.Status;
            }
        }

        /// <summary>A mission takes the place of what was known of it.</summary>
        public void Replace(TeamMissionData mission)
        {
            // The mission is put at the index of the old one, so rows keep their places even if
            // its owner changes. A list that doesn't know its Idx is left alone.
            foreach (var list in (List<TeamMissionData>[])[OriginMissions, DisplayMissions])
            {
                if (list.FindIndex(known => known.Idx == mission.Idx) is >= 0 and var index)
                    list[index] = mission;
            }
        }
    }

    public sealed class MemberScoreParameter
    {
        public List<RecordOrder> Orders { get; private set; } = [];

        public Dictionary<long, DisplayData> MapDisplay { get; } = [];

        public void Set(ProtocolCmdAppGetTeamMemberRecordResponse response)
        {
            if (response.DisplayDataCaches is null)
                return;

            Orders = response.RecordOrders ?? [];
            // Overwrites by user id and clears nothing, so members from an earlier answer remain
            // in the map.
            foreach (var member in DisplayDataExtension.ReadAll(response.DisplayDataCaches))
                MapDisplay[member.UserId] = member;
        }
    }
}
