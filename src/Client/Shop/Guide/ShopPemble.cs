/*
 * Keeps two animated figures, a sold-out board and a spoken comment in step with the part of the
 * shop being viewed. OnStart asks for both models; until they have loaded and the display root is
 * active, Set only stores the category, and OnUpdate hands it back to Set once all is ready. Set
 * then chooses between the sold-out scene and a motion through Play, while _state and _soldOutFlag
 * remember what was chosen. OnLateUpdate runs after that, hides the stage when a farewell has
 * ended and moves the eyelids.
 */
namespace Qel.Client.App;

/// <summary>
/// Pemble, who keeps the shop, and her cat:
/// they greet whoever comes for the day's offers, and tell when a shelf is empty.
/// </summary>
public sealed partial class ShopPemble : QelElement
{
    private const float HalfCloseTime = 0.04f;
    private const float CloseTime = 0.07f;
    private const float HalfCloseRatio = 0.55f;
    private const float CloseRatio = 1;
    private const float LongestStare = 5;

    private static readonly State[] _reactions = [State.Tap_Happy, State.Tap_Think, State.Tap_Hand, State.Tap_Turn, State.Tap_Angry];

    private readonly Func<ShopUiButtonType, bool> _isSoldOut;
    private readonly Random _dice = new();
    private readonly Routine _routine = new();
    /// <summary>
    /// How far the eyelids are closed: Blink writes it, OnLateUpdate applies it, and 0 means open.
    /// </summary>
    private float _ratio;
    /// <summary>
    /// The category waiting for the figures to be ready; None means that nothing waits.
    /// </summary>
    private ShopUiButtonType _category = ShopUiButtonType.None;
    private Animator? _pembleAnimator;
    private Animator? _catAnimator;
    private LoadState<Model>? _board;
    private SceneObject? _soldOutBoard;
    /// <summary>
    /// Max stands for nothing played yet, so the next Set can't mistake an old motion for the
    /// current one.
    /// </summary>
    private State _state = State.Max;
    private bool _soldOutFlag;

    /// <summary>What they do; the names are those of their motions.</summary>
    public enum State
    {
        In,
        Out,
        Idle_lp,
        Tap_Happy,
        Tap_Think,
        Tap_Hand,
        Tap_Turn,
        Tap_Angry,
        Sold_In,
        Max,
    }

    /// <summary>The shop's page has nobody who keeps it.</summary>
    public bool IsAway => !_camera.Enabled;

    /// <summary>Both stand there, ready to play.</summary>
    private bool IsInit => _pembleAnimator.IsAlive() && _catAnimator.IsAlive();

    private bool IsReady => IsInit && _dispRoot.SceneObject.IsActive;

    /// <summary>They are there while the shop's page is.</summary>
    public void SetDispPemble(bool active)
    {
        _dispRoot.IsShown = active;
        if (active)
            return;

        ShowModels(false);
        _state = State.Max;
    }

    /// <summary>The player looks at another part of the shop.</summary>
    public void Set(ShopUiButtonType category, bool soldOut)
    {
        if (!IsReady)
        {
            // The sold-out answer is dropped here on purpose of order: OnUpdate asks _isSoldOut
            // afresh when it replays the category.
            _category = category;
            return;
        }

        if (soldOut)
        {
            SoldOut(true);
            return;
        }

        // Has to be read before SoldOut(false) clears the flag.
        var wasSoldOut = _soldOutFlag;
        SoldOut(false);
        var target = HasComment(category) ? State.In : State.Out;
        // From Daily to Premium the target stays In, so only the comment changes; after a tap
        // _state is a Tap motion, so In is played again. The sold-out scene leaves _state
        // untouched, which is why wasSoldOut must force a motion.
        if (wasSoldOut || _state != target)
            Play(target, wasSoldOut);
        SetComment(category);
        _routine.Start(Blink());
    }

    /// <summary>Brings the board that says so, or takes it away.</summary>
    public void SoldOut(bool soldOut)
    {
        if (!IsReady)
            return;

        // Set before the load begins, because PlaceBoard reads it to decide whether a board that
        // arrives later is still wanted.
        _soldOutFlag = soldOut;
        if (soldOut)
        {
            // The load is kept, so the board is asked for once and later calls only show or hide
            // it.
            _board ??= AssetManager.Instance.Load<Model>(BoardPath, PlaceBoard);
            ShowModels(true);
            PlayBoth("Sold_In");
            SetComment(ShopUiButtonType.None);
        }

        _soldOutBoard.IfAlive()?.SetActive(soldOut);
        _soldOut.IsShown = soldOut;
    }

    /// <param name="state">What both do.</param>
    /// <param name="prevSoldOut">They leave the board behind.</param>
    public void Play(State state, bool prevSoldOut = false)
    {
        if (!IsReady)
            return;

        // Leaving without having been seen: the figures are hidden at once instead of playing a
        // farewell.
        var isAway = _state == State.Max && state == State.Out;
        ShowModels(!isAway);
        _state = state;
        // Motions are found by the enum member's name, so renaming a State breaks its motion.
        // "Sold_Out" is the one motion played here that has no State of its own.
        if (!isAway)
            PlayBoth(state == State.Out && prevSoldOut ? "Sold_Out" : state.ToString());
    }

    /// <summary>They like to be noticed.</summary>
    public void OnTap()
    {
        if (IsInit && !_soldOutFlag && _state != State.Out)
            Play(_dice.GetItems(_reactions, 1)[0]);
    }

    protected override void OnStart()
    {
        AssetManager.Instance.Load<Model>(PemblePath, load => _pembleAnimator = PlaceModel(load.Result, _pemblePlace, 0.55f));
        AssetManager.Instance.Load<Model>(CatPath, load => _catAnimator = PlaceModel(load.Result, _catPlace, 0.4f));
    }

    protected override void OnUpdate()
    {
        if (!IsReady || _category == ShopUiButtonType.None)
            return;

        var category = _category;
        // Emptied first, so that the replay happens once and not on every update.
        _category = ShopUiButtonType.None;
        Set(category, _isSoldOut(category));
    }

    protected override void OnLateUpdate()
    {
        if (!IsReady)
            return;

        var pemble = _pembleAnimator!; // nothing is ready without her
        // A normalized time above 1 means that the farewell has played through; until then the
        // stage stays visible.
        var hasLeft = _state == State.Out && !_soldOutFlag && pemble.NormalizedTime > 1;
        ShowStage(pemble.SceneObject.IsActive && !hasLeft);
        // Outside the idle motion the routine isn't advanced, so a blink waits and the eyelids are
        // left alone.
        if (pemble.IsInTransition || !pemble.State.StartsWith("Idle_lp", StringComparison.Ordinal))
            return;

        _routine.Update();
        var eyelids = pemble.SceneObject.FindPath(EyelidsPath)!; // the model has them
        // Open eyes shrink the lids to a hundredth, which hides them; otherwise the height follows
        // the ratio, 0.55 or 1.
        eyelids.Transform.LocalScale = _ratio > 0 ? new(1, _ratio, 1) : new(0.01f);
    }

    protected override void OnDisabled() => _state = State.Max;

    private static bool HasComment(ShopUiButtonType category) =>
        category is ShopUiButtonType.Daily or ShopUiButtonType.Premium;

    private Animator? PlaceModel(Model? model, Vector3 place, float shadow)
    {
        // A load can end after this element is gone, and then nothing may be placed.
        if (model is null || !this.IsAlive())
            return null;

        var figure = PlaceOnStage(model, place, shadow);
        // Stays disabled and hidden until ShowModels turns on both the figure and its animator.
        var animator = figure.Add(new Animator { States = StatesOf(model), Enabled = false });
        figure.SetActive(false);
        return animator;
    }

    private void PlaceBoard(LoadState<Model> load)
    {
        if (load.Result is not { } model || !this.IsAlive())
            return;

        _soldOutBoard = PlaceOnStage(model, _boardPlace, shadow: 0.5f);
        _soldOutBoard.Add(new Animator { States = new() { Start = "In", Clips = model.Clips } });
        _soldOutBoard.SetActive(_soldOutFlag);
    }

    private void ShowModels(bool isShown)
    {
        foreach (var animator in (Animator?[])[_pembleAnimator, _catAnimator])
        {
            // SetDispPemble calls this without a readiness check, so either figure may still be
            // missing.
            if (!animator.IsAlive())
                continue;

            animator.SceneObject.SetActive(isShown);
            animator.Enabled = isShown;
        }
    }

    private void PlayBoth(string motion)
    {
        _pembleAnimator!.Play(motion); // only called when both are there
        _catAnimator!.Play(motion);
    }

    private void SetComment(ShopUiButtonType category)
    {
        if (HasComment(category))
        {
            _comment.Text = Message.Get(category == ShopUiButtonType.Daily
                ? MstMessageEnum.ShopNaviCharaCommentDaily
                : MstMessageEnum.ShopNaviCharaCommentPremium);
            _commentAnimator.Play(CommentIn);
        }
        else if (_commentAnimator.State == CommentIn)
        {
            _commentAnimator.Play(CommentOut);
        }
    }

    /// <summary>
    /// One blink lasts 0.04 + 0.07 + 0.04 = 0.15 seconds, between stares of random length. It never
    /// ends by itself.
    /// </summary>
    private IEnumerator Blink()
    {
        yield return Stare();
        while (true)
        {
            _ratio = HalfCloseRatio;
            yield return Wait.Seconds(HalfCloseTime);
            _ratio = CloseRatio;
            yield return Wait.Seconds(CloseTime);
            _ratio = HalfCloseRatio;
            yield return Wait.Seconds(HalfCloseTime);
            _ratio = 0;
            yield return Stare();
        }
    }

    /// <summary>
    /// A random 0.5 gives 0.1 + 4.9 * 0.5 = 2.55 seconds.
    /// </summary>
    private TimedWait Stare() => Wait.Seconds(float.Lerp(0.1f, LongestStare, _dice.NextSingle()));
}
