namespace Qel.Client.App;

/// <summary>Shows on meshes what the cameras of the render target on the same object see, like a monitor in an arena.</summary>
public sealed class Terrain : QelBehaviour
{
    private IReadOnlyList<Renderer> _renderers = [];
    private bool _init;

    /// <summary>They wear the texture from the next frame on.</summary>
    public void SetRenderer(params IReadOnlyList<Renderer> rendererArray) => (_renderers, _init) = (rendererArray, false);

    protected override void OnUpdate()
    {
        if (_init)
            return;

        _init = true;
        if (ShadowManager.Exists)
            ShadowManager.Instance.Enabled = true;
        var picture = SceneObject.Get<RenderTarget>()?.RenderTexture;
        foreach (var renderer in _renderers)
            renderer.OwnMaterial.IfAlive()?.Set("_MainTex", picture);
    }
}
