namespace Qel.Client.App;

public sealed partial class SpecialPerformanceManager
{
    /// <summary>Celebrates the player's new level while the caller goes on.</summary>
    public void PlayerLvUpPerformance(float delaySec) => StartRoutine(PlayerLvUpPerformanceAsync(delaySec));

    /// <summary>Ends when the player has seen it and the header has the new level.</summary>
    public IEnumerator PlayerLvUpPerformanceAsync(float delaySec)
    {
        BackKey.Bans.AddReference(this);
        Connecting.Instance.SetTouchBlock(true, this);
        if (delaySec > 0)
            yield return Wait.Seconds(delaySec);
        Connecting.Instance.SetTouchBlock(false, this);
        yield return LevelUpManager.Instance.PlayScene(LevelUpManager.Type.Player);
        if (HeaderManager.Exists)
            HeaderManager.Instance.ReloadData();
        BackKey.Bans.RemoveReference(this);
    }
}
