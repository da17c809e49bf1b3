using Qel.Client.App.Sequence.Game.UI.Score;

namespace Qel.Client.App;

/// <summary>The root of the battle's HUD: it brings everything on it into line with the simulation.</summary>
public sealed partial class BattleUiManager : SingletonBehaviour<BattleUiManager>
{
    private static readonly PlayerType[] _slots =
        [PlayerType.PType_Home01, PlayerType.PType_Home02, PlayerType.PType_Visitor01, PlayerType.PType_Visitor02];

    private readonly CycleGlide _glide = new();
    private float _lastLateTime;
    private InputStateType _inputStateType;
    private InputStateType _nextInputStateType;
    private bool _isResetBattleObject;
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
        foreach (var slot in _slots)
            PlayerManager.Instance.SetUserInfo(slot, mediator.GetPlayerData(slot) ?? new() { DisplayData = new() });

        LimitTimeManager.Instance.Init(mediator.GetModeRuleId(), MapOf(stageId));
        ScoreManager.Instance.Init();
        ListenToTime();
        ButtonManager.Instance.Init(game.GameMode, game.BattleMode, game.VsState, game.BattleType, mediator.IsSupport());
        Ground.Instance.EnableTouch = true;
        SetAlpha(1);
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
        foreach (var slot in _slots)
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
        if (isUpdate)
            TakeCycle();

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
        _isResetBattleObject |= _isSuspend;
        _isSuspend = false;
    }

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
        SetAlpha(0);
        Ground.Instance.EnableTouch = false;
    }

    protected override void OnUpdate() => _glide.Step();

    /// <summary>Draw units can be picked while the player does nothing else.</summary>
    protected override void OnLateUpdate()
    {
        if (_nextInputStateType == _inputStateType)
            return;

        _inputStateType = _nextInputStateType;
        var drawUnits = Layers.Mask(BattleStage.DrawUnitLayer);
        Gestures.PickableLayers = _inputStateType == InputStateType.None
            ? Gestures.PickableLayers | drawUnits
            : Gestures.PickableLayers & ~drawUnits;
    }

    private static long MapOf(long stageId) => BattleMaster.All<MstStageParameterRecord>()
        .FirstOrDefault(row => row.StageId == stageId && row.DataType == (int)StagePart.Map)?.DataId ?? 0;

    /// <summary>Nothing is seen before it has its place and its looks.</summary>
    private void SetAlpha(float value)
    {
        foreach (var layer in CanvasLayers)
            layer.Alpha = value;
    }

    private void TakeCycle()
    {
        var logic = BattleLogicManager.Instance;
        if (_isResetBattleObject)
            ResetBattleObject(logic.LateTime);

        foreach (var slot in _slots)
            PlayerManager.Instance.SetCards(slot, logic.GetCards(slot));
        ChatManager.Instance.UpdateBattle();
        WatchCount.Instance.Value = ServerMediator.Instance.AudienceNum;
        _glide.Begin(_lastLateTime, logic.LateTime, logic.UpdateSpeed);
        _lastLateTime = logic.LateTime;
    }

    private void ResetBattleObject(float lateTime)
    {
        _isResetBattleObject = false;
        var dt = lateTime - _lastLateTime;
        PlayerManager.Instance.ResetBattleObject();
        ScoreManager.Instance.ResetBattleObject();
        TowerCircleManager.Instance.ResetBattleObject();
        ChatManager.Instance.ResetBattleObject();
        UnitTimerManager.Instance.ResetBattleObject(dt);
        BeginnerManager.Instance.ResetBattleObject(dt);
        ButtonManager.Instance.ResetBattleObject(dt);
        _goDrawCutIn.IfAlive()?.Skip(dt);
        ResetDrawBreakInfo(dt);
        LimitTimeManager.Instance.ResetBattleObject(lateTime);
        _lastLateTime = lateTime;
    }

    /// <summary>Lets MP and time glide from one cycle to the next.</summary>
    private sealed class CycleGlide
    {
        private readonly float[] _mp = new float[(int)PlayerType.PType_Max];
        private float _startTime;
        private float _endTime;
        private float _duration = 1;
        private float _rate = 1;

        public void Begin(float from, float to, float duration)
        {
            foreach (var slot in _slots)
                _mp[(int)slot] = PlayerManager.Instance.GetMp(slot);
            (_startTime, _endTime, _duration, _rate) = (from, to, duration, 0);
        }

        public void Step()
        {
            if (_rate >= 1)
                return;

            var logic = BattleLogicManager.Instance;
            _rate = MathF.Min(_rate + Time.Delta / _duration, 1);
            foreach (var slot in _slots)
                ShowMp(slot, logic.GetMp(slot));

            var dt = logic.TimeScaleInternalStop * Time.Delta;
            PlayerManager.Instance.UpdateBattle(dt);
            UnitTimerManager.Instance.UpdateBattle(dt);
            var time = _startTime + (_endTime - _startTime) * _rate;
            LimitTimeManager.Instance.Set(time);
            ButtonManager.Instance.Set(time);
        }

        /// <summary>What was spent is gone at once; what comes climbs.</summary>
        private void ShowMp(PlayerType slot, float mp)
        {
            var target = MathF.Max(mp - PlayerManager.Instance.GetUseMp(slot), 0);
            var from = MathF.Min(_mp[(int)slot], target);
            PlayerManager.Instance.SetMp(slot, from + (target - from) * _rate);
        }
    }
}
