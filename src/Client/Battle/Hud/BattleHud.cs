/*
 * Builds the scene objects of the battle's HUD: a camera, five canvases and one object that
 * carries the managers. Build creates the layers as panels first, shares them out among the
 * canvases, and gives the same panels to BattleHudParts to fill and to BattleUiManager to look up.
 * Layers and canvases are found by their enum numbers, so the order in the arrays has to follow
 * CanvasLayer, TerrainLayer and CanvasType.
 */
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>All that lies over and on the field, as the scene of the battle takes it.</summary>
public static class BattleHud
{
    /// <summary>The HUD over what a camera shows of the field.</summary>
    public static IEnumerable<SceneObject> Build(Camera gameCamera)
    {
        // Shows 720 units from top to bottom, twice HalfHeight. Only depth is cleared, so the
        // picture of the field stays beneath the HUD.
        var camera = new Camera
        {
            Name = "UI camera",
            Order = 100,
            Clear = ClearMode.Depth,
            IsOrthographic = true,
            HalfHeight = 360,
            LayerMask = Layers.Mask(BattleStage.UiLayer),
            Transform = { LocalPosition = new(0, 0, -1000) },
        };
        // One panel for each of the 12 values of CanvasLayer. The slices below follow the numbers:
        // PlayerLayer1 is 4, so the Player canvas takes 4 to 7.
        Element[] layers = [.. Enumerable.Range(0, 12).Select(layer => new Panel { Name = $"{(CanvasLayer)layer}", Stretch = 0 })];
        Element[] ground = [.. Enumerable.Range(0, 6).Select(layer => new Panel { Name = $"{(TerrainLayer)layer}", Stretch = 0 })];
        Canvas[] canvases =
        [
            Over(camera, CanvasType.Unit1, layers[..2]),
            Over(camera, CanvasType.Unit2, layers[2..4]),
            Over(camera, CanvasType.Player, layers[4..8]),
            Over(camera, CanvasType.Game, layers[8..]),
            OnField(ground),
        ];
        var parts = new BattleHudParts();
        parts.PutOn(layers, ground);
        return
        [
            camera.SceneObject,
            .. canvases.Select(canvas => canvas.SceneObject),
            new("HUD")
            {
                With =
                [
                    new BattleUiManager
                    {
                        Canvases = canvases, CanvasLayers = layers, TerrainLayers = ground, GameCamera = gameCamera, UiCamera = camera,
                        PlayerAnchors = parts.Anchors, Notices = parts.Notices,
                    },
                    .. parts.Managers,
                ],
            },
        ];
    }

    /// <summary>A canvas that is 1280 units wide, or 720 high where the screen is wider than usual.</summary>
    private static Canvas Over(Camera camera, CanvasType type, IReadOnlyList<Element> layers) => new()
    {
        Name = $"{type}",
        Mode = CanvasMode.Camera,
        Camera = camera,
        SortingOrder = (int)type,
        SceneObject = { Layer = Layers.Find(BattleStage.UiLayer) },
        With = [new OvCanvasScaler()],
        Children = layers,
    };

    /// <summary>
    /// Lies in the world itself, so unlike the others it gets no camera and no scaler.
    /// </summary>
    private static Canvas OnField(IReadOnlyList<Element> layers) => new()
    {
        Name = $"{CanvasType.Terrain}",
        Mode = CanvasMode.World,
        Width = BattleStage.TerrainWidth,
        Height = BattleStage.TerrainHeight,
        SceneObject = { Layer = Layers.Find(BattleStage.TerrainLayer) },
        Transform = { LocalPosition = new(0, 0, 100) },
        Children = layers,
    };
}
