namespace Qel.Client.App;

/// <summary>
/// Turns pages sidewards: the page slides out and comes back from the other side, where its owner has filled it anew.
/// After the last page comes the first.
/// </summary>
public sealed partial class ListScroller : QelElement
{
    private const int ChangeTimeMax = 20;
    private const float ShortestDrag = 100;
    private const float Pull = 0.4f;

    private int _moveTime;
    private int _pageChangeDirection;
    private float _anchoredPosX;
    private float _nowTouchX;

    /// <summary>Gets the page to show, from 0.</summary>
    public EventArg<int> OnChangePage { get; } = new();

    public int PageNumber { get; private set; }

    /// <summary>Off for what fits on one page.</summary>
    public bool CanSlide { get; set; } = true;

    private int MaxPageNum { get; set; }

    public void Init(int maxPageNum, Action<int>? onChangePageAction, int nowpage = 0)
    {
        OnChangePage.RemoveAllListeners();
        InitWithRule(maxPageNum, onChangePageAction, nowpage, _ => true);
    }

    /// <summary>Only pages that the rule answers for get an icon. Earlier listeners stay.</summary>
    public void InitWithRule(int maxPageNum, Action<int>? onChangePageAction, int nowpage, Func<int, bool> rule)
    {
        MaxPageNum = maxPageNum;
        if (onChangePageAction is not null)
            OnChangePage.AddListener(onChangePageAction);
        MakePageIcons(rule);
        PageNumber = nowpage;
        ShowArrows();
        ChangePageToImmidiate(nowpage + 1);
    }

    /// <summary>Goes on by so many pages, unless one is being turned.</summary>
    public void ChangePage(int num)
    {
        if (_moveTime == 0 && CanSlide)
            Turn(Wrap(PageNumber + num), num);
        RefleshPageIcon();
    }

    /// <summary>Goes to a page, counted from 1.</summary>
    public void ChangePageTo(int pagenum)
    {
        var page = Wrap(pagenum - 1);
        if (pagenum != PageNumber + 1 && _moveTime == 0)
            Turn(page, page - PageNumber);
        RefleshPageIcon();
    }

    /// <summary>Shows a page, counted from 1, without turning.</summary>
    public void ChangePageToImmidiate(int pagenum)
    {
        if (_moveTime == 0)
            PageNumber = Wrap(pagenum - 1);
        RefleshPageIcon();
        OnChangePage.Invoke(PageNumber);
    }

    public void ResetPage(int maxPageNum)
    {
        (MaxPageNum, PageNumber) = (maxPageNum, 0);
        UpdatePageIcon();
        ShowArrows();
    }

    public void SlideViewStart(PointerEvent pointer) => (_anchoredPosX, _nowTouchX) = (pointer.Position.X, pointer.Position.X);

    public void SlideViewUpdate(PointerEvent pointer) => _nowTouchX = pointer.Position.X;

    public void SlideViewEnd(PointerEvent pointer)
    {
        var way = _nowTouchX - _anchoredPosX;
        if (MathF.Abs(way) > ShortestDrag)
            ChangePage(-MathF.Sign(way));
        (_anchoredPosX, _nowTouchX) = (0, 0);
    }

    /// <summary>The motion counts frames: half of them out, half of them in.</summary>
    protected override void OnUpdate()
    {
        if (!CanSlide)
            return;

        var target = _nowTouchX - _anchoredPosX;
        var place = Sheet.Transform.LocalPosition;
        if (_moveTime != 0)
        {
            _moveTime++;
            if (_moveTime < ChangeTimeMax / 2)
            {
                target = ScrollWidth * _pageChangeDirection * 2;
            }
            else if (_moveTime == ChangeTimeMax / 2)
            {
                place.X = -place.X;
                OnChangePage.Invoke(PageNumber);
            }
            else if (_moveTime > ChangeTimeMax)
            {
                _moveTime = 0;
            }
        }

        Sheet.Transform.LocalPosition = Vector3.Lerp(place, place with { X = target }, Pull);
    }

    private void Turn(int page, int way)
    {
        Audio.Se.Play(Audio.SeConstants.se_slide);
        PageNumber = page;
        _moveTime = 1;
        _pageChangeDirection = way < 0 ? 1 : -1;
    }

    private int Wrap(int page) => MaxPageNum < 2 ? 0 : (page % MaxPageNum + MaxPageNum) % MaxPageNum;
}
