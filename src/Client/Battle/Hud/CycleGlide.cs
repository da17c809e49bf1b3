/*
 * Spreads the change between two cycles over several frames. Begin notes the MP now shown and the
 * time span and sets the rate to 0. Step, meant for each frame, moves the rate towards 1 and then
 * does nothing until the next Begin.
 */
namespace Qel.Client.App;

/// <summary>Lets MP and time glide from one cycle to the next.</summary>
internal sealed class CycleGlide
{
    private readonly float[] _mp = new float[(int)PlayerType.PType_Max];
    private float _startTime;
    private float _endTime;
    private float _duration = 1;
    private float _rate = 1;

    public void Begin(float from, float to, float duration)
    {
        foreach (var slot in BattleUiManager.Slots)
            _mp[(int)slot] = PlayerManager.Instance.GetMp(slot);
        _startTime = from;
        _endTime = to;
        _duration = duration;
        _rate = 0;
    }

    public void Step()
    {
        if (_rate >= 1)
            return;

        var logic = BattleLogicManager.Instance;
        // The limit of 1 makes the last step land on the target values, however long the frame
        // was.
        _rate = MathF.Min(_rate + Time.Delta / _duration, 1);
        foreach (var slot in BattleUiManager.Slots)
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
        // With 5 at the start, a target of 3 shows at once, as the lower value becomes the start
        // too; a target of 7 shows 6 at a rate of 0.5.
        var target = MathF.Max(mp - PlayerManager.Instance.GetUseMp(slot), 0);
        var from = MathF.Min(_mp[(int)slot], target);
        PlayerManager.Instance.SetMp(slot, from + (target - from) * _rate);
    }
}
