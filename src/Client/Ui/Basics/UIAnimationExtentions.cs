public static class UIAnimationExtentions
{
    /// <summary>Changes the state. Ends with its motion, or when another state has come.</summary>
    public static IEnumerator PlayToEnd(this Animator animator, string state)
    {
        if (animator.SceneObject.IsActive && animator.Play(state))
            yield return Wait.Until(() => animator.State != state || animator.NormalizedTime >= 1);
    }

    // The two triggers that popups share.
    public static void UIAnimationBegin(this Animator? animator) => Set(animator, "Begin");

    public static void UIAnimationEnd(this Animator? animator) => Set(animator, "End");

    private static void Set(Animator? animator, string trigger)
    {
        if (animator.IsAlive() && animator.IsRunning)
            animator.SetTrigger(trigger);
    }
}
