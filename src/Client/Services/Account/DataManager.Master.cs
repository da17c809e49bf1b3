using System.Diagnostics;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

public sealed partial class DataManager
{
    private static readonly TimeSpan _shareOfFrame = TimeSpan.FromMilliseconds(8);

    /// <summary>Version of all tables together, as the server last told it. A login forgets it.</summary>
    public string? MasterdataVersion { get; set; }

    /// <summary>The simulation's tables from the server, until the battle takes them.</summary>
    public byte[]? ServerLogicMaster { get; set; }

    /// <summary>Fetches the tables that have changed.</summary>
    public IEnumerator UpdateMaster()
    {
        var master = MasterdataManager.Instance;
        yield return Wait.Until(() => master.IsFinished);
        var list = Send(() => new ProtocolCmdMasterHashRequest());
        yield return list;
        MasterdataVersion = list.Reply?.MasterVersion ?? MasterdataVersion;
        if (master.CheckUpdate(list.Reply?.MasterHashList ?? []) is not { Count: > 0 } changed)
            yield break;

        var tables = Send(() => new ProtocolCmdMasterDataRequest { NameList = [.. changed] });
        yield return tables;
        yield return Install(tables.Reply?.MasterTableCollection ?? []);
        master.SaveCache();
    }

    public ServerCall<ProtocolCmdAppGetLogicMasterResponse> SendGetLogicMaster() => Send(
        () => new ProtocolCmdAppGetLogicMasterRequest(), reply => ServerLogicMaster = reply.MasterData,
        dispConnecting: false, enableTouchBlock: false);

    /// <summary>Some tables are large, so the frames go on between them.</summary>
    private static IEnumerator Install(MasterTable[] tables)
    {
        var busy = Stopwatch.StartNew();
        foreach (var table in tables)
        {
            MasterdataManager.Instance.Set(table.RecordTypeName, table.Version, table.PackedArray);
            if (busy.Elapsed < _shareOfFrame)
                continue;

            yield return null;
            busy.Restart();
        }
    }
}
