/*
 * Shows a unit from the world inside a canvas element, with buttons that switch its clips. The
 * figure and a camera of its own stand in a studio apart from the element, and the camera's view
 * fills the left panel. The studio is not a child of the element, so OnCreated places it and
 * OnDestroyed removes it.
 */
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A figure from the world on a canvas. Its clips blend into one another, or wait for each other's end.</summary>
internal sealed class Portrait : Element
{
    private const string Model = "Unit_MoonRabbit";
    /// <summary>
    /// Moves the studio aside along X, in addition to the layer that the camera is limited to.
    /// </summary>
    private const float FarAway = 500;

    private readonly SceneObject _studio = new("Studio");

    public Portrait()
    {
        (Width, Height) = (480, 250);
        var layer = Layers.Find("Studio");
        var figure = Assets.Get<Model>(ModelSource.Units + Model).Create(Field.Paint(0));
        var clips = figure.Get<ClipPlayer>()!; // all units have one
        // The wrapper plays the same clips on the same figure, so the unit's own player is
        // switched off to keep the two from posing it at once.
        clips.Enabled = false;
        var player = figure.Add(new PlayableWrapperObject { Clips = clips.Clips, PlayAutomatically = true });
        figure.SetParent(_studio);
        var camera = new Camera
        {
            IsOrthographic = true, HalfHeight = 1.3f, Background = Color.Clear, LayerMask = 1 << layer, Order = -5,
            Transform = { LocalPosition = new(0, 2.05f, 4), LocalEulerAngles = new(14, 180, 0) },
        };
        camera.SceneObject.SetParent(_studio);
        _studio.Transform.LocalPosition = new Vector3(FarAway, 0, 0);
        // Comes after the figure and the camera have joined the studio, as only what is below it
        // by now gets the layer.
        _studio.SetLayerRecursively(layer);

        Children =
        [
            new Panel
            {
                Anchor = Anchor.MiddleLeft, Width = 230, Height = 230,
                With = [new Image(Art.Hollow), new RenderCanvas { Cameras = [camera], Samples = 4 }],
            },
            new Column
            {
                Anchor = Anchor.MiddleRight, Width = 230, Gap = 8, Align = Align.Stretch,
                Children =
                [
                    .. clips.Clips.Where(clip => clip.Length > 0).Take(3).Select(clip =>
                        new OvButton(clip.Name, ButtonLook.Sky, () => player.CrossFade(clip.Name, 0.3f)) { Height = 52 }),
                    new OvButton(Sample.Of("つぎに", "Next"), ButtonLook.Milk, () => player.CrossFadeQueued(clips.Clips[0].Name))
                    {
                        Height = 52,
                    },
                ],
            },
        ];
    }

    protected override void OnCreated() => Scenes.Place(_studio);

    protected override void OnDestroyed() => _studio.Destroy();
}
