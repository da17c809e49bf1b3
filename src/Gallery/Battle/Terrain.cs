/*
 * Draws the map and the turning reach marks into a render texture, which then becomes the picture
 * of the ground. Build yields the camera, the canvas and the ground, which share the terrain layer
 * and that texture. Being an iterator, it makes each object only when the caller asks for the next
 * one. The battle camera has to leave out Mask, or it would see the canvas itself.
 */
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The canvas that lies on the field: a camera of its own draws it into the ground's picture.</summary>
internal static class Terrain
{
    public static int Mask => Layers.Mask(BattleStage.TerrainLayer);

    public static IEnumerable<SceneObject> Build(string map)
    {
        // Only the texture shrinks below the highest quality; canvas and camera keep their
        // measures, so the layout stays the same at half the pixels.
        var density = Quality.Level == Quality.Highest ? 1 : 0.5f;
        var (width, height) = (BattleStage.TerrainWidth * density, BattleStage.TerrainHeight * density);
        var picture = new RenderTexture((int)width, (int)height) { Name = BattleStage.TerrainLayer };
        yield return new Camera
        {
            Name = "Terrain camera",
            Order = -20,
            IsOrthographic = true,
            HalfHeight = BattleStage.TerrainHeight / 2,
            Near = 0,
            LayerMask = Mask,
            Target = picture,
        }.SceneObject;

        var canvas = new Canvas
        {
            Name = BattleStage.TerrainLayer,
            Mode = CanvasMode.World,
            Width = BattleStage.TerrainWidth,
            Height = BattleStage.TerrainHeight,
            Children =
            [
                new Image(Assets.Get<Sprite>("2D/Map/BattleMap/" + map)) { Stretch = 0 },
                MarkReach(-8), MarkReach(0), MarkReach(8),
            ],
        };
        canvas.SceneObject.Layer = Layers.Find(BattleStage.TerrainLayer);
        // Moved away from the camera, whose view starts at Near = 0.
        canvas.Transform.LocalPosition = new(0, 0, 100);
        yield return canvas.SceneObject;
        yield return Field.CreateGround(map, picture).SceneObject;
    }

    /// <summary>How far the enemy's tower in a lane shoots.</summary>
    private static Turning MarkReach(float lane) => new(Art.MarkReach)
    {
        X = lane * Ground.GridSizeX,
        Y = 5 * Ground.GridSizeY,
        Width = 9 * Ground.GridSizeX,
        Height = 9 * Ground.GridSizeY,
        Color = Color.Rgb(0xFFD0D6, 0.6f),
    };

    private sealed class Turning(Sprite sprite) : Image(sprite)
    {
        /// <summary>
        /// One turn takes 45 seconds; the remainder keeps the angle below 360.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalEulerAngles = new Vector3(0, 0, (float)Time.Now * 8 % 360);
    }
}
