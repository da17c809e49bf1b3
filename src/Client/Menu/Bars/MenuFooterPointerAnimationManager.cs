/*
 * Runs the footer's page marker as a state machine. GoTo, called through
 * HomeMultiSceneManager.OnChangePage or directly, stores the page and raises IsAnimation; the
 * slide then lowers the old icon, moves Pointer, raises the new icon and returns to Wait.
 * HomeMultiSceneManager.ChangePageImmediate refuses to change pages while IsAnimation is true.
 * Which icon is raised or disabled is read back from the animators, not kept here.
 */
namespace Qel.Client.App;

/// <summary>Slides the sheet of the current page along the footer and lets the icons rise on it and sink back.</summary>
public sealed partial class MenuFooterPointerAnimationManager : QelBehaviour, IStateOwner<MenuFooterPointerAnimationManager.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.Wait);
    /// <summary>
    /// An index into FooterAnimators. GoTo lets in valid ones only, but the 0 at the start needs at
    /// least one animator.
    /// </summary>
    private int _nowPage;

    public enum State
    {
        Wait,
        StartAnimation,
        Animation,
    }

    public enum FooterState
    {
        Disabled,
        DisabledToOff,
        OffToOn,
        Off,
        OnToOff,
    }

    /// <summary>One for each page, in their order.</summary>
    public required IReadOnlyList<Animator> FooterAnimators { get; init; }

    public required Element Pointer { get; init; }

    public required Animator PointerAnimator { get; init; }

    /// <summary>
    /// Length of the slide in frames, not seconds; with 0 the sheet jumps.
    /// </summary>
    public int MoveFrame { get; init; } = 10;

    /// <summary>The sheet is on its way; pages don't change meanwhile.</summary>
    public bool IsAnimation { get; private set; }

    /// <summary>The page can be entered.</summary>
    public void SetActive(FooterManager.MenuType page)
    {
        // A page that is already open is skipped, as playing this clip would knock down a raised
        // icon.
        if (!IsActive(page))
            Play((int)page, FooterState.DisabledToOff);
    }

    public void SetDisable(FooterManager.MenuType page) => Play((int)page, FooterState.Disabled);

    public bool IsActive(FooterManager.MenuType page) =>
        IsPage((int)page) && FooterAnimators[(int)page].State != NameOf(FooterState.Disabled);

    protected override void OnStart()
    {
        _stateMachine.SearchAndRegisterRoutine(this);
        if (!HomeMultiSceneManager.Exists)
            return;

        HomeMultiSceneManager.Instance.OnChangePage += GoTo;
        // GetNowPage gives -1 until home has chosen a page; GoTo ignores that, and the event
        // brings the page later.
        GoTo(HomeMultiSceneManager.GetNowPage());
    }

    protected override void OnUpdate() => _stateMachine.Update();

    protected override void OnDestroyed()
    {
        if (HomeMultiSceneManager.Exists)
            HomeMultiSceneManager.Instance.OnChangePage -= GoTo;
        base.OnDestroyed();
    }

    /// <summary>The page is shown now.</summary>
    public void GoTo(int page)
    {
        if (!IsPage(page))
            return;

        (_nowPage, IsAnimation) = (page, true);
        _stateMachine.Next(State.StartAnimation);
    }

    /// <summary>
    /// The names must match the clips in MenuSelectedFooterBehaviour, so renaming a member cuts it
    /// off from its clip.
    /// </summary>
    private static string NameOf(FooterState state) => state == FooterState.Off ? "OffWait" : state.ToString();

    private bool IsPage(int page) => page >= 0 && page < FooterAnimators.Count;

    private void Play(int page, FooterState state)
    {
        if (IsPage(page))
            FooterAnimators[page].Play(NameOf(state), 0);
    }

    /// <summary>Windows change their shape, and the icon's place with it.</summary>
    private IEnumerator Wait()
    {
        while (true)
        {
            Pointer.X = PlaceOf(_nowPage);
            yield return null;
        }
    }

    private IEnumerator StartAnimation()
    {
        _stateMachine.Next(State.Animation);
        yield break;
    }

    private IEnumerator Animation()
    {
        for (var page = 0; page < FooterAnimators.Count; page++)
        {
            // This also finds the current page's own icon if GoTo names that page again; it sinks
            // and rises anew.
            if (FooterAnimators[page].State == NameOf(FooterState.OffToOn))
                Play(page, FooterState.OnToOff);
        }

        PointerAnimator.Play("Home_Pointer_in01", 0);
        var from = Pointer.X;
        for (var i = 0; i < MoveFrame; i++)
        {
            var left = (float)(MoveFrame - i) / MoveFrame;
            // Fast at first, then slower: with 10 frames, i = 5 leaves 0.5 cubed, so 87.5% of the
            // way is done. The goal is read each frame because the layout may change.
            Pointer.X = float.Lerp(from, PlaceOf(_nowPage), 1 - left * left * left);
            yield return null;
        }

        Pointer.X = PlaceOf(_nowPage);
        Play(_nowPage, FooterState.OffToOn);
        PointerAnimator.Play("Home_Pointer_out01", 0);
        yield return null;
        IsAnimation = false;
        _stateMachine.Next(State.Wait);
    }

    private float PlaceOf(int page) => ((Rect)FooterAnimators[page].SceneObject.Transform).AnchoredPosition.X;
}
