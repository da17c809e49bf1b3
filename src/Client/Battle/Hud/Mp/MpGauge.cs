/*
 * Turns an MP value into cells, a number, alerts and events. Init must come first, as it settles
 * the side and the starting points; after that each SetMp clamps the value in the base class,
 * splits it into whole points and a remainder, and passes these to the Show methods. They compare
 * with what was shown before, so that motions and events come only with a change. The announcement
 * of a bonus is handed on to the strip and the mark, which SetMp keeps up to date.
 */
namespace Qel.Client.App;

/// <summary>
/// MP as ten drops. Whole points are full cells; the point that is coming fills the next one. Around the end it calls
/// for cards to be played.
/// </summary>
public sealed partial class MpGauge : MpGaugeBase
{
    /// <summary>
    /// The points of the previous SetMp, by which gains and changes are noticed; _shownPoint only
    /// spares the number a needless redraw.
    /// </summary>
    private int _lastPoint;
    private int _shownPoint;
    private bool _isPlayer;
    private RoutineHandle? _playChargeAnimationRoutine;

    /// <summary>A whole point has been reached.</summary>
    public event Action? GaugeRecoverytEvent;

    public event Action? GaugeMaxStartEvent;

    public event Action? GaugeMaxEndEvent;

    private bool IsFlashing => _playChargeAnimationRoutine is { IsOver: false };

    public override void Init(bool isPlayer)
    {
        base.Init(isPlayer);
        // Must precede Paint and SetMp, since both choose sprites by it through Side.
        _isPlayer = isPlayer;
        Paint(isPlayer);
        var mp = MasterdataManager.Get<MstModeRuleRecord>(ServerMediator.Current.GetModeRuleId())?.MpInit ?? 0;
        // Counts as known, so that the first value isn't announced as a change.
        _lastPoint = (int)mp;
        SetMp(mp);
    }

    public override void SetMp(float value)
    {
        base.SetMp(value);
        _mpAddGaugeLine.SetMp(value);
        // Cuts off the fraction: 3.4 gives 3 full cells, and the cell after them is filled to 0.4.
        var point = (int)GetMp();
        ShowMax(point == Most);
        ShowPoint(point);
        ShowCells(point);
        ShowCharge(point, GetMp() - point);
        if (point != _lastPoint)
            PlayAlert(point);
        // Has to come last, because ShowCharge and PlayAlert still need the old points.
        _lastPoint = point;
    }

    /// <summary>Marks the cells that the chosen card will cost.</summary>
    public void SetSelectMp(int value)
    {
        var point = (int)GetMp();
        // With 6 points and a cost of 2, cells 4 and 5 are marked. A cost above the points marks
        // all full cells. SetMp doesn't refresh the marks.
        for (var i = 0; i < Most; i++)
            _selected[i].IsShown = i < point && i >= point - value;
    }

    public override void SetActiveUi(bool value)
    {
        base.SetActiveUi(value);
        // These parts are hidden even when the gauge is being shown; the next SetMp brings back
        // what the MP calls for. If "MAX!" was showing, this raises GaugeMaxEndEvent.
        ShowMax(false);
        if (!IsFlashing)
            _charge.IsShown = false;
        foreach (var part in (Element[])[_mpAddGauge, _mpAddGaugeLine, _alert])
            part.IsShown = false;
    }

    /// <summary>Announces MP that all players will get in so many seconds.</summary>
    public void PlayInMpAddGaugeAnimaiton(int addMp, int second)
    {
        _mpAddGauge.Init(addMp);
        _mpAddGaugeLine.Init(addMp);
        _mpAddGauge.PlayIn(second);
        _mpAddGaugeLine.PlayIn();
    }

    public void PlayOutMpAddGaugeAnimaiton()
    {
        _mpAddGauge.PlayOut();
        _mpAddGaugeLine.PlayOut();
    }

    protected override void OnCreated()
    {
        SetSelectMp(0);
        ShowCells(0);
        SetActiveUi(false);
    }

    protected override void OnUpdate()
    {
        // Keeps the pulse of "MAX!" in step with a battle that runs faster or slower.
        if (_gaugeMaxEffect.IsShown && BattleLogicManager.Exists)
            _gaugeMaxEffect.SceneObject.Get<ClipPlayer>()?.SetSpeed(BattleLogicManager.Instance.TimeScale);
    }

    private void ShowMax(bool isMax)
    {
        // Lets the events pass only on a real change, so start and end alternate however often
        // SetMp is called.
        if (_gaugeMaxEffect.IsShown == isMax)
            return;

        _gaugeMaxEffect.IsShown = isMax;
        (isMax ? GaugeMaxStartEvent : GaugeMaxEndEvent)?.Invoke();
    }

    private void ShowPoint(int point)
    {
        if (point == _shownPoint)
            return;

        _shownPoint = point;
        _number.Sprite = BattleUiManager.GetSprite(BattleUiManager.AtlasType.AtlasBattle01, $"Battle_Num01_{Side}_{point:00}");
        _numberAnimation.Stop();
        _numberAnimation.Play(point % 2 == 0 ? "Battle_GaugeMP_CostUp01" : "Battle_GaugeMP_CostUp02");
    }

    private void ShowCells(int point)
    {
        for (var i = 0; i < Most; i++)
            _cells[i].IsShown = i < point;
    }

    /// <summary>The cell that is filling up. When it is full it flashes, and only then the next one begins.</summary>
    private void ShowCharge(int point, float part)
    {
        // Going from 2.9 to 3.1 flashes cell 2, the one just filled. At 10 nothing remains over,
        // so a full gauge is told by ShowMax instead.
        if (part > 0 && _lastPoint < point)
        {
            _playChargeAnimationRoutine?.Stop();
            PlaceCharge(point - 1);
            _charge.Color = Color.White;
            _charge.IsShown = true;
            _playChargeAnimationRoutine = GameManager.StartRoutine(this, Flashing());
            GaugeRecoverytEvent?.Invoke();
        }

        // The flash owns the charge image until it ends; the first SetMp after that moves it on to
        // the coming cell.
        if (IsFlashing)
            return;

        _charge.IsShown = part > 0;
        (_charge.FillAmount, _charge.Color) = (part, _pale);
        PlaceCharge(point);
    }

    private void PlaceCharge(int cell) => _charge.X = CellX(cell);

    private IEnumerator Flashing()
    {
        _charge.FillAmount = 1;
        _chargeAnimation.Stop();
        _chargeAnimation.Play();
        while (_chargeAnimation.IsPlaying)
            yield return null;
    }

    private void PlayAlert(int point)
    {
        // Falling counts as well: from 10 to 9 the alert for 9 plays. Below 8 the glow is hidden.
        var name = point switch
        {
            8 => "Battle_GaugeMP_Alert08",
            9 => "Battle_GaugeMP_Alert09",
            Most => "Battle_GaugeMP_Alert10",
            _ => null,
        };
        _alert.IsShown = name is not null;
        _alertAnimation.Stop();
        if (name is not null)
            GameManager.StartRoutine(this, GameManager.PlayAnimation(_alertAnimation, name, internalStop: false));
    }
}
