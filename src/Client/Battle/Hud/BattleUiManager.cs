/*
 * Drives the battle HUD from loading to result. OnStart hides everything, Init fills the managers
 * and makes the layers visible, and EnterBattle shows the panels. After that UpdateBattleUi runs
 * each frame and takes over cards, chat and time whenever the simulation has run a cycle, while
 * OnUpdate steps the glide between cycles. BattleEnd and UpdateResult are routines for the caller
 * to run in that order. A jump in time is only noted as a flag and is handled by the next cycle.
 */
using Qel.Client.App.Sequence.Game.UI.Score;
using static Qel.Client.App.Audio;

namespace Qel.Client.App;

/// <summary>The root of the battle's HUD: it brings everything on it into line with the simulation.</summary>
public sealed partial class BattleUiManager : SingletonBehaviour<BattleUiManager>
{
    /// <summary>
    /// Setup, card updates and hiding all walk through these slots.
    /// </summary>
    internal static readonly PlayerType[] Slots =
        [PlayerType.PType_Home01, PlayerType.PType_Home02, PlayerType.PType_Visitor01, PlayerType.PType_Visitor02];

    private readonly CycleGlide _glide = new();
    private readonly BattleMusic _music = new();
    private readonly BattleFinish _finish = new();
    private readonly DrawCutIns _cutIns = new();
    /// <summary>
    /// The battle time of the last cycle taken over: the start of the next glide and the base for
    /// measuring a jump.
    /// </summary>
    private float _lastLateTime;
    private InputStateType _inputStateType;
    /// <summary>
    /// Written by UpdateBattleUi and adopted in OnLateUpdate, so that GetInputStateType gives the
    /// same answer throughout a frame's updates.
    /// </summary>
    private InputStateType _nextInputStateType;
    private bool _isResetBattleObject;
    /// <summary>
    /// Remembers a suspension until OnResume, which turns it into a reset request.
    /// </summary>
    private bool _isSuspend;

    /// <summary>What the player is about to do.</summary>
    public enum InputStateType
    {
        None,
        CardSelect,
        Draw,
        Dialog,
        Chat,
    }

    /// <summary>Places of the players' panels, hidden until the battle begins.</summary>
    public required IReadOnlyList<Element> PlayerAnchors { get; init; }

    /// <summary>The announcer has called the start, or was skipped.</summary>
    public bool IsCompleteBattleStartVoice { get; private set; }

    /// <summary>Sets the HUD up for a stage.</summary>
    public void Init(long stageId)
    {
        var (game, mediator) = (GameManager.Instance, ServerMediator.Current);
        PlayerManager.Instance.Init(game.GameMode, game.BattleMode, game.VsState);
        // A slot without a player gets empty data, so the panels always receive an object with
        // DisplayData.
        foreach (var slot in Slots)
            PlayerManager.Instance.SetUserInfo(slot, mediator.GetPlayerData(slot) ?? new() { DisplayData = new() });

        LimitTimeManager.Instance.Init(mediator.GetModeRuleId(), MapOf(stageId));
        ScoreManager.Instance.Init();
        _music.Listen();
        // Each call of Init adds these handlers anew, and as lambdas they cannot be taken off
        // again. Init therefore belongs once to each LimitTimeManager.
        LimitTimeManager.Instance.PreMpUpTimeEvent +=
            (addMp, second) => OnOwnMpGauge(gauge => gauge.PlayInMpAddGaugeAnimaiton(addMp, second));
        LimitTimeManager.Instance.EndMpUpTimeEvent += () => OnOwnMpGauge(gauge => gauge.PlayOutMpAddGaugeAnimaiton());
        ButtonManager.Instance.Init(game.GameMode, game.BattleMode, game.VsState, game.BattleType, mediator.IsSupport());
        Ground.Instance.EnableTouch = true;
        SetAlpha(1);
        // Has to follow SetAlpha, which would otherwise make the hands visible before the battle
        // opens.
        CanvasLayers[(int)CanvasLayer.PlayerLayer3].Alpha = 0;
        WatchCount.Instance.Value = 0;
        LiveIcon.Instance.Apply(game.GameMode);
    }

    public void SetActiveUi(bool value)
    {
        foreach (var anchor in PlayerAnchors)
            anchor.IsShown = true;
        // The hands come when the battle has opened.
        CanvasLayers[(int)CanvasLayer.PlayerLayer3].Alpha = 1;
        foreach (var slot in Slots)
            PlayerManager.Instance.SetActiveUi(slot, value);
        ScoreManager.Instance.SetActiveUi(value);
        LimitTimeManager.Instance.SetActiveUi(value);
        ButtonManager.Instance.SetActiveUi(value);
        // The next cycle shows it again if somebody watches.
        WatchCount.Instance.SceneObject.SetActive(false);
        LiveIcon.Instance.Apply(GameManager.Instance.GameMode);
        HidePopups();
    }

    public void EnterBattle()
    {
        SetActiveUi(true);
        ChatManager.Instance.ChangeBattleNowStamp();
    }

    /// <summary>Once a frame; the simulation may have run a cycle in it.</summary>
    public void UpdateBattleUi(bool isUpdate)
    {
        // The cycle comes first, so the input state below is judged with the cards already up to
        // date.
        if (isUpdate)
            TakeCycle();

        // The order is the precedence: an open chat hides an open dialog, that hides a draw in
        // progress, and a selected card counts only when none of them applies.
        _nextInputStateType = ChatManager.Instance.IsOpenDialog ? InputStateType.Chat
            : DialogManager.IsOpen() ? InputStateType.Dialog
            : UnitDrawInput.IsDrawUnitExist() ? InputStateType.Draw
            : PlayerManager.Instance.IsCardSelect() ? InputStateType.CardSelect
            : InputStateType.None;
    }

    public InputStateType GetInputStateType() => _inputStateType;

    /// <summary>The simulation has jumped: the next cycle brings everything into line at once.</summary>
    public void RequestResetBattleObject() => _isResetBattleObject = true;

    public void OnSuspend() => _isSuspend = true;

    public void OnResume()
    {
        // Only a resume after a suspension asks for a reset. The |= keeps a request that is
        // already waiting: with the flag true and no suspension, it stays true.
        _isResetBattleObject |= _isSuspend;
        _isSuspend = false;
    }

    /// <summary>The announcer calls the start and the whistle blows.</summary>
    public void PlayBattleStartVoiceTimer(bool isSkip = false)
    {
        if (isSkip)
        {
            // Whoever waits for the call, such as the bet button, may go on at once; otherwise
            // CallStart raises the flag when the voice has ended.
            IsCompleteBattleStartVoice = true;
        }
        else
        {
            var (first, second) = ResultSides.Now;
            _ = CreateGameStartPlayerName(NameOf(first), NameOf(second));
            GameManager.StartRoutine(this, CallStart());
        }

        Se.Play(SeConstants.se_btl_whistle);
    }

    /// <summary>Hides what belongs to a running battle. The clock stays.</summary>
    public void BattleEndUI()
    {
        foreach (var slot in Slots)
        {
            PlayerManager.Instance.SetActiveUi(slot, false);
            // Hiding a panel does not end an input in progress, so it is released separately for
            // each slot.
            PlayerManager.Instance.ReleaseInputData(slot);
        }

        ButtonManager.Instance.SetActiveUi(false);
        LimitTimeManager.Instance.SetActiveUi(true);
        UnitTimerManager.Instance.SetActiveUi(false);
        UnitMpManager.Instance.SetActiveUi(false);
        WatchCount.Instance.SceneObject.SetActive(false);
        LiveIcon.Instance.SceneObject.SetActive(false);
        BeginnerManager.Instance.SetActiveUi(false);
        HidePopups();
        ScoreManager.Instance.ScoreBg.Board.Alpha = 0; // the band of the finish would cover half of it
        SetActiveDrawBreakInfo(false);
        SetActiveMinionTimer(false);
        Ground.Instance.EnableTouch = false;
        Ground.Instance.HideGrid();
        Ground.Instance.SetFieldColorNormal();
    }

    /// <summary>Takes the HUD down and runs until the finish has been shown; stamps keep coming meanwhile.</summary>
    public IEnumerator BattleEnd()
    {
        BattleEndUI();
        var finish = new Routine();
        var isOver = false;
        // The finish is stepped from this loop instead of being yielded, which leaves room for the
        // chat update in each frame.
        finish.Start(_finish.Play(() => isOver = true));
        while (true)
        {
            finish.Update();
            if (isOver)
                yield break;

            ChatManager.Instance.UpdateBattle();
            yield return null;
        }
    }

    /// <summary>Tells the result, until the player has seen enough.</summary>
    /// <param name="isTutorial">The battle belongs to the player's first steps.</param>
    /// <param name="isLastbet">The player has bet on it.</param>
    public IEnumerator UpdateResult(bool isTutorial, bool isLastbet)
    {
        // The finish leaves and the cameras rest before the result is built; the field is then
        // only a still picture.
        _finish.Leave();
        RestCameras();
        Ground.Instance.HideGimmick();
        // Taken once, so that music, best card and both data sets rest on the same order of sides.
        var sides = ResultSides.Now;
        Bgm.Play(sides.Music);
        var isOver = false;
        ResultManager.Instance.Play(
            isTutorial, isLastbet, sides.FindMvpCard(),
            ResultSides.DataOf(sides.First), ResultSides.DataOf(sides.Second),
            () => isOver = true);
        while (!isOver)
            yield return null;
    }

    /// <summary>
    /// The object has to be a UnitBase; the cast throws for any other.
    /// </summary>
    public void DrawCutIn(BattleObjectBase bob) => _cutIns.Play((UnitBase)bob, GetCanvasLayer(CanvasLayer.GameLayer3));

    public void DrawCutInCancel() => _cutIns.Cancel();

    protected override void OnPaused(bool isPaused)
    {
        if (isPaused)
            OnSuspend();
        else
            OnResume();
    }

    protected override void OnStart()
    {
        foreach (var anchor in PlayerAnchors)
            anchor.IsShown = false;
        CreatePopups();
        // All layers stay transparent until Init sets them to 1. The popups are created before, so
        // they are covered too.
        SetAlpha(0);
        Ground.Instance.EnableTouch = false;
    }

    /// <summary>
    /// Runs every frame, also in those without a cycle, and so fills the time between two cycles.
    /// </summary>
    protected override void OnUpdate() => _glide.Step();

    /// <summary>Draw units can be picked while the player does nothing else.</summary>
    protected override void OnLateUpdate()
    {
        // The mask is touched only when the state changes.
        if (_nextInputStateType == _inputStateType)
            return;

        _inputStateType = _nextInputStateType;
        var drawUnits = Layers.Mask(BattleStage.DrawUnitLayer);
        // Sets or clears just the bit of the draw units and leaves other layers as they are. With
        // a mask of 1000, layers 0101 become 1101 in state None and 0101 again in any other.
        Gestures.PickableLayers = _inputStateType == InputStateType.None
            ? Gestures.PickableLayers | drawUnits
            : Gestures.PickableLayers & ~drawUnits;
    }

    /// <summary>
    /// The first row of type Map for the stage counts; without one the id is 0.
    /// </summary>
    private static long MapOf(long stageId) => MasterdataManager.All<MstStageParameterRecord>()
        .FirstOrDefault(row => row.StageId == stageId && row.DataType == (int)StagePart.Map)?.DataId ?? 0;

    private static void OnOwnMpGauge(Action<MpGauge> act)
    {
        // Does nothing while the player has no gauge of this type.
        if (MpGaugeManager.Instance.GetMpGauge(GameManager.Instance.MyPlayerType) is MpGauge gauge)
            act(gauge);
    }

    private static string NameOf(BtlLogicEnum.PlayerType player) =>
        ServerMediator.Current.GetPlayerData(player)?.DisplayData?.UserName ?? "";

    /// <summary>Nothing happens on the field any more.</summary>
    private void RestCameras()
    {
        // The picture has to be taken while the cameras are still on; the loop below switches them
        // off.
        FieldPicture.Take(GetCanvasLayer(CanvasLayer.Unit1Layer1));
        Camera?[] cameras =
        [
            GameCamera, App.GameCamera.Instance.ViewCamera, ShadowManager.Instance.ShadowCamera,
            .. Ground.Instance.FieldRenderTarget.Cameras,
        ];
        foreach (var camera in cameras)
        {
            // Entries may be null or already destroyed, and those are passed over.
            if (camera.IsAlive())
                camera.Enabled = false;
        }
    }

    private IEnumerator CallStart()
    {
        var voice = Voice.Play(VoiceConstants.voice_btl_start);
        // The flag waits until the voice has been removed from playback, by whatever cause.
        while (voice.Status != PlayStatus.Removed)
            yield return null;

        IsCompleteBattleStartVoice = true;
    }

    /// <summary>Nothing is seen before it has its place and its looks.</summary>
    private void SetAlpha(float value)
    {
        foreach (var layer in CanvasLayers)
            layer.Alpha = value;
    }

    private void TakeCycle()
    {
        var logic = BattleLogicManager.Instance;
        // The reset must come before the glide. If the time jumps from 10 to 25, the reset gets a
        // dt of 15 and sets _lastLateTime to 25, so the glide runs from 25 to 25 instead of
        // sweeping across the gap.
        if (_isResetBattleObject)
            ResetBattleObject(logic.LateTime);

        foreach (var slot in Slots)
            PlayerManager.Instance.SetCards(slot, logic.GetCards(slot));
        ChatManager.Instance.UpdateBattle();
        WatchCount.Instance.Value = ServerMediator.Instance.AudienceNum;
        _glide.Begin(_lastLateTime, logic.LateTime, logic.UpdateSpeed);
        _lastLateTime = logic.LateTime;
    }

    private void ResetBattleObject(float lateTime)
    {
        _isResetBattleObject = false;
        // Measured before _lastLateTime is overwritten at the end. Elements with a running time of
        // their own get this difference, while the clock gets the absolute time.
        var dt = lateTime - _lastLateTime;
        PlayerManager.Instance.ResetBattleObject();
        ScoreManager.Instance.ResetBattleObject();
        TowerCircleManager.Instance.ResetBattleObject();
        ChatManager.Instance.ResetBattleObject();
        UnitTimerManager.Instance.ResetBattleObject(dt);
        BeginnerManager.Instance.ResetBattleObject(dt);
        ButtonManager.Instance.ResetBattleObject(dt);
        _cutIns.Skip(dt);
        ResetDrawBreakInfo(dt);
        LimitTimeManager.Instance.ResetBattleObject(lateTime);
        _lastLateTime = lateTime;
    }
}
