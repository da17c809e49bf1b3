namespace Qel.Client.App;

/// <summary>Gives the simulation its master data. It reads them where they lie, so they stay until the next ones come.</summary>
public static class LogicMaster
{
    private static byte[]? _lastGiven;

    /// <summary>Takes them from the client's own tables.</summary>
    public static void SetMasterNative(this DataManager data) => data.SetMasterNative(BattleMaster.CreateLogicMaster());

    /// <summary>
    /// Takes those of a server, but only whole ones:
    /// the simulation trusts the sizes that stand in them.
    /// </summary>
    public static bool TrySetMasterNative(this DataManager data, byte[]? blob)
    {
        if (blob is null || !MasterPlugin.IsWhole(blob))
            return false;

        data.SetMasterNative(blob);
        return true;
    }

    public static unsafe void SetMasterNative(this DataManager _, ReadOnlySpan<byte> blob)
    {
        var master = GC.AllocateUninitializedArray<byte>(blob.Length, pinned: true);
        blob.CopyTo(master);
        fixed (byte* address = master)
            NativePlugin.SetMaster(BattleLogicManager.Instance.WorkPtr, (nint)address);
        _lastGiven = master;
    }
}
