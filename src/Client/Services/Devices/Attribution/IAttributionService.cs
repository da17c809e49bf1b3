namespace Qel.Client.App;

/// <summary>The marketing service of a device.</summary>
public interface IAttributionService
{
    /// <summary>Begins in earnest, not for a trial: without a log, with events gathered, and none sent from the background.</summary>
    void Start(string appToken);

    void Track(AttributionEvent milestone);
}
