namespace Qel.Client.App;

/// <summary>Closes the cells of a building for as long as it stands.</summary>
public sealed class AreaRectangleUnitObject : UnitObjectBase
{
    public override void StartState(BattleObjectBase owner) => Ground.Instance.AddSceneObject(owner.SceneObject);

    public override void UpdateState(BattleObjectBase owner) => Ground.Instance.MoveSceneObject(owner.SceneObject);

    public override void DestroyState(BattleObjectBase owner)
    {
        if (Ground.Exists)
            Ground.Instance.RemoveSceneObject(owner.SceneObject);
    }
}
