namespace Qel.Client.App;

/// <summary>Where the items stand, and how the view gets to them.</summary>
public sealed partial class FreeSizeScrollView
{
    /// <summary>Items that near to the view have an object.</summary>
    private const float ViewRangeMargin = 10;

    /// <summary>A view that is this near to the newest item follows new ones.</summary>
    private const float FollowRange = 60;

    private readonly ScrollMoveData _scrollMoveData = new();
    private float _itemSpace;
    private float _itemPaddingTopY;
    private float _itemPaddingBottomY;

    private float Offset
    {
        get => Content.Rect.AnchoredPosition.Y;
        set => Content.Rect.AnchoredPosition = Content.Rect.AnchoredPosition with { Y = value };
    }

    /// <summary>Space between two items; only its height matters.</summary>
    public void SetItemSpace(Vector2 space) => _itemSpace = space.Y;

    /// <summary>Space above the oldest item and below the newest.</summary>
    public void SetItemPaddingY(float top, float bottom) => (_itemPaddingTopY, _itemPaddingBottomY) = (top, bottom);

    public void MoveScrollBarBottom() => VerticalPosition = 0;

    /// <summary>Also while the view glides there.</summary>
    public bool IsScrollBarBottom() => _items.Count == 0 || (_scrollMoveData.Target ?? Offset) >= Content.Height - Height - 0.5f;

    /// <summary>Brings the upper edge of an item to that of the view.</summary>
    public void MoveScrollBar(long dataId, bool smooth, float offsetY = 0)
    {
        if (_items.Find(item => item.DataId == dataId) is not { } item)
            return;

        // It may have been added in this very frame.
        if (_forceUpdateView)
            CalcItemPosition();
        var target = item.MinY + offsetY;
        if (smooth)
            _scrollMoveData.Target = target;
        else
            (Offset, _isPlaced) = (target, true);
    }

    /// <summary>Whether an item's upper edge lies that near to the view's.</summary>
    public bool IsVisibleTopItem(long dataId, float rangeY = 0) =>
        _items.Find(item => item.DataId == dataId) is { } item && IsAtTop(item, rangeY);

    /// <summary>The item at the top of the view, or -1.</summary>
    public long GetVisibleTopItem(float rangeY = 0) =>
        _shown.Find(item => IsAtTop(item, rangeY))?.DataId ?? InvalidDataId;

    private bool IsAtTop(ItemData item, float rangeY) => MathF.Abs(item.MinY - Offset) <= rangeY;

    private void TakeIn()
    {
        CalcItemPosition();
        if (_autoScrollBottom && !(IsCalm && _isPlaced))
            MoveScrollBarBottom();
        _isPlaced = false;
    }

    /// <summary>What is in view stays there for now.</summary>
    private void TakeInCalmly()
    {
        var (seen, follows) = (_shown[0], Content.Height - Height - (_scrollMoveData.Target ?? Offset) < FollowRange);
        var before = seen.MinY;
        CalcItemPosition();
        Offset += seen.MinY - before;
        _scrollMoveData.Target += seen.MinY - before;
        if (_autoScrollBottom && follows)
            (_scrollMoveData.Target, _scrollMoveData.Rate) = (Content.Height - Height, 0);
    }

    /// <summary>The newest stands at the bottom, the others above it. A short list keeps the height of the view.</summary>
    private void CalcItemPosition()
    {
        var height = _itemPaddingTopY + _itemPaddingBottomY;
        foreach (var item in _items)
            height += item.Height + _itemSpace;

        Content.Height = MathF.Max(height, Height);
        var y = Content.Height - _itemPaddingBottomY;
        foreach (var item in _items)
        {
            item.MinY = y - item.Height;
            y = item.MinY - _itemSpace;
        }
    }

    /// <summary>In whole units, as less doesn't matter.</summary>
    private ViewRange CalcViewRange() => new((int)(Offset - ViewRangeMargin), (int)(Offset + Height + ViewRangeMargin));

    private void UpdateVisibleItem(ViewRange range)
    {
        foreach (var item in _shown)
        {
            if (!IsIn(range, item))
                Hide(item);
        }

        _shown.Clear();
        foreach (var item in _items)
        {
            if (IsIn(range, item))
                Show(item);
        }

        SwitchOffIdle();
    }

    private static bool IsIn(ViewRange range, ItemData item) => item.MinY <= range.MaxY && range.MinY <= item.MaxY;

    private void Hide(ItemData item)
    {
        if (item.Held is { SceneObj: var shown } && shown.IsAlive() && shown.IsActive)
            CallbackChangeHide?.Invoke(item.DataId);
        Release(item);
    }

    private void Show(ItemData item)
    {
        if (item.Held is not { } held || !held.SceneObj.IsAlive())
            (item.Held, item.IsSameOwner) = (held = item.Pool.Take(Content.SceneObject, item.DataId), false);

        var rect = (Rect)held.SceneObj.Transform;
        if (FillsWidth)
            (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (new(0, 0.5f), new(1, 0.5f), new(0, item.Height));
        rect.AnchoredPosition = new(0, Content.Height / 2 - item.MinY - item.Height / 2);
        held.SceneObj.SetActive(true);
        _shown.Add(item);
    }

    private void MoveSmoothly()
    {
        if (_scrollMoveData.Target is not { } target)
        {
            _scrollMoveData.Clear();
            return;
        }

        Offset += (target - Offset) * MathF.Min(_scrollMoveData.Rate, 1);
        _scrollMoveData.AddRate();
        if (_scrollMoveData.IsFinished())
            _scrollMoveData.Clear();
    }

    /// <summary>Distances from the content's upper edge, in whole units.</summary>
    private readonly record struct ViewRange(int MinY, int MaxY);

    /// <summary>A smooth move of the view.</summary>
    private sealed class ScrollMoveData
    {
        /// <summary>It takes this part more of the way in each frame.</summary>
        private const float Speed = 0.1f;

        /// <summary>Null while the view stands still.</summary>
        public float? Target { get; set; }

        public float Rate { get; set; }

        public void AddRate() => Rate += Speed;

        public bool IsFinished() => Target is null || Rate >= 1;

        public void Clear() => (Target, Rate) = (null, 0);
    }
}
