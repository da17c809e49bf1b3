using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>
/// What stands on the field, gathered at the start of a cycle: close together for the searches, which look at everything
/// many times. Whatever happens during the cycle shows here only in the next one, so it doesn't matter who acts first.
/// </summary>
internal unsafe struct Field
{
    private const float PushUnit = 65536;

    public int UsedCount;
    public int BodyCount;

    /// <summary>Bodies from here on are towers.</summary>
    public int FirstTower;

    private int _wallCount;
    private fixed short _walls[Actor.Count];
    private fixed short _used[2 * GlobalConstants.UNITBASE_NUM_MAX];
    private fixed short _bodyOf[Actor.Count];
    private fixed int _pushes[2 * 2 * GlobalConstants.UNITBASE_NUM_MAX];
    private BodyBuffer _bodies;

    /// <summary>Unit slots in use, the dead included.</summary>
    public ReadOnlySpan<Actor> UsedUnits =>
        new(Unsafe.AsPointer(ref _used[0]), UsedCount);

    public Body* Bodies => (Body*)Unsafe.AsPointer(ref _bodies);

    public Body* EndOfBodies => Bodies + BodyCount;

    public Body* EndOfUnits => Bodies + FirstTower;

    /// <summary>Bodies of buildings and towers, which nobody walks through, by their numbers.</summary>
    public ReadOnlySpan<short> Walls => new(Unsafe.AsPointer(ref _walls[0]), _wallCount);

    /// <summary>Finds the slots in use.</summary>
    public void FindUnits(in Battle battle)
    {
        UsedCount = 0;
        for (var team = 0; team < Battle.Teams; team++)
        {
            var units = battle.Units(team);
            for (var slot = 0; slot < GlobalConstants.UNITBASE_NUM_MAX; slot++)
            {
                if (units[slot].unitNo > 0)
                    _used[UsedCount++] = Actor.Unit(team, slot).Index;
            }
        }
    }

    public void GatherBodies(in Battle battle)
    {
        (BodyCount, _wallCount) = (0, 0);
        // Free places too: a shot may still follow who was there.
        MemoryMarshal.CreateSpan(ref _bodyOf[0], Actor.Count).Fill(-1);
        foreach (var actor in UsedUnits)
        {
            (_pushes[2 * actor.Index], _pushes[2 * actor.Index + 1]) = (0, 0);
            var unit = battle.Unit(actor);
            if (unit->IsOnField())
                Add(actor, unit->currentPos, unit->param.mColiRadius, battle.TraitsOf(unit).Class, Units.StateOf(battle, unit));
        }
        FirstTower = BodyCount;
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var i = 0; i < GlobalConstants.MINIONBASE_NUM_MAX; i++)
            {
                var actor = Actor.Tower(team, Side.Lane(team, i));
                var tower = battle.Tower(actor);
                if (tower->enable)
                    Add(actor, tower->pos, tower->radius, BodyClass.Tower, BodyState.None);
            }
        }
    }

    /// <summary>The body of an actor, or null when it isn't on the field.</summary>
    public Body* BodyOf(Actor actor)
    {
        var index = actor.Exists ? _bodyOf[actor.Index] : -1;
        return index < 0 ? null : Bodies + index;
    }

    /// <summary>Pushes are added as whole numbers, so that their order doesn't matter.</summary>
    public void AddPush(Actor actor, PointData push)
    {
        _pushes[2 * actor.Index] += (int)(push.x * PushUnit);
        _pushes[2 * actor.Index + 1] += (int)(push.z * PushUnit);
    }

    public PointData PushOn(Actor actor) =>
        new() { x = _pushes[2 * actor.Index] / PushUnit, z = _pushes[2 * actor.Index + 1] / PushUnit };

    private void Add(Actor actor, PointData position, float radius, BodyClass kind, BodyState state)
    {
        _bodyOf[actor.Index] = (short)BodyCount;
        if ((kind & BodyClass.Buildings) != 0)
            _walls[_wallCount++] = (short)BodyCount;
        _bodies[BodyCount++] = new()
        {
            Position = position, Radius = radius, Actor = actor, Team = (byte)actor.Team, Class = kind, State = state,
        };
    }
}

[InlineArray(Actor.Count)]
internal struct BodyBuffer
{
    private Body _first;
}
