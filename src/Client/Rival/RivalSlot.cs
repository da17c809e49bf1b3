namespace Qel.Client.App;

/// <summary>Rivals and tri-arena share a page of home. The server's calendar gives it to one of them when home loads.</summary>
public static class RivalSlot
{
    /// <summary>
    /// The tri-arena has it from its announcement to its end. Whoever comes back from a battle is shown first what it has
    /// brought, even if its time is over meanwhile.
    /// </summary>
    public static bool IsForTriArena
    {
        get
        {
            var (now, isBack) = (TimeUtil.ServerTime.UtcDateTime, !DataManager.Instance.IsFreshLogin);
            if (isBack && (TriArenaManager.PlayAfterBattleCutIn || DataManager.Instance.RivalShowLastBattleResult))
                return TriArenaManager.PlayAfterBattleCutIn;

            return MasterdataManager.All<MstTriBaseRecord>().Any(arena => arena.NoticeStart <= now && now < arena.End);
        }
    }
}
