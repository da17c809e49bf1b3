using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// What a motion writes: how far an object is from its rest. Calls add up, so motions can be laid over each other,
/// and what no motion mentions stands at rest. Things below are reached by name; where they are missing, what is
/// written there is lost, so that one motion serves many figures.
/// </summary>
public sealed class Pose
{
    private readonly Rig _rig;
    private Dictionary<object, Pose>? _below;
    private Dictionary<BakedMotion, Pose[]>? _baked;
    private Stance _now = Stance.Rest;
    private Stance _mixed = Stance.Rest;
    private bool _isWritten;

    internal Pose(Rig rig, SceneObject? sceneObject, Pose? parent = null, object? key = null)
    {
        _rig = rig;
        SceneObject = sceneObject;
        Parent = parent;
        Key = key;
        rig.Poses.Add(this);
    }

    /// <summary>The object that stands so; null where there is none of that name.</summary>
    public SceneObject? SceneObject { get; }

    /// <summary>The pose that it was reached from, null at the root.</summary>
    internal Pose? Parent { get; }

    /// <summary>How it is reached from there.</summary>
    internal object? Key { get; }

    internal ref Stance Now => ref _now;

    /// <summary>The object is gone, or one of that name has come since.</summary>
    internal bool IsStale => SceneObject is { IsDestroyed: true }
        || (SceneObject is null && Parent is not null && (Parent.IsStale || Parent.Find(Key as string ?? "") is not null));

    /// <summary>The pose of something below, by its name or by its path.</summary>
    public Pose this[string name] => Below(name) ?? Add(name, Find(name));

    /// <summary>The pose of an object that the motion knows.</summary>
    public Pose this[SceneObject other] => Below(other) ?? Add(other, other);

    public Pose this[Component other] => this[other.SceneObject];

    /// <summary>A component on the object, to write its fields. They are told, and they aren't blended.</summary>
    public T? Get<T>() where T : class
    {
        _isWritten = true;
        return SceneObject?.Get<T>();
    }

    /// <summary>How far it would have to move from its rest to stand where another thing is.</summary>
    public Vector3 WayTo(Component other)
    {
        if (SceneObject is null)
            return Vector3.Zero;

        var place = other.Transform.Position;
        return (SceneObject.Parent?.Transform.ToLocal(place) ?? place) - Rest.Of(SceneObject).Place;
    }

    public void Move(float x = 0, float y = 0, float z = 0) => _now.Move += new Vector3(x, y, z);

    /// <summary>Turns by degrees around the axes.</summary>
    public void Turn(float x = 0, float y = 0, float z = 0) => _now.Turn += new Vector3(x, y, z);

    public void Scale(float by) => _now.Scale *= by;

    /// <summary>Stretches sidewards, upwards and, on solid things, in depth.</summary>
    public void Scale(float wide, float high, float? deep = null) => _now.Scale *= new Vector3(wide, high, deep ?? wide);

    /// <summary>Lets the object and all below it shine through.</summary>
    public void Fade(float alpha) => _now.Tint *= new Color(1, 1, 1, alpha);

    public void Tint(Color color) => _now.Tint *= color;

    /// <summary>Switches the object on or off.</summary>
    public void Show(bool isShown = true) => _now.IsShown = isShown;

    /// <summary>Writes one part of a component's field, which is known by its name.</summary>
    internal void Write(string field, int part, float value)
    {
        if (SceneObject is null || AnimatedFields.Find(field) is not { } found)
            return;

        foreach (var component in SceneObject.Components)
        {
            if (!found.Component.IsInstanceOfType(component))
                continue;

            var all = found.Get(component);
            all[part] = value;
            found.Set(component, all);
            _isWritten = true;
        }
    }

    /// <summary>The poses that a baked motion writes, found once.</summary>
    internal Pose[] PosesOf(BakedMotion motion)
    {
        if (_baked is null || !_baked.TryGetValue(motion, out var poses))
            (_baked ??= [])[motion] = poses = motion.FindPoses(this);
        return poses;
    }

    /// <summary>Lays what was written over the earlier motions.</summary>
    internal void Mix(float share)
    {
        _mixed = share >= 1 ? _now : Stance.Mix(_mixed, _now, share);
        _now = Stance.Rest;
    }

    internal void Apply()
    {
        if (SceneObject is null or { IsDestroyed: true })
            return;

        Rest.Of(SceneObject).Leave(_mixed);
        if (_isWritten)
            SceneObject.Tell(Callbacks.Animated, static component => component.OnAnimated());
        _isWritten = false;
    }

    /// <summary>Finds stale things anew when they are next asked for.</summary>
    internal void Forget()
    {
        _baked?.Clear();
        if (_below is null)
            return;

        foreach (var (key, pose) in _below)
        {
            if (pose.IsStale)
                _below.Remove(key);
        }
    }

    internal Pose At(object key) => key is SceneObject other ? this[other] : this[(string)key];

    private Pose? Below(object key) => _below is not null && _below.TryGetValue(key, out var pose) ? pose : null;

    private Pose Add(object key, SceneObject? sceneObject) => (_below ??= [])[key] = new Pose(_rig, sceneObject, this, key);

    private SceneObject? Find(string name) => SceneObject?.FindPath(name) ?? SceneObject?.FindBelow(name);
}
