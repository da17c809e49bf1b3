namespace Qel.Client.App;

/// <summary>Makes the hints over the own towers, or silent stand-ins where the player wants none.</summary>
public sealed class BeginnerManager : SingletonBehaviour<BeginnerManager>
{
    private readonly Template<BeginnerHelpTower> _helpTower = new(() => new());
    private readonly Template<BeginnerApproachEnemy> _approachEnemy = new(() => new());
    private readonly List<BeginnerHelpTowerBase> _helpTowerList = [];
    private readonly List<BeginnerApproachEnemyBase> _approachEnemyList = [];

    /// <summary>Calls for help when a tower is hurt.</summary>
    public BeginnerHelpTowerBase CreateBeginnerHelpTower() =>
        Add(_helpTowerList, GameSetting.EnableBattleGuide ? _helpTower.Create(Layer) : Scenes.Place(new BeginnerHelpTowerBase()));

    /// <summary>Tells that an enemy comes near; it has to be attached to a tower.</summary>
    public BeginnerApproachEnemyBase CreateBeginnerApproachEnemy() =>
        Add(
            _approachEnemyList,
            GameSetting.EnableBattleGuide ? _approachEnemy.Create(Layer) : Scenes.Place(new BeginnerApproachEnemyBase()));

    public void SetActiveUi(bool value)
    {
        foreach (var guide in _helpTowerList.Concat<Component>(_approachEnemyList).Where(guide => guide.IsAlive()))
            guide.SceneObject.SetActive(value);
    }

    public void ResetBattleObject(float dt)
    {
        foreach (var guide in _helpTowerList.Where(guide => guide.IsAlive()))
            guide.ResetBattleObject(dt);
        foreach (var guide in _approachEnemyList.Where(guide => guide.IsAlive()))
            guide.ResetBattleObject(dt);
    }

    private static SceneObject Layer => BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.PlayerLayer2);

    private static T Add<T>(List<T> list, T guide) where T : Component
    {
        list.RemoveAll(other => !other.IsAlive());
        list.Add(guide);
        return guide;
    }
}
