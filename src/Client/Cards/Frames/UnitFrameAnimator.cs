/*
 * Turns the touches that a UnitFrame reports into states of the Animator on the same object. At
 * the start it registers callbacks with the frame, and these play states by name; whether the card
 * is lifted is read back from the Animator, not stored here. ShowPicked serves a frame that
 * changes its pick without calling back. Enabling and disabling set triggers instead, whose names
 * must match the transitions in UnitFrameStates.
 */
namespace Qel.Client.App;

/// <summary>Moves the frame on its object as it is touched.</summary>
public sealed class UnitFrameAnimator : Component
{
    private static readonly Dictionary<AnimationParam, string> _animNameAnim = new()
    {
        [AnimationParam.Wait] = "Com_Btn_Wait",
        [AnimationParam.Hold] = "Com_Btn_Hold",
        [AnimationParam.TouchOut] = "Com_Btn_TouchOut",
        [AnimationParam.Select] = "Com_Btn_Select",
        [AnimationParam.Deselect] = "Select_out",
    };

    public enum AnimationParam
    {
        Wait,
        Hold,
        TouchOut,
        Select,
        Deselect,
    }

    public enum EnableParam
    {
        Disable,
        Enable,
    }

    /// <summary>A click lifts the card until something else is chosen.</summary>
    public bool IsSelectable { get; set; }

    /// <summary>Touches move it.</summary>
    public bool IsEnabled { get; set; } = true;

    private Animator Animator => SceneObject.Get<Animator>()!; // a frame has one

    private bool IsSelected => Animator.State == _animNameAnim[AnimationParam.Select];

    /// <summary>Follows the frame. To be called once; the start does so.</summary>
    public void SetSelectable(bool flag)
    {
        IsSelectable = flag;
        if (SceneObject.Get<UnitFrame>() is not { } frame)
            return;

        // A lifted card skips Hold and TouchOut, since either would take it out of the Select
        // state that IsSelected reads.
        On(UnitFrame.TouchState.Touch, () => Play(AnimationParam.Hold, !IsSelected));
        On(UnitFrame.TouchState.Release, () => Play(AnimationParam.TouchOut, !IsSelected));
        // The frame sets IsPicked before it reports a click, so this sees the new pick.
        On(UnitFrame.TouchState.Click, () => Play(IsSelectable && frame.IsPicked ? AnimationParam.Select : AnimationParam.TouchOut));
        On(UnitFrame.TouchState.Deselect, () => Play(AnimationParam.Deselect, IsSelected));

        void On(UnitFrame.TouchState state, Action play) => frame.AddButtonCallback(_ => play(), state);
    }

    public void SetEnable() => SetEnable(true);

    public void SetDisable() => SetEnable(false);

    /// <summary>Changes the looks. Touches move it again, either way.</summary>
    public void SetEnable(bool flag)
    {
        IsEnabled = true;
        // Both are cleared first, so that an opposite trigger still waiting can't fire as well.
        foreach (var trigger in Enum.GetNames<EnableParam>())
            Animator.ResetTrigger(trigger);
        Animator.SetTrigger((flag ? EnableParam.Enable : EnableParam.Disable).ToString());
    }

    /// <summary>
    /// Plays only on a difference, so a card already lifted doesn't start its lift again.
    /// </summary>
    public void ShowPicked(bool isPicked) =>
        Play(isPicked ? AnimationParam.Select : AnimationParam.Deselect, IsSelectable && isPicked != IsSelected);

    public void ResetAnim() => Play(AnimationParam.Wait);

    /// <summary>
    /// Works even while IsEnabled is off, unlike ResetAnim.
    /// </summary>
    public void ForceRelease() => Animator.Play(_animNameAnim[AnimationParam.Wait]);

    protected override void OnStart() => SetSelectable(IsSelectable);

    private void Play(AnimationParam state, bool isFitting = true)
    {
        if (IsEnabled && isFitting)
            Animator.Play(_animNameAnim[state]);
    }
}
