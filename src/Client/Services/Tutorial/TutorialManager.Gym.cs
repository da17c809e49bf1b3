namespace Qel.Client.App;

/// <summary>The lessons that follow the first steps, in their order.</summary>
public sealed partial class TutorialManager
{
    /// <summary>The next or present battle is a lesson.</summary>
    public static bool IsGym { get; set; }

    /// <summary>-1 before the first one.</summary>
    public static long LastClearedGymId { get; private set; } = -1;

    public static int LastClearedGymOrder { get; private set; }

    private static IEnumerable<MstGymRecord> ClearedGyms =>
        (DataManager.Instance.User?.Gyms ?? []).Select(gym => MasterdataManager.Get<MstGymRecord>(gym.GymId)).OfType<MstGymRecord>();

    /// <summary>The table also holds a row that is no lesson, so the last one's place is its length less one.</summary>
    public static bool IsFinishedAllGym()
    {
        if (MasterdataManager.Get<MstGymRecord>().Records is not { } gyms)
            return false;

        return ClearedGyms.Select(gym => gym.OrderId).Append(LastClearedGymOrder).Max() >= gyms.Length - 1;
    }

    public static void UpdateClearedGymData()
    {
        var last = ClearedGyms.MaxBy(gym => gym.OrderId);
        (LastClearedGymId, LastClearedGymOrder) = last is { OrderId: > 0 } ? (last.Id, last.OrderId) : (-1, 0);
    }

    /// <summary>The result of a lesson has been told.</summary>
    public static void ClearParam()
    {
        IsGym = false;
        BattleTutorialIndex = default;
        BattleTutorialResult = default;
        UpdateClearedGymData();
    }

    /// <summary>The next lesson, or -1 after the last one.</summary>
    public static long GetCurrentGymId() => GetGymIdFromOrderNo(LastClearedGymOrder + 1);

    public static long GetGymIdFromOrderNo(int orderNo)
    {
        var gyms = MasterdataManager.All<MstGymRecord>();
        return orderNo < gyms.Count ? gyms.FirstOrDefault(gym => gym.OrderId == orderNo)?.Id ?? -1 : -1;
    }
}
