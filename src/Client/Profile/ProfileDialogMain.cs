using System.Globalization;

namespace Qel.Client.App;

/// <summary>Shows a player: who he is, what he fights with, how far he has come. His own he can change here.</summary>
public sealed partial class ProfileDialogMain : DialogContents
{
    private UserDataMediator _userDataMadiator = UserDataSingleton.Instance.userData;
    private DeckViewController.Config _config = new();

    /// <summary>How the player who looks stands to the one who is shown.</summary>
    public enum UserRelation
    {
        Own,
        Reader2Sub,
        Reader2Member,
        Sub2Reader,
        Sub2Sub,
        Sub2Member,
        Member2,
        Team2OtherTeam,
        Team2Alone,
        Alone2,
    }

    public enum ProfileDisplayType
    {
        MyProfile,
        Other,
        TeamMember,
    }

    /// <param name="userB">Who is shown.</param>
    /// <param name="userA">Who looks; whoever plays, if nobody is given.</param>
    public static UserRelation GetUserRelation(UserDataMediator userB, UserDataMediator? userA = null)
    {
        var viewer = userA ?? new UserDataMediator(DataManager.Instance.User ?? new());
        return viewer switch
        {
            _ when userB.UserId == DataManager.Instance.User?.DisplayData?.UserId => UserRelation.Own,
            { BelongTeam: false } => UserRelation.Alone2,
            _ when !userB.BelongTeam => UserRelation.Team2Alone,
            _ when userB.TeamId != viewer.TeamId => UserRelation.Team2OtherTeam,
            { IsLeader: true } => userB.IsSub ? UserRelation.Reader2Sub : UserRelation.Reader2Member,
            { IsSub: true } => userB.IsLeader ? UserRelation.Sub2Reader : userB.IsSub ? UserRelation.Sub2Sub : UserRelation.Sub2Member,
            _ => UserRelation.Member2,
        };
    }

    /// <param name="userDataMadiator">Who is shown.</param>
    /// <param name="config">His deck; without one the player's own decks.</param>
    /// <param name="canEdit">Whoever plays can change his own profile.</param>
    public void Init(UserDataMediator userDataMadiator, DeckViewController.Config? config = null, bool canEdit = false)
    {
        (_userDataMadiator, _config) = (userDataMadiator, config ?? _config);
        _user.SetUserData(_userDataMadiator);
        _deck.Show(_config);
        ShowLeagues();
        SetTeamInfo();
        SetColor(GetUserRelation(_userDataMadiator));
        foreach (var (block, data) in _unitParamList.Zip(ProfileDialogUnitParam.GetParamContainerList(_userDataMadiator.Level)))
            block.Init(data);
        UpdateStampList();
        if (canEdit && _userDataMadiator.IsMyself)
            PlaceEditButtons();
        _achievePlace.IsShown = _userDataMadiator.IsMyself || _userDataMadiator.TitleId > 0;
        _messagePlace.IsShown = _userDataMadiator.IsMyself || _userDataMadiator.Message is { Length: > 0 };
        ShowHints();
        _btnReport.IsShown = !_userDataMadiator.IsMyself;
        if (Parent.IsAlive())
            Parent.OnDialogEnd += ShowChosenDeck;
    }

    internal static ProfileDisplayType ConvertUserRelation2ProfileDisplayType(UserRelation relation) => relation switch
    {
        UserRelation.Own => ProfileDisplayType.MyProfile,
        >= UserRelation.Reader2Sub and <= UserRelation.Member2 => ProfileDisplayType.TeamMember,
        _ => ProfileDisplayType.Other,
    };

    /// <summary>Whoever has a title or a message needn't be told that there could be one.</summary>
    private void ShowHints() =>
        (_achieveHint.IsShown, _messageHint.IsShown) = (_userDataMadiator.TitleId < 1, _userDataMadiator.Message is not { Length: > 0 });

    private void ShowLeagues()
    {
        _rankNow.Show(_userDataMadiator.LeagueId, _userDataMadiator.Point);
        _rankMax.Show(_userDataMadiator.MaxLeagueId, _userDataMadiator.MaxPoint);
        _totalVictoryNum.Text = _userDataMadiator.WinCnt.ToString(CultureInfo.InvariantCulture);
    }

    private void SetColor(UserRelation relation)
    {
        var type = ConvertUserRelation2ProfileDisplayType(relation);
        _userNameBase.Sprite = _userNameBaseSprites[(int)type];
        foreach (var heading in _headBlList)
            heading.Color = _relationColorList[(int)type];
        _btnStamp.IsShown = relation == UserRelation.Own;
        _btnCopy.IsShown = relation != UserRelation.Own;
        if (_config.Deck is not { } deck || relation == UserRelation.Own)
            return;

        var canCopy = HomeDataManager.Instance.CheckCopy(deck);
        _btnCopy.Se = canCopy ? OvButton.SeType.Tap : OvButton.SeType.Cancel;
        _btnCopy.Clay.Color = ColorManager.Instance.GetColor("Button", canCopy ? "ENABLE" : "NO_MEANING");
    }

    /// <summary>The player may have turned to another deck, which then is the one that he fights with.</summary>
    private static void ShowChosenDeck()
    {
        DeckSequence.InstanceOrNull.IfAlive()?.PlayerDeckEditManager.ChangePage(HomeDataManager.Instance.GetEditDeckNum());
        if (GameSetting.EnableStadiumModel && ArenaModelManager.Exists)
            ArenaModelManager.Instance.SetCardDirty();
    }

    private void OnClickCopyButton()
    {
        if (_config.Deck is not { } deck)
            return;

        if (HomeDataManager.Instance.CheckCopy(deck, out var message))
        {
            OpenDialogNestModeless(DeckCopyDialog.Over(deck));
            return;
        }

        ModelessManager.ShowMessage(message);
        DeckSequence.InstanceOrNull.IfAlive()?.PlayerDeckEditManager.Reload();
    }
}
