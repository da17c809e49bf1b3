namespace Qel.Client.App;

/// <summary>The tab with the nice plays of all cards. Rewards aren't claimed here but card by card.</summary>
public sealed class NicePlayMissionMain : MissionMainBase
{
    private readonly NicePlayMissionList _missionList = new();

    public NicePlayMissionMain() => Layout = _missionList;

    public override MissionList? MissionList => null;

    /// <param name="receiveCallback">Called when rewards may have been claimed.</param>
    public void Init(Action? receiveCallback = null) => _missionList.Init(receiveCallback);
}
