namespace Qel.Client.Network;

/// <summary>What became of a call to a native network library. Ours is managed, and throws.</summary>
public enum ZaZiza2Result
{
    CriticalError = -100,
    NoLoadedDll = -3,
    InvalidArg = -2,
    Ng = -1,
    Ok = 0,
    Aborted = 1,
    NotCompleted = 2,
}
