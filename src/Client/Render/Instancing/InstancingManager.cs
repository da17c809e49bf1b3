namespace Qel.Client.App;

/// <summary>Draws all baked figures: those that share mesh and material in one draw for each camera.</summary>
public sealed class InstancingManager : SingletonBehaviour<InstancingManager>
{
    private readonly List<Batch> _batches = [];

    /// <summary>The only ones that see baked figures; null for all that see their layer.</summary>
    public IReadOnlyList<Camera?>? Cameras
    {
        get;
        set
        {
            field = value;
            foreach (var batch in _batches)
                batch.Cameras = value;
        }
    }

    /// <summary>Number of draws for each camera.</summary>
    public int Count => _batches.Count(batch => batch.Parents.Count > 0);

    /// <summary>It comes with the first baked figure.</summary>
    public static InstancingManager Get()
    {
        if (!InstanceOrNull.IsAlive())
            Scenes.Place(new InstancingManager { SceneObject = { SurvivesSceneLoads = true } }.SceneObject);
        return Instance;
    }

    /// <summary>The scene that has named the cameras goes.</summary>
    public static void ShowToAll()
    {
        if (Exists)
            Instance.Cameras = null;
    }

    public void Add(BakedAnimation figure, BakedAnimationContainer container, int maxCount)
    {
        foreach (var (mesh, offset, subMesh, material) in PartsOf(figure, container))
        {
            var batch = _batches.Find(batch => batch.Shows(mesh, material, subMesh) && batch.HasRoom);
            if (!batch.IsAlive())
            {
                _batches.Add(batch = new Batch(maxCount, offset)
                {
                    Mesh = mesh, SubMesh = subMesh, Material = material, Cameras = Cameras,
                });
                batch.SceneObject.SetParent(SceneObject);
            }

            batch.Parents.Add(figure);
        }
    }

    public void Remove(BakedAnimation figure, BakedAnimationContainer container)
    {
        foreach (var (mesh, _, subMesh, material) in PartsOf(figure, container))
            _batches.Find(batch => batch.Shows(mesh, material, subMesh) && batch.Parents.Remove(figure));
    }

    private static IEnumerable<(Mesh Mesh, float Offset, int SubMesh, Material Material)> PartsOf(
        BakedAnimation figure, BakedAnimationContainer container) =>
        from mesh in container.Meshes.Zip(container.Offsets)
        from part in container.Materials.Where(entry => entry.Key == mesh.First.Name).Index()
        select (mesh.First, mesh.Second, part.Index, figure.ReplaceMaterial.IsAlive() ? figure.ReplaceMaterial : part.Item.Value);

    /// <summary>Figures that one draw shows. When it is full, another one takes the rest.</summary>
    private sealed class Batch(int capacity, float offset) : InstancedRenderer
    {
        public List<BakedAnimation> Parents { get; } = [];

        public bool Shows(Mesh mesh, Material material, int subMesh) => Mesh == mesh && Material == material && SubMesh == subMesh;

        private bool IsClear =>
            Material.IsAlive() && Material.Shader.StartsWith(InstancingMaterialReplaceHelper.TransparentShader, StringComparison.Ordinal);

        public bool HasRoom => Parents.Count < capacity;

        public override bool IsSeenBy(Camera? camera) => Parents.Count > 0 && base.IsSeenBy(camera);

        /// <summary>What is transparent is drawn by distance, so a batch stands in the middle of its figures.</summary>
        protected override void OnLateUpdate()
        {
            if (IsClear && Parents.Count > 0)
                Transform.Position = Parents.Aggregate(Vector3.Zero, static (sum, figure) => sum + figure.Root.Position) / Parents.Count;
        }

        protected override void Fill(Instances instances, Camera camera)
        {
            if (IsClear)
                SortFor(camera.Transform.Forward);
            var all = instances.Fill(Parents.Count);
            for (var i = 0; i < all.Length; i++)
            {
                var figure = Parents[i];
                all[i].PlaceAt(figure.Root.World);
                all[i].Moment = new(figure.Frame, offset, 0, 0);
                (all[i].Color, all[i].AddColor) = (figure.Color, figure.AddColor);
            }
        }

        /// <summary>The far ones first: they are seen through the near ones.</summary>
        private void SortFor(Vector3 way) =>
            Parents.Sort((a, b) => Vector3.Dot(b.Root.Position, way).CompareTo(Vector3.Dot(a.Root.Position, way)));
    }
}
