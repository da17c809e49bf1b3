using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Watches that every unit, tower and draw of a battle comes and goes once, and that placements are carried out.</summary>
/// <param name="isOnline">Late orders of a server may save who had gone.</param>
internal sealed class BattleWatch(bool isOnline)
{
    /// <summary>In so many seconds without a pause nobody can have placed cards.</summary>
    private const float LongestOrders = 10;

    private readonly HashSet<(int Number, int Draw)> _present = [];
    private readonly HashSet<(int Number, int Draw)> _gone = [];
    private double _settled = Time.Now;

    /// <summary>Once a frame.</summary>
    public void Watch()
    {
        WatchViews();
        WatchPlacements();
    }

    private void WatchViews()
    {
        var game = GameManager.Instance;
        var now = game.UnitList.Select(unit => (unit.UnitNo, 0)).Concat(game.TowerList.Select(tower => (tower.UniqueId, 0)))
            .Concat(game.DBulletList.Select(draw => (draw.ShooterNo, draw.RegistId))).ToList();
        if (now.Distinct().Count() < now.Count || (!isOnline && now.Exists(_gone.Contains)))
            Log.Error("A unit, tower or draw has come twice.");
        _gone.UnionWith(_present.Except(now));
        _present.Clear();
        _present.UnionWith(now);
    }

    /// <summary>An order takes a third of a second.</summary>
    private void WatchPlacements()
    {
        var isLate = Time.Now > _settled + LongestOrders;
        if (isLate)
            Log.Error("A placement is never carried out.");
        // In lessons the battle stands still while the player places something.
        if (isLate || BattleLogicManager.Instance.Pause || PlayerManager.Instance.GetUseMp(GameManager.Instance.MyPlayerType) == 0)
            _settled = Time.Now;
    }
}
