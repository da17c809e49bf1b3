namespace Qel.Client.App;

/// <summary>Rivals and tri-arena share a page of home. The server's calendar gives it to one of them when home loads.</summary>
public static class RivalSlot
{
    /// <summary>The tri-arena has it from its announcement to its end.</summary>
    public static bool IsForTriArena
    {
        get
        {
            var now = TimeUtil.ServerTime.UtcDateTime;
            return MasterdataManager.All<MstTriBaseRecord>().Any(arena => arena.NoticeStart <= now && now < arena.End);
        }
    }
}
