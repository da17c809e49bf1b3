namespace Qel.Client.App;

/// <summary>The objects of items, kept by template.</summary>
public sealed partial class FreeSizeScrollView
{
    private const double AuditInterval = 1;

    private readonly Dictionary<int, Pool> _pools = [];
    private double _auditTimer;

    /// <summary>Once for each id; all items of a template are as high as its copy.</summary>
    public void RegisterTemplateObj(int templateId, SceneTemplate template)
    {
        if (!_pools.ContainsKey(templateId))
            _pools.Add(templateId, new Pool(templateId, template, SceneObject));
    }

    private static void Release(ItemData item)
    {
        if (item.Held is { } held && held.SceneObj.IsAlive())
            item.Pool.Return(held);
        item.Held = null;
    }

    /// <summary>
    /// Runs last in a frame, as most objects that leave
    /// the view are used again at once for another item.
    /// </summary>
    private void SwitchOffIdle()
    {
        foreach (var pool in _pools.Values)
            pool.SwitchOffIdle();
    }

    /// <summary>Objects go that nobody has needed since the last time.</summary>
    private void AuditPool()
    {
        if (Time.RealNow - _auditTimer < AuditInterval)
            return;

        _auditTimer = Time.RealNow;
        foreach (var pool in _pools.Values)
            pool.Audit();
    }

    /// <summary>An object for items, and whose it is now.</summary>
    private sealed class PoolData(SceneObject sceneObj)
    {
        public long OwnerDataId { get; set; } = InvalidDataId;

        public SceneObject SceneObj => sceneObj;
    }

    private sealed class Pool
    {
        /// <summary>So many idle objects stay for the next move.</summary>
        private const int Spare = 8;

        private readonly Stack<PoolData> _idle = [];
        private readonly SceneTemplate _template;
        private readonly SceneObject _sample;
        private int _unused;

        public Pool(int id, SceneTemplate template, SceneObject owner)
        {
            (Id, _template) = (id, template);
            _sample = template.Create(owner);
            _sample.Name = $"Template{id}";
            if (_sample.Get<Element>() is { } element)
            {
                Layouts.Rebuild(element);
                Height = element.Height;
            }

            _sample.SetActive(false);
        }

        public int Id { get; }

        public float Height { get; }

        public PoolData Take(SceneObject parent, long dataId)
        {
            if (_idle.TryPop(out var item))
                _unused = Math.Min(_unused, _idle.Count);
            else
                item = new(_template.Create(parent)) { SceneObj = { Name = $"Item{dataId}" } };
            item.OwnerDataId = dataId;
            return item;
        }

        public void Return(PoolData item)
        {
            item.OwnerDataId = InvalidDataId;
            _idle.Push(item);
        }

        public void SwitchOffIdle()
        {
            foreach (var item in _idle)
                item.SceneObj.SetActive(false);
        }

        public void Audit()
        {
            for (; _unused > Spare; _unused--)
                _idle.Pop().SceneObj.Destroy();
            _unused = _idle.Count;
        }

        public void Destroy()
        {
            while (_idle.TryPop(out var item))
                item.SceneObj.Destroy();
            _sample.Destroy();
        }
    }
}
