namespace Qel.Client.App;

/// <summary>Explains at home what has just become faster: the first chest that the boost of new players has opened.</summary>
public static class HomeDramaManager
{
    /// <summary>The number when home last looked; -1 until it has looked.</summary>
    private static long _nowBoostCount = -1;

    public static IEnumerator CheckPlayCardPackDrama()
    {
        if (!IsFirstCardpack())
            yield break;

        yield return DramaManager.Instance.Play("CardpackTimeSaving").WaitForFinished();
        yield return null;
    }

    private static bool IsFirstCardpack()
    {
        if (UserDataSingleton.Instance.userData.SavingTime is not { } saving)
            return false;

        var former = _nowBoostCount;
        _nowBoostCount = saving.Count;
        return MasterdataManager.Get<MstCardpackSavingTimeRecord>(saving.Id) is { DefaultFlag: 1 } boost
            && former == boost.MaxCount && saving.Count == former - 1 && saving.DeleteFlag != 1;
    }
}
