using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A small stage off the screen, on which the book of a card pack opens before a camera of its own.</summary>
public sealed class CardPackStudio : QelBehaviour
{
    private const string BookPath = "3D/TreasureBook/";
    private const int Side = 512;

    private static readonly int _layer = Layers.Find("CardPackStudio");

    private readonly Panel _modelRoot = new() { Stretch = 0 };
    private readonly RenderTarget _renderTarget = new() { AutoCreate = false };

    public CardPackStudio()
    {
        Transform.LocalPosition = new(0, -3000, 0);
        var camera = new Camera { IsOrthographic = true, Background = Color.Clear, LayerMask = 1 << _layer };
        var canvas = new Canvas { Mode = CanvasMode.Camera, Camera = camera, Children = [_modelRoot] };
        SceneObject.Add(_renderTarget);
        camera.SceneObject.SetParent(SceneObject);
        canvas.SceneObject.SetParent(SceneObject);
        SceneObject.SetLayerRecursively(_layer);
        _renderTarget.ForceCreate([camera], Side, Side);
    }

    public RenderTarget GetRenderTarget() => _renderTarget;

    /// <summary>A book that doesn't exist leaves the stage empty.</summary>
    public void InstantiateModel(string url) => AssetManager.Instance.Load<SceneTemplate>(BookPath + url, state =>
    {
        if (state.Result is not { } template || !_modelRoot.IsAlive())
            return;

        var model = template.Create(_modelRoot.SceneObject);
        model.Get<TreasureBook>()?.Init(EnumCardPackState.Opening);
        model.SetLayerRecursively(_layer);
    });
}
