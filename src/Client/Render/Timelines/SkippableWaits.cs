using Qel.Engine;

namespace Qel.Client;

/// <summary>A wait that ends early when the player presses the screen.</summary>
public class SkippableWaitForSeconds : CustomWait
{
    private readonly Func<double> _clock;
    private readonly double _startTime;
    private readonly float _waitTime;

    /// <summary>Waits in game time.</summary>
    public SkippableWaitForSeconds(float time) : this(time, () => Time.Now)
    {
    }

    protected SkippableWaitForSeconds(float time, Func<double> clock) =>
        (_waitTime, _clock, _startTime) = (time, clock, clock());

    /// <summary>A press has ended it.</summary>
    public bool Skipped { get; private set; }

    public override bool KeepsWaiting
    {
        get
        {
            Skipped |= Input.WasPressed && MaySkip;
            return !Skipped && Passed < _waitTime;
        }
    }

    protected double Passed => _clock() - _startTime;

    protected virtual bool MaySkip => true;
}

/// <summary>The same in real time.</summary>
public sealed class SkippableWaitForSecondsRealTime(float time) : SkippableWaitForSeconds(time, () => Time.RealNow);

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
        (_animator, _animName, _skipNormalizedTime, _skipWaitTime) = (animator, animName, skipNormalizedTime, skipWaitTime);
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
