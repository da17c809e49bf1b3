using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>A mission: what to do, how far the player is, and what it brings.</summary>
public class MissionItemNormal : QelElement
{
    private MissionData _missionData = new();

    /// <summary>Gets the mission that the player claims.</summary>
    public event Action<long>? OnClaim;

    public long MissionId => _missionData.MissionId;

    protected MissionClearStatus Status => (MissionClearStatus)_missionData.Status;

    public virtual void Init(MissionData data) => _missionData = data;

    protected void OnClickGet() => OnClaim?.Invoke(MissionId);

    public void PlayIn()
    {
    }
}
