/*
 * Owns the sixty fighters and the clocks of six towers, and drives them all from OnUpdate. Each
 * fighter first gets a fresh target and then takes its step; one that has been gone long enough
 * enters again behind the front. Afterwards the fighters are pushed apart and the towers shoot.
 * Fighters report blows through Struck, and Strike turns them into a flying star or an immediate
 * hit in Shots.
 */
using System.Numerics;
using Qel.Content;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// Two sides of thirty march along the lanes, fight, fall and come back. It stands in for a real battle, which takes
/// the simulation and a client.
/// </summary>
internal sealed class Skirmish : Component
{
    private const int Fighters = 60;

    private static readonly float[] _lanes = [-8, 0, 8];
    private static readonly string[] _troop =
    [
        "CookieSoldier", "MushroomKnight", "AcornArcher", "Sproutling", "FrogPrince", "HoneyLancer", "StargazerCat", "Nutcracker",
        "MoonRabbit", "PumpkinBomber", "WolfCub", "BabyDragon", "MossGolem", "PopgunDuck", "WindupMouse",
    ];

    private readonly List<Fighter> _fighters = [];
    /// <summary>
    /// Towers 0 to 2 belong to team 0 and 3 to 5 to team 1, each three in the order of the lanes.
    /// </summary>
    private readonly float[] _towerRests = new float[6];
    /// <summary>
    /// The fixed seed gives the same row of random numbers in each run.
    /// </summary>
    private readonly Random _random = new(11);
    private readonly Shots _shots;

    public Skirmish()
    {
        SceneObject.Name = "Skirmish";
        foreach (var name in _troop) // all at once
            Assets.Load<Model>(ModelSource.Units + FigureList.Find("Unit_" + name)!.ModelName); // the troop is part of the cast
        _shots = new Shots();
        _shots.SceneObject.SetParent(SceneObject);
        for (var i = 0; i < Fighters; i++)
        {
            // Neighbours i and i + 1 share a figure but not a team, so both sides get the same
            // troop, each figure twice.
            var figure = FigureList.Find("Unit_" + _troop[i / 2 % _troop.Length])!; // the troop is part of the cast
            // Fifteen figures divide evenly by three lanes, so i / 30 moves the second round on by
            // one: figure 0 stands in lane 0 for i = 0 and in lane 1 for i = 30.
            var fighter = new Fighter(figure, i % 2, (i / 2 + i / 30) % _lanes.Length);
            fighter.Struck += Strike;
            fighter.Fallen += fallen => _shots.Burst(fallen.Chest);
            fighter.SceneObject.SetParent(SceneObject);
            fighter.Enter(Behind(fighter, 1 + 4 * _random.NextSingle()));
            _fighters.Add(fighter);
        }
    }

    public IReadOnlyList<Fighter> All => _fighters;

    protected override void OnUpdate()
    {
        foreach (var fighter in _fighters)
        {
            // Sight of 5 is wider than any Reach, so a fighter walks up to an enemy before it can
            // strike.
            fighter.Target = FindTarget(fighter.Place, fighter.Team, 5);
            if (fighter.Step(Time.Delta, new Vector2(_lanes[fighter.Lane], Front(fighter.Lane))))
                fighter.Enter(Behind(fighter, 3 + 2 * _random.NextSingle()));
        }

        KeepApart();
        for (var i = 0; i < _towerRests.Length; i++)
            Shoot(i);
    }

    /// <summary>Where the two sides meet in a lane; it moves to and fro.</summary>
    private static float Front(int lane) => 1.4f * MathF.Sin((float)Time.Now * 0.2f + lane * 2);

    private Vector2 Behind(Fighter fighter, float distance) => new(
        _lanes[fighter.Lane] + 5 * (_random.NextSingle() - 0.5f),
        Math.Clamp(Front(fighter.Lane) + (fighter.Team == 0 ? -distance : distance), -5.5f, 5.5f));

    private Fighter? FindTarget(Vector2 place, int team, float reach)
    {
        Fighter? nearest = null;
        foreach (var other in _fighters)
        {
            var distance = Vector2.Distance(other.Place, place);
            // Reach shrinks to the best distance so far, so the last one taken is the nearest;
            // with equal distances the first stays.
            if (other.Team != team && other.IsStanding && distance < reach)
                (nearest, reach) = (other, distance);
        }

        return nearest;
    }

    private void Strike(Fighter fighter)
    {
        if (fighter.Target.IfAlive() is not { IsStanding: true } target)
            return;

        // The type is written out because the plain name Strike means the method in this class.
        if (fighter.IsShooting)
            _shots.Fly(fighter.Chest, target, fighter.Figure.Strike == Content.Figures.Strike.Throw ? 1.6f : 0.4f);
        else
            _shots.Hit(target);
    }

    private void Shoot(int tower)
    {
        _towerRests[tower] -= Time.Delta;
        var place = new Vector2(_lanes[tower % 3], tower < 3 ? -5 : 5);
        // A tower without a target keeps its clock below zero and shoots as soon as somebody comes
        // within 6.
        if (_towerRests[tower] > 0 || FindTarget(place, tower / 3, 6).IfAlive() is not { } target)
            return;

        _towerRests[tower] = 1.3f;
        _shots.Fly(new Vector3(place.X, 2.4f, place.Y), target, 0.8f);
    }

    private void KeepApart()
    {
        for (var i = 0; i < _fighters.Count; i++)
        {
            for (var k = i + 1; k < _fighters.Count; k++)
            {
                var way = _fighters[i].Place - _fighters[k].Place;
                var length = way.Length();
                // Below 0.001 the division would give no usable direction.
                if (length is > 1.1f or < 0.001f || !_fighters[i].IsStanding || !_fighters[k].IsStanding)
                    continue;

                // Half the overlap goes to each, eased over time: at 0.6 apart and 1/60 second
                // each moves about 0.033.
                var push = way / length * (1.1f - length) * MathF.Min(1, Time.Delta * 8) * 0.5f;
                _fighters[i].Place += push;
                _fighters[k].Place -= push;
            }
        }
    }
}
