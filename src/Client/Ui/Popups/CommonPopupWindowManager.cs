/*
 * Hosts popups on a canvas of its own: a full-screen button catches taps, and a panel of no size
 * marks the tapped place and carries the content. Create fills and shows both; a tap or the back
 * key starts CloseRoutine, which plays the closing motion and then clears the panel. The routine's
 * handle tells whether a close is still running, and both Create and OnClickDisplay depend on it.
 */
namespace Qel.Client.App;

/// <summary>One small popup at a time, at the place that was tapped. A tap anywhere closes it.</summary>
public sealed class CommonPopupWindowManager : SingletonBehaviour<CommonPopupWindowManager>
{
    private const int Order = 1500;

    private readonly OvButton _blockObj;
    private readonly Panel _touchPosTf;
    private readonly Canvas _canvas;
    private readonly Animator _animator = new() { States = PopupStates.Usual };
    private RoutineHandle? _closeRoutine;

    public CommonPopupWindowManager()
    {
        _blockObj = new OvButton(OnClickDisplay) { Stretch = 0, With = [new HitArea()] };
        _touchPosTf = new Panel { Width = 0, Height = 0, With = [_animator] };
        _canvas = SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_blockObj, _touchPosTf] });
    }

    private bool IsClosing => _closeRoutine is { IsOver: false };

    /// <summary>Opens a popup at a rectangle. One that is just closing makes room at once.</summary>
    public void Create<T>(Func<T> template, Rect rect, Action<T>? init = null, bool topOfHierarchy = false) where T : Element
    {
        if (IsClosing)
        {
            // Left running, the old routine would hide the panel and destroy the new content at
            // its end. The children are copied first, since destroying them may change the list
            // being walked.
            StopRoutine(_closeRoutine);
            foreach (var old in _touchPosTf.SceneObject.Children.ToArray())
                old.DestroyNow();
        }

        _closeRoutine = null;
        // Set before init runs, because a popup such as AchieveConditionPopup reads its position
        // there to choose its side.
        _touchPosTf.Transform.Position = rect.Position;
        // At 0 the panel lies under the tap button, so a tap on the popup closes it too; at 1 it
        // lies above and its content gets the taps first.
        _touchPosTf.SceneObject.SiblingIndex = topOfHierarchy ? 1 : 0;
        var content = _touchPosTf.Add(template());
        init?.Invoke(content);
        Show(true);
        BackKey.Enter(_canvas);
        _animator.UIAnimationBegin();
    }

    public void OnClickDisplay()
    {
        // A second tap during the closing motion must not start a second routine.
        if (!IsClosing)
            _closeRoutine = StartRoutine(CloseRoutine());
    }

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        Show(false);
    }

    protected override void OnUpdate()
    {
        if (BackKey.Push(_canvas))
            OnClickDisplay();
    }

    private void Show(bool isShown)
    {
        _blockObj.IsShown = isShown;
        _touchPosTf.IsShown = isShown;
    }

    private IEnumerator CloseRoutine()
    {
        // Taps and the back key are given up at once, but the panel stays shown until the animator
        // reaches "End", or the closing motion would not be seen.
        _blockObj.IsShown = false;
        BackKey.Leave(_canvas);
        _animator.UIAnimationEnd();
        while (_animator.State != "End")
            yield return null;

        _touchPosTf.IsShown = false;
        foreach (var content in _touchPosTf.SceneObject.Children)
            content.Destroy();
    }
}
