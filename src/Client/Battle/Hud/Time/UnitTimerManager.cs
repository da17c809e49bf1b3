/*
 * Keeps a pool of timers and passes battle time on to those that are shown. Play takes a hidden
 * timer or creates one; UpdateBattle and ResetBattleObject move the shown ones on and hide each
 * that has ended, which frees it for the next Play.
 */
namespace Qel.Client.App;

/// <summary>Shows how long placed units wait for their start.</summary>
public sealed class UnitTimerManager : SingletonBehaviour<UnitTimerManager>
{
    private readonly Template<UnitTimer> _unitTimer = new(() => new());
    private readonly List<UnitTimer> _unitTimerList = [];

    public void Play(Vector3 position, BtlLogicEnum.PlayerType playerType, float time, Action? callback = null)
    {
        // Being hidden is what marks a timer as free, so the list grows only when all are in view.
        var timer = _unitTimerList.Find(timer => !timer.IsShown);
        if (!timer.IsAlive())
            _unitTimerList.Add(timer = _unitTimer.Create(BattleUiManager.Instance.GetCanvas(BattleUiManager.CanvasType.Unit1)));
        timer.IsShown = true;
        timer.Play(position, playerType, time, callback);
    }

    public void UpdateBattle(float dt)
    {
        foreach (var timer in _unitTimerList)
        {
            if (!timer.IsShown)
                continue;

            timer.UpdateBattle(dt);
            HideEnded(timer);
        }
    }

    public void ResetBattleObject(float dt)
    {
        foreach (var timer in _unitTimerList.Where(timer => timer.IsShown))
        {
            timer.ResetBattleObject(dt);
            HideEnded(timer);
        }
    }

    public void SetActiveUi(bool value)
    {
        // Showing them again leaves out those in state None, so ended timers don't come back.
        foreach (var timer in _unitTimerList)
            timer.IsShown = value && !timer.IsEnd;
    }

    private static void HideEnded(UnitTimer timer)
    {
        if (timer.IsEnd)
            timer.IsShown = false;
    }
}
