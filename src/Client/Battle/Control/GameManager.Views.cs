namespace Qel.Client.App;

/// <summary>The views: found by the numbers of the simulation, stepped once a frame, and taken away when they end.</summary>
public sealed partial class GameManager
{
    /// <summary>Name of objects that only carry a view.</summary>
    public const string NoEffect = "no_eff";

    public List<UnitBase> UnitList { get; } = [];

    public List<TowerBase> TowerList { get; } = [];

    public List<CannonBase> CannonList { get; } = [];

    public List<BulletBase> BulletList { get; } = [];

    public List<DrawBulletBase> DBulletList { get; } = [];

    public UnitBase? GetUnitBase(int unitNo) => Find(UnitList, unitNo, static (unit, number) => unit.UnitNo == number);

    /// <summary>All units of a kind that a player has.</summary>
    public List<UnitBase> GetUnitBase(MstUnitEnum unitId, PlayerType player) =>
        UnitList.FindAll(unit => unit.UnitId == unitId && unit.Playertype == player);

    public TowerBase? GetTowerBase(int uniqueId) => Find(TowerList, uniqueId, static (tower, number) => tower.UniqueId == number);

    /// <summary>The unit, tower or cannon of a number.</summary>
    public BattleObjectBase? GetBattleObject(int number)
    {
        BattleObjectBase? found = GetUnitBase(number);
        if (!found.IsAlive())
            found = GetTowerBase(number);
        return found.IsAlive() ? found : GetCannonBase(number);
    }

    public CannonBase? GetCannonBase(int uniqueId) =>
        Find(CannonList, uniqueId, static (cannon, number) => cannon.UniqueId == number);

    public BulletBase? GetBulletBase(int bulletNo, PlayerType player) =>
        Find(BulletList, (bulletNo, player), static (bullet, key) => (bullet.BulletNo, bullet.Playertype) == key);

    /// <summary>The flying bullets of a shooter.</summary>
    public List<BulletBase> GetBulletBaseFromUnitNo(int unitNo) =>
        BulletList.FindAll(bullet => bullet.IsStanding && bullet.ShootNo == unitNo);

    public DrawBulletBase? GetDrawBulletBaseFromUnitNo(int unitNo) =>
        Find(DBulletList, unitNo, static (bullet, number) => bullet.ShooterNo == number);

    public DrawBulletBase? GetDrawBulletBaseFromRegistId(int unitNo, int registId) =>
        Find(DBulletList, (unitNo, registId), static (bullet, key) => (bullet.ShooterNo, bullet.RegistId) == key);

    public DrawBulletBase? GetDrawBulletBase(int unitNo, PlayerType player, int registId) => Find(
        DBulletList, (unitNo, player, registId), static (bullet, key) => (bullet.ShooterNo, bullet.Playertype, bullet.RegistId) == key);

    /// <summary>Towers of a team that still stand.</summary>
    public int GetTeamTowerCount(TeamType team) => TowerList.Count(tower => tower.IsStanding && tower.Teamtype == team);

    public int GetMyTeamTowerCount() => GetTeamTowerCount(MyTeam);

    public int GetEnemyTeamTowerCount() => GetTeamTowerCount(GetOpponent(MyTeam));

    /// <summary>A tower is falling.</summary>
    public bool ExistDeadTower() => TowerList.Exists(tower => !tower.IsStanding || tower.ReqDead);

    /// <summary>Before each cycle: the steps that are still open end now.</summary>
    public void CheckSceneObjectEndUpdate()
    {
        foreach (var view in AllViews())
        {
            if (view.IsStanding)
                view.EndUpdate();
        }
    }

    /// <summary>After each cycle, before the records are handed out.</summary>
    public void InitUpdateFlag()
    {
        foreach (var view in AllViews())
            view.UpdateFlag = false;
    }

    /// <summary>After the records were handed out: views that got none have lost their object.</summary>
    public void CleanUpSceneObject()
    {
        Retire(TowerList);
        Retire(UnitList);
        foreach (var bullet in BulletList.Where(bullet => !bullet.UpdateFlag && bullet.IsStanding))
            bullet.RequestDead();
        foreach (var bullet in DBulletList.Where(bullet => !bullet.UpdateFlag && bullet.IsStanding))
            bullet.RequestDead();
    }

    /// <summary>Once a frame.</summary>
    public void UpdateObject()
    {
        Update(UnitList);
        Update(TowerList);
        Update(CannonList);
        Update(BulletList);
        Update(DBulletList);
        _aimed.Update();
    }

    /// <summary>The simulation has jumped: what hangs on the views starts afresh.</summary>
    public void ResetBattleObject()
    {
        BattleUiManager.Instance.RequestResetBattleObject();
        foreach (var unit in UnitList.Where(unit => unit.IsStanding))
            unit.ResetBattleObject();
        foreach (var bullet in DBulletList.Where(bullet => bullet.IsStanding))
            bullet.ResetBattleObject();
    }

    /// <summary>A battle begins. Cannons stay.</summary>
    public void ClearList()
    {
        UnitList.Clear();
        TowerList.Clear();
        BulletList.Clear();
        DBulletList.Clear();
    }

    /// <summary>The battle is over.</summary>
    public void ExitBattle()
    {
        foreach (var view in AllViews())
            view.ExitBattle();
    }

    private static TView? Find<TView, TKey>(List<TView> views, TKey key, Func<TView, TKey, bool> isWanted) where TView : class
    {
        foreach (var view in views)
        {
            if (isWanted(view, key))
                return view;
        }

        return null;
    }

    private static void Update<T>(List<T> views) where T : ObjectBase
    {
        for (var i = views.Count - 1; i >= 0; i--)
        {
            var view = views[i];
            view.UpdateStateMachine();
            if (!view.IsEnd())
                continue;

            views.RemoveAt(i);
            LetGo(view);
        }
    }

    /// <summary>Units and shots go back to their pools.</summary>
    private static void LetGo(ObjectBase view)
    {
        var isPooled = ObjectPoolManager.Exists && view.SceneObject.Name != NoEffect;
        if (isPooled && view is UnitBase)
            ObjectPoolManager.Instance.ReturnUnit(view.SceneObject);
        else if (isPooled && view is BulletBase)
            ObjectPoolManager.Instance.ReturnBullet(view.SceneObject);
        else
            view.SceneObject.Destroy();
    }

    /// <summary>Takes those that got no record away without a death.</summary>
    private static void Retire<T>(List<T> views) where T : ObjectBase
    {
        for (var i = views.Count - 1; i >= 0; i--)
        {
            var view = views[i];
            if (view.UpdateFlag || view.IsDead())
                continue;

            views.RemoveAt(i);
            view.DestroyObject();
            view.DestroyComponent();
            view.ClearEvent();
            LetGo(view);
        }
    }

    private IEnumerable<ObjectBase> AllViews() =>
        [.. UnitList, .. TowerList, .. CannonList, .. BulletList, .. DBulletList];
}
