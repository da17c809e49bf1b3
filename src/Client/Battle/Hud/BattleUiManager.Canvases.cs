namespace Qel.Client.App;

/// <summary>Where things lie on the HUD, and how a place on the field becomes one there.</summary>
public sealed partial class BattleUiManager
{
    private static readonly string[] _atlases = ["2D/Battle/Battle01", "2D/Battle/BattleSp01"];

    /// <summary>The canvases, the lowest first; the last one lies on the field.</summary>
    public enum CanvasType
    {
        Unit1,
        Unit2,
        Player,
        Game,
        Terrain,
    }

    /// <summary>Parts of the terrain canvas, the lowest first.</summary>
    public enum TerrainLayer
    {
        /// <summary>The dotted grid.</summary>
        Layer1,

        /// <summary>Cut-ins and the flashes of towers.</summary>
        Layer2,

        /// <summary>Parts of the stage.</summary>
        Layer3,

        /// <summary>Areas that were drawn along a line.</summary>
        Layer4,

        /// <summary>Attack rings and cast circles.</summary>
        Layer5,

        /// <summary>Rectangles and circles that a draw strikes.</summary>
        Layer6,
    }

    /// <summary>Parts of the other canvases, the lowest first. Unit1 is the own team, Unit2 the other one.</summary>
    public enum CanvasLayer
    {
        /// <summary>HP gauges and names.</summary>
        Unit1Layer1,

        /// <summary>Cautions, timers and figures.</summary>
        Unit1Layer2,
        Unit2Layer1,
        Unit2Layer2,
        PlayerLayer1,

        /// <summary>Pop-ups over the field: draw breaks, minion timers, hints, hits.</summary>
        PlayerLayer2,

        /// <summary>MP gauges and the emblems of towers.</summary>
        PlayerLayer3,
        PlayerLayer4,

        /// <summary>Info text, finish banner, bets.</summary>
        GameLayer1,

        /// <summary>Stamps.</summary>
        GameLayer2,

        /// <summary>Full-screen cut-in.</summary>
        GameLayer3,

        /// <summary>Tutorial.</summary>
        GameLayer4,
    }

    public enum AtlasType
    {
        AtlasBattle01,
        AtlasBattleSp01,
    }

    /// <summary>The canvases by type.</summary>
    public required IReadOnlyList<Canvas> Canvases { get; init; }

    public required IReadOnlyList<Element> CanvasLayers { get; init; }

    public required IReadOnlyList<Element> TerrainLayers { get; init; }

    /// <summary>What the player is told on <see cref="CanvasLayer.GameLayer1"/>, except for the finish.</summary>
    public required Element Notices { get; init; }

    /// <summary>Shows the field.</summary>
    public required Camera GameCamera { get; init; }

    /// <summary>Shows the HUD.</summary>
    public required Camera UiCamera { get; init; }

    public SceneObject GetCanvas(CanvasType canvasType) => CanvasOf(canvasType).SceneObject;

    /// <summary>Where to hang things of a layer; what isn't a layer lies on the topmost canvas.</summary>
    public SceneObject GetCanvasLayer(CanvasLayer canvasLayer) => LayerOf(canvasLayer).SceneObject;

    public SceneObject GetTerrainLayer(TerrainLayer terrainLayer) =>
        ((int)terrainLayer < TerrainLayers.Count ? TerrainLayers[(int)terrainLayer] : CanvasOf(CanvasType.Terrain)).SceneObject;

    /// <summary>The canvas that the screen's safe area is measured on.</summary>
    public SceneObject GetCanvas3D() => GetCanvas(CanvasType.Game);

    public Camera GetCamera() => UiCamera;

    public static Sprite? GetSprite(AtlasType atlasType, string spriteName) =>
        Assets.Find<SpriteSheet>(_atlases[atlasType == AtlasType.AtlasBattleSp01 ? 1 : 0])?.Find(spriteName);

    /// <summary>The place on a layer that covers a place on the field.</summary>
    public Vector2 ScreenPointToLocalPointInRectangle(CanvasLayer canvasLayer, Vector3 position) =>
        PlaceOn(LayerOf(canvasLayer), position);

    public Vector2 ScreenPointToLocalPointInRectangle(CanvasType canvasType, Vector3 position) =>
        PlaceOn(CanvasOf(canvasType), position);

    /// <summary>The same in the world of the HUD.</summary>
    public Vector3 ScreenPointToWorldPointInRectangle(CanvasLayer canvasLayer, Vector3 position)
    {
        var layer = LayerOf(canvasLayer);
        return layer.Rect.ToWorld(new Vector3(PlaceOn(layer, position), 0));
    }

    private Vector2 PlaceOn(Element target, Vector3 position)
    {
        var screen = GameCamera.WorldToScreen(position);
        return target.Rect.FromScreen(new Vector2(screen.X, screen.Y), UiCamera) ?? Vector2.Zero;
    }

    private Canvas CanvasOf(CanvasType type) => Canvases[(int)(type > CanvasType.Terrain ? CanvasType.Game : type)];

    private Element LayerOf(CanvasLayer layer) =>
        (int)layer < CanvasLayers.Count ? CanvasLayers[(int)layer] : CanvasOf(CanvasType.Game);
}
