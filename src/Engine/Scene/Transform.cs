using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>
/// Place, turn and size of a scene object, relative to its parent. Space is left-handed: x right, y up, z forward;
/// angles are in degrees.
/// </summary>
public class Transform
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world;
    private bool _isWorldKnown;

    internal Transform(SceneObject sceneObject) => SceneObject = sceneObject;

    public SceneObject SceneObject { get; }

    /// <summary>Its place in the world has changed since the canvas last drew it.</summary>
    internal bool HasMoved { get; set; } = true;

    public Transform? Parent => SceneObject.Parent?.Transform;

    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set => Place(value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;

            _localRotation = value;
            Moved();
        }
    }

    public Vector3 LocalEulerAngles
    {
        get => _localRotation.ToEuler();
        set => LocalRotation = Angles.FromEuler(value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;

            _localScale = value;
            Moved();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * _localRotation : _localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 EulerAngles
    {
        get => Rotation.ToEuler();
        set => Rotation = Angles.FromEuler(value);
    }

    /// <summary>Scale in the world; exact where no parent is turned and scaled unevenly.</summary>
    public Vector3 Scale => Parent is { } parent ? parent.Scale * _localScale : _localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Takes local points to the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!_isWorldKnown)
            {
                _world = Parent is { } parent ? Local * parent.World : Local;
                _isWorldKnown = true;
            }

            return _world;
        }
    }

    private Matrix4x4 Local
    {
        get
        {
            var local = Matrix4x4.CreateFromQuaternion(_localRotation);
            local.M11 *= _localScale.X;
            local.M12 *= _localScale.X;
            local.M13 *= _localScale.X;
            local.M21 *= _localScale.Y;
            local.M22 *= _localScale.Y;
            local.M23 *= _localScale.Y;
            local.M31 *= _localScale.Z;
            local.M32 *= _localScale.Z;
            local.M33 *= _localScale.Z;
            local.Translation = _localPosition;
            return local;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns the forward axis toward a point in the world.</summary>
    public void LookAt(Vector3 target)
    {
        var way = target - Position;
        if (way.LengthSquared() > 1e-12f)
            Rotation = Angles.Look(way);
    }

    /// <summary>Sets the place relative to the parent without further ado.</summary>
    protected void Place(Vector3 localPosition)
    {
        if (_localPosition == localPosition)
            return;

        _localPosition = localPosition;
        Moved();
    }

    /// <summary>Forgets the world placement of this object and of all below it.</summary>
    internal void Moved()
    {
        // Then everything below it has forgotten its placement too.
        if (!_isWorldKnown)
            return;

        _isWorldKnown = false;
        HasMoved = true;
        foreach (var child in CollectionsMarshal.AsSpan(SceneObject.ChildList))
            child.Transform.Moved();
    }

    /// <summary>Takes over the values of another transform, which this one replaces.</summary>
    internal void CopyFrom(Transform other)
    {
        _localPosition = other._localPosition;
        _localRotation = other._localRotation;
        _localScale = other._localScale;
    }
}
