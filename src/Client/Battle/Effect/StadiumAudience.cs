namespace Qel.Client.App;

/// <summary>
/// The crowd on the stands: one figure that is drawn in one go, whatever the battle does. At the lightest quality it stays at
/// home.
/// </summary>
public sealed class StadiumAudience : Component
{
    private readonly MeshRenderer _awnings;

    /// <param name="awnings">The mesh that covers the seats while nobody is there.</param>
    public StadiumAudience(Mesh? awnings) =>
        _awnings = new MeshRenderer { Name = "Awnings", IsStill = true, Mesh = awnings, Material = new Material("Toon") };

    protected override void OnCreated() => _awnings.SceneObject.SetParent(SceneObject);

    protected override void OnEnabled()
    {
        Quality.Changed += Follow;
        Follow();
    }

    protected override void OnDisabled() => Quality.Changed -= Follow;

    private void Follow()
    {
        var isThere = Quality.Level > Quality.Lightest;
        _awnings.Enabled = !isThere;
        foreach (var figure in SceneObject.GetAllBelow<FigureRenderer>())
            figure.Enabled = isThere;
        if (SceneObject.Get<ClipPlayer>() is { } hops)
            hops.Enabled = isThere;
    }
}
