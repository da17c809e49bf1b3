using System.Globalization;

namespace Qel.Client.Gfx;

/// <summary>Raised with an index of the data and the object that is to show it.</summary>
public sealed class OnItemPositionChanged : App.EventArg<int, SceneObject>;

/// <summary>
/// A list or grid of any length with few objects: those that leave the view on one side come back on the other with
/// other data.
/// </summary>
public partial class EndlessGrid : FixedScrollView
{
    /// <summary>Lines of objects beyond those that the view shows.</summary>
    private const int SpareLines = 4;

    private readonly LinkedList<Rect> _itemList = [];
    private int _maxItemCount;
    private int _cachedItemCount;
    private int _currentItemNo;
    private float _diffPreFramePosition;
    private int? _reservedFocus;
    private Label? _empty;

    /// <summary>Fills an object with the data of an index. In a loop the index may lie outside the data.</summary>
    public OnItemPositionChanged OnUpdateItem { get; } = new();

    /// <summary>Number of items; setting it goes back to the start.</summary>
    public int MaxItemCount { get => _maxItemCount; set => SetMaxItemCount(value, moveTop: true); }

    /// <summary>Stands in the middle when a list turns out to have no items.</summary>
    public string EmptyText
    {
        init => _empty = Add(new Label(value)
        {
            Stretch = 20, Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true, IsShown = false,
        });
    }

    public override float ItemSize => IsVertical ? Pitch.Y : Pitch.X;

    private int Line => IsVertical ? MaxElementX : MaxElementY;

    private int Axis => IsVertical ? 1 : 0;

    public void SetMaxItemCount(int value, bool moveTop = false)
    {
        _maxItemCount = value;
        if (_empty.IsAlive())
            _empty.IsShown = value == 0;
        if (!HasStarted)
            return;

        FitContent();
        UpdateCache();
        if (moveTop)
            AnchoredPosition = 0;
        // In a list that shows all its items at once scrolling never moves them, so they are placed here.
        if (moveTop || _cachedItemCount >= _maxItemCount)
            PlaceFromStart();
        ForceUpdateItems();
    }

    /// <summary>Goes back to the start.</summary>
    public void ResetPosition()
    {
        AnchoredPosition = 0;
        PlaceFromStart();
        ForceUpdateItems();
    }

    /// <summary>Fills all objects anew.</summary>
    public void ForceUpdateItems()
    {
        var index = _currentItemNo;
        foreach (var item in _itemList)
            UpdateItem(index++, item);
    }

    /// <summary>Brings a line to the start of the view.</summary>
    public override void Focus(int index)
    {
        _reservedFocus = index;
        if (!HasStarted)
            return;

        base.Focus(index);
        ForceUpdateItems();
    }

    /// <summary>The objects from the first that is shown.</summary>
    public LinkedList<Rect> GetItemList() => _itemList;

    protected override void Step()
    {
        base.Step();
        if (_maxItemCount < 1 || _cachedItemCount < 1 || _cachedItemCount >= _maxItemCount)
            return;

        var (size, padding) = (ItemSize, Padding[Axis]);
        while (AnchoredPosition < _diffPreFramePosition && AnchoredPosition - _diffPreFramePosition + padding < -2 * size)
        {
            _diffPreFramePosition -= size;
            for (var i = 0; i < Line; i++)
                MoveFirstToEnd();
        }

        while (AnchoredPosition > _diffPreFramePosition && AnchoredPosition - _diffPreFramePosition + padding > -size)
        {
            _diffPreFramePosition += size;
            for (var i = 0; i < Line; i++)
                MoveLastToStart();
        }
    }

    protected override void OnStart()
    {
        if (Loop)
            Movement = ScrollMovement.Free;
        else if (IsVertical && !VerticalBar.IsAlive())
            VerticalBar = new OvScrollBar();
        MeasureItem();
        FitContent();
        UpdateCache();
        ResetPosition();
        if (_reservedFocus is { } index)
            Focus(index);
    }

    /// <summary>A layout may have made the view larger.</summary>
    protected override void OnRectChanged()
    {
        if (HasStarted)
            UpdateCache();
    }

    protected override void OnDestroyed() => OnUpdateItem.RemoveAllListeners();

    private void PlaceFromStart()
    {
        (_diffPreFramePosition, _currentItemNo) = (0, 0);
        var index = 0;
        foreach (var item in _itemList)
            PlaceItem(item, index++);
    }

    private void MoveFirstToEnd()
    {
        var node = _itemList.First!; // there are as many as the cache counts
        _itemList.RemoveFirst();
        _itemList.AddLast(node);
        Bind(_cachedItemCount + _currentItemNo, node.Value);
        _currentItemNo++;
    }

    private void MoveLastToStart()
    {
        _currentItemNo--;
        var node = _itemList.Last!; // see above
        _itemList.RemoveLast();
        _itemList.AddFirst(node);
        Bind(_currentItemNo, node.Value);
    }

    private void Bind(int index, Rect item)
    {
        PlaceItem(item, index);
        UpdateItem(index, item);
    }

    private void UpdateItem(int index, Rect item)
    {
        var isShown = Loop || (index >= 0 && index < _maxItemCount);
        item.SceneObject.SetActive(isShown);
        if (isShown)
            OnUpdateItem.Invoke(index, item.SceneObject);
    }

    private void FitContent()
    {
        var lines = (_maxItemCount + Line - 1) / Line;
        var length = ItemSize * lines + Padding[Axis] + PaddingEnd[Axis];
        if (IsVertical)
            Content.Height = length;
        else
            Content.Width = length;
    }

    /// <summary>The objects never get fewer; when more are needed, all are made anew.</summary>
    private void UpdateCache()
    {
        var wanted = Math.Min(Line * ((int)(Rect.Size[Axis] / ItemSize) + SpareLines), _maxItemCount);
        if (wanted <= _cachedItemCount)
            return;

        _cachedItemCount = wanted;
        foreach (var item in _itemList)
            item.SceneObject.DestroyNow();
        _itemList.Clear();
        (_diffPreFramePosition, _currentItemNo) = (0, 0);
        for (var i = 0; i < wanted; i++)
        {
            var item = CreateItem(i.ToString(CultureInfo.InvariantCulture));
            _itemList.AddLast(item);
            Bind(i, item);
        }
    }
}
