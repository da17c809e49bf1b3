namespace Qel.Client.App;

public sealed partial class DataManager
{
    private byte[]? _logicMaster;

    /// <summary>
    /// Gives the simulation its master data, from the client's own tables. The simulation reads them where they lie, so
    /// they stay until the next ones come.
    /// </summary>
    public void SetMasterNative() => SetMasterNative(BattleMaster.CreateLogicMaster());

    public unsafe void SetMasterNative(ReadOnlySpan<byte> blob)
    {
        var master = GC.AllocateUninitializedArray<byte>(blob.Length, pinned: true);
        blob.CopyTo(master);
        fixed (byte* address = master)
            NativePlugin.SetMaster(BattleLogicManager.Instance.WorkPtr, (nint)address);
        _logicMaster = master;
    }
}
