/*
 * Runs the team form, from filling it with a team's values to sending them. Without a team it
 * founds one: it checks the fields, asks for confirmation, sends the request and hands over to the
 * entry into the new team. With a team it sends the change and then fetches the details and the
 * team data anew before it tells its listeners. Both ways read the controls through the same
 * properties, and a refusal leaves the form as it was filled in.
 */
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>What a team wants to be: for who founds one, and for leaders who change theirs. Only the name stays.</summary>
public sealed partial class TeamCreateManager : QelElement
{
    /// <summary>
    /// Translates between the positions in a dropdown and the ids of the masterdata, as do the two
    /// below.
    /// </summary>
    private readonly TeamDropdownAssist _playStyleAssist = new();
    private readonly TeamDropdownAssist _regionAssist = new();
    private readonly TeamDropdownAssist _joinConditionAssist = new();
    private readonly bool _isEdit;
    /// <summary>
    /// No control holds the emblem, so its id is kept here for the requests.
    /// </summary>
    private long _emblemId;

    /// <param name="detail">The team as it is; null founds one.</param>
    public TeamCreateManager(ProtocolCmdAppGetTeamDetailsResponse? detail = null)
    {
        // The order matters: MakeLayout reads _isEdit, and Show takes its options from the assists
        // filled below.
        _isEdit = detail is not null;
        _playStyleAssist.Initialize(TeamConstants.PlayStyles);
        _regionAssist.Initialize(MasterdataManager.All<MstRegionRecord>());
        _joinConditionAssist.Initialize(MasterdataManager.All<MstTeamJoinConditionRecord>());
        Children = [MakeLayout()];
        // For a new team an empty record with emblem 1 goes through the same path as a real one.
        Show(detail?.TeamData ?? new() { EmblemId = 1 });
    }

    /// <summary>The team is founded; false if nothing is known of it yet.</summary>
    public event Action<bool>? CreateButtonEvent;

    /// <summary>The team is changed, and this is how it is now.</summary>
    public event Action<ProtocolCmdAppGetTeamDetailsResponse>? EditButtonEvent;

    /// <summary>
    /// Looked up on each read, so a request gets what is chosen at the moment it is built.
    /// </summary>
    private int PlayStyle => (int)_playStyleAssist.GetMasterId(_playStyleDropdown.Value);

    /// <summary>
    /// A team stores its region as a string, unlike the ids of the other two. Show turns it back
    /// with GetRegionId.
    /// </summary>
    private string Region => TeamDropdownAssist.GetRegionValue(_regionAssist.GetMasterId(_regionDropdown.Value));

    private int JoinCondition => (int)_joinConditionAssist.GetMasterId(_joinConditionDropdown.Value);

    private void Show(TeamDetailsData team)
    {
        _nameDecision.Text = team.Name;
        (_commentInput.Text, _messageInput.Text) = (team.Comment, team.Message);
        Choose(_playStyleDropdown, _playStyleAssist, team.PlayStyle);
        Choose(_regionDropdown, _regionAssist, TeamDropdownAssist.GetRegionId(team.Region));
        Choose(_joinConditionDropdown, _joinConditionAssist, team.JoinConditionId);
        _countAssist.Initialize(team.JoinPt, 0, TeamLimits.MostPoints);
        ShowEmblem(team.EmblemId);
    }

    /// <summary>
    /// Assigned from left to right: the options have to be there before the value that points into
    /// them.
    /// </summary>
    private static void Choose(OvDropdown dropdown, TeamDropdownAssist options, long id) =>
        (dropdown.Options, dropdown.Value) = (options.GetOptionDataList(), options.GetIndex(id));

    private void ShowEmblem(long id)
    {
        // Kept before the picture has loaded, so a request sent meanwhile already carries the new
        // emblem.
        _emblemId = id;
        SpriteManager.GetTeamEmblem(id, _emblemImage.Reveal);
    }

    private void OpenEmblemSelectorDialog()
    {
        // The selector starts from the present emblem. Its choice is taken over on Ok, and any
        // other way out changes nothing here.
        var window = new Dialog.Element<UITeamDialogEmblemSelector>(
            MstMessageEnum.Message_00211, () => new UITeamDialogEmblemSelector(_emblemId));
        this.OpenTeamWindow(window.Ok(_ =>
        {
            ShowEmblem(window.Shown.EmblemId);
            return true;
        }, "se_fix_01"));
    }

    private void SendTeamCreateRequest()
    {
        if (FindFault() is { } fault)
            ModelessManager.ShowMessage(fault);
        else
            StartRoutine(SendCreateRequest());
    }

    /// <summary>
    /// Gives the first fault in this order, or null if there is none. Gold equal to the price is
    /// enough.
    /// </summary>
    private MstMessageEnum? FindFault() =>
        UserDataSingleton.Instance.userData.GetGold() < TeamLimits.Price ? MstMessageEnum.TeamCreateShortageGold
        : _nameInput.Text.Length == 0 ? MstMessageEnum.TeamCreateRequireInputName
        : _commentInput.Text.Length == 0 ? MstMessageEnum.TeamCreateRequireInputComment
        : _messageInput.Text.Length == 0 ? MstMessageEnum.TeamCreateRequireInputMessage
        : null;

    private IEnumerator SendCreateRequest()
    {
        // Stays false unless Ok is pressed, so every other way of closing the question ends
        // without a request.
        var isSure = false;
        var question = Message.Get(MstMessageEnum.TeamCreateConfirmMessage, TeamLimits.Price);
        yield return this.ShowTeamWindow(new Dialog.Element(Message.Get(MstMessageEnum.TeamCreateConfirmTitle), question)
            .Cancel().Ok(_ => isSure = true));
        if (!isSure)
            yield break;

        var founding = DataManager.Instance.SendTeamCreateRequest(
            _nameInput.Text, _commentInput.Text, _messageInput.Text,
            _countAssist.CurrentPoint, JoinCondition, Region, PlayStyle, _emblemId);
        yield return founding;
        // Ends before the news and the entry, so CreateButtonEvent isn't passed on for a team that
        // wasn't founded.
        if (founding.IsRefused)
        {
            yield return this.ShowTeamRefusal(founding.Reply);
            yield break;
        }

        var news = new Dialog.Element(MstMessageEnum.Result, MstMessageEnum.Message_00208) { ShowCloseButton = false };
        yield return this.ShowTeamWindow(news.Ok());
        // The event goes along as a callback, which learns there whether the team's data has come.
        yield return TeamUtility.EnterNewTeam(CreateButtonEvent);
    }

    private void SendTeamEditRequest() => StartRoutine(SendEditRequest());

    private IEnumerator SendEditRequest()
    {
        var change = DataManager.Instance.SendTeamEditRequest(
            _commentInput.Text, _messageInput.Text, _countAssist.CurrentPoint, JoinCondition, Region, PlayStyle, _emblemId);
        yield return change;
        if (change.IsRefused)
        {
            yield return this.ShowTeamRefusal(change.Reply);
            yield break;
        }

        // Asked anew, so that listeners get the team as the server has it and not as the form
        // shows it.
        var details = DataManager.Instance.SendGetTeamDetailsRequest(UserDataSingleton.Instance.userData.TeamId);
        yield return details;
        if (details.IsRefused)
        {
            yield return this.ShowTeamRefusal(details.Reply);
            yield break;
        }

        // Stays null if no reply is handed over, and null counts as a failure below. The change
        // itself has been accepted by then, but the event is raised only if this data comes too.
        ProtocolCmdAppGetTeamDataResponse? team = null;
        yield return TeamSceneParameters.Instance.SendGetTeamData(reply => team = reply, isForce: true);
        if (team?.IsSucceededResponse() == true)
            EditButtonEvent?.Invoke(details.Reply!); // it isn't refused
        else
            yield return this.ShowTeamRefusal(team);
    }
}
