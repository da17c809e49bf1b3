namespace Qel.Client.App;

/// <summary>Leads through first steps, over all screens: frees one place to be touched, and offers to skip.</summary>
public sealed class TutorialGuide : SingletonBehaviour<TutorialGuide>
{
    private const int Order = 1400;

    /// <summary>Over the stories.</summary>
    private const int SkipOrder = 1660;

    private readonly Canvas _canvas;
    private readonly OvButton _skipButton;

    public TutorialGuide()
    {
        TouchBlock = new TutorialTouchBlock { IsShown = false };
        _canvas = SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [TouchBlock] });
        _skipButton = new OvButton("", ButtonLook.Milk, () => SkipAction?.Invoke())
        {
            Anchor = Anchor.UpperRight, X = -20, Y = -16, Width = 150, IsShown = false,
        };
        _canvas.Add(new Canvas { HasOwnOrder = true, SortingOrder = SkipOrder, Stretch = 0, Children = [_skipButton] });
    }

    public TutorialTouchBlock TouchBlock { get; }

    public Action? SkipAction { get; set; }

    /// <summary>In the world of its canvas, which is the screen.</summary>
    public Vector3 SkipButtonPosition { get => _skipButton.Rect.Position; set => _skipButton.Rect.Position = value; }

    public void EnableSkipButton(bool enable)
    {
        _skipButton.Text = Message.Get(MstMessageEnum.TutorialSkipTitle);
        _skipButton.IsShown = enable;
    }

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    /// <summary>As long as touches are kept away from what lies below, its keys are, too.</summary>
    protected override void OnUpdate()
    {
        if (TouchBlock.IsBlocking)
            BackKey.Enter(_canvas);
        else
            BackKey.Leave(_canvas);
    }
}
