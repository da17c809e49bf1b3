using System.Numerics;

namespace Qel.Engine;

public enum ClearMode
{
    /// <summary>Colour and depth.</summary>
    Color,

    /// <summary>Draws over what is there.</summary>
    Depth,

    /// <summary>Keeps everything.</summary>
    Nothing,
}

/// <summary>Looks along its forward axis and draws what it sees into the frame or a texture.</summary>
public sealed class Camera : Component
{
    /// <summary>Runs when this camera has drawn its picture.</summary>
    public event Action<Camera>? Rendered;

    /// <summary>Cameras draw one after another, the lowest first.</summary>
    public int Order { get; set; }

    /// <summary>One bit for each layer that the camera sees.</summary>
    public int LayerMask { get; set; } = ~0;

    public ClearMode Clear { get; set; }

    public Color Background { get; set; } = Color.Black;

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees, in units.</summary>
    public float HalfHeight { get; set; } = 5;

    /// <summary>Angle between the lowest and the highest that a perspective camera sees, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    /// <summary>Draws only the shapes of what casts shadows, for a texture that the ground receives.</summary>
    public bool DrawsSilhouettes { get; set; }

    /// <summary>Layers whose things throw a hard shadow on the ground. Others may have one from a texture.</summary>
    public int FlatShadowMask { get; set; } = ~0;

    /// <summary>Null for the frame.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>A projection of its own, in place of the one that follows from the settings.</summary>
    public Matrix4x4? OwnProjection { get; set; }

    internal StillPicture StillPicture { get; } = new();

    public Vector2 PixelSize => Target is { } target ? new Vector2(target.Width, target.Height) : Screen.Size;

    public float Aspect => PixelSize.X / PixelSize.Y;

    public Matrix4x4 Projection => OwnProjection ?? (IsOrthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(HalfHeight * 2 * Aspect, HalfHeight * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, Aspect, Near, Far));

    /// <summary>Takes places in the world to the camera's space: x right, y up, z forward.</summary>
    public Matrix4x4 WorldToCamera =>
        Matrix4x4.CreateLookToLeftHanded(Transform.Position, Transform.Forward, Transform.Up);

    public View View => new(WorldToCamera * Projection, -Transform.Forward);

    /// <summary>Draws one picture now, whether the camera is enabled or not. Without its texture there is nothing to draw into.</summary>
    public void Render()
    {
        if (Target is { IsDestroyed: true })
            return;

        if (Device.IsOpen)
            Drawing.Draw(this);
        Rendered?.Invoke(this);
    }

    /// <summary>Logical pixels from the lower left; z is the distance along the camera's way.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var (x, y, depth) = Project(point);
        return new((x + 1) / 2 * PixelSize.X, (y + 1) / 2 * PixelSize.Y, depth);
    }

    /// <summary>The same from 0 to 1 across the picture.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var (x, y, depth) = Project(point);
        return new((x + 1) / 2, (y + 1) / 2, depth);
    }

    /// <summary>The point at a place of the screen, z units away along the camera's way.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var ray = ScreenToRay(new Vector2(point.X, point.Y));
        var along = Vector3.Dot(ray.Way, Transform.Forward);
        return ray.At((point.Z - Vector3.Dot(ray.Start - Transform.Position, Transform.Forward)) / along);
    }

    public Ray ScreenToRay(Vector2 point)
    {
        Matrix4x4.Invert(View.ToScreen, out var back);
        var place = point / PixelSize * 2 - Vector2.One;
        var (near, far) = (Unproject(0), Unproject(1));
        return new Ray(near, Vector3.Normalize(far - near));

        Vector3 Unproject(float depth)
        {
            var world = Vector4.Transform(new Vector4(place, depth, 1), back);
            return new Vector3(world.X, world.Y, world.Z) / world.W;
        }
    }

    protected internal override void OnDestroyed() => StillPicture.Return();

    private (float X, float Y, float Depth) Project(Vector3 point)
    {
        var place = Vector4.Transform(point, View.ToScreen);
        return (place.X / place.W, place.Y / place.W, Vector3.Dot(point - Transform.Position, Transform.Forward));
    }
}

/// <summary>A half line.</summary>
public readonly record struct Ray(Vector3 Start, Vector3 Way)
{
    public Vector3 At(float distance) => Start + Way * distance;
}
