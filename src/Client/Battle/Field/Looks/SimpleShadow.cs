/*
 * Draws a cheap round shadow from one mesh that all discs built here share. Create obtains a disc
 * from the pool, or from the asset manager if there is none; Show and Follow then drive it until
 * Destroy. Unless the device spec is Low, Create leaves _disc empty and those methods do nothing,
 * so callers need not check.
 */
namespace Qel.Client.App;

/// <summary>A flat disc below a unit, where the weakest devices draw no shadow.</summary>
internal sealed class SimpleShadow
{
    private const int Corners = 16;

    private static readonly Mesh _mesh = Build();

    private SceneObject? _disc;

    /// <summary>The disc, a unit in radius.</summary>
    public static SceneObject CreateTemplate()
    {
        var material = new Material("Toon/Transparent/Plain");
        material.Set(UnitMaterial.ColorShaderId, new Color(0.1f, 0.07f, 0.2f, 0.3f));
        return new MeshRenderer { Mesh = _mesh, Material = material }.SceneObject;
    }

    /// <summary>Makes the disc, hidden at first.</summary>
    public void Create(float radius)
    {
        if (!GameManager.EqualDeviceSpec(GameManager.DevSpec.Low))
            return;

        const string path = UnitTemplates.Path + UnitTemplates.Shadow;
        _disc = ObjectPoolManager.Exists ? ObjectPoolManager.Instance.RentEffect(path) : AssetManager.Instance.Instantiate(path);
        if (!_disc.IsAlive())
            return;

        _disc.Transform.LocalScale = new(radius);
        _disc.SetActive(false);
    }

    public void Show(bool isShown) => _disc.IfAlive()?.SetActive(isShown);

    public void Follow(Vector3 place)
    {
        // The height of the place is dropped: the disc stays just above zero even when the unit is
        // higher.
        if (_disc.IsAlive())
            _disc.Transform.Position = place with { Y = 0.01f };
    }

    public void Destroy()
    {
        if (!_disc.IsAlive())
            return;

        // The field is cleared afterwards, so that Show and Follow cannot touch a disc that the
        // pool may hand out again.
        if (ObjectPoolManager.Exists)
            ObjectPoolManager.Instance.ReturnEffect(_disc);
        else
            _disc.Destroy();
        _disc = null;
    }

    private static Mesh Build()
    {
        var edge = Enumerable.Range(0, Corners)
            .Select(i => MathF.SinCos(i * MathF.Tau / Corners))
            .Select(turn => new Vector3(turn.Sin, 0, turn.Cos));
        // The centre comes first, so rim point i has index i + 1.
        var corners = edge.Prepend(Vector3.Zero).Select(place => new Vertex { Position = place, NormalY = 127, R = 255, G = 255, B = 255 });
        // A fan around the centre; the remainder closes the ring, as i = 15 gives 0, 16, 1.
        var triangles = Enumerable.Range(0, Corners).SelectMany(i => new[] { 0, i + 1, (i + 1) % Corners + 1 });
        return new Mesh([.. corners], [.. triangles.Select(i => (ushort)i)]) { Name = "Simple shadow" };
    }
}
