namespace Qel.Client.App;

/// <summary>Shows how long placed units wait for their start.</summary>
public sealed class UnitTimerManager : SingletonBehaviour<UnitTimerManager>
{
    private readonly Template<UnitTimer> _unitTimer = new(() => new());
    private readonly List<UnitTimer> _unitTimerList = [];

    public void Play(Vector3 position, BtlLogicEnum.PlayerType playerType, float time, Action? callback = null)
    {
        var timer = _unitTimerList.Find(timer => !timer.SceneObject.IsSelfActive);
        if (!timer.IsAlive())
            _unitTimerList.Add(timer = _unitTimer.Create(BattleUiManager.Instance.GetCanvas(BattleUiManager.CanvasType.Unit1)));
        timer.SceneObject.SetActive(true);
        timer.Play(position, playerType, time, callback);
    }

    public void UpdateBattle(float dt)
    {
        foreach (var timer in _unitTimerList)
        {
            if (!timer.SceneObject.IsSelfActive)
                continue;

            timer.UpdateBattle(dt);
            HideEnded(timer);
        }
    }

    public void ResetBattleObject(float dt)
    {
        foreach (var timer in _unitTimerList.Where(timer => timer.SceneObject.IsSelfActive))
        {
            timer.ResetBattleObject(dt);
            HideEnded(timer);
        }
    }

    public void SetActiveUi(bool value)
    {
        foreach (var timer in _unitTimerList)
            timer.SceneObject.SetActive(value && !timer.IsEnd);
    }

    private static void HideEnded(UnitTimer timer)
    {
        if (timer.IsEnd)
            timer.SceneObject.SetActive(false);
    }
}
