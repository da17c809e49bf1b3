namespace Qel.Client;

/// <summary>
/// The owner of a state machine whose states are its own routines: each bears the name of its state. The member is
/// generated for partial classes that name this interface.
/// </summary>
public interface IStateOwner<TKey> where TKey : struct, Enum
{
    /// <summary>The routine of that state's name, or null.</summary>
    Func<IEnumerator>? FindRoutine(TKey key);
}
