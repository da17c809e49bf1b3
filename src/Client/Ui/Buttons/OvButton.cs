namespace Qel.Client.App;

/// <summary>The game's button: it sounds when it is clicked, and its animation shows what happens to it.</summary>
public partial class OvButton : QelButton
{
    private readonly Animator? _stateAnim;
    private bool _mute;

    public enum SeType
    {
        None,
        Tap,
        Cancel,
        Fix01,
        Fix02,
        Slide,
        Cannot,
        Info01,
    }

    /// <summary>The click's sound by kind.</summary>
    public SeType Se { get; set; }

    /// <summary>An effect of this name replaces the kind's.</summary>
    public string SeName { get; set; } = "";

    /// <summary>Whether it can be used, as far as this object and those above are concerned.</summary>
    public bool IsEnable => IsInteractable;

    /// <summary>The animation of its states; the animator on the same object unless another is named.</summary>
    public Animator? StateAnim { get => _stateAnim.IsAlive() ? _stateAnim : SceneObject.Get<Animator>(); init => _stateAnim = value; }

    public string animName_Wait { get; init; } = "Com_Btn_Wait";

    public string animName_Hold { get; init; } = "Com_Btn_Hold";

    public string animName_TouchOut { get; init; } = "Com_Btn_TouchOut";

    public string animName_Disabled { get; init; } = "Com_Btn_Disabled";

    public void SetEnable(bool enable)
    {
        if (Interactable == enable)
            return;

        Interactable = enable;
        PlayRest();
    }

    public void Mute() => _mute = true;

    public void PlayWait() => PlayAnim(animName_Wait);

    public void PlayHold() => PlayAnim(animName_Hold);

    public void PlayTouchOut() => PlayAnim(animName_TouchOut);

    public void PlayDisabled() => PlayAnim(animName_Disabled);

    /// <summary>Nothing happens where the button has no such state.</summary>
    public void PlayAnim(string animName)
    {
        if (StateAnim is Animator animator && animator.IsAlive())
            animator.Play(animName, 0);
    }

    public void PlaySe()
    {
        if (_mute || !IsInteractable)
            return;

        if (SeName.Length > 0)
            Audio.Se.Play(SeName);
        else if (SoundOf(Se) is { } sound)
            Audio.Se.Play(sound);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInteractable)
            return;

        base.OnPointerDown(pointer);
        PlayHold();
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        // Even one that was switched off meanwhile has to learn that nobody holds it any more.
        base.OnPointerUp(pointer);
        if (IsInteractable)
            PlayTouchOut();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        PlaySe();
        base.OnPointerClick(pointer);
    }

    public override void OnSubmit()
    {
        PlaySe();
        base.OnSubmit();
    }

    protected override void OnEnabled() => PlayRest();

    private static Audio.SeConstants? SoundOf(SeType kind) => kind switch
    {
        SeType.Tap => Audio.SeConstants.se_tap,
        SeType.Cancel => Audio.SeConstants.se_cancel,
        SeType.Fix01 => Audio.SeConstants.se_fix_01,
        SeType.Fix02 => Audio.SeConstants.se_fix_02,
        SeType.Slide => Audio.SeConstants.se_slide,
        SeType.Cannot => Audio.SeConstants.se_cannot,
        SeType.Info01 => Audio.SeConstants.se_info_01,
        _ => null,
    };

    private void PlayRest()
    {
        if (IsInteractable)
            PlayWait();
        else
            PlayDisabled();
    }
}
