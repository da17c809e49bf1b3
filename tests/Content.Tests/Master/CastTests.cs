using Qel.Content.Master;

namespace Qel.Content.Tests.Master;

public class CastTests
{
    /// <summary>Figures, voices and pictures are found by these names, so no two may share one.</summary>
    [Fact]
    public void Names_are_unique()
    {
        var towers = Cast.Towers.Concat(Cast.Cannons).ToArray();
        string[] models = [.. Cast.Roles.Select(role => role.ModelName), .. towers.Select(tower => tower.BaseModelName)];
        string[] names = [.. Cast.Roles.Select(role => role.Name), .. towers.Select(tower => tower.Name)];

        Assert.Distinct(models);
        Assert.Distinct(names);
        Assert.Distinct(Cast.Roles.Select(role => role.Unit));
    }
}
