/*
 * Decides which of the common battle buttons may appear and connects them to the camera, the
 * stamps and the menu. Init works out the permissions from the kind of battle; SetActiveUi then
 * combines them with the wish to show the HUD, so it has to come after Init. The camera button
 * switches between two view modes and takes CameraDialog along. ChatManager reports sent stamps,
 * which either let the button rest or hide it.
 */
using Qel.Shared.Constants.BattleDef;
using static Qel.Client.App.GameSetting;

namespace Qel.Client.App;

/// <summary>The buttons that every battle can have: camera, stamps and menu.</summary>
public sealed partial class DefaultButton : QelElement
{
    private bool _isChatButton;
    private bool _isMenuButton;
    /// <summary>
    /// The mode that the camera button switches to from Default; Init sets it in replays and
    /// watched battles.
    /// </summary>
    private BattleViewMode _defaultBattleViewMode;
    private BattleViewMode _currentBattleViewMode;
    private BattleKind _kind;

    /// <summary>The player may leave the battle.</summary>
    public bool EnableOpenConfirmDialog { get; set; } = true;

    public void Init(GAME_MODE gameMode, BATTLE_MODE battleMode, VS_STATE vsState, BattleType battleType, bool isSupport)
    {
        _kind = new(gameMode, battleMode, vsState, battleType);
        var (isNormal, isDouble) = (gameMode == GAME_MODE.Normal, battleMode == BATTLE_MODE.Battle_2vs2);
        // Replays have no stamps, nor has training for one. A raid fought alone has none either,
        // but its spectators do: for them isNormal is false.
        _isChatButton = gameMode != GAME_MODE.Replay && (isDouble || vsState != VS_STATE.Vs_Pvc)
            && (battleType != BattleType.Toubatsu || isDouble || !isNormal);
        // A normal battle between players has no menu unless it is a raid, and there OpenMenu
        // turns the exit off.
        _isMenuButton = !BattleTutorialManager.IsPlaying()
            && !(isNormal && vsState == VS_STATE.Vs_Pvp && battleType != BattleType.Toubatsu);
        CameraDialog.Init(gameMode, battleMode, vsState);
        // The camera is free from the start, but its panel would cover a tower: it waits for the button.
        if (!isNormal)
            _defaultBattleViewMode = GameCamera.Enabled3DCamera ? BattleViewMode.Popup : BattleViewMode.Default;

        InitChat(gameMode, battleMode, vsState);
    }

    public void SetActiveUi(bool value)
    {
        CameraButton.IsShown = value && _defaultBattleViewMode != BattleViewMode.Default;
        SetActiveChatButton(value);
        CloseButton.IsShown = value && _isMenuButton;
        // The mode outlasts a hidden HUD, so a panel that was open comes back with it.
        CameraDialog.IsShown = value && _currentBattleViewMode == BattleViewMode.Popup;
    }

    public void SetActiveChatButton(bool value)
    {
        ChatButton.IsShown = value && _isChatButton;
        // ChatManager gets the button's real state, not the wish: in a replay, true asked for here
        // still arrives as false.
        ChatManager.Instance.SetActiveUi(GetActiveChatButton());
    }

    public bool GetActiveChatButton() => ChatButton.IsShown;

    /// <summary>
    /// Ending through SetActiveChatButton tells ChatManager too, which hiding the button alone
    /// wouldn't do.
    /// </summary>
    public void PlayChatButtonEnableTime() =>
        ChatButton.SetEnableTime(ChatManager.Instance.MaxEnableTime, () => SetActiveChatButton(false));

    public void ResetBattleObject(float dt) => ChatButton.ResetBattleObject(dt);

    /// <summary>The back key opens the menu, but not behind the curtain. What is open takes it itself, the stamps too.</summary>
    protected override void OnUpdate()
    {
        // The order matters: BackKey.Push is asked only when there is no error, nothing loads and
        // the menu button is active.
        if (GameErrorManager.Instance.Error == GameErrorManager.ErrorType.None
            && !NowLoading.IsLoading
            && CloseButton.SceneObject.IsActive
            && BackKey.Push()
            && BattleUiManager.Instance.GetInputStateType() != BattleUiManager.InputStateType.Chat)
        {
            OpenMenu();
        }
    }

    private void InitChat(GAME_MODE gameMode, BATTLE_MODE battleMode, VS_STATE vsState)
    {
        // InitChat adds handlers here and to SendEvent, so Init should run once for each battle.
        ChatButton.AddListener(ChatManager.Instance.PlayChatDialogToggle);
        if (vsState is VS_STATE.Vs_Pvp or VS_STATE.Vs_Gvg)
        {
            // The button moves to another canvas layer; keepWorld holds its place on screen under
            // the new parent.
            ChatButton.SceneObject.SetParent(
                BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.GameLayer2), keepWorld: true);
        }
        ChatManager.Instance.Init(gameMode, battleMode, vsState);
        ChatManager.Instance.SendEvent += () =>
        {
            if (ChatManager.Instance.SendCount < 1)
                ChatButton.IsShown = false;
            else
                ChatButton.SetCoolTime(ChatManager.Instance.MaxCoolTime);
        };
    }

    private void OnCameraButton()
    {
        var isDefault = _currentBattleViewMode == BattleViewMode.Default;
        // With Popup as the default mode, presses go from Default to Popup and back. If the
        // default mode is Default itself, nothing switches.
        _currentBattleViewMode = isDefault ? _defaultBattleViewMode : BattleViewMode.Default;
        if (_defaultBattleViewMode == BattleViewMode.Popup)
            SwitchFreeCamera(isDefault);
    }

    private void SwitchFreeCamera(bool isOn)
    {
        // The sliders go to zero before the flag is set. When the panel was closed earlier the
        // flag is still off, so Steer drops whatever their change would send to the camera.
        if (isOn)
            CameraDialog.ResetSlider();
        GameCamera.Enabled3DCamera = isOn;
        GameCamera.Instance.ResetCamera();
        if (isOn)
            CameraDialog.PlayInAnimation();
        else
            CameraDialog.PlayOutAnimation();
    }

    /// <summary>What kind of battle this is, for the menu.</summary>
    private readonly record struct BattleKind(
        GAME_MODE GameMode, BATTLE_MODE BattleMode, VS_STATE VsState, BattleType BattleType);
}
