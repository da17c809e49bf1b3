/*
 * Runs a unit as a small state machine whose state is the name of the clip being played. Enter
 * starts a life, then the owner sets Target and calls Step once a frame; Step either waits,
 * carries on an attack or marches. Begin is the one place where the act changes, and it restarts
 * the clock that the timings are measured on. Damage arrives through TakeHit, and blows leave
 * through Struck, so a unit never harms its target itself.
 */
using System.Numerics;
using Qel.Content;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Game;

/// <summary>One unit of the skirmish: it marches, fights, falls and comes back.</summary>
internal sealed class Fighter : Component
{
    private const float StrikesAt = 0.45f;
    private const float AttackSeconds = 0.9f;

    private readonly ClipPlayer _player;
    private readonly Material _material;
    private readonly float _speed;
    private string _act = "";
    private float _time;
    /// <summary>
    /// Seconds until the next attack may begin; it runs on below zero, which counts as rested.
    /// </summary>
    private float _rest;
    private float _flash;
    private bool _hasStruck;

    public Fighter(Figure figure, int team, int lane)
    {
        (Team, Lane, Figure) = (team, lane, figure);
        _material = Field.Paint(team);
        var model = Assets.Get<Model>(ModelSource.Units + figure.ModelName).Create(_material);
        model.Add(new Leaning());
        model.SetParent(SceneObject);
        _player = model.Get<ClipPlayer>()!; // figures have clips
        _speed = figure.Gait switch { Gait.Heavy => 0.6f, Gait.Runner or Gait.Flyer => 1.6f, _ => 1.1f };
        SceneObject.Name = figure.Name;
    }

    /// <summary>Strikes or shoots at its target.</summary>
    public event Action<Fighter>? Struck;

    public event Action<Fighter>? Fallen;

    public int Team { get; }

    public int Lane { get; }

    public Figure Figure { get; }

    /// <summary>From 0 to 1.</summary>
    public float Health { get; private set; }

    public Fighter? Target { get; set; }

    public bool IsFlying => Figure.Gait == Gait.Flyer;

    public bool IsShooting => Figure.Strike is Strike.Cast or Strike.Shoot or Strike.Throw or Strike.Fire or Strike.Blow;

    public float Reach => IsShooting ? 3.6f : 1.2f;

    /// <summary>
    /// Health is full from Enter on, so the act has to be asked as well to keep a unit that is
    /// still appearing from being chosen as a target.
    /// </summary>
    public bool IsStanding => Health > 0 && _act != "Summon";

    public Vector2 Place
    {
        // The ground plane is X and Z, so Y of this vector is depth; height is set anew on each
        // write and can't be kept here.
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Z);
        set => Transform.LocalPosition = new Vector3(value.X, IsFlying ? 0.8f : 0, value.Y);
    }

    public Vector3 Chest => Transform.LocalPosition + new Vector3(0, 0.8f, 0.2f);

    public void Enter(Vector2 place)
    {
        (Place, Health, Target) = (place, 1, null);
        Face(new Vector2(0, Team == 0 ? 1 : -1), 1);
        Begin("Summon");
    }

    public void TakeHit(float damage)
    {
        // A star may arrive after its target fell. Leaving here keeps Fallen to once a life and
        // the clock of "Dead" from being disturbed.
        if (Health <= 0)
            return;

        (Health, _flash) = (MathF.Max(0, Health - damage), 1);
        if (Health > 0)
            return;

        Begin("Dead");
        Fallen?.Invoke(this);
    }

    /// <summary>Goes on with what it does; true when it has been gone long enough to come back.</summary>
    public bool Step(float seconds, Vector2 goal)
    {
        _time += seconds;
        _rest -= seconds;
        Flash(seconds);
        switch (_act)
        {
            case "Dead":
                return _time > 1.6f;
            // Once 0.7 seconds are over the guard fails and the default case marches, which
            // replaces "Summon".
            case "Summon" when _time < 0.7f:
                return false;
            case "Attack":
                Attack();
                return false;
            default:
                March(seconds, Target.IsAlive() ? Target.Place : goal);
                return false;
        }
    }

    private void March(float seconds, Vector2 goal)
    {
        var way = goal - Place;
        Face(way, seconds * 8);
        // Normalize is reached only beyond Reach, at least 1.2, so it never divides by zero.
        if (way.Length() > Reach)
        {
            Begin("Walk_lp");
            Place += Vector2.Normalize(way) * _speed * seconds;
        }
        else
        {
            Begin(Target.IsAlive() && _rest <= 0 ? "Attack" : "Idle_lp");
        }
    }

    private void Attack()
    {
        // The clock passes StrikesAt in many frames, but the flag lets one blow out per attack.
        // With the rest of 0.4 after 0.9 seconds, blows are at least 1.3 seconds apart.
        if (!_hasStruck && _time > StrikesAt)
        {
            _hasStruck = true;
            Struck?.Invoke(this);
        }

        if (_time < AttackSeconds)
            return;

        _rest = 0.4f;
        Begin("Idle_lp");
    }

    private void Flash(float seconds)
    {
        if (_flash <= 0)
            return;

        _flash -= seconds * 5;
        // The clamp makes the last write exactly zero, or a trace of white would stay. A hit fades
        // in 0.2 seconds.
        _material.Set("_AddColor", Color.White * MathF.Max(0, _flash * 0.7f));
    }

    private void Face(Vector2 way, float share)
    {
        var turn = Angles.Look(new Vector3(way.X, 0, way.Y));
        Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, turn, MathF.Min(1, share));
    }

    private void Begin(string act)
    {
        // March asks for its act each frame; without this return the clip and clock would restart
        // each time.
        if (_act == act)
            return;

        (_act, _time, _hasStruck) = (act, 0, false);
        _player.CrossFade(act, act is "Summon" or "Attack" ? 0 : 0.12f);
    }
}
