/*
 * Checks that the names of two stars on the same spot stay readable all over the field, seen from
 * either side. It first records where the towers' hit points lie on the screen, then tries a grid
 * of places with two fresh names on each. All areas are compared in screen coordinates, and
 * IsOnField casts them back onto the ground.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class StarNameTests : HudWorld
{
    /// <summary>In cells. Towards the rival the field is narrower on the screen.</summary>
    private const float Tolerance = 0.5f;

    [Theory]
    [InlineData(TeamType.TType_Home)]
    [InlineData(TeamType.TType_Visitor)]
    public void Two_names_can_be_read_wherever_their_stars_stand(TeamType side)
    {
        Enter();
        GameCamera.Instance.SetStartCameraPlayer(GAME_MODE.Normal, side);
        // The gauges' places are read once and used for the whole grid, so they must be showing
        // first. One more frame follows before they are read.
        while (!Components.All<TowerHpGauge>().Any(gauge => gauge.SceneObject.IsActive))
            HudFrame();
        HudFrame();
        Area[] hitPoints = [.. Components.All<TowerHpGauge>().Select(gauge => AreaOf(gauge.SceneObject.GetAllBelow<Label>().Single()))];
        Assert.Equal(6, hitPoints.Length);

        // The grid has 13 columns and 14 rows, which makes 182 places.
        for (var x = -12; x <= 12; x += 2)
        {
            for (var z = -6.5f; z < 7; z++)
            {
                StarName[] names = [StarNameManager.Instance.Create("Stargazer Cat"), StarNameManager.Instance.Create("Slipper Squirrel")];
                foreach (var name in names)
                {
                    name.IsShown = true;
                    // Both names follow the same point, the hardest case for keeping them apart.
                    name.Follow(new(x, 0, z));
                }

                Step();
                Area[] areas = [.. names.Select(AreaOf)];
                Assert.False(Touch(areas[0], areas[1]), $"Over each other at {x}, {z}");
                Assert.All(areas, area => Assert.DoesNotContain(hitPoints, other => Touch(area, other)));
                Assert.All(areas, area => Assert.True(IsOnField(area.Min) && IsOnField(area.Max), $"Outside at {x}, {z}"));
                // Names left over from one place would get in the way of the pair at the next.
                foreach (var name in names)
                    name.SceneObject.DestroyNow();
            }
        }
    }

    /// <summary>
    /// An overlap of up to 2 on either axis is let pass. If one area ends at x = 50, another that
    /// starts at 48 doesn't touch it, but one that starts at 47 does.
    /// </summary>
    private static bool Touch(Area one, Area other) =>
        one.X < other.Max.X - 2 && other.X < one.Max.X - 2 && one.Y < other.Max.Y - 2 && other.Y < one.Max.Y - 2;

    /// <summary>On the screen.</summary>
    private static Area AreaOf(Element element)
    {
        return Area.Between(On(element.Rect.Area.Min), On(element.Rect.Area.Max));

        Vector2 On(Vector2 corner)
        {
            var place = Hud.GetCamera().WorldToScreen(element.Rect.ToWorld(new Vector3(corner, 0)));
            return new(place.X, place.Y);
        }
    }

    private static bool IsOnField(Vector2 place)
    {
        var ray = GameCamera.Instance.Camera.ScreenToRay(place);
        // Follows the ray to height 0. From a height of 10 with a way of -0.5 per unit, the
        // quotient is -20, and subtracting it goes 20 units forwards. The ray must not be level.
        var ground = ray.Start - ray.Way * (ray.Start.Y / ray.Way.Y);
        return MathF.Abs(ground.X) < Ground.MapSizeX / 2f + Tolerance && MathF.Abs(ground.Z) < Ground.MapSizeY / 2f + Tolerance;
    }
}
