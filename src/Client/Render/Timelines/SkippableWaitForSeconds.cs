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
