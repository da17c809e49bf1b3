using System.Numerics;

namespace Qel.Client.App;

/// <summary>Shows how long placed units wait for their start.</summary>
public sealed class UnitTimerManager : SingletonBehaviour<UnitTimerManager>
{
    public void Play(Vector3 position, BtlLogicEnum.PlayerType player, float seconds) { }
}
