using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Tests.Figures;

public class TeamColorTests
{
    private const int WearsTeamColor = 8;

    /// <summary>Players see the enemy's units from the front and their own from behind, both from above.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Everybody_shows_the_colours_of_his_side(int facing)
    {
        var eye = Vector3.Normalize(new(0, 1.2f, facing));
        var shares = FigureList.All.Where(figure => figure is { Kind: "Unit", IsThing: false })
            .ToDictionary(figure => figure.Name, figure => TeamShare(figure.Build(0.6f).Mesh, eye));

        Assert.Empty(shares.Where(share => share.Value < 0.08f).Select(share => $"{share.Key} {share.Value:P0}"));
    }

    /// <summary>How much of the surface that is turned to the eye wears the team's colour.</summary>
    private static float TeamShare(Mesh mesh, Vector3 eye)
    {
        var (team, all) = (0f, 0f);
        foreach (var corners in mesh.Indices.Chunk(3))
        {
            var (a, b, c) = (mesh.Vertices[corners[0]], mesh.Vertices[corners[1]], mesh.Vertices[corners[2]]);
            var normal = new Vector3(a.NormalX, a.NormalY, a.NormalZ);
            var seen = Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length()
                * MathF.Max(Vector3.Dot(normal, eye) / 127, 0);
            all += seen;
            team += (a.A & WearsTeamColor) != 0 ? seen : 0;
        }

        return team / all;
    }
}
