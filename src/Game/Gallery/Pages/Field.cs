/*
 * Supplies the objects of a battle field to pages. Build yields the camera, then the ground and
 * the stadium, each made only when the caller reaches it, and Place sets a single figure on the
 * field. Figures of a team share one material, so a change to it shows on all of them.
 */
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The battle's field as pages show it: camera, ground, stadium, and figures in their team's colour.</summary>
internal static class Field
{
    /// <summary>
    /// The index is the team, 0 for blue and 1 for red, with the same base colours as the rings of
    /// GroundMarks.
    /// </summary>
    private static readonly Material[] _teams = [Colored(0x388CFF), Colored(0xFF4F5E)];

    public static IEnumerable<SceneObject> Build(string map = "Map_Meadow", string stadium = "Field_Clearing")
    {
        // The camera looks at the origin: from a height of 83.5 at 50 degrees, the middle ray
        // meets the ground 70 units further on and about 109 units away, well between Near and
        // Far.
        yield return new Camera
        {
            Name = "Camera",
            FieldOfView = 9,
            Near = 50,
            Far = 200,
            Background = Color.Rgb(0x8FD3F0),
            Transform = { LocalPosition = new(0, 83.5f, -70), LocalEulerAngles = new(50, 0, 0) },
        }.SceneObject;

        // A map needs a picture and a mesh of the same name.
        var ground = new Material("Ground");
        ground.Set("_MainTex", Assets.Get<Texture>("2D/Map/BattleMap/" + map));
        yield return new MeshRenderer { Name = map, IsStill = true, Mesh = Assets.Get<Mesh>("3D/Map/" + map), Material = ground }.SceneObject;
        yield return new MeshRenderer
        {
            Name = stadium,
            IsStill = true,
            Mesh = Assets.Get<Mesh>("3D/Filed/" + stadium),
            Material = new Material("Toon"),
        }.SceneObject;
    }

    /// <summary>A figure on the field: the own team looks away from the viewer.</summary>
    public static SceneObject Place(string model, int team, float x, float z, float height = 0)
    {
        var figure = Assets.Get<Model>(FigureSource.Folder + model).Create(_teams[team]);
        figure.Add(new Leaning());
        // Position and direction belong to this outer object and the leaning to the figure inside,
        // so neither overwrites the other. Team 1 is turned by 180 degrees.
        var place = new SceneObject(model) { Transform = { LocalPosition = new(x, height, z), LocalEulerAngles = new(0, team * 180, 0) } };
        figure.SetParent(place);
        return place;
    }

    private static Material Colored(uint team)
    {
        var material = new Material("Toon");
        material.Set("_TeamColor", Color.Rgb(team));
        return material;
    }
}
