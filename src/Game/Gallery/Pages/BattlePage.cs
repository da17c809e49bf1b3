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
        Camera? camera = null;
        foreach (var thing in Field.Build().Concat(Field.Towers()))
        {
            camera ??= thing.Get<Camera>();
            yield return thing;
        }

        if (tour)
            camera?.SceneObject.Add(new Sway());
        var skirmish = new Skirmish();
        yield return skirmish.SceneObject;
        if (camera is not null)
            yield return new BattleHud(skirmish, camera).SceneObject;
    }

    private sealed class Sway : Component
    {
        protected override void OnUpdate() => Transform.LocalPosition =
            Transform.LocalPosition with { X = MathF.Sin((float)Time.Now) };
    }
}
