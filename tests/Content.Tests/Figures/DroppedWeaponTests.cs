using Qel.Content.Figures;

namespace Qel.Content.Tests.Figures;

public class DroppedWeaponTests
{
    [Theory]
    [InlineData("StargazerCat", true)] // a wand
    [InlineData("CrescentDeer", true)] // a bow, which stands upright in the hand
    [InlineData("DrumKangaroo", true)] // two sticks
    [InlineData("SunbeamFox", false)]
    [InlineData("CastleSnail", false)] // no hands
    [InlineData("CookieSoldier", false)] // a cane, but no star's
    public void What_a_star_holds_lies_flat_on_the_field(string figure, bool isDropped)
    {
        var name = DroppedWeapons.NameOf("Unit_" + figure);
        Assert.Equal(isDropped, name is not null);
        if (!isDropped)
            return;

        var points = Array.ConvertAll(FigureList.Find(name!)!.Build().Mesh.Vertices, vertex => vertex.Position);
        Assert.Equal(0, points.Min(point => point.Y), 0.01f);
        Assert.True(points.Max(point => point.Y) < 0.5f
            * (points.Max(point => MathF.Abs(point.Z)) + points.Max(point => MathF.Abs(point.X))));
    }
}
