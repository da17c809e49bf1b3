using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A finished battle, to be seen again. Several lists show it, each in its way.</summary>
public sealed partial class LeagueReplayItem : QelElement
{
    private const int MostWatched = 999;

    /// <summary>What the player has seen since the program began, the oldest first.</summary>
    private static readonly List<long> _checkList = [];

    private ReplayInfo? _viewReplayInfo;
    private ReplayInfo? _defaultReplayInfo;
    private ViewType _viewType;

    public enum ViewType
    {
        /// <summary>The battles of everybody. Who has won shows when one has seen it.</summary>
        Hbl,
        History,
        Option,
        Team,
    }

    /// <summary>Opens again when the player comes back from the battle.</summary>
    public Enum? Window { get; init; }

    /// <summary>Gets the player whose name was tapped.</summary>
    public Action<PlayerType, UserData>? PushUserNameAction { get; set; }

    /// <summary>Other kinds have no place here.</summary>
    public static bool CanShow(ReplayInfo replay) =>
        (BattleType)replay.BattleType is BattleType.Masters or BattleType.Room or BattleType.Rival
            or BattleType.TriArena or BattleType.Toubatsu;

    /// <param name="viewType">The list that shows it.</param>
    /// <param name="index">Its place there.</param>
    /// <param name="replayInfo">The battle.</param>
    /// <param name="isConvert">The player is shown on the home side.</param>
    public void Init(ViewType viewType, int index, ReplayInfo replayInfo, bool isConvert = false)
    {
        IsShown = CanShow(replayInfo);
        if (!IsShown)
            return;

        _defaultReplayInfo = replayInfo;
        _viewReplayInfo = isConvert ? replayInfo.ConvertReplayInfos(UserDataSingleton.Instance.userData.UserId) : replayInfo;
        ShowCommon(viewType, _viewReplayInfo);
        ShowOpponent(_viewReplayInfo);
    }

    public OvButton? GetUserNameButton(PlayerType playerType) => playerType switch
    {
        PlayerType.PType_Home01 or PlayerType.PType_Home02 => _home.NameButton,
        PlayerType.PType_Visitor01 or PlayerType.PType_Visitor02 => _visitor.NameButton,
        _ => null,
    };

    public void SetBattleResult(bool isShown) => _battleResultRoot.Alpha = isShown ? 1 : 0;

    private void ShowCommon(ViewType viewType, ReplayInfo replay)
    {
        _viewType = viewType;
        var isOfAll = viewType == ViewType.Hbl;
        var isWatched = _checkList.Contains(replay.BattleId);
        SetBattleResult(!isOfAll || isWatched);
        _check.IsShown = isOfAll && isWatched;
        (_hblDateViewer.IsShown, _optionDateViewer.IsShown) = (isOfAll, !isOfAll);
        _hblDateViewer.Set(replay);
        _optionDateViewer.Set(replay);
        _home.Set(replay, (int)PlayerType.PType_Home01);
        _shareButton.IsShown = viewType != ViewType.Team;
    }

    /// <summary>Only league and room battles tell views and points.</summary>
    private void ShowOpponent(ReplayInfo replay)
    {
        var type = (BattleType)replay.BattleType;
        var isRaid = type == BattleType.Toubatsu;
        (_visitor.IsShown, _raid.IsShown) = (!isRaid, isRaid);
        _visitor.Set(replay, (int)PlayerType.PType_Visitor01);
        if (isRaid)
            _raid.Set(replay, (int)PlayerType.PType_Visitor01);
        _battleTypeLogo.Sprite = LogoOf(type);
        var isLeague = type is BattleType.Masters or BattleType.Room;
        _hblDateViewer.SetViews(isLeague || isRaid);
        _optionDateViewer.SetPoints(isLeague);
    }

    private void OnPushWatch()
    {
        if (_defaultReplayInfo is not { } replay)
            return;

        if (!_checkList.Contains(replay.BattleId))
            _checkList.Add(replay.BattleId);
        if (_checkList.Count > MostWatched)
            _checkList.RemoveAt(0);
        WayBack.Window = Window;
        HomeMatcihngManager.Instance.StartReplay(replay);
    }

    private void OnPushShare()
    {
        if (UserDataSingleton.Instance.userData.BelongTeam && _defaultReplayInfo is { } replay)
            DialogManager.OpenModeless(OptionDialogReplayShare.Ask(replay));
        else
            ModelessManager.ShowMessage(MstMessageEnum.ReplayShareImpossible);
    }

    private void OnPushHomeUserName() => PushUserName(PlayerType.PType_Home01);

    private void OnPushVisitorUserName() => PushUserName(PlayerType.PType_Visitor01);

    private void PushUserName(PlayerType type)
    {
        if (_viewReplayInfo is not null)
            PushUserNameAction?.Invoke(type, _viewReplayInfo.ConvertUserData((int)type));
    }
}
