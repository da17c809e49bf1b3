namespace Qel.Client.App;

/// <summary>The towers in the opening. Until the battle's own ones are there, others stand in for them.</summary>
public sealed partial class FieldAnimation
{
    private const long UsualTower = 50001;

    private readonly List<SceneObject> _list = [];

    /// <summary>The real towers appear.</summary>
    public void Destruct()
    {
        // A model may already be gone by now, so the dead ones are passed over.
        foreach (var placeholder in _list.Where(placeholder => placeholder.IsAlive()))
            placeholder.Destroy();
        // With the list empty, a second call does nothing.
        _list.Clear();
    }

    /// <summary>The lane as the player sees it, from the left.</summary>
    private static int LaneOf(SpTowerData? tower, TeamType viewer) =>
        tower is not { } own ? 1 : viewer == TeamType.TType_Visitor ? 2 - own.Index : own.Index;

    private static SceneObject? Place(SceneObject? model, TeamType team, Vector3 position)
    {
        // A null or dead model is passed on as null, which Keep then drops.
        if (!model.IsAlive())
            return null;

        model.Transform.Position = position;
        model.Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(team));
        return model;
    }

    private void CreatePlaceholders(Opening opening)
    {
        // Without data for both sides nothing is built, not even cannons. A tower with id 0 is
        // different: it still gets usual towers.
        if (opening.Player is null || opening.Enemy is null)
            return;

        foreach (var team in new[] { TeamType.TType_Home, TeamType.TType_Visitor })
        {
            var special = opening.SpTowerOf(team);
            foreach (var (i, place) in opening.Towers[(int)team].Index())
            {
                // With an own tower at index 2, places 0 and 1 get UsualTower and place 2 gets the
                // tower's own id.
                var id = special is { IsExistSpTower: true } tower && tower.Index == i ? tower.Id : UsualTower;
                Keep(Place(UnitCreateManager.TowerInstantiate(team, (MstTowerEnum)id), team, place));
            }

            foreach (var place in opening.Cannons[(int)team])
                Keep(Place(UnitCreateManager.CannonInstantiate(team, MstCannonEnum.CANNON), team, place));
        }

        void Keep(SceneObject? model)
        {
            if (model.IsAlive())
                _list.Add(model);
        }
    }

    /// <summary>Balloons and rings for the own towers; the camera flies to the enemy's.</summary>
    private void ShowSpTowers(Opening opening)
    {
        var enemy = GameManager.GetOpponent(opening.Team);
        _gameStart.SetPlayerSpTowerActive(Show(opening.Player, opening.Team, isPlayer: true) is not null);
        var lane = Show(opening.Enemy, enemy, isPlayer: false);
        _gameStart.SetEnemySpTowerActive(lane is not null);
        // Leaves the camera of the enemy tower's lane unmuted; with no such tower the one at index
        // 1 flies.
        for (var i = 0; i < _enemyCameras.Length; i++)
            _playableDirector01.SetMute(_enemyCameras[i], i != (lane ?? 1));

        int? Show(SpTowerData? tower, TeamType side, bool isPlayer)
        {
            // An index past the side's places counts as no tower, which also keeps the lookup
            // below in range.
            if (tower is not { IsExistSpTower: true } own || own.Index >= opening.Towers[(int)side].Count)
                return null;

            var place = opening.Towers[(int)side][own.Index];
            var lane = LaneOf(own, opening.Team);
            var balloon = isPlayer ? _towerAppeal.GetPlayerData((TowerAppeal.Type)lane) : _towerAppeal.GetEnemyData((TowerAppeal.Type)lane);
            balloon.Init(isPlayer, own.Id);
            balloon.SetPosition(place);
            _playableDirector01.BindObject(isPlayer ? "PlayerTowerInfo" : "EnemyTowerInfo", balloon.GetAnimator());
            var ring = Ground.GetGroundPosFFromUnitPos(place) * (opening.Team == TeamType.TType_Visitor ? -1 : 1);
            if (isPlayer)
                _gameStart.SetPlayerSpTowerPos(ring);
            else
                _gameStart.SetEnemySpTowerPos(ring);
            return lane;
        }
    }
}
