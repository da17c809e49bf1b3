/*
 * Three components that copy one property from another object in every update: position, scale or
 * text. The copying goes one way, so other changes to the receiving side are overwritten at the
 * next update.
 */
namespace Qel.Client.App;

/// <summary>Keeps its object where another one stands.</summary>
public sealed class SyncPosition : Component
{
    public SceneObject? Target { get; init; }

    public Vector2 Offset { get; init; }

    public bool EnableVertical { get; init; } = true;

    public bool EnableHorizontal { get; init; } = true;

    protected override void OnEnabled() => Follow();

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (!Target.IsAlive())
            return;

        // Both positions are local, so the objects only meet if their parents match. Depth is
        // taken over even with both axes off. A target at (10, 20, 5) with Offset (3, 0) and
        // EnableVertical off gives (13, own Y, 5).
        var (own, other) = (Transform.LocalPosition, Target.Transform.LocalPosition);
        Transform.LocalPosition = new Vector3(
            EnableHorizontal ? other.X + Offset.X : own.X,
            EnableVertical ? other.Y + Offset.Y : own.Y,
            other.Z);
    }
}

/// <summary>Keeps its object as large as another one.</summary>
public sealed class SyncScale : Component
{
    public required SceneObject SyncObject { get; init; }

    protected override void OnUpdate() => Transform.LocalScale = SyncObject.Transform.LocalScale;
}

/// <summary>Lets one label say what another one does.</summary>
public sealed class SyncText : Component
{
    public required TextElement Original { get; init; }

    public required TextElement Copy { get; init; }

    protected override void OnUpdate() => Copy.Text = Original.Text;
}
