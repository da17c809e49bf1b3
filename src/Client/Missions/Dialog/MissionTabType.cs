namespace Qel.Client.App;

/// <summary>The tabs of the mission dialogs. Those of events and sheets stand in the order of their places.</summary>
public enum MissionTabType
{
    Normal,
    NicePlay,
    SP_0,
    SP_1,
    SP_2,
    SP_3,
    SP_4,
}
