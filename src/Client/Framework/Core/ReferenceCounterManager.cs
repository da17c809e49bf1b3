/*
 * Sweeps the registered counters in one endless routine, which OnStart begins; ReferenceCounter's
 * constructor registers each new counter if a manager exists by then.
 */
namespace Qel.Client.App;

/// <summary>Drops the requests of destroyed requesters once a second.</summary>
public sealed class ReferenceCounterManager : SingletonBehaviour<ReferenceCounterManager>
{
    private readonly List<ReferenceCounter> _counters = [];

    public void Add(ReferenceCounter counter) => _counters.Add(counter);

    protected override void OnStart() => StartRoutine(Check());

    private IEnumerator Check()
    {
        while (true)
        {
            // Waiting comes first, so the first sweep is a second after the start.
            yield return Wait.Seconds(1);
            foreach (var counter in _counters)
                counter.RemoveOutOfReference();
        }
    }
}
