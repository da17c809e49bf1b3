namespace Qel.Client.App;

/// <summary>As much to draw as in a battle: on the title's meadow friends run around in two rings.</summary>
public static class GraphicSpecScene
{
    private const string Soldier = "Unit_CookieSoldier";

    private static readonly string[] _runners = [Soldier, "Unit_MoonRabbit", "Unit_MushroomKnight", "Unit_StargazerCat", "Unit_FrogPrince"];

    public static IEnumerable<SceneObject> Build() =>
    [
        new Ring(team: 0, count: 16, radius: 6.6f, middle: 1.6f, speed: 38).SceneObject,
        new Ring(team: 1, count: 10, radius: 4, middle: 12, speed: -60).SceneObject,
    ];

    /// <summary>Runners one behind the other.</summary>
    private sealed class Ring : Component
    {
        /// <summary>Degrees in a second.</summary>
        private readonly float _speed;

        public Ring(int team, int count, float radius, float middle, float speed)
        {
            _speed = speed;
            Transform.LocalPosition = new(0, 0, middle);
            for (var i = 0; i < count; i++)
                Place(_runners[i % _runners.Length], team, i * 360f / count, radius);
        }

        protected override void OnUpdate() => Transform.LocalEulerAngles += new Vector3(0, _speed * Time.Delta, 0);

        /// <summary>As in battles: stars for themselves, soldiers drawn together.</summary>
        private static SceneObject Create(string model) => model == Soldier && Device.DrawsInstances
            ? UnitTemplates.Build(Assets.Get<BakedModel>(UnitTemplates.InstancingPath + model))
            : UnitTemplates.Build(Assets.Get<Model>(UnitTemplates.Path + model));

        private void Place(string model, int team, float angle, float radius)
        {
            var figure = Create(model);
            figure.Get<UnitMaterial>()!.ChangeMaterial(team); // all runners have looks and clips
            figure.Get<UnitAnimation>()!.SetAnimation(UnitAnimation.AnimationType.Rush);
            figure.GetBelow<Leaning>(withInactive: true)!.Degrees = 0; // the camera stands as low as they do
            figure.Transform.LocalPosition = new(0, 0, radius);
            figure.Transform.LocalEulerAngles = new(0, _speed > 0 ? 90 : -90, 0);
            new SceneObject(model) { Transform = { LocalEulerAngles = new(0, angle, 0) }, Children = [figure] }.SetParent(SceneObject);
        }
    }
}
