using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>The buttons of the battle: the usual ones, those of replays, and the bets of spectators.</summary>
public sealed class ButtonManager : SingletonBehaviour<ButtonManager>
{
    private bool _isReplay;
    private bool _isBetButton;

    public required DefaultButton DefaultButton { get; init; }

    public required ReplayButton ReplayButton { get; init; }

    public required BetButton BetButton { get; init; }

    /// <summary>A replay runs faster or slower.</summary>
    public bool IsSpeedChange => ReplayButton.IsSpeedChange;

    public void Init(GAME_MODE gameMode, BATTLE_MODE battleMode, VS_STATE vsState, BattleType battleType, bool isSupport)
    {
        _isReplay = gameMode == GAME_MODE.Replay;
        _isBetButton = gameMode == GAME_MODE.Watching && vsState == VS_STATE.Vs_Pvp && battleType == BattleType.Masters && MayBet();
        DefaultButton.Init(gameMode, battleMode, vsState, battleType, isSupport);
        ReplayButton.Init();
        BetButton.Init(DataManager.Instance.IsBetted, TeamType.TType_Max);
        // Who has bet stays until the end.
        BetButton.SendBetEvent += _ => DefaultButton.EnableOpenConfirmDialog = false;
        ReplayButton.IsShown = _isReplay && SceneObject.IsActive;
        DefaultButton.SetActiveUi(SceneObject.IsActive);
    }

    public void SetActiveUi(bool value)
    {
        ReplayButton.IsShown = value && _isReplay;
        DefaultButton.SetActiveUi(value);
        BetButton.SetActiveUi(value && _isBetButton);
    }

    /// <summary>Takes the battle's time, every frame.</summary>
    public void Set(float fLateTime)
    {
        if (BetButton.SceneObject.IsActive)
            BetButton.SetCount(fLateTime);
    }

    public void ResetBattleObject(float dt) => DefaultButton.ResetBattleObject(dt);

    /// <summary>A replay ends at the usual speed.</summary>
    public void ResetReplayButton()
    {
        if (_isReplay)
            ReplayButton.Reset();
    }

    public void SetActiveChatButton(bool value) => DefaultButton.SetActiveChatButton(value);

    public void PlayChatButtonEnableTime() => DefaultButton.PlayChatButtonEnableTime();

    public bool GetActiveChatButton() => DefaultButton.GetActiveChatButton();

    /// <summary>A bet takes a ticket, and there is one for each battle.</summary>
    private static bool MayBet() => !DataManager.Instance.IsBetted
        && (DataManager.Instance.User?.Items is not { } items
            || items.Any(item => item.ItemId == (long)MstItemEnum.BETTICKET && item.ItemCount > 0));
}
