namespace Qel.Client.App;

/// <summary>
/// A list whose items have different heights, such as a chat: the newest stands at the bottom. Only items in view have
/// an object.
/// </summary>
public sealed partial class FreeSizeScrollView : ScrollView
{
    public const long InvalidDataId = -1;
    public const int DefaultMaxItemNum = 20;

    /// <summary>The newest first.</summary>
    private readonly List<ItemData> _items = [];

    private readonly List<ItemData> _shown = [];
    private int _maxItemNum = DefaultMaxItemNum;
    private bool _autoCreateDataId = true;
    private long _lastDataId = InvalidDataId;
    private bool _autoScrollBottom;
    private bool _forceUpdateView;
    private bool _isPlaced;
    private ViewRange _lastViewRange;

    public FreeSizeScrollView() => ListFrame.Prepare(this);

    /// <summary>Items are as wide as the view, for lists of rows.</summary>
    public bool FillsWidth { get; init; }

    /// <summary>New items push the others up gently, and whoever reads older ones is left where he is.</summary>
    public bool IsCalm { get; init; }

    /// <summary>
    /// Called every frame for each item in view: its id, its template, its object, and whether the object showed this
    /// item already in the frame before.
    /// </summary>
    public Action<long, int, SceneObject, bool>? CallbackDisplay { get; set; }

    /// <summary>An item has left the view.</summary>
    public Action<long>? CallbackChangeHide { get; set; }

    /// <summary>The oldest item had to make room.</summary>
    public Action<long>? CallbackPopItem { get; set; }

    /// <summary>Whether an answer of <see cref="AddItem(int)"/> is an entry.</summary>
    public static bool IsValidDataId(long id) => id >= 0;

    /// <summary>Starts afresh. Ids are given by the view or by the caller.</summary>
    public void Initialize(bool autoCreateDataId)
    {
        Terminate();
        _autoCreateDataId = autoCreateDataId;
    }

    /// <summary>Takes effect on an empty list.</summary>
    public void SetMaxItemNum(int num)
    {
        if (num > 0 && _items.Count == 0)
            _maxItemNum = num;
    }

    /// <summary>Whether the view jumps to the newest item after every change.</summary>
    public void SetAutoScrollBottom(bool onOff) => _autoScrollBottom = onOff;

    /// <summary>Adds an item with an id of the caller's. Answers whether it could.</summary>
    public bool AddItem(long dataId, int templateId) => !_autoCreateDataId && Add(dataId, templateId);

    /// <summary>Adds an item and answers its id, or -1.</summary>
    public long AddItem(int templateId) => AddTallItem(templateId, more: 0);

    /// <summary>The same for one that is so much higher than its template.</summary>
    public long AddTallItem(int templateId, float more)
    {
        if (!_autoCreateDataId)
            return InvalidDataId;

        _lastDataId = _lastDataId == long.MaxValue ? 0 : _lastDataId + 1;
        return Add(_lastDataId, templateId, more) ? _lastDataId : InvalidDataId;
    }

    public void ClearItemAll()
    {
        foreach (var item in _items)
            Release(item);
        _items.Clear();
        _shown.Clear();
        SwitchOffIdle();
        (_forceUpdateView, _isPlaced) = (true, false);
        _scrollMoveData.Clear();
    }

    /// <summary>Forgets everything; templates must be registered again.</summary>
    public void Terminate()
    {
        ClearItemAll();
        foreach (var pool in _pools.Values)
            pool.Destroy();
        _pools.Clear();
        _maxItemNum = DefaultMaxItemNum;
        _itemSpace = 0;
        _itemPaddingTopY = 0;
        _itemPaddingBottomY = 0;
        _autoScrollBottom = false;
        (_forceUpdateView, _lastViewRange) = (false, default);
        CallbackDisplay = null;
        CallbackChangeHide = null;
        CallbackPopItem = null;
        (_autoCreateDataId, _lastDataId) = (true, InvalidDataId);
    }

    protected override void OnDestroyed() => Terminate();

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        var range = CalcViewRange();
        if (_forceUpdateView || range != _lastViewRange)
            UpdateView(range);
        MoveSmoothly();
        AuditPool();
        // A callback may change the list.
        for (var i = 0; i < _shown.Count; i++)
        {
            var item = _shown[i];
            CallbackDisplay?.Invoke(item.DataId, item.Pool.Id, item.Held!.SceneObj, item.IsSameOwner); // items in view have one
            item.IsSameOwner = true;
        }
    }

    private void UpdateView(ViewRange range)
    {
        if (_forceUpdateView)
        {
            if (IsCalm && _shown.Count > 0)
                TakeInCalmly();
            else
                TakeIn();
            range = CalcViewRange();
        }

        _lastViewRange = range;
        UpdateVisibleItem(range);
        _forceUpdateView = false;
    }

    private bool Add(long dataId, int templateId, float more = 0)
    {
        if (dataId < 0 || !_pools.TryGetValue(templateId, out var pool))
            return false;

        _items.Insert(0, new ItemData(dataId, pool, pool.Height + more));
        if (_items.Count > _maxItemNum)
            PopOldest();
        _forceUpdateView = true;
        if (!IsCalm)
            _scrollMoveData.Clear();
        return true;
    }

    private void PopOldest()
    {
        var oldest = _items[^1];
        CallbackPopItem?.Invoke(oldest.DataId);
        Release(oldest);
        _items.Remove(oldest);
        _shown.Remove(oldest);
    }

    private sealed class ItemData(long dataId, Pool pool, float height)
    {
        public long DataId => dataId;

        public Pool Pool => pool;

        public float Height => height;

        /// <summary>Only while the item is in view.</summary>
        public PoolData? Held { get; set; }

        public bool IsSameOwner { get; set; }

        /// <summary>Distance of its upper edge from the content's.</summary>
        public float MinY { get; set; }

        public float MaxY => MinY + height;
    }
}
