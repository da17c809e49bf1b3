namespace Qel.Client.App;

/// <summary>A card or tower in a collection. It tells its listeners how it is touched, and can stay chosen.</summary>
public partial class UnitFrame : Control, IPointerClickHandler, ISubmitHandler
{
    private readonly StateMachine<TouchState> _touchStateMachine = new(TouchState.Wait);
    private readonly List<Action<TouchState>> _callBack = [];
    private bool _isTower;
    private bool _preventCallbackTouch;
    private bool _preventCallbackDeselect;
    private bool _preventCallbackRelease;

    public enum TouchState
    {
        Wait,
        Touch,
        Drag,
        Click,
        Release,
        Deselect,
    }

    public enum Rarity
    {
        None,
        N,
        R,
        SR,
        HR,
    }

    /// <summary>The card that it shows, or -1.</summary>
    public long Id { get; private set; } = -1;

    /// <summary>The player has chosen it.</summary>
    public bool IsPicked { get; private set; }

    /// <param name="id">Of a card that exists.</param>
    /// <param name="level">The player's.</param>
    /// <param name="currentCount">The number beside it.</param>
    /// <param name="totalCount">All copies that the player has ever had.</param>
    public virtual void SetCard(long id, int level, int currentCount, int totalCount)
    {
        _card.Set(id, level, currentCount, totalCount);
        var card = MasterdataManager.Get<MstCardRecord>(id) ?? throw new ArgumentException($"There is no card {id}.", nameof(id));
        _isTower = card.IsTower();
        SetRarity(card.Rarity);
        Id = id;
    }

    /// <summary>Shows what belongs to a rarity. Towers have none.</summary>
    public virtual void SetRarity(int rarity)
    {
        foreach (var (key, decoration) in _rarityObject)
            decoration.IsShown = !_isTower && key == (Rarity)rarity;
    }

    public void SetConfig(DeckViewController.Config config) => _card.ProgressBase.Appear(config.ExpGauge);

    /// <summary>Calls back each time that the frame is touched in one way.</summary>
    public void AddButtonCallback(Action<UnitFrame> cb, TouchState eid) => _callBack.Add(state =>
    {
        if (state == eid)
            cb(this);
    });

    public void ClearButtonCallback() => _callBack.Clear();

    public void SetPreventTouchCallback(bool flag) => _preventCallbackTouch = flag;

    public void SetPreventDeselectCallback(bool flag) => _preventCallbackDeselect = flag;

    public void SetPreventReleaseCallback(bool flag) => _preventCallbackRelease = flag;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (_preventCallbackTouch)
            return;

        Notify(TouchState.Touch);
        if (_touchStateMachine.Current == TouchState.Wait)
            _touchStateMachine.Next(TouchState.Touch);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        if (_preventCallbackRelease)
            return;

        if (_touchStateMachine.Current != TouchState.Click)
            Notify(TouchState.Release);
        if (_touchStateMachine.Current == TouchState.Touch)
            _touchStateMachine.Next(TouchState.Release);
    }

    /// <summary>Comes in the same frame as the release.</summary>
    public virtual void OnPointerClick(PointerEvent pointer)
    {
        // Who has swiped over it meant something else.
        if (!_preventCallbackTouch && !pointer.IsDragging)
            Toggle();
    }

    /// <summary>Enter does what a click does.</summary>
    public void OnSubmit()
    {
        if (!_preventCallbackTouch)
            Toggle();
    }

    /// <summary>Something else was pressed. Whoever goes on by keys is still looking for the place of what he has chosen.</summary>
    public override void OnDeselect()
    {
        if (!Selection.IsByKeys)
            Drop();
    }

    /// <summary>Shows whether it is chosen without telling anybody: lists fill their frames with one card after another.</summary>
    public void ShowPicked(bool isPicked)
    {
        if (IsPicked == isPicked)
            return;

        IsPicked = isPicked;
        SceneObject.Get<UnitFrameAnimator>()?.ShowPicked(isPicked);
    }

    /// <summary>It isn't chosen any more.</summary>
    public void Drop()
    {
        IsPicked = false;
        if (_preventCallbackDeselect)
            return;

        Notify(TouchState.Deselect);
        _touchStateMachine.Next(TouchState.Deselect);
    }

    protected override void OnCreated()
    {
        _touchStateMachine.RegisterRoutine(TouchState.Touch, TouchWait);
        _touchStateMachine.RegisterRoutine(TouchState.Release, TouchRelease);
        _touchStateMachine.RegisterRoutine(TouchState.Click, TouchClick);
        _touchStateMachine.RegisterRoutine(TouchState.Deselect, Deselect);
    }

    protected override void OnUpdate() => _touchStateMachine.Update();

    protected virtual IEnumerator TouchWait()
    {
        yield return null;
    }

    /// <summary>Leaves the click of the same tap a frame to come.</summary>
    protected virtual IEnumerator TouchRelease()
    {
        yield return null;
        _touchStateMachine.Next(TouchState.Wait);
    }

    protected virtual IEnumerator TouchClick()
    {
        Notify(TouchState.Click);
        _touchStateMachine.Next(TouchState.Wait);
        yield break;
    }

    protected virtual IEnumerator Deselect()
    {
        _touchStateMachine.Next(TouchState.Wait);
        yield break;
    }

    private void Toggle()
    {
        if (IsPicked)
        {
            Drop();
            return;
        }

        IsPicked = true;
        _touchStateMachine.Next(TouchState.Click);
    }

    private void Notify(TouchState state)
    {
        // A listener may replace them all.
        foreach (var callback in _callBack.ToArray())
            callback(state);
    }

    /// <summary>What shows for a rarity; several may share one.</summary>
    private sealed record RaarityObject(Rarity Key, Element Value) : KeyAndValue<Rarity, Element>(Key, Value);
}
