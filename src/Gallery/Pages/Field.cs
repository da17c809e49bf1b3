using Qel.Client.App;
using Qel.Content;
using Qel.Content.Scenery;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The battle's field as pages show it: camera, ground, stadium, and figures in their team's colour.</summary>
internal static class Field
{
    private static readonly Material[] _teams = [Colored(0x388CFF), Colored(0xFF4F5E)];

    public static IEnumerable<SceneObject> Build(string map = "Map_normal01", string stadium = "Field_Clearing")
    {
        yield return CreateCamera().SceneObject;
        var ground = CreateGround(map, Assets.Get<Texture>("2D/Map/BattleMap/" + map));
        ground.IsStill = true;
        yield return ground.SceneObject;
        foreach (var thing in Surroundings(stadium))
            yield return thing;
    }

    public static Camera CreateCamera() => new()
    {
        Name = "Camera",
        FieldOfView = 9 * ResolveFov.Widening,
        Near = 50,
        Far = 200,
        Background = Color.Rgb(0x8FD3F0),
        Transform = { LocalPosition = new(0, 83.5f, -70), LocalEulerAngles = new(50, 0, 0) },
    };

    /// <summary>The picture that covers the field may change, such as one that a camera draws.</summary>
    public static MeshRenderer CreateGround(string map, Texture picture)
    {
        var material = new Material("Ground");
        material.Set("_MainTex", picture);
        return new MeshRenderer { Name = map, Mesh = Assets.Get<Mesh>("3D/Map/" + map), Material = material };
    }

    /// <summary>The stadium, and its audience except on the lightest quality.</summary>
    public static IEnumerable<SceneObject> Surroundings(string stadium = "Field_Clearing")
    {
        yield return new MeshRenderer
        {
            Name = stadium,
            IsStill = true,
            Mesh = Assets.Get<Mesh>("3D/Filed/" + stadium),
            Material = new Material("Toon"),
        }.SceneObject;
        yield return new StadiumAudience(new(Assets.Get<Throng[]>(CrowdSource.Battle)), Assets.Get<Mesh>("3D/Filed/Awnings")).SceneObject;
    }

    /// <summary>The six towers that stand on every field.</summary>
    public static IEnumerable<SceneObject> Towers()
    {
        foreach (var lane in new[] { -8, 0, 8 })
        {
            foreach (var team in new[] { 0, 1 })
            {
                yield return Place("Tower_ToyTower", team, lane, team * 10 - 5);
                yield return Place("Tower_ToyTowerTop", team, lane, team * 10 - 5, 1.82f);
            }
        }
    }

    /// <summary>A figure on the field: the own team looks away from the viewer.</summary>
    public static SceneObject Place(string model, int team, float x, float z, float height = 0)
    {
        var figure = Assets.Get<Model>(ModelSource.Units + model).Create(_teams[team]);
        figure.Add(new Leaning());
        var place = new SceneObject(model) { Transform = { LocalPosition = new(x, height, z), LocalEulerAngles = new(0, team * 180, 0) } };
        figure.SetParent(place);
        return place;
    }

    /// <summary>A material of its own in a team's colour.</summary>
    public static Material Paint(int team) => new(_teams[team]);

    private static Material Colored(uint team)
    {
        var material = new Material(Quality.Level > Quality.Lightest ? "Toon" : "Toon/Plain");
        material.Set("_TeamColor", Color.Rgb(team));
        return material;
    }
}
