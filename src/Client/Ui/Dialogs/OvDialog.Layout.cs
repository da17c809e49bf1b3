/*
 * Builds the window's tree of elements and fits the body to what it shows. SetWindowSize takes one
 * of two ways: contents bring their own size, while a message is measured first and the body then
 * widened if the buttons need more room. The rule above the buttons comes last because its width
 * follows from the finished body.
 */
namespace Qel.Client.App;

/// <summary>How the window looks, and how large it is.</summary>
public sealed partial class OvDialog
{
    private const float MinWidth = 640;
    private const float MaxWidth = 1180;
    /// <summary>
    /// Both sides together, so the text gets the window's width less 100. RuleMargin counts for
    /// each side.
    /// </summary>
    private const float HorizontalMargin = 100;
    private const float VerticalMargin = 300;
    private const float RuleMargin = 40;

    private readonly OvButton _closeCollision = new() { Stretch = 0, With = [new HitArea()] };
    private readonly TitleRibbon _title;
    private readonly Label _message = new() { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Y = 22 };
    private readonly ContentsBase _contentsBase;
    private readonly Image _buttonBaseImage;
    private readonly Engine.Grid _buttonBase;
    private readonly OvButton _closeButton;
    private readonly Animator _animator = new() { States = WindowStates.Usual };
    private readonly Image _body;
    private readonly List<SceneObject> _defaultDesignList;

    public OvDialog(WindowLook look)
    {
        _closeCollision.Clicked += OnTapCloseCollision;
        _title = new TitleRibbon(look);
        _contentsBase = new ContentsBase(this) { Stretch = 0 };
        // The cross shares its handler with the stretched area, so a click on either takes the
        // same path.
        _closeButton = new OvButton(Art.IconCross, ButtonLook.RoundMilk, OnTapCloseCollision)
        {
            Anchor = Anchor.UpperRight, X = 16, Y = 16, Se = OvButton.SeType.None,
        };
        _buttonBaseImage = new Image(Art.Rule) { Anchor = Anchor.LowerCenter, Y = 116, Height = 2 };
        _buttonBase = new Engine.Grid
        {
            Anchor = Anchor.LowerCenter, Y = 34, Rows = 1, CellSize = new Vector2(250, 68), Spacing = new Vector2(16, 0),
        };
        _body = new Image(look.Frame)
        {
            IsTarget = true, With = [_animator],
            Children = [_contentsBase, _message, _buttonBaseImage, _buttonBase, _title, _closeButton],
        };
        _defaultDesignList = [_title.SceneObject];
        // The tweener gets this outer panel and not _body, whose own position
        // FitWindowSizeContents sets.
        var slide = new Panel { Stretch = 0, Children = [_body] };
        With = [new OvCanvasScaler(), new PositionTweener(slide.SceneObject)];
        Children = [_closeCollision, slide];
        Mode = CanvasMode.Camera;
    }

    public Template<DialogButton> ButtonTemplate { get; init; } = new(() => new DialogButton());

    /// <summary>
    /// Can be set again after construction: the manager does so for system windows, and then once
    /// more if the element brings a look of its own, which therefore wins.
    /// </summary>
    public WindowLook Look
    {
        set
        {
            _body.Sprite = value.Frame;
            _title.Look = value;
        }
    }

    /// <summary>Fits the window to a message, as it is laid out.</summary>
    public void FitWindowSizeMessage(string? message)
    {
        // Without a message the body keeps its size; the button grid may still widen it.
        if (message is null)
            return;

        // The label must hold the text already, as the parameter only serves to count line breaks.
        // Wrapping has to be off here, or the height would include wrapped lines and the height of
        // one line would come out too large.
        _message.Wraps = false;
        var lineHeight = _message.PreferredHeight / message.Split('\n').Length;
        var width = Math.Clamp(_message.PreferredWidth + HorizontalMargin, MinWidth, MaxWidth);
        // Longer lines than a window has room for go on below.
        (_message.Width, _message.Wraps) = (width - HorizontalMargin, true);
        // Measured again at the final width. Two lines, 60 high and 1500 wide, give a line height
        // of 30 and a window of 1180 with 1080 for the text; if the longer line wraps once, 90 /
        // 30 makes 3 lines and the window is 3 * 30 + 300 = 390 high.
        var lines = MathF.Round(_message.PreferredHeight / lineHeight);

        _message.Height = lineHeight * lines + VerticalMargin;
        _body.Rect.Size = new Vector2(width, _message.Height);
    }

    private void SetWindowSize(Element element)
    {
        if (_contents.IsAlive())
        {
            FitWindowSizeContents(_contents, element);
        }
        else
        {
            FitWindowSizeMessage(element.Message);
            FitWindowSizeButtonGrid(element);
        }

        _buttonBaseImage.Width = Buttons.Count == 0 ? 0 : _body.Width - 2 * RuleMargin;
    }

    /// <summary>The contents decide over the window's size and place: what they are set to, or what their layout asks for.</summary>
    private void FitWindowSizeContents(DialogContents contents, Element element)
    {
        // Raises the minimum width before the layout is rebuilt, so that the row of buttons fits.
        // A larger MinSize of the contents stays, and MaxWidth doesn't limit them.
        contents.MinSize = Vector2.Max(contents.MinSize, new(Math.Max(MinWidth, ButtonsWidth(element) + HorizontalMargin), 0));
        Layouts.Rebuild(contents);
        _body.Rect.AnchoredPosition = contents.Rect.AnchoredPosition;
        _body.Rect.Size = contents.Rect.Size;
        // The body has taken over this offset, so the contents give it up.
        contents.Rect.AnchoredPosition = default;
    }

    private void FitWindowSizeButtonGrid(Element element)
    {
        // The pattern always matches and only names the width. Three buttons need 782, more than a
        // body of 640, which grows to 250 + 16 + 782 = 1048; this may go beyond MaxWidth.
        if (ButtonsWidth(element) is var total && _body.Width < total)
            _body.Width = _buttonBase.CellSize.X + _buttonBase.Spacing.X + total;
    }

    /// <summary>
    /// One gap fewer than buttons: two take 2 * 266 - 16 = 516. None gives -16, which the minimum
    /// width outweighs.
    /// </summary>
    private float ButtonsWidth(Element element) =>
        element.Buttons.Length * (_buttonBase.CellSize.X + _buttonBase.Spacing.X) - _buttonBase.Spacing.X;

    private void ShowTitle(string text) => _title.Text = text;

    /// <summary>While the window opens, the second click of a double one is still meant for what lay here before.</summary>
    private sealed class ContentsBase(OvDialog window) : Panel, IPointerFilter
    {
        public bool Accepts(Vector2 point, Camera? camera) => window.StateMachine.Current != State.Open;
    }
}
