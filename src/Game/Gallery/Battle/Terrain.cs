/*
 * Builds a camera, a canvas for it to draw, and the ground that wears the resulting picture.
 * Camera and canvas find each other through the layer alone, and camera and ground share the
 * render texture. The objects are made one by one as the caller goes through the sequence.
 */
using System.Numerics;
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// The canvas that lies on the field: a camera of its own draws it into the ground's picture. A cell has 64 units.
/// </summary>
internal static class Terrain
{
    private const float Cell = 64;
    private const int Columns = 25;
    private const int Rows = 14;
    private const string Layer = "Terrain";

    public static int Mask => Layers.Mask(Layer);

    public static IEnumerable<SceneObject> Build(string map)
    {
        var density = Quality.Level == Quality.Highest ? 1 : 0.5f;
        // The canvas measures 1600 by 896 units, which gives as many pixels at the highest quality
        // and 800 by 448 at the others. The camera's half height of 448 fits it either way, so
        // density changes only the sharpness.
        var picture = new RenderTexture((int)(Columns * Cell * density), (int)(Rows * Cell * density)) { Name = Layer };
        yield return new Camera
        {
            Name = "Terrain camera",
            Order = -20,
            IsOrthographic = true,
            HalfHeight = Rows * Cell / 2,
            Near = 0,
            LayerMask = Mask,
            Target = picture,
        }.SceneObject;

        var canvas = new Canvas
        {
            Name = Layer,
            Mode = CanvasMode.World,
            Width = Columns * Cell,
            Height = Rows * Cell,
            Children = [new Image(Assets.Get<Sprite>("2D/Map/BattleMap/" + map)) { Stretch = 0 }, MarkReach(-8), MarkReach(0), MarkReach(8)],
        };
        // The camera's mask holds this layer alone; on another one the canvas would be missing
        // from the picture.
        canvas.SceneObject.Layer = Layers.Find(Layer);
        canvas.Transform.LocalPosition = new(0, 0, 100);
        yield return canvas.SceneObject;
        yield return Field.CreateGround(map, picture).SceneObject;
    }

    /// <summary>How far the enemy's tower in a lane shoots.</summary>
    private static Turning MarkReach(float lane) => new(Art.MarkReach)
    {
        X = lane * Cell,
        Y = 5 * Cell,
        Width = 9 * Cell,
        Height = 9 * Cell,
        Color = Color.Rgb(0xFFD0D6, 0.6f),
    };

    private sealed class Turning(Sprite sprite) : Image(sprite)
    {
        /// <summary>
        /// The angle comes from the clock and isn't summed up, so all marks turn in step: 8 degrees
        /// a second, once around in 45 seconds.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalEulerAngles = new Vector3(0, 0, (float)Time.Now * 8 % 360);
    }
}
