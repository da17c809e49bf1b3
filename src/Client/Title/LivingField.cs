/*
 * Builds a small 3D scene with its own camera: a meadow, drifting clouds and a bow of figures. The
 * constructor makes everything and hangs it below one scene object, so that BookTable can show,
 * hide, keep or destroy it as a whole. BookTable also chooses the camera's target. Each frame fits
 * the view to the picture's shape and moves the clouds; Greet starts a routine that sets the
 * figures hopping.
 */
namespace Qel.Client.App;

/// <summary>The meadow behind the title, with friends who greet the player.</summary>
public sealed class LivingField : Component
{
    private const string Friends = "3D/Title/";
    private const float Wide = 1280 / 720f;
    /// <summary>
    /// The tangent of half the upright angle of view: 0.35 gives about 38.6 degrees. At an aspect
    /// of 4:3 it grows to 0.467, about 50 degrees, which keeps the width of a 16:9 picture.
    /// </summary>
    private const float HalfHeight = 0.35f;
    private const float CloudWay = 150;
    private const float CloudSpeed = 0.5f;

    private static readonly Color _sky = Color.Rgb(0x7CCBF5);

    /// <summary>They stand in a bow; who flies has a height.</summary>
    private static readonly (string Model, int Team, float X, float Z, float Height, float Size)[] _places =
    [
        ("Unit_MushroomKnight", 0, 0.1f, -1.6f, 0, 1.15f), ("Unit_MoonRabbit", 0, -2.7f, -0.5f, 0, 1.1f),
        ("Unit_StargazerCat", 0, 3.1f, -0.7f, 0, 1.05f), ("Unit_CookieSoldier", 0, -5.3f, -0.2f, 0, 1),
        ("Unit_FrogPrince", 0, 5.6f, -0.3f, 0, 1.1f), ("Unit_BabyDragon", 0, -4.2f, 3.2f, 0.9f, 1.3f),
        ("Unit_PumpkinBomber", 0, 4.5f, 3, 0, 1.2f),
    ];

    private readonly SceneObject _clouds;
    private readonly ClipPlayer[] _friends;

    public LivingField()
    {
        Name = "LivingField";
        Camera = new Camera
        {
            Name = "Camera", Background = _sky, Near = 1, Far = 160,
            Transform = { LocalPosition = new(0, 3.4f, -13.2f), LocalEulerAngles = new(4.5f, 0, 0) },
        };
        _clouds = Place("3D/Title/Clouds", isStill: false);
        _clouds.Transform.LocalPosition = new(0, 0, 75);
        // ToArray matters: the figures are gone through twice below, and a lazy query would create
        // a second set.
        var friends = _places.Select(place => Stand(place.Model, place.Team, new(place.X, place.Height, place.Z), place.Size)).ToArray();
        // Figures without a player of clips are left out and just stand. The rest keep the order
        // of the places, which is the order of the greeting.
        _friends = [.. friends.Select(friend => friend.GetBelow<ClipPlayer>()).OfType<ClipPlayer>()];
        foreach (var part in new[] { Camera.SceneObject, Place("3D/Title/Meadow", isStill: true), _clouds }.Concat(friends))
            part.SetParent(SceneObject);
    }

    public Camera Camera { get; }

    /// <summary>All look up and hop, one after another from the middle.</summary>
    public void Greet() => StartRoutine(Greeting());

    protected override void OnUpdate()
    {
        // A narrow picture shows as much to both sides as a usual one.
        Camera.FieldOfView = 2 * MathF.Atan(HalfHeight * MathF.Max(1, Wide / Camera.Aspect)) * 180 / MathF.PI;
        var x = _clouds.Transform.LocalPosition.X + CloudSpeed * Time.Delta;
        // Past 75 the clouds jump back by the whole way, 75.1 to -74.9, so the bit beyond the edge
        // isn't lost. They start at 0 and first jump after some 150 seconds.
        _clouds.Transform.LocalPosition = _clouds.Transform.LocalPosition with { X = x > CloudWay / 2 ? x - CloudWay : x };
    }

    private IEnumerator Greeting()
    {
        foreach (var friend in _friends)
        {
            friend.CrossFade("Sally", 0.1f);
            // Queued behind the hop, so that each friend goes back to idling without being
            // watched.
            friend.PlayQueued("Idle_lp", 0.2f);
            // The next friend starts 0.07 seconds later, while the one before is still moving.
            yield return Wait.Seconds(0.07f);
        }
    }

    private static SceneObject Place(string mesh, bool isStill) =>
        new MeshRenderer { Name = mesh, IsStill = isStill, Mesh = Assets.Get<Mesh>(mesh), Material = new Material("Toon") }.SceneObject;

    private static SceneObject Stand(string model, int team, Vector3 place, float size)
    {
        var figure = Assets.Get<Model>(Friends + model).Create(UnitTemplates.ColorsOf(team));
        figure.Transform.LocalPosition = place;
        figure.Transform.LocalScale = new(size);
        // Half a turn makes them face the camera, which stands at negative Z. Three degrees for
        // each unit from the middle bend the bow: X = 5.6 gives 196.8.
        figure.Transform.LocalEulerAngles = new(0, 180 + place.X * 3, 0);
        return figure;
    }
}
