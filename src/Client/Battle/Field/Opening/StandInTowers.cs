/*
 * Builds a tower or cannon model at each place of both sides and remembers the live ones, so that
 * Destroy can take them away again. Create adds to what is already kept; Destroy empties the list.
 */
namespace Qel.Client.App;

/// <summary>Towers and cannons for the opening, until the battle's own ones are there.</summary>
internal sealed class StandInTowers
{
    private const long UsualTower = 50001;

    private readonly List<SceneObject> _models = [];

    public void Create(Opening opening)
    {
        // Both players' data must be there, or nothing is built, cannons included.
        if (opening.Player is null || opening.Enemy is null)
            return;

        foreach (var team in new[] { TeamType.TType_Home, TeamType.TType_Visitor })
        {
            var special = opening.SpTowerOf(team);
            foreach (var (i, place) in opening.Towers[(int)team].Index())
            {
                // The own tower's id is used just at its own index; other places, and sides whose
                // id is not above zero, get UsualTower.
                var id = special is { IsExistSpTower: true } tower && tower.Index == i ? tower.Id : UsualTower;
                Place(UnitCreateManager.TowerInstantiate(team, (MstTowerEnum)id), team, place);
            }

            foreach (var place in opening.Cannons[(int)team])
                Place(UnitCreateManager.CannonInstantiate(team, MstCannonEnum.CANNON), team, place);
        }
    }

    public void Destroy()
    {
        // Skips models that have been destroyed elsewhere in the meantime.
        foreach (var model in _models.Where(model => model.IsAlive()))
            model.Destroy();
        _models.Clear();
    }

    private void Place(SceneObject? model, TeamType team, Vector3 position)
    {
        if (!model.IsAlive())
            return;

        model.Transform.Position = position;
        model.Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(team));
        _models.Add(model);
    }
}
