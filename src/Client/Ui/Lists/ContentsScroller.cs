namespace Qel.Client.App;

/// <summary>A place in a paged list; it shows one item after the other.</summary>
public abstract class ScrolledContentsBase : QelElement
{
    private int _id;
    private Action<int>? _onClick;

    /// <summary>Shows another item.</summary>
    public virtual void UpdateId(int id) => _id = id;

    /// <summary>Passes drags on to the list, so that they turn its page.</summary>
    public void AttachButton(Action<int> onClick, TouchEventTriggerManager? touchEvent = null)
    {
        _onClick = onClick;
        if (touchEvent.IsAlive())
            SceneObject.Add(new BypassTouchEventTriggerManager { TouchEvent = touchEvent });
    }

    /// <summary>For the button of the place.</summary>
    protected void OnClick() => _onClick?.Invoke(_id);
}

/// <summary>Dialog contents with a few places for many items, page by page.</summary>
public abstract class ContentsScroller : DialogContents
{
    private int _contentsNum;
    private Action<int>? _onClick;
    private Action<int>? _onChangePage;

    public required SceneTemplate IconTemplate { get; init; }

    /// <summary>Places of a page.</summary>
    public required int MaxIconNum { get; init; }

    public ScrolledContentsBase[] IconList { get; private set; } = [];

    public int PageNumber => Scroller.PageNumber;

    protected abstract ListScroller Scroller { get; }

    public void Init(int contentsNum, Action<int>? onClick, Action<int>? onChangePage)
    {
        _contentsNum = contentsNum;
        _onClick = onClick;
        _onChangePage = onChangePage;
        IconList = new ScrolledContentsBase[MaxIconNum];
        for (var i = 0; i < MaxIconNum; i++)
        {
            IconList[i] = IconTemplate.Create(Scroller.Sheet.SceneObject).Get<ScrolledContentsBase>()
                ?? throw new InvalidOperationException("The template of a paged list's place has no ScrolledContentsBase.");
            IconList[i].AttachButton(OnClick, Scroller.Touch);
        }

        Scroller.CanSlide = contentsNum > MaxIconNum;
        Scroller.Init((contentsNum + MaxIconNum - 1) / MaxIconNum, OnChangePage);
    }

    public void OnChangePage(int page)
    {
        for (var i = 0; i < IconList.Length; i++)
        {
            var id = i + page * MaxIconNum;
            IconList[i].IsShown = id < _contentsNum;
            if (id < _contentsNum)
                IconList[i].UpdateId(id);
        }

        _onChangePage?.Invoke(page);
    }

    /// <summary>The data of an item has changed.</summary>
    public void UpdateId(int id) => GetScrolledContents(id).UpdateId(id);

    public ScrolledContentsBase GetScrolledContents(int id) => IconList[id % MaxIconNum];

    public Transform GetContentsTf(int id) => GetScrolledContents(id).Transform;

    public virtual void OnClick(int id) => _onClick?.Invoke(id);
}
