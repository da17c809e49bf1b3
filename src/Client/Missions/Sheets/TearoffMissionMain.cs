using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Serialization;

namespace Qel.Client.App;

/// <summary>A sheet whose missions open day by day.</summary>
public sealed class TearoffMissionMain : MissionMainBase
{
    private readonly MissionList _missionList = new();

    public TearoffMissionMain() => Layout = _missionList;

    /// <summary>Gets the mission that the player claims.</summary>
    public event Action<long>? OnClickGet { add => _missionList.OnClickGet += value; remove => _missionList.OnClickGet -= value; }

    public override MissionList MissionList => _missionList;

    /// <summary>The sheet as it shows: what isn't open yet can't be claimed here.</summary>
    public TearOffData? TearOffData { get; private set; }

    public void Init(TearOffData sheet)
    {
        TearOffData = Copy(sheet);
        _missionList.Init([.. TearOffData.MissionDatas ?? []]);
    }

    /// <summary>The player's missions stay as they are.</summary>
    private static TearOffData Copy(TearOffData sheet)
    {
        var copy = Records.Unpack<TearOffData>(Records.PackPlain(sheet))!; // it was packed just now
        var open = MasterdataManager.All<MstTearoffMissionRecord>().Where(row => row.Id == sheet.TearOffId && row.Days <= sheet.Days).Select(row => row.MissionId).ToHashSet();
        foreach (var mission in copy.MissionDatas ?? [])
        {
            if (!open.Contains(mission.MissionId))
                mission.Status = (int)MissionClearStatus.Inprogress;
        }

        return copy;
    }
}
