namespace Qel.Client.App;

/// <summary>Shows large pictures over everything else, each on a page: help, and news that lead to more.</summary>
public sealed partial class PictureDialogManager : SingletonBehaviour<PictureDialogManager>, IStateOwner<PictureDialogManager.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.Init);
    private readonly SortedList<int, Sprite> _imageList = [];
    private readonly List<PageIconManager> _pageIcons = [];
    private LoadState<object>[] _loaders = [];
    private Element _current = new();
    private int _nowPage;
    private bool _pushOk;

    public enum State
    {
        Init,
        Wait,
        Loading,
        Opening,
        Closing,
    }

    public bool IsOpen { get; private set; }

    /// <summary>Shows something else if it is open already.</summary>
    public void Open(Element element)
    {
        BackKey.Bans.RemoveReferenceAll(this);
        BackKey.Bans.AddReference(this);
        BackKey.Enter(_canvas);
        ForgetPictures();
        _current = element;
        _root.IsShown = true;
        _stateMachine.Next(State.Loading);
    }

    public void Close(bool ok)
    {
        if (_stateMachine.Current != State.Opening)
            return;

        _pushOk = ok;
        _stateMachine.Next(State.Closing);
    }

    public void OnPushOk() => Close(ok: true);

    public void OnPushCancel() => Close(ok: false);

    /// <summary>Turns pages on or back. After the last one comes the first.</summary>
    public void ChangePage(int relativePage)
    {
        var count = _imageList.Count;
        if (count == 0)
            return;

        _nowPage = (_nowPage + relativePage + count) % count;
        ShowPage();
        if (_nowPage == count - 1)
        {
            AllowOk(true);
            Selection.Select(_ok.SceneObject);
        }
    }

    protected override void OnSingletonAwake() => _stateMachine.SearchAndRegisterRoutine(this);

    protected override void OnSingletonDestroy() => BackKey.Bans.RemoveReferenceAll(this);

    protected override void OnUpdate()
    {
        _stateMachine.Update();
        KeepKeys();
        if (TutorialManager.IsFinished() && BackKey.Push(_canvas))
            Close(ok: false);
    }

    private IEnumerator Loading()
    {
        IsOpen = true;
        ShowTexts();
        MakePageIcons();
        _loaders = [.. _current.ImagePath.Select((path, page) => SpriteManager.GetSprite(path, image => Keep(_current, page, image)))];
        _viewRoot.IsShown = true;
        _animator.Play("In", 0);
        Audio.Se.Play(Audio.SeConstants.se_info_02);
        _stateMachine.Next(State.Opening);
        yield break;
    }

    private IEnumerator Opening()
    {
        // Nobody can turn pages that haven't come.
        yield return Wait.Until(() => Array.TrueForAll(_loaders, loader => loader.IsDone || loader.IsError));
        if (_imageList.Count > 0)
            ShowPage();
        if (_imageList.Count <= 1)
            AllowOk(true);
    }

    private IEnumerator Closing()
    {
        _animator.Play("Out", 0);
        while (_animator.State != "End")
            yield return null;

        IsOpen = false;
        ForgetPictures();
        BackKey.Leave(_canvas);
        BackKey.Bans.RemoveReference(this);
        (_root.IsShown, _viewRoot.IsShown) = (false, false);
        // Either may open the next one.
        var closed = _current;
        if (_pushOk)
            closed.Callback?.Invoke();
        closed.OnClose?.Invoke();
    }

    /// <summary>Enter turns the pages, and after the last one goes on.</summary>
    private void KeepKeys()
    {
        if (_stateMachine.Current == State.Opening && BackKey.IsOnTop(_canvas) && !HoldsKeys())
            Selection.Select((_nowPage < _current.ImagePath.Count - 1 ? _nextButton : _ok).SceneObject);
    }

    private bool HoldsKeys() => Selection.Current.IsAlive() && Selection.Current.GetAbove<PictureDialogManager>() == this;

    private void Keep(Element element, int page, Sprite image)
    {
        if (this.IsAlive() && element == _current)
            _imageList[page] = image;
    }

    private void ShowPage()
    {
        _mainTexture.Reveal(_imageList.Values[_nowPage]);
        _pageIcons.ForEach(icon => icon.IsSelected(_imageList.Keys[_nowPage] + 1));
    }

    private void ForgetPictures()
    {
        Array.ForEach(_loaders, loader => loader.Cancel());
        (_loaders, _nowPage, _mainTexture.Enabled) = ([], 0, false);
        _imageList.Clear();
        _pageIcons.ForEach(icon => icon.SceneObject.Destroy());
        _pageIcons.Clear();
    }

    /// <summary>What it shows and asks.</summary>
    public sealed class Element
    {
        /// <summary>A picture for each page.</summary>
        public IReadOnlyList<string> ImagePath { get; init; } = [];

        public string Title { get; init; } = "";

        public string TitleSub { get; init; } = "";

        public string OkText { get; init; } = "";

        /// <summary>Without it there is only the one button.</summary>
        public string? CancelText { get; init; }

        /// <summary>Runs after the player has chosen to go on.</summary>
        public Action? Callback { get; init; }

        /// <summary>Runs after any choice.</summary>
        public Action? OnClose { get; init; }

        /// <summary>The player can go on only after he has seen the last page.</summary>
        public bool ForceRead { get; init; }
    }
}
