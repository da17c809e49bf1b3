/*
 * Fills one row of the mission list and lets the player take on its mission or give it back.
 * Initialize puts a mission into the row, where its status and holder choose the animation state.
 * Each button checks first that the row may be touched, then leads to a routine that sends the
 * request, waits for the answer and shows the new state. The routines hold on to the mission they
 * began with and leave the row alone once _data is a different one.
 */
using System.Globalization;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>A mission of the team: what to do, who does it, and what it brings. Who has none of his own can take it.</summary>
public sealed partial class TeamMissionListItem : QelElement
{
    /// <summary>Missions about a card show it.</summary>
    private static readonly long[] _typesWithCard = [14, 16, 18];

    /// <summary>
    /// Compared after each answer with the mission that was sent, to find out whether the row was
    /// filled anew in the meantime.
    /// </summary>
    private TeamMissionData _data = new();
    private LoadState<object>? _emblemLoader;

    public enum AnimState
    {
        State01,
        State02,
        State03,
        State04,
        State05,
        State01ToState02,
        State02ToState01,
        State02ToState04,
        State04ToState05,
        State02ToState05,
        State02ToOut,
        Max,
    }

    public Action<ProtocolCmdAppTeamMissionOrderResponse?>? ChallengeButtonResponseCallback { get; set; }

    public Action<ProtocolCmdAppTeamMissionCancelResponse?>? CancelButtonResponseCallback { get; set; }

    /// <summary>From where the reward flies.</summary>
    public Transform CrystalTransform => _reward.Transform;

    /// <summary>
    /// False at first, so both buttons do nothing until SetInteract(true) is called.
    /// </summary>
    private bool IsInteract { get; set; }

    public void SetInteract(bool isInteract) => IsInteract = isInteract;

    public void Initialize(long myUserId, TeamMissionData missionData, Dictionary<long, DisplayData> mapMembers)
    {
        _data = missionData;
        // The team mission only points to the mission that has the text and the goal. If none is
        // found, the row shows an empty text, a goal of 1 and the normal emblem.
        var mission = MasterdataManager.Get<MstMissionRecord>(
            MasterdataManager.Get<MstTeamMissionRecord>(missionData.TeamMissionID)?.MissionId ?? 0);
        _description.Text = mission?.Message ?? "";
        ShowProgress(missionData.MissionCnt, Math.Max(1, mission?.ClearVal ?? 1));
        ShowEmblem(mission);
        _reward.Show((int)MstItemTypeEnum.ITEM, (long)MstItemEnum.FREECRYSTAL, missionData.ClearPoint);
        ShowHolder(mapMembers.GetValueOrDefault(missionData.UserId));
        Play(StateOf((TeamMissionOrderStatus)missionData.Status, missionData.UserId == myUserId), 1);
    }

    public void PlayItemGetAnimation() => Play(AnimState.State02ToState05);

    /// <summary>
    /// An ordered or complete mission looks different to its holder (State02) than to the others
    /// (State03). A canceled one plays the way back to State01, where a status not listed here
    /// starts at once.
    /// </summary>
    private static AnimState StateOf(TeamMissionOrderStatus status, bool isMine) => status switch
    {
        TeamMissionOrderStatus.Ordering or TeamMissionOrderStatus.Complete => isMine ? AnimState.State02 : AnimState.State03,
        TeamMissionOrderStatus.Canceled => AnimState.State02ToState01,
        TeamMissionOrderStatus.Finish => AnimState.State05,
        _ => AnimState.State01,
    };

    private void OnClickChallengeButton()
    {
        if (IsInteract && !Relogin.Check()) // a new day has other missions in their places
            StartRoutine(Challenge(_data));
    }

    private void OnClickCancelButton()
    {
        if (!IsInteract || Relogin.Check())
            return;

        // Kept before the window opens, since Initialize can change _data while the player
        // decides. OK must give back the mission that was asked about.
        var mission = _data;
        DialogManager.OpenModeless(
            new Dialog.Element(MstMessageEnum.Message_00228, MstMessageEnum.Message_00229).Cancel().Ok(
                window =>
                {
                    window.ExecuteInStateMachine = GiveBack(mission);
                    return true;
                },
                "se_fix_01"),
            DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);
    }

    /// <summary>The row may show another mission by the time of the answer.</summary>
    private IEnumerator Challenge(TeamMissionData mission)
    {
        var order = DataManager.Instance.SendTeamMissionOrderRequest(mission.Idx);
        yield return order;
        if (order.IsRefused)
        {
            yield return TeamUtility.ShowErrorDialog(order.Reply);
            ChallengeButtonResponseCallback?.Invoke(order.Reply);
            yield break;
        }

        // Comes before the check below, so the owner hears of the answer even when this row has
        // moved on to another mission.
        ChallengeButtonResponseCallback?.Invoke(order.Reply);
        if (_data != mission || DataManager.Instance.User?.DisplayData is not { } me)
            yield break;

        // A later cancel takes its Idx from here, so the data of the answer replaces the old;
        // without any, the mission that was sent stays.
        _data = order.Reply?.UpdateTeamMissionData ?? mission;
        ShowHolder(me);
        Play(AnimState.State01ToState02);
    }

    private IEnumerator GiveBack(TeamMissionData mission)
    {
        var cancel = DataManager.Instance.SendTeamMissionCancelRequest(mission.Idx);
        yield return cancel;
        if (cancel.IsRefused)
        {
            // A refusal ends here without the callback, unlike in Challenge, and the row keeps its
            // state.
            yield return TeamUtility.ShowErrorDialog(cancel.Reply);
            yield break;
        }

        CancelButtonResponseCallback?.Invoke(cancel.Reply);
        if (!this.IsAlive() || _data != mission)
            yield break;

        _data = cancel.Reply?.UpdateTeamMissionData ?? mission;
        // The count starts over, while the goal is still the one that Initialize stored through
        // ShowProgress.
        ShowProgress(0, Math.Max(1, _goal));
        Play(AnimState.State02ToState01);
    }

    /// <summary>
    /// The goal must be at least 1, which the callers ensure with Math.Max, because the gauge
    /// divides by it. A count of 7 with a goal of 5 becomes 5/5 with the leaf sprite and a gauge
    /// value of 1; 2 of 5 gives the sky sprite and 0.4.
    /// </summary>
    private void ShowProgress(int count, int goal)
    {
        (_goal, count) = (goal, Math.Clamp(count, 0, goal));
        _progress.Text = string.Create(CultureInfo.InvariantCulture, $"{count}/{goal}");
        _gauge.FillImage!.Sprite = count == goal ? Art.GaugeLeaf : Art.GaugeSky; // it is made with one
        _gauge.SetValue((float)count / goal);
    }

    private void ShowEmblem(MstMissionRecord? mission)
    {
        var hasCard = _typesWithCard.Contains(mission?.ClearType ?? 0);
        (_normalEmblem.IsShown, _characterEmblem.IsShown) = (!hasCard, hasCard);
        // A card picture still loading for the previous mission could otherwise turn up in the row
        // after the new one is shown.
        _emblemLoader?.Cancel();
        if (!hasCard)
        {
            var icon = MasterdataManager.Get<MstMissionIconTypeRecord>(mission?.IconType ?? 0);
            _normalEmblem.Reveal(SpriteManager.Instance.Mission?.Find(icon?.Path ?? ""));
        }
        else if (MasterdataManager.Get<MstCardRecord>(mission!.ClearConditionId) is { } card) // its type was known
        {
            _emblemLoader = SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, _characterImage.Reveal);
        }
        else
        {
            _characterImage.Enabled = false;
        }
    }

    /// <summary>Who has left the team since leaves his mission without a face.</summary>
    private void ShowHolder(DisplayData? holder)
    {
        (_memberName.Text, _memberIcon.IsShown) = (holder?.UserName, holder is not null);
        TeamUtility.SetUserIcon(_memberIcon, holder);
    }
}
