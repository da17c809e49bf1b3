namespace Qel.Client;

/// <summary>
/// Plays a state of an animator meanwhile; a press also takes that state to its end, or wherever the wait says. The very
/// first moment can't be skipped.
/// </summary>
public sealed class SkippableWaitForSecondsWithAnimation : SkippableWaitForSeconds
{
    private readonly Animator _animator;
    private readonly string _animName;
    private readonly float _skipNormalizedTime;
    private readonly float _skipWaitTime;

    public SkippableWaitForSecondsWithAnimation(
        float time, Animator animator, string animName, float skipNormalizedTime = 1, float skipWaitTime = 0.1f) : base(time)
    {
        _animator = animator;
        _animName = animName;
        _skipNormalizedTime = skipNormalizedTime;
        _skipWaitTime = skipWaitTime;
        animator.Play(animName);
    }

    public override bool KeepsWaiting
    {
        get
        {
            var wasSkipped = Skipped;
            var keepsWaiting = base.KeepsWaiting;
            if (Skipped && !wasSkipped && _animator.NormalizedTime < _skipNormalizedTime)
                _animator.Play(_animName, _skipNormalizedTime);
            return keepsWaiting;
        }
    }

    protected override bool MaySkip => Passed > _skipWaitTime;
}
