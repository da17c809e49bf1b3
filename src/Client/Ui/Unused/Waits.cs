/// <summary>A wait that can be cut short.</summary>
public sealed class WaitForSecondsSkippable(float time) : CustomWait
{
    private float _elapsed;
    private bool _skip;

    public override bool KeepsWaiting
    {
        get
        {
            _elapsed += Time.Delta;
            return _elapsed < time && !_skip;
        }
    }

    public void Skip() => _skip = true;
}
