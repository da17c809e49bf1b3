/*
 * Covers the field during the battle's internal stop. Init loads the map and turns things for the
 * visiting team; Play then starts Run for the backdrop and one box for each tower. Backdrop and
 * boxes wait for InternalStop on their own, so both leave when the battle goes on.
 */
namespace Qel.Client.App;

/// <summary>Lies on the field while the battle is stopped: the map, and how each tower stands.</summary>
public sealed partial class StopBg : QelElement
{
    /// <summary>
    /// Highest lane index, counted from 0; both box arrays need three entries.
    /// </summary>
    private const int LastLane = 2;

    public void Init(long stageMapId)
    {
        BattleUiManager.LoadMapSprite(stageMapId, sprite => _mapBg.Sprite = sprite);
        // The map is a child of this element, so its two half turns add up to 360 degrees and
        // cancel out, while the boxes keep the single half turn.
        if (GameManager.Instance.MyTeam == TeamType.TType_Visitor)
            Transform.LocalEulerAngles = _mapBg.Transform.LocalEulerAngles = new Vector3(0, 0, 180);
    }

    public void Play(bool isReconnect)
    {
        IsShown = true;
        GameManager.StartRoutine(this, Run(isReconnect), () => IsShown = false);
        for (var lane = 0; lane <= LastLane; lane++)
        {
            Play(_playerStopTowerBgs[lane], isReconnect, lane, isMine: true);
            Play(_enemyStopTowerBgs[lane], isReconnect, lane, isMine: false);
        }
    }

    /// <summary>Lanes are counted from the local player's left.</summary>
    private static void Play(StopTowerBg box, bool isReconnect, int lane, bool isMine)
    {
        var myTeam = GameManager.Instance.MyTeam;
        // The visitor sees the field from the other end: their lane 0 is lane 2 of the battle, and
        // lane 1 stays the same.
        var laneId = myTeam == TeamType.TType_Visitor ? LastLane - lane : lane;
        var tower = GameManager.Instance.TowerList.Find(tower => tower.LaneId == laneId && (tower.Teamtype == myTeam) == isMine);
        // A tower that isn't alive passes 0 of 0, which the box shows as a ruin.
        box.Play(isReconnect, tower.IsAlive() ? tower.Hp : 0, tower.IsAlive() ? tower.MaxHp : 0);
    }

    private IEnumerator Run(bool isReconnect)
    {
        if (isReconnect)
        {
            // After a reconnect the stop is already under way, so the backdrop skips its fade and
            // stands at the end of the loop clip.
            _animation.Stop();
            _animation.PlayEnd("Battle_BG_Stop_Loop01");
        }
        else
        {
            yield return GameManager.PlayAnimation(_animation, "Battle_BG_Stop_In01", internalStop: false);
            yield return GameManager.PlayAnimation(_animation, "Battle_BG_Stop_Loop01", internalStop: false);
        }

        while (BattleLogicManager.Instance.InternalStop)
            yield return null;

        yield return GameManager.PlayAnimation(_animation, "Battle_BG_Stop_Out01", internalStop: false);
    }
}
