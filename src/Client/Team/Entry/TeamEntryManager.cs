using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// What the team page shows to players without a team: a window in which they found one or find one. It stays open until
/// they are in a team or go away.
/// </summary>
public sealed partial class TeamEntryManager : QelElement, IStateOwner<TeamEntryManager.State>
{
    /// <summary>How often a player who waits for a team's answer asks for it.</summary>
    private const float SecondsToAsk = 5;

    private readonly StateMachine<State> _stateMachine = new(State.Init);
    private TeamDialogContent? _window;
    private TeamOfferManager? _offer;

    /// <summary>The player is in a team now.</summary>
    public event Action? TeamEntryEvent;

    /// <summary>While the window is open, they are those of its tabs.</summary>
    public enum State
    {
        Init,
        Show,
        Ranking,
        Create,
        Search,
        Close,
    }

    private static UserDataMediator Player => UserDataSingleton.Instance.userData;

    /// <summary>The player goes. When he comes back, everything is asked anew.</summary>
    public void LeaveImmediate() => _stateMachine.Next(State.Init);

    protected override void OnCreated() => _stateMachine.SearchAndRegisterRoutine(this);

    protected override void OnUpdate() => _stateMachine.Update();

    private IEnumerator Init()
    {
        yield return Wait.Until(() => !Player.IsJoinTeam);
        _stateMachine.Next(State.Show);
    }

    private IEnumerator Show()
    {
        var ranking = DataManager.Instance.SendGetTeamRankingRequest(TeamRankingType.SummaryAll);
        yield return ranking;
        var offer = DataManager.Instance.SendTeamGetOfferListRequest();
        if (!ranking.IsRefused)
            yield return offer;
        if (ranking.IsRefused || offer.IsRefused)
        {
            yield return TeamUtility.ShowErrorDialog(ranking.IsRefused ? ranking.Reply : offer.Reply);
            _stateMachine.Next(State.Close);
            yield break;
        }

        if (IsAccepted(offer.Reply))
            yield return LookForTeam();
        if (Player.IsJoinTeam)
            yield break;

        OpenWindow(ranking.Reply!, offer.Reply!); // neither is refused
        _stateMachine.Next(State.Create);
    }

    private IEnumerator Close()
    {
        yield return null;
        yield return TeamUtility.ForceOutFromTeamScene();
    }

    private static bool IsAccepted(ProtocolCmdAppTeamGetOfferListResponse? offers) =>
        offers?.OfferData?.Status == (int)TeamOfferStatusDef.Accepted;

    private void OpenWindow(ProtocolCmdAppTeamRankingResponse ranking, ProtocolCmdAppTeamGetOfferListResponse offer)
    {
        var window = new Dialog.Element<TeamDialogContent>(MstMessageEnum.Message_00206, () => _window = MakeWindow(ranking, offer))
        {
            ContentsInit = _ => // not before: a former window may still have been closing
            {
                if (TeamOfferManager.IsPending(offer))
                    StartRoutine(WaitForAnswer());
            },
        };
        DialogManager.OpenModeless(window.Close(_ =>
        {
            _stateMachine.Next(State.Close);
            return true;
        }), DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);
    }

    private TeamDialogContent MakeWindow(ProtocolCmdAppTeamRankingResponse ranking, ProtocolCmdAppTeamGetOfferListResponse offer)
    {
        var create = new TeamCreateManager();
        var teams = new TeamRankingManager(ranking, 0);
        var search = new TeamSearchManager(0);
        _offer = new TeamOfferManager(offer);
        create.CreateButtonEvent += OnJoined;
        teams.TeamJoinEvent += OnJoined;
        search.TeamJoinEvent += OnJoined;
        _offer.OfferCancelEvent += Reload;
        var window = new TeamDialogContent(
            offer.OfferData is null ? TeamDialogContent.DialogType.Create : TeamDialogContent.DialogType.Create_ApplyingOffer,
            create, teams, search, _offer);
        window.OnChangeTab.AddListener(tab => _stateMachine.Next(tab switch
        {
            1 => State.Ranking,
            2 => State.Search,
            _ => State.Create,
        }));
        return window;
    }

    /// <summary>Who has asked a team hears of its answer without leaving the page.</summary>
    private IEnumerator WaitForAnswer()
    {
        var asked = _window;
        while (true)
        {
            yield return Wait.Seconds(SecondsToAsk);
            if (asked != _window || _stateMachine.Current is State.Init or State.Show or State.Close)
                yield break;

            var offer = DataManager.Instance.SendTeamGetOfferListRequest(isQuiet: true);
            yield return offer;
            if (offer.IsRefused || TeamOfferManager.IsPending(offer.Reply))
                continue;

            if (!IsAccepted(offer.Reply))
            {
                // The window stays, as he may be writing in it.
                _offer!.Show(offer.Reply!); // it came with the window, and the call isn't refused
                ModelessManager.ShowMessage(TeamOfferManager.WriteOutcome(offer.Reply!));
                yield break;
            }

            yield return LookForTeam();
            if (!Player.IsJoinTeam)
                Reload();
            yield break;
        }
    }

    /// <summary>The team has said yes: its data tells the player that he is in.</summary>
    private IEnumerator LookForTeam()
    {
        yield return DataManager.Instance.SendGetTeamDataRequest();
        if (!Player.IsJoinTeam)
            yield break;

        DialogManager.ForceCloseAll();
        yield return TeamUtility.Tell(MstMessageEnum.Result, Words.Of("チームに 入りました！\nよろしくね！"));
        yield return TeamUtility.EnterNewTeam(OnJoined);
    }

    /// <summary>The player has got into a team, or has only asked. Without the team's data there is nothing to show here.</summary>
    private void OnJoined(bool isCompleted)
    {
        Reload();
        if (!Player.IsJoinTeam)
            return;

        if (isCompleted)
            TeamEntryEvent?.Invoke();
        else
            _stateMachine.Next(State.Close);
    }

    private void Reload()
    {
        _stateMachine.Next(State.Init);
        if (_window.IsAlive())
            _window.Close();
        _window = null;
    }
}
