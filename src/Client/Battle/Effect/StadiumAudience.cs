/*
 * Draws the crowd of a stadium with one instanced renderer for each group of spectators, or shows
 * a mesh over the seats when quality or device rule the crowd out. Initialize builds the groups
 * from the container, Follow switches between crowd and cover, and OnLateUpdate advances the
 * poses, which Group.Fill then writes into the instances.
 */
using static Qel.Client.App.StadiumAudienceContainer;

namespace Qel.Client.App;

/// <summary>
/// The crowd in the stands: it cheers whatever the battle does. At the lightest quality, and where a device can't draw many
/// figures at once, the seats are covered.
/// </summary>
public sealed class StadiumAudience : Component
{
    private const string Figures = "3D/Crowd/";
    private const string Shader = "Audience";

    private readonly MeshRenderer _awnings;
    private readonly List<Group> _groups = [];

    /// <summary>What each kind of spectator consists of.</summary>
    private readonly Dictionary<MeshType, BakedAnimationContainer> _bakedAnimations = [];

    /// <param name="container">Who sits where, in the space of this object.</param>
    /// <param name="awnings">The mesh that covers the seats while nobody is there.</param>
    public StadiumAudience(StadiumAudienceContainer? container, Mesh? awnings)
    {
        _awnings = new MeshRenderer { Name = "Awnings", IsStill = true, Mesh = awnings, Material = new Material("Toon") };
        _awnings.SceneObject.SetParent(SceneObject);
        Container = container;
        Initialize();
    }

    /// <summary>Another one shows after <see cref="Initialize"/>.</summary>
    public StadiumAudienceContainer? Container { private get; set; }

    private static bool IsThere => Quality.Level > Quality.Lightest && Device.DrawsInstances;

    public void Initialize()
    {
        foreach (var group in _groups)
            group.SceneObject.Destroy();
        _groups.Clear();
        foreach (var audience in Container?.Audiences ?? [])
        {
            var figure = FigureOf(audience.MeshType);
            (audience.BeginFrame, audience.EndFrame) = figure.StretchOf(audience.AnimationType.ToString());
            // Begin spreads the figures over the stretch from BeginFrame to EndFrame, so both have
            // to be set before it runs.
            audience.Begin();
            var group = new Group(audience)
            {
                Name = $"{audience.MeshType} {audience.AnimationType}",
                Mesh = figure.Meshes[0], Material = figure.Materials[0].Value,
            };
            group.SceneObject.SetParent(SceneObject);
            _groups.Add(group);
        }

        // The groups are new, so they still have to be switched on or off to match the awnings.
        Follow();
    }

    public IReadOnlyList<Clip> GetAnimationClips(MeshType type) => FigureOf(type).Clips;

    protected override void OnEnabled()
    {
        Quality.Changed += Follow;
        // Catches up with changes of quality that went unheard while this was disabled and
        // unsubscribed.
        Follow();
    }

    protected override void OnDisabled() => Quality.Changed -= Follow;

    protected override void OnLateUpdate()
    {
        // Poses stand still while the seats are covered and go on from the same place afterwards.
        if (!IsThere)
            return;

        foreach (var group in _groups)
            group.Audience.Advance(Time.Delta);
    }

    /// <summary>
    /// Loads a kind once and shares it among its groups. The cache outlives Initialize, so building
    /// the groups anew doesn't create the figures again.
    /// </summary>
    private BakedAnimationContainer FigureOf(MeshType type)
    {
        if (!_bakedAnimations.TryGetValue(type, out var figure))
            _bakedAnimations[type] = figure = new(Assets.Get<BakedModel>(Figures + type), new Material(Shader));
        return figure;
    }

    private void Follow()
    {
        _awnings.Enabled = !IsThere;
        foreach (var group in _groups)
            group.Enabled = IsThere;
    }

    private sealed class Group(Audience audience) : InstancedRenderer
    {
        private Matrix4x4 _world;

        public Audience Audience => audience;

        protected override void Fill(Instances instances, Camera camera)
        {
            // The field starts as an all-zero matrix, so the first fill counts as a move and
            // places everybody. Later, places and colours are written only after the transform has
            // changed, which relies on the instances keeping them, while the pose is written on
            // each fill.
            var hasMoved = _world != Transform.World;
            var all = instances.Fill(audience.Matrices.Length);
            _world = Transform.World;
            for (var i = 0; i < all.Length; i++)
            {
                if (hasMoved)
                {
                    all[i].PlaceAt(audience.Matrices[i] * _world);
                    all[i].Color = Color.White;
                }

                all[i].Moment.X = audience.AnimationInfos[i];
            }
        }
    }
}
