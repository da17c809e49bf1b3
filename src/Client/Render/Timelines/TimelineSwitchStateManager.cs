namespace Qel.Client;

/// <summary>Which state each target shall show. The first record stands until all are cleared.</summary>
public sealed class TimelineSwitchStateManager : SingletonBehaviour<TimelineSwitchStateManager>
{
    private readonly Dictionary<string, string> _dictionary = [];

    public void Add(string targetName, string stateName) => _dictionary.TryAdd(targetName, stateName);

    public bool TryGet(string targetName, out string stateName)
    {
        var isKnown = _dictionary.TryGetValue(targetName, out var found);
        stateName = found ?? "";
        return isKnown;
    }

    public void Clear() => _dictionary.Clear();
}
