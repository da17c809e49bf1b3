/*
 * Describes camera shakes that bullet rows refer to by id. A shake first waits WaitSec and then
 * runs for ShakeTime, so 0.2 and 0.5 end it 0.7 seconds after the trigger.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_camera_shake")]
public partial class MstCameraShakeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Delay before shaking.</summary>
    public float WaitSec { get; set; }
    /// <summary>Duration in seconds.</summary>
    public float ShakeTime { get; set; }
    /// <summary>Camera offset per frame.</summary>
    public float ShakeRadius { get; set; }
}

/// <summary>Known shake patterns.</summary>
public enum MstCameraShakeEnum
{
    /// <summary>
    /// Value 0, matching the bullet columns' none.
    /// </summary>
    INVALID,
    SUMMON_S,
    SUMMON_M,
    SUMMON_L,
    DRAW_S,
    DRAW_M,
    DRAW_L,
    ATTACK_S,
    ATTACK_M,
    ATTACK_L,
    TOWER_BREAK,
    MINION_RUSH,
}
