/*
 * Builds a small lit scene: a camera, a ground square and a row of balls that differ only in their
 * shader. Each ball is a Spinner, a component that puts the mesh renderer on its own scene object
 * and turns it on every update. The camera carries picture effects chosen by the quality level at
 * the moment it is built.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Simple solid things on the ground: light, ink lines, shadows and see-through variants.</summary>
internal static class ShapesPage
{
    private static readonly string[] _shaders = ["Toon", "Toon/NoOutline", "Toon/Plain", "Toon/Transparent", "Toon/Mono"];

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Camera")
        {
            With = [new Camera { FieldOfView = 30, Background = Color.Rgb(0x8FD3F0) }, Effects()],
            Transform = { LocalPosition = new(0, 7, -14), LocalEulerAngles = new(24, 0, 0) },
        };
        yield return new MeshRenderer
        {
            Name = "Ground",
            Mesh = Shapes.Square(12),
            Material = new Material("Ground") { Name = "Ground" }.With("_Color", Color.Rgb(0x9AD893)),
        }.SceneObject;
        // Five balls stand 2.4 apart, from -4.8 to 4.8, so the row is centred on the camera. The
        // offset 4.8 is half the row's length and must change with the number of shaders.
        for (var i = 0; i < _shaders.Length; i++)
        {
            // The same half-transparent white goes to all of them, so what differs on screen comes
            // from the shader.
            var material = new Material(_shaders[i]).With("_BaseColor", Color.White with { A = 0.5f });
            yield return new Spinner
            {
                Name = _shaders[i],
                With = [new MeshRenderer { Mesh = Shapes.Ball(Color.Rgb(0xFF8A4F), 24), Material = material }],
                Transform = { LocalPosition = new(i * 2.4f - 4.8f, 1.1f, 0) },
            }.SceneObject;
        }
    }

    private static PictureEffects Effects()
    {
        // Colour grading is on at every level above the lightest, the other three effects only at
        // the highest. The level is read once, so a later change of quality does not reach this
        // camera through here.
        var effects = new PictureEffects
        {
            ColorGrading = { IsActive = Quality.Level > Quality.Lightest, Saturation = 1.2f, Contrast = 1.05f },
        };
        foreach (var effect in (PictureEffect[])[effects.Bloom, effects.Vignette, effects.DepthOfField])
            effect.IsActive = Quality.Level == Quality.Highest;
        return effects;
    }

    /// <summary>
    /// Changes the material it is given and returns that same object, so it can be chained inside
    /// an initializer; no copy is made.
    /// </summary>
    private static Material With(this Material material, string property, Color value)
    {
        material.Set(property, value);
        return material;
    }

    private sealed class Spinner : Component
    {
        /// <summary>
        /// Adds to the spinner's scene object while the initializer runs, in the order of the list.
        /// </summary>
        public IReadOnlyList<Component> With
        {
            init
            {
                foreach (var component in value)
                    SceneObject.Add(component);
            }
        }

        /// <summary>
        /// The step is per update and not scaled by elapsed time: at 60 updates a second the angle
        /// grows by 180, at 30 by 90.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalEulerAngles += new Vector3(0, 3, 0);
    }
}
