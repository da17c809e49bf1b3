/*
 * Asks the server for teams and lists the answer in a grid. A search starts from the name field or
 * its button, or by itself in OnStart for a player without a team. OpenSearch sends the name
 * together with the last wish from the filter window, then replaces _teams and the recommended id,
 * which OnUpdateItem reads when the grid fills a row. A row's button opens the team's window, and
 * TeamJoinEvent passes on what comes of it.
 */
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>Finds teams by their names. Who has none gets some to begin with.</summary>
public sealed class TeamSearchManager : QelElement
{
    private const string AnyRegion = "ALL";

    private readonly long _myTeamId;
    private readonly TeamDropdownAssist _playStyleAssist = new();
    private readonly TeamDropdownAssist _regionAssist = new();
    private readonly TeamDropdownAssist _joinConditionAssist = new();
    private readonly OvInputField _inputField;
    private readonly EndlessGrid<TeamRankingItem> _endlessGrid;
    /// <summary>
    /// Asks for a name until the first answer is in; from then on it says that nothing was found,
    /// and shows only over an empty list.
    /// </summary>
    private readonly Label _informationText = new(Message.Get(MstMessageEnum.TeamSearchRequireInputName))
    {
        Stretch = 20, Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true,
    };
    private OutlineTeamData[] _teams = [];
    private long _recommendedTeamId;
    /// <summary>
    /// Kept here so that it outlives the filter window. A new one has 0 for all three places, which
    /// stands for any.
    /// </summary>
    private TeamSearchFilter.Wish _wish = new();

    /// <param name="myTeamId">The player's own team; 0 without one.</param>
    public TeamSearchManager(long myTeamId)
    {
        _myTeamId = myTeamId;
        // The order of the options in these three ties the places in _wish to master ids, so the
        // filter window and OpenSearch must use the same ones.
        _playStyleAssist.Initialize(TeamConstants.PlayStyles);
        _regionAssist.Initialize(MasterdataManager.All<MstRegionRecord>());
        _joinConditionAssist.Initialize(MasterdataManager.All<MstTeamJoinConditionRecord>());
        _inputField = new OvInputField { Hint = Words.Of("チームの 名前"), Grow = 1, OnConfirm = OnSearchButton };
        UIUtil.InitInputFieldValidate(_inputField, TeamConstants.TeamNameLengthMax);
        _endlessGrid = new(() => new TeamRankingItem(OnInfoButton), OnUpdateItem) { Stretch = 0, FillsWidth = true, Spacing = new(0, 8) };
        Children =
        [
            new Column
            {
                Stretch = 0, Gap = 8, Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        Height = 64, Gap = 8, Align = Align.Center,
                        Children =
                        [
                            _inputField,
                            new OvButton(Words.Of("さがす"), ButtonLook.Gold, OnSearchButton) { Icon = Art.IconFind, Width = 200 },
                            new OvButton(Message.Get(MstMessageEnum.Message_00061), ButtonLook.Sky, OnSearchFilterButton)
                            {
                                Icon = Art.IconFilter, Width = 180,
                            },
                        ],
                    },
                    new Panel { Grow = 1, Children = [_endlessGrid, _informationText] },
                ],
            },
        ];
    }

    /// <summary>The player has asked to join a team; true if that went well.</summary>
    public event Action<bool>? TeamJoinEvent;

    protected override void OnStart()
    {
        // A player with a team gets no list to begin with and sees the request for a name instead.
        if (_myTeamId == 0)
            StartRoutine(OpenSearch(TeamSearchType.DefaultSearch));
    }

    private void OnSearchButton()
    {
        // An empty name isn't sent, not even when a filter has been chosen.
        if (_inputField.Text.Length == 0)
            ModelessManager.ShowMessage(MstMessageEnum.TeamSearchRequireInputName);
        else
            StartRoutine(OpenSearch(TeamSearchType.Name));
    }

    private void OnSearchFilterButton()
    {
        // The window opens with the last wish, and closing it only stores the new one. Nothing is
        // sent until the next search.
        var window = new Dialog.Element<TeamSearchFilter>(
            MstMessageEnum.Message_00215,
            () => new TeamSearchFilter(WithAny(_playStyleAssist), WithAny(_regionAssist), WithAny(_joinConditionAssist), _wish));
        this.OpenTeamWindow(window.Close(_ =>
        {
            _wish = window.Shown.Choice;
            return true;
        }));
    }

    /// <summary>The first option leaves it open.</summary>
    private static List<string> WithAny(TeamDropdownAssist options) =>
        [Message.Get(MstMessageEnum.Message_00212), .. options.GetOptionDataList()];

    private IEnumerator OpenSearch(TeamSearchType searchType)
    {
        // "Any" stands before the masters in each dropdown, so choice 3 is the master at index 2,
        // and choice 0 asks GetMasterId for index -1. The region goes out as a text with its own
        // word for any, so 0 is caught before the lookup.
        var search = DataManager.Instance.SendGetTeamSearchRequest(
            searchType, _inputField.Text, _wish.EnableJoin, _wish.JoinPoint, (int)_playStyleAssist.GetMasterId(_wish.PlayStyle - 1),
            _wish.Region < 1 ? AnyRegion : TeamDropdownAssist.GetRegionValue(_regionAssist.GetMasterId(_wish.Region - 1)),
            _joinConditionAssist.GetMasterId(_wish.JoinCondition - 1));
        yield return search;
        // A refusal leaves the former list and its texts as they were.
        if (search.IsRefused)
        {
            yield return this.ShowTeamRefusal(search.Reply);
            yield break;
        }

        // A team that comes twice keeps only its first place; a missing reply counts as an empty
        // list.
        _teams = [.. (search.Reply?.SearchResults ?? []).DistinctBy(team => team.TeamID)];
        _recommendedTeamId = search.Reply?.RecommendedTeamId ?? 0;
        // Comes after _teams and the recommended id, because the grid may fill rows as soon as it
        // has the count, and OnUpdateItem reads both.
        _endlessGrid.MaxItemCount = _teams.Length;
        _informationText.Text = Message.Get(MstMessageEnum.TeamSearchNotFound);
        _informationText.IsShown = _teams.Length == 0;
    }

    private void OnUpdateItem(TeamRankingItem item, int index)
    {
        var team = _teams[index];
        // The check for 1 or more keeps a player without a team, whose id is 0, from matching a
        // team.
        item.Init(_myTeamId >= 1 && _myTeamId == team.TeamID, team, order: -1);
        // Set for each team, on or off, since Init doesn't clear the mark of the team that the row
        // showed before.
        item.SetActiveRecommendedIcon(team.TeamID == _recommendedTeamId);
    }

    private void OnInfoButton(long teamId) =>
        StartRoutine(TeamUtility.OpenTeamInfo(teamId, this, isCompleted => TeamJoinEvent?.Invoke(isCompleted)));
}
