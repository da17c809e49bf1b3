namespace Qel.Client.App;

/// <summary>The window of all the game's dialogs. It makes a <see cref="Dialog.Element"/> visible.</summary>
public sealed partial class OvDialog : Dialog
{
    private DialogContents? _contents;
    private SceneObject? _selectedBefore;
    private DialogButton? _mainButton;

    /// <summary>The window begins to show.</summary>
    public Action? OnDialogBegin { get; set; }

    /// <summary>The window begins to close.</summary>
    public Action? OnDialogEnd { get; set; }

    /// <summary>In the order of their making.</summary>
    public List<DialogButton> Buttons { get; set; } = [];

    /// <summary>The element that is shown; it is set before the window's first frame.</summary>
    private Element Shown => Current ?? throw new InvalidOperationException("The window has nothing to show: call Setup.");

    public override void Setup(Element element)
    {
        base.Setup(element);
        TweenPosition(element, isEnd: false);
    }

    public override void DisableDesign() => _defaultDesignList.ForEach(part => part.SetActive(false));

    public void SetTile(string text) => ShowTitle(text);

    protected override void Initialize()
    {
        base.Initialize();
        SetDialogActive(false);
    }

    private void SetDialogActive(bool flag)
    {
        _body.IsShown = flag;
        _animator.Enabled = flag;
    }

    private void TweenPosition(Element element, bool isEnd)
    {
        if (SceneObject.Get<PositionTweener>() is not { } tweener || element.StartPosition == default)
            return;

        tweener.EndPos(isEnd ? element.StartPosition : default);
        tweener.StartTween(isEnd ? default : element.StartPosition, isWorldPoint: false);
    }

    private void OpenPreparation()
    {
        OnDialogBegin?.Invoke();
        BackKey.Enter(this);
        SetDialogView(Shown);
        SetButtons(Shown);
        // Contents fill themselves when they are switched on, and only then have their size.
        SetDialogActive(true);
        SetContents(Shown);
        SetWindowSize(Shown);
        _closeButton.IsShown = Shown is { EnableCloseButton: true, ShowCloseButton: true };
        SelectMainButton(Shown);
        if (_contents.IsAlive())
            Shown.InitContents();
    }

    private void SetDialogView(Element element)
    {
        ShowTitle(element.Title);
        _message.Text = element.Message;
        if (element.ButtonGridSpacing > 0)
            _buttonBase.Spacing = new(element.ButtonGridSpacing, 0);
        if (element.ButtonWidth > 0)
            _buttonBase.CellSize = _buttonBase.CellSize with { X = element.ButtonWidth };
    }

    private void SetButtons(Element element)
    {
        foreach (var each in element.Buttons)
        {
            if (!each.DontCreate)
                Buttons.Add(MakeButton(each));
        }

        _closeCollision.Interactable = element.EnableCloseCollision;
    }

    private DialogButton MakeButton(DialogButtonElement element)
    {
        var button = element.SpecialButtonTemplate is { } make
            ? _buttonBase.Add(make())
            : ButtonTemplate.Create(_buttonBase.SceneObject);
        button.Button.Clicked += () => OnPushButton(element.CallBack, element.Type);
        button.Set(element);
        button.Title.Text = element.Label;
        element.ButtonInit?.Invoke(button);
        return button;
    }

    /// <summary>The keys belong to the window until it closes: Enter presses the button that goes on.</summary>
    private void SelectMainButton(Element element)
    {
        _selectedBefore = Selection.Current;
        var created = element.Buttons.Where(button => !button.DontCreate);
        _mainButton = Buttons.Zip(created).LastOrDefault(pair => pair.Second.Type == ButtonType.Ok).First;
        Selection.Select(_mainButton.IfAlive()?.Button.SceneObject);
    }

    /// <summary>A press beside all buttons, or a screen that comes below, would take the keys to where nobody hears them.</summary>
    private void KeepKeys()
    {
        if (!ForceStandby && BackKey.IsOnTop(this) && !HoldsKeys())
            Selection.Select(_mainButton.IfAlive()?.Button.SceneObject);
    }

    private bool HoldsKeys() =>
        Selection.Current.IsAlive() && Selection.Current != _closeCollision.SceneObject && Selection.Current.GetAbove<OvDialog>() == this;

    /// <summary>Unless they have gone on to another window already.</summary>
    private void GiveBackKeys()
    {
        if (!Selection.Current.IsAlive() || SceneObject.Tree().Contains(Selection.Current))
            Selection.Select(_selectedBefore.IfAlive());
    }

    private void SetContents(Element element)
    {
        if (element.Contents is null)
            return;

        _contents = element.Contents();
        _contents.Parent = this;
        _contentsBase.Add(_contents);
    }
}
