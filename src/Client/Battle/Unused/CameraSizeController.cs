/*
 * Fits an orthographic camera's half height to the shape of the screen, at creation and at each
 * resize while it is enabled.
 */
namespace Qel.Client.App;

/// <summary>Lets an orthographic camera show 1280 units across on every screen.</summary>
public sealed class CameraSizeController : Component
{
    private const float HalfHeight = 360;

    public void SetSize()
    {
        // At twice the usual aspect it becomes 180, which keeps the width unchanged.
        if (SceneObject.Get<Camera>() is { } camera)
            camera.HalfHeight = HalfHeight / (Screen.Size.X / Screen.Size.Y / ResolveFov.UsualAspect);
    }

    protected override void OnCreated() => SetSize();

    protected override void OnEnabled() => Screen.Resized += SetSize;

    protected override void OnDisabled() => Screen.Resized -= SetSize;
}
