using Qel.Engine;

namespace Qel.Game;

/// <summary>A living battle field: sixty units, towers, shots, shadows and what lies over them.</summary>
internal static class BattlePage
{
    public static IEnumerable<SceneObject> Build() => Build(tour: false);

    /// <summary>The same while the camera moves all the time.</summary>
    public static IEnumerable<SceneObject> BuildTour() => Build(tour: true);

    private static IEnumerable<SceneObject> Build(bool tour)
    {
        var skirmish = new Skirmish();
        var camera = Field.CreateCamera();
        camera.LayerMask = ~Terrain.Mask;
        if (tour)
            camera.SceneObject.Add(new Sway());
        return
        [
            camera.SceneObject,
            .. Terrain.Build("Map_normal01"),
            .. Field.Surroundings(),
            .. Field.Towers(),
            new GroundMarks(skirmish).SceneObject,
            skirmish.SceneObject,
            new BattleHud(skirmish, camera).SceneObject,
        ];
    }

    private sealed class Sway : Component
    {
        protected override void OnUpdate() => Transform.LocalPosition =
            Transform.LocalPosition with { X = MathF.Sin((float)Time.Now) };
    }
}
