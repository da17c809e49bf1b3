using Qel.Engine;

namespace Qel.Client.App;

/// <summary>The objects of items, kept by template.</summary>
public sealed partial class FreeSizeScrollView
{
    private const double AuditInterval = 1;

    private readonly Dictionary<int, Pool> _pools = [];
    private double _auditTimer;
    private (int Min, int Max) _auditedRange;

    /// <summary>Once for each id; all items of a template are as high as its copy.</summary>
    public void RegisterTemplateObj(int templateId, SceneTemplate template)
    {
        if (!_pools.ContainsKey(templateId))
            _pools.Add(templateId, new Pool(templateId, template, SceneObject));
    }

    private static void Release(ItemData item)
    {
        if (item.Object.IsAlive())
            item.Pool.Return(item.Object);
        item.Object = null;
    }

    /// <summary>Idle objects go when the list has stood still for a while; in a moving one they are needed again.</summary>
    private void AuditPool()
    {
        if (Time.RealNow - _auditTimer < AuditInterval)
            return;

        _auditTimer = Time.RealNow;
        if (_auditedRange == _lastViewRange)
        {
            foreach (var pool in _pools.Values)
                pool.DestroyIdle();
        }

        _auditedRange = _lastViewRange;
    }

    private sealed class Pool
    {
        private readonly Stack<SceneObject> _idle = [];
        private readonly SceneTemplate _template;
        private readonly SceneObject _sample;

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

        public SceneObject Take(SceneObject parent, long dataId)
        {
            if (_idle.TryPop(out var idle))
                return idle;

            var item = _template.Create(parent);
            item.Name = $"Item{dataId}";
            return item;
        }

        public void Return(SceneObject item)
        {
            item.SetActive(false);
            _idle.Push(item);
        }

        public void DestroyIdle()
        {
            while (_idle.TryPop(out var item))
                item.Destroy();
        }

        public void Destroy()
        {
            DestroyIdle();
            _sample.Destroy();
        }
    }
}
