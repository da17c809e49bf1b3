namespace Qel.Client.App;

/// <summary>
/// Sends the player's stamps and shows those of everybody. Received ones wait for their cycle; the own ones show at
/// once, and their echo is dropped.
/// </summary>
public sealed partial class ChatManager : SingletonBehaviour<ChatManager>
{
    private const int AnyCycle = -1;
    private const float OwnStampDelay = 0.2f;

    private readonly Dictionary<PlayerType, ChatLogContent> _dictionary = [];
    private readonly List<Action> _sendRequestList = [];
    private readonly List<(int CycleId, Action Action)> _recieveRequestList = [];
    private bool _isGameModeNormal;
    private bool _isCpu;
    private int _lastUpdateCount;
    private bool _isSendinfinite;
    private bool _isChatMute;

    /// <summary>A stamp went out.</summary>
    public event Action? SendEvent;

    public required ChatDialogManager ChatDialogManager { get; init; }

    public required ChatLogList ChatLogList { get; init; }

    public bool IsOpenDialog => ChatDialogManager.IsOpenDialog;

    /// <summary>Stamps that may still be sent.</summary>
    public int SendCount { get; private set; }

    public int MaxSendCount { get; private set; }

    /// <summary>Seconds of rest after each stamp.</summary>
    public float MaxCoolTime { get; private set; }

    /// <summary>Seconds for stamps after the battle.</summary>
    public float MaxEnableTime { get; private set; }

    public void Init(GAME_MODE gameMode, BATTLE_MODE battleMode, VS_STATE vsState)
    {
        _isGameModeNormal = gameMode == GAME_MODE.Normal;
        _isCpu = vsState is VS_STATE.Vs_Pvc or VS_STATE.Vs_Gvc;
        CreateBalloons();
        ChatDialogManager.Init(gameMode);
        _isChatMute = _isGameModeNormal && GameSetting.IsBattleChatMuted;
        ChatDialogManager.SetCheckBox(!_isGameModeNormal || _isChatMute);
        ChatDialogManager.ButtonEvent += _isGameModeNormal ? Mute : ShowLog;
        ChatDialogManager.SendEvent += SendStamp;
        TakeLimits();
    }

    /// <summary>Against the computer nobody chats.</summary>
    public void SetActiveUi(bool value)
    {
        ChatDialogManager.SetActiveUi(value && !_isCpu);
        ChatLogList.IsShown = value && !_isCpu && !_isGameModeNormal;
    }

    public void PlayChatDialogToggle() => ChatDialogManager.PlayToggle();

    public void ChangeBattleNowStamp() => ChatDialogManager.ChangeBattleNowStamp();

    public void ChangeBattleEndStamp() => ChatDialogManager.ChangeBattleEndStamp();

    public void InitSendCount() => SendCount = MaxSendCount;

    /// <summary>A player's stamp of a cycle; without one it shows at the next update.</summary>
    public void SetStamp(PlayerType playerType, int stampId, int cycleNo = AnyCycle)
    {
        if (!_isChatMute && !(_isGameModeNormal && playerType == GameManager.Instance.MyPlayerType))
            _recieveRequestList.Add((cycleNo, () => ShowPlayerStamp(playerType, stampId)));
    }

    /// <summary>The same of a spectator, who stays nameless.</summary>
    public void SetAudienceStamp(TeamType teamtype, int stampId, int cycleNo = AnyCycle) =>
        _recieveRequestList.Add((cycleNo, () => ShowAudienceStamp(stampId)));

    /// <summary>After each cycle: sends and shows what has gathered. Stamps of earlier cycles were shown already.</summary>
    public void UpdateBattle()
    {
        foreach (var send in _sendRequestList)
            send();
        _sendRequestList.Clear();
        foreach (var (cycleId, action) in _recieveRequestList)
        {
            if (cycleId == AnyCycle || cycleId >= _lastUpdateCount)
                action();
        }

        _recieveRequestList.Clear();
        ResetBattleObject();
    }

    public void ResetBattleObject() => _lastUpdateCount = BattleLogicManager.Instance.TotalCounter;

    protected override void OnUpdate()
    {
        if (GameErrorManager.Instance.Error != GameErrorManager.ErrorType.None
            || !ChatDialogManager.SceneObject.IsActive
            || !BackKey.Push())
        {
            return;
        }

        if (IsOpenDialog)
            PlayChatDialogToggle();
        else if (!ButtonManager.Instance.DefaultButton.CloseButton.SceneObject.IsActive)
            BattleUiManager.Instance.PlayIntoText(Message.Get(MstMessageEnum.BackKeyDisable), default);
    }

    private void TakeLimits()
    {
        if (MasterdataManager.Get<MstBattleRuleRecord>(ServerMediator.Current.GetBattleRuleId()) is not { } rule)
            return;

        (MaxSendCount, MaxCoolTime) = _isGameModeNormal ? (rule.BtlchatNumMax, rule.BtlchatCt) : (rule.LivechatNumMax, rule.LivechatCt);
        SendCount = MaxSendCount;
        MaxEnableTime = rule.BtlchatTime;
        _isSendinfinite = _isGameModeNormal;
    }

    private void Mute(bool value)
    {
        _isChatMute = value;
        GameSetting.IsBattleChatMuted = value;
    }

    private void ShowLog(bool value)
    {
        if (value)
            ChatLogList.PlayInAnimation();
        else
            ChatLogList.PlayOutAnimation();
    }

    private void SendStamp(long stampId)
    {
        if (_isChatMute || (!_isSendinfinite && SendCount < 1))
            return;

        if (!_isSendinfinite)
            SendCount--;
        var stamp = (int)stampId;
        var counter = BattleLogicManager.Instance;
        if (_isGameModeNormal)
        {
            var player = GameManager.Instance.MyPlayerType;
            if (SceneObject.IsActive)
                StartRoutine(ShowOwnStamp(player, stamp));
            _sendRequestList.Add(() => ServerMediator.Current.StampRequest(counter.TotalCounter, player, stamp));
        }
        else
        {
            _sendRequestList.Add(() => ServerMediator.Current.AudienceStampRequest(
                counter.TotalCounter, GameManager.Instance.MyTeam, stamp));
        }

        SendEvent?.Invoke();
    }

    private IEnumerator ShowOwnStamp(PlayerType player, int stamp)
    {
        yield return new TimedWait(OwnStampDelay);
        ShowPlayerStamp(player, stamp);
    }

    private void ShowPlayerStamp(PlayerType playerType, int stampId)
    {
        Audio.Se.Play("se_stamp");
        var balloon = _dictionary[playerType];
        balloon.Set(ServerMediator.Current.GetPlayerData(playerType) ?? Nobody(), stampId);
        balloon.PlayPlayer();
    }

    private void ShowAudienceStamp(int stampId)
    {
        Audio.Se.Play("se_stamp");
        ChatLogList.AddContent(Nobody(), stampId);
    }

    private static UserData Nobody() => new() { DisplayData = new() };

    /// <summary>Over the grass beside the hand: a balloon on the field would cover a tower.</summary>
    private static ChatLogContent BesideHand() => new() { Anchor = Anchor.LowerRight, Rect = { Pivot = new(1, 0) }, X = -96, Y = 12 };

    /// <summary>Where the name of that side stands. In the middle it would cover the clock or a tower.</summary>
    private static ChatLogContent BelowName(bool isMine) => new()
    {
        Anchor = isMine ? Anchor.UpperLeft : Anchor.UpperRight, Rect = { Pivot = new(isMine ? 1 : 0, 1) }, X = isMine ? 256 : -256, Y = -92,
    };

    /// <summary>One for each player; they all stay where their side is. Only who plays has the field's lower edge for himself.</summary>
    private void CreateBalloons()
    {
        var layer = BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.GameLayer2);
        for (var slot = PlayerType.PType_Home01; slot < PlayerType.PType_Max; slot++)
        {
            var isMine = GameManager.GetTeamType(slot) == GameManager.Instance.MyTeam;
            var balloon = isMine && _isGameModeNormal ? BesideHand() : BelowName(isMine);
            balloon.SceneObject.SetParent(layer);
            balloon.IsShown = false;
            _dictionary[slot] = balloon;
        }
    }
}
