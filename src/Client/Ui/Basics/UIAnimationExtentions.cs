/// <summary>The two triggers that popups share.</summary>
public static class UIAnimationExtentions
{
    public static void UIAnimationBegin(this Animator? animator) => Set(animator, "Begin");

    public static void UIAnimationEnd(this Animator? animator) => Set(animator, "End");

    private static void Set(Animator? animator, string trigger)
    {
        if (animator.IsAlive() && animator.IsRunning)
            animator.SetTrigger(trigger);
    }
}
