/*
 * Runs what the buttons do to another player: raise or lower his post, remove him from the team,
 * invite or report him. Each click hands a routine to Act, which lets one run at a time. Apart
 * from the invitation, a routine asks first, sends its request, waits, and then looks at whether
 * the server refused. Changes in the team end in TakeMember, which refreshes texts, buttons and
 * colours, or in Give, which tells the refusal and closes the dialog.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What can be done with another player: in the own team, and with one who misbehaves.</summary>
public sealed partial class ProfileDialogMain
{
    /// <summary>
    /// What the request carries as direction. These aren't the steps of +1 and -1 that
    /// ChangePosition adds to the post.
    /// </summary>
    private const int PositionUp = 1;
    private const int PositionDown = 2;

    private RoutineHandle? _routine;

    /// <summary>
    /// Calling an iterator method only creates it; its body starts in StartRoutine. So a tap that
    /// Act drops has asked and sent nothing.
    /// </summary>
    public void OnClickUpTeamPositionButton() => Act(ChangePosition(_userDataMadiator.TeamPosition, 1));

    public void OnClickDownTeamPositionButton() => Act(ChangePosition(_userDataMadiator.TeamPosition, -1));

    public void OnClickTeamLeft() => Act(TeamLeft());

    public void OnClickTeamInvite() => Act(TeamInvite());

    public void OnClickReport() => Act(BanDialog());

    /// <summary>One thing after the other: further taps do nothing.</summary>
    private void Act(IEnumerator routine)
    {
        // True for no routine yet as well as for one that is over, so the next tap works again
        // once the last one has ended.
        if (_routine is not { IsOver: false })
            _routine = StartRoutine(routine);
    }

    /// <summary>
    /// Post 0 has no name and is left out. Team "A" with post "B" reads "A / B", team "A" alone
    /// reads "A", and no team and no post read "-".
    /// </summary>
    private void SetTeamInfo()
    {
        var (team, position) = (_userDataMadiator.TeamName, _userDataMadiator.TeamPosition);
        var post = position == 0 ? null : MasterdataManager.Get<MstPostRecord>(position)?.Name;
        _teamName.Text = (team.IsNullOrEmpty() ? "-" : team) + (post is null ? "" : " / " + post);
        _teamContribution.Text = string.Create(CultureInfo.InvariantCulture, $"{_userDataMadiator.TeamPoint}pt");
        _teamContribution.IsShown = !team.IsNullOrEmpty();
        SetTeamButton(GetUserRelation(_userDataMadiator));
    }

    /// <summary>
    /// A leader can raise or remove a plain member, and raise or lower a sub. A sub can only remove
    /// plain members. In other relations these buttons are hidden.
    /// </summary>
    private void SetTeamButton(UserRelation relation)
    {
        // No computer takes the lead.
        var isComputer = _userDataMadiator.UserName?.StartsWith(ComputerName.Robot) == true;
        // The && binds tighter than the ||, so the computer check holds only for a sub, whose next
        // post is the leader's. A computer that is a plain member can still be raised.
        _btnUp.IsShown = relation == UserRelation.Reader2Member || relation == UserRelation.Reader2Sub && !isComputer;
        _btnDown.IsShown = relation == UserRelation.Reader2Sub;
        _btnKick.IsShown = relation is UserRelation.Reader2Member or UserRelation.Sub2Member;
        _btnInvite.IsShown = false;
    }

    private IEnumerator ChangePosition(int beforePos, int diff)
    {
        // One step above the leader doesn't exist, so such a call ends before any question is
        // asked.
        var newPos = beforePos + diff;
        if (newPos > (int)MstPostEnum.LEADER || diff == 0)
            yield break;

        var (title, question) = diff > 0
            ? (MstMessageEnum.TeamPositionUp_Title, MstMessageEnum.TeamPositionUp)
            : (MstMessageEnum.TeamPositionDown_Title, MstMessageEnum.TeamPositionDown);
        // Set only by the OK of the question. Cancel leaves it false, and the routine stops before
        // anything is sent.
        var isSure = false;
        yield return Ask(title, Message.Get(question, _userDataMadiator.UserName.WithoutTags()), () => isSure = true);
        // Handing over the lead needs a second yes. The first answer is taken back before, so that
        // a Cancel here stops the whole change.
        if (isSure && newPos == (int)MstPostEnum.LEADER)
        {
            isSure = false;
            yield return Ask(MstMessageEnum.TeamLeaderChange_Title, Message.Get(MstMessageEnum.TeamLeaderChange), () => isSure = true);
        }

        if (!isSure)
            yield break;

        // The parent is held just while the request runs, and let go before the answer is looked
        // at, so that it is free again in either case.
        HoldParent(true);
        var call = DataManager.Instance.SendTeamChangePositionRequest(_userDataMadiator.UserId, diff > 0 ? PositionUp : PositionDown);
        yield return call;
        HoldParent(false);
        if (call.IsRefused)
            yield return Give(title, call.Refusal);
        else
            TakeMember(call.Reply?.UpdateMemberData);
    }

    /// <summary>
    /// Goes the way of ChangePosition with a single question and without holding the parent.
    /// </summary>
    private IEnumerator TeamLeft()
    {
        var isSure = false;
        yield return Ask(
            MstMessageEnum.TeamLeft_Title,
            Message.Get(MstMessageEnum.TeamLeft, _userDataMadiator.UserName.WithoutTags()),
            () => isSure = true);
        if (!isSure)
            yield break;

        var call = DataManager.Instance.SendTeamLeftRequest(_userDataMadiator.UserId);
        yield return call;
        if (call.IsRefused)
            yield return Give(MstMessageEnum.TeamLeft_Title, call.Refusal);
        else
            TakeMember(call.Reply?.UpdateMemberData);
    }

    private IEnumerator TeamInvite()
    {
        var call = DataManager.Instance.SendGetTeamInvitRequest(_userDataMadiator.UserId);
        yield return call;
        if (call.IsRefused)
            yield break;

        ModelessManager.ShowMessage(MstMessageEnum.Invited);
        _btnInvite.IsShown = false;
    }

    /// <summary>
    /// Despite its name it sends a report. Refused or not, the outcome is told in a dialog, and the
    /// profile stays open.
    /// </summary>
    private IEnumerator BanDialog()
    {
        var isSure = false;
        var question = new Dialog.Element(MstMessageEnum.Report, MstMessageEnum.Message_00093);
        // The assignment is also the value of the lambda, so Yes notes the answer and returns true
        // in one go.
        yield return DialogManager.OpenModal(question.No().Yes(_ => isSure = true));
        if (!isSure)
            yield break;

        var call = DataManager.Instance.SendReportUserRequest(_userDataMadiator.UserId);
        yield return call;
        yield return OpenDialogNest(call.IsRefused
            ? new Dialog.Element(Message.Get(MstMessageEnum.Error), call.Refusal).Ok()
            : new Dialog.Element(MstMessageEnum.ReportFinishedTitle, MstMessageEnum.ReportFinished).Ok());
    }

    /// <summary>Takes over what has become of the member.</summary>
    private void TakeMember(UserData? member)
    {
        // Without member data in the reply the old values stay, but the page is still drawn anew
        // and the success is told.
        if (member is not null)
            _userDataMadiator.CheckUpdate(member);
        SetTeamInfo();
        // The relation is worked out again, because the post may have changed it: a member raised
        // to sub turns Reader2Member into Reader2Sub, which brings the button to lower him.
        SetColor(GetUserRelation(_userDataMadiator));
        ModelessManager.ShowMessage(MstMessageEnum.Executed);
    }

    private IEnumerator Ask(MstMessageEnum title, string question, Action yes) =>
        OpenDialogNest(new Dialog.Element(Message.Get(title), question).Cancel().Ok(_ =>
        {
            yes();
            return true;
        }));

    /// <summary>What the page shows of the team isn't true any more, so it closes.</summary>
    private IEnumerator Give(MstMessageEnum title, string refusal)
    {
        // Waits until the refusal has been read, and only then closes the profile.
        yield return OpenDialogNest(new Dialog.Element(Message.Get(title), refusal).Ok());
        Close();
    }
}
